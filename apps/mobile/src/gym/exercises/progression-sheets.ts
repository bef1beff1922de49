/*
 * Offers the choices for how a lift's weight and reps move on, and for when to lower the weight.
 * Each sheet reads the current rule for its labels and passes only the changed fields to `change`,
 * leaving the caller to merge them into the rule.
 */
import { counted, type MassUnit, type ProgressionRule } from '@brovik/shared';

import { plateStep } from '@/store/mass';
import { showActionSheet } from '@/ui';

type Change = (change: Partial<ProgressionRule>) => void;

/** "2.5 kg" */
export const stepText = ({ incLb }: ProgressionRule, unit: MassUnit) => `${plateStep(incLb, unit)} ${unit}`;

/** The rule of a lift to which no weight is added. */
export const MORE_REPS = 'More reps each time';

/** How the next session's numbers come about. */
export function showProgressionSheet(
  rule: ProgressionRule,
  unit: MassUnit,
  isUnloaded: boolean,
  change: Change,
) {
  const { repMin } = rule;
  // The range spans at least four reps: a rule of 8 to 8 offers 8–12, while one of 8 to 15 keeps
  // its 15.
  const top = Math.max(repMin + 4, rule.repMax);
  const more = `then +${stepText(rule, unit)}`;
  const linear = {
    label: `Linear: hit ${counted(repMin, 'rep')}, ${more}`,
    // The range shrinks to one number, so a later switch to double starts again from four reps
    // above the minimum.
    onPress: () => change({ kind: 'linear', repMax: repMin }),
  };
  showActionSheet({
    title: 'Progression',
    message: "How the next session's numbers are set.",
    options: [
      ...(isUnloaded ? [] : [linear]),
      {
        label: isUnloaded ? MORE_REPS : `Double: ${repMin}–${top} reps, ${more}`,
        // Without added weight this same rule is offered as more reps, and the linear choice is
        // left out because all it raises is the weight.
        onPress: () => change({ kind: 'double', repMax: top }),
      },
      { label: "Custom: I'll set the numbers", onPress: () => change({ kind: 'custom' }) },
    ],
  });
}

export const showDeloadSheet = ({ deloadPct }: ProgressionRule, change: Change) =>
  showActionSheet({
    title: 'Deload',
    message: 'Drop the weight after this many missed sessions in a row.',
    options: [2, 3, 4].map((misses) => ({
      label: `After ${misses} misses, −${deloadPct}%`,
      // Only the number of misses changes. The percentage in the label is the rule's present one.
      onPress: () => change({ deloadAfter: misses }),
    })),
  });
