import { openGym } from '@/gym/gym-href';
import { showAlert } from '@/ui';

import { useCardioRun } from './run-store';
import type { CardioRun } from './timeline';

/** Asks before a run that is still going loses its time. `instead` says what would end it. */
export const askToLose = ({ plan }: CardioRun, instead: string, label: string, onLose: () => void) =>
  showAlert(`${plan.name} is still going`, `Log it first, or ${instead} and lose its time.`, [
    { text: 'Back to it', onPress: openGym('/gym/cardio-run') },
    { text: label, style: 'destructive', onPress: onLose },
    { text: 'Cancel', style: 'cancel' },
  ]);

/** Starts a run. Another one that would lose its time is asked about first. */
export function startRun({ plan, block }: CardioRun) {
  const { run: other, begin, play } = useCardioRun.getState();
  const start = () => {
    begin(plan, block);
    play();
  };
  if (other?.startedAt === undefined) start();
  else askToLose(other, 'start this one', `Start ${plan.name}`, start);
}
