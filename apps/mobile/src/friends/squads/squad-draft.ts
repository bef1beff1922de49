import type { WeekStats } from '@brovik/shared';

import type { SquadListItem } from './squads-store';

/** Those of the board who aren't the user. */
export const othersOf = (stats: WeekStats | null) =>
  (stats?.entries ?? []).filter(({ user }) => !user.me).map(({ user }) => user);

/** Its members and who was invited. */
export const peopleOf = (squad: SquadListItem | undefined): string[] =>
  squad ? [...squad.members, ...squad.invited] : [];

/** Whom the user ticked, or took the tick from. */
export type Ticks = Readonly<Record<string, boolean>>;

/** Who should be in it: those of now, as far as the user hasn't said otherwise. */
export const pickedFor = (squad: SquadListItem | undefined, ticks: Ticks): string[] =>
  [...new Set([...peopleOf(squad), ...Object.keys(ticks)])].filter((id) => ticks[id] ?? true);

interface Draft {
  /** None for a squad that is still to be made. */
  squad: SquadListItem | undefined;
  name: string;
  /** Who should be in it. */
  picked: readonly string[];
  friendIds: readonly string[];
}

/** What saving a squad as it was edited comes to. */
export function readDraft({ squad, name, picked, friendIds }: Draft) {
  const canManage = squad?.role !== 'member';
  const now = peopleOf(squad);
  const invite = picked.filter((id) => !now.includes(id) && friendIds.includes(id));
  return {
    canManage,
    invite,
    remove: canManage ? now.filter((id) => !picked.includes(id)) : [],
    // Nobody is in a squad alone.
    canSave: name.trim() !== '' && (squad !== undefined || invite.length > 0),
  };
}
