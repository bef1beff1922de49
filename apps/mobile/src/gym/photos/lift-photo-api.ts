import type { LiftPhotosResponse, LiftPhotosUpload } from '@brovik/shared';

import { del, put } from '@/api/calls';

const path = (workoutId: string) => `/v2/gym/workouts/${encodeURIComponent(workoutId)}`;

export const liftPhotoApi = {
  /** The photos of this device that are to be on the post. */
  putAll: (workoutId: string, photos: LiftPhotosUpload['photos'], takenOff?: LiftPhotosUpload['takenOff']) =>
    put<LiftPhotosResponse>(`${path(workoutId)}/photos`, { photos, takenOff }),
  /** Older backends take one photo for each post. */
  put: (workoutId: string, image: string) => put(`${path(workoutId)}/photo`, { image }),
  remove: (workoutId: string) => del(`${path(workoutId)}/photo`),
};
