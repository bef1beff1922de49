/*
 * Runs the session model over small made-up histories and checks the plan that comes out: sets,
 * loads, reps, rests, swaps, machines, supersets and the program day for today. Most tests build
 * workouts with the helpers below and hand them to `over`, which binds one history to the
 * functions that need it. Histories with more than one workout are listed newest first, as the
 * model reads them. Units and suggestions live in shared stores, which are set afresh before each
 * test. Dates are fixed strings, so the program weeks come out the same on whatever day the tests
 * run.
 */
import {
  buildLastByExercise,
  type GymPrefs,
  GymPrefsSchema,
  type GymSet,
  type GymWorkout,
  ProgressionRuleSchema,
  type WorkoutTemplate,
} from '@brovik/shared';
import { beforeEach, expect, test } from 'vitest';

import { useSuggest, useUnits } from '@/store/units';

import {
  letterSupersets,
  liveExercise,
  onMachineLive,
  programSlot,
  programWith,
  programWithout,
  relinkSupersets,
  sessionFromTemplate,
  supersetGroups,
  swapInto,
  todayPlan,
  weekText,
} from '.';

/**
 * Each pair is weight in pounds, then reps, whatever unit a test shows the lift in.
 */
const sets = (...done: [number, number][]): GymSet[] => done.map(([weightLb, reps]) => ({ weightLb, reps }));

/**
 * The date doubles as the id, so two workouts in one history need different dates. `more` is
 * spread last and can replace the title or add a `templateId`.
 */
const workout = (
  date: string,
  exercises: GymWorkout['exercises'],
  more?: Partial<GymWorkout>,
): GymWorkout => ({
  id: date,
  createdAt: `${date}T18:00:00.000Z`,
  date,
  title: 'Push',
  exercises,
  ...more,
});
/**
 * The name is just the id again; `more` carries what a log may have besides its sets, such as
 * `machine`, `superset` or `swappedFrom`.
 */
const lift = (exerciseId: string, done: GymSet[], more?: object) => ({
  name: exerciseId,
  exerciseId,
  sets: done,
  ...more,
});

/**
 * The two lifts differ on purpose: the first has an open-ended last set and no rest of its own,
 * the second names a rest of 45 seconds.
 */
const day: WorkoutTemplate = {
  id: 'd1',
  name: 'Push',
  exercises: [
    { exerciseId: 'bench_press', sets: 3, reps: 8, amrap: true },
    { exerciseId: 'lateral_raise', sets: 2, reps: 15, restSec: 45 },
  ],
};
/**
 * Parsing fills in what a test leaves out. `chosenRest` indexes `restSec` and `dayRestSec` without
 * a check, so both must be there.
 */
const prefsOf = (prefs: Partial<GymPrefs> = {}) => GymPrefsSchema.parse(prefs);

/** The session model's functions over one history. */
const over = (workouts: GymWorkout[], prefs = prefsOf()) => {
  // A tuple in the parameter order that the three functions share, which lets it be spread into
  // each call.
  const history = [workouts, buildLastByExercise(workouts), prefs] as const;
  return {
    // A session is built anew on each call, so a test can change a store and call again to see the
    // effect.
    session: () => sessionFromTemplate(day, ...history, '2026-03-09'),
    live: (name: string) => liveExercise(name, ...history),
    swap: (from: Parameters<typeof swapInto>[0], to: string) => swapInto(from, to, ...history),
  };
};

// Tests below switch the unit, the units by lift and the suggestions; without this reset the
// changes would leak into the next test.
beforeEach(() => {
  useUnits.setState({ unit: 'lb', byLift: {}, loaded: true });
  useSuggest.setState({ on: true });
});

test('a first workout leaves the weights empty and plans the program’s reps', () => {
  const [bench, raise] = over([]).session().exercises;
  // The last bench set is `amrap`, so its reps stay empty too instead of showing the planned 8.
  expect(bench?.sets.map(({ weight, reps }) => [weight, reps])).toEqual([
    ['', '8'],
    ['', '8'],
    ['', ''],
  ]);
  expect(bench).toMatchObject({ name: 'Bench press', restSec: 120, plannedReps: 8 });
  expect(raise).toMatchObject({ restSec: 45 });
  expect(raise?.sets[0]).toMatchObject({ ghostWeight: true, ghostReps: true, done: false });
});

test('the next workout asks for more, in the lift’s own unit, unless suggestions are off', () => {
  // All three sets reached the planned 8 reps, which earns a raise, although the last was done
  // with less weight.
  const done = [workout('2026-03-02', [lift('bench_press', sets([100, 8], [100, 8], [90, 8]))])];
  const weights = () =>
    over(done)
      .session()
      .exercises[0]?.sets.map((set) => set.weight);
  // 100 lb becomes 105 for all three sets, the lighter one included. In kilograms the same step
  // gives 47.5, a round load near 105 lb (47.6 kg). With suggestions off, last time's weights
  // return set by set, 90 included.
  expect(weights()).toEqual(['105', '105', '105']);
  useUnits.setState({ byLift: { bench_press: 'kg' } });
  expect(weights()).toEqual(['47.5', '47.5', '47.5']);
  useUnits.setState({ byLift: {} });
  useSuggest.setState({ on: false });
  expect(weights()).toEqual(['100', '100', '90']);
});

test('a deload and its warm-ups ask for loads that plates make in the lift’s own unit', () => {
  useUnits.setState({ unit: 'kg' });
  // 154.324 lb is 70 kg, and 5 reps fall short of the planned 8. With `deloadAfter: 1` a single
  // miss is enough to lower the load.
  const missed = [workout('2026-03-02', [lift('bench_press', sets([154.324, 5]))])];
  const rule = ProgressionRuleSchema.parse({ kind: 'linear', deloadAfter: 1, warmup: true });
  const [bench] = over(missed, prefsOf({ rules: { bench_press: rule } })).session().exercises;
  // Three warm-ups climb to three work sets of 62.5, down from 70. Each load is a multiple of 2.5
  // kg, not a converted pound value.
  expect(bench?.sets.map(({ weight }) => weight)).toEqual(['32.5', '45', '52.5', '62.5', '62.5', '62.5']);
});

// From weakest to strongest: the plan's rest, the day's, the lift's. The day's 60 also replaces
// the 45 that the second lift has in the template, and the 200 for bench leaves the other lift at
// the day's 60.
test.each<[string, Partial<GymPrefs>, number[]]>([
  ['the program', {}, [120, 45]],
  ['the day', { dayRestSec: { d1: 60 } }, [60, 60]],
  ['the lift itself', { dayRestSec: { d1: 60 }, restSec: { bench_press: 200 } }, [200, 60]],
])('the rest that %s has holds', (_who, prefs, rests) => {
  expect(
    over([], prefsOf(prefs))
      .session()
      .exercises.map((exercise) => exercise.restSec),
  ).toEqual(rests);
});

// Last time's superset is matched by the lifts then done, so it can be linked again only after the
// swap has put `db_bench_press` in place of `bench_press`.
test('a lift swapped last time stays swapped, and its superset too', () => {
  const done = workout(
    '2026-03-02',
    [
      lift('db_bench_press', sets([50, 8]), { swappedFrom: 'bench_press', superset: 'A' }),
      lift('lateral_raise', sets([10, 15]), { superset: 'A' }),
    ],
    { templateId: 'd1' },
  );
  const { exercises } = over([done]).session();
  expect(exercises[0]).toMatchObject({
    exerciseId: 'db_bench_press',
    swappedLastTime: true,
    swappedFrom: { exerciseId: 'bench_press' },
  });
  // The new superset id has a timestamp in it, so the test compares the letter and the positions
  // instead.
  expect([...supersetGroups(exercises).values()]).toEqual([{ letter: 'A', members: [0, 1] }]);
});

test('a picked lift comes with the sets of last time', () => {
  // Eight sets are more than a new session takes over: the checks below expect six.
  const many = Array<[number, number]>(8).fill([60, 12]);
  const { live } = over([
    workout('2026-03-02', [lift('landmine_press', sets(...many)), lift('db_curl', [])]),
  ]);
  // Its log has no sets to copy, so three fresh ones are planned.
  expect(live('db_curl').sets).toHaveLength(3);
  // Its name comes near to the press: that one's weights aren't its own.
  expect(live('Landmine row')).toMatchObject({ name: 'Landmine row', restSec: 90, sets: [{ weight: '' }] });
  // Here the short name does find the logged `landmine_press`, and its eight sets are cut to six.
  expect(live('Landmine').sets).toHaveLength(6);
  // This lift was logged without an `exerciseId`, so its name alone has to find the history.
  const known = over([workout('2026-03-02', [{ name: 'Zercher carry', sets: sets(...many) }])]).live(
    'Zercher carry',
  );
  expect(known.name).toBe('Zercher carry');
  expect(known.sets).toHaveLength(6);
});

// Five workouts at 30 lb, with 10 reps in the first and one more each time.
test('a lift that no program plans gets more reps, and then more weight', () => {
  const curls = [10, 11, 12, 13, 14].map((reps, week) =>
    workout(`2026-03-0${week + 1}`, [lift('db_curl', sets([30, reps]))]),
  );
  // Takes the first `done` workouts and turns them round, since the model expects the newest
  // first.
  const next = (done: number) => over(curls.slice(0, done).toReversed()).live('db_curl').sets[0];
  // After 10 reps it asks for 11, after 13 for 14. Once 14 are done, the weight goes to 35 and the
  // reps return to the 10 they began at.
  expect([next(1), next(4), next(5)].map((set) => [set?.weight, set?.reps])).toEqual([
    ['30', '11'],
    ['30', '14'],
    ['35', '10'],
  ]);
  // The first time nobody had a goal to miss.
  const falling = workout('2026-03-01', [lift('db_curl', sets([25, 12], [30, 10], [30, 8]))]);
  // The first set asks for 30, the heaviest weight done, although it was 25 last time, and for 9
  // reps, one above the 8 of the last set.
  expect(over([falling]).live('db_curl').sets[0]).toMatchObject({ weight: '30', reps: '9' });
  // Already newest first: 20 reps on the 2nd, 10 on the 1st.
  const pushUps = [20, 10].map((reps, at) =>
    workout(`2026-03-0${2 - at}`, [lift('push_up', sets([0, reps]))]),
  );
  // A logged weight of 0 shows as empty, and the reps alone go up, from 20 to 21.
  expect(over(pushUps).live('push_up').sets[0]).toMatchObject({ weight: '', reps: '21' });
});

test('a swap takes over the open sets and their reps', () => {
  const { live, swap } = over([workout('2026-03-02', [lift('db_bench_press', sets([50, 10]))])]);
  const bench = live('bench_press');
  const [first, ...open] = bench.sets;
  // One set is done and the rest are open. The planned 6 differs from the 10 reps in the other
  // lift's history, so the result shows whose reps win.
  const replaced = { ...bench, plannedReps: 6, sets: [{ ...first, done: true } as never, ...open] };
  const swapped = swap(replaced, 'db_bench_press');
  // The done set stays behind and the two open ones move over. The weight comes from the new
  // lift's own history, 50 raised to 55, and the reps from the replaced lift.
  expect(swapped.sets.map(({ weight, reps }) => [weight, reps])).toEqual([
    ['55', '6'],
    ['55', '6'],
  ]);
  // With no open set to take over, the new lift still gets one to start with.
  expect(swap({ ...bench, sets: [] }, 'Sandbag press').sets).toHaveLength(1);
});

test('each machine has its own weights, also on the way back', () => {
  const onA = workout('2026-03-02', [lift('leg_press', sets([300, 10]), { machine: 'A' })]);
  const start = over([onA]).live('leg_press');
  expect(start.machine).toBe('A');
  // A finished set at 310, a weight that no history holds, so it can be recognised after each
  // move.
  const first = { ...start.sets[0], weight: '310', done: true } as (typeof start.sets)[number];
  // The done set keeps its 310, while the open one is emptied because machine B has no history.
  const moved = onMachineLive({ ...start, sets: [first, ...start.sets] }, 'B', [onA], prefsOf(), 'lb');
  expect(moved).toMatchObject({ machine: 'B', sets: [{ weight: '310' }, { weight: '' }] });
  // The goal in pounds has to go with the weight: a leftover 300 would belong to machine A.
  expect([start, moved].map((exercise) => exercise.sets.at(-1)?.targetLb)).toEqual([300, undefined]);
  // Going back fills the open set from A's history again and leaves the done set alone.
  const back = onMachineLive(moved, 'A', [onA], prefsOf(), 'lb');
  expect(back.sets.map((set) => set.weight)).toEqual(['310', start.sets[0]?.weight]);
});

test('reps go up and begin anew on each machine, whatever was done on another in between', () => {
  // The goal equals the reps done, so each of these workouts counts as a goal met.
  const press = (date: string, machine: string, weightLb: number, reps: number) =>
    workout(date, [lift('leg_press', [{ weightLb, reps, targetReps: reps }], { machine })]);
  const before = [press('2026-03-04', 'A', 200, 8), press('2026-03-02', 'B', 300, 8)];
  // The machines alternate. A went from 8 to 11 reps at 200 lb, B from 8 to 12 at 300.
  const history = [press('2026-03-11', 'A', 200, 11), press('2026-03-09', 'B', 300, 12), ...before];
  const onA = over(history).live('leg_press');
  // A is one rep further, at 12. B had reached 12, so it gets 305 and goes back to 8.
  expect(onA).toMatchObject({ plannedReps: 12, sets: [{ weight: '200', reps: '12' }] });
  const onB = { plannedReps: 8, sets: [{ weight: '305', reps: '8' }] };
  expect(onMachineLive(onA, 'B', history, prefsOf(), 'lb')).toMatchObject(onB);
  // Without the newest workout the latest one is on B, and a fresh pick starts on that machine
  // with the same plan.
  expect(over(history.slice(1)).live('leg_press')).toMatchObject(onB);
  // The program stores the reps that the climb began at, 8, and not today's 12: `templateLift`
  // takes `fromReps` before `plannedReps`.
  const everyDay = programWith(custom('Legs'), 'd1', [onA], []).customDays?.[0]?.exercises;
  expect(everyDay?.[0]).toMatchObject({ exerciseId: 'leg_press', reps: 8 });
});

/**
 * The days share the same lifts and differ in name and id. Ids follow the position, so two days of
 * one name can still be told apart.
 */
const custom = (...names: string[]) => ({
  programId: 'custom' as const,
  startedOn: '2026-03-02',
  weeks: 8,
  customDays: names.map((name, place) => ({ ...day, id: `d${place + 1}`, name })),
});

// Today is 2026-03-09. The last day wraps round: place 3 plus 1, modulo 4, is 0. In the last case
// the name "Upper" alone would find `d1` and lead to Lower; the id `d3` leads to Arms.
test.each<[string, string, string, string]>([
  ['the same day when it was done today', '2026-03-09', 'd1', 'Upper'],
  ['the next day when it was done before', '2026-03-07', 'd1', 'Lower'],
  ['the first day after the last', '2026-03-07', 'd4', 'Upper'],
  ['the day behind one whose name comes twice', '2026-03-07', 'd3', 'Arms'],
])('today shows %s', (_what, date, templateId, name) => {
  const program = custom('Upper', 'Lower', 'Upper', 'Arms');
  const title = program.customDays.find(({ id }) => id === templateId)?.name;
  const plan = todayPlan(program, [workout(date, [], { templateId, title })], '2026-03-09');
  // Seven days after the start is week 2: 7 / 7 + 1.
  expect(plan).toMatchObject({ template: { name }, week: 2, weeks: 8, daysPerWeek: 4 });
});

// April 26 is 55 days after the start, which is still week 8. A day later it is 56, week 9 of 8,
// and the plan is over.
test.each([
  ['2026-04-26', 'week 8'],
  ['2026-04-27', 'past its 8 weeks'],
])('a program that has run its weeks says so: %s', (today, text) => {
  const plan = todayPlan(custom('Upper'), [], today);
  expect(plan && weekText(plan)).toBe(text);
});

// "pull " matches a day once trimmed and lowercased, so the day after it follows. "Leg day" equals
// no day's name, so the kind of workout decides.
test('who comes from elsewhere to push, pull, legs goes on after the last workout', () => {
  const program = { programId: 'ppl' as const, startedOn: '2026-03-09', weeks: 8 };
  const after = (title: string) =>
    todayPlan(program, [workout('2026-03-07', [], { title })], '2026-03-09')?.template.name;
  expect([after('Leg day'), after('pull ')]).toEqual(['Push', 'Legs']);
  expect(todayPlan(undefined, [], '2026-03-09')).toBeUndefined();
});

test('lifts of a session go into and out of the program day', () => {
  const { live, session } = over([]);
  const [bench, raise] = session().exercises;
  const curl = live('db_curl');
  // Dips stand in for bench here, so the place to insert after is found through `swappedFrom`.
  const before = [{ ...live('dips'), swappedFrom: bench }];
  // The raise is in the day already and is skipped; the curl goes right behind bench.
  const changed = programWith(custom('Push'), 'd1', [curl, raise as typeof curl], before);
  const ids = (state = changed) => state.customDays?.[0]?.exercises.map((te) => te.exerciseId);
  expect(ids()).toEqual(['bench_press', 'db_curl', 'lateral_raise']);
  expect(ids(programWithout(changed, 'd1', 'bench_press'))).toEqual(['db_curl', 'lateral_raise']);
  // The slot names the program's lift, not the dips done in its place.
  expect(programSlot(changed, 'd1', before[0] as typeof curl)?.exerciseId).toBe('bench_press');
  expect(programSlot(changed, undefined, curl)).toBeUndefined();
  // A built-in program becomes the user's own, and itself stays as it is.
  const ppl = { programId: 'ppl' as const, startedOn: '2026-03-02', weeks: 8 };
  // No day has the id `none`, so nothing changes in the lifts, yet all three built-in days are
  // copied into `customDays`.
  expect(programWith(ppl, 'none', [], []).customDays).toHaveLength(3);
});

test('a superset needs two', () => {
  const { live } = over([]);
  const [a, b, c] = ['db_curl', 'dips', 'crunch']
    .map(live)
    .map((exercise) => ({ ...exercise, superset: 'x' }));
  const list = [a, b, { ...c, superset: 'alone' }] as NonNullable<typeof a>[];
  // The first two share an id and become "A". The third has an id to itself and loses it.
  expect(letterSupersets(list).map(({ superset }) => superset)).toEqual(['A', 'A', undefined]);
  const lastTime = [lift('db_curl', [], { superset: 'A' }), lift('plank', [], { superset: 'A' })];
  // The plank of last time isn't in this session, and one member is too few to link.
  expect(relinkSupersets([live('db_curl')], lastTime)[0]?.superset).toBeUndefined();
});
