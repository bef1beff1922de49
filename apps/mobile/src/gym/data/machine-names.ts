import {
  buildLastByExercise,
  computePRs,
  exerciseKey,
  type GymPrefs,
  type GymWorkout,
  type LastDone,
  onMachine,
  type PersonalRecord,
} from '@brovik/shared';
import { useMemo } from 'react';

type Names = Pick<GymPrefs, 'machineNames'>;

const savedName = ({ machineNames }: Names, key: string, letter: string) => machineNames[key]?.[letter];

/** What the user calls one of a lift's machines. */
export const machineName = (prefs: Names, key: string, letter: string): string =>
  savedName(prefs, key, letter) || `Machine ${letter}`;

/** The same where little room is. */
export const machineShort = (prefs: Names, key: string, letter: string): string =>
  savedName(prefs, key, letter) || letter;

/** The letters of a lift's machines: those that were named or used, the given one, and always "A". */
export function machinesOf(
  workouts: readonly GymWorkout[],
  { machineNames }: Names,
  key: string,
  letter?: string,
): string[] {
  const used = workouts.flatMap(({ exercises }) =>
    exercises.flatMap(({ name, exerciseId, machine }) =>
      machine && exerciseKey(name, exerciseId) === key ? [machine] : [],
    ),
  );
  const letters = new Set(['A', ...Object.keys(machineNames[key] ?? {}), ...used]);
  if (letter) letters.add(letter);
  return [...letters].sort();
}

/** The letter for one more machine; none after "Z". */
export function nextMachine(letters: readonly string[]): string | undefined {
  const highest = [...letters].sort().at(-1);
  if (!highest || highest >= 'Z') return undefined;
  return String.fromCharCode(highest.charCodeAt(0) + 1);
}

export interface MachineRecords {
  last?: LastDone;
  best?: PersonalRecord;
}

/** A lift's last entry and record on one machine. */
export function machineRecords(workouts: readonly GymWorkout[], key: string, letter: string): MachineRecords {
  const here = onMachine(workouts, key, letter);
  return { last: buildLastByExercise(here).get(key), best: computePRs(here).get(key) };
}

export const useMachineRecords = (
  workouts: readonly GymWorkout[],
  key: string,
  letter?: string,
): MachineRecords | undefined =>
  useMemo(
    () => (letter === undefined ? undefined : machineRecords(workouts, key, letter)),
    [workouts, key, letter],
  );
