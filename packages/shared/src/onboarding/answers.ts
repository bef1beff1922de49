import * as z from 'zod';

/** Where the backend keeps the onboarding's records, one document a user. */
export const V2_ONB_DOC = {
  answers: 'V2#ANSWERS',
  plan: 'V2#PLAN',
  physiqueState: 'PHYSIQUE#STATE',
  physiqueRead: 'PHYSIQUE#READ',
} as const;

/** Less time on the phone, lifting, calories, or planned and cooked meals. */
export const GoalSchema = z.enum(['phone', 'stronger', 'leaner', 'prep']);
export type Goal = z.infer<typeof GoalSchema>;

export const ActivitySchema = z.enum(['lifting', 'running', 'cycling', 'walking', 'swimming', 'classes']);
export type Activity = z.infer<typeof ActivitySchema>;

export const BodyGoalSchema = z.enum(['lose', 'maintain', 'gain']);
export type BodyGoal = z.infer<typeof BodyGoalSchema>;

/** Seated, errands and light walking, on the feet, or physical work. */
export const ActivityLevelSchema = z.enum(['desk', 'some', 'allday', 'physical']);
export type ActivityLevel = z.infer<typeof ActivityLevelSchema>;

export const SplitSchema = z.enum(['upper_lower', 'ppl', 'full_body', 'custom']);
export type Split = z.infer<typeof SplitSchema>;

/** What a new user told us; an answer that was never asked is absent. */
export const V2AnswersSchema = z
  .object({
    name: z.string(),
    goals: z.array(GoalSchema),
    /** Hours a day on the phone. */
    phoneHours: z.number(),
    activities: z.array(ActivitySchema),
    /** Training days a week. */
    trainDays: z.int().min(1).max(7),
    /** Tracks a plan of their own, or wants one built. */
    hasPlan: z.enum(['track', 'build']),
    split: SplitSchema,
    sex: z.enum(['male', 'female']),
    bodyGoal: BodyGoalSchema,
    /** Weights and heights are stored in pounds and inches, whatever unit they were typed in. */
    weightLb: z.number(),
    goalWeightLb: z.number(),
    paceLbPerWeek: z.number(),
    heightIn: z.number(),
    age: z.int(),
    activityLevel: ActivityLevelSchema,
    /** Minutes to cook in one go. */
    prepMinutes: z.number(),
    /** Has a Block, the NFC tag. */
    hasVerav: z.boolean(),
    physiquePhoto: z.enum(['taken', 'skipped']),
    completedAt: z.string(),
    weightUnit: z.enum(['lb', 'kg']),
    heightUnit: z.enum(['ftin', 'cm']),
    /** The version of the onboarding that wrote the answers. */
    flowVersion: z.int(),
  })
  .partial();
export type V2Answers = z.infer<typeof V2AnswersSchema>;
export type V2AnswersResponse = { answers: V2Answers };

const hasGoal = ({ goals = [] }: V2Answers, ...wanted: Goal[]) => goals.some((goal) => wanted.includes(goal));

// What the chosen goals ask for. An answer outlasts the goal that it was asked for, and counts only with it.
export const wantsPhone = (answers: V2Answers) => hasGoal(answers, 'phone');
export const wantsBody = (answers: V2Answers) => hasGoal(answers, 'stronger', 'leaner', 'prep');
/** Only answers of the flow's first version name activities. */
export const wantsLifting = (answers: V2Answers) =>
  hasGoal(answers, 'stronger') || (answers.activities ?? []).includes('lifting');

export const V2PlanSchema = z.object({
  kcal: z.number(),
  proteinG: z.number(),
  carbsG: z.number(),
  fatG: z.number(),
  workoutsPerWeek: z.number(),
  /** The phone's minutes a day. */
  phoneCapMin: z.number(),
  /** The day on which the goal weight is reached. */
  targetDate: z.string().optional(),
});
export type V2Plan = z.infer<typeof V2PlanSchema>;
