import { type Alarm, clockOf, DAY_MS, MINUTE_MS, type WallClock } from '@brovik/shared';
import { z } from 'zod';
import { ALARMS } from '../alarms/alarms';
import type { Locks } from '../lock/locks';
import { kind, type Records } from '../store/records';
import { addPost, type NewPost, POST } from './stored-posts';

/** Who hasn't stopped an alarm by then has slept through it. */
const SLEPT_THROUGH = 30 * MINUTE_MS;
const CLOCK_CHANGE = 60 * MINUTE_MS;
/** A stop that was made offline arrives up to so much later. */
const LATEST_STOP = 12 * 60 * MINUTE_MS;

/** By alarm: the last ring that friends heard of, and the post that told them, which may be deleted since. */
const TOLD = kind('wake-up', z.object({ ring: z.number(), postId: z.string() }));

/** The phones that ring for the account, since one of them does. */
const PHONES = kind('ringing-phones', z.object({ ids: z.array(z.string()), since: z.number() }));
/** By alarm: its time when it was stopped last, and when that was. */
const STOP = kind('alarm-stop', z.object({ alarmMin: z.number(), at: z.number() }));

const minuteOf = ({ hour, minute }: Alarm) => hour * 60 + minute;

/** When the alarm rang last, as it is set now. */
function lastRing(alarm: Alarm, at: number, clock: WallClock): number | undefined {
  const setAt = Date.parse(alarm.updatedAt);
  const { repeatDays } = alarm;
  return [0, -1, -2, -3, -4, -5, -6, -7]
    .map((day) => clock.onDay(at, day, minuteOf(alarm)))
    .filter((ring) => ring <= at && ring > setAt)
    .find((ring) =>
      repeatDays.length > 0 ? repeatDays.includes(clock.weekday(ring)) : ring - setAt <= DAY_MS,
    );
}

export type WakeUps = ReturnType<typeof createWakeUps>;

/** Tells friends when somebody got up, or slept through, for alarms that are meant to. */
export function createWakeUps(records: Records, locks: Locks, now: () => number) {
  const alarmsOf = (userId: string) => records.of(userId).get(ALARMS)?.alarms ?? [];
  const findAlarm = (userId: string, alarmId: string) => alarmsOf(userId).find(({ id }) => id === alarmId);

  const postOf = (alarm: Alarm, summary: NewPost['summary']): NewPost => ({
    kind: 'alarm',
    refId: alarm.id,
    summary: { alarmMin: minuteOf(alarm), ...summary },
  });
  function tell(userId: string, ring: number, post: NewPost, at: number) {
    const { id } = addPost(records, userId, post, at);
    records.of(userId).put(TOLD, { ring, postId: id }, post.refId);
  }

  /** Posts each alarm's last ring when it was slept through. Without a Block nobody can tell. */
  function settle(userId: string) {
    const alarms = alarmsOf(userId).filter(({ enabled, postToFriends }) => enabled && postToFriends);
    if (alarms.length === 0) return;
    const { settings } = locks.read(userId);
    if (settings.tzOffsetMinutes === undefined) return;
    if (!settings.tagId && !records.of(userId).get(ALARMS)?.tagId) return;
    const phones = records.of(userId).get(PHONES);
    if (phones?.ids.length === 0) return;
    for (const alarm of alarms) {
      const ring = lastRing(alarm, now() - SLEPT_THROUGH, clockOf(settings));
      const told = records.of(userId).get(TOLD, alarm.id);
      if (ring === undefined || ring < (phones?.since ?? 0) || (told && told.ring >= ring)) continue;
      tell(userId, ring, postOf(alarm, { endedBy: 'missed' }), ring + SLEPT_THROUGH);
    }
  }

  return {
    settle,

    /** A phone that rings has come to the account, or left it: with none nobody sleeps through. */
    setPhone(userId: string, id: string, rings: boolean) {
      const account = records.of(userId);
      const { ids, since } = account.get(PHONES) ?? { ids: [], since: 0 };
      if (ids.includes(id) === rings) return;
      settle(userId);
      const others = ids.filter((other) => other !== id);
      const isFirst = rings && ids.length === 0;
      account.put(PHONES, { ids: rings ? [...others, id] : others, since: isFirst ? now() : since });
    },

    /** Whether this ring was stopped before, on another phone. */
    isStopped(userId: string, alarmId: string) {
      const alarm = findAlarm(userId, alarmId);
      const last = records.of(userId).get(STOP, alarmId);
      return !!alarm && last?.alarmMin === minuteOf(alarm) && now() - last.at < LATEST_STOP;
    },

    stopped(userId: string, alarmId: string, at: number, endedBy: 'verav' | 'emergency') {
      const alarm = findAlarm(userId, alarmId);
      if (!alarm) return;
      const account = records.of(userId);
      account.put(STOP, { alarmMin: minuteOf(alarm), at }, alarmId);
      const { settings } = locks.read(userId);
      if (!alarm.postToFriends || settings.tzOffsetMinutes === undefined) return;
      const clock = clockOf(settings);
      const ring = lastRing(alarm, at, clock);
      if (ring === undefined || at - ring > LATEST_STOP) return;
      const lateMin = Math.round((at - ring) / MINUTE_MS);
      const post = postOf(alarm, { upAtMin: clock.minuteOfDay(at), lateMin, endedBy });
      const told = account.get(TOLD, alarmId);
      const before = told && Math.abs(ring - told.ring) <= CLOCK_CHANGE && account.get(POST, told.postId);
      if (before && before.summary.endedBy === 'missed' && at - ring < SLEPT_THROUGH) {
        // It was stopped in time, but the phone was offline, or had yet to tell that its clock had changed.
        account.put(POST, { ...before, ...post }, before.id);
        account.put(TOLD, { ring, postId: before.id }, alarmId);
      } else if (!told || told.ring < ring) tell(userId, ring, post, at);
    },
  };
}
