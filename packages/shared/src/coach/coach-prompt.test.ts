/*
 * Checks the parts of the coach's instructions that depend on the user: name, tone, channel, goals
 * and time zone.
 */
import { describe, expect, it } from 'vitest';
import { coachSystemPrompt } from './coach-prompt';

describe('the instructions', () => {
  it('fit a text message when the coach texts', () => {
    const prompt = coachSystemPrompt({ name: 'Maya', channel: 'sms' });
    expect(prompt).toContain('Maya');
    expect(prompt).toContain('encouraging but honest');
    expect(prompt).toContain('300 characters');
    expect(prompt).toContain('America/New_York');
    // Without goals nothing adds a line break, since the sentences are joined by spaces.
    expect(prompt).not.toContain('\n');
  });

  it('end with the goals', () => {
    const prompt = coachSystemPrompt({ tone: 'tough-love', goals: ['Ship', 'Squat 315'], timezone: 'UTC' });
    expect(prompt).toContain('the user');
    expect(prompt).toContain('never cruel');
    expect(prompt).not.toContain('300 characters');
    // The goals stand on a second line of their own, after the only line break.
    expect(prompt.split('\n')[1]).toContain('Ship; Squat 315');
  });
});
