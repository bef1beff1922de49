import { randomUUID } from 'node:crypto';
import { type AuthSession, type Channel, ChannelSchema, type Profile, ProfileSchema } from '@brovik/shared';
import type { Names } from '../store/names';
import { kind, type Records } from '../store/records';
import { iso } from '../time';
import type { Tokens } from './tokens';

export const PROFILE = kind('profile', ProfileSchema);
export const CHANNEL = kind('channel', ChannelSchema);

export type Accounts = ReturnType<typeof createAccounts>;

/** Accounts come into being at their first sign-in, by whichever way that was. */
export function createAccounts(records: Records, names: Names, tokens: Tokens, now: () => number) {
  const profile = (userId: string): Profile | undefined => records.of(userId).get(PROFILE);
  const channel = (userId: string): Channel =>
    records.of(userId).get(CHANNEL) ?? ChannelSchema.parse({ userId });

  function create(name = ''): string {
    const id = randomUUID();
    records.of(id).put(PROFILE, ProfileSchema.parse({ id, name, createdAt: iso(now()) }));
    return id;
  }

  return {
    exists: (userId: string) => records.of(userId).has(PROFILE),
    profile,
    channel,
    create,

    async session(
      userId: string,
      device?: 'phone' | 'computer',
      link?: string,
    ): Promise<AuthSession | undefined> {
      const known = profile(userId);
      return known && { userId, token: await tokens.issue(userId, device, link), profile: known };
    },

    /**
     * The account's phone number is what signs it in again on any phone; it has one at a time. From then on
     * the account is no device's guest any more, so whoever signs out leaves nothing to the next guest.
     */
    setPhone(userId: string, phone: string): Channel | undefined {
      return records.together(() => {
        const holder = names.holder('phone', phone);
        // Its owner only looked for another account with the number, and never set this one up.
        if (holder && !profile(holder)?.onboardingComplete) names.release(holder, 'phone', phone);
        if (!names.claim(userId, 'phone', phone)) return undefined;
        for (const old of names.of(userId, 'phone')) {
          if (old !== phone) names.release(userId, 'phone', old);
        }
        for (const device of names.of(userId, 'device')) names.release(userId, 'device', device);
        return records.of(userId).put(CHANNEL, { ...channel(userId), phone });
      });
    },

    /** A push token belongs to one installation, so the last account that signed in there has it. */
    addPushToken(userId: string, token: string) {
      records.together(() => {
        const before = names.holder('push-token', token);
        if (before && before !== userId) {
          const other = channel(before);
          records
            .of(before)
            .put(CHANNEL, { ...other, pushTokens: other.pushTokens.filter((each) => each !== token) });
        }
        names.take(userId, 'push-token', token);
        records.of(userId).put(CHANNEL, { ...channel(userId), pushTokens: names.of(userId, 'push-token') });
      });
    },

    remove(userId: string) {
      records.together(() => {
        records.removeAccount(userId);
        names.removeAccount(userId);
      });
    },
  };
}
