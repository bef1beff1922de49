/*
 * Checks which meals the log offers for one tap, how their rows read and what each would log. The
 * helpers build partial meals, cast to the full types, so a test states only the fields that it is
 * about. Two rules recur: a choice with a prepId is logged by that id only for today, which is
 * what a missing date means, and names are compared without regard to case or outer spaces.
 */
import type { FuelMealLog, FuelRecent, FuelRecipe, FuelUsualMeal } from '@brovik/shared';
import { expect, test } from 'vitest';

import { pastDays, quickChoices, recentChoices, recentsInUse, usualChoices } from './log-choices';

/**
 * Minute 510 is the 8:30 that the expected rows show.
 */
const usual = (name: string, kind: 'repeat' | 'yesterday', change: Partial<FuelUsualMeal> = {}) =>
  ({
    key: name,
    kind,
    name,
    kcal: 400,
    timesLogged: 3,
    usualMinute: 510,
    usualHour: 8,
    ...change,
  }) as FuelUsualMeal;
const recent = (name: string, change: Partial<FuelRecent> = {}) =>
  ({ key: name, name, kcal: 100, ...change }) as FuelRecent;
const rows = (choices: { label: string; sub?: string }[]) =>
  choices.map(({ label, sub }) => `${label}: ${sub}`);

// Calories may differ by a tenth of the larger value. 400 and 440 are 40 apart with 44 allowed, so
// they merge; 400 and 460 are 60 apart with 46 allowed, so both are offered.
test('yesterday’s meal is offered once, by itself or as a usual one', () => {
  const place = { slot: 'breakfast' } as const;
  const oats = usual('Oats', 'repeat');
  expect(rows(usualChoices([oats, usual(' oats', 'yesterday', { kcal: 440 })], place))).toEqual([
    'Oats: 3 times · yesterday',
  ]);
  expect(rows(usualChoices([oats, usual('oats', 'yesterday', { kcal: 460 })], place))).toEqual([
    'Oats: 3 times · usually 8:30',
    "Yesterday's breakfast: oats",
  ]);
  // For a chosen date, "yesterday" would mislead, so the label names the day on which the meal was
  // logged.
  const before = usual('Eggs', 'yesterday', { lastLogged: '2026-03-04' });
  expect(rows(usualChoices([oats, before], { ...place, date: '2026-03-05' }))).toEqual([
    'Oats: 3 times · usually 8:30',
    'Breakfast of Mar 4: Eggs',
  ]);
  // Minute 0 is a real time and must not fall back to usualHour, which is 8 here. Both 0 and 750
  // land on hour 12, never 0.
  const at = (usualMinute: number) => usualChoices([usual('A', 'repeat', { usualMinute })], place)[0]?.sub;
  expect([at(0), at(750)]).toEqual(['3 times · usually 12:00', '3 times · usually 12:30']);
});

test('a serving is taken from its recipe today, and copied by its values to another day', () => {
  const chili = usual('Chili', 'repeat', { prepId: 'r' });
  expect(usualChoices([chili], { slot: 'lunch' })[0]?.meal).toEqual({ prepId: 'r' });
  expect(usualChoices([chili], { slot: 'lunch', date: '2026-03-01' })[0]?.meal).toMatchObject({ kcal: 400 });
  const recents = [recent('Chili', { prepId: 'r' }), recent('Tea')];
  expect(recentsInUse(recents, '2026-03-01')).toEqual([recents[1]]);
  // recentChoices knows no date and uses the prepId whenever there is one, so recents for another
  // day have to pass through recentsInUse first.
  expect(recentChoices(recents, [], 'g')[0]?.meal).toEqual({ prepId: 'r' });
});

test('recent foods fill up what the usual ones leave', () => {
  const recents = 'abcdefg'.split('').map((name) => recent(name));
  // "A" hides the recent "a", while "x" matches none. Having any usual choice lowers the limit
  // from five to three, which leaves b, c and d.
  const two = usualChoices([usual('A', 'repeat'), usual('x', 'repeat')], { slot: 'lunch' });
  expect(recentChoices(recents, two, 'g').map(({ label }) => label)).toEqual(['b', 'c', 'd']);
  expect(recentChoices(recents, [], 'g')).toHaveLength(5);
});

test('who has logged little is offered recipes, each once', () => {
  // Its starterId keeps the starter recipe that it was made from out of the list.
  const own = { id: 'r', name: 'My rice', kcal: 500, proteinG: 40, starterId: 'chicken-rice' } as FuelRecipe;
  // The copy with 0 kcal is dropped. The exact keys also depend on the shared list of starter
  // recipes and its order.
  const keys = quickChoices([own, { ...own, id: 'empty', kcal: 0 }], []).map(({ key }) => key);
  expect(keys).toEqual(['recipe:r', 'starter:beef-taco-bowl', 'starter:salmon-rice', 'starter:boiled-eggs']);
  const cooked = { ...own, servingsLeft: 2 };
  expect(quickChoices([cooked], [])[0]?.meal).toEqual({ prepId: 'r' });
  expect(quickChoices([cooked], [], '2026-03-01')[0]?.meal).toMatchObject({ kcal: 500 });
  // Three recents are enough to end these offers, even for own recipes.
  expect(quickChoices([own], [recent('a'), recent('b'), recent('c')])).toEqual([]);
});

test('past meals are grouped by their days and copied by their values', () => {
  const meal = (id: string, date: string, items: object[] = []) =>
    ({ id, date, name: id, kcal: 1, slot: 'lunch', items, prepId: 'r' }) as unknown as FuelMealLog;
  // A new group starts whenever the date differs from the meal before, so meals of one day must
  // stand next to each other. Only a single food shows its weight; several show their number.
  const days = pastDays(
    [meal('a', '2026-03-08', [{}, {}]), meal('b', '2026-03-08', [{ grams: 1200 }]), meal('c', '2026-03-02')],
    '2026-03-09',
    'g',
  );
  expect(days.map(({ title, choices }) => [title, ...choices.map(({ sub }) => sub)])).toEqual([
    ['Yesterday', 'Lunch · 2 foods', 'Lunch · 1,200 g'],
    ['Mon, Mar 2', 'Lunch'],
  ]);
  expect(days[1]?.choices[0]?.meal).not.toHaveProperty('prepId');
});
