import type { LiftPhotosUpload } from '@brovik/shared';

import { del, put } from '@/api/calls';

export interface LiftPhotosAnswer {
  /** Each is a list of the photos' ids. */
  photos: string[];
  missing: string[];
  refused: string[];
  /** Could not be checked just now. */
  retry?: string[];
}

const path = (workoutId: string) => `/v2/gym/workouts/${encodeURIComponent(workoutId)}`;

export const liftPhotoApi = {
  /** All photos that are to be on the post. */
  putAll: (workoutId: string, photos: LiftPhotosUpload['photos']) =>
    put<LiftPhotosAnswer>(`${path(workoutId)}/photos`, { photos }),
  /** Older backends take one photo for each post. */
  put: (workoutId: string, image: string) => put(`${path(workoutId)}/photo`, { image }),
  remove: (workoutId: string) => del(`${path(workoutId)}/photo`),
};
