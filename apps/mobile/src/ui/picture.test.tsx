/*
 * Checks that both ways to show an image drop one that failed, and bring it back.
 */
import { act, fireEvent, render } from '@testing-library/react';
import { expect, test } from 'vitest';

import { untilAnswered } from '@/api/until-answered';

import { Photo } from './photo';
import { Picture } from './picture';

test.each([
  ['drawing', Picture],
  ['photo', Photo],
])('a %s out of reach comes with the connection, and another one at once', async (_, Shown) => {
  const { container, rerender } = render(<Shown source={{ uri: '/plate.svg' }} />);
  const shown = () => container.querySelectorAll('img').length;
  fireEvent.error(container.querySelector('img') as Element);
  expect(shown()).toBe(0);

  let away = true;
  const ask = () => (away ? Promise.reject(new Error('away')) : Promise.resolve());
  // One key fails first and answers later; only after that answer is the image expected back, with
  // its source unchanged.
  await untilAnswered('week', ask).catch(() => {});
  away = false;
  await act(() => untilAnswered('week', ask));
  expect(shown()).toBe(1);

  // A failure belongs to its address, so another address shows without waiting for an answer.
  fireEvent.error(container.querySelector('img') as Element);
  rerender(<Shown source={{ uri: '/bowl.svg' }} />);
  expect(shown()).toBe(1);
});
