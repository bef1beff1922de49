/*
 * Checks that food photos missed while offline are asked for again without mounting the list anew.
 */
import type { Meal } from '@brovik/shared';
import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { untilAnswered } from '@/api/until-answered';

import { dishOf, rice } from '../../../test/meal-plan';
import { useFoodPhoto, useMealPhotos } from './photos';
import { mealApi } from './plan-api';

test('photos of foods that were asked for without a connection come with it, while the list stands open', async () => {
  let away = true;
  // Reads `away` at each call, so one switch changes the photo request and the week request
  // together.
  const ask = <T>(answer: T) => (away ? Promise.reject(new Error('away')) : Promise.resolve(answer));
  const photo = { thumb: '/rice.svg' };
  vi.spyOn(mealApi, 'photos').mockImplementation(() =>
    ask({ photos: { 'food:rice': photo }, more: {} } as never),
  );
  const meals = [dishOf() as Meal];
  const { result } = renderHook(() => {
    useMealPhotos(meals);
    return useFoodPhoto(rice);
  });
  // The failure is expected and caught, so that the test can go on to look at the state without
  // photos.
  await act(() => untilAnswered('week', () => ask({})).catch(() => {}));
  expect(result.current).toBeUndefined();

  away = false;
  // The answer to another request shows that the connection is back, and that alone must bring the
  // photo.
  await act(() => untilAnswered('week', () => ask({})));
  expect(result.current).toEqual(photo);
});
