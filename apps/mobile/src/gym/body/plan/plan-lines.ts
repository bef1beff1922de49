import {
  counted,
  GYM_MUSCLE_LABEL,
  PLAN_LENGTHS,
  type PlanOptions,
  planFromScan,
  TARGET_MUSCLES,
  type TargetMuscle,
  TIER_SETS,
  type VolumeTier,
} from '@brovik/shared';

import { muscleGoals } from '@/gym/widgets';

import { PLAN_EQUIPMENT } from './plan-options';
import type { ScanPlanDraft } from './scan-plan';

const TIERS: readonly VolumeTier[] = ['bring_up', 'build', 'keep'];

/** The muscles of each tier, the lowest scores first, and how many sets a week they get. */
export function tierGroups({ targets, days }: Pick<ScanPlanDraft, 'targets' | 'days'>) {
  const { goal } = muscleGoals(targets, days);
  const scoreOf = (muscle: TargetMuscle) => targets[muscle]?.score ?? Number.POSITIVE_INFINITY;
  return TIERS.flatMap((tier) => {
    const muscles = TARGET_MUSCLES.filter((muscle) => {
      const target = targets[muscle];
      return target?.tier === tier && target.sets > 0;
    }).sort((a, b) => (scoreOf(a) === scoreOf(b) ? 0 : scoreOf(a) - scoreOf(b)));
    if (muscles.length === 0) return [];
    const sets = muscles.map(goal);
    const [low, high] = [Math.min(...sets), Math.max(...sets)];
    const line = low === high ? `${counted(low, 'set')} a week each` : `${low}–${high} sets a week`;
    const chips = muscles.map((muscle) => {
      const score = targets[muscle]?.score;
      return `${GYM_MUSCLE_LABEL[muscle]} ${score === undefined ? '—' : Math.round(score)}`;
    });
    return [{ tier, line, chips }];
  });
}

/** What the plan leaves out, and what would bring it closer to the whole, as far as its check-in is there to tell. */
export function shortcomings(
  { targets, options }: Pick<ScanPlanDraft, 'targets' | 'options'>,
  fullDose: boolean,
  scan?: ScoredScan,
): string[] {
  const untrained = TARGET_MUSCLES.filter((muscle) => targets[muscle]?.sets === 0);
  const names = untrained.map((muscle) => GYM_MUSCLE_LABEL[muscle].toLowerCase()).join(', ');
  return [
    ...(names ? [`Not trained with ${PLAN_EQUIPMENT[options.equipment].toLowerCase()}: ${names}.`] : []),
    ...(fullDose ? [] : [tooFewSets(options, scan)]),
  ];
}

type ScoredScan = Parameters<typeof planFromScan>[0];

function tooFewSets(options: PlanOptions, scan?: ScoredScan): string {
  const full = TIERS.map((tier) => TIER_SETS[tier]).join(' / ');
  const longer = PLAN_LENGTHS.find(({ minutes }) => minutes > options.minutes);
  // More time brings no more sets where the equipment has no more lifts.
  const helps = (change: Partial<PlanOptions>) =>
    !!scan && usefulSets(scan, { ...options, ...change }) > usefulSets(scan, options);
  const add = [
    options.days < 6 && helps({ days: options.days + 1 }) && 'a day',
    longer && helps({ minutes: longer.minutes }) && '15 min',
  ].filter(Boolean);
  return `This plan has fewer sets than the full ${full}.${add.length > 0 ? ` Add ${add.join(' or ')} to get closer.` : ''}`;
}

/** The sets a week that count towards the whole. */
function usefulSets(scan: ScoredScan, options: PlanOptions): number {
  const targets = Object.values(planFromScan(scan, options).targets);
  return targets.reduce((sum, { tier, sets }) => sum + Math.min(sets, TIER_SETS[tier]), 0);
}
