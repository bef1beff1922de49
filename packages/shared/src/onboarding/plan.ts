import { DAY_MS } from '../dates';
import { clamp, roundTo, roundToMultiple } from '../numbers';
import type { ActivityLevel, BodyGoal, V2Answers, V2Plan } from './answers';

/** The rates a user may pick, in pounds a week. */
export const V2_PACE_STOPS = {
  lose: [0.25, 0.5, 0.75, 1, 1.5],
  gain: [0.25, 0.375, 0.5, 0.625, 0.75],
} as const;
export const V2_PACE_RECOMMENDED_INDEX = 2;

const LAST_DAY = Date.UTC(9999, 11, 31);
/** Shorter than `LB_PER_KG`: answers were turned into pounds with it, and must come back as they were given. */
export const V2_LB_PER_KG = 2.20462;
const KCAL_FLOOR = { male: 1500, female: 1200 };
const ACTIVITY_FACTOR: Record<ActivityLevel, number> = {
  desk: 1.2,
  some: 1.375,
  allday: 1.55,
  physical: 1.725,
};

export const v2DefaultPace = (goal?: BodyGoal): number =>
  goal === 'lose' || goal === 'gain' ? V2_PACE_STOPS[goal][V2_PACE_RECOMMENDED_INDEX] : 0;

/** The daily phone cap: 40 % of today's phone time, in half hours from one to three. */
export const v2PhoneCapMin = (hoursADay = 4): number => clamp(roundToMultiple(hoursADay * 24, 30), 60, 180);

/** The waking years of the next ten that the phone takes, at sixteen waking hours a day. */
export const v2PhoneYears = (hoursADay: number): number => roundTo((hoursADay / 16) * 10, 1);

/** Resting energy in kcal a day, by the Mifflin-St Jeor equation. */
export function v2Bmr({ weightLb = 170, heightIn = 68, age = 30, sex }: V2Answers): number {
  const base = 10 * (weightLb / V2_LB_PER_KG) + 6.25 * (heightIn * 2.54) - 5 * age;
  return base + (sex === 'female' ? -161 : 5);
}

/** Whether the plan has the least energy there is: the weight then doesn't follow the chosen pace. */
export const v2IsLeastKcal = ({ sex = 'male' }: V2Answers, { kcal }: V2Plan): boolean =>
  kcal === KCAL_FLOOR[sex];

function targetDate(gapLb: number, paceLb: number, now: Date): string | undefined {
  if (gapLb <= 0 || paceLb <= 0) return undefined;
  // The tolerance keeps a difference such as 150.3 - 140.3 from adding a day.
  const days = Math.ceil((gapLb / paceLb) * 7 - 1e-9);
  const time = now.getTime() + days * DAY_MS;
  return time <= LAST_DAY ? new Date(time).toISOString().slice(0, 10) : undefined;
}

/** The plan that the answers lead to: energy, macros, training, phone cap and target date. */
export function computePlan(answers: V2Answers, now = new Date()): V2Plan {
  const {
    sex = 'male',
    weightLb = 170,
    goalWeightLb,
    bodyGoal = 'maintain',
    activityLevel = 'some',
  } = answers;
  const changing = bodyGoal !== 'maintain';
  const pace = changing ? (answers.paceLbPerWeek ?? v2DefaultPace(bodyGoal)) : 0;
  const dailyChange = pace * 500 * (bodyGoal === 'lose' ? -1 : 1);

  const energy = v2Bmr(answers) * ACTIVITY_FACTOR[activityLevel] + dailyChange;
  const kcal = roundToMultiple(Math.max(KCAL_FLOOR[sex], energy), 10);
  const proteinG = roundToMultiple(clamp(changing ? (goalWeightLb ?? weightLb) : weightLb, 60, 250), 5);
  const fatG = roundToMultiple((kcal * 0.25) / 9, 5);
  const carbsG = Math.max(0, roundToMultiple((kcal - 4 * proteinG - 9 * fatG) / 4, 5));

  const date =
    changing && goalWeightLb !== undefined
      ? targetDate(Math.abs(weightLb - goalWeightLb), pace, now)
      : undefined;
  return {
    kcal,
    proteinG,
    carbsG,
    fatG,
    workoutsPerWeek: answers.trainDays ?? 0,
    phoneCapMin: v2PhoneCapMin(answers.phoneHours),
    ...(date && { targetDate: date }),
  };
}
