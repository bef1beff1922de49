export { AddLiftPhotos, type AddLiftPhotosProps } from './add-lift-photos';
export { LiftPhotoCard } from './lift-photo-card';
export { useLiftPhotoList, useLiftShots, useShotUris } from './lift-photo-hooks';
export { LiftPhotoShareRow } from './lift-photo-share-row';
export { type LiftPhotoEntry, type LiftShot, useLiftPhotos } from './lift-photo-store';
export { repostLiftPhotos } from './sync-lift-photos';
