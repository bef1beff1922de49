/*
 * Renders the heart-rate pill and its source line together against stores filled by hand. Two
 * switches, whether the second set is done and how old the latest reading is, lead to the live,
 * silent and finished forms.
 */
import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { useLive } from '@/gym/live/live-store';

import { HeartRateSource, LiftHeartRate } from './heart-lines';
import { useHeartRate } from './heart-rate';

const now = Date.now();
const lift = (done: boolean) => ({
  name: 'Squat',
  restSec: 90,
  sets: [
    { weight: '100', reps: '5', done: true, doneAt: now - 10_000 },
    { weight: '100', reps: '5', done, ...(done && { doneAt: now }) },
  ],
});
function show(done: boolean, age: number) {
  const session = { date: '2026-03-09', title: 'Legs', startedAt: now - 60_000, current: 0, savedAt: 0 };
  useLive.setState({ session: { ...session, exercises: [lift(done)] } });
  // The sample lies before the first set's tick and after the session's start, so the average is
  // 132 in each test, whatever the latest reading says.
  useHeartRate.setState({ samples: [[now - 20_000, 132]], latest: { bpm: 140, at: now - age } });
  render(
    <>
      <LiftHeartRate ei={0} last={131.6} />
      <HeartRateSource />
    </>,
  );
}

test('a lift under way shows the live reading', () => {
  show(false, 1000);
  screen.getByLabelText('Heart rate 140, 132 average so far, 132 last time');
  screen.getByText('Live from your heart rate monitor');
});

test('a sensor that fell silent shows nothing', () => {
  show(false, 31_000);
  expect(document.body.textContent).toBe('');
});

test('a finished lift is compared with last time', () => {
  // The stale reading doesn't matter here: a finished lift needs only its average, and 131.6
  // rounds to the same 132.
  show(true, 31_000);
  screen.getByText('132 avg on this lift · same as last time');
});
