/*
 * Checks the food search hook against two requests that the tests answer by hand, one to the
 * general search and one to restaurant menus. With fake timers and held answers, each test sets
 * the order in which typing, waiting and replies happen. The last test checks the line of text
 * under a found food.
 */
import type { FuelFood } from '@brovik/shared';
import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { fuelApi } from '../fuel/fuel-api';
import { foodSub, useFoodSearch } from './food-search';

const food = (key: string) => ({ key, name: key }) as FuelFood;

type Call = { text: string; answer: (answer: object) => Promise<void>; fail: () => Promise<void> };
/**
 * The requests made so far, in order, so that a test can answer an older one after a newer.
 */
let calls: Record<'search' | 'menu', Call[]>;

beforeEach(() => {
  vi.useFakeTimers();
  calls = { search: [], menu: [] };
  for (const name of ['search', 'menu'] as const) {
    vi.spyOn(fuelApi, name).mockImplementation(
      (text) =>
        new Promise((resolve, reject) => {
          calls[name].push({
            text,
            // Wrapped in `act`, so the hook has rendered the answer by the time the promise is
            // awaited.
            answer: (answer) => act(async () => resolve(answer as never)),
            fail: () => act(async () => reject(new Error('away'))),
          });
        }),
    );
  }
});
afterEach(() => void vi.useRealTimers());

function search() {
  const { result, rerender } = renderHook(({ text }) => useFoodSearch(text), { initialProps: { text: '' } });
  return {
    result,
    shown: () => result.current.foods?.map(({ key }) => key),
    // The default wait of 350 ms is just enough for the hook to ask.
    type: async (text: string, ms = 350) => {
      rerender({ text });
      await act(() => vi.advanceTimersByTimeAsync(ms));
    },
  };
}

test('asks once the typing rests, and drops what belongs to an older text', async () => {
  const { result, shown, type } = search();
  // One millisecond short, so "ri" is never asked for. The next text is sent trimmed.
  await type('ri', 349);
  await type(' ric ');
  expect([calls.search, calls.menu].map((made) => made.map(({ text }) => text))).toEqual([['ric'], ['ric']]);
  await calls.search[0]?.answer({ foods: [food('rice')] });
  await type('rice');
  // The rice found for "ric" stays visible, marked as stale, until "rice" has its answer.
  expect(result.current).toMatchObject({ stale: true, loading: true });
  // The menu's answer to "ric" comes after the text has changed, so it must not show.
  await calls.menu[0]?.answer({ foods: [food('late')] });
  expect(shown()).toEqual(['rice']);
  await calls.search[1]?.answer({ foods: [] });
  await calls.menu[1]?.answer({ foods: [] });
  expect(result.current).toMatchObject({ foods: [], stale: false, loading: false });
  // A single letter is too short to search, and clears the earlier foods.
  await type('r');
  expect(shown()).toBeUndefined();
  expect(result.current).toMatchObject({ stale: false, loading: false, failed: false });
  // Long enough again but not yet asked: nothing old may come back.
  await type('ri', 0);
  expect(shown()).toBeUndefined();
});

test('a restaurant’s own foods come first and once, and stand in for a failed search', async () => {
  const { result, shown, type } = search();
  await type('taco town');
  await calls.search[0]?.answer({ foods: [food('a'), food('b')], chain: 'Taco Town' });
  // Names the restaurant while its menu is still awaited.
  expect(result.current.menuFor).toBe('Taco Town');
  await calls.menu[0]?.answer({ foods: [food('b'), food('c')] });
  // The menu's foods lead, "b" isn't repeated from the search, and the wait for the menu is over.
  expect([shown(), result.current.menuFor]).toEqual([['b', 'c', 'a'], undefined]);
  await type('taco');
  await calls.search[1]?.fail();
  // Not a failure yet, since the menu may still answer.
  expect(result.current.failed).toBe(false);
  await calls.menu[1]?.answer({ foods: [food('c')] });
  expect([shown(), result.current.failed]).toEqual([['c'], false]);
  await type('tacos');
  await calls.search[2]?.fail();
  await calls.menu[2]?.fail();
  // Only when both requests fail does the search count as failed.
  expect(result.current).toMatchObject({ foods: [], failed: true, loading: false });
});

test('a found food says its first serving once, and its brand', () => {
  const sub = (label: string, grams: number, brand = '') =>
    foodSub({ servings: [{ label, grams }], brand } as FuelFood, 'oz');
  // 240 g are 8.5 oz. A label that is itself a weight isn't said beside the converted one: "100 g"
  // becomes "3.5 oz", and "1 oz" stands once.
  expect([sub('1 cup', 240, 'B'), sub('100 g', 100), sub('1 oz', 28.35)]).toEqual([
    '1 cup · 8.5 oz · B',
    '3.5 oz',
    '1 oz',
  ]);
});
