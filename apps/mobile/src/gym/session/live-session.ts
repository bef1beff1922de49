import type { CardioPlan, GymSet, MassUnit, WorkoutSpot } from '@brovik/shared';

/**
 * A workout while it is lifted. It is kept on the phone as it stands, so its fields keep their names and forms.
 * Weights and reps are the texts that the user sees and types; they become pounds when the workout is saved.
 */
export type LiveSession = {
  /** The local day on which it was started. */
  date: string;
  title: string;
  /** The program day it was started from. */
  templateId?: string;
  /** Like all times here in milliseconds since the epoch. */
  startedAt: number;
  /** As shown; the members of a superset stand next to each other. */
  exercises: LiveExercise[];
  /** The end that a Finish has told, whether or not its answer came. */
  finishedAt?: number;
  /** The position of the exercise in focus. */
  current: number;
  /** While a rest runs: its end, its full length in seconds and, unless a warm-up set began it, its lift. */
  restEndsAt?: number;
  restTotal?: number;
  restKey?: string;
  savedAt: number;
  notes?: string;
  cardio?: LiveCardio[];
  /** The account's unit when the workout began. */
  unit?: MassUnit;
  /** Where it began. */
  spot?: WorkoutSpot;
};

export type LiveExercise = {
  name: string;
  /** Absent for a lift that isn't in the library. */
  exerciseId?: string;
  /** After a working set. */
  restSec: number;
  plannedReps?: number;
  /** What the planned reps go up from until more weight is due. */
  fromReps?: number;
  /** Why today's weight is lower. */
  planNote?: string;
  /** In which its weights are typed. */
  unit?: MassUnit;
  /** The letter of the machine, for lifts that keep their history by machine. */
  machine?: string;
  /** Shared by the members of a superset. */
  superset?: string;
  /** The lift that this one replaced, as it was planned; it has none itself. */
  swappedFrom?: LiveExercise;
  /** The swap was carried over from the last time this day was done. */
  swappedLastTime?: boolean;
  notes?: string;
  /** Warm-up sets first. */
  sets: LiveSet[];
};

export type LiveSet = {
  weight: string;
  reps: string;
  done: boolean;
  doneAt?: number;
  /** A set without a kind is a working set. */
  kind?: 'warmup' | 'working';
  /** As many reps as possible: the user fills them in. */
  amrap?: boolean;
  targetReps?: number;
  /** The weight that they are asked for with. */
  targetLb?: number;
  /** The value is a suggestion that the user has neither typed nor confirmed. */
  ghostWeight?: boolean;
  ghostReps?: boolean;
  /** The suggested weight is that of an earlier set of today, for want of a past. */
  copied?: boolean;
  /** Last time's set at this place. */
  last?: Pick<GymSet, 'weightLb' | 'reps'>;
  /** What the last conversion of the weight to another unit replaced, and what it wrote. */
  unitWas?: { unit: MassUnit; weight: string; out: string };
};

export type LiveCardio = {
  plan: CardioPlan;
  placement: 'warmup' | 'finisher';
  minutes?: number;
  distanceMi?: number;
  avgHr?: number;
  rounds?: number;
  done?: boolean;
  doneAt?: number;
};

export const isWorkingSet = ({ kind }: Pick<LiveSet, 'kind'>) => kind !== 'warmup';

/** Sets that are still to be done, warm-ups aside. */
export const openSets = ({ sets }: Pick<LiveExercise, 'sets'>) =>
  sets.filter((set) => isWorkingSet(set) && !set.done);
