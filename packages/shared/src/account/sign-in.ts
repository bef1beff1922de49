import * as z from 'zod';
import { PersonNameSchema, ProfileSchema } from './profile';

/** The answer of every sign-in; `token` is the session's bearer token. */
export const DeviceAuthResponseSchema = z.object({
  userId: z.string(),
  token: z.string(),
  profile: ProfileSchema,
});
export type AuthSession = z.infer<typeof DeviceAuthResponseSchema>;

export const DeviceAuthRequestSchema = z.object({
  deviceId: z.string().min(1),
  pushToken: z.string().optional(),
});
export type DeviceAuthRequest = z.infer<typeof DeviceAuthRequestSchema>;

export const GoogleSignInRequestSchema = z.object({ idToken: z.string().min(1) });
export type GoogleSignInRequest = z.infer<typeof GoogleSignInRequestSchema>;

/** `user` only names the Apple account; it is the identity token that proves it. */
export const AppleSignInRequestSchema = z.object({
  user: z.string().min(1),
  email: z.string().optional(),
  fullName: PersonNameSchema.optional(),
  identityToken: z.string().optional(),
});
export type AppleSignInRequest = z.infer<typeof AppleSignInRequestSchema>;

const PhoneSchema = z.string().min(5);

export const PhoneStartRequestSchema = z.object({ phone: PhoneSchema });
export type PhoneStartRequest = z.infer<typeof PhoneStartRequestSchema>;

/** `devCode` comes from a development backend only. */
export const PhoneStartResponseSchema = z.object({ sent: z.boolean(), devCode: z.string().optional() });
export type PhoneStartResponse = z.infer<typeof PhoneStartResponseSchema>;

export const PhoneVerifyRequestSchema = z.object({ phone: PhoneSchema, code: z.string().min(4) });
export type PhoneVerifyRequest = z.infer<typeof PhoneVerifyRequestSchema>;
