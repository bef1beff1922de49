/*
 * Gathers what is known of a lift's earlier sets into one record for its card. A lift without
 * separate machines takes its records by key; one with machines takes those of a single machine,
 * and also tells of the old one after a change. The past comes from usePast, so the workout in
 * progress doesn't count towards it.
 */
import {
  type Exercise,
  lastMachine,
  localDay,
  type MassUnit,
  machineLift,
  matchExercise,
} from '@brovik/shared';
import { useMemo } from 'react';

import { machineName, machineRecords, machineShort, useGymData, useGymKnown } from '@/gym/data';
import { agoWhen, type LiveExercise, setText } from '@/gym/session';
import { loadText } from '@/store/mass';

import { historyLine, type LiftHistory, machineHistoryLine, topSet } from './lift-lines';
import { keyOf } from './session-reading';
import { usePast } from './use-past';

export interface LiftFacts extends LiftHistory {
  /** Absent for a lift that isn't in the library. */
  lift?: Exercise;
  key: string;
  unit: MassUnit;
  /** Its machine's name, for lifts that have several. */
  machine?: string;
  /** What was lifted before, in a line. */
  history?: string;
  /** When the lift changed machines: what was lifted on the old one. */
  before?: { machine: string; line: string; weight: string };
}

/** Everything a card tells of its lift's past. */
export function useLiftFacts(
  { name, exerciseId, machine: chosen }: Pick<LiveExercise, 'name' | 'exerciseId' | 'machine'>,
  unit: MassUnit,
): LiftFacts {
  const { lifts, records } = usePast();
  const prefs = useGymData((gym) => gym.prefs);
  const isKnown = useGymKnown();
  // Depends on the name, id and machine, not on the exercise object, so typing a weight doesn't
  // work all this out again.
  return useMemo(() => {
    const lift = matchExercise(name, exerciseId);
    const key = keyOf({ name, exerciseId });
    const shared = { lift, key, unit };
    if (!machineLift(lift)) {
      const past = { last: records.last.get(key), best: records.prs.get(key) };
      return { ...shared, ...past, history: historyLine(past, unit, isKnown) };
    }

    const usedLast = lastMachine(lifts, key);
    // The machine chosen now comes first, then the one used last, then A for a lift with no past.
    // With B chosen and A used last, it is B, and A is told of in before.
    const letter = chosen ?? usedLast ?? 'A';
    const past = machineRecords(lifts, key, letter);
    const facts = { ...shared, ...past, machine: machineName(prefs, key, letter) };
    // No change of machine, so there is no before. A history line is added just where this machine
    // has no last time to show.
    if (!usedLast || usedLast === letter)
      return past.last ? facts : { ...facts, history: historyLine(past, unit, isKnown) };

    // From here on the machine differs from the last one, so its own records are read separately.
    // Without a last time or a top set on it, before is left out.
    const { last } = machineRecords(lifts, key, usedLast);
    const top = topSet(last);
    const old = machineShort(prefs, key, usedLast);
    return {
      ...facts,
      history: machineHistoryLine(past, unit, machineShort(prefs, key, letter)),
      ...(last &&
        top && {
          before: {
            machine: old,
            line: `On ${old} ${agoWhen(last.date, localDay())}: ${setText(top, unit)}`,
            weight: loadText(top.weightLb, unit),
          },
        }),
    };
  }, [name, exerciseId, chosen, unit, lifts, records, prefs, isKnown]);
}
