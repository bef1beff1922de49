import { api } from '@/api/account';

import { onAccountChange } from './account-change';
import { storedFor } from './owner';
import { appState } from './state';

/** The days of the focus minutes are UTC days. */
const utcDay = () => new Date().toISOString().slice(0, 10);

/** When the lock-in that was started on this device began. */
let startedAt: number | undefined;
onAccountChange(() => {
  startedAt = undefined;
});

const minutesOf = (day: string) => storedFor<number>('account', `brovik.focusMin.${day}`);
const storedMinutes = async (day: string) => (await minutesOf(day).read()) ?? 0;
const elapsedMinutes = (until = Date.now()) =>
  startedAt === undefined ? 0 : Math.max(0, Math.round((until - startedAt) / 60_000));

const report = (day: string, focusMinutes: number) =>
  api.reportScreenTime({ day, focusMinutes }).catch(() => {});

export function startFocusCount() {
  startedAt = Date.now();
}

/** Adds the lock-in that has ended to the day's sum. */
export async function flushFocusMinutes(endedAt?: number) {
  const minutes = elapsedMinutes(endedAt);
  startedAt = undefined;
  if (minutes === 0) return;
  const day = utcDay();
  const sum = (await storedMinutes(day)) + minutes;
  await minutesOf(day).write(sum);
  await report(day, sum);
}

// Its time, an emergency unlock or another device may have ended the lock-in, perhaps while this one slept.
appState.subscribe(({ lockState: now }, { lockState: before }) => {
  if (!before?.manualLock || !now || now.manualLock) return;
  const due = before.endsAt ? Date.parse(before.endsAt) : Number.POSITIVE_INFINITY;
  void flushFocusMinutes(Math.min(Date.now(), due));
});

/** Reports today's focus minutes with those of a running lock-in. */
export async function reportFocusNow() {
  const day = utcDay();
  await report(day, (await storedMinutes(day)) + elapsedMinutes());
}
