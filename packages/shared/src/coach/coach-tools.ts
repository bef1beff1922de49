/*
 * Defines the tools that the coach's language model can call. One table holds each tool's input
 * schema, the other the text that tells the model what the tool does. The second is typed by the
 * keys of the first, so a tool without a description, or a description without a tool, fails to
 * compile. Parsing a call both checks and completes it: `{ query: 'diet' }` for `recall_memory`
 * gains a limit of 5, while a limit of 11 is refused.
 */
import * as z from 'zod';
import { MemoryKindSchema } from './coach-records';

/**
 * Shared by the required texts. It refuses an empty string but accepts one of spaces, as nothing
 * is trimmed.
 */
const text = z.string().min(1);

/** What the coach's language model may call, and with what. */
export const toolInputSchemas = {
  save_memory: z.object({
    text,
    kind: MemoryKindSchema.default('fact'),
    tags: z.array(z.string()).optional(),
  }),
  recall_memory: z.object({ query: text, limit: z.int().min(1).max(10).default(5) }),
  schedule_reminder: z.object({
    message: text,
    fireAt: z.string().describe('When to send it: an ISO 8601 date-time with an offset from UTC.'),
  }),
  cancel_reminder: z.object({ id: z.string() }),
  get_calendar: z.object({ rangeDays: z.int().min(1).max(30).default(3) }),
  create_event: z.object({
    title: text,
    startAt: z.string(),
    endAt: z.string().optional(),
    notes: z.string().optional(),
  }),
  read_email: z.object({ query: z.string().optional(), limit: z.int().min(1).max(20).default(5) }),
  set_app_lock: z.object({
    enabled: z.boolean().describe('true turns the focus app lock on, false turns it off.'),
  }),
  get_nutrition_summary: z.object({}),
  get_training_summary: z.object({}),
};

/**
 * The coach's instructions mention some of these names in plain text, such as `set_app_lock`. A
 * renamed key must be changed there by hand, because the compiler doesn't look inside strings.
 */
export type CoachToolName = keyof typeof toolInputSchemas;

/** Sent to the model along with each tool. */
export const toolDescriptions: Record<CoachToolName, string> = {
  save_memory: 'Keep a lasting fact, preference, goal or piece of context about the user for later recall.',
  recall_memory:
    "Search the user's long-term memory for what bears on the question. Call this before you answer.",
  schedule_reminder: 'Schedule a reminder that reaches the user at a future time.',
  cancel_reminder: 'Cancel a reminder that was scheduled before.',
  get_calendar: "Read the user's calendar events of the next days.",
  create_event: "Create an event in the user's calendar.",
  read_email: "Read the user's recent e-mails, only those that match the query when one is given.",
  set_app_lock:
    'Switch the Focus Lock on or off, which blocks distracting apps during lock-ins and routines.',
  get_nutrition_summary:
    "Read today's nutrition: calories, protein, carbohydrate and fat logged against the targets, water in ounces, the latest body weight with its seven-day average, and batch-cooked meals that are ready to eat.",
  get_training_summary:
    "Read the user's lifting: today's logged workout if there is one, recent workouts, and the personal records of each exercise (heaviest set and estimated one-rep maximum). Call this before you advise on the gym, lifts or strength.",
};
