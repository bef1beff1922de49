/*
 * Covers the words a food's photo is looked up by, the collected queries of several meals, and the
 * sharing out of pictures among dishes.
 */
import { describe, expect, it } from 'vitest';
import { foodPhotoQuery, mealDishPhotos, mealPhotoQueries } from './photo-queries';
import type { MealPhoto } from './plan-records';
import { food, meal } from './test-meals';

describe('photos', () => {
  // Digits drop out but the unit "oz" stays. "Sun-dried" survives because a removable word must
  // start the text or follow a space.
  it.each([
    ['Fresh Baby Spinach (chopped)', 'spinach'],
    ['Frozen', 'frozen'],
    ['Extra-virgin olive oil', 'olive oil'],
    ['Low-sodium soy sauce, 8 oz', 'soy sauce oz'],
    ['Sun-dried tomatoes', 'sun-dried tomatoes'],
  ])('of %s: %s', (name, query) => {
    expect(foodPhotoQuery({ name })).toBe(query);
  });

  it('are asked for once each', () => {
    const chili = meal({
      name: 'Chili!',
      photoQuery: 'bean stew',
      ingredients: [food('Water'), food('Beans')],
    });
    // Both meals share the name query "chili", so the first one's search words win over "other".
    // Water is skipped.
    expect(mealPhotoQueries([chili, { ...chili, photoQuery: 'other' }])).toEqual({
      dishes: ['chili'],
      foods: ['beans'],
      search: { chili: 'bean stew' },
    });
  });

  it('never show one picture for two dishes', () => {
    const photo = (id: string): MealPhoto => {
      const url = `https://photos.example/${id}`;
      return { url, thumb: url, by: '', license: '', page: url };
    };
    const dishes = ['A', 'B', 'C', 'D', 'A'].map((name, index) =>
      meal({ id: String(index), name: `${name}x` }),
    );
    const photos = { 'dish:ax': photo('1'), 'dish:bx': photo('1'), 'dish:cx': photo('1') };
    // B finds photo 1 taken and gets its further photo, C has no other and gets null, D was never
    // looked up and is absent, and the second A repeats the first one's photo.
    expect(mealDishPhotos(dishes, photos, { 'dish:bx': [photo('1'), photo('2')] })).toEqual({
      0: photo('1'),
      1: photo('2'),
      2: null,
      4: photo('1'),
    });
  });
});
