import * as z from 'zod';
import { textUpTo } from '../schemas';

export const TIMELAPSE_CAPTION_MAX = 280;
export const TIMELAPSE_VIDEO_MAX_BYTES = 60 * 1024 * 1024;
export const TIMELAPSE_POSTER_MAX_BYTES = 1024 * 1024;
/** How long a lock-in's post announces a film that has not arrived yet. */
export const TIMELAPSE_SOON_MS = 24 * 60 * 60 * 1000;
export const TIMELAPSE_DOC_PREFIX = 'TIMELAPSE#';
/** Films of lock-ins begun before this time show to friends without the owner's answer. */
export const TIMELAPSE_APPROVAL_SINCE = Date.UTC(2026, 10, 23, 20);

/** Who filmed: "mac" is the computer. */
export const TimelapseSourceSchema = z.enum(['phone', 'mac']);
export type TimelapseSource = z.infer<typeof TimelapseSourceSchema>;

export const TimelapseStartRequestSchema = z.object({
  startedAt: z.string(),
  source: TimelapseSourceSchema.optional(),
});
export type TimelapseStartRequest = z.infer<typeof TimelapseStartRequestSchema>;

/** The user's answer to the post prompt; an empty caption is a post without words. */
export const TimelapseCaptionRequestSchema = z.object({ caption: textUpTo(TIMELAPSE_CAPTION_MAX) });
export type TimelapseCaptionRequest = z.infer<typeof TimelapseCaptionRequestSchema>;

/** The films of one lock-in, as the backend serves them. */
export const TimelapseSchema = z.object({
  tl: z.string(),
  startedAt: z.string(),
  /** "ready" once a video is stored; anything else is still on its way. */
  state: z.string(),
  /** Friends can see it. */
  posted: z.boolean(),
  caption: textUpTo(TIMELAPSE_CAPTION_MAX).optional(),
  durationSec: z.number(),
  poster: z.boolean(),
  sources: z.array(TimelapseSourceSchema),
  /** The phone's clip is stored. */
  phoneClip: z.boolean().optional(),
  discarded: z.boolean().optional(),
  /** The user answered the post prompt, with or without words. */
  captionAnswered: z.boolean().optional(),
});
export type Timelapse = z.infer<typeof TimelapseSchema>;
export type TimelapseResponse = { timelapse: Timelapse };
export type TimelapsesResponse = { items: Timelapse[] };

/** The key that names a lock-in's films everywhere: the epoch milliseconds of its start, as text. */
export function tlKeyOf(lockedSince: string): string {
  return String(Date.parse(lockedSince));
}

export function timelapseDocSk(tl: string): string {
  return TIMELAPSE_DOC_PREFIX + tl;
}

/** Whether friends can see a timelapse: once its owner has answered the post prompt. */
export function timelapseApproved(
  timelapse: Pick<Timelapse, 'tl' | 'discarded' | 'captionAnswered'>,
): boolean {
  if (timelapse.discarded) return false;
  if (timelapse.captionAnswered) return true;
  return /^\d+$/.test(timelapse.tl) && Number(timelapse.tl) < TIMELAPSE_APPROVAL_SINCE;
}
