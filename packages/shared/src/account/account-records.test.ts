import { expect, test } from 'vitest';
import { TrackEventSchema } from './analytics';
import {
  DeviceLinkApproveRequestSchema,
  DeviceLinkPollRequestSchema,
  LinkCompleteRequestSchema,
} from './linking';
import {
  CreateMealPrepRequestSchema,
  LogMealRequestSchema,
  NutritionSettingsSchema,
  UpdateNutritionSettingsRequestSchema,
} from './nutrition-log';
import { ProfileSchema, UpdateProfileRequestSchema } from './profile';
import { PhoneStartRequestSchema, PhoneVerifyRequestSchema } from './sign-in';
import { CreateWorkoutRequestSchema, UpdateWorkoutRequestSchema } from './workout-log';

const createdAt = '2026-01-05T14:30:00.000Z';
const date = '2026-01-05';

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

const prep = { name: 'Chili', kcal: 500, proteinG: 40, carbsG: 50, fatG: 10 };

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
  [NutritionSettingsSchema, { userId: 'u', bottleOz: 8 }, { userId: 'u', bottleOz: 7 }],
  [NutritionSettingsSchema, { userId: 'u', bottleOz: 64 }, { userId: 'u', bottleOz: 65 }],
  [CreateWorkoutRequestSchema, { date, title: 'Push', rating: 5 }, { date, title: 'Push', rating: 6 }],
  [CreateWorkoutRequestSchema, { date, title: 'Push', rating: 1 }, { date, title: 'Push', rating: 0 }],
  [CreateMealPrepRequestSchema, { ...prep, servingsTotal: 1 }, { ...prep, servingsTotal: 0 }],
  [LogMealRequestSchema, { date, presetId: 'm4-salmon-swap' }, { presetId: 'm4-salmon-swap' }],
])('limits %#', (schema, valid, refused) => {
  expect(schema.safeParse(valid).success).toBe(true);
  expect(schema.safeParse(refused).success).toBe(false);
});

test('changes fill in no defaults, and null clears a macro target', () => {
  expect(UpdateProfileRequestSchema.parse({ name: 'Ada', id: 'other' })).toEqual({ name: 'Ada' });
  expect(UpdateWorkoutRequestSchema.parse({ notes: 'Heavy' })).toEqual({ notes: 'Heavy' });
  expect(UpdateNutritionSettingsRequestSchema.parse({ carbsTargetG: null })).toEqual({ carbsTargetG: null });
  expect(UpdateNutritionSettingsRequestSchema.safeParse({ kcalTarget: null }).success).toBe(false);
  // Half of the quiet hours would lose the other half.
  expect(UpdateProfileRequestSchema.safeParse({ quietHours: { start: '22:00' } }).success).toBe(false);
});
