/*
 * Plays weeks of shopping, cooking and changed plans against the pantry and checks what it says is
 * at home and what is still to buy. One helper drives the pantry through fake records and plans,
 * with a clock that moves only when a test waits; another keeps the same week in plain grams as a
 * model of the truth. The first test sends random acts through both and compares them at the end.
 * The others tell fixed stories with known grams, or check rules between two weeks and between a
 * cooked dish and the one that replaces it.
 */
import { type FuelAisle, type Meal, type MealPlan, mealShopList, sumOf } from '@brovik/shared';
import fc from 'fast-check';
import { expect, test } from 'vitest';
import type { Records } from '../store/records';
import type { MealPlans } from './meal-plans';
import { createPantry } from './pantry';

/** Other weeks, and more of them: BROVIK_RUNS=2000 npx vitest run pantry */
const RUNS = Number(process.env.BROVIK_RUNS);

/**
 * The clock of each household starts at noon UTC on the first of these days; the second begins the
 * week right after.
 */
const MONDAY = '2026-06-01';
const NEXT = '2026-06-08';
/**
 * `day` counts from the start of the week, so the peas are not due before its fifth day. `key` is
 * what the pantry files a food under and can differ from the name in lower case, as with the peas.
 */
const FOODS = {
  rice: { name: 'White rice', key: 'white rice', aisle: 'pantry', packG: 2268, day: 0 },
  oil: { name: 'Olive oil', key: 'olive oil', aisle: 'pantry', packG: 680, day: 0 },
  peas: { name: 'Frozen peas', key: 'peas', aisle: 'frozen', packG: 340, day: 4 },
} satisfies Record<string, { name: string; key: string; aisle: FuelAisle; packG: number; day: number }>;
type Food = keyof typeof FOODS;
const ALL = Object.keys(FOODS) as Food[];
type Grams = Partial<Record<Food, number>>;

/**
 * Has only the fields that these tests need, hence the cast. Foods with no grams, or 0, get no
 * ingredient. `days` is filled for a dish that is cooked ahead and empty for one that is cooked on
 * its day.
 */
const dishOf = (dish: string, days: number[], needs: Grams, day = 0) =>
  ({
    name: dish,
    day,
    days,
    ingredients: ALL.filter((food) => needs[food]).map((food) => {
      const { name, aisle } = FOODS[food];
      const grams = needs[food];
      return { name, aisle, amount: grams, unit: 'g', grams, costUsd: 1 };
    }),
  }) as unknown as Meal;

/** An account whose weeks have a dish for each food, cooked ahead or on its day. */
function household(isPrep = false) {
  let now = Date.parse(`${MONDAY}T12:00:00Z`);
  const today = () => new Date(now).toISOString().slice(0, 10);
  // One slot for whatever is stored, of any kind or account. Values are copied on the way in and
  // out, so a change to something that was read lasts only if it is put back.
  let stored: unknown;
  const put = (_: unknown, value: unknown) => {
    stored = structuredClone(value);
    return value;
  };
  const records = { of: () => ({ get: () => structuredClone(stored), put }) } as unknown as Records;
  // Plans get in here only through `save`, which the pantry has to call. For a week that was not
  // built, `planOf` gives undefined in spite of its type.
  const weeks = new Map<string, MealPlan>();
  const planOf = (week: string) => weeks.get(week) as MealPlan;
  const plans = {
    today,
    get: (_: string, week: string) => weeks.get(week),
    needed: (_: string, week: string) => planOf(week),
    save: (_: string, plan: MealPlan) => weeks.set(plan.weekStart, plan).get(plan.weekStart),
    list: () => [...weeks.values()].sort((a, b) => b.weekStart.localeCompare(a.weekStart)),
    // Both the first day of the week and the day of the build must be over: a plan built today is
    // not under way yet.
    isUnderWay: (_: string, { weekStart, createdAt }: MealPlan) =>
      weekStart < today() && createdAt.slice(0, 10) < today(),
  } as unknown as MealPlans;
  const pantry = createPantry(records, plans, () => now);

  const mealsOf = (needs: Grams) =>
    ALL.filter((food) => needs[food]).map((food) => {
      const { day } = FOODS[food];
      return dishOf(food, isPrep ? [day, day + 1] : [], { [food]: needs[food] }, day);
    });
  // What `checked` holds for a line of the list, "white rice:g" for the rice. It is not the key
  // that `say` and `home` use.
  const lineOf = (food: Food) => `${FOODS[food].name.toLowerCase()}:g`;
  return {
    wait(days = 1) {
      now += days * 86_400_000;
    },
    // Starts with nothing ticked and takes its date from the clock. `swap` and `cook` keep the
    // ticks and the date of the stored plan, so they need a `build` before them.
    build(needs: Grams, weekStart = MONDAY) {
      const createdAt = new Date(now).toISOString();
      const plan = { weekStart, createdAt, store: 'aldi', checked: [] as string[], meals: mealsOf(needs) };
      pantry.rebuild('', plan as unknown as MealPlan);
    },
    swap: (needs: Grams) => pantry.change('', { ...planOf(MONDAY), meals: mealsOf(needs) }),
    cook: (...meals: Meal[]) => pantry.change('', { ...planOf(MONDAY), meals }),
    // Hands over all ticked lines and not just the new one; the set keeps a second tick from
    // listing a line twice.
    tick: (food: Food, week = MONDAY) =>
      pantry.tick('', week, [...new Set([...planOf(week).checked, lineOf(food)])]),
    untick: (food: Food) =>
      pantry.tick(
        '',
        MONDAY,
        planOf(MONDAY).checked.filter((key) => key !== lineOf(food)),
      ),
    // Zero grams are passed on as null. Without a week the word is about the kitchen as it is now,
    // with one about the stock for that week.
    say(food: Food, grams: number, week?: string) {
      const { name, key, aisle } = FOODS[food];
      pantry.set('', { [key]: grams ? { name, aisle, unit: 'g', gPerUnit: 1, grams } : null }, week);
    },
    skip: () => pantry.skip('', MONDAY),
    /** What the pantry shows. */
    home(): Grams {
      // Half a gram or less counts as nothing, here and in the model, so rounding can't make them
      // differ.
      const { items } = pantry.get('');
      return Object.fromEntries(
        ALL.map((food) => [food, items[FOODS[food].key]?.grams ?? 0] as const).filter(
          ([, grams]) => grams > 0.5,
        ),
      );
    },
    /** Each food of the grocery list: at home, in the cart, or the packs to buy. */
    list(weekStart = MONDAY) {
      const { week } = pantry.get('', weekStart);
      const plan = planOf(weekStart);
      // Being covered comes before being ticked: a line that the stock covers shows as at home
      // even if it is in `checked`.
      const { items, covered } = mealShopList(plan, week?.stock ?? {}, week?.packs ?? {});
      return Object.fromEntries(
        [...items, ...covered].map(({ key, covered, packs }) => [
          ALL.find((food) => lineOf(food) === key),
          covered ? 'home' : plan.checked.includes(key) ? 'cart' : packs,
        ]),
      );
    },
  };
}

/** What is true of one week, in plain grams: on the shelf, in the cart, and in the dishes. */
function kitchen() {
  const [shelf, cart, need] = [1, 2, 3].map(() => ({ rice: 0, oil: 0, peas: 0 })) as [
    Record<Food, number>,
    Record<Food, number>,
    Record<Food, number>,
  ];
  // What was said after the shopping day, with the cart of that moment. `home` believes it until
  // the cart grows beyond that.
  const said = new Map<Food, { grams: number; cart: number }>();
  /** What was bought without a tick; nothing until the shopping day is over. */
  let unticked: Grams | undefined;
  let isSkipped = false;
  // Who ticks a food that was already taken as bought does use the ticks, so from then on only the
  // cart counts. If rice and peas were both taken as bought and only the rice is ticked later, the
  // peas were not bought after all.
  const isTicker = () => ALL.some((food) => cart[food] && unticked?.[food]);
  const isEnough = (grams: number, needed: number) => grams >= needed * 0.97;
  // Whole packs for what the shelf lacks, or nothing if it holds 97% of the need. For 600 g of
  // peas with 200 g on the shelf, 400 g are missing: two packs, 680 g. The cart is left out, so a
  // ticked line keeps its amount.
  function toBuy(food: Food): number {
    const { packG } = FOODS[food];
    return isEnough(shelf[food], need[food]) ? 0 : Math.ceil((need[food] - shelf[food]) / packG) * packG;
  }
  return {
    toBuy,
    wait() {
      // Only the first wait decides this. With anything in the cart, the ticks are believed and
      // nothing else was bought; with an empty cart, the whole list was.
      unticked ??= ALL.some((food) => cart[food])
        ? {}
        : Object.fromEntries(ALL.map((food) => [food, toBuy(food)]));
    },
    plan(needs: Grams) {
      // What was taken as bought for the old dishes stays bought, so it moves to the cart before
      // the needs change. Words said earlier get the new cart as their mark, or `home` would drop
      // them because the cart grew.
      if (unticked && ALL.some((food) => unticked?.[food]) && !isTicker()) {
        Object.assign(cart, unticked);
        for (const [food, { grams }] of said) said.set(food, { grams, cart: cart[food] });
      }
      // Empty, not undefined: the shopping day stays over, but nothing more is taken as bought.
      if (unticked) unticked = {};
      for (const food of ALL) {
        need[food] = needs[food] ?? 0;
        // `toBuy` has to see the new need, so that is set first. Until the shopping day is over,
        // ticked packs that the list no longer asks for go onto the shelf: a pack of rice is still
        // there when its dish is gone.
        if (unticked || toBuy(food)) continue;
        shelf[food] += cart[food];
        cart[food] = 0;
      }
    },
    tick(food: Food) {
      // A need that shrank does not take packs out of the cart again.
      cart[food] = Math.max(cart[food], toBuy(food));
    },
    untick(food: Food) {
      // A cart that is too small for the new need shows as packs to buy, so its line has no tick
      // to take away.
      if (isEnough(cart[food], toBuy(food))) cart[food] = 0;
    },
    say(food: Food, grams: number, isForWeek: boolean) {
      if (unticked && !isForWeek) {
        said.set(food, { grams, cart: cart[food] });
        return;
      }
      shelf[food] = grams;
      // If the shelf now covers the need, the cart is emptied; otherwise its packs would count on
      // top of the grams just said.
      if (!unticked && need[food] && !toBuy(food)) cart[food] = 0;
    },
    skip() {
      // In a skipped week nothing is cooked and nothing was bought without a tick, so `home` adds
      // shelf and cart and takes off no dish.
      isSkipped = true;
      unticked = {};
    },
    home(): Grams {
      const gramsOf = (food: Food) => {
        const word = said.get(food);
        if (word && cart[food] <= word.cart) return word.grams;
        if (isSkipped) return shelf[food] + cart[food];
        return (
          shelf[food] + (isTicker() ? cart[food] : Math.max(cart[food], unticked?.[food] ?? 0)) - need[food]
        );
      };
      return Object.fromEntries(
        ALL.map((food) => [food, gramsOf(food)] as const).filter(([, grams]) => grams > 0.5),
      );
    },
    list: () =>
      Object.fromEntries(
        ALL.filter((food) => need[food]).map((food) => {
          const grams = toBuy(food);
          return [food, !grams ? 'home' : isEnough(cart[food], grams) ? 'cart' : grams / FOODS[food].packG];
        }),
      ),
  };
}

test('whatever is bought, swapped and said in a week, the pantry and the list hold what a kitchen does', () => {
  const food = fc.constantFrom(...ALL);
  const grams = fc.constantFrom(0, 200, 600, 3000);
  const needs = fc.record({ rice: grams, oil: grams, peas: grams });
  const act = fc.oneof(
    fc.record({ does: fc.constantFrom('tick' as const, 'untick' as const), food }),
    fc.record({ does: fc.constantFrom('swap' as const, 'build' as const), needs }),
    fc.record({ does: fc.constant('say' as const), food, grams, isForWeek: fc.boolean() }),
    fc.record({ does: fc.constantFrom('wait' as const, 'look' as const, 'skip' as const) }),
  );
  fc.assert(
    fc.property(needs, fc.array(act, { maxLength: 12 }), (first, acts) => {
      const [house, truth] = [household(), kitchen()];
      house.build(first);
      truth.plan(first);
      let days = 0;
      // The wait at the end makes sure that a day has passed before the two are compared, since
      // the model's `home` takes the dishes as cooked.
      for (const one of [...acts, { does: 'wait' as const }]) {
        // The model isn't told: looking must not change what comes out later.
        if (one.does === 'look') house.home();
        // At most six waits get through, which ends on the last day of the week.
        if (one.does === 'wait' && ++days < 7) {
          house.wait();
          truth.wait();
        }
        if (one.does === 'skip' && days) {
          house.skip();
          truth.skip();
        }
        if (one.does === 'swap' || one.does === 'build') {
          // What a week under way is built anew from is told below.
          house[days ? 'swap' : one.does](one.needs);
          truth.plan(one.needs);
        }
        if (one.does === 'say') {
          // Before the first wait the model takes any word as stock for the week, so the pantry is
          // told it that way.
          const isForWeek = one.isForWeek || days === 0;
          house.say(one.food, one.grams, isForWeek ? MONDAY : undefined);
          truth.say(one.food, one.grams, isForWeek);
        }
        // Only what is on the list can be pressed.
        if ((one.does === 'tick' || one.does === 'untick') && truth.toBuy(one.food)) {
          house[one.does](one.food);
          truth[one.does](one.food);
        }
      }
      expect([house.home(), house.list()]).toEqual([truth.home(), truth.list()]);
    }),
    RUNS ? { numRuns: RUNS } : { numRuns: 100, seed: 36 },
  );
});

type House = ReturnType<typeof household>;
/**
 * One tuple for each method of the house, its name and then its arguments, so the stories below
 * are checked against the real signatures.
 */
type Act = { [Does in keyof House]: [does: Does, ...Parameters<House[Does]>] }[keyof House];
const both = { rice: 1000, peas: 100 };

// The grams follow from whole packs. In the first story 2268 g of rice less 1000 g for each week
// leave 268 g, and 340 g of peas less 100 g leave 240 g. In the second, the rice ticked for the
// next week adds a pack: 1268 + 2268 - 1000 = 2536 g. In the third, the rice was due on the first
// day and is used, while the peas were not due yet and their pack is still whole when the week is
// built anew.
test.each<[string, Act[], Grams]>([
  [
    'the next week uses what this one left',
    [
      ['build', { rice: 1000 }],
      ['build', both, NEXT],
      ['wait', 8],
    ],
    { rice: 268, peas: 240 },
  ],
  [
    'and what was said and bought for it beforehand, though nobody has looked since',
    [
      ['build', both],
      ['build', both, NEXT],
      ['say', 'oil', 400, NEXT],
      ['tick', 'rice', NEXT],
      ['wait', 14],
    ],
    { rice: 2536, oil: 400, peas: 140 },
  ],
  [
    'a week built anew finds what was not cooked yet',
    [['build', both], ['tick', 'rice'], ['tick', 'peas'], ['wait', 2], ['build', { peas: 100 }], ['wait']],
    { rice: 1268, peas: 240 },
  ],
  [
    'and of what was never ticked only what the user speaks of',
    [
      ['build', both],
      ['wait', 2],
      ['say', 'oil', 300],
      ['say', 'rice', 400],
      ['build', { peas: 100 }],
      ['wait'],
    ],
    { rice: 400, oil: 300, peas: 240 },
  ],
])('%s', (_, acts, left) => {
  const house = household();
  // The cast is needed because TypeScript can't match the arguments to a method picked from a
  // union.
  for (const [does, ...how] of acts) (house[does] as (...how: unknown[]) => unknown)(...how);
  expect(house.home()).toEqual(left);
});

test('what was cooked on the prep day is used up, whatever takes its place', () => {
  const house = household(true);
  const prepped = { rice: 1000, oil: 100 };
  house.build(prepped);
  house.wait();
  // The dishes change, go away and come back, yet the shelf stays at 2268 - 1000 g of rice and 580
  // g of oil: the prep is taken off once, neither given back nor counted twice.
  for (const needs of [{ oil: 100, peas: 100 }, {}, prepped]) {
    house.swap(needs);
    expect(house.home()).toEqual({ rice: 1268, oil: 580 });
  }
});

test('next week’s list asks for what is missing once what is ticked for this one is used', () => {
  const food = fc.constantFrom(...ALL);
  const grams = fc.constantFrom(0, 100, 600, 3000);
  const needs = fc.record({ rice: grams, oil: grams, peas: grams });
  const week = fc.constantFrom(MONDAY, NEXT);
  const act = fc.oneof(
    fc.record({ does: fc.constant('tick' as const), food, week }),
    fc.record({ does: fc.constant('say' as const), food, grams, week }),
    fc.record({ does: fc.constant('swap' as const), needs }),
  );
  fc.assert(
    fc.property(needs, needs, fc.array(act, { maxLength: 8 }), (first, second, acts) => {
      const house = household();
      // Oil is in this week's plan whatever is drawn, here and at each swap, so its line is there
      // to be ticked at the end.
      house.build({ ...first, oil: 100 });
      house.build(second, NEXT);
      for (const one of acts) {
        if (one.does === 'tick') house.tick(one.food, one.week);
        if (one.does === 'say') {
          house.say(one.food, one.grams, one.week);
          // Who says that there is none of a food for the next week must not find it listed as at
          // home; it may be missing from the list if no dish needs it.
          if (one.grams === 0 && one.week === NEXT) expect(house.list(NEXT)[one.food]).not.toBe('home');
        }
        if (one.does === 'swap') house.swap({ ...one.needs, oil: 100 });
      }
      // Of a list without a tick all counts as bought the next day.
      house.say('oil', 0, MONDAY);
      house.tick('oil');
      const list = house.list(NEXT);
      house.wait();
      // The list made before the day passes has to foresee what this week will leave, so it may
      // not change once the day is over.
      expect(list).toEqual(house.list(NEXT));
      // The ticked pack of 680 g less 100 g for this week leaves 580 g, enough for the next.
      if (second.oil === 100) expect(list.oil).toBe('home');
    }),
    RUNS ? { numRuns: RUNS } : { numRuns: 100, seed: 36 },
  );
});

test('a dish that takes the place of a cooked one needs groceries of its own', () => {
  const grams = fc.constantFrom(0, 200, 600, 1500);
  const needs = fc.record({ rice: grams, oil: grams, peas: grams });
  const act = fc.record({ at: fc.constantFrom(0, 1), needs, isBought: fc.boolean() });
  fc.assert(
    fc.property(needs, needs, fc.array(act, { maxLength: 5 }), (first, second, acts) => {
      const house = household(true);
      const cooked = [dishOf('first', [0, 1], { ...first, oil: 100 }), dishOf('second', [2, 3], second)];
      // A copy of the list with the same dish objects: `leftOf` relies on that to count a cooked
      // dish that is still planned only once.
      const planned = [...cooked];
      const bought = { rice: 0, oil: 0, peas: 0 };
      const needOf = (food: Food, meals: Iterable<Meal>) =>
        sumOf([...meals], ({ ingredients }) =>
          sumOf(ingredients, ({ name, grams = 0 }) => (name === FOODS[food].name ? grams : 0)),
        );
      // Cooked dishes count even after they were replaced, since their food is gone. A replacement
      // that gives way to another drops out, as it was never cooked.
      const leftOf = (food: Food) => bought[food] - needOf(food, new Set([...cooked, ...planned]));
      // Up to 3% of what the planned dishes need may be missing before a food has to be bought.
      const isShort = (food: Food) => -leftOf(food) > 0.03 * needOf(food, planned);
      function shop() {
        for (const food of ALL.filter(isShort)) {
          const { packG } = FOODS[food];
          bought[food] += Math.ceil(-leftOf(food) / packG) * packG;
          house.tick(food);
        }
      }
      // `cook` changes a stored plan, so an empty week is built first.
      house.build({});
      house.cook(...planned);
      shop();
      house.wait();
      for (const [index, { at, needs, isBought }] of acts.entries()) {
        planned[at] = dishOf(`dish ${index}`, [], needs);
        house.cook(...planned);
        if (isBought) shop();
      }
      const list = house.list();
      // A number in the list means packs to buy; "home" and "cart" are texts.
      expect(ALL.filter((food) => typeof list[food] === 'number')).toEqual(ALL.filter(isShort));
      const left = ALL.map((food) => [food, leftOf(food)] as const).filter(([, grams]) => grams > 0.5);
      expect(house.home()).toEqual(Object.fromEntries(left));
    }),
    RUNS ? { numRuns: RUNS } : { numRuns: 100, seed: 36 },
  );
});

test.each([
  ['Butter', 28, 'cart'],
  ['Butter', 440, 1],
  ['Cheddar', 150, 1],
])('of the %s that a cooked dish has left, the next one takes its %i g: %s', (name, grams, listed) => {
  const house = household(true);
  // These foods are not in the table above, so the ingredients are written out here and `dishOf`
  // gives only the rest of the meal.
  const dishWith = (dish: string, days: number[], grams: number) => ({
    ...dishOf(dish, days, {}),
    ingredients: [{ name, aisle: 'dairy', amount: grams, unit: 'g', grams, costUsd: 1 }],
  });
  house.build({});
  house.cook(dishWith('first', [0, 1], 100) as Meal);
  // Nothing was ticked, so after a day the list counts as bought. What the first dish leaves of it
  // either covers the second, shown as "cart", or one more pack is needed.
  house.wait();
  house.cook(dishWith('second', [0, 1], grams) as Meal);
  // Only the values are compared: `list` finds no food of the table for this line, so its key is
  // "undefined".
  expect(Object.values(house.list())).toEqual([listed]);
});
