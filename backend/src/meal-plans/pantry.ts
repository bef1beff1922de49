import {
  addDaysIso,
  checkedAfter,
  type DayDate,
  type MealPantryResponse,
  MealPantrySchema,
  type MealPantryWeek,
  type MealPlan,
  type MealWeekBrief,
  mealPantryAfter,
  mealShopList,
  PantryItemSchema,
  type PantrySet,
  pantryStock,
  purchaseOf,
  type ShopList,
} from '@brovik/shared';
import { z } from 'zod';
import { kind, type Records } from '../store/records';
import { iso } from '../time';
import type { MealPlans } from './meal-plans';
import { packsOf } from './shop';

const StoredPantrySchema = MealPantrySchema.extend({
  /** The items as each counted week found them: its grocery list goes on from there, and undoing goes back there. */
  before: z.record(z.string(), z.record(z.string(), PantryItemSchema)).default({}),
});
type StoredPantry = z.infer<typeof StoredPantrySchema>;
type Items = StoredPantry['items'];
const PANTRY = kind('meal-pantry', StoredPantrySchema);

const KEPT_WEEKS = 8;

const lastOf = (weeks: object) => Object.keys(weeks).sort().at(-1);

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

  /** The ticks of the week and of those to come follow: with less at home, what was bought may be too little. */
  function save(userId: string, pantry: StoredPantry): StoredPantry {
    const before = read(userId);
    for (const plan of plans.list(userId)) {
      if (addDaysIso(plan.weekStart, 6) < plans.today(userId)) continue;
      const checked = checkedAfter(plan.checked, toBuy(before, plan), toBuy(pantry, plan));
      plans.save(userId, { ...plan, checked });
    }
    return records.of(userId).put(PANTRY, pantry);
  }

  /** Takes out what a plan uses, from what its week finds. */
  function count(pantry: StoredPantry, plan: MealPlan): StoredPantry {
    const week = plan.weekStart;
    const found = pantry.before[week] ?? pantry.items;
    const items = mealPantryAfter(found, mealShopList(plan, pantryStock(found), packsOf(plan)), time());
    const taken = Object.entries(items).map(([key, { grams }]) => [key, (found[key]?.grams ?? 0) - grams]);
    const before = Object.entries({ ...pantry.before, [week]: found })
      .sort(([a], [b]) => a.localeCompare(b))
      .slice(-KEPT_WEEKS);
    return {
      ...pantry,
      items,
      counted: { ...pantry.counted, [week]: Object.fromEntries(taken) },
      before: Object.fromEntries(before),
    };
  }

  /** What a counted week found at home is another thing than what it has left. */
  function withFound(pantry: StoredPantry, plan: MealPlan | undefined, edit: (items: Items) => Items) {
    const found = plan && lastOf(pantry.counted) === plan.weekStart && pantry.before[plan.weekStart];
    if (!found) return { ...pantry, items: edit(pantry.items) };
    return count({ ...pantry, before: { ...pantry.before, [plan.weekStart]: edit(found) } }, plan);
  }

  /** As it was before the week was counted. */
  function uncounted(pantry: StoredPantry, week: DayDate): StoredPantry {
    const { [week]: found, ...before } = pantry.before;
    const { [week]: _, ...counted } = pantry.counted;
    const items = found && lastOf(pantry.counted) === week ? found : pantry.items;
    return { ...pantry, items, before, counted };
  }

  /** The pantry of today: weeks that are under way are counted, each once. */
  function current(userId: string): StoredPantry {
    const pantry = read(userId);
    const due = plans
      .list(userId)
      .reverse()
      .filter(
        (plan) =>
          plans.isUnderWay(userId, plan) &&
          plan.weekStart >= pantry.since &&
          !pantry.counted[plan.weekStart] &&
          !pantry.skipped.includes(plan.weekStart),
      );
    return due.length > 0 ? save(userId, due.reduce(count, pantry)) : pantry;
  }

  function weekOf(pantry: StoredPantry, plan: MealPlan | undefined, weekStart: DayDate): MealPantryWeek {
    return {
      weekStart,
      stock: pantryStock(pantry.before[weekStart] ?? pantry.items),
      packs: plan ? packsOf(plan) : {},
      counted: weekStart in pantry.counted,
      undoable: lastOf(pantry.counted) === weekStart && weekStart in pantry.before,
    };
  }

  const answer = (userId: string, pantry: StoredPantry, week?: DayDate): MealPantryResponse => ({
    items: pantry.items,
    ...(week && { week: weekOf(pantry, plans.get(userId, week), week) }),
  });

  /** What is to be bought for a plan. */
  function listOf(pantry: StoredPantry, plan: MealPlan): ShopList {
    const { stock, packs } = weekOf(pantry, plan, plan.weekStart);
    return mealShopList(plan, stock, packs);
  }
  const toBuy = (pantry: StoredPantry, plan: MealPlan) => listOf(pantry, plan).items.map(purchaseOf);

  return {
    get: (userId: string, week?: DayDate) => answer(userId, current(userId), week),
    /** The grams at home, by pantry key. */
    stock: (userId: string) => pantryStock(current(userId).items),

    set(userId: string, changes: PantrySet['items'], week?: DayDate) {
      const edit = (items: Items) => {
        const edited = { ...items };
        for (const [key, item] of Object.entries(changes)) {
          if (item) edited[key] = { weekGrams: items[key]?.weekGrams, ...item, updatedAt: time() };
          else delete edited[key];
        }
        return edited;
      };
      const plan = week ? plans.get(userId, week) : undefined;
      return answer(userId, save(userId, withFound(current(userId), plan, edit)), week);
    },

    /** The week wasn't cooked: the pantry is as it was before. */
    skip(userId: string, week: DayDate) {
      const pantry = uncounted(current(userId), week);
      const skipped = [...new Set([...pantry.skipped, week])];
      return answer(userId, save(userId, { ...pantry, skipped }), week);
    },

    /** What was bought for a plan before it changed: its ticks now. What isn't needed any more stays at home. */
    keepBought(userId: string, before: MealPlan, plan: MealPlan): string[] {
      const pantry = current(userId);
      const isNew = plan.createdAt !== before.createdAt;
      if (isNew && pantry.before[plan.weekStart] && before.checked.length > 0) {
        // It was cooked from already: the new week finds what is left.
        save(userId, { ...pantry, before: { ...pantry.before, [plan.weekStart]: pantry.items } });
        return [];
      }
      const needed = isNew ? [] : mealShopList(plan, {}, {}).items.map((line) => line.pantry);
      const spare = listOf(pantry, before)
        .items.filter(({ key, pantry }) => pantry && !needed.includes(pantry) && before.checked.includes(key))
        .map((line) => ({ ...line, leftG: (line.haveG ?? 0) + (line.buyG ?? 0) }));
      const shop = { items: spare, covered: [] };
      const kept = save(
        userId,
        withFound(pantry, plan, (items) => mealPantryAfter(items, shop, time())),
      );
      const checked = plan.checked.filter((key) => !spare.some((line) => line.key === key));
      return checkedAfter(checked, toBuy(kept, before), toBuy(kept, plan));
    },

    /** A week that was built anew is yet to be shopped for. */
    reopen(userId: string, plan: MealPlan) {
      if (plans.isUnderWay(userId, plan)) return;
      const pantry = read(userId);
      const week = plan.weekStart;
      const isLast = lastOf(pantry.counted) === week && week in pantry.before;
      const skipped = pantry.skipped.filter((other) => other !== week);
      save(userId, { ...(isLast ? uncounted(pantry, week) : pantry), skipped });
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
