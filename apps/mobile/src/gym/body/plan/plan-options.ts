import {
  clamp,
  type GymProgramState,
  PLAN_LENGTHS,
  type PlanEquipment,
  type PlanOptions,
  PlanOptionsSchema,
  programDef,
} from '@brovik/shared';

/** In the order in which they are offered. */
export const PLAN_EQUIPMENT: Record<PlanEquipment, string> = {
  full_gym: 'Full gym',
  dumbbells: 'Dumbbells',
  bodyweight: 'Bodyweight',
};
export const EQUIPMENT_CHOICES = Object.entries(PLAN_EQUIPMENT).map(([value, label]) => ({
  value: value as PlanEquipment,
  label,
}));
export const DAY_CHOICES = [2, 3, 4, 5, 6] as const;

/** What a new plan starts from: the last plan's options, else as many days as the user trains now. */
export function startingOptions(program?: GymProgramState, trainDays?: number): PlanOptions {
  if (program?.planOptions) return program.planOptions;
  const days = program ? programDef(program)?.daysPerWeek : trainDays;
  return PlanOptionsSchema.parse(days ? { days: clamp(days, 2, 6) } : {});
}

export const lengthLabel = (minutes: number): string =>
  PLAN_LENGTHS.find((length) => length.minutes === minutes)?.label ?? `${minutes} min`;

export const optionsToParams = ({ days, minutes, equipment }: PlanOptions) => ({
  days: String(days),
  minutes: String(minutes),
  equipment,
});

/** Nothing when an address names no sound options. */
export function optionsFromParams(
  params: Partial<Record<keyof PlanOptions, string>>,
): PlanOptions | undefined {
  const { days, minutes, equipment } = params;
  if (!days || !minutes) return undefined;
  return PlanOptionsSchema.safeParse({ days: Number(days), minutes: Number(minutes), equipment }).data;
}
