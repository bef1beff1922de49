/*
 * Shows the cardio cards of a live workout that belong to one placement, and lets each be removed.
 * Removal goes through the live store by place, and a block that was begun or done asks first.
 */
import { CardioCard } from '@/gym/cardio/cardio-card';
import { useCardioRun } from '@/gym/cardio/run-store';
import type { LiveCardio } from '@/gym/session';

import { confirmThen } from './discard-workout';
import { useLive } from './live-store';

interface CardioBlocksProps {
  cardio?: LiveCardio[];
  placement: LiveCardio['placement'];
}

function remove({ plan, done }: LiveCardio, index: number) {
  const removeIt = () => useLive.getState().removeCardio(index);
  const { run } = useCardioRun.getState();
  // A run counts as begun only if it belongs to this block and has a start time, so a run of
  // another block, or one merely prepared, doesn't raise the question.
  const isBegun = done || (run?.block === index && run.startedAt !== undefined);
  if (!isBegun) return removeIt();
  confirmThen(`Remove ${plan.name}?`, "Its minutes won't be saved.", 'Remove', removeIt, 'Keep');
}

/**
 * Other placements become null instead of being filtered out first, because the index must remain
 * the place in the whole list. A finisher at place 1 would otherwise be removed as place 0.
 */
export const CardioBlocks = ({ cardio = [], placement }: CardioBlocksProps) =>
  cardio.map((block, index) =>
    block.placement === placement ? (
      <CardioCard key={index} block={block} index={index} onRemove={() => remove(block, index)} />
    ) : null,
  );
