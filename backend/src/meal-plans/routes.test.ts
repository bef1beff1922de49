/*
 * Drives the meal plan routes through a running test backend, as a signed-in user would. The tests
 * share that backend and its clock, and each signs in users of its own, so plans, pantries and
 * daily limits don't mix. Answers are saved first, then a week is generated, and later calls tick,
 * swap, revise or skip it. Time passes only where a test moves the clock, and whoever moves it has
 * to put it back by the same amount, as the tests after it count on Monday. Many therefore collect
 * what they see, restore the clock and only then compare, so that a failed expectation doesn't
 * leave it moved.
 */
import {
  groceryKey,
  type Meal,
  type MealAmountResponse,
  type MealOptionsResponse,
  type MealPantryResponse,
  type MealPlanResponse,
  type MealPrefsResponse,
  type MealReviseResponse,
  type MealWeeksResponse,
  mealShopList,
  pantryKey,
  purchaseOf,
  shareInCart,
} from '@brovik/shared';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startTestBackend } from '../test-backend';

let backend: Awaited<ReturnType<typeof startTestBackend>>;

beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.close());

// The test's clock stands on Monday, 2026-06-01.
const WEEK = '2026-06-01';
const WEEK_PATH = `/v2/fuel/mealplan/week/${WEEK}`;
/**
 * Days count from 0 for Monday to 6 for Sunday. The slots come to five meals, two breakfasts and
 * three dinners, and `days` has just the days that occur in them. Several tests rely on these
 * numbers.
 */
const prefs = {
  store: 'aldi',
  budgetUsd: 120,
  style: 'fresh',
  meals: { breakfast: [0, 1], lunch: [], dinner: [0, 2, 4], snack: [] },
  people: 2,
  days: [0, 1, 2, 4],
  appliances: ['stove', 'oven'],
  maxMinutes: 45,
  diets: ['none', 'no_pork'],
};
/**
 * `Required` only takes the question marks off the response's own fields, so that tests can read
 * `week` without a check. Nothing is verified at run time.
 */
type Pantry = Required<MealPantryResponse>;

/**
 * Signs in a new user, saves the answers and returns the user's calls with three shortcuts. What
 * is in `extra` wins over `prefs`, and `meals: undefined` counts as well: it takes the default
 * slots away instead of leaving them.
 */
async function planner(extra: object = {}) {
  const user = await backend.signIn();
  await user.call('PUT /v2/fuel/mealplan/prefs', { ...prefs, ...extra });
  // Takes the plan out of the body without looking at the status, so a refused build shows up only
  // where the plan is used. Tests of refusals use `call` instead.
  const build = async (body?: object) =>
    (await user.call<MealPlanResponse>(`POST ${WEEK_PATH}/generate`, body)).body.plan;
  const saved = async () => (await user.call<MealPlanResponse>(`GET ${WEEK_PATH}?exact=1`)).body.plan;
  const pantry = async () => (await user.call<Pantry>(`GET /v2/fuel/mealplan/pantry?week=${WEEK}`)).body;
  return { ...user, build, saved, pantry };
}

test('a newcomer answers the questions and gets a week that can be read again and shopped for', async () => {
  const { call } = await backend.signIn();
  expect((await call('GET /v2/fuel/mealplan/prefs')).body).toEqual({ prefs: null });
  // Has to come before the answers are saved: it is their absence that is refused here.
  expect((await call(`POST ${WEEK_PATH}/generate`)).status).toBe(400);
  expect((await call('GET /v2/fuel/mealplan/zip/94110')).body).toMatchObject({
    city: 'San Francisco',
    state: 'CA',
    near: expect.arrayContaining(['safeway']),
  });
  expect((await call('GET /v2/fuel/mealplan/zip/00000')).status).toBe(404);
  const answers = await call<MealPrefsResponse>('PUT /v2/fuel/mealplan/prefs', prefs);
  // "None" was sent beside "no_pork" and falls away, as a real diet contradicts it.
  expect(answers.body.prefs.diets).toEqual(['no_pork']);

  const { plan } = (await call<MealPlanResponse>(`POST ${WEEK_PATH}/generate`)).body;
  expect(plan).toMatchObject({ weekStart: WEEK, store: 'aldi', checked: [], targets: { kcal: 2500 } });
  expect(plan.meals).toHaveLength(5);
  expect(plan.totalUsd).toBeLessThanOrEqual(120);
  expect((await call<MealPlanResponse>(`GET ${WEEK_PATH}?exact=1`)).body.plan).toEqual(plan);

  const brief = async () => (await call<MealWeeksResponse>('GET /v2/fuel/mealplan/weeks')).body.weeks[0];
  // With empty stock and packs the list has everything the plan needs, as for somebody with
  // nothing at home. That is what the brief has to agree with, before and after one line is
  // ticked.
  const list = mealShopList(plan, {}, {}).items;
  expect(await brief()).toMatchObject({ weekStart: WEEK, items: list.length, left: list.length });
  await call(`PUT ${WEEK_PATH}/checked`, { checked: [list[0]?.key] });
  expect((await brief())?.left).toBe(list.length - 1);
  const other = await backend.signIn();
  expect((await other.call('GET /v2/fuel/mealplan/weeks')).body).toEqual({ weeks: [] });
});

// The week is built with a target of 2500, then the setting becomes 2250. While the week runs it
// shows 2250; seven days later it is over and shows the 2500 it was built with.
test('a planned week stands beside the targets of now, and a past one beside its own', async () => {
  const { call, build, saved } = await planner();
  await build();
  await call('PUT /nutrition/settings', { kcalTarget: 2250 });
  expect((await saved()).targets?.kcal).toBe(2250);
  const { now } = backend.clock;
  backend.clock.now += 7 * 24 * 60 * 60_000;
  expect((await saved()).targets?.kcal).toBe(2500);
  backend.clock.now = now;
});

test('part of a week costs its part, and a date that is none is refused', async () => {
  const { build, call } = await planner();
  // Of the five meals three fall on these days: both breakfasts and Monday's dinner. The budget
  // shrinks with them, while the one for the whole week stays beside it.
  expect(await build({ days: [0, 1] })).toMatchObject({ days: [0, 1], budgetUsd: 58, weekBudgetUsd: 120 });
  const meals = { breakfast: [], lunch: [3], dinner: [], snack: [] };
  // Builds on the week before it: days 0 and 1 come from that plan, not from the answers, which
  // would bring 2 and 4 as well. Day 3 joins them because the new lunch is on it.
  expect(await build({ meals })).toMatchObject({
    slots: meals,
    days: [0, 1, 3],
    meals: [{ day: 3, slot: 'lunch' }],
  });
  expect((await call(`POST ${WEEK_PATH}/generate`, { meals: {} })).status).toBe(400);
  expect((await call('POST /v2/fuel/mealplan/week/2026-13-45/generate')).status).toBe(400);
});

test('who plans the rest of a week preps on its first day, not on the one that has passed', async () => {
  const { call } = await planner({ style: 'prep', meals: undefined, prepDay: 6 });
  const build = async (week: string, days: number[]) =>
    (await call<MealPlanResponse>(`POST /v2/fuel/mealplan/week/${week}/generate`, { days })).body.plan.prep
      ?.day;
  // 31 May is the Sunday before the clock's Monday, so prep day 6 is over and the prep moves to
  // day 0. The Sunday of the second week is still to come and keeps its prep.
  expect(await build('2026-05-31', [0, 1, 2])).toBe(0);
  expect(await build('2026-06-07', [0, 1, 2])).toBe(6);
});

test('what the first days of a week had comes back neither in its new plan nor in the next one', async () => {
  const { build, call } = await planner({ meals: undefined, days: [0, 1, 2, 3, 4, 5, 6] });
  const day = 86_400_000;
  // With no slots given there is one meal a day, so the first three are those of Monday to
  // Wednesday, the days that are over once the clock has moved.
  const had = (await build()).meals.slice(0, 3).map(({ name }) => name);
  backend.clock.now += 3 * day;
  const plans = [await build(), await build(), await build()];
  for (let next = 0; next < 3; next++)
    plans.push((await call<MealPlanResponse>('POST /v2/fuel/mealplan/week/2026-06-08/generate')).body.plan);
  backend.clock.now -= 3 * day;
  const names = plans.flatMap(({ meals }) => meals.map(({ name }) => name));
  // Three rebuilds from Thursday on have four meals each, and three builds of the next week seven
  // each: 12 + 21 = 33. Without this count, plans that came back too short could pass the check
  // below.
  expect(names).toHaveLength(33);
  expect(names.filter((name) => had.includes(name))).toEqual([]);
});

test('a dish that was swapped out does not come back the week after', async () => {
  const { build, call } = await planner({ meals: undefined, days: [0, 1, 2, 3, 4, 5, 6] });
  const { meals } = await build();
  // Puts the first option in the place of every meal. The names to look for later come from
  // `meals`, the plan as it was before the swaps, so they are the dishes that were turned down.
  for (const { id } of meals) {
    const path = `${WEEK_PATH}/meals/${id}`;
    const [dish] = (await call<MealOptionsResponse>(`POST ${path}/options`)).body.options;
    await call(`PUT ${path}`, dish);
  }
  const { plan } = (await call<MealPlanResponse>('POST /v2/fuel/mealplan/week/2026-06-08/generate')).body;
  const out = meals.map(({ name }) => name);
  expect(plan.meals.filter(({ name }) => out.includes(name))).toEqual([]);
});

test('a different dinner is another one each time', async () => {
  const { build, call } = await planner();
  const different = async () =>
    (await call<MealReviseResponse>(`POST ${WEEK_PATH}/revise`, { feedback: 'a different dinner on Friday' }))
      .body.plan;
  // Three changes are as many as a plan allows, so this can't be stretched to a fourth without a
  // new build.
  const plans = [await build(), await different(), await different(), await different()];
  const fridays = plans.map(({ meals }) => meals.find(({ day }) => day === 4)?.name);
  // Four plans with four names on day 4: a change may bring back neither the dish just replaced
  // nor an earlier one.
  expect(new Set(fridays).size).toBe(4);
});

test('the prep of the rest of a week is counted once its day is over', async () => {
  const { call } = await planner({ style: 'prep', meals: undefined, prepDay: 6 });
  // The Sunday is over and the first planned day is Wednesday, so the prep is on day 2. Looked at
  // from Monday to Thursday, the week is counted on Thursday only, when that Wednesday has passed.
  await call('POST /v2/fuel/mealplan/week/2026-05-31/generate', { days: [2, 3, 4] });
  const counted = [];
  for (let day = 0; day < 4; day++) {
    counted.push((await call<Pantry>('GET /v2/fuel/mealplan/pantry?week=2026-05-31')).body.week.counted);
    backend.clock.now += 86_400_000;
  }
  // The loop moves the clock after its last look too, so four days go back, not three.
  backend.clock.now -= 4 * 86_400_000;
  expect(counted).toEqual([false, false, false, true]);
});

test('a week that was built anew as a prep week is neither back on its Sunday nor used up as well', async () => {
  const { build, call, pantry } = await planner();
  const checked = mealShopList(await build(), {}, {}).items.map(({ key }) => key);
  await call(`PUT ${WEEK_PATH}/checked`, { checked });
  // Asks without `exact`, so the answer may be a week that began on another day and merely holds
  // this one. No plan gives undefined.
  const holding = async (day: string) =>
    (await call<MealPlanResponse>(`GET /v2/fuel/mealplan/week/${day}`)).body.plan?.weekStart;
  const day = 86_400_000;
  backend.clock.now += day;
  // What is at home on Tuesday while the fresh week is the one that counts. It is the measure for
  // `left`, taken after the prep week has replaced it.
  const used = (await pantry()).items;
  const seen = [await holding('2026-06-07')];
  await call('PUT /v2/fuel/mealplan/prefs', { ...prefs, style: 'prep', prepDay: 6 });
  await call('POST /v2/fuel/mealplan/week/2026-05-31/generate', { days: [2, 4] });
  seen.push(await holding('2026-06-05'), await holding('2026-06-07'));
  const left = (await pantry()).items;
  backend.clock.now -= day;
  // Sunday 7 June first belongs to the week of 1 June. The prep week runs from 31 May to 6 June,
  // so it holds the 5th but not the 7th, and the replaced week must not turn up again to fill that
  // Sunday.
  expect(seen).toEqual([WEEK, '2026-05-31', undefined]);
  const grams = (items: Pantry['items']) => Object.values(items).reduce((sum, item) => sum + item.grams, 0);
  // More is at home than before, as the replaced week's meals are no longer taken off. If both
  // weeks were used up, it would be less.
  expect(grams(left)).toBeGreaterThan(grams(used));
});

test('a week that gave way to a prep week before it began is never counted', async () => {
  const { build, call } = await planner();
  await build();
  // The clock stands still by itself. Without this second both weeks would be built at the same
  // moment, and neither would be the later one.
  backend.clock.now += 1000;
  await call('PUT /v2/fuel/mealplan/prefs', { ...prefs, style: 'prep', prepDay: 6 });
  await call('POST /v2/fuel/mealplan/week/2026-05-31/generate', { days: [2, 4] });
  backend.clock.now += 5 * 86_400_000;
  const counted = async (week: string) =>
    (await call<Pantry>(`GET /v2/fuel/mealplan/pantry?week=${week}`)).body.week.counted;
  const seen = [await counted('2026-05-31'), await counted(WEEK)];
  backend.clock.now -= 5 * 86_400_000 + 1000;
  expect(seen).toEqual([true, false]);
});

test('a plan for the weekend after a week that ended on Friday leaves that one’s rests at home', async () => {
  const { call, build, pantry } = await planner({ style: 'prep', prepDay: 5 });
  // Prep day 5 is a Saturday, so this week starts on 30 May and its last planned day is Friday, 5
  // June. The clock then goes to Saturday the 6th, when its meals are over.
  await call('POST /v2/fuel/mealplan/week/2026-05-30/generate');
  const { now } = backend.clock;
  backend.clock.now += 5 * 86_400_000;
  const before = (await pantry()).items;
  await call('PUT /v2/fuel/mealplan/prefs', prefs);
  await build({ days: [5, 6] });
  const after = (await pantry()).items;
  backend.clock.now = now;
  // Guards the comparison below: two empty pantries would be equal as well.
  expect(Object.keys(before).length).toBeGreaterThan(0);
  expect(after).toEqual(before);
});

// Both weeks cover the same working days, the prep week from Sunday 7 June and the fresh one from
// Monday the 8th. The later build wins, but the shopping ticked for the first was done and has to
// be found at home.
test('a prep week gives way to a fresh one before its Sunday, and what was bought for it is at home', async () => {
  const { call } = await planner({ style: 'prep', prepDay: 6 });
  const build = async (week: string) =>
    mealShopList(
      (await call<MealPlanResponse>(`POST /v2/fuel/mealplan/week/${week}/generate`)).body.plan,
      {},
      {},
    ).items;
  const bought = await build('2026-06-07');
  const checked = bought.map(({ key }) => key);
  await call('PUT /v2/fuel/mealplan/week/2026-06-07/checked', { checked });
  backend.clock.now += 1000;
  await call('PUT /v2/fuel/mealplan/prefs', prefs);
  const wanted = (await build('2026-06-08')).map((line) => line.pantry);
  // Foods that were bought for the prep week and that the fresh one has no use for. Only these are
  // looked for at home, since what both weeks need may be handled differently.
  const spare = bought.flatMap((line) => (line.pantry && !wanted.includes(line.pantry) ? [line.pantry] : []));
  const pantry = async (week: string) =>
    (await call<Pantry>(`GET /v2/fuel/mealplan/pantry?week=${week}`)).body;
  const home = Object.keys((await pantry('2026-06-08')).items);
  const onSunday = (await call<MealPlanResponse>('GET /v2/fuel/mealplan/week/2026-06-07')).body.plan;
  // Wednesday, 10 June: both weeks would have begun by now, so a prep week that still counted
  // would show it.
  backend.clock.now += 9 * 86_400_000;
  const counted = [(await pantry('2026-06-07')).week.counted, (await pantry('2026-06-08')).week.counted];
  backend.clock.now -= 9 * 86_400_000 + 1000;
  expect(home).toEqual(expect.arrayContaining(spare));
  expect(onSunday).toBeNull();
  expect(counted).toEqual([false, true]);
});

test('at the weekend nothing comes from a prep day that has passed', async () => {
  const cooks = async (prepDay: number, week: string, days: number[]) => {
    const { call } = await planner({ style: 'prep', meals: undefined, days: [0, 1, 2, 3, 4, 5, 6], prepDay });
    const { plan } = (await call<MealPlanResponse>(`POST /v2/fuel/mealplan/week/${week}/generate`, { days }))
      .body;
    // `days` is there on meals that are cooked ahead, and a meal cooked fresh adds nothing. So
    // `ahead` has the days that live off the prep day. Sorting as text is fine for single digits.
    const ahead = plan.meals.flatMap((meal) => meal.days ?? []);
    return { prep: plan.prep?.day, ahead: ahead.sort() };
  };
  backend.clock.now += 5 * 86_400_000;
  // It is Saturday, the last day of a week whose Sunday prep is long over. One day is left, so
  // there is no prep and nothing cooked ahead.
  const saturday = await cooks(6, '2026-05-31', [5]);
  backend.clock.now += 86_400_000;
  // On Sunday the Saturday prep has been missed, so it moves to day 6, today. Days 0 and 1 are the
  // Monday and Tuesday after it and are cooked ahead; Sunday's own meal is not.
  const sunday = await cooks(5, '2026-06-06', [0, 1, 6]);
  backend.clock.now -= 6 * 86_400_000;
  expect(saturday).toEqual({ prep: undefined, ahead: [] });
  expect(sunday).toEqual({ prep: 6, ahead: [0, 1] });
});

test('a dislike that means nothing to the planner is named at once', async () => {
  const { call } = await planner();
  const dislikes = [
    'Red meat',
    'Scallions',
    'Smoothies',
    'Oysters',
    'Eggs and capers',
    'Blorp',
    'Pork and blorp',
  ];
  const { body } = await call('POST /v2/fuel/mealplan/prefs/dislikes', { dislikes });
  // A wish comes back whole and as it was typed. "Eggs and capers" passes because both parts are
  // known, while "Pork and blorp" is named though pork alone would be understood.
  expect(body).toEqual({ unknown: ['Blorp', 'Pork and blorp'] });
});

test('twelve weeks a day are enough, and tomorrow there are new ones', async () => {
  const { build, call } = await planner();
  // Uses up the day's allowance, so the next build is refused with 429. The count starts anew when
  // the clock's day changes, not when a week is over.
  for (let count = 0; count < 12; count++) await build();
  expect((await call(`POST ${WEEK_PATH}/generate`)).status).toBe(429);
  backend.clock.now += 86_400_000;
  expect((await call(`POST ${WEEK_PATH}/generate`)).status).toBe(200);
  backend.clock.now -= 86_400_000;
});

test('a swapped dish takes the place of the old one, on the list and on the prep day too', async () => {
  // Breakfast is cooked fresh and the rest ahead, so the plan has both kinds of meal: those with
  // `days`, which the prep steps speak of, and those without. Both are needed below.
  const { build, call, saved } = await planner({ style: 'prep', prepDay: 0, cookFresh: ['breakfast'] });
  const plan = await build();
  const old = plan.meals.find(({ days }) => days);
  const { options } = (await call<MealOptionsResponse>(`POST ${WEEK_PATH}/meals/${old?.id}/options`)).body;
  // The option takes over the id and the days of the old meal. Without the days it would no longer
  // be cooked ahead and would drop out of the prep steps.
  const chosen = { ...options[0], id: old?.id, days: old?.days } as Meal;
  const { body } = await call<MealPlanResponse>(`PUT ${WEEK_PATH}/meals/${old?.id}`, chosen);
  // A swap changes the plan in place and doesn't make a new one, so its time of creation stays.
  expect(body.plan.createdAt).toBe(plan.createdAt);
  expect(body.plan.meals).toContainEqual(expect.objectContaining({ id: old?.id, name: chosen.name }));
  const steps = body.plan.prep?.steps.map(({ text }) => text).join(' ');
  // Steps name their dish before a colon. Looking for the name with the colon keeps a mention
  // elsewhere in a sentence from counting.
  expect(steps).toContain(`${chosen.name}: `);
  expect(steps).not.toContain(`${old?.name}: `);
  expect(await saved()).toEqual(body.plan);
  expect((await call(`POST ${WEEK_PATH}/meals/nothing/options`)).status).toBe(404);

  // What the cook has written for the prep day stays when another meal than its own changes.
  const written = [{ text: 'Put on some music.' }];
  await call(`PUT ${WEEK_PATH}/steps`, { steps: written });
  const fresh = body.plan.meals.find(({ days }) => !days) as Meal;
  await call(`PUT ${WEEK_PATH}/meals/${fresh.id}`, { ...fresh, name: 'Toast' });
  expect((await saved()).prep?.steps).toEqual(written);
});

test('what was cooked on the prep day is not there for the dish that takes its place', async () => {
  const { build, call, pantry, saved } = await planner({ style: 'prep', prepDay: 0, meals: undefined });
  const food = (name: string, aisle: string) => ({
    name,
    aisle,
    amount: 300,
    unit: 'g',
    grams: 300,
    costUsd: 1,
  });
  const ingredients = [food('Lean ground beef', 'meat'), food('Frozen green beans', 'frozen')];
  // Gives a meal the same two ingredients whatever it is called. From one call to the next only
  // the name changes, so a change on the list comes from the dish being another one, not from its
  // amounts.
  const cook = (meal?: Meal, name = meal?.name) =>
    call(`PUT ${WEEK_PATH}/meals/${meal?.id}`, { ...meal, name, ingredients });
  const { meals } = await build();
  // Two batches for two days each. The 300 g are for a whole batch, so the list starts at 600 g of
  // each food and not at 1200 g.
  expect(meals.map(({ days }) => days?.length)).toEqual([2, 2]);
  for (const meal of meals) await cook(meal);
  await call(`PUT ${WEEK_PATH}/checked`, { checked: ['lean ground beef:g', 'frozen green beans:g'] });
  // Pairs each label with true where the line itself is ticked, or else with the share of its
  // purchase that is already in the cart: 0.5 is half of it, 0 nothing.
  const list = async () => {
    const [plan, { week }] = [await saved(), await pantry()];
    return mealShopList(plan, week.stock, week.packs).items.map((line) => [
      line.label,
      plan.checked.includes(line.key) || shareInCart(purchaseOf(line), plan.checked),
    ]);
  };
  const seen = [await list()];
  backend.clock.now += 86_400_000;
  // The prep day is over, so the batch this dish replaces has been cooked. Its beef and beans are
  // gone, and the new dish has to be shopped for though the list was ticked.
  await cook(meals[1], 'Another dish');
  seen.push(await list());
  const skipped = await call<Pantry>(`POST /v2/fuel/mealplan/pantry/skip/${WEEK}`);
  await cook(meals[0], 'Yet another');
  seen.push(await list());
  backend.clock.now -= 86_400_000;
  expect(seen).toEqual([
    [
      ['1.5 lb', true],
      ['600 g', true],
    ],
    [
      ['1.5 lb', 0.5],
      ['600 g', 0],
    ],
    // It wasn't cooked, after all.
    [['1.5 lb', 0.5]],
  ]);
  // Once the week is skipped, 680 g of green beans are at home. That covers the 600 g of both
  // dishes, which is why the third list has no line for them.
  expect(skipped.body.items['green beans']?.grams).toBe(680);
});

/** So picky that the same dishes come every week. */
const picky = {
  meals: undefined,
  days: [0, 1, 2, 3, 4],
  appliances: ['stove'],
  maxMinutes: 60,
  diets: ['vegan', 'gluten_free'],
  dislikes: ['beans', 'cumin', 'soy', 'peas', 'quinoa', 'noodles', 'pasta', 'mushrooms'],
};

test.each([
  ['prep', 'Lamb', 'none'],
  ['prep', 'Ground beef', 'none'],
  ['fresh', 'Ground beef', 'vegetarian'],
])(
  'in a %s week whose first dish had %s, raw meat for one that is swapped in later is bought by then',
  async (style, name, diet) => {
    const { call, build } = await planner({
      style,
      prepDay: 0,
      meals: { breakfast: [], lunch: [], dinner: [0, 1, 2, 3, 4], snack: [] },
      diets: [diet],
    });
    const { meals } = await build();
    // Made outside `swap`, so `name` is the meat of the table row here, while inside `swap` it is
    // the name of the dish.
    const ingredients = [{ name, aisle: 'meat', amount: 1, unit: 'lb', grams: 454, costUsd: 6 }];
    const swap = async (meal: Meal | undefined, name: string) =>
      (await call<MealPlanResponse>(`PUT ${WEEK_PATH}/meals/${meal?.id}`, { ...meal, name, ingredients }))
        .body.plan;
    await swap(meals[0], 'First dish');
    // A meal without `days` stands for its own day only, hence the default. In a prep week this
    // finds the batch that reaches Friday, in a fresh one Friday's dinner.
    const last = meals.find(({ day, days = [day] }) => days.includes(4));
    backend.clock.now += 2 * 86_400_000;
    const plan = await swap(last, 'Beef and green beans');
    backend.clock.now -= 2 * 86_400_000;
    expect(plan.meals).toContainEqual(expect.objectContaining({ name: 'Beef and green beans', day: 4 }));
    // Counted from Monday the meat would wait four days for Friday, but it is bought on Wednesday
    // at the earliest, so no advice to freeze it may appear. A plan without a note is fine too.
    expect(plan.note ?? '').not.toContain('Freeze');
  },
);

test('a changed amount is in the steps, and in the dish when it is planned again', async () => {
  // The picky answers make the same dishes come every time, so the rice dish is there again in the
  // build at the end.
  const { build, call, saved } = await planner(picky);
  const plan = await build();
  const isRice = ({ name }: { name: string }) => name === 'White rice';
  const meal = plan.meals.find(({ ingredients }) => ingredients.some(isRice)) as Meal;
  const { name: food, amount: from, unit } = meal.ingredients.find(isRice) as Meal['ingredients'][number];
  const change = { mealId: meal.id, food, from, to: 2 * from, unit };
  const changeTo = async (change: object) =>
    (await call<MealAmountResponse>(`POST ${WEEK_PATH}/amount`, change)).body;
  const servingIn = ({ plan: { meals } }: MealAmountResponse) => {
    const { perServing, micros } = meals.find(({ id }) => id === meal.id) as Meal;
    return { perServing, micros };
  };
  const key = groceryKey({ name: food, unit });
  await call(`PUT ${WEEK_PATH}/checked`, { checked: [key] });
  const muchMore = await changeTo({ ...change, to: 15 * from });
  // The rice line was ticked before its amount grew fifteenfold. The tick then stands for the
  // packs already taken, not for the whole line, or the rest would never be bought.
  expect(muchMore.plan.checked).toEqual([expect.stringMatching(/ × white rice$/)]);
  const rice = mealShopList(muchMore.plan, {}, {}).items.find((line) => line.key === key);
  const checkedWith = async (grams: number) => {
    const items = { 'white rice': { name: food, aisle: 'pantry', unit, gPerUnit: 1, grams } };
    await call(`PUT /v2/fuel/mealplan/pantry/items?week=${WEEK}`, { items });
    return (await saved()).checked;
  };
  // Half of the need at home leaves so little to buy that the ticked packs cover it, and the line
  // is ticked whole. With nothing at home the tick shrinks to the packs again.
  expect(await checkedWith((rice?.needG ?? 0) / 2)).toEqual([key]);
  expect(await checkedWith(0)).toEqual(muchMore.plan.checked);
  const asBefore = await changeTo({ ...change, from: 15 * from, to: from });
  expect(asBefore.plan.checked).toEqual([key]);

  const once = await changeTo(change);
  expect(servingIn(once).perServing.carbsG).toBeGreaterThan(meal.perServing.carbsG + 10);
  const { perServing, micros } = meal;
  // There and back has to give exactly the same nutrition, so changes must not pile up rounding
  // errors.
  expect(servingIn(await changeTo({ ...change, from: 2 * from, to: from }))).toEqual({ perServing, micros });
  const body = await changeTo(change);
  // The ratio is to the dish's own amount, not to the last one: after fifteenfold, back, double,
  // back and double again it is 2. The dish has to be left doubled here, as the build below checks
  // that this is remembered.
  expect(body.cook).toMatchObject({ amounts: [{ dish: meal.name, food, ratio: 2 }] });
  expect(body.plan.totalUsd).toBeGreaterThan(plan.totalUsd);
  expect((await call(`POST ${WEEK_PATH}/amount`, { ...change, to: 90_000 })).status).toBe(400);

  const again = (await build()).meals.find(({ name }) => name === meal.name);
  expect(again?.ingredients.find(isRice)?.adjusted).toBe(2);
});

test('the remark about the budget follows a changed amount', async () => {
  const { build, call } = await planner({ budgetUsd: 40 });
  const plan = await build();
  // The dearest food of the dearest meal, so that a change of one amount is enough to break the
  // budget. `toSorted` leaves the plan as it is for the comparison at the end.
  const { id: mealId, ingredients } = plan.meals.toSorted((a, b) => b.costUsd - a.costUsd)[0] as Meal;
  const [dearest] = ingredients.toSorted((a, b) => b.costUsd - a.costUsd);
  const { name: food = '', amount = 1, unit = '' } = dearest ?? {};
  const noteWith = async (from: number, to: number) =>
    (await call<MealAmountResponse>(`POST ${WEEK_PATH}/amount`, { mealId, food, from, to, unit })).body.plan
      .note;
  expect(await noteWith(amount, 19 * amount)).toContain('more than your budget');
  // `from` has to follow the change before it, so the second call starts at 19 times the amount.
  // Back at the old amount the note is the old one again, not merely free of the warning.
  expect(await noteWith(19 * amount, amount)).toBe(plan.note);
});

test('the weeks at a glance count what earlier ones left, whether or not anybody has looked', async () => {
  const { build, call, pantry } = await planner(picky);
  await build();
  await pantry();
  for (const week of ['2026-06-08', '2026-06-15']) await call(`POST /v2/fuel/mealplan/week/${week}/generate`);
  // Two weeks on it is 15 June, so the first two weeks have left their rests for the third. The
  // glance is taken before and after a look at the pantry, which must make no difference.
  backend.clock.now += 14 * 86_400_000;
  const glance = async () => (await call<MealWeeksResponse>('GET /v2/fuel/mealplan/weeks')).body;
  const before = await glance();
  await pantry();
  const after = await glance();
  backend.clock.now -= 14 * 86_400_000;
  expect(before).toEqual(after);
});

test('who plans in the middle of a week buys nothing for the days that have passed', async () => {
  backend.clock.now += 2 * 86_400_000;
  const { build } = await planner();
  // Four ways to ask on a Wednesday: from the answers, over a plan that exists, with days named
  // and with meals named. Monday is dropped even where it is asked for outright.
  const plans = [
    await build(),
    await build(),
    await build({ days: [0, 2, 4] }),
    await build({ meals: prefs.meals }),
  ];
  backend.clock.now -= 2 * 86_400_000;
  for (const plan of plans) {
    expect(plan.days).toEqual([2, 4]);
    expect(plan.meals.map(({ day }) => day)).toEqual([2, 4]);
  }
});

test('three changes in words a plan', async () => {
  const { build, call } = await planner();
  await build();
  const revise = (feedback: string) => call<MealReviseResponse>(`POST ${WEEK_PATH}/revise`, { feedback });
  // What isn't understood is refused and doesn't use up a change: the count below still starts at
  // 1.
  for (const feedback of ['blah', 'More blah']) expect((await revise(feedback)).status).toBe(400);
  for (const revisions of [1, 2, 3]) {
    const { body } = await revise('No beef on Monday and no fish on Friday');
    expect(body).toMatchObject({ plan: { revisions } });
  }
  // The wording is one the planner understands, so it is the limit that refuses it. A new build
  // starts without any changes.
  expect((await revise('A different dinner')).status).toBe(409);
  expect(await build()).not.toHaveProperty('revisions');
});

test('a week is shopped for first, then uses up what is at home, and gives it back when it was not cooked', async () => {
  const { build, call, pantry } = await planner();
  // Runs `look` a day later and puts the clock back even if it fails. `look` has to return a
  // promise, and the clock is back on Monday between calls, so the test goes to and fro between
  // the two days.
  const nextDay = async <Answer>(look: () => Promise<Answer>) => {
    backend.clock.now += 86_400_000;
    return look().finally(() => {
      backend.clock.now -= 86_400_000;
    });
  };
  const plan = await build();
  const open = await pantry();
  expect(open).toMatchObject({ items: {}, week: { counted: false, begun: false, stock: {} } });

  // Two foods from the list with different parts: `line` is put into the pantry in plenty,
  // `bought` is ticked in the shop.
  const [line, bought] = mealShopList(plan, {}, open.week.packs).items.filter(
    (item) => item.pantry && item.pack,
  );
  const { pantry: key = '', name, aisle, unit, gPerUnit = 1, needG = 0 } = line ?? {};
  const full = { items: { [key]: { name, aisle, unit, gPerUnit, grams: 5000 } } };
  const filled = (await call<Pantry>(`PUT /v2/fuel/mealplan/pantry/items?week=${WEEK}`, full)).body;
  expect([filled.week.stock[key], filled.items[key]?.grams]).toEqual([5000, 5000]);

  const used = await nextDay(pantry);
  // `stock` is what the week began with and stays at 5000, while `items` is what is left after its
  // meals. Looking again must not take the need off a second time.
  expect(used.week).toMatchObject({ counted: true, undoable: true, stock: { [key]: 5000 } });
  expect(used.items[key]?.grams).toBeLessThanOrEqual(Math.ceil(5000 - needG));
  expect(await nextDay(pantry)).toEqual(used);
  await call(`PUT ${WEEK_PATH}/checked`, { checked: [bought?.key] });
  const unneeded = [key, bought?.pantry];
  // Takes both foods out of all the meals. Neither is used any more, so the 5000 g are whole again
  // and the ticked purchase is at home in full, not just the part that was needed.
  const withoutIt = await nextDay(async () => {
    for (const meal of plan.meals) {
      const ingredients = meal.ingredients.filter((food) => !unneeded.includes(pantryKey(food.name)));
      await call(`PUT ${WEEK_PATH}/meals/${meal.id}`, { ...meal, ingredients });
    }
    return pantry();
  });
  const kept = { [key]: { grams: 5000 }, [bought?.pantry ?? '']: { grams: bought?.buyG } };
  expect(withoutIt).toMatchObject({ items: kept, week: { counted: true } });

  const skip = async () => (await call<Pantry>(`POST /v2/fuel/mealplan/pantry/skip/${WEEK}`)).body;
  expect((await nextDay(skip)).items[key]?.grams).toBe(5000);
  // A skipped week has begun but isn't counted again at the next look, and there is nothing left
  // to undo.
  expect((await nextDay(pantry)).week).toMatchObject({ counted: false, undoable: false, begun: true });

  await build();
  expect((await pantry()).week.counted).toBe(false);
  expect((await nextDay(pantry)).week.counted).toBe(true);
  await build();
  // The new build ended the skip, so the week was counted once more a day later. Building it again
  // on Monday gives back what that took.
  expect(await pantry()).toMatchObject({ items: { [key]: { grams: 5000 } }, week: { counted: false } });

  await call(`PUT ${WEEK_PATH}/checked`, { checked: [bought?.key] });
  // Here the rebuild happens on the day after. The ticked food was bought for a plan that no
  // longer exists, but it stays among the things at home.
  await nextDay(async () => {
    const { items } = await pantry();
    expect(Object.keys(items).length).toBeGreaterThan(1);
    await build();
    expect(Object.keys((await pantry()).items)).toEqual(Object.keys(items));
  });
});

test('of what was left unticked in the shop nothing is at home the next day', async () => {
  const { build, call, pantry } = await planner();
  const plan = await build();
  const list = mealShopList(plan, {}, (await pantry()).week.packs).items.filter(({ pantry }) => pantry);
  const [missing, short, ...bought] = list;
  // The second line is left unticked too, but half of what it needs is already at home. With a
  // need of 300 g that is 150 g.
  const { pantry: key = '', name, aisle, unit, gPerUnit = 1, needG = 0 } = short ?? {};
  const half = { name, aisle, unit, gPerUnit, grams: Math.ceil(needG / 2) };
  await call('PUT /v2/fuel/mealplan/pantry/items', { items: { [key]: half } });
  await call(`PUT ${WEEK_PATH}/checked`, { checked: bought.map(({ key }) => key) });
  backend.clock.now += 86_400_000;
  const { items } = await pantry();
  backend.clock.now -= 86_400_000;
  expect(bought.length).toBeGreaterThan(0);
  expect(list.filter(({ pantry = '' }) => !(pantry in items))).toEqual([missing]);
  // The half that was there is used up and stops at 0 instead of going below. It keeps its entry,
  // unlike the missing food, which was neither at home nor bought.
  expect(items[key]?.grams).toBe(0);
});

test('what a new dish takes from the shop is at home once it is ticked, and what was said of the rest stays', async () => {
  const { build, call, pantry } = await planner();
  const { meals } = await build();
  backend.clock.now += 86_400_000;
  // Nothing is ticked in this week, and still the pantry has something to offer the day after. The
  // first of it is then said not to be at home, with null.
  const [out = ''] = Object.keys((await pantry()).items);
  const meal = meals.find(({ ingredients }) =>
    ingredients.some(({ name }) => pantryKey(name) === out),
  ) as Meal;
  await call('PUT /v2/fuel/mealplan/pantry/items', { items: { [out]: null } });
  // A tenth more of everything makes the dish need more of `out` as well. That alone must not
  // bring back what the user said is gone.
  const more = meal.ingredients.map((food) => ({ ...food, grams: 1.1 * (food.grams ?? 0) }));
  const gluten = {
    name: 'Vital wheat gluten',
    aisle: 'pantry',
    amount: 1,
    unit: 'tbsp',
    costUsd: 1,
    grams: 9,
  };
  await call(`PUT ${WEEK_PATH}/meals/${meal.id}`, { ...meal, ingredients: [...more, gluten] });
  const atHome = async (checked: string[]) => {
    await call(`PUT ${WEEK_PATH}/checked`, { checked });
    const { items } = await pantry();
    return [out, 'vital wheat gluten'].map((key) => (items[key]?.grams ?? 0) > 0);
  };
  const seen = [await atHome([]), await atHome(['vital wheat gluten:tbsp']), await atHome([])];
  backend.clock.now -= 86_400_000;
  // Only the gluten follows its tick, there and back. `out` stays away throughout, as the ticks
  // say nothing about it.
  expect(seen).toEqual([
    [false, false],
    [false, true],
    [false, false],
  ]);
});

test('what was bought for a dish stays at home when a change needs fewer packs of it', async () => {
  const { build, call, pantry } = await planner();
  const [meal] = (await build()).meals as [Meal];
  // Makes whey the meal's only ingredient, at 30 g a scoop: 3000 g are 100 scoops and 300 g are
  // 10.
  const wheyIn = async (grams: number) => {
    const whey = {
      name: 'Whey protein',
      aisle: 'pantry',
      amount: grams / 30,
      unit: 'scoop',
      costUsd: 1,
      grams,
    };
    await call(`PUT ${WEEK_PATH}/meals/${meal.id}`, { ...meal, ingredients: [whey] });
  };
  await wheyIn(3000);
  await call(`PUT ${WEEK_PATH}/checked`, { checked: ['whey protein:scoop'] });
  backend.clock.now += 86_400_000;
  const left = async () => (await pantry()).items['whey protein']?.grams ?? 0;
  const before = await left();
  await wheyIn(300);
  const after = await left();
  backend.clock.now -= 86_400_000;
  // If the purchase is B, B − 3000 is left before and B − 300 after, which differ by 2700 whatever
  // the pack size. Were the purchase cut down to the packs now needed, the difference would be
  // smaller.
  expect(after - before).toBeCloseTo(2700, 0);
});
