/*
 * Checks that chains are split by state whatever the blanks and case, and that an empty state has
 * none near.
 */
import { expect, it } from 'vitest';
import { storesNear } from './stores';

it('knows which stores are near', () => {
  const near = 'walmart kroger target aldi trader_joes sprouts whole_foods costco heb winco albertsons'.split(
    ' ',
  );
  expect(storesNear(' tx ').near).toEqual(near);
  expect(storesNear('TX').other).toHaveLength(13);
  expect(storesNear('')).toMatchObject({ near: [], other: { length: 24 } });
});
