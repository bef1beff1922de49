import type { MassUnit } from '@brovik/shared';

import type { LiveExercise, LiveSession, LiveSet } from '@/gym/session';
import { convertText, fmtMass } from '@/store/mass';
import { liftUnitOf } from '@/store/units';

import { keyOf, loadLb, typedIn } from './session-reading';

type Units = Parameters<typeof liftUnitOf>[0];

/**
 * Converted there and back, a weight reads as it was typed. Only a suggestion is rounded to what plates make: what was
 * lifted was lifted.
 */
function converted(old: LiveSet, from: MassUnit, to: MassUnit): LiveSet {
  const { unitWas, ...set } = old;
  const { weight } = set;
  if (unitWas?.unit === to && unitWas.out === weight) return { ...set, weight: unitWas.weight };
  const load = set.ghostWeight ? 0 : loadLb(old, from);
  const out = load > 0 ? fmtMass(load, to) : convertText(weight, from, to);
  return out === weight ? set : { ...set, weight: out, unitWas: { unit: from, weight, out } };
}

function inItsUnit(exercise: LiveExercise, session: LiveSession, units: Units): LiveExercise {
  const from = typedIn(exercise, session);
  const to = liftUnitOf(units, keyOf(exercise));
  const before = exercise.swappedFrom;
  const swappedFrom = before && inItsUnit(before, session, units);
  if (from === to && swappedFrom === before) return exercise;
  return {
    ...exercise,
    ...(swappedFrom && { swappedFrom }),
    ...(from !== to && { unit: to, sets: exercise.sets.map((set) => converted(set, from, to)) }),
  };
}

/** The session with every weight in its lift's unit; the same record when nothing changes. */
export function inLiftUnits(session: LiveSession, units: Units): LiveSession {
  const exercises = session.exercises.map((exercise) => inItsUnit(exercise, session, units));
  const same = exercises.every((exercise, place) => exercise === session.exercises[place]);
  return same ? session : { ...session, exercises };
}
