/*
 * Checks that the swaps for a lift begin with its muscle's pool, in the pool's own order, and
 * leave out the lift itself.
 */
import { expect, it } from 'vitest';
import { LIFT_POOLS, swapOptions } from './lift-pools';

it('offers lifts of the same muscle in place of one', () => {
  const swaps = swapOptions('bench_press');
  const options = swaps.map(({ id }) => id);
  const planned = LIFT_POOLS.chest.filter((id) => id !== 'bench_press');
  expect(options.slice(0, planned.length)).toEqual(planned);
  // The library has chest lifts beyond the pool, and these come after it.
  expect(options.length).toBeGreaterThan(planned.length);
  expect(options).not.toContain('bench_press');
  expect(new Set(swaps.map(({ primary }) => primary[0]))).toEqual(new Set(['chest']));
  expect(swapOptions('back_squat').map(({ id }) => id)).not.toContain('cycling');
  expect(swapOptions('no_such_lift')).toEqual([]);
});
