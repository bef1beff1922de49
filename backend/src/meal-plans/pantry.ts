import {
  addDaysIso,
  checkedAfter,
  type DayDate,
  ENOUGH,
  isSameMealWeek,
  type Meal,
  type MealPantryResponse,
  type MealPlan,
  type MealWeekBrief,
  mealDayDate,
  type PantrySet,
  pantryStock,
  purchaseOf,
  takenOut,
} from '@brovik/shared';
import { kind, type Records } from '../store/records';
import { iso } from '../time';
import { type MealPlans, replaces, standing } from './meal-plans';
import {
  hasBegun,
  isBatch,
  listOf,
  reckoned,
  type StoredPantry,
  StoredPantrySchema,
  spareOf,
  ticked,
  toBuy,
  weekOf,
  withBought,
  withFound,
  withoutCooked,
  withSaid,
  withWeek,
} from './stock';

const PANTRY = kind('meal-pantry', StoredPantrySchema);

const without = <T>(weeks: Readonly<Record<string, T>>, week: DayDate): Record<string, T> =>
  Object.fromEntries(Object.entries(weeks).filter(([other]) => other !== week));

/** Who hasn't cooked has bought no more than what is ticked. */
const onlyTicked = ({ last, ...pantry }: StoredPantry): StoredPantry => ({
  ...pantry,
  ...(last && { last: { ...last, unticked: {} } }),
});

export type Pantry = ReturnType<typeof createPantry>;

/** What is at home. A week's use comes out of it once the day of its shopping is over. */
export function createPantry(records: Records, plans: MealPlans, now: () => number) {
  const time = () => iso(now());
  const read = (userId: string): StoredPantry =>
    records.of(userId).get(PANTRY) ?? {
      since: addDaysIso(plans.today(userId), -6),
      items: {},
      counted: {},
      skipped: [],
      before: {},
    };

  const lastPlan = (userId: string, { last }: StoredPantry) => last && plans.get(userId, last.week);

  /** The weeks that aren't counted yet, in their order. */
  const coming = (userId: string, pantry: StoredPantry) =>
    standing(plans.list(userId))
      .reverse()
      .filter(({ weekStart }) => weekStart >= pantry.since && !hasBegun(pantry, weekStart));

  /** Saves a changed pantry, and all that follows from it. */
  function save(userId: string, changed: StoredPantry): StoredPantry {
    const before = read(userId);
    /** With less at home, what was bought may be too little. */
    const withTicks = (plan: MealPlan, pantry: StoredPantry) =>
      plans.save(userId, {
        ...plan,
        checked: checkedAfter(plan.checked, toBuy(before, plan), toBuy(pantry, plan)),
      });
    const last = lastPlan(userId, changed);
    const pantry = reckoned(changed, last && withTicks(last, changed), time());
    // Each week to come finds what those before it leave, of what is at home and ticked by now.
    const ahead = coming(userId, pantry).reduce((known, plan) => {
      const begun = onlyTicked(withWeek(known, plan));
      return reckoned(begun, withTicks(plan, begun), time());
    }, pantry);
    return records.of(userId).put(PANTRY, { ...pantry, before: ahead.before });
  }

  /** The pantry of today: weeks that are under way are counted, each once. */
  function current(userId: string): StoredPantry {
    const pantry = read(userId);
    const due = coming(userId, pantry).filter((plan) => plans.isUnderWay(userId, plan));
    // Each changes the ticks of those after it.
    return due.reduce(
      (known, { weekStart }) => save(userId, withWeek(known, plans.needed(userId, weekStart))),
      pantry,
    );
  }

  const isCookedBy = (day: DayDate, weekStart: DayDate) => (meal: Meal) =>
    isBatch(meal) || mealDayDate(weekStart, meal.day) < day;

  /** The pantry once its last week is cooked no further. Who ticked nothing has yet to shop. */
  function ended(userId: string, pantry: StoredPantry, plan: MealPlan): StoredPantry {
    const { weekStart, checked } = plan;
    const isCooked = checked.length > 0 ? isCookedBy(plans.today(userId), weekStart) : () => false;
    const { items } = reckoned(onlyTicked(pantry), plan, time(), isCooked);
    return { ...pantry, items, last: undefined };
  }

  /** The pantry that a week finds when it is built anew after it began. */
  function reopened(userId: string, pantry: StoredPantry, plan: MealPlan): StoredPantry {
    const { weekStart } = plan;
    return {
      ...(pantry.last?.week === weekStart ? ended(userId, pantry, plan) : pantry),
      counted: without(pantry.counted, weekStart),
      before: without(pantry.before, weekStart),
      skipped: pantry.skipped.filter((week) => week !== weekStart),
    };
  }

  /** Saves a plan with other meals: its ticks and what is at home follow. */
  function change(userId: string, plan: MealPlan, held = plans.needed(userId, plan.weekStart)): MealPlan {
    const shopped = withBought(current(userId), held);
    const { pantry, plan: before } = withoutCooked(shopped.pantry, shopped.plan, plan.meals, time());
    const spare = hasBegun(pantry, plan.weekStart) ? {} : spareOf(pantry, before, plan, time());
    const old = toBuy(pantry, before);
    const inCart = takenOut(
      before.checked,
      old.filter(({ food }) => food in spare),
    );
    plans.save(userId, { ...plan, checked: checkedAfter(inCart, old, toBuy(pantry, plan)) });
    save(userId, withSaid(pantry, lastPlan(userId, pantry), spare));
    return plans.needed(userId, plan.weekStart);
  }

  const answer = (userId: string, pantry: StoredPantry, week?: DayDate): MealPantryResponse => ({
    items: pantry.items,
    ...(week && { week: weekOf(pantry, plans.get(userId, week), week) }),
  });

  return {
    get: (userId: string, week?: DayDate) => answer(userId, current(userId), week),
    /** The grams at home, by pantry key. */
    stock: (userId: string) => pantryStock(current(userId).items),

    /** The foods that were bought for a week by now, and aren't all cooked. */
    bought(userId: string, week: DayDate): ReadonlySet<string> {
      const { pantry, plan } = withBought(current(userId), plans.needed(userId, week));
      const meals = plan.meals.filter(isCookedBy(plans.today(userId), week));
      const used = toBuy(pantry, { ...plan, meals });
      const isLeft = ([name, grams]: [string, number]) =>
        !used.some(({ food, amount = 0 }) => food === name && amount >= grams * ENOUGH);
      return new Set([...ticked(pantry, plan)].filter(isLeft).map(([name]) => name));
    },

    set(userId: string, changes: PantrySet['items'], week?: DayDate) {
      const pantry = current(userId);
      const said = Object.fromEntries(
        Object.entries(changes).map(([key, item]) => [
          key,
          item && { weekGrams: pantry.items[key]?.weekGrams, ...item, updatedAt: time() },
        ]),
      );
      const changed =
        week && pantry.last?.week === week
          ? withFound(pantry, week, said)
          : withSaid(pantry, lastPlan(userId, pantry), said);
      for (const plan of coming(userId, pantry).filter(({ weekStart }) => week && weekStart <= week)) {
        // Who has ticked a food and then says that it is at home has it once, and what an earlier week leaves is said.
        const { items, covered } = listOf({ ...changed, before: {} }, plan);
        const known = plan.weekStart === week ? covered : [...items, ...covered];
        const atHome = known.filter((line) => (line.pantry ?? '') in said);
        plans.save(userId, { ...plan, checked: takenOut(plan.checked, atHome.map(purchaseOf)) });
      }
      return answer(userId, save(userId, changed), week);
    },

    /** The week wasn't cooked: what it found is still there, and what was ticked. */
    skip(userId: string, week: DayDate) {
      const pantry = current(userId);
      const skipped = [...new Set([...pantry.skipped, week])];
      const counted = without(pantry.counted, week);
      const { last } = pantry;
      const known = last?.week === week ? { ...pantry, last: { ...last, unticked: {}, cooked: [] } } : pantry;
      return answer(userId, save(userId, { ...known, skipped, counted }), week);
    },

    /** Saves a plan with other ticks. */
    tick(userId: string, week: DayDate, checked: string[]): MealPlan {
      const pantry = current(userId);
      const plan = plans.save(userId, { ...plans.needed(userId, week), checked });
      save(userId, pantry);
      return plan;
    },

    change,
    /** Saves a week that was built anew. */
    rebuild(userId: string, plan: MealPlan): MealPlan {
      const pantry = current(userId);
      const before = plans.get(userId, plan.weekStart);
      if (before && hasBegun(pantry, plan.weekStart)) {
        const open = reopened(userId, pantry, before);
        plans.save(userId, plan);
        save(userId, open);
        return plan;
      }
      const last = lastPlan(userId, pantry);
      if (last && replaces(plan, last)) save(userId, ended(userId, pantry, last));
      // Its ticks go on, though its week may begin on another day.
      const coming = standing(plans.list(userId)).find(
        ({ weekStart }) => isSameMealWeek(weekStart, plan.weekStart) && !hasBegun(pantry, weekStart),
      );
      return change(userId, plan, coming ?? plan);
    },

    /** The saved weeks at a glance: their dishes, and what is left to buy for them. */
    briefs(userId: string): MealWeekBrief[] {
      const pantry = current(userId);
      return plans.list(userId).map((plan) => {
        const { items, storeUsd } = listOf(pantry, plan);
        return {
          weekStart: plan.weekStart,
          createdAt: plan.createdAt,
          store: plan.store,
          totalUsd: storeUsd,
          meals: plan.meals.map(({ name }) => name),
          items: items.length,
          left: items.filter(({ key }) => !plan.checked.includes(key)).length,
        };
      });
    },
  };
}
