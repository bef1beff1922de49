/*
 * Finds the chart by its spoken name; `getByRole` throws without exactly one match, so no
 * assertion follows.
 */
import { render, screen } from '@testing-library/react';
import { test } from 'vitest';

import { Bars } from './bars';

test('a screen reader hears what the bars are worth', () => {
  render(<Bars values={[0, 8265]} labels={['12/21', 'Now']} format={(lb) => `${lb} lb`} />);
  screen.getByRole('img', { name: '12/21: 0 lb, Now: 8265 lb' });
});
