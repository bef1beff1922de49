/*
 * A scrolling row of chips that picks whose activity is shown: pinned squads, then "All friends",
 * then the other squads, and last a chip that makes a new one. A first press selects a squad, and
 * a press on the selected one opens it for editing.
 */
import { router } from 'expo-router';

import { Chip, Chips, haptic } from '@/ui';

import { squadHref } from '../squad-href';
import { type SquadListItem, squadActions } from './squads-store';

/**
 * Without an id the sheet starts a new squad.
 */
const edit = (params?: { id: string }) => router.push(squadHref('/squad/squad-edit', params));

interface SquadChipsProps {
  /** The pinned one first. */
  squads: readonly SquadListItem[];
  /**
   * None means that "All friends" is on.
   */
  selected?: SquadListItem;
}

/** Whose activity the tab shows. */
export function SquadChips({ squads, selected }: SquadChipsProps) {
  const chip = (squad: SquadListItem) => {
    const { id, name } = squad;
    const on = id === selected?.id;
    return (
      <Chip
        key={id}
        label={name}
        on={on}
        aria-label={on ? `${name}, showing. Tap to edit this squad` : `Show ${name}`}
        onPress={() => (on ? edit({ id }) : squadActions.select(id))}
        onLongPress={() => {
          // A long press edits at once, whether or not the squad is selected.
          haptic.medium();
          edit({ id });
        }}
      />
    );
  };
  return (
    <Chips scroll>
      {squads.filter(({ pinned }) => pinned).map(chip)}
      <Chip key="all" label="All friends" on={!selected} onPress={() => squadActions.select(null)} />
      {squads.filter(({ pinned }) => !pinned).map(chip)}
      <Chip key="new" icon="plus" label="Squad" aria-label="New squad" onPress={() => edit()} />
    </Chips>
  );
}
