import type { Profile, SquadUser } from '@brovik/shared';

/** The name up to its first blank. */
export const firstWord = (name: string): string => name.split(' ')[0] || name;

/** What to call somebody in a sentence. A name that is a handle stays whole. */
export const firstName = (name: string): string => (name.startsWith('@') ? name : firstWord(name));

/** The user among others, where the backend hasn't said it yet. */
export const ownUser = (profile: Profile | null): SquadUser => ({
  userId: '',
  name: profile?.name?.trim() || 'You',
  avatar: profile?.avatarImageUrl,
  me: true,
});
