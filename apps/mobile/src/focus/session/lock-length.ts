import { create } from 'zustand';

import { readStored, writeStored } from '@/store/device-storage';

/** Minutes between the lengths that can be chosen. */
export const LENGTH_STEP = 15;
export const LENGTH_MAX = 24 * 60;

const ANYTIME = 'brovik.lockAnytime';

interface LockLength {
  /** Length of the next lock-in; null: until the user stops. Every launch starts without one. */
  minutes: number | null;
  /** The next lock-in ends when the user says, not only by the Block. */
  anytime: boolean;
  setMinutes: (minutes: number | null) => void;
  setAnytime: (anytime: boolean) => void;
}

export const useLockLength = create<LockLength>((set) => ({
  minutes: null,
  anytime: false,
  setMinutes: (minutes) => set({ minutes }),
  setAnytime: (anytime) => {
    set({ anytime });
    void writeStored(ANYTIME, anytime ? '1' : '0');
  },
}));

readStored(ANYTIME).then((stored) => stored === '1' && useLockLength.setState({ anytime: true }));

/** "45 min", "1 hr", "2 hrs", "1 hr 30". */
export function lengthTag(minutes: number): string {
  const hours = Math.floor(minutes / 60);
  const rest = minutes % 60;
  if (hours === 0) return `${rest} min`;
  if (rest === 0) return hours === 1 ? '1 hr' : `${hours} hrs`;
  return `${hours} hr ${rest}`;
}

/** As `lengthTag`, for a line with room: "1 hr 30 min". */
export const lengthWords = (minutes: number) =>
  minutes >= 60 && minutes % 60 !== 0 ? `${lengthTag(minutes)} min` : lengthTag(minutes);
