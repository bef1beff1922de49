// Takes a user's reminders away with the user, also when nobody has looked at the week.
import '@/food/plan/thaw-reminders';

import { useCardioCard } from '@/live-cards/cardio-card';
import { useFocusCard } from '@/live-cards/focus-card';
import { useGymCard } from '@/live-cards/gym-card';
import { useLiftingCard } from '@/live-cards/lifting-card';
import { useWatchContext } from '@/live-cards/watch-context';
import { useMorningReminders } from '@/reminders/morning-reminders';

/** Keeps true what the phone and the watch show of the app outside it. */
export default function PhoneGlances() {
  useWatchContext();
  useLiftingCard();
  useCardioCard();
  useFocusCard();
  useGymCard();
  useMorningReminders();
  return null;
}
