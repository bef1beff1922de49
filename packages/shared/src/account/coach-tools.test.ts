/*
 * Checks what the coach's tools accept, how its instructions adapt to the user, and how material
 * for it is filed. The tools' inputs and the filed texts get defaults for what is left out; the
 * instructions do the same for a missing name, tone or time zone.
 */
import { describe, expect, it } from 'vitest';
import { IngestTextSchema, IngestWebsiteSchema } from './coach-knowledge';
import { coachSystemPrompt } from './coach-prompt';
import { type CoachToolName, toolInputSchemas } from './coach-tools';

// Each row has a tool, its input and what is read from it, with null for a refusal. Left-out
// values are filled in: 5 memories, 3 days, the kind "fact".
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
  // A failed parse has no data, which becomes the null of the table.
  expect(toolInputSchemas[tool].safeParse(input).data ?? null).toEqual(read);
});

describe('the instructions', () => {
  it('fit a text message when the coach texts', () => {
    // Neither tone nor time zone is given, so the texts expected below for them come from the
    // defaults.
    const prompt = coachSystemPrompt({ name: 'Maya', channel: 'sms' });
    expect(prompt).toContain('Maya');
    expect(prompt).toContain('encouraging but honest');
    expect(prompt).toContain('300 characters');
    expect(prompt).toContain('America/New_York');
    expect(prompt).not.toContain('\n');
  });

  it('end with the goals', () => {
    // Without a name the prompt speaks of "the user", and without a channel the text message limit
    // is left out.
    const prompt = coachSystemPrompt({ tone: 'tough-love', goals: ['Ship', 'Squat 315'], timezone: 'UTC' });
    expect(prompt).toContain('the user');
    expect(prompt).toContain('never cruel');
    expect(prompt).not.toContain('300 characters');
    // The goals stand on the second line, joined by semicolons.
    expect(prompt.split('\n')[1]).toContain('Ship; Squat 315');
  });
});

it('files a text as a note, and a website only by its full address', () => {
  expect(IngestTextSchema.parse({ title: 'Diet', text: 'No dairy' }).type).toBe('note');
  // An address without its scheme is refused.
  expect(IngestWebsiteSchema.safeParse({ url: 'brovik.example' }).success).toBe(false);
  expect(IngestWebsiteSchema.safeParse({ url: 'https://brovik.example' }).success).toBe(true);
});
