import type { GymPrefs, GymPrefsPatch, GymProgramState } from '@brovik/shared';

import { sameRecord } from '@/api/same-record';

/**
 * The program with only what differs from the known ones, such as the backend's last and the one here before: another
 * device may have changed the rest since. To take back what is still being saved is a change too.
 */
export function changedHere(
  program: GymProgramState,
  newest: GymProgramState | undefined,
  ...known: (GymProgramState | undefined)[]
) {
  if (!newest) return program;
  const result = { ...program };
  for (const key of Object.keys({ ...program, ...newest }) as (keyof GymProgramState)[]) {
    if (known.every((one) => one && sameRecord(program[key], one[key])))
      Object.assign(result, { [key]: newest[key] });
  }
  return result;
}

type Entries = Record<string, unknown>;
const isMap = (value: unknown): value is Entries => typeof value === 'object' && value !== null;
const byId = (list: unknown): Entries =>
  Object.fromEntries((list as { id: string }[]).map((item) => [item.id, item]));

function entriesAgain(before: unknown, after: unknown, newest: unknown): unknown {
  if (Array.isArray(after))
    return Object.values(Object(entriesAgain(byId(before), byId(after), byId(newest))));
  if (!isMap(after) || !isMap(before) || !isMap(newest)) return after;
  const kept = Object.entries(newest).filter(([key]) => key in after || !(key in before));
  const changed = Object.entries(after).filter(([key, value]) => !sameRecord(value, before[key]));
  return Object.fromEntries([...kept, ...changed]);
}

/** A change of the preferences for newer ones: of its maps and lists, which are sent whole, only what it changed. */
export const prefsChangedHere = (before: GymPrefs, change: GymPrefsPatch, newest: GymPrefs): GymPrefsPatch =>
  Object.fromEntries(
    (Object.keys(change) as (keyof GymPrefsPatch)[]).map((key) => [
      key,
      entriesAgain(before[key], change[key], newest[key]),
    ]),
  );
