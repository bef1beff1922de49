/*
 * Connects the activity routes to one shared activity object, which does the storing and the
 * adding up. Requests pass a schema first, then go to that object with the user's id, so an
 * account reaches its own records. The report and both exports start from the same call, which
 * keeps their spans and numbers in step.
 */
import {
  ActivityBatchRequestSchema,
  type Done,
  FOCUS_MUSIC_TRACKS,
  type ProductivityChoicesResponse,
  type ProductivityReport,
  type ProductivitySettingsResponse,
  type ProductivityToday,
} from '@brovik/shared';
import type { FastifyReply } from 'fastify';
import { z } from 'zod';
import type { Feature } from '../context';
import { ActivityChangesSchema, createActivity } from './activity';
import { activityTable } from './csv';
import { pdfReport } from './pdf-report';

/**
 * Narrows the shared schema: the day has to be a real calendar date, so 2026-02-30 is refused
 * before anything is stored.
 */
const BatchSchema = ActivityBatchRequestSchema.extend({ day: z.iso.date() });
const DaySchema = z.object({ day: z.iso.date().optional() });
/**
 * Both ends may be left out, and the report then says which span it took.
 */
const SpanSchema = z.object({ from: z.iso.date().optional(), to: z.iso.date().optional() });

/** What the user does at the computer, and the reports about it. */
export const activity: Feature = ({ app, accounts, locks, now, records }) => {
  const activity = createActivity(records, locks, now);

  app.post('/activity/batch', { schema: { body: BatchSchema } }, ({ userId, body }): Done => {
    activity.add(userId, body);
    return {};
  });

  app.get(
    '/activity/today',
    { schema: { querystring: DaySchema } },
    ({ userId, query }): ProductivityToday => activity.day(userId, query.day),
  );

  // The same call also returns the logs behind the report. Only the report is sent here, and the
  // CSV export uses the logs.
  app.get(
    '/activity/report',
    { schema: { querystring: SpanSchema } },
    ({ userId, query }): ProductivityReport => activity.report(userId, query).report,
  );

  app.get(
    '/activity/settings',
    ({ userId }): ProductivityChoicesResponse => ({
      settings: activity.settings(userId),
      tracks: FOCUS_MUSIC_TRACKS,
    }),
  );

  app.patch(
    '/activity/settings',
    { schema: { body: ActivityChangesSchema } },
    ({ userId, body }): ProductivitySettingsResponse => ({
      settings: activity.changeSettings(userId, body),
    }),
  );

  // Returns the reply, so that the type and the body can be chained to it.
  const asFile = (reply: FastifyReply, name: string) =>
    reply.header('content-disposition', `attachment; filename="${name}"`);

  app.get('/activity/export.csv', { schema: { querystring: SpanSchema } }, ({ userId, query }, reply) => {
    // The file name takes its dates from the report and not from the query, where either may be
    // missing.
    const { logs, report } = activity.report(userId, query);
    return asFile(reply, `brovik-activity-${report.from}-to-${report.to}.csv`)
      .type('text/csv; charset=utf-8')
      .send(activityTable(logs));
  });

  app.get(
    '/activity/export.pdf',
    { schema: { querystring: SpanSchema } },
    async ({ userId, query }, reply) => {
      const { report } = activity.report(userId, query);
      // The PDF is built in full before it is sent. The profile may be missing, which must not
      // stop the export.
      return asFile(reply, `brovik-activity-${report.from}-to-${report.to}.pdf`)
        .type('application/pdf')
        .send(await pdfReport(report, accounts.profile(userId)?.name ?? ''));
    },
  );
};
