/*
 * Keeps the documents that a user gives the coach, each in that user's own records under its slug,
 * and lists them again. Both ways of adding one end in `learn`, which stamps the owner and the
 * time. The calendar routes hold no state: the status is fixed and connecting is refused.
 */
import {
  type BrainDoc,
  BrainDocSchema,
  type BrainResponse,
  CalendarConnectRequestSchema,
  type CalendarStatusResponse,
  type Done,
  IngestTextSchema,
  IngestWebsiteSchema,
} from '@brovik/shared';
import type { Feature } from '../context';
import { Refusal } from '../http/refusal';
import { kind } from '../store/records';
import { iso } from '../time';

const DOCUMENT = kind('brain', BrainDocSchema);

/** What the coach knows about the user, and the calendar that it could read. */
export const knowledge: Feature = ({ app, now, records }) => {
  function learn(
    userId: string,
    document: Pick<BrainDoc, 'slug' | 'title' | 'type' | 'source' | 'markdown'>,
  ): Done {
    const updatedAt = iso(now());
    records.of(userId).put(DOCUMENT, { ...document, userId, chunkCount: 1, updatedAt }, document.slug);
    return {};
  }

  app.get('/brain', ({ userId }): BrainResponse => ({ documents: records.of(userId).list(DOCUMENT) }));

  app.post('/brain/ingest/text', { schema: { body: IngestTextSchema } }, ({ userId, body }): Done => {
    // Without a slug the title makes one, each run of other characters becoming a single dash:
    // "Leg day 2" gives "leg-day-2". `text` is taken out because it is stored as `markdown`.
    const { text, slug = body.title.toLowerCase().replace(/[^a-z0-9]+/g, '-'), ...document } = body;
    return learn(userId, { ...document, slug, markdown: text });
  });

  // The address is kept; nothing here goes out to the internet to read it.
  app.post(
    '/brain/ingest/website',
    { schema: { body: IngestWebsiteSchema } },
    ({ userId, body: { url } }): Done =>
      learn(userId, { slug: 'website', title: url, type: 'website', source: url, markdown: '' }),
  );

  app.get('/calendar/status', (): CalendarStatusResponse => ({ connected: false }));
  app.post('/calendar/connect', { schema: { body: CalendarConnectRequestSchema } }, (): Done => {
    throw new Refusal(501, "Calendars can't be connected on this backend.");
  });
  // Succeeds without doing anything, as there is no connection to end.
  app.delete('/calendar', (): Done => ({}));
};
