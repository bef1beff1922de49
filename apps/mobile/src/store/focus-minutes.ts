import { api } from '@/api/account';
import { onAccountChange } from './account-change';
import { readStored, writeStored } from './device-storage';

/** The days of the focus minutes are UTC days. */
const utcDay = () => new Date().toISOString().slice(0, 10);

/** When the lock-in that was started on this device began. */
let startedAt: number | undefined;
onAccountChange(() => {
  startedAt = undefined;
});

const dayKey = (day: string) => `brovik.focusMin.${day}`;
const storedMinutes = async (day: string) => Number.parseInt((await readStored(dayKey(day))) ?? '', 10) || 0;
const elapsedMinutes = () =>
  startedAt === undefined ? 0 : Math.max(0, Math.round((Date.now() - startedAt) / 60_000));

const report = (day: string, focusMinutes: number) =>
  api.reportScreenTime({ day, focusMinutes }).catch(() => {});

export function startFocusCount() {
  startedAt = Date.now();
}

/** Adds the lock-in that has just ended to the day's sum. */
export async function flushFocusMinutes() {
  const minutes = elapsedMinutes();
  startedAt = undefined;
  if (minutes === 0) return;
  const day = utcDay();
  const sum = (await storedMinutes(day)) + minutes;
  await writeStored(dayKey(day), String(sum));
  await report(day, sum);
}

/** Reports today's focus minutes with those of a running lock-in. */
export async function reportFocusNow() {
  const day = utcDay();
  await report(day, (await storedMinutes(day)) + elapsedMinutes());
}
