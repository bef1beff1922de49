/*
 * Decides which tools the home offers for a given session. Each tool is a function from the
 * session to a keyed element or null, and toolsOf runs them in list order and drops the nulls.
 */
import { type Href, router } from 'expo-router';
import type { ReactElement } from 'react';

import { MacButton } from '@/focus/computer-link/mac-button';
import { MacFilmButton } from '@/focus/computer-link/mac-film-button';
import type { FocusSession } from '@/focus/session/use-focus-session';
import { FilmButton, FilmSwitch } from '@/focus/timelapse/film-button';
import { timelapse } from '@/native/timelapse';
import { IconChip, type IconName } from '@/ui';

import { LockForButton } from './lock-for-button';

/** A tool of the home, or null where it has no place now. */
type Tool = (session: FocusSession) => ReactElement | null;

/**
 * Builds a tool that ignores the session and is there in every state. The caption doubles as the
 * key, so two pages can't share one.
 */
const page =
  (icon: IconName, caption: string, href: Href): Tool =>
  () => (
    <IconChip key={caption} icon={icon} label={caption} caption={caption} onPress={() => router.push(href)} />
  );

/**
 * Without a lock state yet, linked is undefined rather than false, so "unknown" stays apart from
 * "not linked". Syncing counts as on until the settings say otherwise.
 */
const computer: Tool = ({ lockState, lockSettings, desktopActive, locked }) => (
  <MacButton
    key="computer"
    linked={lockState ? !!lockState.desktopLinked : undefined}
    online={desktopActive}
    syncs={lockSettings?.syncDesktop ?? true}
    locked={locked}
  />
);

const length: Tool = ({ locked }) => (locked ? null : <LockForButton key="length" />);

/**
 * Unlocked, it is a switch; locked, it is a button only while a manual lock runs unpaused. A lock
 * without manualLock therefore has no film tool.
 */
const film: Tool = ({ locked, manualLock, paused, lockedSince }) => {
  if (!timelapse.isAvailable()) return null;
  if (!locked) return <FilmSwitch key="film" />;
  return manualLock && !paused ? <FilmButton key="film" lockedSince={lockedSince} /> : null;
};

const computerFilm: Tool = ({ lockState, locked, manualLock }) =>
  lockState?.desktopLinked && (!locked || manualLock) ? <MacFilmButton key="computer-film" /> : null;

/** The tools in their order; each feature of the tab has its own line here. */
const TOOLS: Tool[] = [
  page('clock', 'Routines', '/lock/schedules'),
  computer,
  page('alarmZ', 'Alarm', '/lock/alarm'),
  page('chart', 'Activity', '/lock/stats'),
  length,
  film,
  computerFilm,
];

/**
 * Calling the tools instead of rendering them as components reveals the nulls early, so no empty
 * cell reaches a layout.
 */
export const toolsOf = (session: FocusSession) =>
  TOOLS.map((tool) => tool(session)).filter((tool) => tool !== null);
