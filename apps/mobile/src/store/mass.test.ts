/*
 * Pins the rounding between stored pounds and the unit on screen: what someone typed comes back as
 * typed, while converted loads land on coarser steps.
 */
import { expect, test } from 'vitest';

import {
  bodyToLb,
  convertText,
  fmtBody,
  inUnit,
  loadText,
  plateStep,
  toLb,
  wholeChange,
  wholeMass,
} from './mass';
import { unitOfLocale } from './units';

test('weights show as people load and type them', () => {
  expect(inUnit(100, 'kg')).toBe(45.5);
  expect(toLb(60, 'kg')).toBe(132.277);
  expect(inUnit(132.277, 'kg')).toBe(60);
  expect(loadText(132.277, 'lb')).toBe('130');
  expect(loadText(12.3, 'lb')).toBe('12.3');
  // 47.1 lb are 21.36 kg, too far from a quarter kilogram to have been typed, so the nearest
  // multiple of 2.5 wins.
  expect(loadText(47.1, 'kg')).toBe('22.5');
  expect(plateStep(10, 'kg')).toBe(5);
  expect(convertText('60,5', 'kg', 'lb')).toBe('135');
  expect(convertText(' ', 'kg', 'lb')).toBe(' ');
});

// Unrounded, the gain is 7.65 kg and would show as 8.
test('a gain is what lies between the two weights that are shown', () => {
  const [before, now] = [53.6, 61.25].map((kg) => toLb(kg, 'kg')) as [number, number];
  expect([wholeMass(before, 'kg'), wholeMass(now, 'kg'), wholeChange(before, now, 'kg')]).toEqual([
    54, 61, 7,
  ]);
});

test.each([27.5, 42.5, 47.5])('%s kg are rounded up, however they are stored', (kg) => {
  expect(wholeMass(toLb(kg, 'kg'), 'kg')).toBe(kg + 0.5);
});

// Stored to 0.01 lb, a weight shifts by less than 0.003 kg, too little to change its tenth.
test('a body weight typed in kilograms reads back as typed', () => {
  for (let kg = 40; kg < 160; kg += 0.1) expect(fmtBody(bodyToLb(kg, 'kg'), 'kg')).toBe(kg.toFixed(1));
});

test.each([
  ['de-DE', 'kg'],
  ['zh_Hans_CN', 'kg'],
  ['en-US', 'lb'],
  ['my-MM', 'lb'],
  ['en', 'lb'],
])('a device set to %s starts in %s', (locale, unit) => expect(unitOfLocale(locale)).toBe(unit));
