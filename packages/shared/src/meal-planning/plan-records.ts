import * as z from 'zod';
import { DayDateSchema, WeekdaySchema } from '../date-schemas';
import { textUpTo } from '../schemas';
import {
  MEAL_APPLIANCE_IDS,
  MEAL_BUDGET_MAX_USD,
  MEAL_DIET_IDS,
  MEAL_FROZEN_IDS,
  MEAL_GOAL_IDS,
  MEAL_REVISIONS_PER_PLAN,
} from './choices';
import { FuelAisleSchema, FuelSlotSchema } from './food-tables';
import { FuelMicrosSchema } from './micros';
import { MEAL_STORE_IDS } from './stores';
import { sortedDays } from './weekdays';

export const MealStoreIdSchema = z.enum(MEAL_STORE_IDS);
export const MealGoalIdSchema = z.enum(MEAL_GOAL_IDS);
export type MealGoalId = z.infer<typeof MealGoalIdSchema>;
export const MealDietIdSchema = z.enum(MEAL_DIET_IDS);
export type MealDietId = z.infer<typeof MealDietIdSchema>;
export const MealApplianceIdSchema = z.enum(MEAL_APPLIANCE_IDS);
export type MealApplianceId = z.infer<typeof MealApplianceIdSchema>;
export const MealFrozenSchema = z.enum(MEAL_FROZEN_IDS);
export type MealFrozen = z.infer<typeof MealFrozenSchema>;
export const MealSlotSchema = FuelSlotSchema;
export type MealSlot = z.infer<typeof MealSlotSchema>;
/** Cook once on a prep day and eat through the week, or cook each meal on its day. */
export const MealStyleSchema = z.enum(['prep', 'fresh']);
export type MealStyle = z.infer<typeof MealStyleSchema>;

const weekdays = z.array(WeekdaySchema).max(7);
const slotDays = weekdays.default([]).transform(sortedDays);
const amount = z.number().min(0);
const count = z.int().positive();
const people = count.max(8);
const photoQuery = textUpTo(60).optional();

/** On which weekdays each slot is planned. */
export const MealSlotDaysSchema = z.object({
  breakfast: slotDays,
  lunch: slotDays,
  dinner: slotDays,
  snack: slotDays,
});
export type MealSlotDays = z.infer<typeof MealSlotDaysSchema>;

/** The planner's settings: the answers of its setup. */
export const MealPrefsSchema = z.object({
  zip: z
    .string()
    .regex(/^\d{5}$/)
    .optional(),
  city: textUpTo(80).optional(),
  state: textUpTo(2).optional(),
  store: MealStoreIdSchema,
  /** For a week. */
  budgetUsd: count.max(MEAL_BUDGET_MAX_USD),
  style: MealStyleSchema.default('fresh'),
  /** Absent in older settings: then dinner on each of `days`. */
  meals: MealSlotDaysSchema.optional(),
  /** How long the prep day may take. */
  prepMinutes: count.max(600).optional(),
  prepDay: WeekdaySchema.optional(),
  people,
  kidFriendly: z.boolean().default(false),
  /** The weekdays that have any planned meal. */
  days: weekdays.min(1).transform(sortedDays),
  goals: z.array(MealGoalIdSchema).max(MEAL_GOAL_IDS.length).default([]),
  appliances: z.array(MealApplianceIdSchema).max(MEAL_APPLIANCE_IDS.length).default([]),
  /** The longest cooking time of one meal. */
  maxMinutes: count.max(240),
  diets: z
    .array(MealDietIdSchema)
    .max(MEAL_DIET_IDS.length)
    .default([])
    .transform((diets) => {
      const restrictions = diets.filter((diet) => diet !== 'none');
      return restrictions.length > 0 ? restrictions : diets;
    }),
  dislikes: z
    .array(textUpTo(40, z.string().trim().min(1)))
    .max(40)
    .default([]),
  /** Slots cooked fresh although the plan is cooked ahead. */
  cookFresh: z.array(MealSlotSchema).max(4).optional(),
  frozen: z.object({ vegetables: MealFrozenSchema, fruit: MealFrozenSchema }).optional(),
});
export type MealPrefs = z.infer<typeof MealPrefsSchema>;

export const MealDislikesSchema = MealPrefsSchema.pick({ dislikes: true });
export type MealDislikes = z.infer<typeof MealDislikesSchema>;

export const MealMacrosSchema = z.object({ kcal: amount, proteinG: amount, carbsG: amount, fatG: amount });
export type MealMacros = z.infer<typeof MealMacrosSchema>;

/** An ingredient of a planned meal, for the meal's whole batch. */
export const MealIngredientSchema = z.object({
  name: textUpTo(80).min(1),
  amount,
  /** Empty for a count. */
  unit: textUpTo(20),
  aisle: FuelAisleSchema,
  /** At the plan's store. */
  costUsd: amount,
  grams: amount.optional(),
  /** The product of the user's changes of the amount. */
  adjusted: z.number().positive().max(20).optional(),
  photoQuery,
});
export type MealIngredient = z.infer<typeof MealIngredientSchema>;

export const MAX_STEP_CHARS = 800;

export const MealStepSchema = z.object({
  text: textUpTo(MAX_STEP_CHARS).min(1),
  minutes: amount.max(600).optional(),
});
export type MealStep = z.infer<typeof MealStepSchema>;

export const MAX_MEAL_STEPS = 20;
export const MAX_PREP_STEPS = 40;

export const MealSchema = z.object({
  id: z.string(),
  /** The day on which it is eaten; a batch's first. */
  day: WeekdaySchema,
  slot: MealSlotSchema.default('dinner'),
  /** Of a batch: cooked on the prep day and eaten on each of these. */
  days: weekdays.optional(),
  /** false for a batch that must not be frozen. */
  freezes: z.boolean().optional(),
  /** How long a batch keeps in the fridge. */
  fridgeDays: count.max(7).optional(),
  name: textUpTo(100).min(1),
  blurb: textUpTo(300),
  emoji: textUpTo(16),
  photoQuery,
  tags: z.array(textUpTo(30)).max(2),
  minutes: count.max(600),
  /** Servings of the batch, which `costUsd` and `ingredients` are for. */
  serves: count.max(60),
  costUsd: amount,
  perServing: MealMacrosSchema,
  /** Of one serving. */
  micros: FuelMicrosSchema.optional(),
  ingredients: z.array(MealIngredientSchema).max(40),
  steps: z.array(MealStepSchema).max(MAX_MEAL_STEPS),
});
export type Meal = z.infer<typeof MealSchema>;

/** The plan of one week. */
export const MealPlanSchema = z.object({
  weekStart: DayDateSchema,
  store: MealStoreIdSchema,
  budgetUsd: count,
  people,
  style: MealStyleSchema.default('fresh'),
  meals: z.array(MealSchema).max(28),
  /** The work of the prep day. */
  prep: z
    .object({
      day: WeekdaySchema,
      minutes: count.max(900),
      steps: z.array(MealStepSchema).max(MAX_PREP_STEPS),
    })
    .optional(),
  /** What the plan was built for when that isn't the whole week. */
  days: weekdays.min(1).optional(),
  slots: MealSlotDaysSchema.optional(),
  /** The whole week's budget, of which some days have a share. */
  weekBudgetUsd: count.optional(),
  plannedAt: z.string().optional(),
  /** Of a day. */
  targets: MealMacrosSchema.optional(),
  totalUsd: amount,
  revisions: z.int().min(0).optional(),
  /** The feedback of those revisions. */
  asks: z.array(textUpTo(240)).max(MEAL_REVISIONS_PER_PLAN).optional(),
  /** The keys of the ticked groceries. */
  checked: z.array(z.string()).max(400).default([]),
  /** A remark of the planner. */
  note: textUpTo(200).optional(),
  /** A rebuilt plan has a new one. */
  createdAt: z.string(),
});
export type MealPlan = z.infer<typeof MealPlanSchema>;

/** Asks for a plan; without days and meals it is the whole week of the settings. */
export const MealGenerateSchema = z.object({
  days: weekdays.min(1).optional(),
  meals: MealSlotDaysSchema.optional(),
});
export type MealGenerate = z.infer<typeof MealGenerateSchema>;

export const MealReviseSchema = z.object({ feedback: textUpTo(240, z.string().trim().min(2)) });
export type MealRevise = z.infer<typeof MealReviseSchema>;

export const MealPhotoSchema = z.object({
  url: z.url(),
  thumb: z.url(),
  /** The author. */
  by: textUpTo(120),
  license: textUpTo(40),
  /** The photo's source page. The credit opens it, so nothing but a web page will do. */
  page: z.url({ protocol: /^https?$/ }),
});
export type MealPhoto = z.infer<typeof MealPhotoSchema>;

export const MealPhotosRequestSchema = z.object({
  dishes: z.array(textUpTo(60)).max(40).default([]),
  foods: z.array(textUpTo(60)).max(160).default([]),
  /** The words to search a dish's photo by, where its name won't do. */
  search: z
    .record(textUpTo(60), textUpTo(60))
    .refine((search) => Object.keys(search).length <= 40)
    .default({}),
});
export type MealPhotosRequest = z.infer<typeof MealPhotosRequestSchema>;
