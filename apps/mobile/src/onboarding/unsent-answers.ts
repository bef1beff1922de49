import { whenSignedIn } from '@/store';
import { unsentAnswers } from '@/store/onboarding-flag';

import { useOnboarding } from './onboarding-store';

/** Sends the answers of a finished onboarding that have not reached the account yet; tells whether it has some now. */
export async function sendUnsentAnswers(): Promise<boolean> {
  if (!(await whenSignedIn()) || !(await unsentAnswers.read())) return false;
  const { load, sync } = useOnboarding.getState();
  await load();
  const isTold = await sync();
  if (isTold) await unsentAnswers.remove();
  return isTold;
}
