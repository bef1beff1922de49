/*
 * Checks the map of body shapes and the colours that the figure gives them. The map has to cover
 * the muscles and be symmetric about x = 100; the colour test reads the fills in drawing order.
 */
import { GYM_MUSCLES } from '@brovik/shared';
import { render } from '@testing-library/react';
import { expect, test } from 'vitest';

import { BODY_MAP, BodyFigure } from '.';

test('front and back together have a region for every muscle', () => {
  const keys = [...BODY_MAP.male_front.muscles, ...BODY_MAP.male_back.muscles].map(({ key }) => key);
  expect([...new Set(keys)].sort()).toEqual([...GYM_MUSCLES].sort());
  expect(BODY_MAP.female_back.muscles.map(({ key }) => key)).toEqual(
    BODY_MAP.male_back.muscles.map(({ key }) => key),
  );
});

test('every shape is drawn on the left and mirrored exactly onto the right', () => {
  for (const { silhouette, muscles } of Object.values(BODY_MAP)) {
    for (const d of [...silhouette, ...muscles.map((region) => region.d)]) {
      // Splitting before each `M` separates the two halves. Coordinates alternate between x and y,
      // so the even indexes are x.
      const [left = [], right] = d.split(/(?=M)/).map((half) => half.match(/[\d.]+/g)?.map(Number));
      expect(left.every((value, index) => index % 2 || value <= 100)).toBe(true);
      expect(right).toEqual(left.map((value, index) => (index % 2 ? value : +(200 - value).toFixed(1))));
    }
  }
});

test('a colour wins over an intensity, which is held between 0 and 1', () => {
  const { container } = render(
    <BodyFigure
      intensity={{ chest: 0, abs: 0.55, quads: 3, calves: 1, lats: 1 }}
      fills={{ calves: 'red', biceps: undefined }}
    />,
  );
  // Leaves out the silhouette's paths at the front and the cuts at the end.
  const fills = [...container.querySelectorAll('path')].slice(4, -1).map((path) => path.getAttribute('fill'));
  const idle = '#DEDEE6';
  // An intensity of 0 still gets the faintest tint, 0.22, and 0.55 gives 0.22 + 0.78 × 0.55, about
  // 0.65. An undefined fill falls back to the intensity.
  expect(fills).toEqual([
    'rgba(93,79,234,0.22)',
    idle,
    idle,
    idle,
    idle,
    'rgba(93,79,234,0.65)',
    idle,
    'rgba(93,79,234,1.00)',
    idle,
    'red',
  ]);
});
