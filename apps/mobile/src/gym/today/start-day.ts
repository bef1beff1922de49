/*
 * Puts a session built from a program day into the live store, at once if no done sets would be
 * lost and otherwise only after a confirmation.
 */
import { localDay, type WorkoutTemplate } from '@brovik/shared';

import { haptic, showAlert } from '@/ui';

import { gymLifts, gymRecords, useGymData } from '../data';
import { openGym } from '../gym-href';
import { useLive } from '../live/live-store';
import { doneSets } from '../live/session-reading';
import { sessionFromTemplate } from '../session';

/** Begins a program day, then calls `open`. A workout that would lose its sets is asked about first. */
export function startDay(day: WorkoutTemplate, open: () => void) {
  const begin = () => {
    haptic.success();
    // Read when the session begins, not when startDay is called, since the alert may stay open in
    // between.
    const { prefs } = useGymData.getState();
    useLive.getState().start(sessionFromTemplate(day, gymLifts(), gymRecords().last, prefs, localDay()));
    open();
  };
  const { session } = useLive.getState();
  if (!session || doneSets(session) === 0) return begin();
  // Only the destructive button runs begin and with it open. "Back to it" navigates by itself, and
  // Cancel leaves everything as it was.
  showAlert(`${session.title} is still going`, 'Finish it first, or start this one and lose its sets.', [
    { text: 'Back to it', onPress: openGym('/gym/live') },
    { text: `Start ${day.name}`, style: 'destructive', onPress: begin },
    { text: 'Cancel', style: 'cancel' },
  ]);
}
