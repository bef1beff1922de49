import * as z from 'zod';
import { textUpTo } from '../schemas';
import { joinAnd } from '../words';
import { FuelMacrosSchema } from './food-records';
import { FUEL_PHOTO_MAX_CHARS, FuelMealItemSchema, MAX_MEAL_ITEMS } from './meal-records';

export const FUEL_PHOTOS_PER_DAY = 20;

const shareOfPhoto = z.number().min(0).max(1).optional();

/** One food read from a photo. */
export const FuelPhotoItemSchema = FuelMealItemSchema.extend({
  /** Its place, in fractions of the photo's width and height. */
  x: shareOfPhoto,
  y: shareOfPhoto,
  /** Pieces, and the grams of one. */
  count: z.int().positive().optional(),
  each: z.number().positive().optional(),
  per100g: FuelMacrosSchema.optional(),
});
export type FuelPhotoItem = z.infer<typeof FuelPhotoItemSchema>;

/** What a plate of these is called: "Fried egg and white bread". */
export const nameOfFoods = (foods: readonly { name: string }[]): string =>
  joinAnd(foods.slice(0, 3).map(({ name }, at) => (at === 0 ? name : name.toLowerCase())));

const words = (max: number) => textUpTo(max, z.string().trim().min(1)).optional();

export const FuelPhotoReadRequestSchema = z.object({
  image: z.string().min(100).max(FUEL_PHOTO_MAX_CHARS),
  /** What was wrong with the earlier reading, `prior`. */
  note: words(300),
  /** What the user says about the photo. */
  hint: words(200),
  prior: z
    .object({ name: textUpTo(120), items: z.array(FuelPhotoItemSchema).max(MAX_MEAL_ITEMS) })
    .optional(),
});
export type FuelPhotoReadRequest = z.infer<typeof FuelPhotoReadRequestSchema>;

export const FuelPhotoReadResponseSchema = z.object({
  name: z.string(),
  items: z.array(FuelPhotoItemSchema),
  /** Readings left today. */
  left: z.int().min(0),
  /** What the reader saw, what told it the size of the portion, and which foods it did not count. */
  seen: z.string().optional(),
  scale: z.string().optional(),
  leftOut: z.array(z.string()).optional(),
  /** Whose menu matched. */
  restaurant: z.string().optional(),
});
export type FuelPhotoReadResponse = z.infer<typeof FuelPhotoReadResponseSchema>;
