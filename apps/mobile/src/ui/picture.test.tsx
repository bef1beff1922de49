import { act, fireEvent, render } from '@testing-library/react';
import { expect, test } from 'vitest';

import { untilAnswered } from '@/api/until-answered';

import { Picture } from './picture';

test('a picture out of reach leaves its place empty, and is there again with the connection or another picture', async () => {
  const { container, rerender } = render(<Picture source={{ uri: '/plate.svg' }} />);
  const shown = () => container.querySelectorAll('img').length;
  fireEvent.error(container.querySelector('img') as Element);
  expect(shown()).toBe(0);

  let away = true;
  const ask = () => (away ? Promise.reject(new Error('away')) : Promise.resolve());
  await untilAnswered('week', ask).catch(() => {});
  away = false;
  await act(() => untilAnswered('week', ask));
  expect(shown()).toBe(1);

  fireEvent.error(container.querySelector('img') as Element);
  rerender(<Picture source={{ uri: '/bowl.svg' }} />);
  expect(shown()).toBe(1);
});
