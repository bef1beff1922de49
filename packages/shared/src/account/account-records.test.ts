/*
 * Holds the account schemas to their limits and defaults. Stored profiles are read leniently, with
 * gaps filled in, while requests are checked strictly and keep only what was sent. Each case
 * parses plain values, so no backend is needed.
 */
import { expect, test } from 'vitest';
import { TrackEventSchema } from './analytics';
import {
  DeviceLinkApproveRequestSchema,
  DeviceLinkPollRequestSchema,
  LinkCompleteRequestSchema,
} from './linking';
import { ProfileSchema, UpdateProfileRequestSchema } from './profile';
import { PhoneStartRequestSchema, PhoneVerifyRequestSchema } from './sign-in';

const createdAt = '2026-01-05T14:30:00.000Z';

// The id and the creation time are the only fields without a default or an optional mark.
test('a profile of nothing but its id', () => {
  expect(ProfileSchema.parse({ id: 'u', createdAt })).toEqual({
    id: 'u',
    createdAt,
    name: '',
    timezone: 'America/New_York',
    goals: [],
    focusAreas: [],
    coachTone: 'balanced',
    quietHours: { start: '21:00', end: '07:00' },
    onboardingComplete: false,
  });
});

// Each row has a schema, a value just inside its limit and one just outside: 5 and 4 characters of
// a phone number, or 120 and 121 of an event name. The first row is about the time zone: an offset
// will do, none at all won't.
test.each([
  [
    ProfileSchema,
    { id: 'u', createdAt: '2026-01-05T14:30:00+05:30' },
    { id: 'u', createdAt: '2026-01-05T14:30:00' },
  ],
  [PhoneStartRequestSchema, { phone: '55501' }, { phone: '5550' }],
  [PhoneVerifyRequestSchema, { phone: '55501', code: '1234' }, { phone: '55501', code: '123' }],
  [LinkCompleteRequestSchema, { code: 'ABCDEF' }, { code: 'ABCDE' }],
  [DeviceLinkApproveRequestSchema, { code: 'ABCDEF' }, { code: 'ABCDE' }],
  [DeviceLinkPollRequestSchema, { code: 'A' }, { code: '' }],
  [TrackEventSchema, { event: 'x'.repeat(120) }, { event: 'x'.repeat(121) }],
])('limits %#', (schema, valid, refused) => {
  expect(schema.safeParse(valid).success).toBe(true);
  expect(schema.safeParse(refused).success).toBe(false);
});

test('a name has an end when it is given, not when it is read: the account would be lost', () => {
  // One character more than a new name may have.
  const name = 'A'.repeat(201);
  expect(UpdateProfileRequestSchema.safeParse({ name }).success).toBe(false);
  expect(ProfileSchema.safeParse({ id: 'u', name, createdAt }).success).toBe(true);
});

test('a change of the profile fills in no defaults', () => {
  // The id isn't part of a change, and unknown keys are dropped without an error.
  expect(UpdateProfileRequestSchema.parse({ name: 'Ada', id: 'other' })).toEqual({ name: 'Ada' });
  // Half of the quiet hours would lose the other half.
  expect(UpdateProfileRequestSchema.safeParse({ quietHours: { start: '22:00' } }).success).toBe(false);
});
