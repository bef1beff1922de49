import { CardioCard } from '@/gym/cardio/cardio-card';
import type { LiveCardio } from '@/gym/session';

import { useLive } from './live-store';

interface CardioBlocksProps {
  cardio?: LiveCardio[];
  placement: LiveCardio['placement'];
}

export const CardioBlocks = ({ cardio = [], placement }: CardioBlocksProps) =>
  cardio.map((block, index) =>
    block.placement === placement ? (
      <CardioCard
        key={index}
        block={block}
        index={index}
        onRemove={() => useLive.getState().removeCardio(index)}
      />
    ) : null,
  );
