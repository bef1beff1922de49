/*
 * Checks how a domain is matched to a preset service and how a mode's services and own sites merge
 * into one list.
 */
import { expect, test } from 'vitest';
import { modeMacDomains, serviceForDomain } from './distractions';

test.each([
  ['  YouTube.com ', 'youtube'],
  ['twitter.com', 'x'],
  ['www.youtube.com', undefined],
  ['example.com', undefined],
  ['', undefined],
])('service of %j', (domain, service) => {
  expect(serviceForDomain(domain)).toBe(service);
});

test('a mode blocks its services first, then its own sites, each once', () => {
  // 'constructor' is a key that plain objects inherit, so only the own-key check leaves it out.
  const mode = {
    blockedServiceIds: ['x', 'nothing', 'constructor', 'x'],
    blockedSites: [' News.Example.com', ' ', 'X.com', 'news.example.com'],
  };
  expect(modeMacDomains(mode)).toEqual(['x.com', 'twitter.com', 'news.example.com']);
});
