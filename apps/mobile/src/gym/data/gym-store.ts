import {
  DEFAULT_FEATURES,
  type Features,
  type GymPrefs,
  type GymPrefsPatch,
  GymPrefsSchema,
  type GymProgramState,
  type GymSummary,
  type GymWorkout,
  newestFirst,
  type V2Answers,
} from '@brovik/shared';

import { sameRecord } from '@/api/same-record';
import { copyFor, createFor, onAccountChange, sameSession, whenSignedIn } from '@/store';
import { makeExchange } from '@/store/exchange';
import { makeUntold } from '@/store/untold';
import { showFailure } from '@/ui';

import { changedHere, prefsChangedHere } from './changed-here';
import { gymApi } from './gym-api';

type GymData = {
  /** Lifting and cardio, newest first. */
  workouts: GymWorkout[];
  /** As last read. Until then nobody knows whether there is a program, and a new one could take the place of one. */
  summary?: GymSummary;
  program?: GymProgramState;
  prefs: GymPrefs;
  sex: 'female' | 'male';
  trainDays?: V2Answers['trainDays'];
  age?: V2Answers['age'];
  features: Features;
  /** A first refresh has ended, with or without success. */
  loaded: boolean;
  /** The last refresh failed, or the program and the preferences were never read. */
  error: boolean;

  refresh: () => Promise<void>;
  /** Takes up what an earlier run of the app couldn't tell the backend. */
  sendUntold: () => Promise<void>;
  /** Changes here at once and at the backend afterwards; neither ever fails. */
  setProgram: (program: GymProgramState) => Promise<void>;
  setPrefs: (change: GymPrefsPatch) => Promise<void>;
  /** After a workout was saved or removed at the backend. */
  upsertLocal: (workout: GymWorkout) => void;
  removeLocal: (id: string) => void;
};

/** What was last read, for a start of the app where there is no signal: a gym's cellar. */
type Kept = Pick<GymData, 'workouts' | 'program' | 'prefs' | 'sex' | 'trainDays' | 'age' | 'features'>;
const kept = copyFor<Kept>('brovik.gymData');
const MOST_KEPT = 250;
const PATIENCE_MS = 2000;

/** The refresh under way, and what became of single workouts since it began. */
let refreshing: Promise<void> | undefined;
const changedMeanwhile = new Map<string, GymWorkout | undefined>();
let told: GymSummary | undefined;
/** The workouts were read, now or in an earlier run. A program without them would stand there as if none were done. */
let hasWorkouts = false;
onAccountChange(() => {
  refreshing = undefined;
  told = undefined;
  hasWorkouts = false;
  changedMeanwhile.clear();
});

/** A list with some workouts put in place of what it has of them, or taken out. */
const withChanges = (workouts: readonly GymWorkout[], changes: ReadonlyMap<string, GymWorkout | undefined>) =>
  newestFirst([
    ...[...changes.values()].filter((workout) => workout !== undefined),
    ...workouts.filter(({ id }) => !changes.has(id)),
  ]);

type Records = Pick<GymData, 'program' | 'prefs'>;
/** What the user changed, and from what. */
type Change =
  { program: GymProgramState; before?: GymProgramState } | { prefs: GymPrefsPatch; before: GymPrefs };

const NO_PREFS = GymPrefsSchema.parse({});

export const useGymData = createFor<GymData>('account', (set, get) => {
  /** Records that say the same as before stay, so that nothing is worked out again for them. */
  const take = (records: Partial<GymData>) =>
    set((held) => {
      const news = Object.entries(records).filter(
        ([key, value]) => !sameRecord(value, held[key as keyof GymData]),
      );
      return Object.fromEntries(news);
    });

  const exchange = makeExchange((summary: GymSummary) => {
    told = summary;
    if (hasWorkouts) take(toldRecords(summary));
  });

  /** Changed from what the backend holds then: another device may have changed the rest. */
  const untold = makeUntold<Change>(
    'brovik.gymChanges',
    (change) =>
      exchange.change(async () => {
        const summary = await gymApi.summary();
        if ('program' in change) {
          const program = changedHere(change.program, summary.program, change.before);
          return { ...summary, program: await gymApi.putProgram(program) };
        }
        const prefs = prefsChangedHere(change.before, change.prefs, summary.prefs ?? NO_PREFS);
        return { ...summary, prefs: await gymApi.putPrefs(prefs) };
      }),
    (error) => {
      void get().refresh();
      showFailure("Couldn't save your change", error);
    },
  );

  const withUntold = (records: Records) =>
    untold
      .left()
      .reduce<Records>(
        ({ program, prefs }, change) =>
          'program' in change
            ? { prefs, program: changedHere(change.program, program, change.before) }
            : { program, prefs: { ...prefs, ...prefsChangedHere(change.before, change.prefs, prefs) } },
        records,
      );

  const toldRecords = (summary: GymSummary) => ({
    summary,
    ...withUntold({ program: summary.program, prefs: summary.prefs ?? NO_PREFS }),
  });

  const beginWithKept = () =>
    kept.showUnless(
      () => get().loaded,
      (records) => {
        hasWorkouts = true;
        const { program, prefs } = records;
        // It was kept only once the summary had been read.
        set({ ...records, ...toldRecords({ program, prefs }), loaded: true, error: true });
      },
    );

  async function load() {
    const still = sameSession();
    changedMeanwhile.clear();
    await untold.load();
    const patience = setTimeout(beginWithKept, PATIENCE_MS);
    try {
      const [workouts, answers, features] = await Promise.all([
        gymApi.workouts(),
        gymApi.answers(),
        gymApi.features(),
        exchange.read(gymApi.summary).catch(() => {}),
      ]);
      if (!still()) return;
      hasWorkouts = true;
      take({
        ...(told && toldRecords(told)),
        workouts: withChanges(workouts, changedMeanwhile),
        sex: answers.sex === 'female' ? 'female' : 'male',
        trainDays: answers.trainDays,
        age: answers.age,
        features,
        loaded: true,
        error: !told,
      });
    } catch {
      await beginWithKept();
      if (still()) set({ loaded: true, error: true });
    } finally {
      clearTimeout(patience);
    }
  }

  const change = (id: string, workout?: GymWorkout) => {
    changedMeanwhile.set(id, workout);
    set({ workouts: withChanges(get().workouts, new Map([[id, workout]])) });
  };

  return {
    workouts: [],
    prefs: NO_PREFS,
    sex: 'male',
    features: DEFAULT_FEATURES,
    loaded: false,
    error: false,

    refresh: () => {
      if (refreshing) return refreshing;
      // A screen that the app opens with may ask before the session is settled, which then forgets that it did.
      const mine: Promise<void> = whenSignedIn()
        .then((isSignedIn) => {
          refreshing ??= mine;
          if (refreshing !== mine) return refreshing;
          return isSignedIn ? load() : set({ loaded: true, error: true });
        })
        .finally(() => {
          if (refreshing === mine) refreshing = undefined;
        });
      refreshing = mine;
      return mine;
    },
    sendUntold: untold.load,
    setProgram: (program) => {
      const { program: before } = get();
      set({ program });
      return untold.add({ program, before });
    },
    setPrefs: (prefs) => {
      const { prefs: before } = get();
      set({ prefs: { ...before, ...prefs } });
      return untold.add({ prefs, before });
    },
    upsertLocal: (workout) => change(workout.id, workout),
    removeLocal: (id) => change(id),
  };
});

// What changes here first, such as a workout just saved, is kept too: no later answer brings it as news.
useGymData.subscribe((now, before) => {
  const { workouts, program, prefs, sex, trainDays, age, features, summary } = now;
  const records: Kept = { workouts, program, prefs, sex, trainDays, age, features };
  const isNews =
    !before.summary || Object.entries(records).some(([key, value]) => value !== before[key as keyof Kept]);
  if (summary && isNews) void kept.write({ ...records, workouts: workouts.slice(0, MOST_KEPT) });
});
