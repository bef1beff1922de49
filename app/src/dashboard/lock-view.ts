import {
  afterLockIn,
  counted,
  formatElapsed,
  lockEndLabel,
  lockTime,
  PRESET_DISTRACTIONS,
  withoutExempt,
} from '@brovik/shared';
import {
  activeMode,
  endsAnytime,
  isRefused,
  isStuck,
  isUnheard,
  type LockPollResult,
  STAY_CLOSED,
  timeOf,
  whyNot,
} from '../lock/lock-result';

export interface HeroView {
  title: string;
  reason: string;
  look?: 'locked' | 'warn';
  /** This computer can't follow the phone. */
  dim?: boolean;
  action?: 'link' | 'relink';
}

/** The lock at a glance. `linked` is null until it is known. */
export function heroView(result: LockPollResult, linked: boolean | null, now = timeOf(result)): HeroView {
  const { state, settings, error, blocking } = result;
  const why = whyNot(result);
  if (linked === false) {
    return {
      title: 'Not linked yet',
      reason:
        (blocking?.closed && why) || 'Link this computer to your phone so a Brovik session locks it too.',
      dim: true,
      action: 'link',
    };
  }
  if (isRefused(result)) {
    return {
      title: 'Session expired',
      reason: (blocking?.closed && why) || 'Re-link this computer from your phone to keep syncing.',
      look: 'warn',
      dim: true,
      action: 'relink',
    };
  }
  if (blocking?.closed && why) return { title: `Some ${blocking.closed} are closed`, reason: why };
  if (isUnheard(result)) return { title: 'Connecting…', reason: 'Waiting for Brovik to answer.' };
  if (error && !state) return { title: "Can't reach Brovik", reason: error, look: 'warn', dim: true };
  if (!state || (!state.enabled && !state.shouldLock)) {
    const together = settings?.syncDesktop === false ? '' : ' Both lock together.';
    return { title: 'Standing by', reason: `Lock in here or on your phone.${together}` };
  }
  if (state.activeUnlockUntil) {
    const minutes = Math.max(0, Math.ceil((Date.parse(state.activeUnlockUntil) - now) / 60_000));
    const reason = `Unlocked for ${counted(minutes, 'more minute')}, then it locks again.`;
    return { title: 'Emergency unlock', reason, look: 'warn' };
  }
  if (!state.shouldLock) {
    const next = error ? 'Lock in again once Brovik answers.' : 'Lock in here or on your phone.';
    return { title: 'All clear', reason: `Nothing blocked right now. ${next}` };
  }
  if (why && blocking?.now === 'free') return { title: 'Locked on your phone', reason: why };
  if (why) return { title: 'Not blocking yet', reason: why, look: 'warn' };
  const title = state.manualLock ? 'Brovik session' : 'Locked';
  if (isStuck(result)) return { title, reason: STAY_CLOSED, look: 'locked' };
  // Its reason may tell of the lock that was over before it.
  if (!state.manualLock && !error)
    return { title, reason: state.reason || 'Locked until your tasks are done.', look: 'locked' };
  const paused = settings?.manualLockPausedAt && 'Paused. What is blocked stays blocked.';
  const after = afterLockIn(settings, state.endsAt, now);
  const reason = paused || `${endOf(result, now)}${after ? ` ${after}.` : ''}`;
  return { title, reason, look: 'locked' };
}

/** When a lock ends, or who ends it. */
function endOf(result: LockPollResult, now: number) {
  const { state, error, aheadMs = 0 } = result;
  const time = state?.endsAt && lockEndLabel(Date.parse(state.endsAt) - aheadMs, now - aheadMs);
  if (time && error) return `Ends at ${time}, also while Brovik doesn't answer.`;
  if (endsAnytime(result)) return time ? `Ends at ${time}, or when you say.` : 'Ends when you say.';
  return time ? `Locked with your phone until ${time}.` : 'This computer is locked with your phone.';
}

/** A lock-in runs here whose clock and controls are shown. */
export const lockInRuns = ({ state }: LockPollResult) =>
  !!state && !!state.shouldLock && state.manualLock && !state.activeUnlockUntil;

/** The clock of a lock-in, and how long its pause has lasted. */
export function lockClock(result: LockPollResult, now = timeOf(result)) {
  const { state, settings } = result;
  if (!state?.manualLock || !state.lockedSince) return null;
  const { elapsedSec, pausedSec } = lockTime(Date.parse(state.lockedSince), settings ?? {}, now);
  return {
    elapsed: formatElapsed(elapsedSec),
    paused: pausedSec === undefined ? null : formatElapsed(pausedSec),
  };
}

/** The active mode's own lists; what the enforcers add to them is not shown. */
export function activeLists(result: LockPollResult) {
  const mode = activeMode(result);
  return {
    name: mode?.name || 'Focus',
    sites: withoutExempt(mode?.blockedSites ?? [], mode?.desktopExemptSites),
    apps: mode?.macApps ?? [],
  };
}

const inWords = new Intl.ListFormat('en');

/** What is blocked beside the lists: the sites of the services that the mode names, else the default ones. */
export function blockedBeside(result: LockPollResult): string {
  const { blockedServiceIds: named = [], desktopExemptSites } = activeMode(result) ?? {};
  const services = PRESET_DISTRACTIONS.filter(
    ({ id, domains }) => named.includes(id) && withoutExempt(domains, desktopExemptSites).length > 0,
  ).map(({ label }) => label);
  const are = result.blocking?.now === 'failing' ? 'are to be blocked' : 'are blocked';
  if (services.length > 0) return `The sites of ${inWords.format(services)} ${are}.`;
  const { sites, apps } = activeLists(result);
  if (sites.length > 0) return '';
  if (apps.length === 0)
    return `The default sites ${are}. Add apps and sites for this computer in Brovik on your phone.`;
  const defaults = result.blocking?.sites ?? [];
  // While nobody answers, no apps are closed, and none are listed above.
  const beside = result.error ? '' : ' too';
  return defaults.length > 0 ? `The default sites ${are}${beside}: ${inWords.format(defaults)}.` : '';
}

/** The computer is linked and its lock is known. */
export const isReady = (result: LockPollResult, linked: boolean | null) =>
  linked === true && !isRefused(result) && !!result.state;
