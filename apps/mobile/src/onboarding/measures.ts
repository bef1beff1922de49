import {
  type BodyGoal,
  roundTo,
  roundToMultiple,
  type Split,
  V2_LB_PER_KG,
  type V2Answers,
  v2DefaultPace,
} from '@brovik/shared';

/** What a step shows, and sends, while its question has no answer. */
export const DEFAULTS = { phoneHours: 6, trainDays: 4, weightLb: 170, heightIn: 68, age: 30 };

export type WeightUnit = NonNullable<V2Answers['weightUnit']>;

export const WEIGHT_RULER = {
  lb: { min: 80, max: 400, step: 1, major: 5 },
  kg: { min: 35, max: 180, step: 0.5, major: 10 },
};

/** The goal's ruler goes on where the weight's ends: who stands there has a goal, too. */
export function goalRuler(unit: WeightUnit) {
  const { min, max, ...ticks } = WEIGHT_RULER[unit];
  const beyond = unit === 'kg' ? 10 : 20;
  return { ...ticks, min: min - beyond, max: max + beyond };
}

export const CM_PER_INCH = 2.54;

export const SPLIT_LABEL: Record<Split, string> = {
  upper_lower: 'Upper / Lower',
  ppl: 'Push / Pull / Legs',
  full_body: 'Full body',
  custom: 'Your own split',
};

/** A weight, kept in pounds, as the user reads it. */
export const toUnit = (lb: number, unit: WeightUnit, decimals = 1) =>
  roundTo(unit === 'kg' ? lb / V2_LB_PER_KG : lb, decimals);

/** The ruler's tick that stands for a weight. */
export const onRuler = (lb: number, unit: WeightUnit) =>
  unit === 'kg' ? roundToMultiple(lb / V2_LB_PER_KG, 0.5) : Math.round(lb);

export const fromUnit = (value: number, unit: WeightUnit) =>
  unit === 'kg' ? roundTo(value * V2_LB_PER_KG, 1) : value;

/** A weight as the ruler shows it, in pounds: who goes on with "77 kg" weighs that, and not 77.1. */
export const shownWeight = (lb: number, unit: WeightUnit) => fromUnit(onRuler(lb, unit), unit);

/** 5′8″ */
export function ftIn(inches: number): string {
  const whole = Math.round(inches);
  return `${Math.floor(whole / 12)}′${whole % 12}″`;
}

export const heightText = (inches: number, unit: V2Answers['heightUnit'] = 'ftin') =>
  unit === 'cm' ? `${Math.round(inches * CM_PER_INCH)} cm` : ftIn(inches);

/** "1 h 30", "2 h", "45 min" */
export function hm(minutes: number): string {
  const [hours, rest] = [Math.floor(minutes / 60), minutes % 60];
  if (hours === 0) return `${rest} min`;
  return rest === 0 ? `${hours} h` : `${hours} h ${rest}`;
}

/** "6" or "6.5" */
export const hoursText = (hours: number) => hours.toFixed(Number.isInteger(hours) ? 0 : 1);

/** Whether a goal weight lies where the body goal leads. */
const leadsTo = (bodyGoal: BodyGoal, weightLb: number, goalWeightLb: number) =>
  bodyGoal === 'gain' ? goalWeightLb > weightLb : goalWeightLb < weightLb;

/** The goal weight: the one that was set for as long as the body goal leads there, else a near one. */
export function goalWeight(answers: V2Answers) {
  const { bodyGoal = 'lose', weightLb = DEFAULTS.weightLb, goalWeightLb, weightUnit = 'lb' } = answers;
  const isKept = goalWeightLb !== undefined && leadsTo(bodyGoal, weightLb, goalWeightLb);
  const near = Math.round(bodyGoal === 'gain' ? weightLb + 8 : weightLb - 10);
  return shownWeight(isKept ? goalWeightLb : near, weightUnit);
}

/** From this share of the weight on, a change is a big one. */
const BIG_CHANGE = 0.25;

/** What to say of a goal weight; `wrong` where it lies on the other side of today's weight. */
export function judgeGoal(answers: V2Answers, goalLb: number): { wrong: boolean; text: string } {
  const { bodyGoal, weightLb = DEFAULTS.weightLb, weightUnit = 'lb' } = answers;
  const gaining = bodyGoal === 'gain';
  if (!leadsTo(gaining ? 'gain' : 'lose', weightLb, goalLb))
    return { wrong: true, text: `That's not ${gaining ? 'above' : 'below'} where you are now.` };
  const gap = roundTo(Math.abs(weightLb - goalLb), 1);
  const change = `${toUnit(gap, weightUnit)} ${weightUnit}`;
  const text =
    gap / weightLb > BIG_CHANGE
      ? `${change} is a big change. A closer goal first sticks better.`
      : `${change} to ${gaining ? 'gain' : 'lose'}. That's a real goal, not a fantasy.`;
  return { wrong: false, text };
}

/** What another body goal changes: its pace is the recommended one, and a goal weight that was set still makes sense. */
export function changeBodyGoal(answers: V2Answers, bodyGoal: BodyGoal): V2Answers {
  const isSame = bodyGoal === answers.bodyGoal;
  return {
    bodyGoal,
    paceLbPerWeek: (isSame ? answers.paceLbPerWeek : undefined) ?? v2DefaultPace(bodyGoal),
    goalWeightLb: refitGoal({ ...answers, bodyGoal }),
  };
}

/** The goal weight after the body goal or the weight has changed; none while none was set. */
export const refitGoal = (answers: V2Answers) =>
  answers.goalWeightLb === undefined || answers.bodyGoal === 'maintain' ? undefined : goalWeight(answers);
