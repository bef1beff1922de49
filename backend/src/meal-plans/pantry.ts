import {
  addDaysIso,
  checkedAfter,
  clamp,
  type DayDate,
  MAX_STOCK_G,
  type MealPantryResponse,
  MealPantrySchema,
  type MealPantryWeek,
  type MealPlan,
  type MealWeekBrief,
  mealPantryAfter,
  mealShopList,
  moreInCart,
  PantryItemSchema,
  type PantrySet,
  pantryStock,
  purchaseOf,
  roundTo,
  type ShopLine,
  type ShopList,
  shareInCart,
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

/** Whether the pantry stands as this week has left it. */
const isLastCount = ({ counted, before }: StoredPantry, week: DayDate) =>
  Object.keys(counted).sort().at(-1) === week && week in before;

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

  const save = (userId: string, pantry: StoredPantry) => records.of(userId).put(PANTRY, pantry);

  /** The ticks of the week and of those to come follow: with less at home, what was bought may be too little. */
  function saveStock(userId: string, pantry: StoredPantry): StoredPantry {
    const before = read(userId);
    for (const plan of plans.list(userId)) {
      if (addDaysIso(plan.weekStart, 6) < plans.today(userId)) continue;
      const checked = checkedAfter(plan.checked, toBuy(before, plan), toBuy(pantry, plan));
      plans.save(userId, { ...plan, checked });
    }
    return save(userId, pantry);
  }

  /**
   * Once the week's meals are cooked. Packs that a changed week doesn't need any more are left, too. Where no more was
   * bought, what there was is used up.
   */
  function itemsAfter(
    found: Items,
    { items, covered }: ShopList,
    { checked }: MealPlan,
    isBought: (line: ShopLine) => boolean,
  ): Items {
    const used = items
      .filter((line) => isBought(line) || line.haveG)
      .map((line) => ({
        ...line,
        leftG: isBought(line) ? (line.leftG ?? 0) + moreInCart(purchaseOf(line), checked) : 0,
      }));
    return mealPantryAfter(found, { items: used, covered }, time());
  }

  /** Takes out what a plan uses. Who ticked nothing has bought all of its list. */
  function count(pantry: StoredPantry, plan: MealPlan): StoredPantry {
    const week = plan.weekStart;
    const found = pantry.items;
    const { checked } = plan;
    const shop = listOf(pantry, plan);
    const isBought = ({ key }: ShopLine) => checked.length === 0 || checked.includes(key);
    const items = itemsAfter(found, shop, plan, isBought);
    const foods = [...shop.items.filter(isBought), ...shop.covered].flatMap((line) => line.pantry ?? []);
    const taken = foods.map((key) => [key, (found[key]?.grams ?? 0) - (items[key]?.grams ?? 0)]);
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

  /** Of what came onto the list of a counted week later, only what is ticked is at home. */
  const atHome = ({ counted }: StoredPantry, { weekStart, checked }: MealPlan) => {
    const { [weekStart]: known = {} } = counted;
    return (line: ShopLine) =>
      checked.includes(line.key) ||
      (line.pantry !== undefined && line.pantry in known && shareInCart(purchaseOf(line), checked) === 0);
  };

  /** What a counted week leaves. */
  function leftBy(pantry: StoredPantry, plan: MealPlan | undefined): Items {
    if (!plan || !isLastCount(pantry, plan.weekStart)) return {};
    const { [plan.weekStart]: found = {} } = pantry.before;
    return itemsAfter(found, listOf(pantry, plan), plan, atHome(pantry, plan));
  }

  /** The pantry once a week leaves more or less. What the user has said since still counts: a food that is out stays out. */
  function withLeft(pantry: StoredPantry, before: Items, now: Items): StoredPantry {
    const items = { ...pantry.items };
    for (const [key, item] of Object.entries({ ...before, ...now })) {
      if (key in before && !(key in items)) continue;
      const gramsIn = (stock: Items) => stock[key]?.grams ?? 0;
      const grams = gramsIn(items) + gramsIn(now) - gramsIn(before);
      items[key] = { ...item, grams: clamp(roundTo(grams, 1), 0, MAX_STOCK_G) };
    }
    return { ...pantry, items };
  }

  /** What a counted week found at home is another thing than what it has left. */
  function withFound(pantry: StoredPantry, week: DayDate | undefined, edit: (items: Items) => Items) {
    if (!week || !isLastCount(pantry, week)) return { ...pantry, items: edit(pantry.items) };
    return { ...pantry, before: { ...pantry.before, [week]: edit(pantry.before[week] ?? {}) } };
  }

  /** As it was before the week was counted. */
  function uncounted(pantry: StoredPantry, week: DayDate): StoredPantry {
    const { [week]: found, ...before } = pantry.before;
    const { [week]: _, ...counted } = pantry.counted;
    const items = found && isLastCount(pantry, week) ? found : pantry.items;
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
    return due.length > 0 ? saveStock(userId, due.reduce(count, pantry)) : pantry;
  }

  function weekOf(pantry: StoredPantry, plan: MealPlan | undefined, weekStart: DayDate): MealPantryWeek {
    return {
      weekStart,
      stock: pantryStock(pantry.before[weekStart] ?? pantry.items),
      packs: plan ? packsOf(plan) : {},
      counted: weekStart in pantry.counted,
      undoable: isLastCount(pantry, weekStart),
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
      const pantry = current(userId);
      const plan = week ? plans.get(userId, week) : undefined;
      const changed = withFound(pantry, week, edit);
      const left = withLeft(changed, leftBy(pantry, plan), leftBy(changed, plan));
      return answer(userId, saveStock(userId, left), week);
    },

    /** The week wasn't cooked: the pantry is as it was before. */
    skip(userId: string, week: DayDate) {
      const pantry = uncounted(current(userId), week);
      const skipped = [...new Set([...pantry.skipped, week])];
      return answer(userId, saveStock(userId, { ...pantry, skipped }), week);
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
      const isAtHome = atHome(isNew ? { ...pantry, counted: {} } : pantry, before);
      const spare = listOf(pantry, before)
        .items.filter((line) => line.pantry && !needed.includes(line.pantry) && isAtHome(line))
        .map((line) => ({ ...line, leftG: (line.haveG ?? 0) + (line.buyG ?? 0) }));
      const shop = { items: spare, covered: [] };
      const kept = withFound(pantry, plan.weekStart, (items) => mealPantryAfter(items, shop, time()));
      const ticked = plan.checked.filter((key) => !spare.some((line) => line.key === key));
      const checked = checkedAfter(ticked, toBuy(kept, before), toBuy(kept, plan));
      saveStock(userId, withLeft(kept, leftBy(pantry, before), leftBy(kept, { ...plan, checked })));
      return checked;
    },

    /** What was ticked in a week that is counted already is at home now. */
    tick(userId: string, before: MealPlan, plan: MealPlan) {
      const pantry = current(userId);
      save(userId, withLeft(pantry, leftBy(pantry, before), leftBy(pantry, plan)));
    },

    /** A week that was built anew is yet to be shopped for. */
    reopen(userId: string, plan: MealPlan) {
      if (plans.isUnderWay(userId, plan)) return;
      const pantry = read(userId);
      const week = plan.weekStart;
      const skipped = pantry.skipped.filter((other) => other !== week);
      save(userId, { ...(isLastCount(pantry, week) ? uncounted(pantry, week) : pantry), skipped });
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
