import type { ContactMatch } from '@brovik/shared';

import { api } from '@/api/account';
import { getContactPhones } from '@/native/contacts';

/** So many numbers are looked up in one call. */
const AT_ONCE = 5000;
const SHORTEST = 3;

/** The contacts who have an account; null when the user doesn't let the app read them. */
export async function findContacts(): Promise<ContactMatch[] | null> {
  const phones = await getContactPhones();
  if (!phones) return null;
  const all = [...new Set(phones.filter((phone) => phone.length >= SHORTEST))];
  const found = new Map<string, ContactMatch>();
  for (let from = 0; from < all.length; from += AT_ONCE) {
    const { matches } = await api.matchContacts(all.slice(from, from + AT_ONCE));
    for (const match of matches) found.set(match.userId, match);
  }
  return [...found.values()];
}
