import { durationLabel, sumOf } from '@brovik/shared';

/** What becomes of the lock-in that runs, at this computer. */
export type Filming =
  | 'off'
  | 'asking'
  | 'declined'
  | 'discarded'
  | 'on'
  | 'paused'
  | 'ended'
  | 'without camera'
  | 'without screen';

/** The pictures taken at one time: of the screen, of the person, or both. */
export interface Frame {
  at: number;
  /** File of the screen's picture. */
  s?: string;
  /** File of the camera's picture. */
  c?: string;
}

export interface PauseMarker {
  /** Seconds. */
  pause: number;
  /** When the pause ended. */
  at: number;
}

/** What is known of one lock-in's film, kept beside its pictures. Times are epoch milliseconds. */
export interface TimelapseMeta {
  key: string;
  /** The account that is filmed: nobody else gets the film. */
  userId?: string;
  startedAt: string;
  screen: boolean;
  camera: boolean;
  everyMs: number;
  frames: (Frame | PauseMarker)[];
  /** Number of the last frame taken. */
  seq: number;
  lastFrameAt?: number;
  pausedAt?: number;
  endedAt?: number;
}

/** What the compose page makes a video of; files by their absolute paths. */
export interface ComposeJob {
  frames: (Picture | { pause: number })[];
  /** The phone's clip of the same lock-in. */
  phone: string | null;
  label: string;
}

export interface Picture {
  s: string | null;
  c: string | null;
}

export interface ComposeResult {
  /** Base64, as is the poster, a JPEG. */
  mp4: string;
  poster: string;
  durationSec: number;
}

export const EVERY_MS = 2000;
export const MAX_FRAMES = 1800;
/** Fewer make no video. */
export const MIN_FRAMES = 30;
const MIN_PAUSE_S = 5;

export const isFrame = (entry: Frame | PauseMarker): entry is Frame => !('pause' in entry);

export const pictureCount = ({ frames }: TimelapseMeta) => frames.filter(isFrame).length;

/** Takes every second frame out, and gives the files that are no longer needed. */
export function thin(film: TimelapseMeta): string[] {
  const dropped: Frame[] = [];
  let count = 0;
  film.frames = film.frames.filter((entry) => {
    if (!isFrame(entry) || count++ % 2 === 0) return true;
    dropped.push(entry);
    return false;
  });
  film.everyMs *= 2;
  return dropped.flatMap(({ s, c }) => [s, c]).filter((file) => file !== undefined);
}

/** Closes the running pause; one of a few seconds leaves no marker. */
export function endPause(film: TimelapseMeta, at: number) {
  const pause = Math.max(0, Math.round((at - (film.pausedAt ?? at)) / 1000));
  if (pause >= MIN_PAUSE_S) film.frames.push({ pause, at });
  delete film.pausedAt;
}

/** Even the shortest film says a minute. */
const lengthLabel = (minutes: number): string => durationLabel(Math.max(1, minutes));

/** Minutes locked in, without the pauses. */
function lengthOf({ key, frames, endedAt, lastFrameAt }: TimelapseMeta) {
  const paused = sumOf(frames, (entry) => (isFrame(entry) ? 0 : entry.pause));
  return ((endedAt ?? lastFrameAt ?? Date.now()) - Number(key)) / 60_000 - paused / 60;
}

/** `minutes`: as the account has them; this computer may have slept through the lock-in's end. */
export function composeJob(
  film: TimelapseMeta,
  pathOf: (file: string) => string,
  { phone = '', minutes = lengthOf(film) } = {},
): ComposeJob {
  const path = (file?: string) => (file ? pathOf(file) : null);
  return {
    frames: film.frames.map((entry) =>
      isFrame(entry) ? { s: path(entry.s), c: path(entry.c) } : { pause: entry.pause },
    ),
    phone: path(phone),
    label: `BROVIK · ${lengthLabel(minutes)} locked in`,
  };
}
