/*
 * Checks the cardio library and the functions that turn plans and finished blocks into minutes,
 * phases and short texts. Most cases run on real library plans, so editing one of those can change
 * the figures expected here. Plans made up in the tests cover what the library lacks, such as
 * intervals without rests.
 */
import { expect, test } from 'vitest';
import { CARDIO_LIBRARY, findCardioPlan } from './cardio-library';
import {
  cardioBlockLine,
  cardioPhases,
  cardioPlanLine,
  cardioPlanMinutes,
  cardioTitle,
} from './cardio-plans';
import { type CardioBlock, type CardioPlan, CardioPlanSchema } from './cardio-records';

/**
 * The cast hides an undefined result: a mistyped id fails later, when the plan is taken apart.
 */
const libraryPlan = (id: string) => findCardioPlan(id) as CardioPlan;

// `parse` drops keys the schema doesn't know, so a stray one in the library breaks the equality.
// The Set shrinks if two plans share an id.
test('the library holds 21 valid plans', () => {
  expect(CARDIO_LIBRARY.map((plan) => CardioPlanSchema.parse(plan))).toEqual(CARDIO_LIBRARY);
  expect(new Set(CARDIO_LIBRARY.map((plan) => plan.id)).size).toBe(21);
});

// The minutes are rounded totals. Bike sprints: 8 × 30 s and 7 × 90 s make 870 s or 14.5 min, and
// with 5 + 5 that is 24.5, shown as 25. Tabata: 230 s and 3 + 2 min come to about 8.8, shown as 9.
test.each([
  ['norwegian_4x4', 40, '10 min warm-up · 4 × 4 min hard, 3 min easy · 5 min cool-down'],
  ['intervals_1min', 29, '5 min warm-up · 10 × 1 min hard, 1 min easy · 5 min cool-down'],
  ['bike_sprints', 25, '5 min warm-up · 8 × 30 s hard, 1:30 easy · 5 min cool-down'],
  ['row_intervals', 25, '5 min warm-up · 6 × 2 min hard, 1 min easy · 3 min cool-down'],
  ['hiit_tabata', 9, '3 min warm-up · 8 × 20 s hard, 10 s easy · 2 min cool-down'],
  ['zone2_run', 40, '40 min'],
])('%s takes %i minutes: %s', (id, minutes, line) => {
  expect(cardioPlanMinutes(libraryPlan(id))).toBe(minutes);
  expect(cardioPlanLine(libraryPlan(id))).toBe(line);
});

test('the phases of an interval plan rest between the hard parts only', () => {
  const phases = cardioPhases(libraryPlan('hiit_tabata'));
  // 1 warm-up, 8 hard parts, 7 rests and 1 cool-down.
  expect(phases).toHaveLength(17);
  expect(phases.slice(0, 3)).toEqual([
    { kind: 'warmup', label: 'Warm-up', sec: 180 },
    { kind: 'work', label: 'Hard 1 of 8', sec: 20, rep: 1 },
    { kind: 'rest', label: 'Easy 1 of 7', sec: 10, rep: 1 },
  ]);
  expect(phases.slice(-3)).toEqual([
    { kind: 'rest', label: 'Easy 7 of 7', sec: 10, rep: 7 },
    { kind: 'work', label: 'Hard 8 of 8', sec: 20, rep: 8 },
    { kind: 'cooldown', label: 'Cool-down', sec: 120 },
  ]);
  expect(cardioPhases(libraryPlan('swim'))).toEqual([{ kind: 'steady', label: 'Go', sec: 1800 }]);
});

// Parts of zero length vanish from both the line and the phases, and the plan's own 50 minutes are
// ignored because it has intervals.
test('an interval plan of hard parts alone', () => {
  const intervals = { warmupMin: 0, reps: 2, workSec: 65, restSec: 0, cooldownMin: 0 };
  const plan: CardioPlan = { id: 'mine', name: 'Hills', type: 'run', minutes: 50, intervals };
  expect(cardioPlanLine(plan)).toBe('2 × 1:05 hard');
  expect(cardioPhases(plan).map((phase) => phase.label)).toEqual(['Hard 1 of 2', 'Hard 2 of 2']);
});

test('a plan of the user is found unless the library has its id', () => {
  const mine = (id: string): CardioPlan => ({ id, name: 'Mine', type: 'run', minutes: 10 });
  expect(findCardioPlan('mobility', [mine('mobility')])?.name).toBe('Mobility');
  expect(findCardioPlan('hills', [mine('hills')])?.name).toBe('Mine');
  expect(findCardioPlan('hills')).toBeUndefined();
  // No id matches nothing, even with a plan at hand whose id is empty.
  expect(findCardioPlan(undefined, [mine('')])).toBeUndefined();
});

test('the line and the title of cardio done', () => {
  const block: CardioBlock = { name: 'Run', type: 'run', placement: 'session', minutes: 24.6 };
  expect(cardioBlockLine({ ...block, distanceMi: 3.14, avgHr: 150 })).toBe('25 min · 3.1 mi · 150 bpm');
  // Zero minutes are left out, not shown as "0 min".
  expect(cardioBlockLine({ ...block, minutes: 0 })).toBe('');

  // Names are compared once trimmed, so the two spellings count as one and keep their name; names
  // that differ give 'Cardio'.
  const titled = (...names: string[]) => cardioTitle(names.map((name) => ({ name })));
  expect(titled('Zone 2 run', 'Zone 2 run ')).toBe('Zone 2 run');
  expect(titled('Zone 2 run', 'Bike warm-up')).toBe('Cardio');
  expect(titled(' ')).toBeUndefined();
  expect(cardioTitle()).toBeUndefined();
});
