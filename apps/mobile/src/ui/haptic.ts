import * as Haptics from 'expo-haptics';

import type { Haptic } from './haptic-kinds';

// Feedback never fails an action: a phone without the service stays silent.
const play = (feedback: Promise<void>) => void feedback.catch(() => {});
const impact = (style: Haptics.ImpactFeedbackStyle) => () => play(Haptics.impactAsync(style));
const notify = (type: Haptics.NotificationFeedbackType) => () => play(Haptics.notificationAsync(type));

export const haptic: Haptic = {
  light: impact(Haptics.ImpactFeedbackStyle.Light),
  tick: () => play(Haptics.selectionAsync()),
  medium: impact(Haptics.ImpactFeedbackStyle.Medium),
  soft: impact(Haptics.ImpactFeedbackStyle.Soft),
  rigid: impact(Haptics.ImpactFeedbackStyle.Rigid),
  heavy: impact(Haptics.ImpactFeedbackStyle.Heavy),
  success: notify(Haptics.NotificationFeedbackType.Success),
  warning: notify(Haptics.NotificationFeedbackType.Warning),
  error: notify(Haptics.NotificationFeedbackType.Error),
};

/**
 * Pulses through a press-and-hold of `length` milliseconds, one pulse each `every` milliseconds.
 * Answers the operation that ends it.
 */
export function startHum(length = 1200, every = 110): () => void {
  haptic.soft();
  const pulse = setInterval(haptic.soft, every);
  const end = setTimeout(() => clearInterval(pulse), length);
  return () => {
    clearInterval(pulse);
    clearTimeout(end);
  };
}

/** The feedback of a completed hold. */
export function slam() {
  haptic.heavy();
  setTimeout(haptic.success, 80);
}
