import { startBrovik } from '../../e2e/harness';
import { buildFullApp } from '../full-app';

// How long the screen takes to answer the thumb that checks a set off, in a workout of 12 lifts and 60 sets.

const LIFTS = [
  'Bench press',
  'Barbell row',
  'Back squat',
  'Deadlift',
  'Overhead press',
  'Lat pulldown',
].concat(['Leg press', 'Lateral raise', 'Dumbbell curl', 'Triceps pushdown', 'Face pull', 'Plank']);
const SETS = 5;
/** The browser tells of no answer that was faster. */
const FASTEST_MS = 16;

await buildFullApp();
const brovik = await startBrovik();
const session = await brovik.createAccount();
const { workout } = await brovik.call<{ workout: { id: string } }>(
  'POST /v2/gym/workouts',
  {
    date: '2026-03-02',
    title: 'Everything',
    exercises: LIFTS.map((name) => ({ name, sets: Array(SETS).fill({ weightLb: 100, reps: 8 }) })),
  },
  session.token,
);
const page = await brovik.openAs(session, `/gym/live?repeat=${workout.id}`, {
  viewport: { width: 390, height: 844 },
});
await page
  .getByRole('checkbox')
  .nth(SETS - 1)
  .waitFor();
await page.evaluate(() => {
  const clicks: number[] = [];
  Object.assign(window, { clicks });
  new PerformanceObserver((list) => {
    for (const entry of list.getEntries()) if (entry.name === 'click') clicks.push(entry.duration);
  }).observe({ type: 'event', durationThreshold: 16 } as PerformanceObserverInit);
});

for (const _lift of LIFTS) {
  // The next lift comes into view by itself.
  await page.waitForFunction(
    (sets) => document.querySelectorAll('[role=checkbox][aria-checked=false]').length === sets,
    SETS,
  );
  for (let set = 0; set < SETS; set += 1) {
    await page.getByRole('checkbox', { checked: false }).first().click();
    await page.waitForTimeout(50);
  }
}
const slow = await page.evaluate(() => (window as unknown as { clicks: number[] }).clicks);
const count = LIFTS.length * SETS;
const times = [...slow, ...Array<number>(Math.max(0, count - slow.length)).fill(FASTEST_MS)].sort(
  (a, b) => a - b,
);
console.log(
  `A checked set shows after ${times[count / 2]} ms (median of ${count}), at the latest after ${times.at(-1)} ms`,
);
await brovik.close();
