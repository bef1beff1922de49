import { tlKeyOf } from '@brovik/shared';
import { create } from 'zustand';

import { readStored, writeStored } from '@/store/device-storage';

const SWITCH = 'brovik.timelapse.on';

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

export const useTimelapseStore = create<TimelapseStore>((set, get) => ({
  on: false,
  loaded: false,
  filmed: new Set(),
  async load() {
    if (get().loaded) return;
    const stored = await readStored(SWITCH);
    if (!get().loaded) set({ on: stored === '1', loaded: true });
  },
  setOn(on) {
    set({ on, loaded: true });
    void writeStored(SWITCH, on ? '1' : '0');
  },
  setRecording: (key) =>
    set(({ filmed }) => ({ recording: key, filmed: key ? new Set([...filmed, key]) : filmed })),
}));

/** The name of a lock-in's film, on the phone, the computer and the backend. */
export const lockKey = (lockedSince?: string) => (lockedSince ? tlKeyOf(lockedSince) : undefined);
