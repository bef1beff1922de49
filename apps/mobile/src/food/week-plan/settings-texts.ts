/*
 * Turns the saved preferences into the short texts of the settings rows. settingsTexts builds them
 * all at once from MealPrefs and leaves the answers with several parts, such as meals, prep time
 * and frozen produce, to helpers. Missing or empty answers get words of their own, such as "Not
 * set" or "None picked", so those rows don't stand blank. The city is shown only beside a zip
 * code.
 */
import {
  counted,
  dotted,
  joinAnd,
  MEAL_APPLIANCES,
  MEAL_DAY_LABEL,
  MEAL_DIETS,
  MEAL_FROZEN,
  MEAL_GOALS,
  MEAL_SLOT_IDS,
  MEAL_SLOT_LABEL,
  type MealFrozen,
  type MealPrefs,
  mealCount,
  mealSlots,
  SUNDAY,
} from '@brovik/shared';

/**
 * The part that the goal, appliance and diet lists have in common, so labels can serve all three.
 */
interface Choice {
  id: string;
  label: string;
}

/** In the order in which they were offered. */
const labels = (choices: readonly Choice[], chosen: readonly string[], none: string) =>
  choices
    .filter(({ id }) => chosen.includes(id))
    .map(({ label }) => label)
    .join(', ') || none;

function mealsText(prefs: MealPrefs): string {
  const slots = mealSlots(prefs);
  // cookFresh can still name a slot whose days were all cleared, so slots without meals are left
  // out.
  const fresh = MEAL_SLOT_IDS.filter((slot) => slots[slot].length > 0 && prefs.cookFresh?.includes(slot));
  const count = `${mealCount(slots)} a week`;
  if (prefs.style !== 'prep' || fresh.length === 0) return count;
  return `${count} · ${joinAnd(fresh.map((slot) => MEAL_SLOT_LABEL[slot].toLowerCase()))} cooked that day`;
}

/**
 * 180 minutes gives 180 / 60 = 3 hours, and 90 gives 1.5, rounded up to 2. From 240 on it says "4+
 * hours", as the setup's longest choice does. The defaults apply when a field is undefined.
 */
function prepText({ prepMinutes = 120, prepDay = SUNDAY }: MealPrefs): string {
  const length =
    prepMinutes >= 240
      ? '4+ hours'
      : prepMinutes <= 60
        ? '1 hour'
        : counted(Math.round(prepMinutes / 60), 'hour');
  return `${length} · ${MEAL_DAY_LABEL[prepDay]}`;
}

/**
 * An id that isn't in the list is shown as it is.
 */
const frozenLabel = (id: MealFrozen) => MEAL_FROZEN.find((choice) => choice.id === id)?.label ?? id;

/**
 * When both kinds have the same answer, one label stands for the two. Otherwise the labels are
 * lowercased, as they follow a colon.
 */
function frozenText({ frozen }: MealPrefs): string {
  if (!frozen) return 'Not set';
  const { vegetables, fruit } = frozen;
  if (vegetables === fruit) return frozenLabel(fruit);
  return `Vegetables: ${frozenLabel(vegetables).toLowerCase()} · Fruit: ${frozenLabel(fruit).toLowerCase()}`;
}

/** The answers of the setup in a few words each. */
export const settingsTexts = (prefs: MealPrefs) => ({
  zip: dotted(prefs.zip, prefs.zip && prefs.city) || 'Not set',
  how: prefs.style === 'prep' ? 'Prep for the week' : 'Cook as I go',
  meals: mealsText(prefs),
  budget: `$${prefs.budgetUsd} a week`,
  people: prefs.people === 1 ? 'Just me' : `${prefs.people} people`,
  goals: labels(MEAL_GOALS, prefs.goals, 'None picked'),
  kitchen: labels(MEAL_APPLIANCES, prefs.appliances, 'None picked'),
  time: prefs.style === 'prep' ? prepText(prefs) : `${prefs.maxMinutes} min`,
  diet: labels(MEAL_DIETS, prefs.diets, 'No restrictions'),
  dislikes: prefs.dislikes.join(', ') || 'None',
  frozen: frozenText(prefs),
});
