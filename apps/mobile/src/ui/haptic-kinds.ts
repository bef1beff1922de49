/**
 * What a screen plays when: `light` on a press, `tick` on a change of selection or of a stepped value,
 * `success` and `warning` with the outcome; the others mark special moments.
 */
export type HapticKind =
  'light' | 'tick' | 'medium' | 'soft' | 'rigid' | 'heavy' | 'success' | 'warning' | 'error';

export type Haptic = Readonly<Record<HapticKind, () => void>>;
