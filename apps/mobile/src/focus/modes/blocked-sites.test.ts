/*
 * Checks the pure functions that edit a mode's sites, services and computer apps. Each returns
 * just the changed fields, so the tests compare those and not a whole mode.
 */
import type { LockMode } from '@brovik/shared';
import { expect, test } from 'vitest';

import {
  normalSite,
  ownSites,
  withApp,
  withoutApp,
  withoutSite,
  withService,
  withSite,
} from './blocked-sites';
import { blankMode } from './mode';

const mode = (fields: Partial<LockMode>) => ({ ...blankMode('m', 'Mode 1'), ...fields });

test.each([
  [' HTTPS://www.News.Example.com/today?id=1#top ', 'news.example.com'],
  ['example.com?q=a/b', 'example.com'],
  ['www.example.com', 'example.com'],
  ['localhost', undefined],
  ['example.com:8080', undefined],
  ['exa mple.com', undefined],
  ['example..com', undefined],
  ['', undefined],
])('the site in %j', (text, site) => {
  expect(normalSite(text)).toBe(site);
});

test('a service stands for its domains, however they are typed', () => {
  // "X.com" belongs to the service x in spite of its capital, so it is no own site. Adding
  // twitter.com, another domain of x, lists the service and removes the typed one.
  const typed = mode({ blockedSites: ['X.com', 'a.test'] });
  const asService = { blockedServiceIds: ['x'], blockedSites: ['a.test'] };
  expect(ownSites(typed)).toEqual(['a.test']);
  expect(withSite(typed, 'twitter.com')).toMatchObject(asService);
  expect(withSite(mode(asService), 'x.com')).toMatchObject(asService);
  expect(withService(mode(asService), 'x', false)).toMatchObject({
    blockedServiceIds: [],
    blockedSites: ['a.test'],
  });
});

test('nothing is listed twice, whatever its case, and nothing else goes with it', () => {
  expect(withSite(mode({ blockedSites: ['A.test'] }), 'a.test').blockedSites).toEqual(['A.test']);
  expect(withApp(mode({ macApps: ['Slack'] }), 'slack').macApps).toEqual(['Slack']);
  // Removal compares exactly, unlike adding, so it takes the name as it is listed.
  expect(withoutApp(mode({ macApps: ['Slack', 'Mail'] }), 'Slack').macApps).toEqual(['Mail']);
});

// Exemptions are matched in lower case but kept as they were typed, so "YouTube.com" survives
// unchanged while youtube is still blocked.
test('a site left open on the computer is forgotten once nothing blocks it', () => {
  const open = mode({
    blockedServiceIds: ['youtube'],
    blockedSites: ['a.test'],
    desktopExemptSites: ['YouTube.com', 'A.test'],
  });
  expect(withoutSite(open, 'a.test').desktopExemptSites).toEqual(['YouTube.com']);
  expect(withService(open, 'youtube', false).desktopExemptSites).toEqual(['A.test']);
});
