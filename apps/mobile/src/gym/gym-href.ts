import type { Href } from 'expo-router';

/** A screen of the Gym tab, as every gym screen names it to the router. */
export const gymHref = (pathname: string, params?: Record<string, string>): Href =>
  (params ? { pathname, params } : pathname) as Href;
