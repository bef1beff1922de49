import { expect, it } from 'vitest';
import { swapOptions } from './lift-pools';

it('offers lifts of the same muscle in place of one', () => {
  const options = swapOptions('bench_press').map(({ id }) => id);
  expect(options.slice(0, 8)).toEqual([
    'incline_db_press',
    'db_bench_press',
    'chest_press_machine',
    'incline_bench_press',
    'cable_fly',
    'pec_deck',
    'push_up',
    'dips',
  ]);
  expect(options.length).toBeGreaterThan(8);
  expect(options).not.toContain('bench_press');
  expect(swapOptions('no_such_lift')).toEqual([]);
});
