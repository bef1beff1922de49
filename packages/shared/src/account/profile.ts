import * as z from 'zod';
import { ISODateSchema } from '../date-schemas';
import { changesOf, textUpTo } from '../schemas';

export const CoachToneSchema = z.enum(['supportive', 'tough-love', 'balanced']);
export type CoachTone = z.infer<typeof CoachToneSchema>;

const DEFAULT_QUIET_HOURS = { start: '21:00', end: '07:00' };

/**
 * A name as it comes in, short enough for the lists of strangers: whoever asks to be a friend appears there. The
 * record takes any, so that an account with a longer one from before stays readable.
 */
export const PersonNameSchema = textUpTo(200);

export const ProfileSchema = z.object({
  id: z.string(),
  name: z.string().default(''),
  coachName: z.string().optional(),
  avatarImageUrl: z.string().optional(),
  /** IANA zone name. */
  timezone: z.string().default('America/New_York'),
  goals: z.array(z.string()).default([]),
  focusAreas: z.array(z.string()).default([]),
  coachTone: CoachToneSchema.default('balanced'),
  /** When the coach stays silent; may run past midnight. */
  quietHours: z
    .object({
      start: z.string().default(DEFAULT_QUIET_HOURS.start),
      end: z.string().default(DEFAULT_QUIET_HOURS.end),
    })
    .default(DEFAULT_QUIET_HOURS),
  business: z.object({ name: z.string().optional(), website: z.string().optional() }).optional(),
  /** "mornings", "afternoons" or "nights". */
  bestWorkTime: z.string().optional(),
  onboardingComplete: z.boolean().default(false),
  createdAt: ISODateSchema,
});
export type Profile = z.infer<typeof ProfileSchema>;

export const UpdateProfileRequestSchema = changesOf(ProfileSchema.omit({ id: true, createdAt: true })).extend(
  {
    name: PersonNameSchema.optional(),
    quietHours: z.object({ start: z.string(), end: z.string() }).optional(),
  },
);
export type UpdateProfileRequest = z.infer<typeof UpdateProfileRequestSchema>;
