/*
 * Takes in the films of lock-ins, lists them for their owner and serves them to those who may see
 * them. An upload streams its bytes to a file first and is then entered in the film's record, from
 * which the lists and the media route work. Discarding leaves a mark in that record, which
 * captions and uploads check before they change anything. The owner's routes act on the account
 * that asks; only the media route names another account, and there the post about the lock-in
 * decides.
 */
import type { Readable } from 'node:stream';
import {
  type Done,
  TIMELAPSE_POSTER_MAX_BYTES,
  TIMELAPSE_VIDEO_MAX_BYTES,
  TimelapseCaptionRequestSchema,
  type TimelapseResponse,
  TimelapseSourceSchema,
  TimelapseStartRequestSchema,
  type TimelapsesResponse,
} from '@brovik/shared';
import { z } from 'zod';
import type { Feature } from '../context';
import type { App } from '../http/app';
import { Refusal } from '../http/refusal';
import { lockPostId } from '../squad/lock-posts';
import { iso } from '../time';
import { filmFile, isTooShortToFilm } from './timelapses';

/** The start of the lock-in in epoch milliseconds. */
const KeySchema = z.object({ tl: z.string().regex(/^\d{1,15}$/) });
/** The phone doesn't say that it is one. */
const UploadSchema = z.object({
  'x-source': TimelapseSourceSchema.catch('phone'),
  'x-duration-sec': z.coerce.number().min(0).catch(0),
});
const MediaSchema = z.object({ userId: z.string(), file: z.string() });
/**
 * Applied after the filtering, so films that won't come any more take up none of these places.
 */
const RECENT = 10;

/** Focus timelapses: filmed by the phone and the computer, posted or discarded by their owner. */
export const timelapse: Feature = ({ app, accounts, files, locks, posts, timelapses }) => {
  const path = '/v2/lock/timelapse/:tl';
  // An upload's file is stored before its record is changed, so a stop in between can leave a file
  // that no record names. `filesOf` gives the names that the records hold.
  files.removeStrays('timelapse', timelapses.filesOf);

  app.get('/v2/lock/timelapse/recent', ({ userId }): TimelapsesResponse => {
    // A lock-in is looked up by its start, so the key has to become an ISO time again. One that
    // isn't found, or hasn't ended, may still get its film.
    const mayCome = (tl: string) => {
      const lock = locks.session(userId, iso(Number(tl)));
      return !lock || !isTooShortToFilm(lock);
    };
    return { items: timelapses.recent(userId, RECENT, mayCome) };
  });
  app.get(
    '/v2/lock/timelapse/pending',
    ({ userId }): TimelapsesResponse => ({ items: timelapses.pending(userId) }),
  );

  app.get(path, { schema: { params: KeySchema } }, ({ userId, params }): TimelapseResponse => {
    const timelapse = timelapses.get(userId, params.tl);
    if (!timelapse) throw new Refusal(404, "This lock-in wasn't filmed.");
    return { timelapse };
  });

  app.post(
    `${path}/start`,
    { schema: { params: KeySchema, body: TimelapseStartRequestSchema } },
    ({ userId, params, body }): Done => {
      // A start without a source is the phone's, as with uploads.
      timelapses.start(userId, params.tl, body.startedAt, body.source ?? 'phone');
      return {};
    },
  );

  app.put(
    `${path}/caption`,
    { schema: { params: KeySchema, body: TimelapseCaptionRequestSchema } },
    ({ userId, params, body }): Done => {
      // Without this check the caption would be written into the discarded film's record and the
      // owner told that it was posted.
      if (timelapses.isDiscarded(userId, params.tl)) throw new Refusal(409, 'This timelapse was discarded.');
      timelapses.post(userId, params.tl, body.caption);
      return {};
    },
  );

  app.delete(path, { schema: { params: KeySchema } }, ({ userId, params }): Done => {
    timelapses.discard(userId, params.tl);
    return {};
  });

  app.get(`${path}/phone`, { schema: { params: KeySchema } }, ({ userId, params }, reply) =>
    files.send(reply, userId, filmFile(params.tl, 'phone', 'mp4')),
  );

  // Uploads go to disk as they come in, whatever type they are said to be.
  app.register(async (uploads: App) => {
    // Parsers belong to the scope they are set in, so the other routes go on reading JSON. Here
    // the body is handed on as an unread stream, which keeps large videos out of memory.
    uploads.removeAllContentTypeParsers();
    uploads.addContentTypeParser('*', (_request, payload, done) => done(null, payload));

    async function receive(
      userId: string,
      tl: string,
      body: unknown,
      headers: unknown,
      type: 'mp4' | 'jpg',
    ): Promise<Done> {
      // Bad headers don't fail an upload: an unknown source counts as the phone, and a duration
      // such as "abc" or "-3" becomes 0.
      const upload = UploadSchema.parse(headers);
      const source = upload['x-source'];
      const kept = await files.receive(userId, filmFile(tl, source, type), body as Readable | undefined, {
        most: type === 'mp4' ? TIMELAPSE_VIDEO_MAX_BYTES : TIMELAPSE_POSTER_MAX_BYTES,
        // The account may be gone by now, and its films with it.
        keep: () => accounts.exists(userId) && !timelapses.isDiscarded(userId, tl),
      });
      // This has to come before the record is changed, or the record would name a file that wasn't
      // kept.
      if (!kept) throw new Refusal(410, 'This timelapse was discarded.');
      if (type === 'mp4') timelapses.addVideo(userId, tl, source, upload['x-duration-sec']);
      else timelapses.addPoster(userId, tl, source);
      return {};
    }

    uploads.put(
      `${path}/video`,
      { schema: { params: KeySchema } },
      ({ userId, params, body, headers }): Promise<Done> => receive(userId, params.tl, body, headers, 'mp4'),
    );
    uploads.put(
      `${path}/poster`,
      { schema: { params: KeySchema } },
      ({ userId, params, body, headers }): Promise<Done> => receive(userId, params.tl, body, headers, 'jpg'),
    );
  });

  /** Friends see a film on the post about its lock-in. */
  const maySee = (viewerId: string, authorId: string, tl: string) =>
    viewerId === authorId || posts.find(viewerId, authorId, lockPostId(tl))?.summary.timelapse === 'ready';

  app.get(
    '/v2/media/timelapse/:userId/:file',
    { schema: { params: MediaSchema } },
    ({ userId, params }, reply) => {
      // Only a key and a known type match: "1796115600000.mp4" gives both parts. Otherwise `type`
      // is undefined and the request ends in the 404 below, as it does for a film that is missing
      // or hidden.
      const [, tl = '', type] = /^(\d{1,15})\.(mp4|jpg)$/.exec(params.file) ?? [];
      const file =
        type && maySee(userId, params.userId, tl) && timelapses.file(params.userId, tl, type as 'mp4');
      if (!file) throw new Refusal(404, "This timelapse isn't shared with you.");
      return files.send(reply, params.userId, file);
    },
  );
};
