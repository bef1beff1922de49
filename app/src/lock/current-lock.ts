import type { LockSettings, LockState } from '@brovik/shared';
import type { Companion } from '../companion';
import type { TimelapseChoice } from '../pages/tarnwick';
import { isFailing, isOutage, isRefused, type LockPollResult, liveKeyOf } from './lock-result';

/** How long a change made here stands against polls that still read the old value. */
const HOLD_MS = 60_000;
/** How far polls may lag behind a lock-in that was started or ended here. */
const LAG_MS = 10_000;
/** One poll that fails is no news: an outage is told at the second, once nothing was heard for this long. */
const OUTAGE_MS = 4500;

/** The lock settings held after a lock-in change made here. */
const HELD = ['manualLockTitle', 'manualLockPausedAt', 'manualLockPauses'] as const;

const heldText = (settings: LockSettings) =>
  JSON.stringify(Object.fromEntries(HELD.map((field) => [field, settings[field]])));

const sameFilm = (a: Partial<TimelapseChoice>, b: TimelapseChoice) =>
  !!a.screen === b.screen && !!a.camera === b.camera;

/** What only follows the lock may fail; the enforcer, which waits for its turn, goes on. */
function tell(follower: () => void) {
  try {
    follower();
  } catch (error) {
    console.error('[lock]', error);
  }
}

/**
 * Where every lock result passes: the enforcer's polls and the answers to commands made here. The enforcer
 * reads the backend on its own clock, so for some seconds its results still carry the old title, pause or
 * timelapse choice; what was changed here is laid over them until a poll reads it back.
 */
export interface CurrentLock {
  readonly last: LockPollResult;
  /** `own`: this computer's own answer or choice, not a poll. */
  update(result: LockPollResult, own?: boolean): void;
  /** A lock was started or ended here: polls that still read the time before it are passed over. */
  toggled(result: LockPollResult): void;
  /** Holds the lock-in's title and pauses as a command's answer gave them. */
  holdLockIn(settings: LockSettings): void;
  /** Holds the timelapse choice just made here. */
  holdFilm(film: TimelapseChoice): void;
}

export function createCurrentLock(
  app: Pick<Companion, 'enforcement' | 'recorder' | 'requests' | 'windows' | 'tray' | 'mealWeeks'>,
): CurrentLock {
  let last: LockPollResult = {};
  let lockHold: { settings: LockSettings; until: number } | null = null;
  let filmChoice: { film: TimelapseChoice; until: number } | null = null;
  let toggle: { state: LockState; until: number } | null = null;
  let heardAt = 0;
  let failures = 0;
  let leftoversResumed = false;

  function isBeforeToggle({ state }: LockPollResult) {
    if (!toggle || !state) return false;
    const { manualLock, shouldLock } = toggle.state;
    const differs = state.manualLock !== manualLock || state.shouldLock !== shouldLock;
    if (differs && Date.now() < toggle.until) return true;
    toggle = null;
    return false;
  }

  /** The outage may be over in a moment. A lock that has ended by itself meanwhile is. */
  function isNoNews(result: LockPollResult) {
    if (result === last) return false;
    if (!isFailing(result)) {
      heardAt = Date.now();
      failures = 0;
      return false;
    }
    failures++;
    const hasEnded = last.state?.shouldLock && result.state?.shouldLock === false;
    const wasWell = !last.error && !!last.state && !hasEnded;
    return wasWell && (failures < 2 || Date.now() - heardAt < OUTAGE_MS);
  }

  function withLockHold(result: LockPollResult, own: boolean): LockPollResult {
    if (!lockHold || !result.settings) return result;
    const ended = !own && result.state?.manualLock === false;
    const readBack = !own && heldText(result.settings) === heldText(lockHold.settings);
    if (ended || readBack || Date.now() >= lockHold.until) {
      lockHold = null;
      return result;
    }
    const settings = { ...result.settings };
    for (const field of HELD) {
      if (lockHold.settings[field] === undefined) delete settings[field];
      else Object.assign(settings, { [field]: lockHold.settings[field] });
    }
    return { ...result, settings };
  }

  function withFilmChoice(result: LockPollResult, own: boolean): LockPollResult {
    if (!filmChoice || !result.settings) return result;
    const read = result.settings.macTimelapse;
    if (Date.now() >= filmChoice.until || (!own && read && sameFilm(read, filmChoice.film))) {
      filmChoice = null;
      return result;
    }
    return { ...result, settings: { ...result.settings, macTimelapse: filmChoice.film } };
  }

  /** An outage ends no lock and brings no session back: what was known of them stands, beside the error. */
  function withKnown(result: LockPollResult): LockPollResult {
    if (!isOutage(result) || !(last.state?.shouldLock || isRefused(last))) return result;
    const { state, settings, unauthorized, needsRelink } = last;
    return { ...result, state, settings, unauthorized, needsRelink };
  }

  function update(result: LockPollResult, own = false) {
    if (isNoNews(result) || (!own && isBeforeToggle(result))) return;
    const held = withFilmChoice(withLockHold(result, own), own);
    const [failed, refused] = [!!last.error, isRefused(last)];
    last = {
      ...withKnown(held),
      blocking: app.enforcement.blocking(held),
      aheadMs: app.requests.aheadMs,
    };
    tell(() => app.recorder.sync(last));
    last.filming = app.recorder.state;
    if (last.state && !leftoversResumed) {
      leftoversResumed = true;
      tell(() => app.recorder.resumeLeftovers(liveKeyOf(last)));
    }
    tell(() => app.windows.push('onUpdate', last));
    tell(() => app.tray.render());
    // Where the account was deleted, this hears of it.
    const isRefusedNow = !refused && isRefused(last);
    if (!isRefusedNow && (!failed || last.error)) return;
    tell(() => void app.tray.refreshTask());
    tell(() => void app.mealWeeks.refresh());
  }

  return {
    get last() {
      return last;
    },
    update,
    toggled(result) {
      toggle = null;
      update(result);
      if (result.state) toggle = { state: result.state, until: Date.now() + LAG_MS };
    },
    holdLockIn(settings) {
      lockHold = { settings, until: Date.now() + HOLD_MS };
    },
    holdFilm(film) {
      filmChoice = { film, until: Date.now() + HOLD_MS };
    },
  };
}
