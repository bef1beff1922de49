/*
 * Checks the table of food kinds and the lookup that reads a kind out of a free-form name. The
 * first two tests guard the data: counts, unique phrases, well-formed ids, and that each phrase
 * leads back to its own kind. The rest feed in whole names and pin the order in which parts of a
 * name are weighed.
 */
import { describe, expect, it } from 'vitest';
import { FOOD_KIND_IDS, FOOD_KINDS, foodKindByWords, isFoodKind } from './food-kinds';

it('knows 500 kinds by 1,583 names, each of one kind only', () => {
  const phrases = FOOD_KINDS.flatMap((entry) => entry.phrases);
  expect(new Set(FOOD_KIND_IDS).size).toBe(500);
  expect(phrases.length).toBe(1583);
  // A phrase listed under two kinds would not fail by itself: the index is a Map, so the later
  // kind would silently take it over.
  expect(new Set(phrases).size).toBe(1583);
  expect(FOOD_KINDS.filter((entry) => entry.phrases.length < 1 || entry.phrases.length > 14)).toEqual([]);
  expect(FOOD_KINDS.filter((entry) => !/^[a-z]+(_[a-z]+)*$/.test(entry.kind) || !entry.draw)).toEqual([]);
});

// This also catches a phrase that equals the generated plural of another kind's phrase, which the
// uniqueness check above does not see.
it('finds each kind by each of its names', () => {
  const lost = FOOD_KINDS.flatMap(({ kind, phrases }) =>
    phrases.filter((phrase) => foodKindByWords(phrase) !== kind),
  );
  expect(lost).toEqual([]);
});

describe('the kind of a food', () => {
  it.each([
    ['Grilled chicken with rice', 'chicken'],
    ['Rice with grilled chicken', 'rice'],
    ['Steak and eggs', 'eggs'],
    ['Apple pie', 'pie'],
    ['Ice cream sandwich', 'ice_cream_bar'],
    ['Eggs, scrambled', 'eggs'],
    ['Scrambled eggs, 3 large', 'scrambled_eggs'],
    ['Mystery, chicken', 'chicken'],
    ['Mystery with chicken', 'chicken'],
    ['Turkey sandwich w/ chips', 'sandwich'],
    ['Cheeseburger and a side of fries', 'burger'],
    ['Iced latte', 'iced_coffee'],
    ['Oat milk latte', 'latte'],
    ['Peaches', 'peach'],
    ['Tomatoes', 'tomato'],
    ['Pineapple', 'pineapple'],
    ['Crêpe', 'crepe'],
    ['Crepes', 'crepe'],
    ['Shepherd’s   pie', 'shepherds_pie'],
    ['Mystery food', undefined],
    ['', undefined],
  ])('%s: %s', (name, kind) => {
    // The match that ends last wins, so "steak and eggs" gives eggs, while " with " or " w/ " cuts
    // off what follows until the front yields nothing. "Pineapple" is not apple, because a match
    // must start where a word starts.
    expect(foodKindByWords(name)).toBe(kind);
  });

  /** As people, food databases and menus write them. */
  it.each([
    ['egg', 'eggs', 'Egg, whole, raw', '2 large eggs'],
    ['chicken', 'chicken', 'Chicken breast, boneless skinless', '6 oz grilled chicken breast (cooked)'],
    ['bowls', 'chicken_rice_bowl', 'Chicken + rice', 'Chicken & rice bowl', 'Chipotle double chicken bowl'],
    ['taco bowls', 'burrito_bowl', 'Beef taco bowl', 'Steak fajita bowl'],
    ['bread', 'toast', 'Bread, whole-wheat', 'Slice of sourdough bread', 'Beans on toast'],
    ['nuggets', 'nuggets', 'Chicken tenders', 'Chicken nuggets (6)'],
    ['fries', 'fries', 'Large fries', 'Potato wedges'],
    ['sushi', 'sushi', 'California roll', 'Spicy tuna roll', 'Salmon avocado roll'],
    ['breakfast', 'oatmeal', 'Oats, rolled', 'Porridge', 'Old fashioned oats with berries'],
    ['shakes', 'protein_shake', 'Chocolate protein shake', 'M3 Post-Workout Shake'],
    ['drinks', 'soda', 'Coke Zero', 'Dr Pepper', 'Root beer'],
    ['salads', 'salad', 'Salad with chicken, avocado and ranch', 'Romaine lettuce'],
    ['dinners', 'dish', "Dinner at mom's", 'Leftovers'],
  ])('%s: %s', (_, kind, ...names) => {
    // The first column only titles the case.
    expect(names.map(foodKindByWords)).toEqual(names.map(() => kind));
  });
});

it('tells the ids of kinds from other values', () => {
  // The check is exact membership, without the lowercasing that names get.
  expect(['dish', 'Dish', 7, undefined].map(isFoodKind)).toEqual([true, false, false, false]);
});
