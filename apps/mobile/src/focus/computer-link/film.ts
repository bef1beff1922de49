/*
 * Pairs each of the four screen and camera combinations with its labels, and finds the short label
 * for a stored choice.
 */
import type { LockSettings } from '@brovik/shared';

type Film = LockSettings['macTimelapse'];

/** What a computer can film during a lock-in. */
export const FILMS = [
  { label: 'Screen and you', value: 'Screen + You', film: { screen: true, camera: true } },
  { label: 'Screen only', value: 'Screen', film: { screen: true, camera: false } },
  { label: 'You only (camera)', value: 'You', film: { screen: false, camera: true } },
  { label: 'Off', value: 'Off', film: { screen: false, camera: false } },
] as const;

/**
 * Missing flags count as false: undefined gives "Off", and a film with only camera true gives
 * "You".
 */
export const macFilmValue = (film: Film) =>
  FILMS.find(({ film: { screen, camera } }) => screen === !!film?.screen && camera === !!film?.camera)
    ?.value ?? 'Off';
