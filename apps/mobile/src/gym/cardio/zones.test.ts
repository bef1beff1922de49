/*
 * Checks the zone arithmetic and the tips against library plans and a few made up here. The bands
 * are worked out for a maximum of 187, which is what maxHr gives for age 30. The timing test
 * drives zoneState with one fixed zone, and the last test hands phaseZone's result on to
 * cardioTip.
 */
import { CARDIO_LIBRARY, type CardioPlan, cardioPhases } from '@brovik/shared';
import { expect, test } from 'vitest';

import { cardioTip } from './tips';
import { gaugeAt, maxFact, maxHr, type PhaseKind, phaseZone, zoneState } from './zones';

/**
 * The cast hides a failed lookup: an unknown id shows up only where the plan is used.
 */
const plan = (id: string) => CARDIO_LIBRARY.find((each) => each.id === id) as CardioPlan;
const own = (workSec: number): CardioPlan => ({
  id: 'own_1',
  name: 'Hills',
  type: 'stairs',
  intervals: { warmupMin: 0, reps: 2, workSec, restSec: 29, cooldownMin: 0 },
});

test('the maximum follows the age', () => {
  // Age 25 gives (2080 − 175) / 10 = 190.5, which rounds up to 191.
  expect([25, 30, 40].map(maxHr)).toEqual([191, 187, 180]);
  // The gauge starts at half of 187, which is 93.5: 90 is held at 0, 140.25 lies halfway, and 200
  // is held at 1.
  expect([90, 140.25, 200].map((bpm) => gaugeAt(bpm, 187))).toEqual([0, 0.5, 1]);
});

test('a maximum is called the user’s own only by their age', () => {
  expect(maxFact(40)).toEqual({ title: 'Your max: about 180 bpm', text: '208 − 0.7 × your age (40)' });
  expect(Object.values(maxFact()).join()).not.toMatch(/your/i);
});

// The first row is 187 × 0.85 = 158.95 and 187 × 0.95 = 177.65, hence 159–178. own(59) and own(60)
// lie on either side of the shortest hard part with a zone, which decides about the rest too.
test.each<[CardioPlan, PhaseKind, string | undefined]>([
  [plan('norwegian_4x4'), 'work', '159–178'],
  [plan('norwegian_4x4'), 'rest', '112–131'],
  [plan('norwegian_4x4'), 'cooldown', '94–112'],
  [plan('intervals_1min'), 'work', '150–168'],
  [plan('hiit_tabata'), 'warmup', '112–131'],
  [plan('hiit_tabata'), 'work', undefined],
  [own(59), 'rest', undefined],
  [own(60), 'rest', '112–131'],
  [plan('tempo_run'), 'steady', '150–165'],
  [plan('zone2_bike'), 'steady', '112–131'],
  [plan('warmup_row'), 'steady', '94–122'],
  [plan('long_run'), 'steady', '112–140'],
  [plan('yoga_flow'), 'steady', undefined],
  [{ id: 'own_2', name: 'Threshold run', type: 'run', minutes: 30, cue: '85% of max' }, 'steady', undefined],
])('$0.name, $1: $2', (of, kind, band) => {
  const zone = phaseZone(of, kind, 187);
  expect(zone && `${zone.lo}–${zone.hi}`).toBe(band);
});

test('the heart gets time to follow the legs', () => {
  const zone = { lo: 100, hi: 120, share: [0.5, 0.6] } as const;
  const state = (bpm: number, kind: PhaseKind, seconds: number) => zoneState(bpm, zone, kind, seconds);
  expect([state(100, 'work', 0), state(120, 'work', 0)]).toEqual(['in', 'in']);
  // The time to climb ends at exactly 120 seconds of work.
  expect([state(99, 'work', 119), state(99, 'work', 120)]).toEqual(['climbing', 'push']);
  // A rest has no time to climb, so too low is "push" from its first second.
  expect([state(99, 'steady', 179), state(99, 'rest', 0)]).toEqual(['climbing', 'push']);
  expect([state(121, 'rest', 89), state(121, 'cooldown', 90)]).toEqual(['falling', 'over']);
  expect(state(121, 'work', 0)).toBe('over');
});

test('the tip fits the phase, the plan and the heart', () => {
  const tip = (of: CardioPlan, kind: PhaseKind, ...[state]: Parameters<typeof cardioTip>[3][]) => {
    const phase = cardioPhases(of).find((each) => each.kind === kind);
    return phase && cardioTip(of, phase, phaseZone(of, kind, 187), state);
  };
  expect(tip(plan('norwegian_4x4'), 'work', 'over')?.body).toBe(
    'Above 95% you’ll fade before the 4 minutes are up.',
  );
  expect(tip(own(90), 'work', 'over')?.body).toBe('Above 90% you’ll fade before the rep is up.');
  expect(tip(plan('hiit_tabata'), 'work')?.lead).toBe('All out.');
  expect(tip(own(90), 'rest')?.lead).toBe('Breathe.');
  expect(tip(plan('row_intervals'), 'rest')?.lead).toBe('Keep rowing light, don’t stop.');
  expect(tip(plan('easy_run'), 'steady')?.body).toBe('Relaxed, conversational pace.');
  expect(tip(plan('yoga_flow'), 'steady')).toBeUndefined();
});
