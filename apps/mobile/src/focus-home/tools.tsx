/*
 * Builds the row of tools on the Focus home from the running session. Each tool is a function that
 * answers an element or null, and `toolsOf` calls them in list order and drops the nulls. Every
 * element has its own key, since they end up in one array.
 */
import { router } from 'expo-router';
import type { ReactElement } from 'react';

import { MacButton } from '@/computer-link/mac-button';
import { MacFilmButton } from '@/computer-link/mac-film-button';
import type { FocusSession } from '@/focus-session/use-focus-session';

import { IconChip } from './icon-chip';
import { LockForButton } from './lock-for-button';

/** A tool of the home, or null where it has no place now. */
type Tool = (session: FocusSession) => ReactElement | null;

const routines: Tool = () => (
  <IconChip
    key="routines"
    icon="clock"
    label="Routines"
    caption="Routines"
    onPress={() => router.push('/lock/schedules')}
  />
);

/**
 * Until the records are loaded the computer counts as syncing but not as linked.
 */
const computer: Tool = ({ lockState, lockSettings, desktopActive, locked }) => (
  <MacButton
    key="computer"
    linked={!!lockState?.desktopLinked}
    online={desktopActive}
    syncs={lockSettings?.syncDesktop ?? true}
    locked={locked}
  />
);

const alarm: Tool = () => (
  <IconChip
    key="alarm"
    icon="alarmZ"
    label="Alarm"
    caption="Alarm"
    onPress={() => router.push('/lock/alarm')}
  />
);

const activity: Tool = () => (
  <IconChip
    key="activity"
    icon="chart"
    label="Activity"
    caption="Activity"
    onPress={() => router.push('/lock/stats')}
  />
);

/**
 * The length is chosen before a lock, so it has no place during one.
 */
const length: Tool = ({ locked }) => (locked ? null : <LockForButton key="length" />);

/**
 * Needs a linked computer, and is hidden while a routine holds the lock.
 */
const computerFilm: Tool = ({ lockState, locked, manualLock }) =>
  lockState?.desktopLinked && (!locked || manualLock) ? <MacFilmButton key="computer-film" /> : null;

/** The tools in their order; each feature of the tab has its own line here. */
const TOOLS: Tool[] = [routines, computer, alarm, activity, length, computerFilm];

/**
 * The tools are called, not rendered as components: a component's element is never null, so the
 * filter couldn't tell that it shows nothing.
 */
export const toolsOf = (session: FocusSession) =>
  TOOLS.map((tool) => tool(session)).filter((tool) => tool !== null);
