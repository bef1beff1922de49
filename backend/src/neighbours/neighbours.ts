import {
  addDaysIso,
  DAY_MS,
  type DayDate,
  daysBetween,
  localDay,
  MINUTE_MS,
  weekStart,
} from '@brovik/shared';
import { z } from 'zod';
import type { Context, Feature } from '../context';
import { reportScreenTime } from '../friends/screen-time';
import { setTimer, startLockIn } from '../lock/lock-ins';
import { ANSWERS } from '../onboarding/answers';
import { PROFILE } from '../session/accounts';
import { doneTask } from '../squad/tasks';
import { newId } from '../store/ids';
import { kind } from '../store/records';
import { workoutsOf } from '../workouts/workouts';
import { busyInWeek, lifeInWeek, type Name } from './days';
import { atAnyTime, lifeOf, picture } from './lives';

interface Neighbour {
  name: string;
  handle: string;
  sex: 'female' | 'male';
  /** On the phone, on an average day; absent where it doesn't count. */
  screenMinutes?: number;
}

const NEIGHBOURS: Record<Name, Neighbour> = {
  maya: { name: 'Maya Okafor', handle: 'maya', sex: 'female', screenMinutes: 96 },
  theo: { name: 'Theo Lindqvist', handle: 'theo', sex: 'male', screenMinutes: 141 },
  priya: { name: 'Priya Raman', handle: 'priya', sex: 'female', screenMinutes: 203 },
  jonas: { name: 'Jonas Weber', handle: 'jonas', sex: 'male' },
  aiko: { name: 'Aiko Tanaka', handle: 'aiko', sex: 'female', screenMinutes: 74 },
};

const HOUR_MS = 60 * MINUTE_MS;
const DAYS_TOLD = 7;
/** From one lock-in's start to the next. */
const REST_MS = 9 * HOUR_MS;
const TASK_MS = 2 * HOUR_MS;
/** What is locked in for again on the same day. */
const PARTS = ['', ', part two', ', the rest'];

/** Until when a neighbour's days have been lived. */
const LIVED = kind('neighbour', z.object({ until: z.number() }));

/**
 * People to meet on a development backend, where a newcomer would be alone: they are found by their handles,
 * befriend whoever asks, and have always had a week worth looking at.
 */
export const neighbours: Feature = (context) => {
  if (!context.settings.neighbours) return;
  const { app, now, records } = context;
  const ids = records.together(() => moveIn(context));
  let livedAt = 0;
  const catchUp = () => {
    if (now() - livedAt < HOUR_MS) return;
    livedAt = now();
    records.together(() => live(context, ids));
  };
  catchUp();
  // They are looked at through requests alone, and a backend can be left running for days.
  app.addHook('onRequest', async () => catchUp());
};

/** Their accounts, by name. They are made at the first start, and friends of each other from then on. */
function moveIn({ accounts, files, friends, names, now, people, records }: Context): Record<Name, string> {
  const settle = (name: Name) => {
    const neighbour = NEIGHBOURS[name];
    const known = names.holder('handle', neighbour.handle);
    if (known) return known;
    const userId = accounts.create(neighbour.name);
    const photo = newId(now());
    files.save(userId, { kind: 'avatar', id: photo, type: 'jpg' }, picture(`face-${name}.jpg`));
    const profile = accounts.profile(userId);
    if (profile) {
      const avatarImageUrl = `/v2/media/avatars/${userId}/${photo}`;
      records.of(userId).put(PROFILE, { ...profile, avatarImageUrl, onboardingComplete: true });
    }
    records.of(userId).put(ANSWERS, { sex: neighbour.sex });
    names.claim(userId, 'handle', neighbour.handle);
    people.updateListing(userId);
    friends.openDoor(userId);
    records.of(userId).put(LIVED, { until: now() - DAYS_TOLD * DAY_MS });
    return userId;
  };
  const ids = Object.fromEntries((Object.keys(NEIGHBOURS) as Name[]).map((name) => [name, settle(name)]));
  const all = Object.values(ids);
  for (const [index, one] of all.entries()) {
    for (const other of all.slice(index + 1)) {
      if (friends.relation(one, other) === 'none') friends.befriend(one, other);
    }
  }
  return ids as Record<Name, string>;
}

/** The number of a day's week. */
const weekOf = (day: DayDate) => daysBetween('2001-01-01', weekStart(day)) / 7;

/** What they did in the last seven days, by this computer's clock. */
function lastDays(now: number) {
  const monday = weekStart(localDay(new Date(now)));
  return [addDaysIso(monday, -7), monday]
    .flatMap((start) =>
      lifeInWeek(weekOf(start)).map((happening) => {
        const day = addDaysIso(start, (happening.day + 6) % 7);
        return { ...happening, time: new Date(`${day}T${happening.at}`).getTime() };
      }),
    )
    .filter(({ time }) => time > now - DAYS_TOLD * DAY_MS && time <= now);
}

/** Lives what has happened since the last time. */
function live(context: Context, ids: Record<Name, string>) {
  const { clock, context: then } = atAnyTime(context);
  const now = context.now();
  for (const userId of Object.values(ids)) {
    // Their days begin with those of this computer.
    const tzOffsetMinutes = 0 - new Date(now).getTimezoneOffset();
    if (context.locks.read(userId).settings.tzOffsetMinutes === tzOffsetMinutes) continue;
    context.locks.change(userId, (lock) => ({ ...lock, settings: { ...lock.settings, tzOffsetMinutes } }));
  }
  if (workoutsOf(context.records, ids.maya).length === 0) {
    // Long ago, so that what she lifts now is a record.
    clock.now = now - 60 * DAY_MS;
    lifeOf(then, ids.maya).lift('Push', 50, { 'Bench Press': [[135, 5, 3]] });
  }
  const missed = lastDays(now)
    .filter(({ who, time }) => time > (context.records.of(ids[who]).get(LIVED)?.until ?? 0))
    .sort((a, b) => a.time - b.time);

  for (const { who, time, does, bumps = [], says = [] } of missed) {
    clock.now = time;
    const id = does(lifeOf(then, ids[who]));
    if (!id) continue;
    const post = { authorId: ids[who], id };
    for (const [index, friend] of bumps.entries()) {
      clock.now = Math.min(now, time + (index + 1) * 4 * MINUTE_MS);
      then.talk.react(ids[friend], post, 'bump');
    }
    for (const [index, [friend, text]] of says.entries()) {
      clock.now = Math.min(now, time + (index + 1) * 9 * MINUTE_MS);
      then.talk.say(ids[friend], post, text);
    }
  }
  for (const [name, userId] of Object.entries(ids) as [Name, string][]) {
    context.records.of(userId).put(LIVED, { until: now });
    countScreenTime(context, userId, NEIGHBOURS[name].screenMinutes);
  }
  beBusy(context, ids);
}

/** By weekday, 0 for Sunday: more and less than on an average day, in hundredths of it. */
const SCREEN_DAYS = [130, 95, 85, 110, 70, 100, 105];

function countScreenTime({ records, now }: Context, userId: string, average?: number) {
  if (average === undefined) return;
  const time = new Date(now());
  const today = localDay(time);
  const passed = (time.getHours() * 60 + time.getMinutes()) / (24 * 60);
  for (const [weekday, share] of SCREEN_DAYS.entries()) {
    const daysAgo = (time.getDay() - weekday + 7) % 7;
    const screenMinutes = Math.round((average * share * (daysAgo === 0 ? passed : 1)) / 100);
    reportScreenTime(records, userId, { day: addDaysIso(today, -daysAgo), screenMinutes }, now());
  }
}

/** Somebody is always at something. */
function beBusy(context: Context, ids: Record<Name, string>) {
  const { clock, context: then } = atAnyTime(context);
  const now = context.now();
  const today = new Date(now);
  const busy = busyInWeek(weekOf(localDay(today)))[today.getDay()];
  if (!busy) return;
  const { task, locked, title } = busy;
  const begun = context.posts.currentTask(ids.priya);
  // Within a day it is the same one still, with what was said about it.
  if (!begun || Date.parse(begun.createdAt) < now - DAY_MS) {
    if (begun) context.posts.change(doneTask(begun, [], Date.parse(begun.createdAt) + TASK_MS));
    clock.now = now - 40 * MINUTE_MS;
    lifeOf(then, ids.priya).workOn(task);
  }
  const userId = ids[locked];
  if (context.locks.read(userId).run || context.locks.history(userId, now - REST_MS).length > 0) return;
  const before = context.locks.history(userId, now - DAY_MS).filter((lock) => lock.title?.startsWith(title));
  clock.now = now - 25 * MINUTE_MS;
  then.locks.change(userId, (lock, at) => {
    const started = startLockIn(lock, at, {
      source: 'phone',
      anytime: true,
      title: title + (PARTS[before.length] ?? ''),
    });
    return setTimer(started, at, at + 3 * HOUR_MS);
  });
}
