import { expect, test } from 'vitest';

/** Stands for any segment: a route's parameter, or what a link only knows when it runs. */
const ANY = '*';

const segments = (path: string) =>
  path
    .replace(/\$\{[^}]*\}|\[\w+\]/g, ANY)
    .replace(/[?#].*/, '')
    .split('/')
    .slice(1);

const routes = Object.keys(import.meta.glob('../app/**/*.tsx'))
  .filter((file) => !/_layout|\+/.test(file))
  .map((file) => file.slice('../app'.length, -'.tsx'.length).replace(/\/(index|\(\w+\))(?=\/|$)/g, ''))
  .map(segments);

const leadsTo = (link: string[], route: string[]) =>
  link.length === route.length &&
  link.every((part, index) => part === route[index] || part === ANY || route[index] === ANY);

const sources = import.meta.glob<string>(['../{app,src}/**/*.{ts,tsx}', '!**/*.test.*'], {
  eager: true,
  query: '?raw',
  import: 'default',
});
const LINK =
  /(?:\b(?:push|replace|navigate|gymHref|open)\(|\b(?:href|pathname)[=:] ?\{?)(['"`])(\/[^'"`]+)\1/g;

test('every link in the code leads to a screen', () => {
  const dead = Object.entries(sources).flatMap(([file, code]) =>
    [...code.matchAll(LINK)]
      .map(([, , link = '']) => link)
      .filter((link) => !routes.some((route) => leadsTo(segments(link), route)))
      .map((link) => `${file}: ${link}`),
  );
  expect(dead).toEqual([]);
});
