import { apiErrorMessage, isRefusal } from '@/api/req';

/** What an action answers that a screen reports on: `error` is a sentence ready to show. */
export type ActionResult = { ok: boolean; error?: string };

/** `fallback` is for a refusal without a reason. */
export const failed = (error: unknown, fallback: string): ActionResult => ({
  ok: false,
  error: apiErrorMessage(error, isRefusal(error) ? fallback : undefined),
});
