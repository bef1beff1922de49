import { haptic, showAlert } from '@/ui';

import { askHeartRate, healthAvailable } from './access';
import { connectHealth, type HealthConnection } from './connect';
import { showHealthAsk } from './health-ask';

const broken: HealthConnection = { ok: false, error: 'Something went wrong.' };

/** Explains what the system will ask, then connects Health. Answers how many workouts came in; a failure it tells itself. */
export async function askToConnect(): Promise<number | undefined> {
  await showHealthAsk('connect');
  const answer = await connectHealth().catch(() => broken);
  if (answer.ok) {
    haptic.success();
    return answer.imported;
  }
  haptic.warning();
  showAlert("Couldn't connect Apple Health", answer.error || 'Try again in a moment.');
  return undefined;
}

/** Explains the system's question for the heart rate, then puts it. Answers whether it was put. */
export async function askHeartRateWithPrompt(): Promise<boolean> {
  if (!healthAvailable()) return false;
  await showHealthAsk('heartRate');
  return askHeartRate();
}
