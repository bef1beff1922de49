import * as z from 'zod';
import { ISODateSchema } from '../date-schemas';

export const BrainDocTypeSchema = z.enum(['profile', 'business', 'website', 'calendar', 'note', 'source']);
export type BrainDocType = z.infer<typeof BrainDocTypeSchema>;

/** A document of what the coach knows about the user. */
export const BrainDocSchema = z.object({
  userId: z.string(),
  /** The document's key within the user's knowledge. */
  slug: z.string(),
  title: z.string(),
  type: BrainDocTypeSchema,
  source: z.string().optional(),
  markdown: z.string(),
  /** The pieces it was cut into for search. */
  chunkCount: z.int().default(0),
  updatedAt: ISODateSchema,
});
export type BrainDoc = z.infer<typeof BrainDocSchema>;
export type BrainResponse = { documents: BrainDoc[] };

export const IngestTextSchema = z.object({
  title: z.string().min(1),
  text: z.string().min(1),
  type: BrainDocTypeSchema.default('note'),
  slug: z.string().optional(),
  source: z.string().optional(),
});
export type IngestText = z.infer<typeof IngestTextSchema>;

export const IngestWebsiteSchema = z.object({ url: z.url() });
export type IngestWebsite = z.infer<typeof IngestWebsiteSchema>;

export const IngestCalendarSchema = z.object({
  events: z.array(
    z.object({
      title: z.string(),
      startAt: z.string(),
      endAt: z.string().optional(),
      attendees: z.array(z.string()).optional(),
      notes: z.string().optional(),
    }),
  ),
});
export type IngestCalendar = z.infer<typeof IngestCalendarSchema>;

/** The result of an OAuth 2.0 sign-in with PKCE that the backend exchanges for calendar access. */
export const CalendarConnectRequestSchema = z.object({
  code: z.string().min(1),
  redirectUri: z.string().min(1),
  codeVerifier: z.string().optional(),
  clientId: z.string().optional(),
});
export type CalendarConnectRequest = z.infer<typeof CalendarConnectRequestSchema>;
export type CalendarStatusResponse = { connected: boolean };
