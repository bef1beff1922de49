import type { DayLog } from './day-log';
import { fileUnder } from './filing';

const BYTE_ORDER_MARK = '\ufeff';
/** A spreadsheet would run a cell that begins like this as a formula. */
const FORMULA = /^[=+\-@\t\r]/;

const cell = (value: string | number) => {
  if (typeof value === 'number') return String(value);
  const text = FORMULA.test(value) ? `'${value}` : value;
  return /[",\r\n]/.test(text) ? `"${text.replaceAll('"', '""')}"` : text;
};

/** A table for spreadsheets: they take the mark at its start as a sign of UTF-8. */
const csv = (rows: readonly (string | number)[][]) =>
  BYTE_ORDER_MARK + rows.map((row) => `${row.map(cell).join(',')}\r\n`).join('');

/** One row for each app and site of each day; together they are all the time at the computer. */
export const activityTable = (logs: readonly DayLog[]) =>
  csv([
    ['Day', 'App', 'Site', 'Category', 'Kind', 'Minutes'],
    ...logs.flatMap(({ day, uses }) =>
      uses.map((use) => {
        const { category, kind } = fileUnder(use);
        return [day, use.app, use.domain ?? '', category, kind, Math.round(use.seconds / 0.6) / 100];
      }),
    ),
  ]);
