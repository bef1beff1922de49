import {
  type ChannelResult,
  ChannelSchema,
  changesOf,
  type Done,
  type MeResult,
  PhoneVerifyRequestSchema,
  type ProfileResult,
  TrackEventSchema,
  UpdateProfileRequestSchema,
} from '@brovik/shared';
import { z } from 'zod';
import type { Feature } from '../context';
import { Refusal } from '../http/refusal';
import { CHANNEL, PROFILE } from '../session/accounts';
import { phoneDigits } from '../session/phone-codes';
import { sessionEnded } from '../session/require-session';
import { forgetLiftedWith } from '../workouts/lifted-with';

/** The photo, a phone number and push tokens come in by calls of their own, which check them. */
const UpdateProfileSchema = UpdateProfileRequestSchema.omit({ avatarImageUrl: true });
const UpdateChannelSchema = changesOf(ChannelSchema.omit({ userId: true, phone: true, pushTokens: true }));

export const profile: Feature = (context) => {
  const { app, accounts, files, groups, people, phoneCodes, records, talk } = context;
  const profileOf = (userId: string) => {
    const profile = accounts.profile(userId);
    if (!profile) throw sessionEnded();
    return profile;
  };

  app.get(
    '/me',
    ({ userId }): MeResult => ({ profile: profileOf(userId), channel: accounts.channel(userId) }),
  );

  app.delete('/me', ({ userId }): Done => {
    // Files first: whatever breaks off here, the account is still there to be deleted again.
    files.removeAccount(userId);
    records.together(() => {
      groups.removeAccount(userId);
      talk.removeAccount(userId);
      forgetLiftedWith(records, userId);
      accounts.remove(userId);
    });
    records.emptyJournal();
    return {};
  });

  app.patch('/profile', { schema: { body: UpdateProfileSchema } }, ({ userId, body }): ProfileResult => {
    const profile = records.of(userId).put(PROFILE, { ...profileOf(userId), ...body });
    if (body.name !== undefined) people.updateListing(userId);
    return { profile };
  });

  app.patch(
    '/channel',
    { schema: { body: UpdateChannelSchema } },
    ({ userId, body }): ChannelResult => ({
      channel: records.of(userId).put(CHANNEL, { ...accounts.channel(userId), ...body }),
    }),
  );

  app.post(
    '/channel/phone/verify',
    { config: { phoneOnly: true }, schema: { body: PhoneVerifyRequestSchema } },
    ({ userId, body }): ChannelResult => {
      const phone = phoneDigits(body.phone);
      phoneCodes.check(phone, body.code);
      const channel = accounts.setPhone(userId, phone);
      if (!channel) throw new Refusal(409, 'That number already has a Brovik account.');
      return { channel };
    },
  );

  app.post(
    '/channel/push-token',
    { schema: { body: z.object({ token: z.string().min(1) }) } },
    ({ userId, link, body }): Done => {
      // A session can be had with it, so one that a computer names would outlive the linking.
      if (!link) accounts.addPushToken(userId, body.token);
      return {};
    },
  );

  // Analytics end here: nothing on this machine reads them. The app also reports starts without an account.
  app.post('/events', { config: { open: true }, schema: { body: TrackEventSchema } }, (): Done => ({}));
};
