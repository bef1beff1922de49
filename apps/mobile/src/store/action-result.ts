import { apiErrorMessage } from '@/api/req';

/** What an action answers that a screen reports on: `error` is a sentence ready to show. */
export type ActionResult = { ok: boolean; error?: string };

export const failed = (error: unknown, fallback: string): ActionResult => ({
  ok: false,
  error: apiErrorMessage(error, fallback),
});
