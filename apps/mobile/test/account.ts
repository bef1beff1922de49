import { LockSettingsSchema, type LockState, ProfileSchema } from '@brovik/shared';

const createdAt = '2026-01-05T14:30:00.000Z';

export const profileOf = (id: string, extra: object = {}) => ProfileSchema.parse({ id, createdAt, ...extra });

/** A lock whose settings know the test's own time zone, so that the app has none to report. */
export function lockOf(userId: string, settings: object = {}, state: Partial<LockState> = {}) {
  return {
    settings: LockSettingsSchema.parse({
      userId,
      updatedAt: createdAt,
      tzOffsetMinutes: 0 - new Date().getTimezoneOffset(),
      timeZone: { name: Intl.DateTimeFormat().resolvedOptions().timeZone, isPhones: false },
      modes: [{ id: 'default' }],
      ...settings,
    }),
    state: {
      enabled: true,
      shouldLock: false,
      manualLock: false,
      reason: '',
      emergencyUnlocksRemaining: 5,
      ...state,
    } satisfies LockState,
  };
}

/** What a backend answers about one account, for a test to change at will. */
export const accountRoutes = (id: string, token = `${id}.t.1`, profile: object = {}) => ({
  'POST /auth/phone/verify': { userId: id, token, profile: profileOf(id, profile) },
  'POST /auth/device/link': { ticket: `ticket of ${id}` },
  'POST /auth/device/unlink': {},
  '/me': { profile: profileOf(id, profile) },
  '/messages': { messages: [] },
  '/lock': lockOf(id),
  '/audit': { session: null },
  '/alarm': { settings: { userId: id, alarms: [], updatedAt: createdAt } },
});
