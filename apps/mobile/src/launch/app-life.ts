import { router, usePathname } from 'expo-router';
import { useEffect } from 'react';

import { screen, track } from '@/api/analytics';
import { ringingHref } from '@/focus/alarms/hrefs';
import { AlarmNative } from '@/native/alarm-native';
import { healthStore } from '@/native/health-store';
import {
  addNotificationReceivedListener,
  addNotificationResponseListener,
  type NotificationData,
  showSquadPushesInForeground,
} from '@/native/notifications';
import { onForeground } from '@/native/on-foreground';
import { dropPickedCopies } from '@/native/picked-copies';
import { sendUnsentAnswers } from '@/onboarding/unsent-answers';
import { redeemInvites } from '@/sign-in/invite';
import { eraseDeleted, sendAlarmStops, sendGoodbye, useStore, whenSignedIn } from '@/store';
import { useScreenTimeSync } from '@/store/screen-time';
import { refreshFeatures, useNotifPrefs, usePrivacy } from '@/store/settings';
import { useBell } from '@/store/squad';
import { whenOutdated } from '@/store/when-outdated';
import { notePath, showAlert } from '@/ui';

import { followLock } from './follow-lock';
import { forgetDeleted } from './forget-deleted';
import { readPush, tapHref } from './push';

const TICK_MS = 60_000;

/** Everything that runs for as long as the app does. */
export function useAppLife() {
  useScreenTimeSync();
  useRouteReport();
  useStartUp();
  useOpenedAlarm();
}

let land = () => {};
/** The launch has led on to its first screen: what is opened from then on stays. */
const landed = new Promise<void>((resolve) => {
  land = resolve;
});

function useRouteReport() {
  const path = usePathname();
  useEffect(() => {
    if (!path) return;
    screen(path);
    notePath(path);
    if (path !== '/') land();
  }, [path]);
}

function useStartUp() {
  useEffect(() => {
    // A slow phone can answer between the first drawing and this.
    const started = new Promise((go) => setTimeout(go)).then(useStore.getState().bootstrap);
    void started.then(sendUnsentAnswers);
    void started.then(sendGoodbye);
    void started.then(forgetDeleted);
    void started.then(eraseDeleted);
    void dropPickedCopies().catch(() => {});
    track('app_opened', { cold: true }, { server: true });
    const tick = setInterval(keepLockCurrent, TICK_MS);
    const stops = [
      onForeground(() => track('app_opened', {}, { server: true })),
      whenOutdated(comeBack),
      whenOutdated(useStore.getState().refreshChannel),
      addNotificationResponseListener(({ data }) => void openPush(data)),
      addNotificationReceivedListener(({ data }) => takePush(data)),
      followLock(look),
      redeemInvites(),
      tellDeletion(),
    ];
    showSquadPushesInForeground();
    return () => {
      clearInterval(tick);
      for (const stop of stops) stop();
    };
  }, []);
}

/**
 * Reads the lock. A start that found no connection is made up for, and so is one whose session has ended since, and
 * an onboarding that could not tell its answers.
 */
async function readLock() {
  await useStore.getState().refreshLock();
  const { ready, online, sessionExpired, bootstrap } = useStore.getState();
  if (ready && !online && !sessionExpired) await bootstrap();
  await sendUnsentAnswers();
}

/** While nobody answers, a start waits to be made up for: `whenOutdated` tells of the first answer. */
function look() {
  const { online, refreshLock } = useStore.getState();
  return online ? readLock() : refreshLock();
}

function keepLockCurrent() {
  void sendGoodbye();
  const { userId, reEnforceSchedule } = useStore.getState();
  if (userId) void reEnforceSchedule();
  void readLock();
}

function comeBack() {
  const store = useStore.getState();
  void readLock();
  void store.refreshNutrition();
  void store.refreshAudit();
  void eraseDeleted();
  if (!store.userId) return;
  void sendAlarmStops();
  // They may have been changed on a computer, or the phone is in another time zone now.
  void store.refreshAlarm();
  void store.sendReinstall();
  // Changed on another device meanwhile.
  void refreshFeatures();
  void usePrivacy.getState().load();
  void useNotifPrefs.getState().load();
  void forgetDeleted();
  if (healthStore()) void importHealth();
}

/** Says where the account went that was deleted on another device. */
function tellDeletion() {
  const tell = () => {
    if (!useStore.getState().deletedElsewhere) return;
    useStore.setState({ deletedElsewhere: false });
    router.replace('/start');
    showAlert(
      'Your account was deleted',
      'That was done on another device. Nothing of it is left on this one.',
    );
  };
  tell();
  return useStore.subscribe(tell);
}

const importHealth = () =>
  import('@/health/connect')
    .then(({ syncHealth }) => syncHealth())
    .catch((error) => console.warn('[health] import failed:', error));

/** A push that arrives while the app runs. */
function takePush(data: NotificationData) {
  const { userId, refreshLock } = useStore.getState();
  if (!userId) return;
  const { alarmId, type } = readPush(data);
  if (alarmId) router.navigate(ringingHref(alarmId));
  if (type === 'lock') void refreshLock();
  if (type === 'squad_activity') void useBell.getState().refresh();
}

/** A notification that the user taps. It may have opened the app, which first finds out whose it is. */
async function openPush(data: NotificationData) {
  const { refreshLock, refreshAudit } = useStore.getState();
  void refreshAudit();
  if (!(await whenSignedIn())) return;
  const push = readPush(data);
  if (push.type === 'lock') void refreshLock();
  await landed;
  router.navigate(tapHref(push));
}

/** Opens the ringing screen for an alarm whose ringing opened the app. */
function useOpenedAlarm() {
  const ready = useStore((state) => state.ready);
  useEffect(() => {
    if (!ready) return;
    const timers = new Set<ReturnType<typeof setTimeout>>();
    const lookIn = (ms: number) => {
      timers.add(
        setTimeout(async () => {
          const alarmId = await AlarmNative.takeOpened();
          if (alarmId) router.navigate(ringingHref(alarmId));
        }, ms),
      );
    };
    lookIn(300);
    const stop = onForeground(() => lookIn(400));
    return () => {
      stop();
      for (const timer of timers) clearTimeout(timer);
    };
  }, [ready]);
}
