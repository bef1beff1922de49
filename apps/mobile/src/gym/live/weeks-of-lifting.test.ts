/*
 * Plays stories of several workouts through the live session code and checks the goal that follows
 * each one. For every session, `weeks` begins a workout from the history so far, marks sets done
 * with `lifted`, turns the result into a saved workout and puts that into the history from which
 * the next goal is read. The table compares those goals with written ones, while the last test
 * draws random stories and checks only bounds and order between goals. The unit store is shared
 * state: it has to be set before a session is begun.
 */
import {
  buildLastByExercise,
  type GymPrefs,
  GymPrefsSchema,
  type GymWorkout,
  type MassUnit,
  type ProgressionRule,
  ProgressionRuleSchema,
  type TemplateExercise,
} from '@brovik/shared';
import fc from 'fast-check';
import { beforeEach, expect, test } from 'vitest';

import {
  isWorkingSet,
  type LiveExercise,
  type LiveSession,
  liveExercise,
  planExercise,
  plannedLine,
  sessionFromTemplate,
} from '@/gym/session';
import { nextLifts } from '@/gym/summary/workout-facts';
import { loadText } from '@/store/mass';
import { useUnits } from '@/store/units';

import { inLiftUnits } from './lift-units';
import { withNewSet, withSet } from './set-changes';
import { liveWorkoutInput } from './workout-input';

// `weeks` sets only `unit`, so `byLift` and `loaded` come from here, and no unit of a single lift
// carries over between tests.
beforeEach(() => useUnits.setState({ unit: 'lb', byLift: {}, loaded: true }));

/** The sets of "140: 8 8, 155: 3"; without a weight the suggested one is taken, and "" is done as suggested. */
const written = (done: string) =>
  done.split(', ').flatMap((part) => {
    // A weight holds for its own part only: "8 8, 115: 6" gives two sets without a weight and a
    // third at 115.
    const [weight, reps] = part.includes(':') ? part.split(': ') : [undefined, part];
    return (reps ?? '').split(' ').map((each) => ({ weight, reps: each }));
  });

/**
 * Takes the planned sets in order and lays what was done over them, one patch for each set, so
 * whatever the story leaves out stays as suggested.
 */
function lifted(planned: LiveExercise, done: string): LiveExercise {
  let exercise = planned;
  // `written('')` would give a single set, so "" is handled apart: one entry for each planned set,
  // with nothing to change in it.
  const sets = done ? written(done) : planned.sets.map(() => ({ weight: undefined, reps: '' }));
  sets.forEach(({ weight, reps }, at) => {
    // A story can have more sets than the plan; the missing one is added before it is patched.
    if (!exercise.sets[at]) exercise = withNewSet(exercise);
    // Keys without a value are left out of the patch, so that no empty text replaces the suggested
    // weight or reps.
    exercise = withSet(exercise, at, { ...(weight && { weight }), ...(reps && { reps }), done: true });
  });
  // Planned sets that the story doesn't reach are dropped: "8 7" of three planned sets leaves two.
  return { ...exercise, sets: exercise.sets.filter((set) => set.done) };
}

interface Lifter {
  lift: string;
  /** Of a program; without one the lift is picked each time. */
  plan?: Omit<TemplateExercise, 'exerciseId'>;
  unit?: MassUnit;
  /** Another unit in which the weights are looked at before they are lifted. */
  seenIn?: MassUnit;
  rule?: Partial<ProgressionRule>;
}

/** What is asked for after each session. Today's card, the workout's fields and the last summary say the same. */
function weeks({ lift, plan, unit = 'lb', seenIn = unit, rule }: Lifter, sessions: string[]): string[] {
  // The unit isn't handed to `begin`, so the store must have it before the first session is made.
  useUnits.setState({ unit });
  const prefs: GymPrefs = GymPrefsSchema.parse({
    rules: rule ? { [lift]: ProgressionRuleSchema.parse(rule) } : {},
  });
  // Without a plan there is no day, and `begin` makes a session of the one lift instead of going
  // through a template.
  const day = plan && { id: 'day', name: 'Push', exercises: [{ exerciseId: lift, ...plan }] };
  let history: GymWorkout[] = [];

  // Reads `history` at the moment of the call. Called before a workout is added it gives the
  // session to lift, and called afterwards the one with the next goal.
  const begin = (): LiveSession => {
    const last = buildLastByExercise(history);
    const base = { date: '', title: 'Workout', startedAt: 0, current: 0, savedAt: 0 };
    return day
      ? sessionFromTemplate(day, history, last, prefs, '')
      : { ...base, exercises: [liveExercise(lift, history, last, prefs)] };
  };
  // Only the first working set speaks for the goal: "145 × 8", or "× 9" when it has no weight.
  const asked = ({ exercises }: LiveSession) => {
    const set = exercises[0]?.sets.find(isWorkingSet);
    return `${set?.weight ? `${set.weight} ` : ''}× ${set?.reps}`;
  };

  return sessions.map((done, week) => {
    // Sessions fall on successive days from 2026-03-01. The date is also the workout's id, so it
    // must differ within a story, and there is room for 31 sessions.
    const date = `2026-03-${String(week + 1).padStart(2, '0')}`;
    // Converts the session to `seenIn` and then to `unit`. With 'kg' and 'lb' the weights go there
    // and back, and the goals must come out as if nobody had looked.
    const session = [seenIn, unit].reduce(
      (seen, each) => inLiftUnits(seen, { unit: each, byLift: {} }),
      begin(),
    );
    // "|" parts the entries of a lift to which the workout came back.
    const exercises = done.split(' | ').map((entry) => lifted(session.exercises[0] as LiveExercise, entry));
    // `begin` leaves the date empty for a template's session and for a picked lift alike, so the
    // day is put in here, before the workout is saved.
    const input = liveWorkoutInput({ ...session, date, unit, exercises });
    const workout = { ...input, id: date, createdAt: date } as GymWorkout;
    // The summary gets the workout and the history before it, separately; this has to run before
    // the next line joins the two.
    const [next] = nextLifts(workout, history, prefs, day);
    // The newest workout goes first.
    history = [workout, ...history];

    // The workout is in the history by now, so this session asks for what comes after it.
    const ask = asked(begin());
    // The summary may have no next lift, and then there is nothing to compare. Otherwise its
    // weight in pounds, written in the lifter's unit, must read like the new session.
    if (next) expect(`${loadText(next.target.weightLb, unit)} × ${next.target.reps}`).toBe(ask);
    // Only a program has a card for the day, so a picked lift skips this check.
    if (day) {
      const card = plannedLine(
        planExercise(day.exercises[0] as TemplateExercise, history, buildLastByExercise(history), prefs),
        unit,
      );
      // "145 × 8" splits into "145 " and "8", and "× 9" into "" and "9"; the empty weight then
      // leaves out the "@" part below.
      const [weight, reps] = ask.split('× ');
      // A card that writes added weight with a plus, such as "3 × 9 +10", is compared as "3 × 9 @
      // 10".
      expect(card.replace('+', '@ ')).toBe(
        `${plan.sets} × ${reps}${weight?.trim() ? ` @ ${weight.trim()}` : ''}`,
      );
    }
    // Only the count of missed reps and the word Deload are taken from the note, giving for
    // example "145 × 5, Missed 3", so its other wording can change freely.
    const { note = '' } = next?.target ?? {};
    return [ask, /Missed \d+/.exec(note)?.[0], /Deload/.exec(note)?.[0]].filter(Boolean).join(', ');
  });
}

const bench = { lift: 'bench_press', plan: { sets: 3, reps: 8 } };
const dumbbells = { lift: 'db_bench_press', plan: { sets: 3, reps: 8 } };

// Each pair holds what was done and the goal after it, and the sessions of a story build on one
// another, so their order matters. In the first story 5 5 5 4 3 against a goal of five falls short
// by 1 + 2 reps: "Missed 3", and the weight stays at 145.
test.each<[who: string, Lifter, [done: string, next: string][]]>([
  [
    'five times five',
    { lift: 'back_squat', plan: { sets: 5, reps: 5 } },
    [
      ['135: 5 5 5 5 5', '145 × 5'],
      ['5 5 5 4 3', '145 × 5, Missed 3'],
      ['', '155 × 5'],
    ],
  ],
  [
    'dumbbells, more reps and then more weight',
    dumbbells,
    [
      ['50: 10 10 10', '50 × 11'],
      ['12 11 11', '50 × 12'],
      ['', '55 × 8'],
      ['8 8 7', '55 × 8, Missed 1'],
      ['8 7 7', '55 × 8, Missed 1'],
      ['8 8 6', '50 × 8, Deload'],
    ],
  ],
  [
    'fewer reps in each set, and no miss while they are in the range',
    dumbbells,
    [
      ['50: 12 10 8', '50 × 9'],
      ['12 10 8', '50 × 9'],
      ['12 10 8', '50 × 9'],
      ['12 10 7', '50 × 8, Missed 1'],
    ],
  ],
  [
    'a lighter last set, which is no miss after which the weight goes down',
    bench,
    [
      ['135: 8 8, 115: 6', '140 × 8'],
      ['8 8, 115: 6', '145 × 8'],
      ['8 8, 115: 6', '150 × 8'],
      ['8 7, 115: 6', '150 × 8, Missed 1'],
    ],
  ],
  [
    'a heavy set tried beside those of the goal',
    bench,
    [
      ['135: 8 8 8', '140 × 8'],
      ['8 8, 155: 3', '145 × 8'],
      ['8, 155: 8 8', '160 × 8'],
      ['165: 8 8 7', '165 × 8'],
    ],
  ],
  [
    'more weight than was asked for, which misses nothing',
    bench,
    [
      ['135: 8 8 8', '140 × 8'],
      ['155: 5 5 5', '155 × 8'],
      ['160: 6 6 6', '160 × 8'],
      ['165: 6 6 6', '165 × 8'],
      ['7 7 7', '165 × 8, Missed 3'],
    ],
  ],
  [
    'a lighter set of the lift at the end of the workout',
    bench,
    [
      ['135: 8 8 8', '140 × 8'],
      ['8 8 8 | 95: 15', '145 × 8'],
    ],
  ],
  [
    'an all-out last set',
    { lift: 'bench_press', plan: { sets: 3, reps: 8, amrap: true } },
    [
      ['135: 8 8 12', '140 × 8'],
      ['8 8 6', '140 × 8, Missed 2'],
    ],
  ],
  [
    'a beginner without a program',
    { lift: 'bench_press' },
    [
      ['95: 8 8 7', '100 × 7'],
      ['7 7 5', '100 × 7, Missed 2'],
      ['120: 4 4 4', '125 × 4'],
    ],
  ],
  [
    'a single heavy try without a program, and back to the usual weight',
    { lift: 'bench_press' },
    [
      ['140: 8 8 8', '145 × 8'],
      ['205: 1', '210 × 1'],
      ['145: 8 8 8', '150 × 8'],
    ],
  ],
  [
    'curls without a program, up their range and on with more weight',
    { lift: 'db_curl' },
    [
      ['25: 12 10 8', '25 × 9'],
      ['12 12 12', '30 × 8'],
      ['9 8 7', '30 × 8, Missed 1'],
      ['9 8 8', '30 × 9'],
    ],
  ],
  [
    'push-ups',
    { lift: 'push_up' },
    [
      ['12 10 8', '× 9'],
      ['20 20 20', '× 21'],
    ],
  ],
  [
    'pull-ups, and then with a weight',
    { lift: 'pull_up', plan: { sets: 3, reps: 8 } },
    [
      ['5 4 3', '× 8'],
      ['13 13 13', '× 14'],
      ['10: 9 8 8', '10 × 9'],
    ],
  ],
  [
    'pull-ups with help, of which nobody is asked to take more',
    { lift: 'assisted_pull_up' },
    [
      ['60: 12 12 12', '60 × 12'],
      ['50: 8 8 8', '50 × 8'],
      ['9 8 7', '50 × 9'],
    ],
  ],
  [
    'pull-ups with help, for which a rule was chosen once',
    { lift: 'assisted_pull_up', rule: { kind: 'double' } },
    [['60: 12 12 12', '60 × 12']],
  ],
  [
    'kilograms',
    { ...bench, unit: 'kg' },
    [
      ['60: 8 8 8', '62.5 × 8'],
      ['', '65 × 8'],
      ['8 8 7', '65 × 8, Missed 1'],
    ],
  ],
  [
    'dumbbells whose kilograms no plates make',
    { lift: 'db_curl', plan: { sets: 3, reps: 10 }, unit: 'kg' },
    [['14: 14 14 14', '16.5 × 10']],
  ],
  [
    'pounds that were looked at in kilograms',
    { ...bench, seenIn: 'kg' },
    [
      ['140: 8 8 8', '145 × 8'],
      ['8 8 7', '145 × 8, Missed 1'],
    ],
  ],
  [
    'dumbbells a kilogram heavier than asked for',
    { lift: 'lateral_raise', plan: { sets: 2, reps: 10 }, unit: 'kg' },
    [
      ['6: 10 10', '6 × 11'],
      ['7: 8 8', '7 × 10'],
    ],
  ],
  [
    'a lift of one’s own',
    { lift: 'Sandbag hoist' },
    [
      ['50: 8 8 8', '50 × 9'],
      ['9 9 9', '50 × 10'],
    ],
  ],
  [
    'a rule of one’s own, whatever reps the weight was begun with',
    { lift: 'db_curl', rule: { kind: 'linear', repMin: 10, repMax: 10 } },
    [
      ['25: 12 12 12', '30 × 10'],
      ['10 10 9', '30 × 10, Missed 1'],
    ],
  ],
  [
    'a rule from before the program, which has other reps',
    { lift: 'back_squat', plan: { sets: 3, reps: 5 }, rule: { kind: 'linear', repMin: 10, repMax: 10 } },
    [
      ['135: 5 5 5', '140 × 5'],
      ['5 5 4', '140 × 5, Missed 1'],
    ],
  ],
  [
    'one’s own numbers',
    { lift: 'db_curl', rule: { kind: 'custom' } },
    [
      ['30: 6 6 6', '30 × 6'],
      ['8 8 7', '30 × 8'],
    ],
  ],
])('%s', (_who, lifter, sessions) => {
  expect(
    weeks(
      lifter,
      sessions.map(([done]) => done),
    ),
  ).toEqual(sessions.map(([, next]) => next));
});

/** Other stories, and more of them: BROVIK_RUNS=2000 npx vitest run weeks-of-lifting */
const RUNS = Number(process.env.BROVIK_RUNS);

const LIFTERS: Lifter[] = [
  { lift: 'back_squat', plan: { sets: 3, reps: 5 } },
  bench,
  dumbbells,
  { lift: 'bench_press' },
  { lift: 'db_curl' },
  { lift: 'Sandbag hoist' },
];

test('whatever is lifted, the next goal is one that a coach could give', () => {
  // Zeros are repeated to make the goal's own weight and reps likelier: four of the six loads and
  // three of the eight rep changes.
  const set = fc.record({
    load: fc.constantFrom(-20, 0, 0, 0, 0, 20),
    reps: fc.constantFrom(-7, -2, -1, 0, 0, 0, 1, 3),
  });
  const session = fc.array(set, { minLength: 1, maxLength: 3 });
  // When BROVIK_RUNS isn't set, `RUNS` is NaN and counts as false, so the fixed seed gives the
  // same 30 stories each time. With a number there is no fixed seed.
  fc.assert(
    fc.property(
      fc.constantFrom(...LIFTERS),
      fc.array(session, { minLength: 1, maxLength: 5 }),
      (lifter, sessions) => {
        // A fixed first session gives each lifter a weight, and so a goal from which the random
        // sets can differ.
        const done = ['100: 8 8 8'];
        // Replays the whole story from the start with `last` added, and `done` stays untouched, so
        // two endings can be tried on the same past.
        const goalAfter = (...last: string[]) => {
          // "145 × 8, Missed 1" splits at the sign, and `parseFloat` stops at the comma, which
          // leaves 145 and 8.
          const [weight, reps] = (weeks(lifter, [...done, ...last]).at(-1) ?? '')
            .split('×')
            .map(Number.parseFloat);
          return { weight: weight ?? 0, reps: reps ?? 0 };
        };
        for (const sets of sessions) {
          const goal = goalAfter();
          // Loads and reps are relative to the goal, with at least one rep: a goal of 5 and a
          // change of -7 give 1.
          const lifted = sets.map(
            ({ load, reps }) => [goal.weight + load, Math.max(1, goal.reps + reps)] as const,
          );
          // The bonus goes to the first set alone, so the two texts differ by a single rep.
          const text = (bonus = 0) =>
            lifted.map(([weight, reps], at) => `${weight}: ${reps + (at === 0 ? bonus : 0)}`).join(', ');
          const [next, better] = [goalAfter(text()), goalAfter(text(1))];
          // Weight decides, and reps count only between equal weights: 145 × 5 ranks above 140 ×
          // 12.
          const compare = (a: typeof goal, b: typeof goal) => a.weight - b.weight || a.reps - b.reps;

          // A goal may exceed the heaviest set just lifted by no more than 10.
          expect(next.weight).toBeLessThanOrEqual(Math.max(...lifted.map(([weight]) => weight)) + 10);
          // One more rep must never lead to a lower goal.
          expect(compare(better, next)).toBeGreaterThanOrEqual(0);
          // With every set at the goal's weight, the goal rises exactly when no set is short:
          // after 145 × 8, sets of 8 8 8 raise it and 8 8 7 don't. At other weights this isn't
          // asked.
          if (sets.every(({ load }) => load === 0)) {
            const isMet = lifted.every(([, reps]) => reps >= goal.reps);
            expect(compare(next, goal) > 0).toBe(isMet);
          }
          // Only the story without the bonus rep goes on to the next round.
          done.push(text());
        }
      },
    ),
    RUNS ? { numRuns: RUNS } : { numRuns: 30, seed: 36 },
  );
});
