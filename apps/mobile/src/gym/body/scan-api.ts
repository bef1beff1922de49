import type {
  BodyScanResult,
  BodyScansResult,
  BodyScanUpload,
  ScanReasonsRequest,
  ScanShareUpdate,
} from '@brovik/shared';

import { del, get, patch, post } from '@/api/calls';
import { ApiError, OwnRefusal } from '@/api/req';

const SCANS = '/v2/gym/scans';
const scanPath = (id: string) => `${SCANS}/${encodeURIComponent(id)}`;
/** A model looks at every photo. */
const answerMs = 120_000;

export const scanApi = {
  /** Newest first. */
  list: async () => (await get<BodyScansResult>(SCANS)).scans,
  create: async (upload: BodyScanUpload) => (await post<BodyScanResult>(SCANS, upload, { answerMs })).scan,
  share: async (id: string, update: ScanShareUpdate) =>
    (await patch<BodyScanResult>(scanPath(id), update, { answerMs })).scan,
  reasons: async (id: string, photos: ScanReasonsRequest) =>
    (await post<BodyScanResult>(`${scanPath(id)}/reasons`, photos, { answerMs })).scan,
  remove: (id: string) => del(scanPath(id)),
};

/** The scan's photos are needed, and this device has them no longer or never had. */
export class PhotosNotOnPhone extends Error {
  override name = 'PhotosNotOnPhone';
}

const statusOf = (error: unknown) => (error instanceof ApiError ? error.status : undefined);
const isOff = (status?: number) => status === 404 || status === 503;

export type ScanFailure = 'off' | 'bad_photos' | 'no_body' | 'limit' | 'failed';

/** Why photos did not score. */
export function scanFailure(error: unknown): ScanFailure {
  const status = statusOf(error);
  if (isOff(status)) return 'off';
  if (status === 400 || error instanceof OwnRefusal) return 'bad_photos';
  if (status === 422) return 'no_body';
  return status === 429 ? 'limit' : 'failed';
}

export type ShareFailure = 'off' | 'unshareable' | 'photos' | 'failed';

/** Why a scan is not shared as the user chose. */
export function shareFailure(error: unknown): ShareFailure {
  const status = statusOf(error);
  if (error instanceof PhotosNotOnPhone || status === 400) return 'photos';
  if (isOff(status)) return 'off';
  return status === 422 ? 'unshareable' : 'failed';
}
