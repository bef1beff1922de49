import { apiErrorMessage, isUnanswered } from '@/api/req';

/** What an action answers that a screen reports on: `error` is a sentence ready to show. */
export type ActionResult = { ok: boolean; error?: string };

/** `fallback` is for an answer without a reason. Where none came, the connection is to blame. */
export const failed = (error: unknown, fallback: string): ActionResult => ({
  ok: false,
  error: isUnanswered(error) ? 'Check your connection and try again.' : apiErrorMessage(error, fallback),
});
