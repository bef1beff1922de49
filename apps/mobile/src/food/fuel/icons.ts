/*
 * Fixed lookup tables from a meal slot or a kind of equipment to its icon; `Record` demands an
 * entry for each key.
 */
import type { FuelEquipment, FuelSlot } from '@brovik/shared';

import type { IconName } from '@/ui';

export const SLOT_ICON: Record<FuelSlot, IconName> = {
  breakfast: 'coffee',
  lunch: 'utensils',
  dinner: 'moon',
  snack: 'apple',
};

export const EQUIPMENT_ICON: Record<FuelEquipment, IconName> = {
  oven: 'flame',
  stove: 'flame',
  airfryer: 'timer',
  ricecooker: 'timer',
  none: 'chef',
};
