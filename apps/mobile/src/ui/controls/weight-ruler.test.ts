/*
 * Checks where the weight ruler opens and how it follows a choice or a change of unit. The unit
 * lives in a shared store, so each hook test sets pounds before it renders.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';

import { useUnits } from '@/store/units';

import { rulerAround, useWeightRuler } from './weight-ruler';

test('the ruler opens around the weight, but not below what anybody weighs', () => {
  // 171.4 is floored to 171, with 40 on either side. Around 80 the lower end would be 40, so the
  // floor of 60 takes over.
  expect([rulerAround(171.4, 'lb'), rulerAround(80, 'lb')]).toEqual([
    { min: 131, max: 211 },
    { min: 60, max: 120 },
  ]);
});

test('a weight on the open ruler is still the same one in another unit', () => {
  act(() => useUnits.getState().setUnit('lb'));
  const { result } = renderHook(() => useWeightRuler(170));
  act(() => result.current.open());
  act(() => result.current.choose(175));
  expect(result.current).toMatchObject({ shown: 175, ruler: { min: 130, max: 210 } });
  act(() => useUnits.getState().setUnit('kg'));
  // The ruler stays around the 170 lb it opened at: 77.1 kg, floored to 77, with 18 on either
  // side.
  expect(result.current).toMatchObject({ shown: 79.4, ruler: { min: 59, max: 95 } });
});

test('a weight beyond the end of the ruler is reached all the same', () => {
  act(() => useUnits.getState().setUnit('lb'));
  const { result } = renderHook(() => useWeightRuler(170));
  act(() => result.current.open());
  act(() => result.current.choose(210));
  expect(result.current).toMatchObject({ shown: 210, ruler: { min: 170, max: 250 } });
});
