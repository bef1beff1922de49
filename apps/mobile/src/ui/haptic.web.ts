import type { Haptic } from './haptic-kinds';

// A computer has nothing to feel, and expo-haptics would make a phone's browser buzz.
const silent = () => {};

export const haptic: Haptic = {
  light: silent,
  tick: silent,
  medium: silent,
  soft: silent,
  rigid: silent,
  heavy: silent,
  success: silent,
  warning: silent,
  error: silent,
};

export const startHum = (_length?: number, _every?: number) => silent;

export const slam = silent;
