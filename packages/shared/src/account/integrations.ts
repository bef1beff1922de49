import * as z from 'zod';
import { textUpTo } from '../schemas';

/** An analytics event. */
export const TrackEventSchema = z.object({
  event: textUpTo(120).min(1),
  props: z.record(z.string(), z.unknown()).optional(),
  /** When it happened. */
  ts: z.string().optional(),
});
export type TrackEvent = z.infer<typeof TrackEventSchema>;

/** The result of an OAuth 2.0 sign-in with PKCE that the backend exchanges for calendar access. */
export const CalendarConnectRequestSchema = z.object({
  code: z.string().min(1),
  redirectUri: z.string().min(1),
  codeVerifier: z.string().optional(),
  clientId: z.string().optional(),
});
export type CalendarConnectRequest = z.infer<typeof CalendarConnectRequestSchema>;
