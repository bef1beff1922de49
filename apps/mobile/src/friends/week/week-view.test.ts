/*
 * Pins down the rules behind the week table without drawing it: who ranks where, which figures
 * still hold today, and how minutes, names, widths and whole rows are put into form. The functions
 * are called with plain entries and numbers, and their results compared in full or by the part
 * that matters.
 */
import type { WeekStatsEntry } from '@brovik/shared';
import { expect, test } from 'vitest';

import { columnOf, columnWidths, entriesOn, nameLines, rankEntries, resetsLine, rowLabel } from './week-view';

/**
 * Lock-ins and workouts start as null, meaning not shared, so a test names just the figures it is
 * about.
 */
const entry = (name: string, figures: Partial<WeekStatsEntry> = {}): WeekStatsEntry => ({
  user: { userId: name, name },
  lockIns: null,
  workouts: null,
  ...figures,
});
const ranked = (entries: WeekStatsEntry[], key: Parameters<typeof columnOf>[0]) =>
  rankEntries(entries, columnOf(key)).map(({ entry: { user }, rank }) => [user.name, rank]);

// Cem and Dee share rank 1 with 120 minutes, so Ana with 300 is third and not second. Ben has no
// figure: he gets no rank, but keeps his row at the end.
test('less screen time is better, equals share a rank, and who keeps it private comes last', () => {
  const minutes = { ana: 300, ben: undefined, cem: 120, dee: 120 };
  const entries = Object.entries(minutes).map(([name, screenMinutes7d]) => entry(name, { screenMinutes7d }));
  expect(ranked(entries, 'screenWeek')).toEqual([
    ['cem', 1],
    ['dee', 1],
    ['ana', 3],
    ['ben', undefined],
  ]);
});

test("figures of yesterday don't stand as today's", () => {
  const week = {
    readOn: '2026-03-02',
    entries: [entry('ana', { today: { screenMinutes: 95 }, screenMinutes7d: 95 })],
  };
  // Read on 2 March, the 95 minutes of today turn to null on 3 March, while the sum of the week
  // stays.
  const shown = (day: string) =>
    entriesOn(day, week).map((each) => [columnOf('screenToday').value(each), each.screenMinutes7d]);
  expect([shown('2026-03-02'), shown('2026-03-03')]).toEqual([[[95, 95]], [[null, 95]]]);
});

test('more lock-ins are better, and equals keep their order', () => {
  const entries = [entry('ana', { lockIns: 2 }), entry('ben'), entry('cem'), entry('dee', { lockIns: 5 })];
  expect(ranked([...entries, entry('eve', { lockIns: 5 })], 'lockIns')).toEqual([
    ['dee', 1],
    ['eve', 1],
    ['ana', 3],
    ['ben', undefined],
    ['cem', undefined],
  ]);
});

// Rounding to whole minutes comes before the choice of unit: 59.6 becomes 60 and reads '1 h', not
// '60m'. Today's hours keep decimals, as 100 / 60 gives 1.67 and 621 / 60 = 10.35 gives 10.4. The
// week's are whole, so 89 minutes read '1 h' and 90 read '2 h'.
test.each([
  ['screenToday', 59, '59m'],
  ['screenToday', 59.6, '1 h'],
  ['screenToday', 100, '1.67 h'],
  ['screenToday', 90, '1.5 h'],
  ['screenToday', 621, '10.4 h'],
  ['screenToday', 660, '11 h'],
  ['screenWeek', 59, '59m'],
  ['screenWeek', 89, '1 h'],
  ['screenWeek', 90, '2 h'],
] as const)('%s: %d minutes read %s', (key, minutes, text) => {
  expect(columnOf(key).text(minutes)).toBe(text);
});

// Blanks around and between words are dropped, and what follows the first word stays together on
// the second line. The last two cases keep the first name alone.
test.each([
  ['@sam_the_great', ['@sam_the_great']],
  [' Madonna ', ['Madonna']],
  ['Theo Lindqvist', ['Theo', 'Lindqvist']],
  ['Ana  de la  Vega', ['Ana', 'de la Vega']],
  ['Christopher Lee', ['Christopher']],
  ['Bo Featherstonehaugh', ['Bo']],
])('%j stands on the lines %j', (name, lines) => {
  expect(nameLines(name)).toEqual(lines);
});

test('columns grow with the type only as far as the window has room', () => {
  const widths = (window: number, font: number) => Object.values(columnWidths(window, font));
  expect(widths(440, 1)).toEqual([28, 32, 68, 58]);
  // Type of double size would want double widths, but the window has room for 1.5 times: 28
  // becomes 42 and 68 becomes 102.
  expect(widths(374 + 93, 2)).toEqual([42, 48, 102, 87]);
  expect(widths(320, 1)).toEqual([19, 22, 48, 41]);
});

test('a row and the end of the week are spoken in full', () => {
  const ana = entry('Ana', { lockIns: 3, today: { screenMinutes: 45 } });
  expect(rowLabel({ entry: ana, rank: 2 })).toBe(
    'Ana, number 2, Lock-ins, last 7 days: 3, Workouts, last 7 days: not shared, Screen time today: 45m, Screen time, last 7 days: not shared',
  );
  expect([1, 3].map(resetsLine)).toEqual(['Mon – Sun · resets in 1 day', 'Mon – Sun · resets in 3 days']);
});

// A missing figure is called 'not shared' just where nothing speaks against it. One's own can't be
// private, and a friend with 900 minutes in the week does share, so theirs is 'not known'.
test.each([
  ['of their own', { user: { userId: 'ana', name: 'Ana', me: true } }, 'not known'],
  ['of a friend whose phone has yet to count it', { screenMinutes7d: 900 }, 'not known'],
  ['of a friend who keeps it private', {}, 'not shared'],
])("somebody hears today's screen time %s", (_, figures, heard) => {
  expect(rowLabel({ entry: entry('Ana', figures) })).toContain(`Screen time today: ${heard}`);
});
