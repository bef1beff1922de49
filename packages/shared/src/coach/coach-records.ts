import * as z from 'zod';
import { ISODateSchema } from '../date-schemas';

export const MemoryKindSchema = z.enum(['fact', 'preference', 'goal', 'context']);
export type MemoryKind = z.infer<typeof MemoryKindSchema>;

/** One thing that the coach remembers about the user. */
export const MemorySchema = z.object({
  id: z.string(),
  userId: z.string(),
  text: z.string().min(1),
  kind: MemoryKindSchema.default('fact'),
  tags: z.array(z.string()).default([]),
  /** The text's vector for similarity search. */
  embedding: z.array(z.number()).optional(),
  createdAt: ISODateSchema,
});
export type Memory = z.infer<typeof MemorySchema>;

export const ReminderStatusSchema = z.enum(['scheduled', 'sent', 'cancelled']);
export type ReminderStatus = z.infer<typeof ReminderStatusSchema>;

export const ReminderSchema = z.object({
  id: z.string(),
  userId: z.string(),
  message: z.string(),
  fireAt: ISODateSchema,
  channel: z.enum(['push', 'sms', 'in-app']).default('push'),
  status: ReminderStatusSchema.default('scheduled'),
  createdAt: ISODateSchema,
});
export type Reminder = z.infer<typeof ReminderSchema>;

/** How the coach reaches the user. */
export const ChannelSchema = z.object({
  userId: z.string(),
  pushTokens: z.array(z.string()).default([]),
  phone: z.string().optional(),
  smsConsent: z.boolean().default(false),
  preferredChannel: z.enum(['push', 'sms']).default('push'),
  inAppChatEnabled: z.boolean().default(true),
});
export type Channel = z.infer<typeof ChannelSchema>;

export const ChatRoleSchema = z.enum(['user', 'assistant', 'system']);
export type ChatRole = z.infer<typeof ChatRoleSchema>;

export const ChatMessageSchema = z.object({
  id: z.string(),
  userId: z.string(),
  role: ChatRoleSchema,
  text: z.string(),
  /** What the coach did while answering, each with a one-line summary. */
  actions: z.array(z.object({ kind: z.string(), summary: z.string() })).default([]),
  createdAt: ISODateSchema,
});
export type ChatMessage = z.infer<typeof ChatMessageSchema>;
export type MessagesResponse = { messages: ChatMessage[] };

export const ChatRequestSchema = z.object({ message: z.string().min(1) });
export type ChatRequest = z.infer<typeof ChatRequestSchema>;

export const ChatResponseSchema = z.object({ reply: ChatMessageSchema });
export type ChatResponse = z.infer<typeof ChatResponseSchema>;

/** `selfie` is a photo of the user as image text. */
export const CoachAvatarRequestSchema = z.object({ selfie: z.string().min(1) });
export type CoachAvatarRequest = z.infer<typeof CoachAvatarRequestSchema>;

/** `avatar` is a PNG in base64, with or without the prefix of a data URL. */
export const CoachAvatarResponseSchema = z.object({ avatar: z.string(), coachName: z.string() });
export type CoachAvatarResponse = z.infer<typeof CoachAvatarResponseSchema>;

export const CoachNameRequestSchema = z.object({
  name: z.string().optional(),
  /** Ask for a new name instead of choosing one. */
  reroll: z.boolean().optional(),
});
export type CoachNameRequest = z.infer<typeof CoachNameRequestSchema>;

export const CoachNameResponseSchema = z.object({ coachName: z.string() });
export type CoachNameResponse = z.infer<typeof CoachNameResponseSchema>;
