/*
 * Fills the backend with a hundred days of use by calling its API with the clock set back, so that
 * each entry carries the time it would have had. Two accounts join a hundred days ago, the main
 * one is set up and gets friends and a group, and then a loop walks from the oldest day to
 * yesterday. The helpers share `clock.behind`: a time has to be set before the request that should
 * happen at it, and it stays until the next one is set. At the end the clock is back at the
 * present and the main session is returned.
 */
import { readFileSync } from 'node:fs';
import { type AuthSession, EXERCISE_BY_ID, type FeedItem, localDay, PROGRAMS } from '@brovik/shared';
import type { Brovik } from './harness';

/**
 * Day 0 holds only the joining and the setup; the loop covers days 1 to 99.
 */
const DAYS = 100;
const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

type Dish = [name: string, kcal: number, proteinG: number, carbsG: number, fatG: number];
/**
 * The lists have 2, 3 and 4 dishes, so the same three meals come together again only after 12
 * days.
 */
const MEALS: Record<'breakfast' | 'lunch' | 'dinner', Dish[]> = {
  breakfast: [
    ['Oats with berries', 420, 24, 62, 9],
    ['Eggs on toast', 480, 28, 38, 22],
  ],
  lunch: [
    ['Chicken, rice and greens', 640, 52, 70, 14],
    ['Lentil soup', 520, 30, 74, 11],
    ['Burrito bowl', 780, 44, 88, 27],
  ],
  dinner: [
    ['Salmon with potatoes', 690, 46, 55, 30],
    ['Pasta with beef', 820, 50, 92, 26],
    ['Tofu stir-fry', 610, 34, 66, 22],
    ['Chili', 700, 48, 72, 21],
  ],
};
const MEAL_TIMES = { breakfast: '07:50', lunch: '12:40', dinner: '19:45' };
const WORK = ['Thesis, chapter two', 'Inbox', 'Taxes', 'Reading', 'Slides for Friday', 'Deep work'];
const TASKS = ['Sort the receipts', 'Repair the bike', 'Call the landlord', 'Book the train'];

/**
 * The path is resolved against this module, so it doesn't matter which folder the run starts from.
 */
const photo = (name: string) =>
  readFileSync(new URL(`../backend/src/neighbours/pictures/${name}.jpg`, import.meta.url), 'base64');
/**
 * Goes round the list: with 4 items, position 9 gives the item at 1. The list must not be empty,
 * as the index would then be NaN and the result undefined in spite of its type.
 */
const nth = <Item>(items: readonly Item[], at: number) => items[at % items.length] as Item;

/**
 * The account of somebody who has used Brovik for a hundred days, most of every day, up to last night. The backend
 * has neighbours to be friends with, and `clock` is its own.
 */
export async function liveHundredDays(brovik: Brovik, clock: { behind: number }): Promise<AuthSession> {
  // Read once, so that all the moments below are counted back from the same instant.
  const now = Date.now();
  /** Lets it be a time of a day, and says when that is. */
  const at = (daysAgo: number, time: string, minutes = 0) => {
    const [hour = 0, minute = 0] = time.split(':').map(Number);
    const moment = new Date(now - daysAgo * DAY);
    // Local time, and minutes beyond 59 roll over into the hours: '17:30' with 55 more is 18:25.
    moment.setHours(hour, minute + minutes, 0, 0);
    // Even a caller that only wants the date moves the clock by this.
    clock.behind = now - moment.getTime();
    return moment.toISOString();
  };

  const join = async (name: string) => {
    // Both sign-ins send the same device id, which is what leads the second one back to the
    // account of the first.
    const device = { deviceId: crypto.randomUUID() };
    at(DAYS, '07:00');
    const { token } = await brovik.call<AuthSession>('POST /auth/device', device);
    await brovik.call('PATCH /profile', { name, onboardingComplete: true }, token);
    // That session has ended by now.
    clock.behind = 0;
    return brovik.call<AuthSession>('POST /auth/device', device);
  };
  const session = await join('Sam Rivers');
  const alex = await join('Alex Moreno');
  // `join` leaves the clock at the present, so it has to go back before the setup.
  at(DAYS, '07:30');
  const call = <Answer>(request: string, body?: object) => brovik.call<Answer>(request, body, session.token);

  await call('PUT /v2/onboarding/answers', {
    goals: ['phone', 'stronger', 'leaner'],
    phoneHours: 5,
    activities: ['lifting', 'running'],
    trainDays: 4,
    sex: 'male',
    bodyGoal: 'lose',
    weightLb: 192,
    goalWeightLb: 175,
    heightIn: 71,
    age: 31,
    activityLevel: 'some',
  });
  await call('PUT /v2/squad/handle', { handle: 'sam_rivers' });
  // getTimezoneOffset counts minutes west of UTC, so the sign is turned: two hours east gives -120
  // there and 120 here.
  await call('PATCH /lock/settings', { tzOffsetMinutes: 0 - new Date().getTimezoneOffset() });
  // 16 weeks are 112 days, so the program is still running when the hundred days are over.
  await call('PUT /v2/gym/program', {
    programId: 'upper_lower',
    startedOn: localDay(new Date(now - DAYS * DAY)),
    weeks: 16,
  });
  await call('POST /alarm', { hour: 6, minute: 45, repeatDays: [1, 2, 3, 4, 5] });

  await call('POST /friends/request', { friendUserId: alex.userId });
  await brovik.call('POST /friends/respond', { fromUserId: session.userId, accept: true }, alex.token);
  const { group } = await call<{ group: { id: string } }>('POST /v2/squad/groups', { name: 'Early birds' });
  for (const handle of ['maya', 'theo', 'priya', 'jonas', 'aiko']) {
    const { users } = await call<{ users: { userId: string }[] }>(`GET /v2/squad/users/search?q=${handle}`);
    const userId = users[0]?.userId;
    await call('POST /friends/request', { friendUserId: userId });
    await call(`POST /v2/squad/groups/${group.id}/invite`, { userId });
  }

  // No duration is sent. It comes from moving the clock between the two toggles, so their order
  // and both `at` calls matter.
  const lockIn = async (daysAgo: number, from: string, minutes: number, title: string) => {
    at(daysAgo, from);
    await call('POST /lock/toggle', { locked: true, anytime: true, title });
    at(daysAgo, from, minutes);
    await call('POST /lock/toggle', { locked: false });
  };

  // `count` is the number of lifts before this one, and it picks the day of the program. For count
  // 9 the first exercise has 140 + 2 * 5 = 150 pounds, and each later one 20 less.
  const lift = async (daysAgo: number, count: number) => {
    const { id, name, exercises } = nth(PROGRAMS[0]?.days ?? [], count);
    const startedAt = at(daysAgo, '17:30');
    // `startedAt` is taken already; now the clock moves on to 18:25, so the workout is saved when
    // it ends and not when it begins.
    at(daysAgo, '17:30', 55);
    await call('POST /v2/gym/workouts', {
      date: localDay(new Date(startedAt)),
      title: name,
      templateId: id,
      startedAt,
      durationMin: 55,
      exercises: exercises.map(({ exerciseId, sets, reps }, index) => ({
        name: EXERCISE_BY_ID.get(exerciseId)?.name,
        exerciseId,
        // Five pounds more each time that this day of the program comes round again.
        sets: Array(sets).fill({ weightLb: 140 - index * 20 + Math.floor(count / 4) * 5, reps }),
      })),
    });
  };

  const run = (date: string, daysAgo: number) =>
    call('POST /v2/gym/workouts', {
      date,
      title: 'Morning run',
      activity: 'running',
      source: 'healthkit:Apple Watch',
      startedAt: at(daysAgo, '07:05'),
      durationMin: 31,
      distanceMi: 3.4,
      avgHr: 149,
      kcal: 340,
    });

  let lifts = 0;
  for (let daysAgo = DAYS - 1; daysAgo > 0; daysAgo -= 1) {
    // Counts up while `daysAgo` counts down: 99 days ago is day 1 and yesterday is day 99. The
    // remainders below make the rhythm of the weeks from it.
    const day = DAYS - daysAgo;
    const date = localDay(new Date(at(daysAgo, '07:00')));
    // A slow loss with a small wave on it: 192.4 on day 1 and 183.6 on day 99. Every third day
    // goes without a weighing.
    const weightLb = 192 - day * 0.1 + (day % 4) * 0.5;
    if (day % 3) await call('PUT /nutrition/weight', { date, weightLb });
    if (day % 30 === 1)
      await call('POST /v2/gym/scans', { date, front: photo('scan-front'), back: photo('scan-back') });
    if (day % 7 === 6) await run(date, daysAgo);

    for (const [slot, dishes] of Object.entries(MEALS)) {
      const [name, kcal, proteinG, carbsG, fatG] = nth(dishes, day);
      at(daysAgo, MEAL_TIMES[slot as keyof typeof MEALS]);
      const meal = { date, slot, name, kcal, proteinG, carbsG, fatG, source: 'custom' };
      // Now and then a picture of it.
      const shown = slot === 'lunch' && day % 10 === 5 && { photo: photo('meal-bowl') };
      await call('POST /v2/fuel/meals', { ...meal, share: slot === 'dinner', ...shown });
      // The lock-ins sit between the meals so that the clock moves forward from breakfast to
      // dinner. This one lasts 50 to 130 minutes; on day 4 it is 50 + 4 * 20 = 130.
      if (slot === 'breakfast') await lockIn(daysAgo, '09:00', 50 + (day % 5) * 20, nth(WORK, day));
      if (slot === 'lunch' && day % 2) await lockIn(daysAgo, '14:00', 45, nth(WORK, day + 2));
    }
    await call('POST /nutrition/water', { date, addOz: 64 });
    // Four lifts in seven days. `lifts` goes up only here, so rest days don't skip a day of the
    // program.
    if ([1, 2, 4, 5].includes(day % 7)) await lift(daysAgo, lifts++);

    // Later than everything else of the day, so that the friend's reaction doesn't come before the
    // post it is for.
    at(daysAgo, '21:00');
    if (day % 7 === 3) await call('POST /v2/squad/tasks', { title: nth(TASKS, day), status: 'done' });
    const { items } = await call<{ items: FeedItem[] }>('GET /v2/squad/feed');
    const post = items.find((item) => item.post.authorId === session.userId)?.post;
    if (!post) continue;
    const address = `POST /v2/squad/posts/${post.authorId}/${post.id}`;
    await brovik.call(`${address}/react`, { kind: 'bump' }, alex.token);
    if (day % 7 === 0) await brovik.call(`${address}/comments`, { text: 'Again? Strong.' }, alex.token);
  }
  // Without this the backend would stay at nine in the evening of yesterday.
  clock.behind = 0;
  return session;
}
