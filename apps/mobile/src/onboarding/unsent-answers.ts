import { useStore, whenSignedIn } from '@/store';
import { unsentAnswers } from '@/store/onboarding-flag';

import { useOnboarding } from './onboarding-store';

/** Sends the answers of a finished onboarding that have not reached the account yet: Food and Gym then follow its plan. */
export async function sendUnsentAnswers(): Promise<void> {
  if (!(await whenSignedIn()) || !(await unsentAnswers.read())) return;
  const { load, sync } = useOnboarding.getState();
  await load();
  if (!(await sync())) return;
  await unsentAnswers.remove();
  // The day was read when the account was made, before it knew the targets.
  void useStore.getState().refreshNutrition();
  void readGym();
}

/** Kept on the device, its first workout starts where there is no signal, too. */
async function readGym() {
  const { useGymData } = await import('@/gym/data');
  const { refresh } = useGymData.getState();
  // One that is under way may have read the gym before.
  await refresh();
  await refresh();
}
