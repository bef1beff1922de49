import { isStuck, type LockPollResult, STAY_CLOSED, whyNot } from '../lock/lock-result';
import type { PageIcon } from '../pages/page-icons';

/** Eight characters read as two groups of four. */
export function formatCode(code?: string): string {
  if (!code) return '····-····';
  return code.length === 8 ? `${code.slice(0, 4)}-${code.slice(4)}` : code;
}

/** The lock of this computer in a line, with its icon. */
export function statusLine(result: LockPollResult): [icon: PageIcon, text: string] {
  const { state, error, blocking } = result;
  if (blocking?.closed) return ['warn', whyNot(result) ?? ''];
  if (error && !state) return ['warn', error];
  if (!state || (!state.enabled && !state.shouldLock)) return ['verav', 'Focus lock is off'];
  if (state.activeUnlockUntil) return ['timer', 'Emergency unlock on'];
  if (blocking?.why) return [blocking.now === 'failing' ? 'warn' : 'check', blocking.why];
  if (state.shouldLock) return ['lock', isStuck(result) ? STAY_CLOSED : state.reason || 'Locked'];
  return ['check', 'All clear, nothing blocked'];
}
