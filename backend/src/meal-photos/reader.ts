import { createHash } from 'node:crypto';
import {
  type FuelPhotoItem,
  type FuelPhotoReadRequest,
  joinAnd,
  nameOfFoods,
  scaleMicros,
} from '@brovik/shared';
import { foodWithKey } from '../foods/foods';
import { Refusal } from '../http/refusal';
import { photoSize } from '../store/photo';
import { PREPARED, type Reading } from './prepared';
import { followWords } from './words';

/** A JPEG of nothing but one colour takes less than this many bytes a pixel, and every real photo more. */
const EMPTY_BELOW = 0.02;

function isEmpty(jpeg: Uint8Array): boolean {
  const { width, height } = photoSize(jpeg);
  return jpeg.length < EMPTY_BELOW * width * height;
}

const preparedFor = (jpeg: Uint8Array): Reading => {
  const digest = createHash('sha256').update(jpeg).digest();
  return PREPARED[digest.readUInt32BE() % PREPARED.length] as Reading;
};

/** The app sends an item back without its vitamins. */
function withMicros(item: FuelPhotoItem): FuelPhotoItem {
  const micros = foodWithKey(item.foodKey)?.per100g;
  if (!micros || !item.grams) return item;
  return {
    ...item,
    ...scaleMicros(micros, item.grams / 100),
    ...(item.per100g && { per100g: { ...scaleMicros(micros, 1), ...item.per100g } }),
  };
}

/** What of somebody's words changed nothing. */
const notUnderstood = (unread: readonly string[]) =>
  unread.length > 0 ? ` Not understood: ${joinAnd(unread.map((part) => `“${part}”`))}.` : '';

const foodsOf = (items: readonly FuelPhotoItem[]) => items.map(({ name }) => name).join();

/** A meal keeps its name while it has the same foods. */
const nameAfter = ({ name, items }: Pick<Reading, 'name' | 'items'>, changed: readonly FuelPhotoItem[]) =>
  foodsOf(changed) === foodsOf(items) ? name : nameOfFoods(changed);

function notFollowed([first]: readonly FuelPhotoItem[]): Refusal {
  const there = first?.name.toLowerCase() ?? 'rice';
  return new Refusal(422, `Couldn't follow that. Try “no ${there}” or “two eggs”.`);
}

function corrected(prior: NonNullable<FuelPhotoReadRequest['prior']>, note: string): Reading {
  const { items, any, unread } = followWords(prior.items, note);
  if (!any) throw notFollowed(prior.items);
  return {
    name: nameAfter(prior, items),
    items: items.map(withMicros),
    seen: `Changed as you said: “${note}”.${notUnderstood(unread)}`,
  };
}

/** What is on the plate. Nobody looks: the picture picks one of some prepared readings, and words change it. */
export function readPhoto(jpeg: Uint8Array, { note, hint, prior }: FuelPhotoReadRequest): Reading {
  // Words that are also the hint describe the meal anew.
  if (note && prior && note !== hint) return corrected(prior, note);
  if (isEmpty(jpeg)) return { name: '', items: [] };
  const prepared = preparedFor(jpeg);
  if (!hint) return prepared;
  const { items, any, unread } = followWords(prepared.items, hint);
  const isInSight = ({ foodKey }: FuelPhotoItem) => prepared.items.some((item) => item.foodKey === foodKey);
  // Once tacos are on show, "one taco" is said of them, and "pancakes" of another meal.
  const told = prior && any && items.every(isInSight) ? undefined : followWords([], hint);
  if (told?.names)
    return {
      name: nameOfFoods(told.items),
      items: told.items,
      seen: `You said: “${hint}”.${notUnderstood(told.unread)}`,
    };
  // The meal is on show already: its new note was to change it.
  if (prior && !any) throw notFollowed(prior.items);
  const name = nameAfter(prepared, items);
  return { ...prepared, name, items, seen: `${prepared.seen}${notUnderstood(unread)}` };
}
