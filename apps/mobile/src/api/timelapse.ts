import type { TimelapsesResponse } from '@brovik/shared';

import { del, get, post, put } from './calls';
import { API_URL } from './settings';

const id = encodeURIComponent;
const base = '/v2/lock/timelapse';
const pathOf = (tl: string) => `${base}/${id(tl)}`;
const mediaPath = (authorId: string, tl: string) => `/v2/media/timelapse/${id(authorId)}/${id(tl)}`;

/** The films of the user's lock-ins, each named by the start of its lock-in. */
export const timelapseApi = {
  start: (tl: string, startedAt: string) => post(`${pathOf(tl)}/start`, { startedAt }),
  /** Posts the film, also without words, or changes what stands under it. */
  caption: (tl: string, text: string) => put(`${pathOf(tl)}/caption`, { caption: text.trim() }),
  /** Discards the film for good. */
  remove: (tl: string) => del(pathOf(tl)),
  /** Those that still wait to be posted or discarded. */
  pending: async () => (await get<TimelapsesResponse>(`${base}/pending`)).items,
};

export const videoPath = (authorId: string, tl: string) => `${mediaPath(authorId, tl)}.mp4`;
export const posterPath = (authorId: string, tl: string) => `${mediaPath(authorId, tl)}.jpg`;

/** Where the phone's recorder sends a film. */
export const uploadUrls = (tl: string) => ({
  videoUrl: `${API_URL}${pathOf(tl)}/video`,
  posterUrl: `${API_URL}${pathOf(tl)}/poster`,
});
