import { randomUUID } from 'node:crypto';
import { setTimeout as sleep } from 'node:timers/promises';
import {
  type EmergencyUnlockResult,
  firstCharacters,
  hasBegun,
  type LockResult,
  type LockSettings,
  type LockTimerResult,
  type LockToggleRequest,
  type LockToggleResult,
  lockInEnd,
} from '@brovik/shared';
import type { Companion } from '../companion';
import type { Actions, TimelapseChoice } from '../pages/tarnwick';
import type { Answer } from '../requests';
import { endsAnytime, type LockPollResult } from './lock-result';
import { refreshNow } from './refresh-now';

const MOST_TITLE = 80;
const SAVE_AGAIN_MS = 5000;

/** Starting, pausing, naming and ending a lock-in from this computer, for its tray and its pages. */
export function setupLockIn(app: Companion) {
  const { shell, store, lock } = app;
  const { apiAuthed } = app.requests;
  let newestFilm: TimelapseChoice | null = null;
  let filmSaved = Promise.resolve();

  const failed = (error: string) => ({ ok: false as const, error });
  const done = { ok: true as const };
  /** "A routine holds this lock. End it on your phone." helps more than a number. */
  const whyNot = ({ refusal, error }: { refusal?: string; error?: string }) => refusal || error;

  /** Nobody waits for it: the enforcer may have to ask for a password. */
  const catchUp = () =>
    void refreshNow(app).catch((error: Error) => console.error('[lock-in]', error.message));

  /** The last result with what a command answered. */
  function answered({ state, settings }: Partial<LockResult>): LockPollResult {
    const { error, ...last } = lock.last;
    return { ...last, state: state ?? last.state, settings: settings ?? last.settings };
  }

  const toggle = (request: LockToggleRequest) =>
    apiAuthed<LockToggleResult>('POST', '/lock/toggle', { ...request, requestId: randomUUID() });

  /** A change whose answer was lost may have been made all the same: then the account's lock `shows` it. */
  async function orShown(
    change: Promise<Answer<Partial<LockResult>>>,
    shows: (lock: Partial<LockResult>) => boolean,
  ): Promise<Answer<LockResult>> {
    const answer = await change;
    if (!answer.error || answer.refusal) return answer;
    const lock = await apiAuthed<LockResult>('GET', '/lock');
    return lock.state && shows(lock) ? lock : answer;
  }

  async function setEnd(settings: LockSettings, minutes: number) {
    const endsAt = lockInEnd(settings, minutes);
    // Further off than any calendar: that is without an end.
    if (!(minutes > 0) || Number.isNaN(endsAt.getTime())) return;
    const { error } = await orShown(
      apiAuthed<LockTimerResult>('POST', '/v2/lock/timer', { endsAt: endsAt.toISOString() }),
      ({ state }) => Boolean(state?.endsAt),
    );
    if (!error) return;
    const anytime = endsAnytime(lock.last);
    shell.notify({
      title: 'Locked, with no end time',
      body: anytime ? 'Ends when you say.' : 'End it on your phone with your Block.',
    });
  }

  /** A start that seems to have failed may have been heard all the same. That is known once Brovik answers. */
  async function setEndIfBegun(minutes: number) {
    const failedAt = Date.now();
    const { token } = store.load();
    let heard: Answer<LockResult>;
    do {
      await sleep(SAVE_AGAIN_MS);
      if (store.load().token !== token) return;
      heard = await apiAuthed<LockResult>('GET', '/lock');
    } while (heard.error && !heard.refusal);
    const { state, settings } = heard;
    if (state && settings && hasBegun(state, failedAt)) await setEnd(settings, minutes);
  }

  async function end(change: Promise<Answer<Partial<LockResult>>>) {
    // A routine may hold on behind the lock-in.
    const since = lock.last.state?.lockedSince;
    const answer = await orShown(change, ({ state }) => state?.lockedSince !== since);
    if (answer.error || !answer.state) return failed(whyNot(answer) || "Couldn't end it. Try again.");
    lock.toggled(answered(answer));
    catchUp();
    return done;
  }

  async function lockCall(path: string, body: object, shows: (settings?: LockSettings) => boolean) {
    const answer = await orShown(apiAuthed<LockResult>('POST', path, body), ({ settings }) =>
      shows(settings),
    );
    if (!answer.settings) return failed(whyNot(answer) || "Couldn't do that. Try again.");
    lock.holdLockIn(answer.settings);
    lock.update(answered(answer), true);
    catchUp();
    return done;
  }

  async function saveFilm(macTimelapse: TimelapseChoice, token: string) {
    const isWanted = () => macTimelapse === newestFilm && store.load().token === token;
    // Who turned the camera off must not be filmed again because of an outage.
    while (isWanted()) {
      lock.holdFilm(macTimelapse);
      const answer = await apiAuthed<LockResult>('PATCH', '/lock/settings', { macTimelapse });
      if (!answer.error) {
        if (answer.settings && isWanted()) lock.update(answered(answer), true);
        break;
      }
      await sleep(SAVE_AGAIN_MS);
    }
    catchUp();
  }

  return {
    async startLockIn(minutes?, anytime?, title?) {
      const start = toggle({
        locked: true,
        anytime: !!(anytime ?? store.load().lockAnytime) || undefined,
        title: firstCharacters(String(title ?? '').trim(), MOST_TITLE) || undefined,
      });
      const answer = await orShown(start, ({ state }) => state?.manualLock === true);
      if (!answer.state) {
        if (!answer.refusal && Number(minutes) > 0) void setEndIfBegun(Number(minutes));
        return failed(whyNot(answer) || "Couldn't lock in. Try again.");
      }
      lock.toggled(answered(answer));
      if (answer.settings) await setEnd(answer.settings, Number(minutes));
      catchUp();
      return done;
    },

    endLockIn: () => end(toggle({ locked: false })),
    emergencyUnlock: () =>
      end(apiAuthed<EmergencyUnlockResult>('POST', '/lock/emergency-unlock', { requestId: randomUUID() })),

    pauseLockIn: (on) =>
      lockCall(
        on ? '/v2/lock/pause' : '/v2/lock/resume',
        {},
        (settings) => Boolean(settings?.manualLockPausedAt) === Boolean(on),
      ),
    setLockTitle(given) {
      const title = String(given ?? '').trim();
      return lockCall('/v2/lock/title', { title }, (settings) => (settings?.manualLockTitle ?? '') === title);
    },

    setLockAnytime(anytime) {
      store.save({ ...store.load(), lockAnytime: !!anytime });
      app.tray.render();
      return done;
    },

    setTimelapse(film) {
      const choice = { screen: !!film?.screen, camera: !!film?.camera };
      const { token } = store.load();
      newestFilm = choice;
      if (choice.screen || choice.camera) app.recorder.reconsider();
      lock.holdFilm(choice);
      lock.update(lock.last, true);
      // One after the other, so that the backend keeps the newest.
      filmSaved = filmSaved.then(() => saveFilm(choice, token));
      return done;
    },
  } satisfies Partial<Actions>;
}
