/*
 * Checks what the tools' input schemas fill in and what they refuse.
 */
import { expect, it } from 'vitest';
import { type CoachToolName, toolInputSchemas } from './coach-tools';

// The third column is the parsed input, defaults included, or null where the input must be
// refused.
it.each<[CoachToolName, object, object | null]>([
  ['recall_memory', { query: 'diet' }, { query: 'diet', limit: 5 }],
  ['recall_memory', { query: 'diet', limit: 0 }, null],
  ['recall_memory', { query: 'diet', limit: 11 }, null],
  ['get_calendar', {}, { rangeDays: 3 }],
  ['get_calendar', { rangeDays: 31 }, null],
  ['read_email', { limit: 20 }, { limit: 20 }],
  ['read_email', { limit: 21 }, null],
  ['save_memory', { text: 'Vegan' }, { text: 'Vegan', kind: 'fact' }],
  ['save_memory', { text: '' }, null],
])('%s %j', (tool, input, read) => {
  // A failed parse has no `data`, which `??` turns into the null of the table.
  expect(toolInputSchemas[tool].safeParse(input).data ?? null).toEqual(read);
});
