/*
 * Lists the cardio of a saved workout, one row per block, and gives the words for when it was
 * done. A block that was a session of its own gets no such words in its row, as the group's header
 * already says "Cardio".
 */
import { cardioBlockLine, dotted, type GymWorkout } from '@brovik/shared';

import { Group, Row } from '@/ui';

import { CARDIO_ICON } from './cardio-icon';

/**
 * A map, so that any string can be looked up: an unknown placement gives undefined.
 */
const PLACEMENT = new Map([
  ['warmup', 'Warm-up'],
  ['finisher', 'After lifting'],
  ['session', 'Cardio'],
]);

/** When in a workout its cardio was done. */
export const placementLabel = (placement = '') => PLACEMENT.get(placement);

/** The cardio of a saved workout. */
export function CardioDone({ cardio = [] }: Pick<GymWorkout, 'cardio'>) {
  // Without this, a workout without cardio would show a header over nothing.
  if (cardio.length === 0) return null;
  return (
    <Group header="Cardio">
      {cardio.map((block, place) => (
        <Row
          key={place}
          icon={CARDIO_ICON[block.type]}
          label={block.name}
          sub={dotted(
            block.placement !== 'session' && placementLabel(block.placement),
            cardioBlockLine(block),
          )}
        />
      ))}
    </Group>
  );
}
