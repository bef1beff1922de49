/*
 * Shows the lock that holds as a live card, with its end or its start, and friends or blocked apps
 * beside it. `focusCard` builds the card from the store's lock and a few extra facts. `followLock`
 * first shows it with empty facts, then fills them in as the answers arrive and redraws on changes
 * of the lock. `useFocusCard` starts one follower per `lockKey` and ends the card when there is no
 * key.
 */
import { clockLabel, counted, type LockSettings, type LockState, openRoutineWindow } from '@brovik/shared';
import { useEffect } from 'react';

import { lockApi } from '@/api/lock';
import { squadApi } from '@/api/squad';
import { selectionCount } from '@/focus/modes/mode-apps';
import { endCard, type LiveCard, showCard } from '@/native/live-cards';
import { onForeground } from '@/native/on-foreground';
import { useStore } from '@/store';

/** What is read beside the lock itself. */
export type FocusFacts = {
  friends: readonly { name: string; initials: string }[];
  /** Days in a row. */
  streak?: number;
  /** How many apps the mode blocks. */
  apps: number;
};

type Lock = { settings: LockSettings | null; state: LockState | null };

const LONGEST_COMPACT = 14;
/**
 * A name of up to 14 characters stays whole; a longer one keeps 13 and an ellipsis, so `Deep work
 * hours` becomes `Deep work hou…`.
 */
const compact = (name: string) => (name.length > LONGEST_COMPACT ? `${name.slice(0, 13)}…` : name);

/**
 * The mode of the lock itself goes before the one chosen in the settings.
 */
const modeOf = ({ settings, state }: Lock) => state?.activeModeId ?? settings?.activeModeId ?? undefined;

function friendsLine(friends: FocusFacts['friends']): string {
  // Needs at least one friend, which `focusCard` makes sure of. `Alex Kim` alone gives `Alex is
  // locked in too`; three give `3 friends locked in`.
  const [first, ...others] = friends;
  return others.length === 0
    ? `${first?.name.split(' ')[0]} is locked in too`
    : `${friends.length} friends locked in`;
}

/** The lock that holds. `since` stands for a start that nobody knows. */
export function focusCard(
  lock: Lock,
  { friends, streak = 0, apps }: FocusFacts,
  since: number,
  now: number,
): LiveCard {
  const { settings, state } = lock;
  const isManual = state?.manualLock ?? false;
  const name = settings?.modes.find(({ id }) => id === modeOf(lock))?.name ?? 'Focus';
  // A manual lock is not bound to a routine, so no window is looked up for it.
  const routine =
    state?.activeModeId && !isManual
      ? openRoutineWindow(settings, state.activeModeId, state.scheduleSnoozeIds, new Date(now))
      : undefined;
  // The lock's own times win, then the routine's window; `since` is the last resort for the start.
  // An end that is missing or already past turns the countdown into a count up from the start,
  // with the streak if there is one.
  const startedAt = state?.lockedSince ? Date.parse(state.lockedSince) : (routine?.start ?? since);
  const endsAt = state?.endsAt ? Date.parse(state.endsAt) : routine?.end;
  return {
    kind: 'focus',
    title: `Locked in · ${name}`,
    url: '/lock',
    ...(endsAt !== undefined && endsAt > now
      ? { endsAt, progressFrom: startedAt, bigUnit: 'left', badge: `ends ${clockLabel(endsAt)}` }
      : { startedAt, ...(streak > 0 && { streakDays: streak }) }),
    ...(friends.length > 0
      ? { friends: friends.slice(0, 3).map(({ initials }) => initials), friendsText: friendsLine(friends) }
      : apps > 0 && { sideTop: 'Blocked', sideStrong: counted(apps, 'app') }),
    ...(isManual && settings?.tagId && { lineMuted: 'Tap your Block to end it' }),
    compactLabel: compact(name),
    expandedKey: name,
  };
}

/** Tells one lock from the next; nothing while none holds. */
export const lockKey = (state: LockState | null): string | undefined =>
  state?.manualLock || (state?.scheduledOn && state.shouldLock)
    ? `${state.lockedSince ?? 'schedule'}|${state.activeModeId ?? ''}`
    : undefined;

/** Keeps the card of the lock true for as long as it holds. Answers how to stop that. */
function followLock(): () => void {
  const since = Date.now();
  // Goes false on stop. Answers that arrive after that neither show the card nor add
  // subscriptions.
  let current = true;
  let facts: FocusFacts = { friends: [], apps: 0 };
  const lock = (): Lock => {
    const { lockSettings: settings, lockState: state } = useStore.getState();
    return { settings, state };
  };
  const show = () => {
    if (current) showCard('focus', focusCard(lock(), facts, since, Date.now()));
  };
  // A failed request counts as no friends, so the card falls back to the number of blocked apps.
  const readFriends = async () => {
    const friends = await squadApi.lockedNow().then(
      (answer) => answer.friends,
      () => [],
    );
    facts = { ...facts, friends };
    show();
  };
  const stops: (() => void)[] = [];

  async function begin() {
    const modeId = modeOf(lock());
    const options = await lockApi.modeOptions().catch(() => undefined);
    if (!current) return;
    // Only an explicit false suppresses the card; failed or absent options let it show. Nothing is
    // subscribed in that case, so this lock stays without a card.
    if (modeId && options?.options[modeId]?.liveActivity === false) return void endCard('focus');
    show();
    // Nothing is awaited between the check of `current` and this push, so a stop that comes later
    // finds both subscriptions in the list.
    stops.push(
      useStore.subscribe(({ lockState }, before) => lockState !== before.lockState && show()),
      onForeground(readFriends),
    );
    // The card is already up by now. A failed streak stays undefined and counts as 0 in
    // `focusCard`.
    const [streak, apps] = await Promise.all([
      lockApi.stats('month').then(
        ({ streakDays }) => streakDays,
        () => undefined,
      ),
      modeId ? selectionCount(modeId) : 0,
    ]);
    facts = { ...facts, streak, apps };
    // Also puts the new streak and apps on the card, as it ends with `show`.
    await readFriends();
  }
  void begin();
  return () => {
    current = false;
    for (const stop of stops) stop();
  };
}

export function useFocusCard() {
  // The key is a string, so a new end time for the same lock keeps the follower, whose own
  // subscription redraws the card. Another start or mode replaces it.
  const key = useStore(({ lockState }) => lockKey(lockState));
  useEffect(() => {
    if (key !== undefined) return followLock();
    void endCard('focus');
  }, [key]);
}
