/*
 * Checks how handles and comments are cleaned up, and the exact messages that refused input gives.
 */
import { describe, expect, it } from 'vitest';
import { CommentText, HandleSchema } from './text';

/**
 * Accepted input has no error and gives an empty list.
 */
const messages = (result: { error?: { issues: { message: string }[] } }) =>
  result.error?.issues.map((issue) => issue.message) ?? [];

describe('handles', () => {
  it('takes what people type', () => {
    expect(HandleSchema.parse('@@Maya_7 ')).toBe('maya_7');
  });

  // `@-` is measured after its @ is gone; both failures are reported, in the order of the checks.
  it.each([
    ['ab', ['At least 3 characters.']],
    ['@-', ['At least 3 characters.', 'Letters, numbers and _ only.']],
    ['maya-7', ['Letters, numbers and _ only.']],
    ['a'.repeat(21), ['At most 20 characters.']],
  ])('refuses %s', (handle, expected) => {
    expect(messages(HandleSchema.safeParse(handle))).toEqual(expected);
  });
});

describe('comments', () => {
  // The last text is 1000 UTF-16 units long, so the limit can't be counting `length`.
  it.each([
    ['   ', ['Write something first.']],
    ['a'.repeat(501), ['Keep it under 500 characters.']],
    [`  ${'💪'.repeat(500)}  `, []],
  ])('%#', (text, expected) => {
    expect(messages(CommentText.safeParse(text))).toEqual(expected);
  });
});
