/** The full app's drawings that the companion's pages use. */
export const PAGE_ICONS = [
  'verav',
  'check',
  'chev',
  'gear',
  'globe',
  'laptop',
  'link',
  'lock',
  'phone',
  'shield',
  'timer',
  'warn',
] as const;
export type PageIcon = (typeof PAGE_ICONS)[number];
