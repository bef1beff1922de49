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
import { type Followed, followWords } from './words';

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

type Prior = NonNullable<FuelPhotoReadRequest['prior']>;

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

function corrected(
  prior: Prior,
  note: string,
  { items, any, unread } = followWords(prior.items, note),
): Reading {
  if (!any) throw notFollowed(prior.items);
  return {
    name: nameAfter(prior, items),
    items: items.map(withMicros),
    seen: `Changed as you said: “${note}”.${notUnderstood(unread)}`,
  };
}

/**
 * What a note on a meal that is on show makes of it. The note is said of the photo: "double salsa" said again doesn't
 * double it twice. What it doesn't speak of stays as it is there, maybe changed by hand.
 */
function noted(prior: Prior, note: string, photo: Followed): Followed {
  const now = followWords(prior.items, note);
  const items = now.items.map((item) =>
    prior.items.includes(item) ? item : (photo.items.find(({ name }) => name === item.name) ?? item),
  );
  const unread = now.unread.filter((part) => photo.unread.includes(part));
  return { ...now, items, any: now.any || photo.any, unread };
}

/** A meal that is described in words. Foods that are on show already stay as they are there. */
function told(words: string, onShow: readonly FuelPhotoItem[] = []): Reading | undefined {
  const { items: foods, names, unread } = followWords([], words);
  if (!names) return undefined;
  const items = foods.map((food) => onShow.find(({ name }) => name === food.name) ?? food);
  return { name: nameOfFoods(items), items, seen: `You said: “${words}”.${notUnderstood(unread)}` };
}

/** What is on the plate. Nobody looks: the picture picks one of some prepared readings, and words change it. */
export function readPhoto(jpeg: Uint8Array, { note, hint, prior }: FuelPhotoReadRequest): Reading {
  if (note && prior && note !== hint) return corrected(prior, note);
  if (isEmpty(jpeg)) return { name: '', items: [] };
  const prepared = preparedFor(jpeg);
  if (!hint) return prepared;
  const photo = followWords(prepared.items, hint);
  if (prior) {
    const followed = noted(prior, hint, photo);
    // Once tacos are on show, "one taco" is said of them, and "pancakes" of another meal.
    const inSight = [...prepared.items, ...prior.items].map(({ foodKey }) => foodKey);
    const isOfThem = followed.any && followed.items.every(({ foodKey }) => inSight.includes(foodKey));
    const unchanged = followed.items.filter((item) => prior.items.includes(item)).map(withMicros);
    return (isOfThem ? undefined : told(hint, unchanged)) ?? corrected(prior, hint, followed);
  }
  const { items, unread } = photo;
  const name = nameAfter(prepared, items);
  return told(hint) ?? { ...prepared, name, items, seen: `${prepared.seen}${notUnderstood(unread)}` };
}
