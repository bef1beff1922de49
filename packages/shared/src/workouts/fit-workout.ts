import { clamp } from '../numbers';
import { CARDIO_LIMITS, type CardioBlock } from './cardio-records';
import { EXERCISE_HR, type GymWorkoutInput, MAX_CARDIO_BLOCKS, MAX_EXERCISE_SEC } from './workout-records';

// The backend refuses a workout whole for one number out of bounds. These keep what can be kept.

const within = (value: number | undefined, min: number, max: number): number | undefined =>
  value !== undefined && min <= value && value <= max ? value : undefined;

function heartRateIn({ min, max }: { min: number; max: number }, avgHr: number | undefined) {
  const heartRate = within(avgHr && Math.round(avgHr), min, max);
  return heartRate !== undefined && { avgHr: heartRate };
}

/** Cardio with its times held to the bounds, and without a distance or heart rate that can't be. */
export function fitCardioBlock({ distanceMi, avgHr, rounds, ...block }: CardioBlock): CardioBlock {
  const distance = within(distanceMi, 0, CARDIO_LIMITS.distanceMi);
  return {
    ...block,
    minutes: clamp(block.minutes, 0, CARDIO_LIMITS.minutes),
    ...(distance !== undefined && { distanceMi: distance }),
    ...heartRateIn({ min: CARDIO_LIMITS.minHr, max: CARDIO_LIMITS.maxHr }, avgHr),
    ...(rounds !== undefined && { rounds: clamp(rounds, 0, CARDIO_LIMITS.rounds) }),
  };
}

export function fitWorkout(workout: GymWorkoutInput): GymWorkoutInput {
  const { exercises, cardio } = workout;
  return {
    ...workout,
    exercises: exercises.map(({ avgHr, ...log }) => ({
      ...log,
      sets: log.sets.map((set) => ({
        ...set,
        weightLb: Math.max(0, set.weightLb),
        reps: clamp(Math.round(set.reps), 0, Number.MAX_SAFE_INTEGER),
      })),
      ...heartRateIn(EXERCISE_HR, avgHr),
      ...(log.durationSec !== undefined && { durationSec: clamp(log.durationSec, 0, MAX_EXERCISE_SEC) }),
    })),
    ...(cardio && { cardio: cardio.slice(0, MAX_CARDIO_BLOCKS).map(fitCardioBlock) }),
  };
}
