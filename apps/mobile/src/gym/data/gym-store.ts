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

import { ApiError, isRefusal } from '@/api/req';
import { sameRecord } from '@/api/same-record';
import { copyFor, createFor, onAccountChange, sameSession, whenSignedIn } from '@/store';
import { makeExchange } from '@/store/exchange';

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
onAccountChange(() => {
  refreshing = undefined;
  changedMeanwhile.clear();
});

/** A list with some workouts put in place of what it has of them, or taken out. */
const withChanges = (workouts: readonly GymWorkout[], changes: ReadonlyMap<string, GymWorkout | undefined>) =>
  newestFirst([
    ...[...changes.values()].filter((workout) => workout !== undefined),
    ...workouts.filter(({ id }) => !changes.has(id)),
  ]);

/** What was changed here without a signal, as in a gym's cellar. It is done again once the backend has told the newest. */
let untold: { what: readonly string[]; again: () => void }[] = [];
let nextTry: ReturnType<typeof setTimeout> | undefined;
const TRY_AGAIN_MS = 5000;
function forgetUntold() {
  untold = [];
  clearTimeout(nextTry);
}
onAccountChange(forgetUntold);

export const useGymData = createFor<GymData>('account', (set, get) => {
  const programs = makeExchange((program: GymProgramState, isNewest) => {
    if (isNewest) set(({ summary }) => ({ program, ...(summary && { summary: { ...summary, program } }) }));
  });
  const allPrefs = makeExchange((prefs: GymPrefs, isNewest) => isNewest && set({ prefs }));

  /** Records that say the same as before stay, so that nothing is worked out again for them. */
  const take = (records: Partial<GymData>) =>
    set((held) => {
      const news = Object.entries(records).filter(
        ([key, value]) => !sameRecord(value, held[key as keyof GymData]),
      );
      return Object.fromEntries(news);
    });

  /** Without `summary`: nothing that the backend holds is written over from what may be old. */
  const beginWithKept = () =>
    kept.showUnless(
      () => get().loaded,
      (records) => set({ ...records, loaded: true, error: true }),
    );

  function tellAgain() {
    const changes = untold;
    forgetUntold();
    for (const { again } of changes) again();
  }

  function tryLater() {
    clearTimeout(nextTry);
    nextTry = setTimeout(async () => {
      await get().refresh();
      if (untold.length > 0) tryLater();
    }, TRY_AGAIN_MS);
  }

  /** Never fails: what the backend refuses stays here until it is read again, and what it can't be told is told later. */
  async function tell(what: readonly string[], write: Promise<unknown> | undefined, again: () => void) {
    const still = sameSession();
    try {
      await write;
      if (write) {
        // It held the earlier ones, too.
        untold = untold.filter((one) => !one.what.some((name) => what.includes(name)));
        return;
      }
    } catch (error) {
      if (!still() || !(error instanceof ApiError) || isRefusal(error)) return;
    }
    untold.push({ what, again });
    tryLater();
  }

  async function load() {
    const still = sameSession();
    const isProgramNew = programs.beginRead();
    const arePrefsNew = allPrefs.beginRead();
    changedMeanwhile.clear();
    const patience = setTimeout(beginWithKept, PATIENCE_MS);
    try {
      const [workouts, summary, answers, features] = await Promise.all([
        gymApi.workouts(),
        gymApi.summary().catch(() => undefined),
        gymApi.answers(),
        gymApi.features(),
      ]);
      if (!still()) return;
      take({
        workouts: withChanges(workouts, changedMeanwhile),
        ...(summary && { summary }),
        ...(summary?.program && isProgramNew() && { program: summary.program }),
        ...(summary?.prefs && arePrefsNew() && { prefs: summary.prefs }),
        sex: answers.sex === 'female' ? 'female' : 'male',
        trainDays: answers.trainDays,
        age: answers.age,
        features,
        loaded: true,
        error: !summary && !get().summary,
      });
      if (summary) tellAgain();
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
    prefs: GymPrefsSchema.parse({}),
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
    setProgram: (program) => {
      const { program: before, summary } = get();
      set({ program });
      const save = async () => {
        const newest = await gymApi.summary().catch((error) => {
          // A later change, which holds this one too, may be saved by now.
          if (!summary || get().program !== program) throw error;
          return summary;
        });
        // Of a kept program nobody knows what was changed here.
        if (!summary && before && newest.program?.updatedAt !== before.updatedAt)
          throw new Error('The program was changed elsewhere.');
        return gymApi.putProgram(changedHere(program, newest.program, before, summary?.program));
      };
      return tell(['program'], programs.change(save), () => {
        void get().setProgram(changedHere(program, get().program, before));
      });
    },
    setPrefs: (patch) => {
      const { prefs: before, summary } = get();
      set({ prefs: { ...before, ...patch } });
      // Lists and maps are sent whole: made from nothing, they would take the place of ones that were never read.
      const sent = summary && allPrefs.change(() => gymApi.putPrefs(patch));
      return tell(Object.keys(patch), sent, () => {
        void get().setPrefs(prefsChangedHere(before, patch, get().prefs));
      });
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
