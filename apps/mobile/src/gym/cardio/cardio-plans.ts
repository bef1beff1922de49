import {
  CARDIO_LIBRARY,
  type CardioPlan,
  type CardioType,
  cardioPlanLine,
  cardioPlanMinutes,
  findCardioPlan,
  type ProgramCardio,
} from '@brovik/shared';

/** What a plan asks for, in a line. */
export const planSub = (plan: CardioPlan): string =>
  plan.intervals ? `About ${cardioPlanMinutes(plan)} min · ${cardioPlanLine(plan)}` : cardioPlanLine(plan);

/** What a plan is picked for: the weekly program, a part of the lifting workout, or now. */
const CARDIO_TARGETS = ['program', 'warmup', 'finisher', 'start'] as const;
export type CardioTarget = (typeof CARDIO_TARGETS)[number];

export const isCardioTarget = (target?: string): target is CardioTarget =>
  CARDIO_TARGETS.some((each) => each === target);

const isWarmup = ({ id }: CardioPlan) => id.startsWith('warmup_');
const isSoft = ({ type }: CardioPlan) => type === 'yoga' || type === 'mobility';

/** The header of the user's own plans. */
export const OWN = 'Yours';

export type PlanSection = { header: string; plans: CardioPlan[] };

/** The plans to pick from; a type leaves only its own. */
export function planSections(
  target: CardioTarget,
  own: readonly CardioPlan[],
  program: readonly ProgramCardio[] = [],
  type?: CardioType,
): PlanSection[] {
  const library = (fits: (plan: CardioPlan) => unknown) => CARDIO_LIBRARY.filter(fits);
  const isWarmupTarget = target === 'warmup';
  const inProgram =
    target === 'program' ? [] : program.flatMap(({ planId }) => findCardioPlan(planId, own) ?? []);
  const sections: PlanSection[] = [
    { header: 'In your program', plans: inProgram },
    { header: 'Warm-ups', plans: isWarmupTarget ? library(isWarmup) : [] },
    { header: OWN, plans: [...own] },
    { header: 'Intervals', plans: library(({ intervals }) => intervals) },
    { header: 'Steady', plans: library((plan) => !plan.intervals && !isSoft(plan) && !isWarmup(plan)) },
    { header: 'Yoga & mobility', plans: library(isSoft) },
    { header: 'Short warm-ups', plans: isWarmupTarget ? [] : library(isWarmup) },
  ];
  return sections
    .map(({ header, plans }) => ({ header, plans: plans.filter((plan) => !type || plan.type === type) }))
    .filter(({ plans }) => plans.length > 0);
}

/** The kinds that there are plans of, in the order in which they first appear. */
export const plannedTypes = (own: readonly CardioPlan[]): CardioType[] => [
  ...new Set([...CARDIO_LIBRARY, ...own].map(({ type }) => type)),
];
