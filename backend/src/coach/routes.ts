/*
 * Serves a coach that doesn't think: each chat message is stored together with one fixed answer,
 * and the chat is read back from the same records. The coach's name lives in the user's profile,
 * so naming goes through `rename`, while the avatar route gives a name only to a coach that has
 * none yet.
 */
import { readFileSync } from 'node:fs';
import {
  ChatRequestSchema,
  type ChatResponse,
  CoachAvatarRequestSchema,
  type CoachAvatarResponse,
  CoachNameRequestSchema,
  type CoachNameResponse,
  type MessagesResponse,
} from '@brovik/shared';
import type { Feature } from '../context';
import { withPhotos } from '../http/app';
import { PROFILE } from '../session/accounts';
import { converse, messagesOf } from './messages';

const NAMES = ['Atlas', 'Juno', 'Milo', 'Nova', 'Otis', 'Remy', 'Sage', 'Theo', 'Vera', 'Wren'];
const PORTRAIT = new URL('./portrait.png', import.meta.url);
const ANSWER =
  "I'm standing in for your coach on this computer. I keep what you write, but I can't think about it.";

/** The coach's chat, name and picture. */
export const coach: Feature = ({ app, accounts, now, records }) => {
  const nameOf = (userId: string) => accounts.profile(userId)?.coachName;
  // Gives the name back even when there is no profile to keep it in.
  function rename(userId: string, coachName: string) {
    const profile = accounts.profile(userId);
    if (profile) records.of(userId).put(PROFILE, { ...profile, coachName });
    return coachName;
  }
  function anotherName(userId: string) {
    // Leaves out the current name, so that a reroll always brings a different one.
    const others = NAMES.filter((name) => name !== nameOf(userId));
    // At least nine names are left, so the fallback is there for the type only.
    return others[Math.floor(Math.random() * others.length)] ?? 'Sage';
  }

  app.get('/messages', ({ userId }): MessagesResponse => ({ messages: messagesOf(records, userId) }));
  app.post(
    '/chat',
    { schema: { body: ChatRequestSchema } },
    ({ userId, body }): ChatResponse => ({
      reply: converse(records, userId, body.message, ANSWER, now()),
    }),
  );

  // A reroll wins over a name sent along with it, and a name of only spaces counts as none; both
  // lead to a random name.
  app.post(
    '/coach/name',
    { schema: { body: CoachNameRequestSchema } },
    ({ userId, body }): CoachNameResponse => ({
      coachName: rename(userId, (!body.reroll && body.name?.trim()) || anotherName(userId)),
    }),
  );

  // Nothing here can draw from a selfie: everybody gets the same picture, and no selfie is kept.
  app.post(
    '/coach/avatar',
    { ...withPhotos, schema: { body: CoachAvatarRequestSchema } },
    ({ userId }): CoachAvatarResponse => ({
      avatar: readFileSync(PORTRAIT, 'base64'),
      coachName: nameOf(userId) ?? rename(userId, anotherName(userId)),
    }),
  );
};
