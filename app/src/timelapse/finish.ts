import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { pathToFileURL } from 'node:url';
import {
  DAY_MS,
  type LockSessionsResult,
  type Timelapse,
  type TimelapseResponse,
  tlKeyOf,
} from '@brovik/shared';
import type { Companion } from '../companion';
import {
  type ComposeJob,
  type ComposeResult,
  composeJob,
  MIN_FRAMES,
  pictureCount,
  type TimelapseMeta,
} from './film';
import type { FilmFiles } from './film-files';

/** How long after the lock-in's end the phone's clip is waited for. */
const PHONE_WAIT_MS = 4 * 60_000;
const PHONE_POLL_MS = 15_000;
const LOAD_AGAIN_MS = 500;
/** A film whose account is no longer linked here waits this long for it to come back. */
const FOREIGN_WAIT_MS = 7 * DAY_MS;

type Owner = TimelapseMeta['userId'];
type Bytes = Uint8Array<ArrayBuffer>;
/** `posted`: the phone's film was, before the computer's took its place. */
export type OnReady = (key: string, posted: boolean) => void;

const isForgotten = ({ key, endedAt, lastFrameAt }: TimelapseMeta) =>
  Date.now() - (endedAt ?? lastFrameAt ?? Number(key)) > FOREIGN_WAIT_MS;

/** Makes a finished film's video, uploads it to the account that was filmed, and deletes the pictures. */
export function createFinisher(
  { shell, store, requests }: Pick<Companion, 'shell' | 'store' | 'requests'>,
  files: FilmFiles,
  onReady: OnReady,
  speed: number,
) {
  const finishing = new Set<string>();

  /** On behalf of the film's owner; fails when the computer is no longer linked to that account. */
  async function api(owner: Owner, method: string, path: string, body?: Bytes | object, headers = {}) {
    const { token, userId } = store.load();
    if (!token || userId !== owner) throw new Error('not linked');
    const isJson = body !== undefined && !(body instanceof Uint8Array);
    const answer = await requests.fetchAuthed(path, {
      method,
      body: isJson ? JSON.stringify(body) : body,
      headers: { ...(isJson && { 'content-type': 'application/json' }), ...headers },
    });
    if (!answer.ok) throw new Error(`${method} ${path} → ${answer.status}`);
    return answer;
  }

  const pathOf = (key: string) => `/v2/lock/timelapse/${key}`;

  async function doc(owner: Owner, key: string): Promise<Partial<Timelapse> | null> {
    try {
      const answer = (await (await api(owner, 'GET', pathOf(key))).json()) as Partial<TimelapseResponse>;
      return answer.timelapse ?? null;
    } catch {
      return null;
    }
  }

  /** The account's record once the phone's clip is in, when the phone filmed too. */
  async function docWithClip(owner: Owner, { key, endedAt }: TimelapseMeta) {
    const deadline = (endedAt ?? Date.now()) + PHONE_WAIT_MS / speed;
    let record = await doc(owner, key);
    while (record?.sources?.includes('phone') && !record.phoneClip && Date.now() < deadline) {
      await sleep(PHONE_POLL_MS / speed);
      record = await doc(owner, key);
    }
    return record;
  }

  /** How long the lock-in lasted, by the account's own record of it. */
  async function minutesOf(owner: Owner, key: string) {
    try {
      const days = Math.ceil((Date.now() - Number(key)) / DAY_MS) + 1;
      const answer = await api(owner, 'GET', `/v2/lock/sessions?days=${days}`);
      const { sessions } = (await answer.json()) as LockSessionsResult;
      return sessions.find(({ startedAt }) => tlKeyOf(startedAt) === key)?.minutes;
    } catch {
      return undefined;
    }
  }

  async function phoneClip(owner: Owner, key: string) {
    try {
      const answer = await api(owner, 'GET', `${pathOf(key)}/phone`);
      files.write(key, 'phone.mp4', new Uint8Array(await answer.arrayBuffer()));
      return 'phone.mp4';
    } catch {
      return undefined;
    }
  }

  async function makeVideo(job: ComposeJob): Promise<ComposeResult | null> {
    const page = shell.createHiddenPage({ width: 400, height: 400, readsFiles: true });
    const url = pathToFileURL(join(shell.files, 'compose.html')).href;
    try {
      // A second hidden page that opens right after another can fail its first load.
      await page.load(url).catch(() => sleep(LOAD_AGAIN_MS).then(() => page.load(url)));
      return (await page.call('compose', job)) as ComposeResult | null;
    } finally {
      page.close();
    }
  }

  /** One after another: each takes most processors, and nearly a gigabyte of memory. */
  let composing: Promise<unknown> = Promise.resolve();
  function compose(job: ComposeJob) {
    const video = composing.then(() => makeVideo(job));
    composing = video.catch(() => {});
    return video;
  }

  async function upload(owner: Owner, key: string, { mp4, poster, durationSec }: ComposeResult) {
    const video = Buffer.from(mp4, 'base64');
    await api(owner, 'PUT', `${pathOf(key)}/video`, video, {
      'content-type': 'video/mp4',
      'x-source': 'mac',
      'x-duration-sec': String(durationSec),
      'x-ratio': String(1080 / 1920),
    });
    const picture = { 'content-type': 'image/jpeg', 'x-source': 'mac' };
    await api(owner, 'PUT', `${pathOf(key)}/poster`, Buffer.from(poster, 'base64'), picture).catch(() => {});
    console.log(`timelapse: ${key} uploaded (${Math.round(video.length / 1024)} KB, ${durationSec}s)`);
  }

  /** Whether the linked account is the one that was filmed. */
  async function isOurs({ key, userId }: TimelapseMeta, linked: Owner) {
    if (userId) return userId === linked;
    // Films of earlier releases don't say: the account knows which lock-ins its computer filmed.
    return !!(await doc(linked, key))?.sources?.includes('mac');
  }

  const logDiscarded = (key: string) => console.log(`timelapse: ${key} discarded, frames deleted`);

  /** True when the film is done with and can go from the disk. */
  async function work(film: TimelapseMeta): Promise<boolean> {
    const { key, frames } = film;
    if (pictureCount(film) < MIN_FRAMES) {
      console.log(`timelapse: ${key} too short (${frames.length} frames)`);
      return true;
    }
    const { userId: owner } = store.load();
    if (!(await isOurs(film, owner))) {
      console.log(`timelapse: ${key} waits for its account`);
      return isForgotten(film);
    }
    const record = await docWithClip(owner, film);
    if (record?.discarded) {
      logDiscarded(key);
      return true;
    }
    const phone = record?.phoneClip ? await phoneClip(owner, key) : undefined;
    const minutes = await minutesOf(owner, key);
    const video = await compose(composeJob(film, (file) => files.path(key, file), { phone, minutes }));
    if (!video) return true;
    await upload(owner, key, video);
    onReady(key, (await doc(owner, key))?.posted === true);
    return true;
  }

  return {
    isFinishing: (key: string) => finishing.has(key),

    /** The films of accounts that are not linked here: nobody else comes to finish them, for as long as that is so. */
    async dropForgotten() {
      const { token, userId: linked } = store.load();
      for (const key of files.keys()) {
        const film = files.readMeta(key);
        const isForeign = !token || (film?.userId && film.userId !== linked);
        if (film && isForeign && isForgotten(film)) await files.remove(key).catch(() => {});
      }
    },

    /** Tells the account that a film of the lock-in will come from this computer. */
    announce: ({ key, userId, startedAt }: TimelapseMeta) =>
      api(userId, 'POST', `${pathOf(key)}/start`, { startedAt, source: 'mac' }).catch(() => {}),

    /** Never fails. A film that could not be finished stays on disk for a later try. */
    async finish(key: string) {
      if (finishing.has(key)) return;
      finishing.add(key);
      try {
        const film = files.readMeta(key);
        if (film && (await work(film))) await files.remove(key);
      } catch (error) {
        const { message } = error as Error;
        if (message.endsWith('→ 410')) {
          logDiscarded(key);
          await files.remove(key).catch(() => {});
        } else console.log(`timelapse: ${key} not finished: ${error}`);
      } finally {
        finishing.delete(key);
      }
    },
  };
}
