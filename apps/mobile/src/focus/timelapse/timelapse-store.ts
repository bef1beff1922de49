import { tlKeyOf } from '@brovik/shared';

import { createFor, sameUser, storedTextFor } from '@/store';

const switchRecord = storedTextFor('account', 'brovik.timelapse.on');

interface TimelapseStore {
  /** The user wants lock-ins filmed. */
  on: boolean;
  loaded: boolean;
  /** The key that is being filmed right now. */
  recording?: string;
  /** The keys filmed since the app started. */
  filmed: ReadonlySet<string>;
  load: () => Promise<void>;
  setOn: (on: boolean) => void;
  setRecording: (key: string | undefined) => void;
}

export const useTimelapseStore = createFor<TimelapseStore>('account', (set, get) => ({
  on: false,
  loaded: false,
  filmed: new Set(),
  async load() {
    if (get().loaded) return;
    const still = sameUser();
    const stored = await switchRecord.read();
    if (still() && !get().loaded) set({ on: stored === '1', loaded: true });
  },
  setOn(on) {
    set({ on, loaded: true });
    void switchRecord.write(on ? '1' : '0');
  },
  setRecording: (key) =>
    set(({ filmed }) => ({ recording: key, filmed: key ? new Set([...filmed, key]) : filmed })),
}));

/** The name of a lock-in's film, on the phone, the computer and the backend. */
export const lockKey = (lockedSince?: string) => (lockedSince ? tlKeyOf(lockedSince) : undefined);
