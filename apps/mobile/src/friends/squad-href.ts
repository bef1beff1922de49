import type { Href } from 'expo-router';

/** How the screens of the Friends tab name each other. */
export const squadHref = (pathname: string, params?: Record<string, string>): Href =>
  params ? { pathname, params } : pathname;
