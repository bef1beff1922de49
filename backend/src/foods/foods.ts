import { type FuelAisle, type FuelFood, MICRO_KEYS, type MicroKey } from '@brovik/shared';
import { FOOD_TABLE } from './food-table';

/** A food as the kitchen knows it: what it holds, how it is measured out and where the shop keeps it. */
export interface Food extends FuelFood {
  kind: string;
  aisle: FuelAisle;
}

const fields = (line: string, by: string) => line.split(by).map((field) => field.trim());

const keyOf = (name: string) =>
  `usda:${name
    .toLowerCase()
    .replace(/[^a-z0-9%]+/g, '-')
    .replace(/^-|-$/g, '')}`;

function readServing(text: string) {
  const at = text.lastIndexOf(' = ');
  return { label: text.slice(0, at), grams: Number(text.slice(at + 3)) };
}

function readFood(line: string): Food {
  const [kind = '', name = '', aisle = '', macros = '', micros = '', servings = ''] = fields(line, ' | ');
  const [kcal = 0, proteinG = 0, carbsG = 0, fatG = 0] = macros.split(' ').map(Number);
  const known = micros
    .split(' ')
    .flatMap((value, at) => (value === '-' ? [] : [[MICRO_KEYS[at] as MicroKey, Number(value)]]));
  return {
    key: keyOf(name),
    kind,
    source: 'usda',
    name,
    aisle: aisle as FuelAisle,
    per100g: { kcal, proteinG, carbsG, fatG, ...Object.fromEntries(known) },
    servings: [...fields(servings, ';').map(readServing), { label: '100 g', grams: 100 }],
  };
}

export const FOODS: readonly Food[] = FOOD_TABLE.trim().split('\n').map(readFood);

const byName = new Map(FOODS.map((food) => [food.name.toLowerCase(), food]));
const byKind = new Map<string, Food>();
for (const food of FOODS) if (!byKind.has(food.kind)) byKind.set(food.kind, food);

/** What a kind of food usually is: of "rice" that is cooked white rice. A few kinds have no figures. */
export const foodOfKind = (kind: string): Food | undefined => byKind.get(kind);

/** The food of exactly this name, such as "White rice, dry". */
export const foodNamed = (name: string): Food | undefined => byName.get(name.toLowerCase());

const byKey = new Map(FOODS.map((food) => [food.key, food]));

/** The food of a `foodKey` that a meal was logged with. */
export const foodWithKey = (key: string | undefined): Food | undefined => byKey.get(key ?? '');
