import type { FuelPhotoReadRequest, FuelPhotoReadResponse } from '@brovik/shared';

import { ApiError, isUnanswered } from '@/api/api-error';
import { apiErrorText } from '@/api/media';
import { sameSession } from '@/store';

import { fuelApi } from '../../fuel/fuel-api';

/** Has a photo read. A lost connection gets a second try. `onProgress` hears how much of the photo is sent. */
export async function readPhoto(
  request: FuelPhotoReadRequest,
  onProgress: (share: number) => void,
): Promise<FuelPhotoReadResponse> {
  const still = sameSession();
  try {
    return await fuelApi.photo(request, onProgress);
  } catch (error) {
    if (!isUnanswered(error) || !still()) throw error;
    onProgress(0);
    return fuelApi.photo(request, onProgress);
  }
}

export interface PhotoFailure {
  text: string;
  /** Whether the same photo may do better later. */
  mayRetry: boolean;
}

export function photoFailure(error: unknown): PhotoFailure {
  const status = error instanceof ApiError ? error.status : 0;
  if (status === 0) return { text: "Couldn't reach Brovik. Check your connection.", mayRetry: true };
  const told = apiErrorText(error);
  return status === 429
    ? { text: told ?? 'No photos left today. Search or scan instead.', mayRetry: false }
    : { text: told ?? "Couldn't read that photo.", mayRetry: true };
}
