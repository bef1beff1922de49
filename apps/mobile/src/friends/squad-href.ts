import type { SquadUser } from '@brovik/shared';
import { type Href, router } from 'expo-router';

/** How the screens of the Friends tab name each other. */
export const squadHref = (pathname: string, params?: Record<string, string>): Href =>
  params ? { pathname, params } : pathname;

/** To a friend's page, or to where anybody else can be asked to be friends. Who has no handle can't be found. */
export function personHref({ me, friend, userId, handle }: SquadUser): Href | undefined {
  if (me) return undefined;
  if (friend) return squadHref('/squad/friend/[id]', { id: userId });
  return handle ? squadHref('/squad/find', { q: handle }) : undefined;
}

/** What a press on a person does, if anything. */
export function openPerson(user: SquadUser) {
  const href = personHref(user);
  return href ? () => router.push(href) : undefined;
}

/** What a press does that leads there. */
export const openSquad = (pathname: string, params?: Record<string, string>) => () =>
  router.push(squadHref(pathname, params));
