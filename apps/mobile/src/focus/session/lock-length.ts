import { createFor, forEachUser, storedTextFor } from '@/store';

/** Minutes between the lengths that can be chosen. */
export const LENGTH_STEP = 15;
export const LENGTH_MAX = 24 * 60;

const anytimeRecord = storedTextFor('guest', 'brovik.lockAnytime');

interface LockLength {
  /** Length of the next lock-in; null: until the user stops. Every launch starts without one. */
  minutes: number | null;
  /** The next lock-in ends when the user says, not only by the Block. */
  anytime: boolean;
  setMinutes: (minutes: number | null) => void;
  setAnytime: (anytime: boolean) => void;
}

export const useLockLength = createFor<LockLength>('account', (set) => ({
  minutes: null,
  anytime: false,
  setMinutes: (minutes) => set({ minutes }),
  setAnytime: (anytime) => {
    set({ anytime });
    void anytimeRecord.write(anytime ? '1' : '0');
  },
}));

forEachUser(async (still) => {
  const stored = await anytimeRecord.read();
  if (stored === '1' && still()) useLockLength.setState({ anytime: true });
});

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
