import {
  budgetRange,
  capitalized,
  clamp,
  counted,
  MEAL_DISLIKES,
  type MealDietId,
  type MealSlotDays,
  mealCount,
  roundToMultiple,
} from '@brovik/shared';

import type { SetupStep } from '../../plan/setup-steps';
import { draftSlots, type MealDraft } from '../../plan/weeks';

/** Whether the user may go on from a step. */
export function isAnswered(step: SetupStep, draft: MealDraft): boolean {
  switch (step) {
    case 'store':
      return draft.store !== undefined;
    case 'how':
      return draft.style !== undefined;
    case 'meals':
      return mealCount(draftSlots(draft)) > 0;
    case 'kitchen':
      return Boolean(draft.appliances?.length);
    case 'time':
      return draft.style === 'prep'
        ? draft.prepMinutes !== undefined && draft.prepDay !== undefined
        : draft.maxMinutes !== undefined;
    case 'diet':
      return Boolean(draft.diets?.length);
    default:
      return true;
  }
}

const TEXTS: Record<Exclude<SetupStep, 'budget' | 'time'>, readonly [title: string, sub?: string]> = {
  zip: ["What's your zip code?", 'So Brovik can put the stores near you first.'],
  store: ['Where do you shop?', 'Your plan is priced at this store.'],
  how: ['How do you want to cook?', 'You can switch any week in Meal prep settings.'],
  meals: ['Which meals, which days?'],
  goals: ['What are you into?', 'Pick what should shape your meals.'],
  kitchen: ["What's in your kitchen?", 'Every recipe uses only these.'],
  diet: ['How do you eat?', "Diets, allergies and what you don't eat. Every meal will fit."],
  dislikes: ["Anything you'd rather skip?", 'It stays out of every plan.'],
  frozen: [
    'Frozen fruit and vegetables?',
    'Frozen keeps all week and often costs less. Brovik buys what you pick.',
  ],
};

/** What a step asks. */
export function stepTexts(step: SetupStep, draft: MealDraft): readonly [title: string, sub?: string] {
  if (step === 'budget') {
    const meals = counted(mealCount(draftSlots(draft)), 'meal');
    return ["What's your weekly budget?", `For all ${meals}. Slide to set your cap.`];
  }
  if (step === 'time') {
    return draft.style === 'prep'
      ? ['How long do you want to prep?', 'All in, on one day. Brovik fits the week into it.']
      : ['How long can a meal take?', 'On a weeknight, from fridge to plate.'];
  }
  return TEXTS[step];
}

/** The budget that the draft stands at, within what its people and meals can cost. */
export function shownBudget(draft: MealDraft): number {
  const { min, max, default: usual } = budgetRange(draft.people ?? 1, draftSlots(draft));
  return clamp(draft.budgetUsd ?? usual, min, max);
}

/** How far up its range the budget stands, from 0 to 1. */
export function budgetPlace(draft: MealDraft): number {
  const { min, max } = budgetRange(draft.people ?? 1, draftSlots(draft));
  return (shownBudget(draft) - min) / (max - min);
}

/** The budget at the same place of another range. */
export function budgetAt(place: number, people: number, meals: MealSlotDays): number {
  const { min, max } = budgetRange(people, meals);
  return roundToMultiple(min + place * (max - min), 5);
}

/** "No restrictions" and diets rule each other out. */
export function toggleDiet(diets: readonly MealDietId[], id: MealDietId): MealDietId[] {
  if (id === 'none') return ['none'];
  const others = diets.filter((diet) => diet !== 'none' && diet !== id);
  const next = diets.includes(id) ? others : [...others, id];
  return next.length > 0 ? next : ['none'];
}

export const isSame = (one: string, other: string): boolean => one.toLowerCase() === other.toLowerCase();

const MAX_DISLIKES = 40;

export const toggleDislike = (dislikes: readonly string[], label: string): string[] =>
  dislikes.some((one) => isSame(one, label))
    ? dislikes.filter((one) => !isSame(one, label))
    : [...dislikes, label].slice(0, MAX_DISLIKES);

export interface DislikeChip {
  label: string;
  emoji?: string;
}

/** The foods offered without a search, beside those that are chosen. */
const FIRST = 16;

/** Those that aren't among the offered ones. */
export const ownDislikes = (dislikes: readonly string[]): string[] =>
  dislikes.filter((text) => !MEAL_DISLIKES.some(({ label }) => isSame(label, text)));

/** The chips to show for what is typed, and what can be added to them. */
export function dislikeChips(
  dislikes: readonly string[],
  typed: string,
): { chips: DislikeChip[]; added?: string } {
  const offered: DislikeChip[] = MEAL_DISLIKES;
  const own = ownDislikes(dislikes).map((label) => ({ label }));
  const text = typed.trim();
  if (!text) {
    const isChosen = ({ label }: DislikeChip) => dislikes.some((one) => isSame(one, label));
    return { chips: [...offered.slice(0, FIRST), ...offered.slice(FIRST).filter(isChosen), ...own] };
  }
  const all = [...offered, ...own];
  const isNew = text.length >= 2 && !all.some(({ label }) => isSame(label, text));
  return {
    chips: all.filter(({ label }) => label.toLowerCase().includes(text.toLowerCase())),
    ...(isNew && { added: capitalized(text) }),
  };
}

/** Takes what is typed for chosen: the food of that name, the only one that it finds, or a new one. */
export function withTypedDislike({ dislikes = [], typedDislike = '' }: MealDraft): MealDraft {
  const text = typedDislike.trim();
  if (!text) return {};
  const { chips, added } = dislikeChips(dislikes, text);
  const found = chips.find(({ label }) => isSame(label, text)) ?? (chips.length === 1 ? chips[0] : undefined);
  const meant = found?.label ?? added;
  const isNew = meant && !dislikes.some((one) => isSame(one, meant));
  return { typedDislike: '', ...(isNew && { dislikes: toggleDislike(dislikes, meant) }) };
}
