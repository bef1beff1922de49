import { DAY_MS, type LockSession, type LockSessionExtra, MINUTE_MS, minutesLabel } from '@brovik/shared';

import { track } from '@/api/analytics';
import { lockApi } from '@/api/lock';
import { sessionToken } from '@/api/req';
import { timelapseApi, uploadUrls } from '@/api/timelapse';
import { timelapse } from '@/native/timelapse';
import { sameSession } from '@/store';
import { showToast } from '@/ui';

import { discardLocal, holdForSheet, leaveForLater, localKeys, releaseSheet, takenUp } from './local-films';
import { lockKey, useTimelapseStore } from './timelapse-store';

/** What the post sheet is opened with. An empty text stands for what isn't known. */
export type TimelapsePostParams = {
  tl: string;
  clip: string;
  poster: string;
  /** Seconds of the clip. */
  sec: string;
  /** Minutes locked in. */
  min: string;
  mode: string;
  title?: string;
  /** "0" when the lock-in is not for the squad. */
  shared: '0' | '1';
};

type Lock = LockSession & LockSessionExtra;

async function lockOf(key: string): Promise<Lock | undefined> {
  const age = Math.ceil((Date.now() - Number(key)) / DAY_MS);
  const history = await lockApi.sessions(Math.max(3, age + 1)).catch(() => undefined);
  return history?.sessions.find(({ id, startedAt }) => lockKey(id) === key || lockKey(startedAt) === key);
}

/** Whether its post goes to friends, as the mode and the user's privacy said. */
const isShared = (lock?: Lock) => (lock?.postToSquad === false || lock?.onlyMe ? '0' : '1');

async function stopFilming(key: string) {
  const { recording, setRecording } = useTimelapseStore.getState();
  if (recording && recording !== key) return;
  await timelapse.stop().catch(() => {});
  if (recording) setRecording(undefined);
}

async function dropTooShort(key: string): Promise<undefined> {
  showToast({ text: 'No timelapse: it needs a lock of at least 1 minute. Your lock still counts.' });
  track('timelapse_too_short');
  await discardLocal(key);
  await timelapseApi.remove(key).catch(() => {});
}

async function startUpload(key: string, clip: { durationSec: number; ratio: number }) {
  const token = sessionToken();
  if (!token) return leaveForLater(key);
  const { durationSec, ratio } = clip;
  try {
    await timelapse.upload(key, { ...uploadUrls(key), token, durationSec, ratio });
  } catch {
    track('timelapse_failed', { stage: 'upload_start' });
    leaveForLater(key);
  }
}

async function exportAndUpload(key: string, leftOver: boolean): Promise<TimelapsePostParams | undefined> {
  const endedAt = Date.now();
  const still = sameSession();
  await stopFilming(key);
  const lock = await lockOf(key);
  // Found only later, the film tells neither how long its lock-in was nor whether it is this account's.
  if (!still() || (leftOver && !lock)) return leaveForLater(key);
  const minutes = lock?.minutes ?? Math.max(1, Math.round((endedAt - Number(key)) / MINUTE_MS));
  let clip: Awaited<ReturnType<typeof timelapse.exportClip>>;
  try {
    clip = await timelapse.exportClip(key, { label: `${minutesLabel(minutes)} locked in` });
  } catch {
    track('timelapse_failed', { stage: 'export' });
    return leaveForLater(key);
  }
  if (!still()) return leaveForLater(key);
  if (!clip) return dropTooShort(key);
  holdForSheet(key);
  await startUpload(key, clip);
  return {
    tl: key,
    clip: clip.clipUri,
    poster: clip.posterUri,
    sec: String(Math.round(clip.durationSec)),
    min: String(minutes),
    mode: lock?.modeName ?? '',
    title: lock?.title ?? '',
    shared: isShared(lock),
  };
}

/**
 * Makes the clip of a lock-in that has ended and sends it to the backend. Answers what to ask the user about,
 * unless nothing was filmed or the film was answered elsewhere. `leftOver`: its lock ended before the app started.
 */
export async function finishFilm(key: string, leftOver = false): Promise<TimelapsePostParams | undefined> {
  if (takenUp.has(key)) return;
  takenUp.add(key);
  const still = sameSession();
  const local = await localKeys();
  if (!useTimelapseStore.getState().filmed.has(key) && !local.includes(key)) return;
  const params = await exportAndUpload(key, leftOver);
  if (!params) return;
  const waiting = await timelapseApi.pending().catch(() => undefined);
  if (still() && (!waiting || waiting.some(({ tl }) => tl === key))) return params;
  releaseSheet(key);
}

/** Finishes what earlier runs of the app left, and finds films that are ready elsewhere but not answered yet. */
export async function finishLeftOvers(current: string | undefined, ask: (film: TimelapsePostParams) => void) {
  const still = sameSession();
  const local = await localKeys();
  for (const key of local.filter((key) => key !== current)) {
    const film = await finishFilm(key, true);
    if (film) ask(film);
  }
  const waiting = await timelapseApi.pending().catch(() => []);
  if (!still()) return;
  for (const { tl, state } of waiting) {
    if (state !== 'ready' || tl === current || local.includes(tl) || takenUp.has(tl)) continue;
    takenUp.add(tl);
    const shared = isShared(await lockOf(tl));
    if (!still()) return;
    ask({ tl, clip: '', poster: '', sec: '', min: '', mode: '', shared });
  }
}
