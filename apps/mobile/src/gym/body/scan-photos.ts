import { type DayDate, SCAN_POSES, type ScanPose, type ScanReasonsRequest } from '@brovik/shared';

import {
  dropPhotos,
  keepPhoto,
  keptPhotoBase64,
  keptPhotoNames,
  keptPhotoUri,
  takeOverPhoto,
} from '@/native/kept-photos';

/*
 * Check-in photos on this device, each in its account's own folder. A name says all about a photo, so that there is no
 * list beside them that could tell something else:
 *   scan.<scan id>.<pose>         of a scored check-in
 *   scan-draft.<day>.<ms>.<pose>  of one that was not scored yet, with the time of its photos
 *   scan-run.<ms>                 of a timed run that has not ended: its time, and a second more for each pose
 */

/** Each pose as Base64 text. */
export type PreparedPhotos = ScanReasonsRequest;
/** Each pose's address on this device. */
export type PosePhotos = Partial<Record<ScanPose, string>>;

/** A check-in that was photographed but not scored. */
export interface ScanDraft {
  /** The day it counts for. */
  date: DayDate;
  /** When the photos were taken. */
  at?: string;
  poses: ScanPose[];
  uris: PosePhotos;
}

export interface CameraShot {
  at: number;
  uri: string;
}

const isPose = (text?: string): text is ScanPose => SCAN_POSES.some((pose) => pose === text);
const hasBoth = (photos: PosePhotos): photos is PreparedPhotos => !!photos.front && !!photos.back;

const SCAN = 'scan.';
const scanStart = (scanId: string) => `${SCAN}${encodeURIComponent(scanId)}.`;
const DRAFT = 'scan-draft.';
const RUN = 'scan-run.';

/** Keeps all of the photos or, when there is no room for them, none. */
async function keepAll(userId: string, start: string, photos: PosePhotos) {
  const names: string[] = [];
  try {
    for (const pose of SCAN_POSES) {
      const photo = photos[pose];
      if (!photo) continue;
      names.push(start + pose);
      await keepPhoto(userId, start + pose, photo);
    }
  } catch (error) {
    await dropPhotos(userId, names).catch(() => {});
    throw error;
  }
}

async function dropAllFrom(userId: string, start: string) {
  await dropPhotos(userId, await keptPhotoNames(userId, start));
}

async function readEach(
  poses: readonly ScanPose[],
  read: (pose: ScanPose) => Promise<string | undefined>,
): Promise<PosePhotos> {
  const found = await Promise.all(poses.map(async (pose) => [pose, await read(pose)] as const));
  return Object.fromEntries(found.filter(([, photo]) => photo));
}

export const keepPhotos = (userId: string, scanId: string, photos: PreparedPhotos) =>
  keepAll(userId, scanStart(scanId), photos);

/** The check-ins whose photos are here. */
export async function keptScans(userId: string): Promise<string[]> {
  const names = await keptPhotoNames(userId, SCAN);
  return [...new Set(names.map((name) => decodeURIComponent(name.split('.')[1] ?? '')))];
}

export const deletePhotos = (userId: string, scanId: string) => dropAllFrom(userId, scanStart(scanId));

/** The addresses of a check-in's photos; empty when none are here. */
export async function photoUris(userId: string, scanId: string): Promise<PosePhotos> {
  const start = scanStart(scanId);
  const names = await keptPhotoNames(userId, start);
  const poses = SCAN_POSES.filter((pose) => names.includes(start + pose));
  return readEach(poses, (pose) => keptPhotoUri(userId, start + pose));
}

/** All of these photos, or nothing when one is missing. */
export async function photosBase64(
  userId: string,
  scanId: string,
  poses: readonly ScanPose[],
): Promise<PreparedPhotos | undefined> {
  const photos = await readEach(poses, (pose) => keptPhotoBase64(userId, scanStart(scanId) + pose));
  return poses.every((pose) => photos[pose]) && hasBoth(photos) ? photos : undefined;
}

/** Keeps the photos of a check-in that is about to be scored, in place of any earlier ones. */
export async function saveDraft(userId: string, date: DayDate, photos: PreparedPhotos, at = new Date()) {
  const earlier = await keptPhotoNames(userId, DRAFT);
  const start = `${DRAFT}${date}.${at.getTime()}.`;
  await keepAll(userId, start, photos);
  await dropPhotos(
    userId,
    earlier.filter((name) => !name.startsWith(start)),
  );
}

const draftStart = ({ date, at }: ScanDraft) => `${DRAFT}${date}.${Date.parse(at ?? '')}.`;

export async function readDraft(userId: string): Promise<ScanDraft | undefined> {
  const names = (await keptPhotoNames(userId, DRAFT)).map((name) => name.split('.'));
  const newest = names.map(([, , ms]) => Number(ms)).reduce((a, b) => Math.max(a, b), 0);
  const mine = names.filter(([, , ms]) => Number(ms) === newest);
  const date = mine[0]?.[1];
  const poses = SCAN_POSES.filter((pose) => mine.some((name) => name[3] === pose && isPose(pose)));
  if (!date || !poses.includes('front') || !poses.includes('back')) return undefined;
  const draft: ScanDraft = { date, at: new Date(newest).toISOString(), poses, uris: {} };
  return { ...draft, uris: await readEach(poses, (pose) => keptPhotoUri(userId, draftStart(draft) + pose)) };
}

export async function draftBase64(userId: string, draft: ScanDraft): Promise<PreparedPhotos> {
  const photos = await readEach(draft.poses, (pose) => keptPhotoBase64(userId, draftStart(draft) + pose));
  if (!hasBoth(photos)) throw new Error("The check-in's photos are gone.");
  return photos;
}

export const clearDraft = (userId: string) => dropAllFrom(userId, DRAFT);

/** Takes a picture of the timed run over from the camera. Answers its address. */
export const keepShot = (userId: string, uri: string, at: number) =>
  takeOverPhoto(userId, `${RUN}${at}`, uri);

export const dropShot = (userId: string, at: number) => dropPhotos(userId, [`${RUN}${at}`]);

/** What a run has left that didn't end, oldest first. */
export async function cameraShots(userId: string): Promise<CameraShot[]> {
  const names = await keptPhotoNames(userId, RUN);
  const shots = await Promise.all(
    names.map(async (name) => ({
      at: Number(name.slice(RUN.length)),
      uri: (await keptPhotoUri(userId, name)) ?? '',
    })),
  );
  return shots.filter(({ uri }) => uri).sort((a, b) => a.at - b.at);
}

export const dropShots = (userId: string) => dropAllFrom(userId, RUN);
