import { type Href, router } from 'expo-router';

/** How the screens of the Friends tab name each other. */
export const squadHref = (pathname: string, params?: Record<string, string>): Href =>
  params ? { pathname, params } : pathname;

/** What a press does that leads there. */
export const openSquad = (pathname: string, params?: Record<string, string>) => () =>
  router.push(squadHref(pathname, params));
