import { whenSignedIn } from '@/store';
import { unsentAnswers } from '@/store/onboarding-flag';

import { useOnboarding } from './onboarding-store';

/** Sends the answers of a finished onboarding that have not reached the account yet. */
export async function sendUnsentAnswers() {
  if (!(await whenSignedIn()) || !(await unsentAnswers.read())) return;
  const { load, sync } = useOnboarding.getState();
  await load();
  if (await sync()) await unsentAnswers.remove();
}
