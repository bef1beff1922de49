/*
 * Picks a lift's icon: one of its own by id, else that of its equipment, else a dumbbell.
 */
import type { Equipment, Exercise } from '@brovik/shared';

import type { IconName } from '@/ui';

const ownIcons: Record<string, IconName> = {
  cycling: 'bike',
  swim: 'swim',
  stair_climber: 'stairs',
  rowing_machine: 'rower',
  jump_rope: 'jumpRope',
  ab_wheel: 'abWheel',
  sled_push: 'sled',
};

/**
 * The Record type demands an icon for each kind of equipment. Footprints serve the cardio
 * exercises that have no entry above.
 */
const equipmentIcons: Record<Equipment, IconName> = {
  barbell: 'barbell',
  dumbbell: 'dumbbell',
  cable: 'cable',
  machine: 'machine',
  bodyweight: 'bodyweight',
  kettlebell: 'kettlebell',
  band: 'band',
  smith: 'smith',
  ez_bar: 'ezBar',
  cardio: 'footprints',
  other: 'dumbbell',
};

/** The icon beside a lift in lists; a lift outside the library shows a dumbbell. */
export const liftIcon = (exercise?: Exercise): IconName =>
  exercise ? (ownIcons[exercise.id] ?? equipmentIcons[exercise.equipment]) : 'dumbbell';
