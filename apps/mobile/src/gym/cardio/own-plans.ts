import { type CardioPlan, MAX_CUSTOM_CARDIO, MAX_PROGRAM_CARDIO } from '@brovik/shared';

import { useGymData } from '@/gym/data';
import { withCardio } from '@/gym/programs/program-changes';

/** Why a list can't take one more. */
export type Refused = { title: string; text: string };

/** Once a week, after the cardio that the program has already. */
export function addToProgram({ id: planId }: CardioPlan): Refused | undefined {
  const { program, setProgram } = useGymData.getState();
  if (!program) return undefined;
  const others = (program.cardio ?? []).filter((entry) => entry.planId !== planId);
  if (others.length >= MAX_PROGRAM_CARDIO)
    return {
      title: 'Your program is full',
      text: `It holds ${MAX_PROGRAM_CARDIO} kinds of cardio a week. Take one out first.`,
    };
  void setProgram({ ...program, cardio: [...others, { planId, perWeek: 1 }] });
  return undefined;
}

/** Keeps a plan of the user's own, in place of what it was before. */
export function keepPlan(plan: CardioPlan): Refused | undefined {
  const { summary, prefs, setPrefs } = useGymData.getState();
  // The plans go out together, which takes knowing them.
  if (!summary)
    return { title: "Couldn't save it", text: "Your workouts haven't loaded yet. Try again in a moment." };
  const others = prefs.customCardio.filter(({ id }) => id !== plan.id);
  if (others.length >= MAX_CUSTOM_CARDIO)
    return {
      title: 'Your list is full',
      text: `It holds ${MAX_CUSTOM_CARDIO} plans of your own. Delete one first.`,
    };
  void setPrefs({ customCardio: [...others, plan] });
  return undefined;
}

export const isInProgram = ({ id }: Pick<CardioPlan, 'id'>): boolean =>
  useGymData.getState().program?.cardio?.some(({ planId }) => planId === id) ?? false;

export function deletePlan({ id }: CardioPlan) {
  const { program, prefs, setPrefs, setProgram } = useGymData.getState();
  void setPrefs({ customCardio: prefs.customCardio.filter((plan) => plan.id !== id) });
  if (program && isInProgram({ id })) void setProgram(withCardio(program, id, 0));
}
