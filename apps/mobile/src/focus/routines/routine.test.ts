import type { LockSchedule } from '@brovik/shared';
import { expect, test } from 'vitest';

import { newRoutine, routineFault } from './routine';

test.each<[Partial<LockSchedule>, string | undefined]>([
  [{}, undefined],
  [{ startMinutes: 1380 }, 'Pick an end time'],
  [{ startMinutes: 1380, endsOnTap: true }, undefined],
  [{ startMinutes: 1380, endMinutes: 360 }, undefined],
  [{ days: [] }, 'Pick a day'],
])('a new routine with %j', (fields, fault) => {
  expect(routineFault({ ...newRoutine(null), ...fields })?.[0]).toBe(fault);
});
