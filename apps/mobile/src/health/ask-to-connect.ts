import { haptic, showAlert } from '@/ui';

import { askHeartRate, healthAvailable, healthConnectedHere } from './access';
import { connectHealth, type HealthConnection } from './connect';
import { showHealthAsk } from './health-ask';

const broken: HealthConnection = { ok: false, error: 'Something went wrong.' };

/** Without a connection Health is connected all the same: its workouts come in when the app is next opened. */
export const tryToConnect = (): Promise<HealthConnection> =>
  connectHealth().catch(async () => ((await healthConnectedHere()) ? { ok: true, imported: 0 } : broken));

/** Explains what the system will ask, then connects Health. Answers how many workouts came in; a failure it tells itself. */
export async function askToConnect(): Promise<number | undefined> {
  await showHealthAsk('connect');
  const answer = await tryToConnect();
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
