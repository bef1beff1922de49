import { ApiError } from '@/api/req';
import { sessionNumber } from '@/api/session';

import { appState } from './state';

/** Runs when another user is signed in from now on, or nobody. Answers how to stop that. */
export const onAccountChange = (run: (userId: string | null, before: string | null) => void) =>
  appState.subscribe((now, before) => {
    if (now.userId !== before.userId) run(now.userId, before.userId);
  });

/**
 * Tells later whether the session of now still runs: what was begun for one account must not end up with the next. Ask
 * before you write, after reading storage, several waits or a failure. An answer to a request has asked already.
 */
export function sameSession(): () => boolean {
  const session = sessionNumber();
  return () => session === sessionNumber();
}

/** Work that waits its turn: it fails once the session in which it was begun has ended. */
export function inThisSession<T>(work: () => Promise<T>): () => Promise<T> {
  const still = sameSession();
  return async () => {
    if (!still()) throw new ApiError(0, '', 'the session has ended');
    return work();
  };
}
