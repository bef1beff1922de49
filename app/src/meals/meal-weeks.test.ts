import { afterEach, expect, test, vi } from 'vitest';
import { setupMealWeeks } from './meal-weeks';

afterEach(() => {
  vi.useRealTimers();
});

test('the week last opened here stays the default until the next one begins', async () => {
  vi.useFakeTimers({ now: new Date(2027, 0, 10, 19) });
  const weeks = ['2027-01-11', '2027-01-04'].map((weekStart) => ({
    weekStart,
    createdAt: '',
    meals: [],
    items: 9,
    left: 9,
    totalUsd: 50,
    store: 'aldi',
  }));
  const app = {
    store: { load: () => ({ userId: 'yuki' }) },
    requests: { apiAuthed: async () => ({ weeks }) },
    tray: { render: vi.fn() },
  } as unknown as Parameters<typeof setupMealWeeks>[0];
  const { mealWeeks } = setupMealWeeks(app);
  const pick = async () => {
    const read = await mealWeeks();
    return 'pick' in read && read.pick;
  };
  expect(await pick()).toBe('2027-01-04');
  app.mealWeeks.pick('2027-01-11');
  expect(await pick()).toBe('2027-01-11');
  app.mealWeeks.pick('2027-01-04');
  expect(await pick()).toBe('2027-01-04');

  vi.setSystemTime(new Date(2027, 0, 11, 7));
  expect(await pick()).toBe('2027-01-11');
  // Who looks back at last week's list finds it again.
  app.mealWeeks.pick('2027-01-04');
  expect(await pick()).toBe('2027-01-04');
});
