/*
 * Posts the phone's screen minutes per day to the backend, and again when a day's count has
 * changed. The hook starts a sync on mount, on each return to the foreground and for a new user,
 * at most every ten minutes for the same one. A sync starts the phone's counters first, then
 * reports minutes if the count is complete, or else just the number of categories. What has
 * arrived is remembered in memory; the last incomplete day is kept in the storage, so that it
 * outlasts a restart.
 */
import { type LockSettings, localDay, type ReportScreenTimeRequest } from '@brovik/shared';
import { useEffect } from 'react';

import { api } from '@/api/account';
import { sessionToken } from '@/api/req';
import { API_URL } from '@/api/settings';
import { AppBlocker } from '@/native/app-blocker';
import { onForeground } from '@/native/on-foreground';

import { readStored, writeStored } from './device-storage';
import { appState } from './state';

const THROTTLE_MS = 10 * 60_000;
const LAST_PARTIAL_DAY = 'brovik.screenTime.lastPartialDay';

/** What was last posted for a user and a day, and for a user while the count was not complete. */
const sentMinutes = new Map<string, number>();
const sentCategories = new Map<string, number>();
const dayOf = (userId: string, day: string) => `${userId} ${day}`;

/** Today's local day or one before it. */
function dayBefore(days: number): string {
  const now = new Date();
  // `Date` carries a day below 1 into the month before: six days before 3 March 2026 is day -3,
  // which is 25 February.
  return localDay(new Date(now.getFullYear(), now.getMonth(), now.getDate() - days));
}

/** Modes that block what the user picked; the time spent in those apps is counted. */
const blockedTimeModes = (settings: LockSettings | null) =>
  (settings?.modes ?? []).filter((mode) => mode.blockMode !== 'allowlist').map((mode) => mode.id);

/**
 * A failure becomes false instead of a rejection, so one lost day doesn't hide that others
 * arrived.
 */
const post = (report: ReportScreenTimeRequest) =>
  api.reportScreenTime(report).then(
    () => true,
    () => false,
  );

async function reportPartialDay(userId: string, screenCategories?: number) {
  const day = localDay();
  // Noted before the check below, so the day is marked also when there is nothing new to post.
  await writeStored(LAST_PARTIAL_DAY, day);
  if (screenCategories === undefined || sentCategories.get(userId) === screenCategories) return;
  void post({ day, screenCategories }).then((sent) => {
    if (sent) sentCategories.set(userId, screenCategories);
  });
}

async function reportDays(userId: string, screenCategories?: number): Promise<boolean> {
  const today = localDay();
  const lastPartial = await readStored(LAST_PARTIAL_DAY);
  const posts: Promise<boolean>[] = [];
  for (const day of [6, 5, 4, 3, 2, 1, 0].map(dayBefore)) {
    const screenMinutes = await AppBlocker.screenTimeMinutes(day);
    const entry = dayOf(userId, day);
    // Null means that there is no count for the day, which is not the same as 0 minutes.
    if (screenMinutes === null || sentMinutes.get(entry) === screenMinutes) continue;
    // Days up to the last incomplete one may lack minutes. They are noted as if sent, so that they
    // are neither posted nor taken for unsent later. With 3 March as the last incomplete day and
    // today the 4th, only the 4th is posted. Comparing the texts works because the days are
    // written year first.
    if (lastPartial && day <= lastPartial && day !== today) {
      sentMinutes.set(entry, screenMinutes);
      continue;
    }
    posts.push(
      post({ day, screenMinutes, screenCategories }).then((sent) => {
        // Noted only once it has arrived, so a failed day is tried again at the next sync.
        if (sent) sentMinutes.set(entry, screenMinutes);
        return sent;
      }),
    );
  }
  return (await Promise.all(posts)).includes(true);
}

/** Reports the phone's screen time of the last seven days; answers whether anything was sent. */
export async function syncScreenTime(): Promise<boolean> {
  const { userId, lockSettings } = appState.getState();
  if (!userId || !AppBlocker.canCountScreenTime()) return false;
  try {
    const modes = blockedTimeModes(lockSettings);
    if (modes.length > 0) await AppBlocker.startBlockedTimeCounting(modes);
    if (!(await AppBlocker.startScreenTimeCounting())) return false;
    const token = sessionToken();
    // With the address and the token the phone can report by itself for this user.
    if (token) void AppBlocker.setScreenTimeReporter(`${API_URL}/screentime`, token);
    const [coverage, complete] = await Promise.all([
      AppBlocker.screenTimeCoverage(),
      AppBlocker.screenTimeComplete(),
    ]);
    if (complete) return await reportDays(userId, coverage?.categories);
    await reportPartialDay(userId, coverage?.categories);
    return false;
  } catch {
    return false;
  }
}

/** Whether the backend doesn't have today's or yesterday's minutes as the phone counts them now. */
export async function hasUnsentScreenTime(): Promise<boolean> {
  const { userId } = appState.getState();
  if (!userId) return false;
  for (const day of [dayBefore(1), dayBefore(0)]) {
    const minutes = await AppBlocker.screenTimeMinutes(day);
    // A day that was never sent has no entry, so any count of it is unsent, even 0.
    if (minutes !== null && sentMinutes.get(dayOf(userId, day)) !== minutes) return true;
  }
  return false;
}

let lastAttempt = 0;

function syncNowAndThen() {
  if (!appState.getState().userId || Date.now() - lastAttempt < THROTTLE_MS) return;
  // Set before the outcome is known: a failed attempt waits out the ten minutes, too.
  lastAttempt = Date.now();
  void syncScreenTime();
}

/** Keeps screen time reported while the app runs. The root layout mounts it once. */
export function useScreenTimeSync() {
  useEffect(() => {
    if (!AppBlocker.canCountScreenTime()) return;
    syncNowAndThen();
    const stopReturns = onForeground(syncNowAndThen);
    const stopWatching = appState.subscribe((now, before) => {
      if (now.userId !== before.userId) {
        if (now.userId) {
          // The next user doesn't wait for the time left from the one before.
          lastAttempt = 0;
          syncNowAndThen();
        } else {
          // Without this the phone would go on reporting with the token of whoever has left.
          void AppBlocker.setScreenTimeReporter(null, null);
        }
      }
      if (now.lockSettings === before.lockSettings) return;
      const modes = blockedTimeModes(now.lockSettings);
      // Settings may change without touching these modes; counting starts anew only when the list
      // of their ids differs.
      if (modes.length > 0 && modes.join() !== blockedTimeModes(before.lockSettings).join()) {
        void AppBlocker.startBlockedTimeCounting(modes);
      }
    });
    return () => {
      stopReturns();
      stopWatching();
    };
  }, []);
}
