import { openGym } from '@/gym/gym-href';
import { showAlert } from '@/ui';

import { useCardioRun } from './run-store';
import type { CardioRun } from './timeline';

/** Starts a run. Another one that would lose its time is asked about first. */
export function startRun({ plan, block }: CardioRun) {
  const { run: other, begin, play } = useCardioRun.getState();
  const start = () => {
    begin(plan, block);
    play();
  };
  if (other?.startedAt === undefined) return start();
  showAlert(`${other.plan.name} is still going`, 'Log it first, or start this one and lose its time.', [
    { text: 'Back to it', onPress: openGym('/gym/cardio-run') },
    { text: `Start ${plan.name}`, style: 'destructive', onPress: start },
    { text: 'Cancel', style: 'cancel' },
  ]);
}
