import { type Alarm, DEFAULT_CHAIN_LINKS, DEFAULT_SNOOZE_WINDOW_SEC, daysLabel } from '@brovik/shared';

import { makeQueue } from '@/api/queue';
import { AlarmNative } from '@/native/alarm-native';

import { storedFor } from './owner';

export const SOUND_LABELS = {
  siren: 'Siren',
  classic: 'Classic',
  radar: 'Radar',
  chime: 'Chime',
  beep: 'Beep',
  marimba: 'Marimba',
  bells: 'Bells',
  musicbox: 'Music box',
  sunrise: 'Sunrise',
} as const;

export const RINGING_NOTE = {
  title: 'Your alarm is ringing',
  body: 'Open Brovik and tap your Block to stop it.',
};

const STOP_MEMORY_MS = 2 * 60_000;

export const alarmDays = (repeatDays: number[]) => (repeatDays.length > 0 ? daysLabel(repeatDays) : 'Once');

/** When an alarm at this local time rings next. */
export function nextFireEpochMs(hour: number, minute: number, repeatDays: number[]): number {
  const now = new Date();
  const inDays = (days: number) =>
    new Date(now.getFullYear(), now.getMonth(), now.getDate() + days, hour, minute);
  for (let days = 0; days <= 7; days++) {
    const candidate = inDays(days);
    const rings = repeatDays.length === 0 || repeatDays.includes(candidate.getDay());
    if (rings && candidate > now) return candidate.getTime();
  }
  return inDays(1).getTime();
}

/** The body that saves an alarm as it is. */
export const alarmRequest = (alarm: Alarm): Omit<Alarm, 'createdAt' | 'updatedAt'> => ({
  id: alarm.id,
  label: alarm.label,
  hour: alarm.hour,
  minute: alarm.minute,
  repeatDays: alarm.repeatDays,
  snoozeWindowSec: alarm.snoozeWindowSec,
  soundName: alarm.soundName,
  modeId: alarm.modeId,
  enabled: alarm.enabled,
  postToFriends: alarm.postToFriends,
  hardMode: alarm.hardMode,
});

const stoppedAt = new Map<string, number>();
export const markAlarmStopped = (alarmId: string) => void stoppedAt.set(alarmId, Date.now());
export const clearAlarmStopped = (alarmId: string) => void stoppedAt.delete(alarmId);
/** The user stopped this alarm here a moment ago, though it may still be reported as ringing. */
export const alarmStopped = (alarmId: string) =>
  Date.now() - (stoppedAt.get(alarmId) ?? Number.NEGATIVE_INFINITY) < STOP_MEMORY_MS;

/** The alarms for one time that have rung, as they were set then: switching them off may have to wait for a connection. */
const rungRecord = storedFor<Record<string, string>>('account', 'brovik.alarmRung');
const armedRecord = storedFor<Record<string, number | undefined>>('device', 'brovik.alarmArmed');

const inTurn = makeQueue();
const readArmed = async () => (await armedRecord.read()) ?? {};
/** When the phone rings for an alarm; without a time it doesn't any more. */
const recordArmed = (alarmId: string, fire?: number) =>
  inTurn(async () => armedRecord.write({ ...(await readArmed()), [alarmId]: fire }));
export const isArmedHere = async (alarmId: string) => Object.hasOwn(await readArmed(), alarmId);

const logged = (call: Promise<unknown>) =>
  void call.catch((error) => console.warn('[store] arming the alarm failed:', error));

const showRingingNote = () => logged(AlarmNative.setRingingText(RINGING_NOTE.title, RINGING_NOTE.body));

/** Arms an alarm on this phone, or takes it off when it is switched off. */
export function scheduleNative(alarm: Alarm) {
  if (!alarm.enabled) {
    logged(AlarmNative.cancelAlarm(alarm.id));
    return;
  }
  const fireAtEpochMs = nextFireEpochMs(alarm.hour, alarm.minute, alarm.repeatDays);
  showRingingNote();
  logged(AlarmNative.setHardMode(alarm.id, alarm.hardMode));
  logged(
    AlarmNative.scheduleAlarm({
      alarmId: alarm.id,
      fireAtEpochMs,
      snoozeWindowSec: alarm.snoozeWindowSec,
      chainLinks: DEFAULT_CHAIN_LINKS,
      soundName: alarm.soundName,
      repeatDays: alarm.repeatDays,
    }),
  );
  if (AlarmNative.isSupported()) void recordArmed(alarm.id, fireAtEpochMs);
}

/** False for a ring of the time that an alarm had before it was moved. */
function isTimeOf({ hour, minute }: Alarm, fire: number) {
  const time = new Date(fire);
  return time.getHours() === hour && time.getMinutes() === minute;
}

/** Makes this phone ring as the account's alarms say now, also after they were changed elsewhere. */
export async function rearmAlarms(alarms: Alarm[], saveDisabled: (alarm: Alarm) => Promise<unknown>) {
  if (!AlarmNative.isSupported()) return;
  showRingingNote();
  const [scheduled, fires, ringing, kept] = await Promise.all([
    AlarmNative.getScheduled(),
    readArmed(),
    AlarmNative.ringingNow(),
    rungRecord.read(),
  ]);
  const rung = { ...kept };
  const armed = new Set(scheduled.map((one) => one.alarmId));
  const now = Date.now();

  /** It rings, or is between two rings of its chain: only its own Block may end that. */
  const isRinging = (id: string, snoozeWindowSec = DEFAULT_SNOOZE_WINDOW_SEC) => {
    if (alarmStopped(id)) return false;
    const since = now - (fires[id] ?? Number.POSITIVE_INFINITY);
    return (
      id === ringing || (armed.has(id) && since >= 0 && since < DEFAULT_CHAIN_LINKS * snoozeWindowSec * 1000)
    );
  };

  for (const id of armed) {
    const wanted = alarms.some((alarm) => alarm.id === id && alarm.enabled);
    if (!wanted && !isRinging(id)) await AlarmNative.cancelAlarm(id);
  }
  for (const id of Object.keys(fires)) {
    if (!alarms.some((alarm) => alarm.id === id) && !isRinging(id)) void recordArmed(id);
  }
  for (const alarm of alarms) {
    if (!alarm.enabled || isRinging(alarm.id, alarm.snoozeWindowSec)) continue;
    const fire = fires[alarm.id];
    const next = nextFireEpochMs(alarm.hour, alarm.minute, alarm.repeatDays);
    if (armed.has(alarm.id)) {
      if (fire === next) continue;
      await AlarmNative.cancelAlarm(alarm.id);
    }
    // Rung, and not set anew since then, as on a computer.
    const ringsNoMore =
      rung[alarm.id] === alarm.updatedAt ||
      (fire !== undefined && fire <= now && isTimeOf(alarm, fire) && Date.parse(alarm.updatedAt) <= fire);
    if (alarm.repeatDays.length === 0 && ringsNoMore) {
      rung[alarm.id] = alarm.updatedAt;
      await rungRecord.write(rung);
      await saveDisabled(alarm);
    } else scheduleNative(alarm);
  }
}
