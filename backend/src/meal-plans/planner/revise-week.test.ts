/*
 * Plans real weeks with makeWeek, revises them with sentences as a user would type them, and
 * checks which meals changed and what the answer says. Many tests start from one shared week in
 * `plan`, which is built once as the module loads; they copy it with a spread and don't write to
 * it. Those about cooking ahead start from prepWeek instead. A wish that can't be met shows up as
 * an error thrown by reviseWeek, so its message is tested with toThrow, while a met one returns
 * the new plan and a summary. Chance comes from a constant or a seeded generator, so that a
 * failure can be repeated.
 */
import {
  MEAL_DAY_LABEL,
  type Meal,
  type MealPlan,
  MealPlanSchema,
  MealPrefsSchema,
  mealDayDate,
  sumOf,
} from '@brovik/shared';
import { expect, test } from 'vitest';
import { groceryNamed } from '../kitchen/groceries';
import { shopFor } from '../shop';
import type { Household } from './candidates';
import { makeWeek } from './make-week';
import { reviseWeek } from './revise-week';
import { otherMeals, withDish } from './swap-meal';
import { numbers } from './week-faults';

/**
 * Days are numbers from 0 for Monday to 6 for Sunday, so Friday is 4 in the tests below.
 */
const EVERY_DAY = [0, 1, 2, 3, 4, 5, 6];
const prefs = MealPrefsSchema.parse({
  store: 'kroger',
  budgetUsd: 130,
  style: 'fresh',
  meals: { breakfast: [0, 1, 2], lunch: [0, 1, 2], dinner: EVERY_DAY, snack: [] },
  people: 2,
  days: EVERY_DAY,
  appliances: ['stove', 'oven'],
  maxMinutes: 45,
});
/**
 * A Monday, so day 0 is the first day of this week. The week of the prepper below begins on a
 * Sunday instead.
 */
const weekStart = '2026-03-02';
const household = { weekStart, prefs };
/**
 * The same number each time: makeWeek and reviseWeek then choose alike in each run, and two calls
 * with the same input can be compared.
 */
const random = () => 0.4;
/**
 * makeWeek's result is parsed together with a createdAt. Tests that don't care for the time pass
 * an empty string there.
 */
const plan = MealPlanSchema.parse({
  ...makeWeek({ ...household, lately: new Map(), random }),
  createdAt: '2026-03-01T10:00:00.000Z',
});

/**
 * Meals are compared by their place in the list, and with the shared `plan`, whatever week was
 * revised. So it suits revisions of `plan` that keep the number and order of meals. Where a batch
 * is split into several meals the places shift, and those tests compare names or days themselves.
 */
const changedIn = (after: MealPlan) => after.meals.filter(({ name }, at) => name !== plan.meals[at]?.name);
/**
 * Looks at the ingredients, too: a dish counts as beef even if its name doesn't say so.
 */
const has = (word: RegExp) => (meal: Meal) =>
  word.test(meal.name) || meal.ingredients.some(({ name }) => word.test(name));
/**
 * For tests that need just the plan. A refused wish throws from here, so such calls are wrapped in
 * a function for toThrow.
 */
const revise = (text: string, from = plan) => reviseWeek(from, text, household, random).plan;

test('what is not wanted goes, and only that', () => {
  const after = revise('No chicken or turkey this week, please');
  // Broth may stay: “chicken ” followed by “broth” doesn't match, so a soup made with it is no
  // failure.
  expect(after.meals.filter(has(/chicken (?!broth)|turkey/i))).toEqual([]);
  const before = plan.meals.filter(has(/chicken|turkey/i)).map(({ id }) => id);
  // Read it from the right: the changed meals must be among those that had chicken or turkey. Not
  // each of those has to change, as one that has just the broth may stay.
  expect(before).toEqual(expect.arrayContaining(changedIn(after).map(({ id }) => id)));
});

test('it stays away through the next change and in what is offered', () => {
  // The wish travels with the plan in `asks`. otherMeals gets no sentence of its own, so this is
  // how it knows that beef is unwanted.
  const asked = { ...revise('no beef'), revisions: 1, asks: ['no beef'] };
  const [dinner] = asked.meals.filter(({ slot }) => slot === 'dinner');
  if (!dinner) throw new Error('There is no dinner.');
  // Names pile up over three rounds, so the household sees nine different dishes, none of them on
  // the week already.
  const offered = new Set<string>();
  for (let round = 0; round < 3; round++) {
    const options = otherMeals(asked, dinner, household, offered, random);
    expect(options).toHaveLength(3);
    expect(new Set(options.map(({ id }) => id)).size).toBe(3);
    expect(options.filter(has(/beef|steak/i))).toEqual([]);
    for (const { name } of options) {
      expect(offered).not.toContain(name);
      expect(asked.meals.map((meal) => meal.name)).not.toContain(name);
      offered.add(name);
    }
  }
  expect(revise('a different dinner', asked).meals.filter(has(/beef|steak/i))).toEqual([]);
  // No meal has beef any more, so nothing changes. Still this is no refusal: the wish is added to
  // `asks`, because it also holds for dishes that are swapped in later. Compare isForLater, which
  // tells such a wish from one that is simply void.
  expect(reviseWeek(asked, 'no beef on Friday, please', household, random)).toEqual({
    plan: expect.objectContaining({ meals: asked.meals, asks: ['no beef', 'no beef on Friday, please'] }),
    summary: 'Nothing still to be cooked had to change for that. What you swap in follows it too.',
  });
});

test('what was eaten stays', () => {
  // March 5 is the Thursday, day 3. Its dinner isn't logged yet, so it may still change, while
  // days 0 to 2 are over.
  const { plan: after } = reviseWeek(plan, 'Another dinner', { ...household, today: '2026-03-05' }, random);
  const days = changedIn(after).map(({ day }) => day);
  expect(days.length).toBeGreaterThan(0);
  expect(Math.min(...days)).toBe(3);
  // With today's dinner logged, day 3 counts as eaten as well, and the first change can come on
  // day 4 at the earliest.
  const evening = { ...household, today: '2026-03-05', logged: ['dinner'] };
  const later = changedIn(reviseWeek(plan, 'Another dinner', evening, random).plan).map(({ day }) => day);
  expect(Math.min(...later)).toBeGreaterThan(3);
});

test('two wishes for two days are both met', () => {
  const after = revise('fish on Tuesday and pizza on Saturday');
  expect(after.meals.filter(({ day }) => day === 1).some(has(/salmon|cod|tilapia|tuna/i))).toBe(true);
  expect(after.meals.filter(({ day }) => day === 5).some(has(/pizza/i))).toBe(true);
  // One sentence is one entry, however many wishes it holds.
  expect(after.asks).toHaveLength(1);
});

test('less of a food leaves some of it', () => {
  const countOf = ({ meals }: MealPlan) => meals.filter(has(/pasta/i)).length;
  const before = revise('pasta on Tuesday, Thursday and Saturday');
  // With a single pasta meal, half rounded down would be none, and the test would not show that
  // some is left.
  expect(countOf(before)).toBeGreaterThan(1);
  // Half, rounded down: of three pasta meals one stays, of four two.
  expect(countOf(revise('less pasta', before))).toBe(Math.floor(countOf(before) / 2));
});

test.each(['Cheaper', 'Cheaper dinners'])('"%s" brings no dinner on two days running', (wish) => {
  // One eater with a high calorie target and 20 minutes leaves few dishes to choose from, which is
  // where a repeated dinner is most likely.
  const hungry = { weekStart, prefs: { ...prefs, people: 1, maxMinutes: 20 } };
  const targets = { kcal: 2800, proteinG: 196, carbsG: 294, fatG: 93 };
  for (let seed = 0; seed < 6; seed++) {
    // Making and revising draw from the same generator, one after the other. A further draw in
    // makeWeek therefore also changes what the revision picks for that seed.
    const chance = numbers(seed);
    const made = makeWeek({ ...hungry, targets, lately: new Map(), random: chance });
    const before = MealPlanSchema.parse({ ...made, createdAt: '' });
    const { meals } = reviseWeek(before, wish, hungry, chance).plan;
    const dinners = meals.filter(({ slot }) => slot === 'dinner').map(({ name }) => name);
    // The first dinner has none before it: `dinners[-1]` is undefined and equals no name.
    const again = dinners.filter((name, at) => name === dinners[at - 1]);
    expect(again, `seed ${seed}`).toEqual([]);
  }
});

test('a food for several days comes on each of them', () => {
  const { meals } = revise('pasta on Tuesday, Thursday and Saturday');
  for (const day of [1, 3, 5])
    expect(meals.filter((meal) => meal.day === day).some(has(/pasta|spaghetti|gnocchi|macaroni/i))).toBe(
      true,
    );
});

test('of two wishes the one that is not understood is named', () => {
  const said = 'soup on Saturday, and keep the rest of the week as it is';
  // With the full reason the answer would exceed the 75 characters of MOST_SAID, so summaryOfAll
  // falls back to the count and the quoted wish. That quote has 34 characters, fewer than the 40
  // of MOST_QUOTED, and is not cut.
  expect(reviseWeek(plan, said, household, random).summary).toBe(
    '1 meal changed, but not for “keep the rest of the week as it is”.',
  );
});

test('where no meal changes, none is said to have', () => {
  const said = 'no liver, and keep the rest of the week as it is';
  // The wish about liver is understood but touches no meal. The count is 0, and summaryOfAll takes
  // its other wording, as “0 meals changed, but not for” would make no sense.
  expect(reviseWeek(plan, said, household, random).summary).toBe(
    'No meal changed, also not for “keep the rest of the week as it is”.',
  );
});

test('a wish for one day rules nothing out on the others', () => {
  const ask = 'a vegetarian dinner on Monday';
  const asked = { ...plan, revisions: 1, asks: [ask] };
  const offeredOn = (day: number) => {
    const meal = asked.meals.find((one) => one.slot === 'dinner' && one.day === day) as Meal;
    // Asks twice, once with nothing offered so far and once with the meal's own name among the
    // offered, and puts both lists together.
    return [new Set<string>(), new Set([meal.name])].flatMap((offered) =>
      otherMeals(asked, meal, household, offered, random),
    );
  };
  // The `ham$` matches at the end of a name, so that hamburger buns don't pass for meat.
  const meat = has(/chicken|turkey|beef|steak|pork|salmon|cod|tuna|shrimp|sausage|bacon|ham$/i);
  expect(offeredOn(0).filter(meat)).toEqual([]);
  // The counterpart: Friday must still get some meat. Without it, a wish that wrongly held for the
  // whole week would go unnoticed.
  expect(offeredOn(4).filter(meat)).not.toEqual([]);
});

test('three are offered, however few the household may eat', () => {
  const picky = { ...household, prefs: { ...prefs, kidFriendly: true, diets: ['keto' as const] } };
  const [breakfast] = plan.meals;
  if (!breakfast) throw new Error('There is no breakfast.');
  const offered = new Set<string>();
  for (let round = 0; round < 3; round++) {
    const names = otherMeals(plan, breakfast, picky, offered, random).map(({ name }) => name);
    // Names must differ within a round. Whether one returns in a later round is left open here,
    // since so strict a household may run out of dishes.
    expect(new Set(names).size).toBe(3);
    for (const name of names) offered.add(name);
  }
});

test('a wish for a day, a slot or a food changes just that', () => {
  const foods = ['pizza', 'taco', 'soup', 'curry', 'risotto', 'burger'];
  // Takes a food that is not on the week yet; for one that is, the wish could be met already and
  // nothing would change.
  const wished = foods.find((food) => !plan.meals.some(has(new RegExp(food, 'i'))));
  const changed = changedIn(revise(`${wished} on Friday`));
  expect(changed.map(({ day }) => day)).toEqual([4]);
  expect(changed[0]?.name.toLowerCase()).toContain(wished);
  // Breakfast is planned on three days, so three meals change, and no lunch or dinner with them.
  expect(changedIn(revise('A different breakfast')).map(({ slot }) => slot)).toEqual([
    'breakfast',
    'breakfast',
    'breakfast',
  ]);
  expect(revise('more fish').meals.filter(has(/salmon|cod|tuna|tilapia/i)).length).toBeGreaterThan(
    plan.meals.filter(has(/salmon|cod|tuna|tilapia/i)).length,
  );
});

test.each([
  ['a different dinner tonight', 2],
  ['Soup tomorrow', 3],
])('"%s" changes that day alone, and is kept with its name', (text, day) => {
  // March 4 is the Wednesday, day 2, so “tomorrow” is day 3.
  const { plan: after } = reviseWeek(plan, text, { ...household, today: '2026-03-04' }, random);
  expect(changedIn(after).map((meal) => meal.day)).toEqual([day]);
  // Words like “tonight” mean another day once the sentence is read again with a later change. So
  // the day's name is what is kept in `asks`.
  expect(after.asks?.join()).toMatch(/Wednesday night|Thursday/);
});

/**
 * This week begins on Sunday, March 1, which is the prep day. Day 6 is therefore its first day,
 * and Monday, day 0, its second.
 */
const prepper = { weekStart: '2026-03-01', prefs: { ...prefs, style: 'prep' as const, prepDay: 6 } };
const prepWeek = () =>
  MealPlanSchema.parse({
    ...makeWeek({ ...prepper, lately: new Map(), random }),
    createdAt: '2026-03-01T10:00:00.000Z',
  });

test.each(['Make it cheaper', 'Less prep time', 'More variety across the week'])(
  '"%s" leaves what lies cooked in the fridge',
  (feedback) => {
    const before = prepWeek();
    // First the same wish without isPrepped, which must change something. It shows that the
    // refusal below comes from the cooked food and not from the wish.
    expect(reviseWeek(before, feedback, prepper, random).plan.meals).not.toEqual(before.meals);
    // For “Make it cheaper” whyNotCheaper hands over to whyUnchanged as soon as part of what is in
    // scope no longer has to be cooked. As no food is wished for, that ends in this sentence.
    expect(() =>
      reviseWeek(before, feedback, { ...prepper, isPrepped: true, today: '2026-03-02' }, random),
    ).toThrow("That wouldn't change any of your meals.");
  },
);

test('a wish for a day that is over is refused, and one for two days meets the other', () => {
  const tuesday = { ...prepper, isPrepped: true, today: '2026-03-03' };
  const before = prepWeek();
  expect(() => reviseWeek(before, 'pizza on Monday', tuesday, random)).toThrow('That day is over.');
  const { plan: after } = reviseWeek(before, 'pizza on Monday and Thursday', tuesday, random);
  // A meal cooked for several days lists them in `days`; one without that list is eaten on its
  // `day` alone.
  const dinnerOn = (one: MealPlan, on: number) =>
    one.meals.find(({ slot, day, days = [day] }) => slot === 'dinner' && days.includes(on))?.name;
  // Monday is over and keeps its dinner, though the sentence names it. The wish fails as a whole
  // just when no day of it is left.
  expect(dinnerOn(after, 0)).toBe(dinnerOn(before, 0));
  expect(dinnerOn(after, 3)).toMatch(/pizza/i);
});

test('a dish that comes into the week after the prep day is cooked on each day that is left', () => {
  const before = prepWeek();
  const cook = { ...prepper, isPrepped: true, today: '2026-03-04' };
  const isDinner = ({ slot, days = [] }: Meal) => slot === 'dinner' && days.includes(2) && days.length > 1;
  const batch = before.meals.find(isDinner) as Meal;
  const [option] = otherMeals(before, batch, cook, new Set(), random);
  const { id, day, slot, days = [] } = batch;
  // The option takes the id, day, slot and days of the batch, so withDish finds which meal it
  // replaces and has to split it itself.
  const after = withDish(before, { ...(option as Meal), id, day, slot, days }, cook);
  // Gives a number for a meal of one day and a list for a batch. The expectations below use this
  // to tell them apart.
  const eatenOn = (name = '') =>
    after.meals.filter((meal) => meal.name === name).map((meal) => meal.days ?? meal.day);
  // Today is Wednesday, day 2. Over are Monday and Tuesday, and Sunday, which is 6 but came first.
  const isOver = (one: number) => one < 2 || one === 6;
  // For a batch on days 1, 2 and 3 the new dish gives [2, 3], two meals of one day each, and the
  // old one gives [[1]], still a batch but with the past day alone.
  expect(eatenOn(option?.name)).toEqual(days.filter((one) => !isOver(one)));
  const { perServing, minutes, costUsd } = option as Meal;
  // The figures of the option hold for one day of cooking already. They are taken over as they
  // are, not shared out among the days.
  expect(after.meals).toContainEqual(expect.objectContaining({ perServing, minutes, costUsd }));
  expect(eatenOn(batch.name)).toEqual(days.some(isOver) ? [days.filter(isOver)] : []);
});

test('where nothing of the prep day is left to eat, its steps are gone, too', () => {
  const days = [1, 2, 3];
  const meals = { breakfast: [], lunch: [], dinner: days, snack: [] };
  const house = { ...prepper, prefs: { ...prepper.prefs, meals, days } };
  const made = makeWeek({ ...house, lately: new Map(), random });
  const before = MealPlanSchema.parse({ ...made, createdAt: '' });
  // Tuesday is the first day of the batch, so none of it has been eaten and all three days get a
  // new dinner.
  const cook = { ...house, isPrepped: true, today: mealDayDate(before.weekStart, 1) };
  const { plan: after } = reviseWeek(before, 'a different dinner', cook, random);
  // One batch becomes three meals of a day each, and `prep` is gone, since no meal in the week
  // comes from the prep day.
  expect([before, after].map(({ meals, prep }) => [meals.length, prep !== undefined])).toEqual([
    [1, true],
    [3, false],
  ]);
});

test('after the prep day only what can be cooked on a weekday comes into the week', () => {
  const before = prepWeek();
  const prefs = { ...prepper.prefs, maxMinutes: 30 as const };
  const cook = { ...prepper, prefs, isPrepped: true, today: '2026-03-03' };
  const isBatch = ({ days }: Meal) => days !== undefined;
  const lunch = before.meals.find(({ slot }) => slot === 'lunch') as Meal;
  const offered = new Set<string>();
  for (let round = 0; round < 4; round++) {
    const options = otherMeals(before, lunch, cook, offered, random);
    expect(options.filter(isBatch)).toEqual([]);
    for (const { name } of options) offered.add(name);
  }
  const { meals } = reviseWeek(before, 'vegetarian, please', cook, random).plan;
  const news = meals.filter(({ name }) => !before.meals.some((meal) => meal.name === name));
  // Makes sure there are new dishes at all; otherwise the next line would hold for an empty list.
  expect(news).not.toEqual([]);
  expect(news.filter(isBatch)).toEqual([]);
});

test.each(['pizza', 'joes'])(
  '%s for one day are cooked on it, and the batch stays for the others',
  (food) => {
    const before = prepWeek();
    const { plan: after } = reviseWeek(before, `${food} on Friday`, prepper, random);
    const dinners = ({ meals }: MealPlan, day: number) =>
      meals.filter((meal) => meal.slot === 'dinner' && (meal.days ?? [meal.day]).includes(day));
    // Exactly one dinner on Friday, for the two people of the household. Were Friday still among
    // the days of the batch, there would be two.
    expect(dinners(after, 4)).toMatchObject([{ name: expect.stringContaining(food), serves: 2 }]);
    for (const day of EVERY_DAY.filter((one) => one !== 4))
      expect(dinners(after, day).map(({ name }) => name)).toEqual(
        dinners(before, day).map(({ name }) => name),
      );
  },
);

test('what is swapped makes room for what is wished for, and a dish of that name comes first', () => {
  const changed = changedIn(revise('Swap the chicken for tacos'));
  expect(changed).not.toHaveLength(0);
  // The name itself must say taco here, not just an ingredient: a dish called so goes before one
  // that merely contains some of it.
  for (const { name } of changed) expect(name).toMatch(/taco/i);
});

test('something special is what one has on a birthday', () => {
  const [special, ...others] = changedIn(revise('Something special on Saturday'));
  expect(special).toMatchObject({ day: 5, slot: 'dinner' });
  expect(special?.name).toMatch(/steak|salmon|shrimp|risotto|kofta|roast|halloumi|eggplant/i);
  expect(others).toEqual([]);
});

test('cheaper is cheaper, quicker is quicker', () => {
  // At least 14 percent less, so a saving of a few cents doesn't count as cheaper.
  expect(revise('Make it cheaper').totalUsd).toBeLessThanOrEqual(plan.totalUsd * 0.86);
  const minutes = ({ meals }: MealPlan) => meals.reduce((sum, meal) => sum + meal.minutes, 0);
  expect(minutes(revise('Quicker meals'))).toBeLessThan(minutes(plan));
});

test('who wants few carbohydrates gets few with each change and swap, unless they name the food', () => {
  const own = { ...household, prefs: { ...prefs, goals: ['low_carb' as const], people: 1 } };
  const made = makeWeek({ ...own, lately: new Map(), random });
  const week = MealPlanSchema.parse({ ...made, createdAt: '' });
  const planned = new Set(week.meals.map(({ name }) => name));
  const newIn = (said: string) =>
    reviseWeek(week, said, own, random).plan.meals.filter(({ name }) => !planned.has(name));
  // Dishes without the tag count as rich in carbohydrates.
  const richIn = (meals: readonly Meal[]) => meals.filter(({ tags }) => !tags.includes('Low carb'));
  for (const said of ['Make it cheaper', 'Quicker meals', 'More variety', 'A different dinner'])
    expect(richIn(newIn(said)), said).toEqual([]);
  const sunday = week.meals.find(({ day }) => day === 6) as Meal;
  expect(richIn(otherMeals(week, sunday, own, new Set(), random))).toEqual([]);
  // Naming a food outweighs the goal, but for that one meal alone.
  expect(newIn('Pasta on Friday')).toMatchObject([{ day: 4, name: expect.stringMatching(/pasta/i) }]);
});

test('who wants it cheaper pays less at the store, too', () => {
  const alone = { ...household, prefs: { ...prefs, people: 1 } };
  const made = makeWeek({ ...alone, lately: new Map(), random });
  const week = MealPlanSchema.parse({ ...made, createdAt: '' });
  const { plan: after } = reviseWeek(week, 'Make it cheaper', alone, random);
  // storeUsd of the list is another figure than the plan's totalUsd, so that one falling doesn't
  // prove it for the other.
  expect(shopFor(after).storeUsd).toBeLessThan(shopFor(week).storeUsd);
});

test('what is said to be saved is what the list costs less, as long as none of it is bought', () => {
  const stock = { 'white rice': 2000, 'olive oil': 600 };
  const answer = (week: MealPlan, said = 'Make it cheaper') =>
    reviseWeek(week, said, { ...household, stock }, random);
  const { plan: after, summary } = answer(plan);
  // Both lists leave out what is in stock; the saving must not include food the household has at
  // home.
  const saved = shopFor(plan, stock).storeUsd - shopFor(after, stock).storeUsd;
  // summaryOf names a saving from one dollar on, rounded: 12.60 becomes “$13 less”.
  expect(summary).toContain(`$${Math.round(saved)} less`);
  // One item ticked off is enough to say nothing of savings, as that money may be spent.
  expect(answer({ ...plan, checked: ['eggs:'] }).summary).not.toContain('less');
  expect(answer(plan, 'Quicker meals').summary).not.toContain('less');
});

test('a week of quick meals still gets quicker', () => {
  const quick = { ...household, prefs: { ...prefs, maxMinutes: 30 } };
  const targets = { kcal: 1470, proteinG: 145, carbsG: 130, fatG: 41 };
  const made = makeWeek({ ...quick, targets, lately: new Map(), random });
  const week = MealPlanSchema.parse({ ...made, createdAt: '' });
  const slowest = ({ meals }: MealPlan) => Math.max(...meals.map(({ minutes }) => minutes));
  expect(slowest(reviseWeek(week, 'Quicker meals', quick, random).plan)).toBeLessThan(slowest(week));
});

test.each(EVERY_DAY)(
  'one dinner gets cheaper without getting small, and quicker where that can be: day %i',
  (on) => {
    const dinnerOf = ({ meals }: MealPlan) =>
      meals.find(({ day, slot }) => day === on && slot === 'dinner') as Meal;
    const before = dinnerOf(plan);
    const cheaper = dinnerOf(revise(`a cheaper dinner on ${MEAL_DAY_LABEL[on]}`));
    expect(cheaper.costUsd).toBeLessThan(before.costUsd);
    // Keeps the saving from coming out of the portion: a dinner of 600 kcal must stay above 420.
    expect(cheaper.perServing.kcal).toBeGreaterThan(before.perServing.kcal * 0.7);
    expect(dinnerOf(revise(`a quicker dinner on ${MEAL_DAY_LABEL[on]}`)).minutes).toBeLessThan(
      before.minutes,
    );
  },
);

test('less prep time is less, also where the week is as long as it may be', () => {
  const days = [0, 1, 2, 3, 4];
  const meals = { breakfast: [], lunch: days, dinner: days, snack: [] };
  const house = {
    weekStart,
    prefs: { ...prefs, style: 'prep' as const, meals, days, people: 3, prepMinutes: 60 },
  };
  // Hides the constant of the same name above. Making and revising share this generator, so their
  // order matters.
  const random = numbers(4);
  const week = MealPlanSchema.parse({ ...makeWeek({ ...house, lately: new Map(), random }), createdAt: '' });
  const { prep } = reviseWeek(week, 'Less prep time', house, random).plan;
  // Without a prep in the first week the limit would be 0 and the test fails, rather than passing
  // with nothing compared.
  expect(prep?.minutes).toBeLessThan(week.prep?.minutes ?? 0);
});

test('one day of a batch is not called the cheapest there is', () => {
  // toThrow looks for a part of the message. The reason must be the shared cooking, not that
  // nothing cheaper exists.
  expect(() => reviseWeek(prepWeek(), 'a cheaper dinner on Friday', prepper, random)).toThrow(
    'cooked together with other days',
  );
});

test('a dish that takes too long for one day can be had from the prep day', () => {
  const before = prepWeek();
  expect(() => reviseWeek(before, 'meatloaf on Friday', prepper, random)).toThrow('Ask without a day');
  // “New:” stands for exactly one changed meal. A batch counts as one, however many days it feeds.
  expect(reviseWeek(before, 'meatloaf', prepper, random).summary).toBe('New: Meatloaf with green beans.');
});

test('more variety puts other dishes where one came again', () => {
  const dishesOf = ({ meals }: MealPlan) => new Set(meals.map(({ name }) => name)).size;
  const [monday, tuesday, ...others] = plan.meals;
  if (!monday || !tuesday) throw new Error('There are no meals.');
  // Puts the first meal in the second one's place, with that one's id and day, so the week surely
  // has a repeated dish.
  const again = { ...monday, id: tuesday.id, day: tuesday.day };
  const meals = [monday, again, ...others];
  expect(dishesOf(revise('More variety across the week', { ...plan, meals }))).toBe(meals.length);
});

test('more variety takes another meat where one came again, not one more chicken', () => {
  const kinds = ['beef', 'poultry', 'pork', 'fish', 'shellfish'];
  const foodsOf = ({ meals }: MealPlan) => meals.flatMap(({ ingredients }) => ingredients);
  const isOf = (kind: string) => (food: { name: string }) =>
    !food.name.endsWith('broth') && groceryNamed(food.name)?.words[0] === kind;
  const meatsOf = (week: MealPlan) => kinds.filter((kind) => foodsOf(week).some(isOf(kind))).length;
  const meals = { breakfast: [], lunch: [], dinner: EVERY_DAY, snack: [] };
  const targets = { kcal: 1520, proteinG: 145, carbsG: 141, fatG: 42 };
  const family = { ...household, prefs: { ...prefs, people: 4, budgetUsd: 230, meals } };
  const before = MealPlanSchema.parse({
    ...makeWeek({ ...family, targets, lately: new Map(), random }),
    createdAt: '2026-03-01T10:00:00.000Z',
  });
  for (const seed of [1, 2, 3, 4]) {
    const { plan: after } = reviseWeek(before, 'More variety across the week', family, numbers(seed));
    expect(meatsOf(after)).toBeGreaterThan(meatsOf(before));
  }
});

test('more variety cooks two dishes ahead in place of one for four days, in the time that there is', () => {
  const days = [0, 1, 2, 3, 4];
  const meals = { breakfast: days, lunch: days, dinner: [0, 1, 2, 3], snack: [] };
  const house = {
    ...prepper,
    prefs: { ...prepper.prefs, people: 1, meals, days, prepMinutes: 120 as const },
  };
  const before = MealPlanSchema.parse({
    ...makeWeek({ ...house, lately: new Map(), random }),
    createdAt: '2026-03-01T10:00:00.000Z',
  });
  const { plan: after } = reviseWeek(before, 'More variety across the week', house, random);
  const dinnersOf = (week: MealPlan) =>
    week.meals.filter(({ slot }) => slot === 'dinner').map((dinner) => dinner.days?.join());
  // A dinner without `days` would show as undefined here, so this also proves that both new
  // dinners are batches.
  expect([dinnersOf(before), dinnersOf(after)]).toEqual([['0,1,2,3'], ['0,1', '2,3']]);
  // One dinner more than before, and no name twice in the week.
  expect(new Set(after.meals.map(({ name }) => name)).size).toBe(before.meals.length + 1);
  expect(after.prep?.minutes).toBeLessThanOrEqual(120);
});

test.each([
  'More variety across the week',
  'a different dinner',
  'no fish, no shrimp',
  'more chicken',
  'Make it cheaper',
  'Quicker meals',
])('"%s" brings back nothing of the week before', (wish) => {
  const namesFrom = (house: Household) =>
    changedIn(reviseWeek(plan, wish, house, random).plan).map(({ name }) => name);
  // What the wish brings at first is then declared to be last week's food. With the same random
  // number these are the very dishes that would come again if justHad were ignored.
  const justHad = new Set(namesFrom(household));
  const names = namesFrom({ ...household, justHad });
  expect(names.length).toBeGreaterThan(0);
  expect(names.filter((name) => justHad.has(name))).toEqual([]);
});

test('what is offered for a meal was not on the week before', () => {
  const [meal] = plan.meals;
  if (!meal) throw new Error('There is no meal.');
  const namesFor = (house: Household) =>
    otherMeals(plan, meal, house, new Set(), random).map(({ name }) => name);
  const justHad = new Set(namesFor(household));
  expect(namesFor({ ...household, justHad }).filter((name) => justHad.has(name))).toEqual([]);
});

test('a dish that is named comes, though the day has one like it and the week before had it', () => {
  const names = ['Pork and green beans', 'Pasta with chickpeas', 'Turkey and black bean chili'];
  const justHad = new Set(names);
  const days = ['Monday', 'Wednesday', 'Friday'];
  for (const day of days)
    for (const name of names.filter((one) => !plan.meals.some((meal) => meal.name === one))) {
      const after = reviseWeek(plan, `${name} on ${day}`, { ...household, justHad }, random).plan;
      // Exactly this dish and no other change, although justHad holds its name: what is named
      // outright comes before the rule against repeats.
      expect(changedIn(after).map((meal) => meal.name)).toEqual([name]);
    }
});

test('two foods for a dinner with one of them bring both, or the answer names the one', () => {
  const bolognese = revise('spaghetti bolognese for dinner on Friday');
  const dinner = revise('pasta and broccoli for dinner on Friday', bolognese).meals.find(
    ({ slot, day }) => slot === 'dinner' && day === 4,
  );
  expect([/pasta/i, /broccoli/i].map((food) => dinner && has(food)(dinner))).toEqual([true, true]);
  // No dish with both is found, and whyUnchanged then lists just those wished foods the week has
  // already. Tuna isn't among them, so the answer names beef alone.
  expect(() => revise('beef and tuna for dinner on Friday', bolognese)).toThrow(
    'Your week has beef already.',
  );
});

test('who wants more protein gets more than before', () => {
  const days = [0, 1, 2, 3, 4];
  const meals = { breakfast: [], lunch: [], dinner: days, snack: [] };
  const house = { weekStart, prefs: { ...prefs, meals, days, people: 1, budgetUsd: 90 } };
  const targets = { kcal: 2500, proteinG: 130, carbsG: 340, fatG: 69 };
  const proteinG = (week: MealPlan) => sumOf(week.meals, ({ perServing }) => perServing.proteinG);
  for (let seed = 1; seed <= 3; seed++) {
    const random = numbers(seed);
    const made = makeWeek({ ...house, targets, lately: new Map(), random });
    const before = MealPlanSchema.parse({ ...made, createdAt: '' });
    const { plan: after } = reviseWeek(before, 'more protein', house, random);
    expect(proteinG(after), `seed ${seed}`).toBeGreaterThan(proteinG(before));
  }
});

test('a food for every day comes every day', () => {
  const after = revise('salmon for dinner every day');
  // Seven dinners with salmon, one for each day. The next line makes sure breakfast and lunch were
  // left as they were.
  expect(after.meals.filter(({ slot }) => slot === 'dinner').filter(has(/salmon/i))).toHaveLength(7);
  expect(changedIn(after).every(({ slot }) => slot === 'dinner')).toBe(true);
});

test('a food that is wished for comes in other dishes each time', () => {
  const names = changedIn(revise('more chicken, more chicken')).map(({ name }) => name);
  expect(names.length).toBeGreaterThan(1);
  expect(new Set(names).size).toBe(names.length);
});

test('something spicy with beef is both, not any spicy breakfast', () => {
  const meals = { breakfast: EVERY_DAY, lunch: EVERY_DAY, dinner: EVERY_DAY, snack: [] };
  const house = { weekStart, prefs: { ...prefs, budgetUsd: 160, meals } };
  const week = MealPlanSchema.parse({
    ...makeWeek({ ...house, lately: new Map(), random: numbers(2) }),
    createdAt: '',
  });
  for (let seed = 9; seed <= 12; seed++) {
    const { summary } = reviseWeek(week, 'something spicy with beef', house, numbers(seed));
    // A summary has the dish's name just when a single meal changed; “3 meals changed.” would
    // fail. So the test asks for one new meal, with beef in its name.
    expect(summary).toMatch(/beef|steak/i);
  }
});

test.each([
  ['qwertz', "didn't get “qwertz”"],
  ['lobster on Friday', 'found no dish for “lobster”'],
  ['fish tacos', 'found no dish for “fish tacos”'],
  ["We aren't home on Tuesday", 'To leave out a meal'],
  ['Leftovers for lunch on Thursday', 'To leave out a meal'],
  ['Add a snack', 'Nothing is planned there'],
  ['Six guests on Saturday', 'How many you cook for'],
  ['less salt', "doesn't plan by salt"],
  ['I hate cooking', "didn't get that"],
])('"%s" costs no change, and the answer says why', (feedback, why) => {
  expect(() => revise(feedback)).toThrow(why);
});

test.each([
  ['We eat out on Friday', 'Skip that meal and log what you eat'],
  ['Add a snack', 'Nothing is planned there. Log what you eat there'],
])('after the shopping "%s" is no reason to plan other dishes', (feedback, advice) => {
  // A ticked item means the shopping has begun. The advice then changes from picking other days,
  // which would plan the whole week again, to logging what is eaten.
  const bought = { ...prepWeek(), checked: ['rice:cup'] };
  expect(() => reviseWeek(bought, feedback, prepper, random)).toThrow(advice);
});
