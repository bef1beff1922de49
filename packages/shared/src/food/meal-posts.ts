import type { FeedPost } from '../squad/posts';
import type { FuelMealSource } from './meal-records';

/** The most foods that a meal post lists. */
export const FUEL_POST_MAX_ITEMS = 12;

/** Meals of these sources may be posted as they are; one read from a photo only with its photo. */
export const FUEL_SHARED_SOURCES: readonly FuelMealSource[] = [
  'off',
  'usda',
  'restaurant',
  'recent',
  'custom',
  'prep',
  'preset',
  'plan',
];

/** One food of a meal post. */
export interface MealPostItem {
  name: string;
  kcal: number;
  imageUrl?: string;
  /** Its food kind. */
  kind?: string;
}

function parsedList(text: string): unknown[] {
  try {
    const value: unknown = JSON.parse(text);
    return Array.isArray(value) ? value : [];
  } catch {
    return [];
  }
}

/** The foods of a meal post: its summary, being flat, carries them as one JSON text. */
export function fuelPostItems({ items }: FeedPost['summary']): MealPostItem[] {
  if (typeof items !== 'string') return [];
  return parsedList(items).flatMap((entry) => {
    const { name, kcal, imageUrl, kind }: Record<string, unknown> = Object(entry);
    if (typeof name !== 'string' || typeof kcal !== 'number') return [];
    return {
      name,
      kcal,
      ...(typeof imageUrl === 'string' && { imageUrl }),
      ...(typeof kind === 'string' && { kind }),
    };
  });
}

/** Whether somebody said so many grams of protein, carbs or fat: a typed meal keeps what was left out as 0, and has no weight. */
export const isMacroSaid = (grams: number, items: readonly { grams?: number }[] = []): boolean =>
  grams > 0 || items.some((item) => item.grams !== undefined);
