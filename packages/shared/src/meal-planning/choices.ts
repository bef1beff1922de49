/*
 * Holds the limits of meal planning and the tables of choices that a user picks from. Small
 * builders give the entries of a table one shape and keep each id as a literal type, and the id
 * lists are mapped from the tables, so the two can't drift apart. Dislikes have no id list,
 * because settings keep their labels. Slots and their labels come from the food tables, and a
 * weight sets each slot against a dinner.
 */
import { FUEL_SLOT_LABEL, FUEL_SLOTS, type FuelSlot } from './food-tables';

/** How many plans a user may have built in a day. */
export const MEAL_GENERATIONS_PER_DAY = 12;
/** The most that a week's meals may cost. */
export const MEAL_BUDGET_MAX_USD = 2000;
/** How often one plan may be revised by feedback. */
export const MEAL_REVISIONS_PER_PLAN = 3;

/**
 * The `const` type parameter keeps "vegan" as the type "vegan" instead of widening it to string,
 * which lets the id lists carry a union of the known ids.
 */
const choice = <const Id extends string>(id: Id, label: string, emoji: string) => ({ id, label, emoji });

export const MEAL_GOALS = [
  choice('high_protein', 'High protein', '💪'),
  choice('healthy', 'Healthy', '🥗'),
  choice('low_carb', 'Low carb', '🥦'),
  choice('anti_inflammatory', 'Anti-inflammatory', '🫒'),
  choice('plant_forward', 'Plant-forward', '🌿'),
  choice('quick_prep', 'Quick prep', '⚡'),
  choice('family', 'Family favorites', '🍝'),
  choice('comfort', 'Comfort food', '🍲'),
  choice('batch_cook', 'Batch cook', '🍱'),
];
/**
 * Keeps the order of the table. A renamed id no longer matches a value that was saved under the
 * old one.
 */
export const MEAL_GOAL_IDS = MEAL_GOALS.map(({ id }) => id);

/** "none" is no restriction and gives way to any other choice. */
export const MEAL_DIETS = [
  choice('none', 'No restrictions', '🍽️'),
  choice('vegetarian', 'Vegetarian', '🥕'),
  choice('vegan', 'Vegan', '🌱'),
  choice('pescatarian', 'Pescatarian', '🐟'),
  choice('keto', 'Keto', '🥑'),
  choice('low_fodmap', 'Low FODMAP', '🫛'),
  choice('gluten_free', 'Gluten-free', '🌾'),
  choice('dairy_free', 'Dairy-free', '🥛'),
  choice('nut_allergy', 'Nut allergy', '🥜'),
  choice('no_shellfish', 'No shellfish & seafood', '🦐'),
  choice('no_fish', 'No fish', '🐠'),
  choice('no_pork', 'No pork', '🥓'),
  choice('no_beef', 'No beef', '🥩'),
  choice('no_lamb', 'No lamb', '🐑'),
  choice('no_seed_oils', 'No seed oils', '🫒'),
];
/**
 * Includes "none", so code that combines diets has to let it give way itself.
 */
export const MEAL_DIET_IDS = MEAL_DIETS.map(({ id }) => id);

/** The foods offered as dislikes. Settings keep the label, as they also keep typed words. */
export const MEAL_DISLIKES = [
  choice('cilantro', 'Cilantro', '🌿'),
  choice('mushroom', 'Mushroom', '🍄'),
  choice('olives', 'Olives', '🫒'),
  choice('cucumber', 'Cucumber', '🥒'),
  choice('tomato', 'Tomato', '🍅'),
  choice('onion', 'Onion', '🧅'),
  choice('capers', 'Capers', '🫛'),
  choice('tofu', 'Tofu', '🌱'),
  choice('feta', 'Feta', '🧀'),
  choice('halloumi', 'Halloumi', '🧀'),
  choice('shrimp', 'Shrimp', '🦐'),
  choice('chorizo', 'Chorizo', '🌭'),
  choice('coconut', 'Coconut', '🥥'),
  choice('peanut', 'Peanut', '🥜'),
  choice('chili', 'Chili', '🌶️'),
  choice('egg', 'Egg', '🥚'),
  choice('bell_pepper', 'Bell pepper', '🫑'),
  choice('eggplant', 'Eggplant', '🍆'),
  choice('zucchini', 'Zucchini', '🥒'),
  choice('beets', 'Beets', '🥗'),
  choice('kale', 'Kale', '🥬'),
  choice('spinach', 'Spinach', '🥬'),
  choice('blue_cheese', 'Blue cheese', '🧀'),
  choice('goat_cheese', 'Goat cheese', '🧀'),
  choice('salmon', 'Salmon', '🐟'),
  choice('tuna', 'Tuna', '🐟'),
  choice('anchovy', 'Anchovy', '🐟'),
  choice('avocado', 'Avocado', '🥑'),
  choice('sweet_potato', 'Sweet potato', '🍠'),
  choice('broccoli', 'Broccoli', '🥦'),
  choice('cauliflower', 'Cauliflower', '🥦'),
  choice('brussels_sprouts', 'Brussels sprouts', '🥬'),
  choice('lentils', 'Lentils', '🫘'),
  choice('chickpeas', 'Chickpeas', '🫘'),
  choice('black_beans', 'Black beans', '🫘'),
  choice('quinoa', 'Quinoa', '🌾'),
  choice('pork', 'Pork', '🥓'),
  choice('lamb', 'Lamb', '🐑'),
  choice('ginger', 'Ginger', '🫚'),
  choice('garlic', 'Garlic', '🧄'),
];

/**
 * Like `choice`, but without an emoji.
 */
const appliance = <const Id extends string>(id: Id, label: string) => ({ id, label });

export const MEAL_APPLIANCES = [
  appliance('stove', 'Stove'),
  appliance('oven', 'Oven'),
  appliance('air_fryer', 'Air fryer'),
  appliance('microwave', 'Microwave'),
  appliance('rice_cooker', 'Rice cooker'),
];
/**
 * A new appliance needs only its entry in the table; its id then appears here and in the type.
 */
export const MEAL_APPLIANCE_IDS = MEAL_APPLIANCES.map(({ id }) => id);

/**
 * `sub` is a second line that explains the label.
 */
const frozen = <const Id extends string>(id: Id, label: string, sub: string) => ({ id, label, sub });

/**
 * "frozen" and "fresh" are fixed preferences, while "cheaper" leaves the decision to the price of
 * the same food.
 */
export const MEAL_FROZEN = [
  frozen('cheaper', 'Whichever costs less', "Frozen when it's cheaper for the same food"),
  frozen('frozen', 'Frozen first', 'Keeps all week, nothing goes bad'),
  frozen('fresh', 'Fresh only', 'Never frozen'),
];
export const MEAL_FROZEN_IDS = MEAL_FROZEN.map(({ id }) => id);

/** The choices of the longest cooking time of one meal, and of the prep day's length. */
export const MEAL_MINUTES = [20, 30, 45, 60] as const;
/**
 * `as const` makes the element type 60 | 120 | 180 | 240, so another number of minutes doesn't
 * type-check as one of these choices.
 */
export const MEAL_PREP_MINUTES = [60, 120, 180, 240] as const;

/**
 * The same array as `FUEL_SLOTS` and no copy, so a change to one shows in both. A slot added to
 * `FuelSlot` also needs a weight below, or the record doesn't compile.
 */
export const MEAL_SLOT_IDS = FUEL_SLOTS;
/**
 * Shared with the food tables as well: a label reworded there changes here too.
 */
export const MEAL_SLOT_LABEL = FUEL_SLOT_LABEL;
/** What a meal of the slot costs against a dinner. */
export const MEAL_SLOT_WEIGHT: Record<FuelSlot, number> = {
  breakfast: 0.45,
  lunch: 0.75,
  dinner: 1,
  snack: 0.3,
};
