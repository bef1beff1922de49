import * as z from 'zod';
import { DayDateSchema } from '../date-schemas';
import { fmtGoalRate, fmtRate, type MassUnit } from '../mass';
import { fmt } from '../numbers';

/** The days of weigh-ins and food that a check-in reads, and how many of them must have each. */
export const CHECKIN_WINDOW_DAYS = 14;
export const CHECKIN_NEEDS = { weighIns: 8, foodDays: 10 } as const;
/** The most kilocalories by which one check-in moves the target. */
export const CHECKIN_MAX_MOVE = 250;
/** No check-in proposes fewer. */
export const CHECKIN_LEAST_KCAL = 1200;
/** Who changes by what they wanted, to so many pounds a week, goes on so, whatever they eat for it. */
export const CHECKIN_LEAST_OFF_LB = 0.1;

const counts = { weighIns: z.int(), foodDays: z.int() };
const change = z.object({ from: z.number(), to: z.number() });

/** The coach's proposal of a new calorie target: what the body seems to burn, plus what the goal asks. */
export const FuelCheckinSchema = z.object({
  id: z.string(),
  createdAt: z.string(),
  /** The days it read. */
  from: DayDateSchema,
  to: DayDateSchema,
  ...counts,
  /** Pounds a week, below 0 to lose. */
  goalLbPerWk: z.number(),
  trendLbPerWk: z.number(),
  /** Eaten a day. */
  avgKcal: z.number(),
  maintenanceKcal: z.number(),
  /** Added for the goal, for more training and for what the body scans show. */
  goalKcal: z.number(),
  liftingKcal: z.number(),
  /** By how many percent the training volume rose. */
  volumePct: z.number().optional(),
  scanKcal: z.number(),
  /** The muscle scores of the earlier and the latest scan. */
  scan: change.optional(),
  /** The calorie target before, and the one proposed. */
  fromKcal: z.number(),
  toKcal: z.number(),
  proteinG: z.number(),
  carbs: change,
  fat: change,
  /** "ontrack": no change is proposed; "replaced": a newer check-in took its place. */
  state: z.enum(['open', 'approved', 'kept', 'dismissed', 'ontrack', 'replaced']),
  answeredAt: z.string().optional(),
  /** The targets before an approval, which an undo brings back. */
  prior: z
    .object({
      kcalTarget: z.number(),
      carbsTargetG: z.number().optional(),
      fatTargetG: z.number().optional(),
    })
    .optional(),
});
export type FuelCheckin = z.infer<typeof FuelCheckinSchema>;

export const FuelCheckinResponseSchema = z.discriminatedUnion('state', [
  /** Not enough is logged yet. */
  z.object({ state: z.literal('building'), ...counts }),
  z.object({ state: z.literal('open'), checkin: FuelCheckinSchema }),
  z.object({ state: z.literal('none') }),
]);
export type FuelCheckinResponse = z.infer<typeof FuelCheckinResponseSchema>;

export const FuelCheckinAnswerSchema = z.object({ answer: z.enum(['approve', 'keep', 'undo', 'dismiss']) });
export type FuelCheckinAnswer = z.infer<typeof FuelCheckinAnswerSchema>;
export type FuelCheckinAnswered = { checkin: FuelCheckin };

/** What reads as 0 in kilograms, too. */
const STEADY_LB_PER_WK = 0.06;
export const isWeightSteady = (lbPerWk: number): boolean => Math.abs(lbPerWk) < STEADY_LB_PER_WK;

/** Why the target should change, in one sentence. */
export function checkinLine(
  checkin: Pick<FuelCheckin, 'goalLbPerWk' | 'trendLbPerWk' | 'avgKcal' | 'fromKcal' | 'toKcal'>,
  unit: MassUnit = 'lb',
): string {
  const { goalLbPerWk: goal, trendLbPerWk: trend, avgKcal } = checkin;
  const move = checkin.toKcal - checkin.fromKcal;
  const isAsPlanned = Math.abs(goal - trend) < CHECKIN_LEAST_OFF_LB;
  const beside = avgKcal > checkin.fromKcal ? 'more' : 'less';
  const advice = move
    ? `so eat ${fmt(Math.abs(move))} ${move > 0 ? 'more' : 'less'} a day.`
    : isAsPlanned
      ? 'so your target stays as it is.'
      : `but you eat about ${fmt(avgKcal)} a day, ${beside} than your target, so it stays as it is.`;
  const pace = `${fmtRate(trend, unit)} ${unit} a week`;
  if (goal === 0) {
    return isWeightSteady(trend)
      ? `Your weight is holding steady on about ${fmt(avgKcal)} a day, ${advice}`
      : `Your weight is drifting ${trend > 0 ? 'up' : 'down'} ${pace}, ${advice}`;
  }
  const now = isWeightSteady(trend)
    ? 'Your weight is holding steady'
    : `You're ${trend > 0 ? 'gaining' : 'losing'} ${pace}`;
  return `${now} and your goal is to ${goal > 0 ? 'gain' : 'lose'} ${fmtGoalRate(goal, unit)}, ${advice}`;
}
