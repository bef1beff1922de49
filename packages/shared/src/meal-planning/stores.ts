/**
 * Holds the table of grocery chains and splits it by US state. Each row goes through `store`,
 * which turns a blank-separated list of codes into an array and leaves "all" as it is. The id
 * types and the id list are derived from the table, so a chain is added or removed there alone.
 * Lookups scan the table and return results in its order.
 */
interface Store<Id extends string> {
  id: Id;
  name: string;
  /** The chain's brand colour, for its badge. */
  color: string;
  tier: 'value' | 'mid' | 'premium';
  /** The US states where it has stores. */
  states: 'all' | readonly string[];
}

/** `states` as codes with blanks between them, or "all". */
const store = <const Id extends string>(
  id: Id,
  name: string,
  color: string,
  tier: Store<Id>['tier'],
  states: string,
): Store<Id> => ({ id, name, color, tier, states: states === 'all' ? states : states.split(' ') });

/** The grocery chains that a plan can be priced at. */
export const MEAL_STORES = [
  store('walmart', 'Walmart', '#0071CE', 'value', 'all'),
  store('kroger', 'Kroger', '#134B97', 'mid', 'AL AR GA IL IN KY LA MI MS NC OH SC TN TX VA WV'),
  store('target', 'Target', '#CC0000', 'mid', 'all'),
  store('aldi', 'Aldi', '#00205B', 'value', 'all'),
  store('publix', 'Publix', '#3B7D23', 'premium', 'AL FL GA KY NC SC TN VA'),
  store('trader_joes', "Trader Joe's", '#D21F26', 'mid', 'all'),
  store('food_lion', 'Food Lion', '#00447C', 'value', 'DE GA KY MD NC PA SC TN VA WV'),
  store(
    'sprouts',
    'Sprouts',
    '#2E7D32',
    'premium',
    'AL AZ CA CO DE FL GA KS LA MD MO NC NJ NM NV OK PA SC TN TX UT VA WA',
  ),
  store('whole_foods', 'Whole Foods', '#00674B', 'premium', 'all'),
  store('costco', 'Costco', '#E31837', 'value', 'all'),
  store('bjs', "BJ's", '#CF102D', 'value', 'CT DE FL GA IN MA MD ME MI NC NH NJ NY OH PA RI SC TN VA'),
  store('safeway', 'Safeway', '#E2231A', 'premium', 'AK AZ CA CO DC DE HI ID MD MT NE NM NV OR SD VA WA WY'),
  store('wegmans', 'Wegmans', '#2B2B2B', 'mid', 'DC DE MA MD NC NJ NY PA VA'),
  store('heb', 'H-E-B', '#EE3124', 'value', 'TX'),
  store('meijer', 'Meijer', '#D7182A', 'mid', 'IL IN KY MI OH WI'),
  store('stop_and_shop', 'Stop & Shop', '#E0004D', 'mid', 'CT MA NJ NY RI'),
  store('shoprite', 'ShopRite', '#E31837', 'mid', 'CT DE MD NJ NY PA'),
  store('stater_bros', 'Stater Bros.', '#D71920', 'value', 'CA'),
  store('winco', 'WinCo Foods', '#B5121B', 'value', 'AZ CA ID MT NV OK OR TX UT WA'),
  store('albertsons', 'Albertsons', '#00539F', 'premium', 'AZ CA ID LA MT NM NV OR TX UT WA WY'),
  store('giant', 'Giant', '#6B2C91', 'mid', 'DC DE MD PA VA WV'),
  store('harris_teeter', 'Harris Teeter', '#006B3F', 'mid', 'DC DE FL GA MD NC SC VA'),
  store('hy_vee', 'Hy-Vee', '#E21836', 'mid', 'IA IL KS MN MO NE SD WI'),
  store('lidl', 'Lidl', '#0050AA', 'value', 'CT DC DE GA MA MD NC NJ NY PA RI SC VA'),
];

/**
 * `store` keeps each id as a literal type, so this is the union of the ids in the table, and a new
 * row extends it.
 */
export type MealStoreId = (typeof MEAL_STORES)[number]['id'];
export type MealStore = Store<MealStoreId>;
export const MEAL_STORE_IDS: readonly MealStoreId[] = MEAL_STORES.map(({ id }) => id);

/**
 * An unknown or undefined id gives undefined, which callers have to handle.
 */
export const mealStore = (id: string | undefined): MealStore | undefined =>
  MEAL_STORES.find((entry) => entry.id === id);

/** The chains with stores in a US state, and all the others. */
export function storesNear(state: string | undefined): { near: MealStoreId[]; other: MealStoreId[] } {
  const code = state?.trim().toUpperCase();
  // Without a code no chain is near, not even those in all states. Codes are compared whole, so a
  // state's full name, or a code that no row lists, finds just the chains marked "all".
  const isNear = ({ states }: MealStore) =>
    Boolean(code) && (states === 'all' || states.includes(code ?? ''));
  // One test fills both lists, so each chain is in exactly one of them.
  return {
    near: MEAL_STORES.filter(isNear).map(({ id }) => id),
    other: MEAL_STORES.filter((entry) => !isNear(entry)).map(({ id }) => id),
  };
}
