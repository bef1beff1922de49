/*
 * Guards the privacy default of body check-ins, the rule that a change carries only what was sent,
 * and the hours allowed for morning reminders.
 */
import { expect, it } from 'vitest';
import { DEFAULT_PRIVACY } from './preference-defaults';
import { NotificationPrefsSchema, UpdateNotificationPrefsSchema, UpdatePrivacySchema } from './preferences';

it('shows a body check-in to nobody until its owner says so', () => {
  expect(DEFAULT_PRIVACY.checkins).toBe('private');
});

it('leaves everything else alone when one setting changes', () => {
  // The other settings have defaults, and if those were filled in here, a change would reset them.
  expect(UpdatePrivacySchema.parse({ tasks: 'me' })).toEqual({ tasks: 'me' });
  expect(UpdatePrivacySchema.safeParse({ tasks: 'everyone' }).success).toBe(false);
});

// 240 is 04:00 and 720 is 12:00, both still allowed; a fraction of a minute isn't.
it.each([
  [239, false],
  [240, true],
  [450.5, false],
  [720, true],
  [721, false],
])('morning reminders at minute %d: %s', (morningMin, accepted) => {
  expect(NotificationPrefsSchema.safeParse({ morningMin }).success).toBe(accepted);
  // The schema for changes has to keep the limits although it drops the defaults.
  expect(UpdateNotificationPrefsSchema.safeParse({ morningMin }).success).toBe(accepted);
});
