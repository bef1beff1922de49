import { openAppSettings } from '@/native/links';
import { haptic, showAlert, showConfirm } from '@/ui';

import type { PlaceOutcome } from './place';

/** Says why a place stays off. */
function explainTurnOn(outcome: PlaceOutcome, gym: boolean) {
  if (outcome === 'ok') return;
  haptic.warning();
  if (outcome === 'noSpot') {
    showAlert(gym ? 'Set your gym first' : 'Set the place first', 'Use where you are now, or search for it.');
  } else if (outcome === 'noApps') {
    showAlert('Pick the apps first', "Choose what to block while you're there.");
  } else {
    showConfirm(
      'Allow location Always',
      'So Brovik notices when you arrive and leave, even with the app closed.',
      { text: 'Open Settings', onPress: openAppSettings },
      'Not now',
    );
  }
}

/** Runs what turns a place on or off, plays how it went, and explains it when it did not. */
export async function turnPlace(gym: boolean, on: boolean, turn: () => Promise<PlaceOutcome>) {
  try {
    const outcome = await turn();
    if (on && outcome === 'ok') haptic.success();
    explainTurnOn(outcome, gym);
    return outcome;
  } catch {
    haptic.warning();
    showAlert("Couldn't watch this place", 'Try again in a moment.');
    return undefined;
  }
}
