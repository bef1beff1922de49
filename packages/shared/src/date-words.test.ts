/*
 * Checks the English wording of days, times and durations against fixed texts. Cases that depend
 * on the device stub its time zone or the formatter's resolved options, and undo that before they
 * assert, so that a failure can't leak into later tests. The others build dates from local parts,
 * which makes them hold in any zone.
 */
import { expect, test, vi } from 'vitest';
import {
  clock,
  clockLabel,
  durationLabel,
  localFormat,
  lockEndLabel,
  minuteLabel,
  minutesLabel,
  monthLabel,
  monthName,
  shortDate,
  weekdayDate,
  weekRange,
} from './date-words';

test.each(['America/Los_Angeles', 'UTC', 'Pacific/Auckland'])(
  'a calendar day keeps its date in %s',
  (zone) => {
    vi.stubEnv('TZ', zone);
    const texts = [shortDate('2026-12-07'), weekdayDate('2026-12-07'), monthName('2026-12-01')];
    // In Los Angeles this moment is already Dec 8 in UTC, so the ISO text names another day than
    // the label must.
    const lateEvening = shortDate(new Date(2026, 11, 7, 23, 59).toISOString());
    vi.unstubAllEnvs();
    expect([...texts, lateEvening]).toEqual(['Dec 7', 'Mon, Dec 7', 'December', 'Dec 7']);
  },
);

test('a month of another year says which', () => {
  expect(['2026-03-01', '2025-12-01'].map((day) => monthLabel(day, '2026-06-01'))).toEqual([
    'March',
    'December 2025',
  ]);
});

test('a time is written by the clock of the place where the device is now', () => {
  vi.stubEnv('TZ', 'America/Los_Angeles');
  // Made once and used in both zones: the offset is read at each call, 7 hours behind UTC and then
  // 2 ahead, which turns 23:00 into 4 PM and 1 AM.
  const write = localFormat({ month: 'short', day: 'numeric', hour: 'numeric' });
  const landing = new Date('2026-07-05T23:00:00Z');
  const before = write(landing);
  vi.stubEnv('TZ', 'Europe/Berlin');
  const after = write(landing);
  vi.unstubAllEnvs();
  expect([before, after]).toEqual(['Jul 5, 4 PM', 'Jul 6, 1 AM']);
});

test.each([
  ['de-DE', 'h23', '3 Sept, 15:05'],
  ['ar-EG', 'h12', 'Sep 3, 3:05 PM'],
] as const)('a device set to %s reads times in English', (locale, hourCycle, text) => {
  // Taken before the spy is set, so the real options fill in whatever the case doesn't override.
  const device = { ...new Intl.DateTimeFormat().resolvedOptions(), locale, hourCycle };
  const options = vi.spyOn(Intl.DateTimeFormat.prototype, 'resolvedOptions').mockReturnValue(device);
  const write = localFormat({ month: 'short', day: 'numeric', hour: 'numeric', minute: '2-digit' });
  // localFormat reads the device's options only while it builds the writer, so the mock can go
  // before the writer is used.
  options.mockRestore();
  expect(write(new Date(2026, 8, 3, 15, 5))).toBe(text);
});

test('a week names its month once', () => {
  expect([weekRange('2026-12-01'), weekRange('2026-12-28')]).toEqual(['Dec 1 – 7', 'Dec 28 – Jan 3']);
});

test.each([
  [0, 5, '12:05 am'],
  [12, 30, '12:30 pm'],
  [21, 7, '9:07 pm'],
])('the clock at %i:%i', (hour, minute, label) => {
  expect(clockLabel(new Date(2026, 2, 2, hour, minute))).toBe(label);
});

test('the end of a lock names its day once that is another one', () => {
  const end = new Date(2026, 2, 3, 15, 29);
  const said = [new Date(2026, 2, 2, 15, 29), new Date(2026, 2, 3, 0, 1)].map((now) =>
    lockEndLabel(end, now),
  );
  expect(said).toEqual(['3:29 pm tomorrow', '3:29 pm']);
});

// Minute 1440 is hour 24, which wraps to 0 and reads as 12 am.
test.each([
  [0, '12:00 am'],
  [1440, '12:00 am'],
  [719, '11:59 am'],
  [750, '12:30 pm'],
  [1085, '6:05 pm'],
])('minute %i reads %s', (minutes, label) => {
  expect(minuteLabel(minutes)).toBe(label);
});

// Rounding comes before the split into hours: 59.5 becomes 60 and reads "1h", never "60m".
test.each([
  [-5, '0m', '0 min'],
  [59.4, '59m', '59 min'],
  [59.5, '1h', '1 h'],
  [61, '1h 1m', '1 h 1 min'],
  [1500, '25h', '25 h'],
])('%d minutes last %s', (minutes, short, long) => {
  expect([durationLabel(minutes), minutesLabel(minutes)]).toEqual([short, long]);
});

test('seconds stand on a clock of minutes', () => {
  expect([-3, 125, 3600].map(clock)).toEqual(['0:00', '2:05', '60:00']);
});
