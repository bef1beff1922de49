/**
 * Gives each kind of equipment its label; the keys also form the `Equipment` type.
 */
export const EQUIPMENT_LABEL = {
  barbell: 'barbell',
  dumbbell: 'dumbbells',
  cable: 'cable',
  machine: 'machine',
  bodyweight: 'bodyweight',
  kettlebell: 'kettlebell',
  band: 'band',
  smith: 'Smith machine',
  ez_bar: 'EZ bar',
  cardio: 'cardio',
  other: 'other',
} as const;
export type Equipment = keyof typeof EQUIPMENT_LABEL;
