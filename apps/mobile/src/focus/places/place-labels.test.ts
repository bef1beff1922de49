/*
 * Pins down the wording of place labels, distances and the line about places that block now.
 */
import { expect, test } from 'vitest';

import { addressLabel, blockingLine, hitLabel, milesLabel } from './place-labels';

test.each([
  [[], null],
  [['Gym'], 'Gym lock is on until you leave'],
  [['Gym', 'Office'], 'Gym and Office locks are on until you leave'],
  [['Gym', 'Office', 'Library'], 'Gym, Office and Library locks are on until you leave'],
])('the places %j block', (names, line) => {
  expect(blockingLine(names)).toBe(line);
});

// The first is raised to the least distance shown. 9.96 is still under 10, so it keeps its
// decimal; 12.4 is rounded to whole miles.
test.each([
  [0.04, '0.1 mi'],
  [9.96, '10.0 mi'],
  [12.4, '12 mi'],
])('%d miles', (miles, label) => {
  expect(milesLabel(miles)).toBe(label);
});

test('a spot is labelled by what names it best, each part once', () => {
  // The name equals the street with its number, so it must not appear twice.
  const address = { name: '12 Main Street', streetNumber: '12', street: 'Main Street', city: 'Leeds' };
  expect(addressLabel(address, 'Here')).toBe('12 Main Street, Leeds');
  expect(addressLabel({ ...address, name: 'Iron Works' }, 'Here')).toBe('Iron Works, 12 Main Street');
  expect(addressLabel({ city: null }, 'Here')).toBe('Here');
  expect(hitLabel('Leeds', 'Leeds, England')).toBe('Leeds, England');
});
