/*
 * Makes up random but repeatable households and lists what is wrong with a week planned for them.
 * `numbers` feeds `someHousehold`, and its preferences then go to `weekFaults` along with the
 * plan. That gathers the faults of each meal, of the shopping list and of the amounts eaten, then
 * holds the plan's counts, minutes and note against the preferences. Faults are plain strings that
 * name what was found, and the checks only read the plan.
 */
import {
  cookConvert,
  cookFoods,
  MEAL_APPLIANCE_IDS,
  MEAL_DIET_IDS,
  MEAL_DISLIKES,
  MEAL_FROZEN_IDS,
  MEAL_GOAL_IDS,
  MEAL_MINUTES,
  MEAL_PREP_MINUTES,
  MEAL_SLOT_IDS,
  MEAL_STORE_IDS,
  type Meal,
  type MealIngredient,
  type MealMacros,
  type MealPlan,
  type MealPrefs,
  MealPrefsSchema,
  mealCount,
  mealDayOffset,
  mealSlots,
  mealWholeUnit,
  plainText,
  stepAmounts,
} from '@brovik/shared';
import { dishNamed } from '../kitchen/dishes';
import { groceryNamed } from '../kitchen/groceries';
import { shopFor } from '../shop';

/** Households for tests to plan for, and what a cook or an eater would object to in their weeks. */

/** The same numbers in every run. */
export function numbers(seed: number) {
  let state = seed;
  return () => {
    // For seeds from 0 up to 2 ** 32 the product stays below 2 ** 53, so no digit is lost. The
    // result is at least 0 and below 1, as `one` needs to stay inside its list: seed 0 gives about
    // 0.236 first.
    state = (state * 1664525 + 1013904223) % 2 ** 32;
    return state / 2 ** 32;
  };
}

/**
 * The order of the draws is part of the result: a draw that is added or moved, or a list that
 * grows, changes what the same seed gives from there on.
 */
export function someHousehold(random: () => number): { prefs: MealPrefs; targets: MealMacros } {
  const one = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)] as T;
  const some = <T>(list: readonly T[], share: number) => list.filter(() => random() < share);
  // The days drawn here for dinner are replaced below by a list that is never empty, so each
  // household has at least two dinners.
  const meals = Object.fromEntries(MEAL_SLOT_IDS.map((slot) => [slot, some([0, 1, 2, 3, 4, 5, 6], 0.6)]));
  const people = one([1, 1, 2, 3, 4, 5, 8]);
  const kcal = one([1700, 2000, 2500]);
  // The targets add up to the energy: 2000 kcal give 140 g of protein, 210 g of carbohydrates and
  // 66.7 g of fat, which is 560 + 840 + 600 kcal. Squaring the draw for the budget favors small
  // ones: a draw of 0.5 gives two people 78 dollars, out of a range from 8 to 288.
  return {
    targets: { kcal, proteinG: kcal * 0.07, carbsG: kcal * 0.105, fatG: kcal / 30 },
    prefs: MealPrefsSchema.parse({
      store: one(MEAL_STORE_IDS),
      budgetUsd: Math.ceil(people * (4 + random() ** 2 * 140)),
      style: one(['prep', 'fresh']),
      meals: {
        ...meals,
        dinner: one([
          [0, 3, 6],
          [1, 5],
          [0, 1, 2, 3, 4, 5, 6],
        ]),
      },
      prepMinutes: one(MEAL_PREP_MINUTES),
      prepDay: one([5, 6, 0]),
      people,
      kidFriendly: random() < 0.2,
      days: [0, 1, 2, 3, 4, 5, 6],
      goals: some(MEAL_GOAL_IDS, 0.2),
      appliances: ['stove', ...some(MEAL_APPLIANCE_IDS.slice(1), 0.5)],
      maxMinutes: one(MEAL_MINUTES),
      diets: some(MEAL_DIET_IDS, 0.06),
      dislikes: some(MEAL_DISLIKES, 0.05).map(({ label }) => label),
      cookFresh: some(MEAL_SLOT_IDS, 0.2),
      frozen: { vegetables: one(MEAL_FROZEN_IDS), fruit: one(MEAL_FROZEN_IDS) },
    }),
  };
}

/** What each diet rules out, in words of its own. */
const MEAT = /chicken|turkey|beef|steak|pork|ham$|bacon|sausage|lamb/i;
const SEAFOOD = /salmon|cod|tilapia|tuna|shrimp/i;
/**
 * Matches whole names only, so that peanut butter or coconut milk doesn't count as dairy.
 */
const DAIRY =
  /^(?:milk|butter|cheddar|mozzarella|parmesan|feta|halloumi|sour cream|heavy cream|whey.*|greek yogurt|.* cheese|naan)$/i;
/**
 * A diet without an entry rules out nothing by name; keto is measured in `mealFaults` instead.
 */
const RULED_OUT: Partial<Record<string, RegExp[]>> = {
  vegetarian: [MEAT, SEAFOOD, /^refried beans$/i],
  vegan: [MEAT, SEAFOOD, DAIRY, /^eggs|egg |honey|^mayo|^refried beans$/i],
  pescatarian: [MEAT],
  gluten_free: [
    /^(?:pasta|flour.*|soy sauce|.*noodles|burger buns|whole wheat.*|sourdough.*|pitas|couscous|gnocchi|breadcrumbs|english.*|naan|rolled oats|granola)$/i,
  ],
  dairy_free: [DAIRY],
  nut_allergy: [/peanut|almond|walnut|granola/i],
  no_shellfish: [SEAFOOD, /thai curry paste/i],
  no_fish: [/salmon|cod|tilapia|tuna/i],
  no_pork: [/pork|^ham$|^bacon|italian sausage/i],
  no_beef: [/beef|steak/i],
  no_lamb: [/lamb/i],
  low_fodmap: [/^onion|^red onion|garlic|beans$|honey|mushroom|^apple$| sausage$|rotisserie/i],
};
/**
 * Without this, rice noodles would fall under the noodles of `gluten_free`, and green beans under
 * the beans of `low_fodmap`.
 */
const isSubstitute = (name: string) => /rice noodles|green beans/i.test(name);

function forbidden({ name, ingredients }: Meal, { diets, dislikes }: MealPrefs): string[] {
  const names = ingredients.map((food) => food.name);
  const faults = diets.flatMap((diet) => {
    // The dish's own name is tried first, and one find for each diet is enough. Chicken broth is
    // passed over because `MEAT` would match it.
    const found = [name, ...names].find(
      (one) =>
        one !== 'Chicken broth' &&
        !isSubstitute(one) &&
        RULED_OUT[diet]?.some((pattern) => pattern.test(one)),
    );
    return found ? [`${diet}: ${found}`] : [];
  });
  // Without its last "s" a plural finds the singular too. "egg" would then be found in eggplant
  // and "olive" in olive oil, hence the exceptions below.
  for (const disliked of dislikes.map((text) => plainText(text).replace(/s$/, ''))) {
    const found = names.find(
      (one) =>
        plainText(one).includes(disliked) &&
        one !== 'Olive oil' &&
        !(disliked === 'egg' && /eggplant/i.test(one)),
    );
    if (found) faults.push(`dislikes ${disliked}: ${found}`);
  }
  return faults;
}

const SERVED_WHOLE = /tortillas|buns$|muffins$|^pitas|bread$|fillets|pork chops|drumsticks|string cheese/i;
/** How a frozen food can't be treated: it comes cut, and soft when it thaws. */
const FROZEN_RAW =
  /(?:slice|cut|dice|rinse|thread|chop|layer them on) [\d¼½¾⅛ ]*(?:[a-z]+ )?frozen|frozen [a-z]+(?: [a-z]+)?, (?:diced|sliced|in |thinly)/i;
const NEEDS_BLENDER = /\bblend/i;

/** Who follows the steps uses up what was bought, and no more: at the table it is each day's part. */
function badlyMeasured(meal: Meal): string[] {
  const foods = cookFoods([meal]);
  // Keyed by the ingredient object itself, not by its name: the lookup at the end works only with
  // the same objects that `cookFoods` hands on.
  const used = new Map<MealIngredient, number>();
  const use = (text = '', times = 1) => {
    for (const { amount, unit, food, weight } of stepAmounts(text, foods)) {
      if (!food) continue;
      // An amount that can't be converted to the ingredient's unit counts as nothing used.
      const part = cookConvert(amount, unit, food.ingredient.unit, weight) ?? 0;
      used.set(food.ingredient, (used.get(food.ingredient) ?? 0) + times * part);
    }
  };
  for (const { text } of meal.steps) {
    // What follows "When you eat" is done anew on each day of a batch, so its amounts are
    // multiplied: one tablespoon there is three for a batch of three days.
    const [cooked, eaten] = text.split('When you eat');
    use(cooked);
    use(eaten, meal.days?.length);
  }
  return meal.ingredients.flatMap((food) => {
    // A food that no step measures out has a share of 0 and is reported. Of 4 eggs, steps that use
    // 3 pass with 0.75, and steps that use 2 fail with 0.50.
    const share = (used.get(food) ?? 0) / food.amount;
    return share < 0.7 || share > 1.4 ? [`takes ${share.toFixed(2)} of its ${food.name}`] : [];
  });
}

function mealFaults(meal: Meal, prefs: MealPrefs): string[] {
  const dish = dishNamed(meal.name);
  const text = meal.steps.map((step) => step.text).join(' ');
  const isBatch = Boolean(meal.days?.length);
  const { carbsG } = meal.perServing;
  // Grams for keto, compared after fiber is taken off: a dinner with 21 g and 6 g of fiber passes,
  // one with 22 g and 6 g doesn't.
  const limitG = { breakfast: 12, lunch: 15, dinner: 15, snack: 8 }[meal.slot];
  // An undefined condition counts as no fault. A step that lists several appliances needs just one
  // of them, and a batch that freezes may be eaten later than its `fridgeDays`.
  const faults: [boolean | undefined, string][] = [
    [prefs.kidFriendly && !dish?.kids, 'not for kids'],
    [
      dish?.steps.some(
        ({ appliances }) =>
          appliances.length > 0 && !appliances.some((one) => prefs.appliances.includes(one)),
      ),
      'lacks an appliance',
    ],
    [!prefs.appliances.includes('oven') && /\boven\b/.test(text), 'lacks an oven'],
    [NEEDS_BLENDER.test(text), 'needs a blender'],
    [FROZEN_RAW.test(text), `treats frozen food as fresh: ${FROZEN_RAW.exec(text)?.[0]}`],
    [
      prefs.frozen?.vegetables === 'fresh' &&
        prefs.frozen.fruit === 'fresh' &&
        meal.ingredients.some(({ name }) => groceryNamed(name)?.aisle === 'frozen'),
      'frozen',
    ],
    [
      meal.days?.some(
        (day) => mealDayOffset(day, prefs.prepDay ?? 6) > (meal.fridgeDays ?? 0) && !meal.freezes,
      ),
      'spoils',
    ],
    [isBatch && meal.freezes && /romaine/.test(text) && !/when you eat/i.test(text), 'freezes lettuce'],
    [
      prefs.diets.includes('keto') && carbsG - (meal.micros?.fiberG ?? 0) > limitG + 0.2,
      `keto: ${carbsG} g of carbohydrates`,
    ],
  ];
  // What is served whole must divide evenly among the servings: 8 tortillas for 4 pass, 6 don't.
  const uneven = meal.ingredients.find(
    ({ name, amount, unit }) =>
      SERVED_WHOLE.test(name) && (unit === '' || unit === 'slice') && amount % meal.serves !== 0,
  );
  if (uneven) faults.push([true, `${uneven.amount} ${uneven.name} for ${meal.serves}`]);
  return [
    ...forbidden(meal, prefs),
    ...badlyMeasured(meal),
    ...faults.flatMap(([isFault, what]) => (isFault ? [what] : [])),
  ].map((fault) => `${meal.name}: ${fault}`);
}

/** Nobody looks for three tablespoons of cilantro in a shop, nor for the same food twice. */
function listFaults(plan: MealPlan): string[] {
  const { items, storeUsd } = shopFor(plan);
  const names = items.map(({ name }) => name);
  // Passes what comes in a pack, by the pound or in a unit that is counted whole.
  const faults = items.flatMap(({ name, unit, label, pack }) =>
    pack || unit === 'lb' || mealWholeUnit(unit) ? [] : [`buys ${name} · ${label}`],
  );
  for (const name of new Set(names))
    if (names.filter((one) => one === name).length > 1) faults.push(`${name} stands twice on the list`);
  // Packs are paid for whole, so the list should not come to less than the food eaten from it; 3%
  // is left for rounding.
  if (storeUsd < plan.totalUsd * 0.97) faults.push('the list costs less than the food');
  return faults;
}

const DRUNK = /milk$|broth$/i;
/** Eighty eggs, or ten blocks of tofu. */
const TOO_MUCH_G = 4000;

/** Nobody eats so much of one food in a week. */
function tooMuch({ meals, people }: MealPlan): string[] {
  const eaten = new Map<string, number>();
  // Food without a weight adds nothing. 9000 g for two people are 4500 g each, which is too much.
  for (const { name, grams = 0 } of meals.flatMap(({ ingredients }) => ingredients))
    eaten.set(name, (eaten.get(name) ?? 0) + grams / people);
  return [...eaten].flatMap(([name, grams]) =>
    grams > TOO_MUCH_G && !DRUNK.test(name) ? [`${Math.round(grams)} g of ${name} for each`] : [],
  );
}

/** The least that anybody needs to cook a serving. */
const LEAST_MIN = 0.4;

/** What is wrong with a week; nothing when all is well. */
export function weekFaults(plan: MealPlan, prefs: MealPrefs): string[] {
  const { meals, prep, note = '' } = plan;
  const faults = [...meals.flatMap((meal) => mealFaults(meal, prefs)), ...listFaults(plan), ...tooMuch(plan)];
  // A batch counts once for each of its days, any other meal once: a batch for three days and two
  // single meals are five.
  const eaten = meals.reduce((sum, { days }) => sum + (days?.length || 1), 0);
  if (eaten !== mealCount(mealSlots(prefs))) faults.push(`${eaten} meals`);
  // Batches are left out, as their time belongs to the prep day.
  const isSlow = meals.some(({ days, minutes }) => !days?.length && minutes > prefs.maxMinutes);
  const said = [
    ['costs less', plan.totalUsd > prefs.budgetUsd],
    ['longer to prep', (prep?.minutes ?? 0) > (prefs.prepMinutes ?? 0)],
    ['longer to cook', isSlow],
  ] as const;
  // Wrong both ways: a limit is exceeded and the note is silent, or the note tells of one that is
  // kept.
  for (const [words, isSo] of said)
    if (note.includes(words) !== isSo) faults.push(`says "${note}", prep ${prep?.minutes}, ${plan.totalUsd}`);
  // Counts servings, not meals: ten servings made ahead need at least 4 minutes.
  const ahead = meals.filter(({ days }) => days?.length).reduce((sum, { serves }) => sum + serves, 0);
  if (prep && prep.minutes < ahead * LEAST_MIN) faults.push(`${ahead} servings in ${prep.minutes} minutes`);
  return faults;
}
