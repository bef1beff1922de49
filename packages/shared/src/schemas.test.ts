/*
 * Pins how text limits count emoji and how a record of changes treats absent, unknown and invalid
 * fields.
 */
import { expect, test } from 'vitest';
import * as z from 'zod';
import { changesOf, textUpTo } from './schemas';

test('a text limit counts characters, not code units', () => {
  const text = textUpTo(3);
  // Each lock is two code units, so three have a length of 6 and pass only because characters are
  // counted.
  expect(text.safeParse('🔒🔒🔒').success).toBe(true);
  expect(text.safeParse('🔒🔒🔒🔒').success).toBe(false);
  expect(text.safeParse('abcd').success).toBe(false);
});

test('a change holds only what was sent, checked like the full record', () => {
  const record = z.object({
    name: z.string().min(1).default('Focus'),
    note: z.string().optional(),
    parts: z.array(z.object({ on: z.boolean().default(true) })).default([]),
  });
  const change = changesOf(record);
  expect(change.parse({})).toEqual({});
  // A list is sent whole, so its entries are whole records.
  expect(change.parse({ parts: [{}], other: 1 })).toEqual({ parts: [{ on: true }] });
  // Dropping a default keeps the rules beneath it, and an optional field may be absent but not
  // null.
  for (const refused of [{ name: '' }, { name: null }, { note: null }]) {
    expect(change.safeParse(refused).success).toBe(false);
  }
});
