/*
 * Checks `landingOf` as a table: each row names a case, the fields that differ from `fresh`, and
 * the expected route.
 */
import { expect, test } from 'vitest';

import { type LaunchState, landingOf } from './landing';

const fresh: LaunchState = {
  userId: null,
  online: true,
  sessionExpired: false,
  onboarded: false,
  savedStep: null,
  showsScreenTotal: false,
};

// Several rows pin the order of the checks. The refused session is onboarded and offline, which
// alone would lead to '/lock', so the session has to be looked at first. A saved 'goals' without a
// user falls through to '/onboarding'.
test.each<[string, Partial<LaunchState>, string]>([
  ['a fresh install', {}, '/onboarding'],
  ['a user who is done with onboarding', { userId: 'u', onboarded: true }, '/lock'],
  ['a refused session', { sessionExpired: true, onboarded: true, online: false }, '/login'],
  ['a device whose user signed out', { onboarded: true }, '/onboarding'],
  ['a start without a connection and without a cached account', { onboarded: true, online: false }, '/lock'],
  ['a user half-way through', { userId: 'u', savedStep: 'goals' }, '/onboarding/goals'],
  ['somebody half-way through and signed out', { savedStep: 'goals' }, '/onboarding'],
  ['the last step', { savedStep: 'photo', showsScreenTotal: true }, '/onboarding/screen-total'],
  ['the last step where screen time is not counted', { savedStep: 'photo' }, '/onboarding'],
])('%s lands on the right screen', (_name, launch, href) => {
  expect(landingOf({ ...fresh, ...launch })).toBe(href);
});
