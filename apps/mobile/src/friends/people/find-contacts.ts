import type { ContactMatch } from '@brovik/shared';

import { api } from '@/api/account';
import { getContactPhones } from '@/native/contacts';

/** So many numbers are looked up in one call. */
const AT_ONCE = 5000;
const SHORTEST = 3;

/** The contacts who have an account. Nobody when the contacts can't be read. */
export async function findContacts(): Promise<ContactMatch[]> {
  const phones = new Set((await getContactPhones())?.filter((phone) => phone.length >= SHORTEST));
  const all = [...phones];
  const found = new Map<string, ContactMatch>();
  for (let from = 0; from < all.length; from += AT_ONCE) {
    const { matches } = await api.matchContacts(all.slice(from, from + AT_ONCE));
    for (const match of matches) found.set(match.userId, match);
  }
  return [...found.values()];
}
