import type * as Phone from './film-file';

// A page keeps no films: it has neither a photo library nor a share sheet for files.
export const photoLibrary: typeof Phone.photoLibrary = null;
export const shareFilm: typeof Phone.shareFilm = null;
export const fetchFilm: typeof Phone.fetchFilm = async () => {
  throw new Error('A page keeps no films.');
};
export const deleteFilm: typeof Phone.deleteFilm = () => {};
