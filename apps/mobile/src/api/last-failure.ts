import { create } from 'zustand';

import { ApiError, isRefusal, retryHint } from './api-error';

const useLastFailure = create<{ error?: unknown }>(() => ({}));

export function noteFailure(error: unknown) {
  // Asked before there is an account: that comes with the connection.
  const isSignedOut = error instanceof ApiError && error.status === 401;
  if (!isRefusal(error) && !isSignedOut) useLastFailure.setState({ error });
}

/** For a page that knows only that it couldn't load, and keeps trying: why nothing comes at the moment. */
export const useRetryHint = () => useLastFailure(({ error }) => retryHint(error));
