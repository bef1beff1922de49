import type { StoreApi } from 'zustand';

import { sessionNumber } from '@/api/session';

import { appState } from './state';

/** Runs when another user is signed in from now on, or nobody. Answers how to stop that. */
export const onAccountChange = (run: (userId: string | null) => void) =>
  appState.subscribe((now, before) => {
    if (now.userId !== before.userId) run(now.userId);
  });

/** A store that holds an account's records starts afresh with the next one. */
export const resetWithAccount = <T>(store: StoreApi<T>) =>
  onAccountChange(() => store.setState(store.getInitialState(), true));

/**
 * Tells later whether the session of now still runs. Ask after waiting and before you write: what was begun for
 * one account must not end up with the next.
 */
export function sameSession(): () => boolean {
  const session = sessionNumber();
  return () => session === sessionNumber();
}
