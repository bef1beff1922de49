import {
  MINUTE_MS,
  TIMELAPSE_DOC_PREFIX,
  TIMELAPSE_SOON_MS,
  type Timelapse,
  TimelapseSchema,
  type TimelapseSource,
  TimelapseSourceSchema,
  timelapseApproved,
  timelapseDocSk,
} from '@brovik/shared';
import { z } from 'zod';
import type { FinishedLock } from '../lock/lock';
import type { FileName, Files } from '../store/files';
import { kind, type Records } from '../store/records';
import { iso } from '../time';

const PENDING = 50;
const SHORTEST_LOCK_MS = MINUTE_MS;

/** The films of one lock-in. The computer's holds the phone's too, so it is the one that is shown. */
const FilmsSchema = TimelapseSchema.pick({
  tl: true,
  startedAt: true,
  caption: true,
  sources: true,
  discarded: true,
  captionAnswered: true,
}).extend({
  /** Seconds of each stored video. */
  videos: z.partialRecord(TimelapseSourceSchema, z.number()).default({}),
  posters: z.array(TimelapseSourceSchema).default([]),
});
type Films = z.infer<typeof FilmsSchema>;

const FILMS = kind(TIMELAPSE_DOC_PREFIX, FilmsSchema);

export const filmFile = (tl: string, source: TimelapseSource, type: FileName['type']): FileName => ({
  kind: `timelapse-${source}`,
  id: tl,
  type,
});

/** Neither phone nor computer sends a film of a lock-in that was over within a minute. */
export const isTooShortToFilm = ({ startedAt, endedAt, pausedSec = 0 }: FinishedLock) =>
  endedAt !== undefined && Date.parse(endedAt) - Date.parse(startedAt) - pausedSec * 1000 < SHORTEST_LOCK_MS;

const shown = (sources: readonly TimelapseSource[]): TimelapseSource | undefined =>
  (['mac', 'phone'] as const).find((source) => sources.includes(source));

const videosOf = ({ videos }: Films) => Object.keys(videos) as TimelapseSource[];

function timelapseOf(films: Films): Timelapse {
  const { videos, posters, ...record } = films;
  const video = shown(videosOf(films));
  return {
    ...record,
    state: video ? 'ready' : 'soon',
    posted: timelapseApproved(films),
    durationSec: (video && videos[video]) ?? 0,
    poster: posters.length > 0,
    phoneClip: videos.phone !== undefined || undefined,
  };
}

export type Timelapses = ReturnType<typeof createTimelapses>;

/** The accounts' focus timelapses, by the key that both phone and computer make from a lock-in's start. */
export function createTimelapses(records: Records, files: Files, now: () => number) {
  const stored = (userId: string, tl: string) => records.of(userId).get(FILMS, timelapseDocSk(tl));
  const filmsOf = (userId: string, tl: string): Films =>
    stored(userId, tl) ?? FilmsSchema.parse({ tl, startedAt: iso(Number(tl)), sources: [] });
  const change = (userId: string, tl: string, changes: Partial<Films>) =>
    timelapseOf(records.of(userId).put(FILMS, { ...filmsOf(userId, tl), ...changes }, timelapseDocSk(tl)));

  /** The newest films that weren't discarded. */
  const newest = (userId: string, last?: number) =>
    records
      .of(userId)
      .list(FILMS, { last })
      .filter((films) => !films.discarded)
      .map(timelapseOf)
      .reverse();

  return {
    get(userId: string, tl: string): Timelapse | undefined {
      const films = stored(userId, tl);
      return films && timelapseOf(films);
    },

    /** What the phone still has to ask about, also before its video is here. */
    pending: (userId: string) =>
      newest(userId, PENDING)
        .filter(({ posted }) => !posted)
        .reverse(),

    /** What can be watched or may still come: a video that isn't here within a day won't be. */
    recent: (userId: string, most: number, mayCome: (tl: string) => boolean) =>
      newest(userId)
        .filter(
          ({ state, tl }) => state === 'ready' || (now() - Number(tl) < TIMELAPSE_SOON_MS && mayCome(tl)),
        )
        .slice(0, most),

    isDiscarded: (userId: string, tl: string) => stored(userId, tl)?.discarded === true,

    start(userId: string, tl: string, startedAt: string, source: TimelapseSource) {
      const sources = new Set([...filmsOf(userId, tl).sources, source]);
      change(userId, tl, { startedAt, sources: [...sources] });
    },

    post: (userId: string, tl: string, caption: string) =>
      change(userId, tl, { caption: caption.trim() || undefined, captionAnswered: true }),

    discard(userId: string, tl: string) {
      change(userId, tl, { discarded: true, videos: {}, posters: [] });
      for (const source of TimelapseSourceSchema.options) {
        files.remove(userId, filmFile(tl, source, 'mp4'));
        files.remove(userId, filmFile(tl, source, 'jpg'));
      }
    },

    addVideo: (userId: string, tl: string, source: TimelapseSource, durationSec: number) =>
      change(userId, tl, { videos: { ...filmsOf(userId, tl).videos, [source]: durationSec } }),

    addPoster: (userId: string, tl: string, source: TimelapseSource) =>
      change(userId, tl, { posters: [...new Set([...filmsOf(userId, tl).posters, source])] }),

    /** The files of an account's films. */
    filesOf: (userId: string): FileName[] =>
      records
        .of(userId)
        .list(FILMS)
        .flatMap((films) => [
          ...videosOf(films).map((source) => filmFile(films.tl, source, 'mp4')),
          ...films.posters.map((source) => filmFile(films.tl, source, 'jpg')),
        ]),

    /** The file that a viewer gets. */
    file(userId: string, tl: string, type: FileName['type']): FileName | undefined {
      const films = stored(userId, tl);
      const source = films && shown(type === 'mp4' ? videosOf(films) : films.posters);
      return source && filmFile(tl, source, type);
    },
  };
}
