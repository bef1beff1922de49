/*
 * Shows the current cooking step, its countdown and the step to follow as a live card. `cookCard`
 * derives the card from the steps and a position in them, and `useCookCard` shows or ends it. No
 * timer runs here: the card is worked out anew when one of the hook's inputs changes.
 */
import { counted, type ScheduledPrepStep } from '@brovik/shared';
import { useEffect } from 'react';

import { type CookRun, stepMs, stillRunning } from '@/food/recipes/cook/cook-run';
import { equipmentName, equipmentWord } from '@/food/recipes/cook/cook-texts';
import { endCard, type LiveCard, showCard } from '@/native/live-cards';

const midSentence = (text: string) => text.charAt(0).toLowerCase() + text.slice(1);

type Position = Pick<CookRun, 'index' | 'stepStartedAt' | 'running'>;

/** The step that is cooked now and what comes after it. */
export function cookCard(
  steps: readonly ScheduledPrepStep[],
  servings: number,
  { index, stepStartedAt, running }: Position,
  now: number,
): LiveCard | undefined {
  // Past the last step all three are undefined, and there is no card.
  const [step, next, after] = steps.slice(index, index + 3);
  if (!step) return undefined;
  const endsAt = stepStartedAt + stepMs(step);
  const place = `Step ${index + 1}`;
  // The step's own time comes first. A step begun at 0 that takes 60 s counts down at 30 s; at 70
  // s the first entry of `stillRunning` takes over, and without one the card shows the step's
  // number. Only the step's own time brings a start for the progress.
  const timed =
    endsAt > now
      ? { equipment: step.equipment, endsAt, progressFrom: stepStartedAt }
      : stillRunning(running, now)[0];
  return {
    kind: 'cook',
    title: `${step.recipeName} · step ${index + 1} of ${steps.length}`,
    url: '/fuel/cook',
    ...(timed
      ? {
          endsAt: timed.endsAt,
          bigUnit: equipmentWord(timed.equipment),
          ...('progressFrom' in timed && { progressFrom: timed.progressFrom }),
        }
      : { big: place }),
    ...(servings > 0 && { sideTop: 'Makes', sideStrong: counted(servings, 'meal') }),
    ...(next
      ? {
          linePrefix: 'Next: ',
          lineStrong: midSentence(next.text),
          ...(after && { lineMuted: `then ${midSentence(after.text)}` }),
        }
      : { lineMuted: 'Last step' }),
    compactLabel: (timed && equipmentName(timed.equipment)) ?? place,
    expandedKey: step.text,
  };
}

/** Keeps the card of the cooking true while its screen is open. */
export function useCookCard(
  steps: readonly ScheduledPrepStep[],
  servings: number,
  run: Position | null,
  ended: boolean,
) {
  // Taken apart so that the effect depends on the fields: a new `run` object with the same values
  // doesn't trigger it.
  const { index, stepStartedAt, running } = run ?? {};
  useEffect(() => {
    // Compared with undefined because index 0 is the first step. Without a run, the card is
    // neither shown nor ended.
    if (index === undefined || stepStartedAt === undefined || !running) return;
    const card = ended ? undefined : cookCard(steps, servings, { index, stepStartedAt, running }, Date.now());
    if (card) showCard('cook', card);
    else void endCard('cook');
  }, [steps, servings, index, stepStartedAt, running, ended]);
}
