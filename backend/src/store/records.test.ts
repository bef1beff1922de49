/*
 * Writes a record under one schema and reads it under two later ones, against a real database in a
 * temporary folder that is removed when the test ends.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { z } from 'zod';
import { openDatabase } from './database';
import { createRecords, kind } from './records';

test('a field that a stored record lacks takes its default; without one the error says what to do', () => {
  const folder = mkdtempSync(join(tmpdir(), 'brovik-records-'));
  const db = openDatabase(folder);
  onTestFinished(() => {
    db.close();
    rmSync(folder, { recursive: true });
  });
  const records = createRecords(db).of('ana');
  records.put(kind('note', z.object({ text: z.string() })), { text: 'Hi' });
  // The name alone finds the row, so this newer schema reads the text stored above and fills in
  // the missing stars with 0.
  const withDefault = kind('note', z.object({ text: z.string(), stars: z.number().default(0) }));
  expect(records.get(withDefault)).toEqual({ text: 'Hi', stars: 0 });
  const required = kind('note', z.object({ text: z.string(), stars: z.number() }));
  expect(() => records.get(required)).toThrow(/"note".*default.*delete backend\/\.data/);
});
