import type { LockPollResult } from '../lock/lock-result';
import type { DesktopConfig } from '../store';
import { resolveActiveModeLists, withoutBackend } from './lock-poll';

/**
 * Is this computer blocking now? The answer of whoever enforces the lock here: tray, dashboard, settings and
 * unlinking go by it, not by the account's lock. Lock-ins are filmed also where nothing is blocked.
 */
export interface Blocking {
  /** "failing": the sites should be closed and aren't. */
  now: 'free' | 'blocking' | 'failing';
  /** Where that isn't what the account's lock asks for: why, as a sentence. */
  why?: string;
  /** The user did not allow the change. "Refresh now" in the tray's menu asks again. */
  refused?: true;
  /** What is closed here, though no lock of this user's wants it. */
  closed?: 'sites' | 'apps';
  sites: string[];
  apps: string[];
}

const free = (why?: string): Blocking => ({ now: 'free', why, sites: [], apps: [] });
export const FREE = free();

/** What follows from an answer of the account's lock; a failed one says nothing, and what was `known` goes on. */
export function blockingOf(result: LockPollResult, cfg: DesktopConfig, known = FREE): Blocking {
  const { state, settings, unauthorized, needsRelink } = result;
  // Nobody could end the lock any more: the enforcers lift the block.
  if (!cfg.token || unauthorized || needsRelink) return FREE;
  if (state === undefined) return known;
  if (!state?.shouldLock) return FREE;
  if (!cfg.enabled) return free('Blocking is switched off on this computer.');
  if (settings?.syncDesktop === false)
    return free('Nothing is blocked on this computer: “Lock with my phone” is off.');
  const { sites, macApps } = resolveActiveModeLists(result, cfg);
  return { now: 'blocking', sites: withoutBackend(sites, cfg.apiUrl), apps: macApps };
}
