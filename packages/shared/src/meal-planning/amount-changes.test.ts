/*
 * Pins what happens when a cook changes the amount of one food in a meal plan, and how such
 * changes are remembered for the next plan. A ratio scales the ingredient, and costs and step
 * texts follow; the remembered ratios are later applied to newly planned meals by dish and food.
 * The inputs are treated as unchangeable, so several cases check for the very same object when
 * nothing had to change.
 */
import { describe, expect, it } from 'vitest';
import {
  cookNotes,
  cookWithAmount,
  MealAmountChangeSchema,
  MealStepsEditSchema,
  mealsWithCook,
  planWithAmount,
} from './amount-changes';
import { type MealCook, MealCookSchema } from './cook-records';
import { cookConvert } from './cook-units';
import { type MealPlan, MealPlanSchema } from './plan-records';
import { food, meal } from './test-meals';

const step = (text: string) => ({ text });
const rice = food('Rice', { amount: 1.5, unit: 'cup', costUsd: 1.25, grams: 280 });
const chicken = food('Chicken', { amount: 900, unit: 'g', costUsd: 8, grams: 900 });

/**
 * The costs add up: 1.25 + 8 gives 9.25 for the bowl, and 3 for the pudding makes 12.25. The prep
 * step names rice twice, 1½ cups for the bowl and ½ cup for the pudding, so a change to one meal
 * must find its own amount in the text.
 */
const plan: MealPlan = {
  weekStart: '2026-03-01',
  store: 'aldi',
  budgetUsd: 100,
  people: 1,
  style: 'prep',
  meals: [
    meal({
      id: 'bowl',
      days: [0, 1],
      costUsd: 9.25,
      ingredients: [rice, chicken],
      steps: [step('Cook 1 1/2 cups rice.'), step('Brown 900 g chicken (see below).')],
    }),
    meal({ id: 'pudding', costUsd: 3, ingredients: [{ ...rice, amount: 0.5 }] }),
  ],
  prep: { day: 0, minutes: 60, steps: [step('Rinse 1½ cups rice and ½ cup rice.')] },
  totalUsd: 12.25,
  checked: [],
  createdAt: '2026-03-01T08:00:00Z',
};

describe('a changed amount', () => {
  it('scales the food, its cost and every step that names it', () => {
    // A snapshot as text, compared at the end to prove that the given plan was not altered in
    // place.
    const before = JSON.stringify(plan);
    const changed = planWithAmount(plan, 'bowl', 'rice', 2);
    const [bowl, pudding] = changed.meals;
    // Ratio 2 turns 1.5 cups into 3 and 280 g into 560. The cost of the rice rises by 1.25, and
    // the meal and the plan's total rise by the same.
    expect(bowl).toMatchObject({
      costUsd: 10.5,
      ingredients: [{ amount: 3, costUsd: 2.5, grams: 560, adjusted: 2 }, chicken],
      steps: [step('Cook 3 cups rice.'), step('Brown 900 g chicken (see below).')],
    });
    // The other meal is the same object, not merely an equal one, although it contains rice too.
    expect(pudding).toBe(plan.meals[1]);
    expect(changed).toMatchObject({
      totalUsd: 13.5,
      prep: { steps: [step('Rinse 3 cups rice and ½ cup rice.')] },
    });
    expect(JSON.stringify(plan)).toBe(before);
  });

  // Twice 900 g is 1800 g, which the step writes as 1.8 kg.
  it('writes large amounts in the larger unit', () => {
    expect(planWithAmount(plan, 'bowl', 'Chicken', 2).meals[0]?.steps[1]?.text).toBe(
      'Brown 1.8 kg chicken (see below).',
    );
  });

  // The noun follows the new amount: 1 takes the singular, and 1½ already takes the plural.
  it.each([
    ['Eggs', 2, 0.5, 'Beat 2 eggs, and fry them.', 'Beat 1 egg, and fry them.'],
    ['Lemon', 1, 1.5, 'Add the juice of 1 lemon.', 'Add the juice of 1½ lemons.'],
    ['Potato', 1, 2, 'Dice 1 potato.', 'Dice 2 potatoes.'],
  ])('names %s in the singular or the plural', (name, amount, ratio, before, after) => {
    const dish = meal({ id: 'dish', ingredients: [food(name, { amount })], steps: [step(before)] });
    const changed = planWithAmount({ ...plan, meals: [dish] }, 'dish', name, ratio);
    expect(changed.meals[0]?.steps).toEqual([step(after)]);
  });

  // The ingredient is kept in grams while the step speaks of pounds. The step's own figure is
  // scaled, 2 lb to 4 lb, and fields beside the text survive.
  it('keeps the unit in which a step measures, and its minutes', () => {
    const brown = { text: 'Brown 2 lb chicken.', minutes: 8 };
    const bowl = meal({ id: 'bowl', ingredients: [chicken], steps: [brown] });
    const changed = planWithAmount({ ...plan, meals: [bowl] }, 'bowl', 'chicken', 2);
    expect(changed.meals[0]?.steps).toEqual([{ ...brown, text: 'Brown 4 lb chicken.' }]);
  });

  // 1.5 lb is 680.388 g, so the ratio asks for 800 g, or about 1.7637 lb. Rounding that to 1.76 lb
  // would give 798.3 g and miss the allowed half gram.
  it('keeps to the gram what was chosen in grams for a food in pounds', () => {
    const stew = meal({ id: 'stew', ingredients: [food('Beef', { amount: 1.5, unit: 'lb', grams: 680 })] });
    const [changed] = planWithAmount({ ...plan, meals: [stew] }, 'stew', 'beef', 800 / 680.388).meals;
    expect(cookConvert(changed?.ingredients[0]?.amount ?? 0, 'lb', 'g')).toBeCloseTo(800, 0);
  });

  // Ratio 2 and then 0.5 multiply to 1, so no adjustment remains on the ingredient. The step
  // returns to its amount but not to its spelling: "1 1/2" is now written "1½".
  it('forgets the change when the amount is back', () => {
    const back = planWithAmount(planWithAmount(plan, 'bowl', 'rice', 2), 'bowl', 'rice', 0.5);
    expect(back.meals[0]?.ingredients).toEqual(plan.meals[0]?.ingredients);
    expect(back.meals[0]?.steps[0]?.text).toBe('Cook 1½ cups rice.');
  });

  // Without `days` the meals have no part in the prep day, even though its text names the same
  // amount of rice.
  it('leaves the prep alone for a meal cooked on its day', () => {
    const fresh = { ...plan, meals: plan.meals.map(({ days: _, ...rest }) => rest) };
    expect(planWithAmount(fresh, 'bowl', 'rice', 2).prep).toBe(plan.prep);
  });

  // Extreme ratios must neither round an amount down to zero nor push it past what the plan's
  // schema accepts.
  it('keeps a plan that can be stored, however far the change goes', () => {
    for (const ratio of [1e-5, 1e5]) {
      const changed = planWithAmount(plan, 'bowl', 'rice', ratio);
      expect(MealPlanSchema.safeParse(changed).error).toBeUndefined();
      expect(changed.meals[0]?.ingredients[0]?.amount).toBeGreaterThan(0);
      expect(changed.meals[0]?.ingredients[0]?.grams).toBeGreaterThan(0);
    }
  });

  // An unknown meal, zero and NaN each give back the given plan itself.
  it('changes nothing for a meal that is gone or a ratio that is none', () => {
    expect(planWithAmount(plan, 'soup', 'rice', 2)).toBe(plan);
    expect(planWithAmount(plan, 'bowl', 'rice', 0)).toBe(plan);
    expect(planWithAmount(plan, 'bowl', 'rice', Number.NaN)).toBe(plan);
  });
});

describe('the remembered amounts', () => {
  const at = '2026-03-01T08:00:00Z';
  const entry = { dish: 'Chili', food: 'Beans', ratio: 2, said: '2 cans, not 1', at };
  const cook: MealCook = { units: {}, amounts: [entry] };

  // Dish and food match whatever their case, so the new entry replaces the old one and brings its
  // own spelling. A food without an adjustment removes the entry, and no food at all leaves the
  // record as it is.
  it('hold one entry for a food of a dish', () => {
    const more = cookWithAmount(cook, 'chili', food('BEANS', { adjusted: 1.5 }), '1½ cans, not 1', at);
    expect(more.amounts).toEqual([{ dish: 'chili', food: 'BEANS', ratio: 1.5, said: '1½ cans, not 1', at }]);
    expect(cookWithAmount(more, 'Chili', food('beans'), 'as planned').amounts).toEqual([]);
    expect(cookWithAmount(cook, 'Chili', undefined, '')).toBe(cook);
  });

  // The list runs from oldest to newest: the 81st entry goes to the end, and "Food 0" falls out at
  // the front.
  it('drop the oldest of more than 80', () => {
    const full = {
      ...cook,
      amounts: Array.from({ length: 80 }, (_, n) => ({ ...entry, food: `Food ${n}` })),
    };
    const { amounts } = cookWithAmount(full, 'Chili', food('Beans', { adjusted: 2 }), 'more');
    expect([amounts.length, amounts[0]?.food, amounts.at(-1)?.food]).toEqual([80, 'Food 1', 'Beans']);
    expect(MealCookSchema.safeParse({ units: {}, amounts }).success).toBe(true);
  });

  // The remembered ratio of 2 applies to the beans of the chili only: 1 can becomes 2, 0.99
  // becomes 1.98 and 425 g becomes 850. The soup has the same beans but is another dish.
  it('are applied when the dish is planned again', () => {
    const beans = food('beans', { amount: 1, unit: 'can', costUsd: 0.99, grams: 425 });
    const chili = meal({ name: 'Chili', ingredients: [beans, rice] });
    const soup = meal({ name: 'Soup', ingredients: [beans] });
    const meals = mealsWithCook([chili, soup], cook);
    expect(meals).toEqual([
      { ...chili, ingredients: [{ ...beans, amount: 2, costUsd: 1.98, grams: 850, adjusted: 2 }, rice] },
      soup,
    ]);
    expect(mealsWithCook([chili])).toEqual([chili]);
  });

  // Reading reverses the stored order, and the limit counts from the newest, so a limit of 1 keeps
  // the soup.
  it('read as short lines, the newest first', () => {
    const amounts = [entry, { ...entry, dish: 'Soup', said: 'no salt' }];
    expect(cookNotes({ amounts })).toEqual(['Soup: no salt', 'Chili: 2 cans, not 1']);
    expect(cookNotes({ amounts }, 1)).toEqual(['Soup: no salt']);
    expect(cookNotes()).toEqual([]);
  });
});

it('refuses a change to nothing', () => {
  const change = { mealId: 'bowl', food: 'Rice', from: 2, to: 1, unit: 'g' };
  expect(MealAmountChangeSchema.safeParse(change).success).toBe(true);
  expect(MealAmountChangeSchema.safeParse({ ...change, to: 0 }).success).toBe(false);
});

it('takes 40 steps for the prep day, but 20 for a meal', () => {
  // Spaces around the text are there to show that parsing trims them.
  const steps = (length: number) => Array(length).fill({ text: ' Stir ' });
  expect(MealStepsEditSchema.parse({ steps: steps(1) })).toEqual({ steps: [{ text: 'Stir' }] });
  // Without a meal id the steps are those of the prep day, which is what allows 40; naming a meal
  // lowers the limit to 20.
  expect(MealStepsEditSchema.safeParse({ steps: steps(40) }).success).toBe(true);
  expect(MealStepsEditSchema.safeParse({ steps: steps(41) }).success).toBe(false);
  expect(MealStepsEditSchema.safeParse({ mealId: 'bowl', steps: steps(20) }).success).toBe(true);
  expect(MealStepsEditSchema.safeParse({ mealId: 'bowl', steps: steps(21) }).success).toBe(false);
});
