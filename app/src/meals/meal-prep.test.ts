import type { MealWeekBrief } from '@brovik/shared';
import { expect, it } from 'vitest';
import { grocerySummary, groceryWeeks, mealWeeks, weekChoices } from './meal-prep';

const brief = (weekStart: string, createdAt = '', meals: string[] = []): MealWeekBrief => ({
  weekStart,
  createdAt,
  meals,
  store: 'Corner',
  totalUsd: 40,
  items: 9,
  left: 4,
});
const built = (day: number) => new Date(2026, 10, day, 9).toISOString();

const TODAY = '2026-11-10';
const lists: [name: string, briefs: MealWeekBrief[], labels: string[], pick: string | undefined][] = [
  ['no weeks', [], [], undefined],
  ['this week, across months', [brief('2026-10-26')], ['Oct 26 – Nov 1'], '2026-10-26'],
  [
    'all around today',
    [brief('2026-11-18'), brief('2026-11-13'), brief('2026-11-08'), brief('2026-11-01')],
    ['Nov 18 – 24', 'Nov 13 – 19 · next week', 'Nov 8 – 14 · this week', 'Nov 1 – 7 · last week'],
    '2026-11-08',
  ],
  [
    'only weeks ahead',
    [brief('2026-11-30'), brief('2026-11-20')],
    ['Nov 30 – Dec 6', 'Nov 20 – 26'],
    '2026-11-20',
  ],
  [
    'two versions of the same days',
    [brief('2026-11-07', built(6)), brief('2026-11-05', built(8)), brief('2026-11-01', built(1))],
    ['Nov 7 – 13 · this week · built Nov 6', 'Nov 5 – 11 · this week · built Nov 8', 'Nov 1 – 7 · last week'],
    '2026-11-05',
  ],
  [
    'a week that was built twice',
    [brief('2026-11-07', built(6)), brief('2026-11-07', built(7))],
    ['Nov 7 – 13 · this week · built Nov 6', 'Nov 7 – 13 · this week · built Nov 7'],
    '2026-11-07',
  ],
];
it.each(lists)('labels and picks: %s', (_name, briefs, labels, pick) => {
  const choices = weekChoices(briefs, TODAY);
  expect(choices.weeks.map(({ label }) => label)).toEqual(labels);
  expect(choices.pick).toBe(pick);
});

it('names two dishes and counts the rest, however often each is eaten', () => {
  const { weeks } = weekChoices(
    [brief('2026-11-01', '', ['Soup', 'Soup', 'Rice', 'Pie', 'Tofu', 'Pie'])],
    TODAY,
  );
  expect(weeks[0]?.dishes).toBe('Soup, Rice + 2 more');
});

it('counts one thing once, however it is written', () => {
  const ingredients = [
    { name: 'Olive Oil', unit: 'Tablespoons' },
    { name: 'olive  oil', unit: 'tbsp' },
    { name: 'Salt' },
    { name: 'Rice' },
  ];
  const plan = { weekStart: TODAY, meals: [{ ingredients }], checked: ['salt:'], store: '' };
  expect(grocerySummary(plan)).toMatchObject({ items: 3, left: 2, totalUsd: 0 });
});

it('begins a week on Monday, also over a clock change', () => {
  expect(mealWeeks(new Date(2026, 10, 1, 12))).toEqual(['2026-10-26', '2026-11-02']);
  expect(mealWeeks(new Date(2026, 2, 29, 23))).toEqual(['2026-03-23', '2026-03-30']);
});

it('reads the plans themselves from a backend that does not list the weeks', async () => {
  const [monday, next] = mealWeeks();
  const plan = {
    weekStart: next,
    meals: [{ ingredients: [{ name: 'Salt' }] }],
    checked: [],
    store: 'Corner',
  };
  const answers: Record<string, object> = {
    '/v2/fuel/mealplan/weeks': { error: 'Server error 404' },
    [`/v2/fuel/mealplan/week/${monday}`]: { plan: { ...plan, meals: [] } },
    [`/v2/fuel/mealplan/week/${next}`]: { plan },
  };
  const get = async (path: string) => answers[path] as never;
  expect(await groceryWeeks(get)).toMatchObject({
    pick: next,
    weeks: [{ week: next, items: 1, dishes: '' }],
  });
  answers['/v2/fuel/mealplan/weeks'] = { error: 'Server error 500' };
  expect(await groceryWeeks(get)).toEqual({ error: 'Server error 500' });
});
