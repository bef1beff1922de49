import type { GymPrefs, GymPrefsPatch, GymProgramState } from '@brovik/shared';

import { sameRecord } from '@/api/same-record';

/** The program with only what differs from the one before: another device may have changed the rest since. */
export function changedHere(
  program: GymProgramState,
  newest: GymProgramState | undefined,
  before: GymProgramState | undefined,
) {
  if (!newest || !before) return program;
  const result = { ...program };
  for (const key of Object.keys({ ...program, ...newest }) as (keyof GymProgramState)[]) {
    if (sameRecord(program[key], before[key])) Object.assign(result, { [key]: newest[key] });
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
