import { type Href, router } from 'expo-router';

/** A screen of the Gym tab, as every gym screen names it to the router. */
export const gymHref = (pathname: string, params?: Record<string, string>): Href =>
  params ? { pathname, params } : pathname;

/** What a press does that leads there. */
export const openGym = (pathname: string, params?: Record<string, string>) => () =>
  router.push(gymHref(pathname, params));
