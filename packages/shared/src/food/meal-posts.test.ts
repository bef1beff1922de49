/*
 * Checks that the foods packed as JSON text in a post's summary survive reading, whatever else is
 * in there.
 */
import { expect, it } from 'vitest';
import { fuelPostItems } from './meal-posts';

it('reads the foods of a meal post and drops what is none', () => {
  const eggs = { name: 'Eggs', kcal: 140 };
  const read = (items: unknown) => fuelPostItems({ items: JSON.stringify(items) });
  // Toast lacks its calories, and 7 and null have neither name nor calories, so only the eggs
  // remain.
  expect(read([eggs, { name: 'Toast' }, 7, null])).toEqual([eggs]);
  expect(read([{ ...eggs, imageUrl: 5, kind: null, grams: 100 }])).toEqual([eggs]);
  expect(read([{ ...eggs, imageUrl: 'https://a.b/c.jpg', kind: 'eggs' }])).toEqual([
    { ...eggs, imageUrl: 'https://a.b/c.jpg', kind: 'eggs' },
  ]);
  expect(read({ 0: eggs })).toEqual([]);
  for (const items of ['[{', 3]) expect(fuelPostItems({ items })).toEqual([]);
  expect(fuelPostItems({})).toEqual([]);
});
