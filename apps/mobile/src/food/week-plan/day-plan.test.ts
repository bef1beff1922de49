/*
 * Exercises the wording and the rules behind the week plan: the day's title, badge and footer, the
 * cooking line, the order of the chips, the fridge and freezer steps, the choice of the shown day
 * and the budget text. The helpers below build a one-person prep plan for a fixed week, and most
 * tests pass today's date in, so that results don't depend on the real clock. Expected strings are
 * compared word for word in many places, so a change of copy shows up here.
 */
import type { FuelSlot, Meal } from '@brovik/shared';
import { expect, test } from 'vitest';

import { planOf as anyPlan, dishOf } from '../../../test/meal-plan';
import { cookLine, dayPlan } from './day-plan';
import { fridgeSteps } from './fridge-plan';
import { scopeText } from './plan-week-card';
import { shownDay } from './shown-day';

/**
 * Weekdays count from Monday as 0, so day 6 is this very date and day 0 is 2026-03-02.
 */
const WEEK = '2026-03-01'; // a Sunday
/**
 * The name doubles as the id, so two meals in one plan need different names.
 */
const meal = (name: string, rest: Partial<Meal> = {}) =>
  dishOf({ id: name, name, serves: 1, ingredients: [], steps: [], ...rest });
/**
 * `rest` is spread last and can replace any default, such as `people`.
 */
const planOf = (meals: object[], rest: object = {}) =>
  anyPlan({
    weekStart: WEEK,
    style: 'prep',
    people: 1,
    prep: { day: 6, minutes: 90, steps: [] },
    targets: { kcal: 2000, proteinG: 150, carbsG: 200, fatG: 60 },
    meals,
    ...rest,
  });

/**
 * Eaten on Sunday, Monday, Thursday and Friday, one serving each; the last two are late enough
 * after the prep to be frozen.
 */
const chili = meal('Chili', { slot: 'dinner', days: [6, 0, 3, 4], serves: 4 });
const oats = meal('Oats', { slot: 'breakfast', day: 1 });
const soup = meal('Soup', { slot: 'lunch', day: 1 });

// Today is passed as the Sunday, so Monday is still ahead and gets its name instead of "Today".
test('a day with a part of its meals says which, and leaves the rest to be logged', () => {
  const day = dayPlan(planOf([chili, oats, soup]), WEEK, 0, WEEK);
  expect(day).toMatchObject({ title: 'Monday · dinner only', isFull: false });
  expect(day.footer).toContain('Only dinner is planned for Monday');
  expect(day.badge).toBeUndefined();
});

// The tolerance is 5% of 2000, which is 100 kcal: 1900 sits exactly on that edge and still counts
// as on target, while 1880 is 120 off.
test.each([
  [1900, 'On target'],
  [1880, '120 kcal short'],
  [2250, '250 kcal over'],
])('a full day of %i kcal against 2000: %s', (kcal, text) => {
  // A third for each of the three meals, so that the day adds up to `kcal`.
  const perServing = { kcal: kcal / 3, proteinG: 1, carbsG: 1, fatG: 1 };
  const meals = ['breakfast', 'lunch', 'dinner'].map((slot) => ({ ...meal(slot), slot, perServing }));
  expect(dayPlan(planOf(meals), WEEK, 0).badge?.text).toBe(text);
});

// Iron comes before calcium because low chips are sorted by percentage. Fiber at 36% is not low,
// as it is measured against the day's planned share and not against 100%. Sodium gets no chip
// while it stays within that share of its limit.
test('low vitamins come first, and sodium only above its part of the limit', () => {
  const micros = { fiberG: 10, ironMg: 1, calciumMg: 100, sodiumMg: 800 };
  const { chips } = dayPlan(planOf([meal('Chili', { micros })]), WEEK, 0);
  expect(chips.map(({ text, isLow }) => [text, isLow])).toEqual([
    ['Iron 6%', true],
    ['Calcium 8%', true],
    ['Fiber 36%', false],
  ]);
});

// `cookLine` does not look at which days a meal is for, so chili can stand in on Tuesday. Being a
// batch, it lands in the "from prep" half, and alone it gives no line.
test.each([
  ['breakfast alone, today', [oats], 1, true, 'Breakfast: cook it this morning'],
  ['breakfast alone, another day', [oats], 1, false, 'Breakfast: cook it Tuesday morning'],
  ['beside the prep', [soup, chili], 1, true, "Lunch: cook it today · dinner from Sunday's prep"],
  ['all from the prep', [chili], 1, true, undefined],
])('who cooks what: %s', (_, meals, day, isToday, text) => {
  expect(cookLine(meals as Meal[], day, 6, isToday)).toBe(text);
});

// Day 1 is 2026-03-03, the date passed as today; the last argument is the next meal, and slots
// before it drop out.
test('what was to be cooked earlier today is no longer said', () => {
  const cookAt = (slot: FuelSlot) => dayPlan(planOf([oats, soup]), WEEK, 1, '2026-03-03', slot).cook;
  expect([cookAt('breakfast'), cookAt('lunch'), cookAt('dinner')]).toEqual([
    'Breakfast and lunch: cook it today',
    'Lunch: cook it today',
    undefined,
  ]);
});

// The Tuesday is seen from the day before and from the day after.
test('of a day that is over nothing is still to be cooked or logged', () => {
  const on = (today: string) => dayPlan(planOf([soup]), WEEK, 1, today);
  expect(on('2026-03-02')).toMatchObject({
    cook: 'Lunch: cook it Tuesday',
    footer: expect.stringMatching('to log on Today'),
  });
  expect(on('2026-03-04')).toMatchObject({ cook: undefined, footer: undefined });
});

// Chili's 4 servings and the nuts' 2 make 6 containers. The fridge holds chili for Sunday and
// Monday and nuts for Monday and Friday, so 4 meals, and Friday is 5 days after the prep. Friday
// appears in the freezer too, for its chili. At noon on Wednesday that night's thaw is still
// ahead, so its step is lit and carries the reminder.
test('late portions are frozen, and thaw the evening before, beside a snack that keeps all week', () => {
  const nuts = meal('Roasted nuts', { slot: 'snack', days: [0, 4], serves: 2, fridgeDays: 7 });
  const steps = fridgeSteps(planOf([chili, nuts]), WEEK, 'Sunday', true, new Date('2026-03-04T12:00:00'));
  expect(steps.map(({ over, title, sub, isLit }) => [over, title, sub, isLit ?? false])).toEqual([
    ['Sunday', 'Cook, then portion into 6 containers', undefined, false],
    ['Fridge', 'Sunday, Monday and Friday', '4 meals, eaten within 5 days', false],
    ['Freezer', 'Thursday and Friday', '2 meals: Chili freezes well', false],
    ['Wednesday night', 'Move Thursday and Friday to the fridge', 'Brovik reminds you at 8 PM', true],
  ]);
});

// Two people on one remaining day make 2 meals, although 6 servings were cooked.
test('of a batch that was cooked for three days only the one counts that it is still eaten on', () => {
  const soup = meal('Soup', { days: [6], serves: 6 });
  const steps = fridgeSteps(planOf([soup], { people: 2 }), WEEK, 'Sunday', true);
  expect(steps.map(({ sub }) => sub)).toEqual([undefined, '2 meals, eaten within 1 day']);
});

// Day 5 has no meal, so the pick gives way to today, day 0. On 20 March today is outside the week,
// and the first day with a meal is 6, because this week opens on Sunday.
test('the shown day is the picked one, else today, else the first with a meal', () => {
  const { meals } = planOf([chili, oats]);
  expect(shownDay(WEEK, meals, 1, '2026-03-02')).toBe(1);
  expect(shownDay(WEEK, meals, 5, '2026-03-02')).toBe(0);
  expect(shownDay(WEEK, meals, undefined, '2026-03-20')).toBe(6);
  expect(shownDay(WEEK, [], undefined)).toBeUndefined();
});

// $80 over four preferred days is $20 a day, and day 6 gets the same rate although it is not among
// them.
test('some days of a week get their part of the budget', () => {
  const prefs = { days: [0, 1, 2, 3], budgetUsd: 80, style: 'fresh' } as never;
  expect(scopeText(prefs, [0, 1])).toBe('2 dinners · $40 budget');
  expect(scopeText(prefs, [6])).toBe('1 dinner · $20 budget');
});
