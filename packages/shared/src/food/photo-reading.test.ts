/*
 * Checks the free text of a photo request, which is trimmed before its length is checked.
 */
import { expect, it } from 'vitest';
import { FuelPhotoReadRequestSchema } from './photo-reading';

it('trims what the user says about a photo, and refuses a blank note', () => {
  // 100 characters is the shortest image allowed, so only the note can be refused.
  const image = 'x'.repeat(100);
  expect(FuelPhotoReadRequestSchema.parse({ image, hint: ' half eaten ' }).hint).toBe('half eaten');
  expect(FuelPhotoReadRequestSchema.safeParse({ image, note: '  ' }).success).toBe(false);
});
