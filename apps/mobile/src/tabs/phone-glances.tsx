// Takes a user's reminders away with the user, also when nobody has looked at the week.
import '@/food/plan/thaw-reminders';

import { useEffect } from 'react';

import { useCardioCard } from '@/live-cards/cardio-card';
import { useFocusCard } from '@/live-cards/focus-card';
import { useGymCard } from '@/live-cards/gym-card';
import { useLiftingCard } from '@/live-cards/lifting-card';
import { useWatchContext } from '@/live-cards/watch-context';
import { endCard } from '@/native/live-cards';
import { Workout } from '@/native/workout';
import { useMorningReminders } from '@/reminders/morning-reminders';

/** The next user's phone and watch show nothing of this one. */
function clear() {
  for (const name of ['lifting', 'cardio', 'focus', 'gym'] as const) void endCard(name);
  Workout.setWatchContext({ gym: {}, focus: { locked: false } });
}

/** Keeps true what the phone and the watch show of the app outside it. */
export default function PhoneGlances() {
  useWatchContext();
  useLiftingCard();
  useCardioCard();
  useFocusCard();
  useGymCard();
  useMorningReminders();
  useEffect(() => clear, []);
  return null;
}
