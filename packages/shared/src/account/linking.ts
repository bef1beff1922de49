import * as z from 'zod';
import { DeviceAuthResponseSchema } from './sign-in';

/** A pairing code as it was typed, without what no code holds: blanks, hyphens and the look-alikes I, O, 0 and 1. */
export const plainLinkCode = (typed: string) => typed.toUpperCase().replace(/[^A-HJ-NP-Z2-9]/g, '');

/** Fewer characters are no code. */
export const LINK_CODE_MIN = 6;

const LinkCodeSchema = z.object({ code: z.string(), expiresInSeconds: z.number() });
const TypedLinkCodeSchema = z.object({ code: z.string().min(LINK_CODE_MIN) });

// The phone asks for a code and the computer completes the link with it.

export const LinkStartResponseSchema = LinkCodeSchema;
export type LinkStartResponse = z.infer<typeof LinkStartResponseSchema>;

export const LinkCompleteRequestSchema = TypedLinkCodeSchema;
export type LinkCompleteRequest = z.infer<typeof LinkCompleteRequestSchema>;

export const LinkCompleteResponseSchema = DeviceAuthResponseSchema;
export type LinkCompleteResponse = z.infer<typeof LinkCompleteResponseSchema>;

// The computer shows a code, the phone approves it, and the computer's poll answers with the session.

export const DeviceLinkStartResponseSchema = LinkCodeSchema;
export type DeviceLinkStartResponse = z.infer<typeof DeviceLinkStartResponseSchema>;

export const DeviceLinkPollRequestSchema = z.object({ code: z.string().min(1) });
export type DeviceLinkPollRequest = z.infer<typeof DeviceLinkPollRequestSchema>;

export const DeviceLinkPollResponseSchema = z.object({
  status: z.enum(['pending', 'linked', 'expired']),
  /** Present once the status is "linked". */
  session: DeviceAuthResponseSchema.optional(),
});
export type DeviceLinkPollResponse = z.infer<typeof DeviceLinkPollResponseSchema>;

export const DeviceLinkApproveRequestSchema = TypedLinkCodeSchema;
export type DeviceLinkApproveRequest = z.infer<typeof DeviceLinkApproveRequestSchema>;
