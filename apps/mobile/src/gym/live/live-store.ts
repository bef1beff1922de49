import type { MassUnit } from '@brovik/shared';
import { AppState } from 'react-native';

import { loadLiveDraft } from '@/gym/data';
import type { LiveCardio, LiveExercise, LiveSession, LiveSet } from '@/gym/session';
import { spotNow } from '@/location/workout-spot';
import { createFor, onAccountChange, sameSession, whenSignedIn } from '@/store';
import { useUnits } from '@/store/units';

import { holdDraft, removeDraft, writeDraft, writeDraftSoon, writeWaitingDraft } from './draft';
import * as exercises from './exercise-changes';
import { inLiftUnits } from './lift-units';
import { alertAfterRest, dropRestAlerts, keepAlertsTrue } from './rest-alerts';
import { keyOf, resumed } from './session-reading';
import { withExercise, withNewSet, withSet, withWarmups } from './set-changes';

const SPOT_LIMIT_MS = 10_000;
/** A rest that would end this soon is over. */
const REST_OVER_MS = 500;

/** Exercises, sets and cardio blocks are named by their places. */
type LiveActions = {
  /** Looks once for the workout that was left open on this device. */
  hydrate: () => Promise<void>;
  start: (session: LiveSession) => void;
  patchSet: (exercise: number, set: number, changes: Partial<LiveSet>) => void;
  addSet: (exercise: number) => void;
  addWarmups: (exercise: number, sets: readonly LiveSet[]) => void;
  removeSet: (exercise: number, set: number) => void;
  /** At the end unless a place is given. */
  addExercises: (added: readonly LiveExercise[], at?: number) => void;
  removeExercise: (exercise: number) => void;
  swapExercise: (exercise: number, next: LiveExercise) => void;
  setMachine: (exercise: number, next: LiveExercise) => void;
  swapBack: (exercise: number) => void;
  linkSuperset: (exercise: number, other: number | LiveExercise) => void;
  unlinkSuperset: (exercise: number) => void;
  reorder: (order: readonly number[]) => void;
  /** Of the whole workout without an exercise. */
  setNote: (exercise: number | undefined, text: string) => void;
  setCurrent: (exercise: number) => void;
  addCardio: (block: LiveCardio) => void;
  patchCardio: (block: number, changes: Partial<LiveCardio>) => void;
  removeCardio: (block: number) => void;
  /** `next` says what comes after the rest; without a lift's key it is a warm-up's. */
  startRest: (seconds: number, next: string, key?: string) => void;
  setRestTime: (exercise: number, seconds: number, next: string) => void;
  addRest: (seconds: number, next: string) => void;
  endRest: () => void;
  /** Before the workout is sent: a later Finish must not tell an earlier end, which would seem outdated. */
  setFinished: (finishedAt: number) => void;
  /** Forgets the workout. */
  discard: () => Promise<void>;
};

type Live = LiveActions & {
  session: LiveSession | null;
  /** Whether a workout is in progress is known. */
  hydrated: boolean;
};

/** The workout in progress. Every change to it goes through here, and is kept on the device. */
export const useLive = createFor<Live>('account', (set, get) => {
  const update = (change: (session: LiveSession) => LiveSession) => {
    const { session } = get();
    if (session) set({ session: { ...change(resumed(session)), savedAt: Date.now() } });
  };
  const onExercise = (place: number, change: (exercise: LiveExercise) => LiveExercise) =>
    update((session) => withExercise(session, place, change));

  /** Lets the running rest end at another time, or now when that has come. */
  const moveRest = (restEndsAt: number, restTotal: number, next: string) => {
    if (restEndsAt - Date.now() <= REST_OVER_MS) return get().endRest();
    update((session) => ({ ...session, restEndsAt, restTotal }));
    alertAfterRest(restEndsAt, next);
  };

  return {
    session: null,
    hydrated: false,

    hydrate: async () => {
      if (get().hydrated) return;
      await Promise.all([useUnits.getState().load(), whenSignedIn()]);
      const still = sameSession();
      // A broken one must not keep the Gym tab closed.
      const draft = await loadLiveDraft().catch(() => null);
      if (!still() || get().hydrated) return;
      set({ hydrated: true, ...(draft && { session: inLiftUnits(draft, useUnits.getState()) }) });
    },

    start: (started) => {
      const units = useUnits.getState();
      const unit: MassUnit = units.unit;
      const session = inLiftUnits({ ...started, unit }, units);
      // The workout that this one replaces may have been resting.
      if (get().session?.restEndsAt !== undefined) void dropRestAlerts();
      set({ session, hydrated: true });
      void writeDraft(session);
      void spotNow(SPOT_LIMIT_MS).then((spot) => {
        const now = get().session;
        if (spot && now?.startedAt === session.startedAt && !now.spot)
          update((running) => ({ ...running, spot }));
      });
    },

    patchSet: (exercise, place, changes) => onExercise(exercise, (old) => withSet(old, place, changes)),
    addSet: (exercise) => onExercise(exercise, withNewSet),
    addWarmups: (exercise, sets) => onExercise(exercise, (old) => withWarmups(old, sets)),
    removeSet: (exercise, place) =>
      onExercise(exercise, (old) => ({ ...old, sets: old.sets.filter((_, at) => at !== place) })),

    addExercises: (added, at) => update((session) => exercises.addExercises(session, added, at)),
    removeExercise: (place) => update((session) => exercises.removeExercise(session, place)),
    swapExercise: (place, next) => update((session) => exercises.swapExercise(session, place, next)),
    setMachine: (place, next) => update((session) => exercises.setMachine(session, place, next)),
    swapBack: (place) => update((session) => exercises.swapBack(session, place)),
    linkSuperset: (place, other) => update((session) => exercises.linkSuperset(session, place, other)),
    unlinkSuperset: (place) => update((session) => exercises.unlinkSuperset(session, place)),
    reorder: (order) => update((session) => exercises.reorder(session, order)),

    setNote: (exercise, notes) =>
      exercise === undefined
        ? update((session) => ({ ...session, notes }))
        : onExercise(exercise, (old) => ({ ...old, notes })),
    setCurrent: (current) => update((session) => ({ ...session, current })),

    addCardio: (block) => update((session) => ({ ...session, cardio: [...(session.cardio ?? []), block] })),
    patchCardio: (place, changes) =>
      update((session) => ({
        ...session,
        cardio: session.cardio?.map((block, at) =>
          at === place
            ? { ...block, ...changes, ...(changes.done && !block.doneAt && { doneAt: Date.now() }) }
            : block,
        ),
      })),
    removeCardio: (place) =>
      update((session) => ({ ...session, cardio: session.cardio?.filter((_, at) => at !== place) })),

    startRest: (seconds, next, restKey) => {
      if (!get().session) return;
      const restEndsAt = Date.now() + seconds * 1000;
      alertAfterRest(restEndsAt, next);
      update((session) => ({ ...session, restEndsAt, restTotal: seconds, restKey }));
    },
    setRestTime: (place, restSec, next) => {
      const { session } = get();
      const lift = session?.exercises[place];
      if (!session || !lift) return;
      const key = keyOf(lift);
      update((now) => ({
        ...now,
        exercises: now.exercises.map((each) => (keyOf(each) === key ? { ...each, restSec } : each)),
      }));
      const { restEndsAt, restTotal = restSec, restKey } = session;
      if (restEndsAt !== undefined && restKey === key)
        moveRest(restEndsAt + (restSec - restTotal) * 1000, restSec, next);
    },
    addRest: (seconds, next) => {
      const { restEndsAt, restTotal = 0 } = get().session ?? {};
      if (restEndsAt !== undefined) moveRest(restEndsAt + seconds * 1000, restTotal + seconds, next);
    },
    endRest: () => {
      update(({ restEndsAt: _end, restTotal: _total, restKey: _key, ...session }) => session);
      void dropRestAlerts();
    },

    setFinished: (finishedAt) => update((session) => ({ ...session, finishedAt })),

    discard: async () => {
      set({ session: null });
      // Not waited for: they may hang on an answer, and the draft of the next workout must not be the one removed.
      void dropRestAlerts();
      await removeDraft();
    },
  };
});

useLive.subscribe(({ session }, { session: before }) => {
  if (!session || session === before) return;
  writeDraftSoon(session);
  keepAlertsTrue(session, before);
});

useUnits.subscribe((units) => {
  const { session } = useLive.getState();
  const changed = session && inLiftUnits(session, units);
  if (changed && changed !== session) useLive.setState({ session: { ...changed, savedAt: Date.now() } });
});

// The app may not come back: what is not written yet is written now.
AppState.addEventListener('change', (state) => {
  if (state !== 'active') writeWaitingDraft();
});

// The next user must neither find this one's workout nor hear of its rest.
onAccountChange(() => {
  holdDraft();
  void dropRestAlerts();
});
