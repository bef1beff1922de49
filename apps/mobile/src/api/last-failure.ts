import { create } from 'zustand';

import { isRefusal, retryHint } from './api-error';

const useLastFailure = create<{ error?: unknown }>(() => ({}));

export function noteFailure(error: unknown) {
  if (!isRefusal(error)) useLastFailure.setState({ error });
}

/** For a page that knows only that it couldn't load, and keeps trying: why nothing comes at the moment. */
export const useRetryHint = () => useLastFailure(({ error }) => retryHint(error));
