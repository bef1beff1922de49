/*
 * Serves an account's settings, the figures of its profile and the import from the phone's health
 * store. Settings share one pair of routes per record, built by a helper, while the summary is
 * worked out from workouts, locks and computers at each request. The import writes the log entries
 * that the summary counts later, and the health record that it passes on.
 */
import {
  type FeaturesResult,
  ImportWorkoutsRequestSchema,
  type ImportWorkoutsResult,
  type NotificationPrefsResult,
  type PrivacyResult,
  sumOf,
  UpdateFeaturesSchema,
  UpdateNotificationPrefsSchema,
  UpdatePrivacySchema,
  type VeravStatus,
  weekStreak,
  type YouSummary,
} from '@brovik/shared';
import { z } from 'zod';
import { isActive } from '../computers/computers';
import type { Feature } from '../context';
import { minutesByDay } from '../lock/stats';
import type { Kind } from '../store/records';
import { iso } from '../time';
import { addImported, workoutDays } from '../workouts/workouts';
import { FEATURES, HEALTH, HEALTH_WORKOUTS, NOTIFICATIONS, PRIVACY } from './settings';

/**
 * The client sends its own date, so the month and the streak follow the user's calendar and not
 * the server's.
 */
const SummaryQuerySchema = z.object({ today: z.iso.date(), since: z.iso.datetime({ offset: true }) });

/** The account's own settings, and the figures of its profile. */
export const you: Feature = ({ app, computers, locks, now, records }) => {
  function keepSettings<T extends object, Answer>(
    name: string,
    kind: Kind<T>,
    changes: z.ZodType<Partial<T>>,
    answer: (settings: T) => Answer,
  ) {
    // Nothing is stored until the first change; before that, parsing an empty object fills in the
    // defaults. A schema with a required field that has no default would throw here.
    const settingsOf = (userId: string) => records.of(userId).get(kind) ?? kind.schema.parse({});
    const path = `/v2/you/${name}`;
    app.get(path, ({ userId }): Answer => answer(settingsOf(userId)));
    // The merge is one level deep: a changed field replaces the stored one whole, and fields that
    // the body leaves out stay. The answer is built from the complete record.
    app.patch(
      path,
      { schema: { body: changes } },
      ({ userId, body }): Answer =>
        answer(records.of(userId).put(kind, { ...settingsOf(userId), ...(body as Partial<T>) })),
    );
  }
  keepSettings('features', FEATURES, UpdateFeaturesSchema, (features): FeaturesResult => ({ features }));
  keepSettings('privacy', PRIVACY, UpdatePrivacySchema, (privacy): PrivacyResult => ({ privacy }));
  keepSettings(
    'notifications',
    NOTIFICATIONS,
    UpdateNotificationPrefsSchema,
    (notifications): NotificationPrefsResult => ({ notifications }),
  );

  app.get('/v2/you/verav', ({ userId }): VeravStatus => {
    // Only the end of the id leaves the backend: 'block-1' is shown as 'ck-1'.
    const { tagId } = locks.read(userId).settings;
    return tagId ? { paired: true, tagSuffix: tagId.slice(-4) } : { paired: false };
  });

  app.get(
    '/v2/you/summary',
    { schema: { querystring: SummaryQuerySchema } },
    ({ userId, query }): YouSummary => {
      const days = workoutDays(records, userId);
      const locked = minutesByDay(locks.read(userId), locks.history(userId), now());
      // Day keys start with year and month, so '2026-06-12' passes for a today of '2026-06-01'.
      // The minutes are rounded after adding up: two days of 10.4 give 21, not 20.
      const thisMonth = [...locked].filter(([day]) => day.startsWith(query.today.slice(0, 7)));
      const seen = computers.of(userId);
      return {
        workouts: days.length,
        weekStreak: weekStreak(
          days.map((date) => ({ date })),
          query.today,
        ),
        lockedMinutesThisMonth: Math.round(sumOf(thisMonth, ([, minutes]) => minutes)),
        mac: {
          linked: seen.length > 0,
          online: isActive(seen, now()),
          seenAt: seen[0] && iso(seen[0].seenAt),
        },
        health: records.of(userId).get(HEALTH) ?? {},
      };
    },
  );

  app.post(
    '/v2/you/health/import',
    { schema: { body: ImportWorkoutsRequestSchema } },
    ({ userId, body }): ImportWorkoutsResult =>
      records.together(() => {
        const account = records.of(userId);
        let imported = 0;
        for (const workout of body.workouts) {
          // The record by external id is what makes a repeated import harmless, also within one
          // request, since it is written before the next round. It is checked instead of the log,
          // so what happens to a log entry doesn't bring its workout in again. A known id is
          // skipped even if its other fields differ.
          if (account.has(HEALTH_WORKOUTS, workout.externalId)) continue;
          account.put(HEALTH_WORKOUTS, workout, workout.externalId);
          addImported(records, userId, workout, now());
          imported += 1;
        }
        // Read before it is overwritten, to keep the time of the first import. The sync time moves
        // on even when nothing was new, and the stored count is the total, unlike the count of
        // this request in the answer.
        const before = account.get(HEALTH);
        const time = iso(now());
        const health = account.put(HEALTH, {
          connectedAt: before?.connectedAt ?? time,
          lastSyncAt: time,
          imported: account.list(HEALTH_WORKOUTS).length,
        });
        return { imported, health };
      }),
  );
};
