/*
 * Pins the defaults and limits of the gym, cardio, photo and scan schemas by parsing plain
 * objects. Many cases spread a small base record and change one field, so that a refusal can be
 * laid to that field. Defaults are compared as whole objects, limits run through tables of
 * accepted and refused input, and the last test calls the isCardio and isLifting predicates
 * directly. The base records are shared between the tests, which only read them.
 */
import { expect, test } from 'vitest';
import type * as z from 'zod';
import { CardioPlanSchema } from './cardio-records';
import { LiftPhotosUploadSchema } from './lift-photos';
import {
  GymPrefsPatchSchema,
  GymPrefsSchema,
  GymProgramStateSchema,
  PlanOptionsSchema,
  ProgressionRuleSchema,
} from './program-records';
import { BodyScanUploadSchema, ScanShareUpdateSchema } from './scan-records';
import {
  GymExerciseLogSchema,
  GymSetSchema,
  GymWorkoutInputSchema,
  GymWorkoutPatchSchema,
  isCardio,
  isLifting,
} from './workout-records';

/**
 * fill puts the same object in every slot, which does for input that is only parsed; a test that
 * changed one entry would change them all.
 */
const times = <Value>(count: number, value: Value): Value[] => Array(count).fill(value);
/**
 * The index keeps the keys apart: keys(3, 0) gives custom:0, custom:1 and custom:2. Equal keys
 * would fold into one entry, and a limit on their number would never be reached.
 */
const keys = (count: number, value: unknown) =>
  Object.fromEntries(times(count, value).map((each, index) => [`custom:${index}`, each]));

test('empty preferences, options and rules read as the defaults', () => {
  expect(GymPrefsSchema.parse({})).toEqual({
    rules: {},
    lockWhileLifting: false,
    barLb: 45,
    customCardio: [],
    machineNames: {},
    restSec: {},
    dayRestSec: {},
  });
  expect(PlanOptionsSchema.parse({})).toEqual({ days: 4, minutes: 60, equipment: 'full_gym' });
  expect(ProgressionRuleSchema.parse({ kind: 'linear' })).toEqual({
    kind: 'linear',
    repMin: 8,
    repMax: 12,
    incLb: 5,
    deloadAfter: 3,
    deloadPct: 10,
    warmup: false,
  });
});

// A patch must hold just what was sent. With the defaults of the full schema, a change of private
// would also carry an empty exercises list, and could wipe the lifts of the workout it is merged
// into.
test('a change fills in nothing', () => {
  expect(GymWorkoutPatchSchema.parse({ private: true })).toEqual({ private: true });
  expect(GymPrefsPatchSchema.parse({ barLb: 35 })).toEqual({ barLb: 35 });
});

/**
 * The least a workout needs: exercises falls back to an empty list and the other fields are
 * optional.
 */
const workout = { date: '2024-01-05', title: 'Push' };
const log = { name: 'Bench press' };
const spot = { lat: 1, lng: 2 };
const block = { name: 'Run', type: 'run', placement: 'session', minutes: 20 };
const plan = { id: 'mine', name: 'Hill run', type: 'run', minutes: 20 };
const program = { programId: 'custom', startedOn: '2024-01-05' };
const photo = 'A'.repeat(100);

// Each row holds a schema, input at or within a limit, and input that breaks a rule. The longest
// lift is 6 * 3600 = 21600 seconds, so 21601 fails. A plan's name is trimmed before it is
// measured: 60 letters between two spaces pass, and two spaces alone count as empty.
test.each<[schema: z.ZodType, valid: unknown, refused: unknown]>([
  [GymSetSchema, { weightLb: 42.5, reps: 7 }, { weightLb: 42.5, reps: 7.5 }],
  [GymExerciseLogSchema, { ...log, machine: 'B' }, { ...log, machine: 'AB' }],
  [GymExerciseLogSchema, { ...log, machine: 'Z' }, { ...log, machine: 'a' }],
  [GymExerciseLogSchema, { ...log, durationSec: 21600 }, { ...log, durationSec: 21601 }],
  [GymExerciseLogSchema, { ...log, avgHr: 30 }, { ...log, avgHr: 29 }],
  [GymWorkoutInputSchema, { ...workout, avgHr: 20 }, { ...workout, date: '2024-1-05' }],
  [GymWorkoutInputSchema, { ...workout, spots: times(2, spot) }, { ...workout, spots: times(3, spot) }],
  [GymWorkoutInputSchema, { ...workout, cardio: times(10, block) }, { ...workout, cardio: times(11, block) }],
  [PlanOptionsSchema, { minutes: 45, days: 6 }, { minutes: 50 }],
  [PlanOptionsSchema, { days: 2 }, { days: 7 }],
  [ProgressionRuleSchema, { deloadPct: 50 }, { deloadPct: 60 }],
  [
    GymProgramStateSchema,
    { ...program, targets: { chest: { sets: 0, tier: 'keep' } } },
    { ...program, weeks: 53 },
  ],
  [GymProgramStateSchema, program, { ...program, targets: { neck: { sets: 0, tier: 'keep' } } }],
  [GymPrefsSchema, { restSec: keys(300, 900) }, { restSec: keys(301, 900) }],
  [GymPrefsSchema, { dayRestSec: keys(100, 0) }, { dayRestSec: { day: 901 } }],
  [
    GymPrefsSchema,
    { machineNames: { leg_press: { A: 'x'.repeat(24) } } },
    { machineNames: { leg_press: { A: 'x'.repeat(25) } } },
  ],
  [CardioPlanSchema, { ...plan, name: ` ${'x'.repeat(60)} ` }, { ...plan, name: 'x'.repeat(61) }],
  [CardioPlanSchema, plan, { ...plan, name: '  ' }],
  [LiftPhotosUploadSchema, { photos: [{ id: 'abc123' }] }, { photos: [{ id: 'Abc123' }] }],
  [LiftPhotosUploadSchema, { photos: [] }, { photos: [{ id: 'abc12' }] }],
  [
    BodyScanUploadSchema,
    { date: workout.date, front: photo, back: photo },
    { date: workout.date, front: photo },
  ],
  [ScanShareUpdateSchema, { share: 'photos', backLat: photo }, { share: 'photos', backLat: 'short' }],
])('limits %#', (schema, valid, refused) => {
  // Comparing the error, not the success flag, makes a failing case print which issue the schema
  // raised.
  expect(schema.safeParse(valid).error).toBeUndefined();
  // This tells only that the input was refused, not why, so a refused record should have a single
  // fault.
  expect(schema.safeParse(refused).success).toBe(false);
});

// The explicit undefined overrides the 20 minutes that the spread brings along, which leaves the
// plan without a length.
test.each<[schema: z.ZodType, refused: unknown, message: string]>([
  [LiftPhotosUploadSchema, { photos: times(2, { id: 'abc123' }) }, 'Each photo needs its own id.'],
  [CardioPlanSchema, { ...plan, minutes: undefined }, 'A plan needs minutes or intervals'],
])('a refusal in our own words: %#', (schema, refused, message) => {
  // The whole list is compared, so a second issue beside the expected one fails the test too.
  expect(schema.safeParse(refused).error?.issues.map((issue) => issue.message)).toEqual([message]);
});

test('a workout is cardio by its activity, and no lifting where only its cardio was done', () => {
  expect([{}, { activity: '' }, { activity: 'lifting' }, { activity: 'running' }].map(isCardio)).toEqual([
    false,
    false,
    false,
    true,
  ]);
  const exercises = [{ name: 'Squat', sets: [] }];
  // Without as const, type and placement would widen to string and no longer fit the cardio
  // block's type. It also makes the list readonly, hence the copy in the next line.
  const cardio = [{ name: 'Row', type: 'row', placement: 'warmup', minutes: 5 }] as const;
  const begun = { exercises: [], cardio: [...cardio] };
  // Cardio alone is no lifting; a squat beside it makes it lifting, even with no sets logged; a
  // workout with neither still counts as lifting.
  expect([begun, { ...begun, exercises }, { exercises: [] }].map(isLifting)).toEqual([false, true, true]);
});
