/*
 * Turns a link code and a lock result into what the settings page shows. Icon and sentence come
 * from the same result by separate rules.
 */
import { isRefused, type LockPollResult, whyNot } from '../lock/lock-result';
import type { PageIcon } from '../pages/page-icons';
import { statusText } from '../tray/texts';

/** Eight characters read as two groups of four. */
export function formatCode(code?: string): string {
  if (!code) return '····-····';
  return code.length === 8 ? `${code.slice(0, 4)}-${code.slice(4)}` : code;
}

/** The lock of this computer in a line, with its icon. */
export function statusLine(result: LockPollResult): [icon: PageIcon, text: string] {
  const { line } = statusText(result);
  // With sites closed, the reason from whyNot goes first, and the tray's line steps in where that
  // is empty.
  return [iconOf(result), (result.blocking?.closed && whyNot(result)) || line];
}

function iconOf(result: LockPollResult): PageIcon {
  const { state, error, blocking } = result;
  // The first match wins: a failing block that also has a why gives warn, not check.
  if (blocking?.closed || isRefused(result) || (error && !state)) return 'warn';
  if (!state || (!state.enabled && !state.shouldLock)) return 'verav';
  if (state.activeUnlockUntil) return 'timer';
  if (blocking?.now === 'failing') return 'warn';
  return state.shouldLock && !blocking?.why ? 'lock' : 'check';
}
