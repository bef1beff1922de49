import { type CardioPlan, cardioPlanLine, cardioPlanMinutes } from '@brovik/shared';

/** What a plan asks for, in a line. */
export const planSub = (plan: CardioPlan): string =>
  plan.intervals ? `About ${cardioPlanMinutes(plan)} min · ${cardioPlanLine(plan)}` : cardioPlanLine(plan);
