/*
 * Times real clicks in a real page through the browser's trace. A workout is saved over the API
 * and opened to be repeated, and its sets are checked off one by one. The page leaves one mark at
 * each press and one after the frame that follows; the two kinds are then paired by their order,
 * so each press needs exactly one answer.
 */
import { startBrovik } from '../../e2e/harness';
import { buildFullApp } from '../full-app';
import { marksIn, median } from '../trace-marks';

// How soon the screen answers the thumb that checks a set off, in a workout of 12 lifts and 60 sets.

const SETS = 5;
const LIFTS = [
  ['Bench press', 'Barbell row', 'Back squat', 'Deadlift', 'Overhead press', 'Lat pulldown'],
  ['Leg press', 'Lateral raise', 'Dumbbell curl', 'Triceps pushdown', 'Face pull', 'Plank'],
].flat();

await buildFullApp();
const brovik = await startBrovik();
const session = await brovik.createAccount();
const before = {
  date: '2026-03-02',
  title: 'Everything',
  exercises: LIFTS.map((name) => ({ name, sets: Array(SETS).fill({ weightLb: 100, reps: 8 }) })),
};
const { workout } = await brovik.call<{ workout: { id: string } }>(
  'POST /v2/gym/workouts',
  before,
  session.token,
);
const page = await brovik.openAs(session, `/gym/live?repeat=${workout.id}`, {
  viewport: { width: 390, height: 844 },
});
const openSet = page.getByRole('checkbox', { checked: false });
// A trial click waits until the box could be clicked but leaves it open, so all 60 sets remain for
// the measured run.
await openSet.first().click({ trial: true });
await page.evaluate(() => {
  const shown = new MessageChannel();
  shown.port1.onmessage = () => performance.mark('shown');
  window.addEventListener(
    'click',
    () => {
      // Listening in the capture phase puts this mark ahead of the page's own click handlers,
      // whose work is thereby counted.
      performance.mark('pressed');
      // The message comes once the frame has been drawn.
      requestAnimationFrame(() => shown.port2.postMessage(null));
    },
    { capture: true },
  );
});

await brovik.browser.startTracing(page, { categories: ['blink.user_timing'] });
for (const _lift of LIFTS) {
  // The next lift comes into focus by itself.
  await page.waitForFunction(
    (sets) => document.querySelectorAll('[role=checkbox][aria-checked=false]').length === sets,
    SETS,
  );
  for (let set = 0; set < SETS; set += 1) {
    await openSet.first().click();
    // The pause gives the frame time to be marked before the next press.
    await page.waitForTimeout(50);
  }
}
const marks = marksIn(await brovik.browser.stopTracing());
const [pressed, shown] = ['pressed', 'shown'].map((name) => marks.filter((mark) => mark.name === name));
/**
 * Trace times are in microseconds, hence the division by 1000.
 */
const typical = (clock: 'ts' | 'tts') =>
  median((pressed ?? []).map((press, at) => ((shown?.[at]?.[clock] ?? 0) - press[clock]) / 1000)).toFixed(0);
console.log(
  `A set is checked off in ${typical('ts')} ms, ${typical('tts')} of them busy (${pressed?.length} sets)`,
);
await brovik.close();
