/*
 * Runs the activity routes on a test backend, from sending batches to reading today, the report,
 * the settings and the exported files. One backend serves all the tests, so each signs in accounts
 * of its own to start without activity. The clock goes back to noon UTC on 1 June 2026 before each
 * test, and the expected numbers follow from minute-long events laid end to end.
 */
import { inflateSync } from 'node:zlib';
import type { ActivityEvent, ProductivityReport, ProductivityToday } from '@brovik/shared';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { startTestBackend } from '../test-backend';

let backend: Awaited<ReturnType<typeof startTestBackend>>;

beforeAll(async () => {
  backend = await startTestBackend();
});
beforeEach(() => {
  backend.clock.now = Date.parse('2026-06-01T12:00:00.000Z');
});
afterAll(() => backend.close());

const MINUTE = 60_000;

/** Minutes of use one after another, in minute-long events as a computer sends them. */
function work(from: string, minutes: number, event: Partial<ActivityEvent>): ActivityEvent[] {
  // The spread comes last, so `event` can replace the default app or add a domain, a title or the
  // idle mark. Ten minutes from 08:00 give events at 08:00 to 08:09.
  return Array.from({ length: minutes }, (_, index) => ({
    app: 'Xcode',
    startedAt: new Date(Date.parse(from) + index * MINUTE).toISOString(),
    seconds: 60,
    ...event,
  }));
}

test('a day adds up its batches; time away counts only as idle, and focus needs a long stretch', async () => {
  const { call } = await backend.signIn();
  const send = (events: ActivityEvent[]) =>
    call('POST /activity/batch', { day: '2026-06-01', tzOffsetMinutes: -120, events });
  // Time in use is 10 + 4 + 10 + 14 + 2 = 40 minutes: 34 productive and 6 distracting, which makes
  // the score 34 / 40 = 85.
  await send(work('2026-06-01T08:00:00.000Z', 10, {}));
  await send(work('2026-06-01T08:10:00.000Z', 4, { app: 'Google Chrome', domain: 'm.youtube.com' }));
  // The 4 minutes of YouTube before this neither break the stretch nor count in it: 10 minutes on
  // each side make one focus block of 1200 seconds. The 14 minutes after the idle time are too
  // short for a block.
  await send(work('2026-06-01T08:14:00.000Z', 10, { app: 'Google Chrome', domain: 'github.com' }));
  await send(work('2026-06-01T08:24:00.000Z', 30, { app: 'Idle', idle: true }));
  await send(work('2026-06-01T08:54:00.000Z', 14, {}));
  // Windows can't read addresses: the title names the site.
  await send(
    work('2026-06-01T10:00:00.000Z', 2, { app: 'Microsoft Edge', title: 'Cats - YouTube - Microsoft Edge' }),
  );

  const { body } = await call<ProductivityToday>('GET /activity/today');
  // The last event starts at 10:01, so `lastAt` is its end and not its start.
  expect(body.day).toMatchObject({
    day: '2026-06-01',
    totalSeconds: 40 * 60,
    idleSeconds: 30 * 60,
    productiveSeconds: 34 * 60,
    distractingSeconds: 6 * 60,
    focusSeconds: 20 * 60,
    byDomain: { 'github.com': 600, 'm.youtube.com': 240, 'youtube.com': 120 },
    byCategory: { Development: 34 * 60, Entertainment: 6 * 60 },
    firstAt: '2026-06-01T08:00:00.000Z',
    lastAt: '2026-06-01T10:02:00.000Z',
    focusBlocks: [{ startedAt: '2026-06-01T08:00:00.000Z', seconds: 1200, category: 'Development' }],
  });
  expect(body.score).toBe(85);
  // Chrome has 600 seconds of github.com and 240 of YouTube, and goes under the kind with the
  // larger part.
  expect(body.topApps).toEqual([
    { name: 'Xcode', seconds: 1440, kind: 'productive' },
    { name: 'Google Chrome', seconds: 840, kind: 'productive' },
    { name: 'Microsoft Edge', seconds: 120, kind: 'distracting' },
  ]);
});

test('today is the day on the computer’s clock, and an account sees only its own', async () => {
  const [ana, ben] = [await backend.signIn(), await backend.signIn()];
  // Noon in UTC is already tomorrow 13 hours ahead.
  const day = { day: '2026-06-02', tzOffsetMinutes: -13 * 60 };
  // The offset is negative east of UTC, so 11:30 UTC is 00:30 on 2 June for Ana.
  await ana.call('POST /activity/batch', { ...day, events: work('2026-06-01T11:30:00.000Z', 5, {}) });
  const today = async ({ call }: typeof ana) =>
    (await call<ProductivityToday>('GET /activity/today')).body.day;
  // Neither request names a day: Ana's follows the offset that came with her batch, while Ben has
  // sent none and stays on the UTC day.
  expect(await today(ana)).toMatchObject({ day: '2026-06-02', totalSeconds: 300 });
  expect(await today(ben)).toMatchObject({ day: '2026-06-01', totalSeconds: 0 });
});

test('apps named like built-in members are counted like any other', async () => {
  const { call } = await backend.signIn();
  // Looked up on a plain object, these names would find inherited members instead of a missing
  // count.
  const events = ['constructor', '__proto__'].flatMap((app) => work('2026-06-01T08:00:00.000Z', 1, { app }));
  await call('POST /activity/batch', { day: '2026-06-01', events });
  // The second batch has to be added to counts already stored: 60 + 60 seconds for each app.
  await call('POST /activity/batch', { day: '2026-06-01', events });
  const { body } = await call<ProductivityToday>('GET /activity/today');
  expect(body.topApps).toEqual([
    { name: 'constructor', seconds: 120, kind: 'neutral' },
    { name: '__proto__', seconds: 120, kind: 'neutral' },
  ]);
  // Neither work nor a distraction: it counts half.
  expect([body.day.totalSeconds, body.score]).toEqual([240, 50]);
});

test('the report covers this week unless it is told otherwise, and says what stands out', async () => {
  const { call } = await backend.signIn();
  // 1 June 2026 is a Monday, so on this Wednesday the week so far has 60 + 90 + 10 = 160
  // productive minutes.
  backend.clock.now = Date.parse('2026-06-03T18:00:00.000Z');
  const send = (day: string, minutes: number, event: Partial<ActivityEvent> = {}) =>
    call('POST /activity/batch', { day, events: work(`${day}T08:00:00.000Z`, minutes, event) });
  await send('2026-05-26', 100);
  await send('2026-05-31', 500);
  await send('2026-06-01', 60);
  await send('2026-06-02', 90);
  await send('2026-06-02', 20, { app: 'Safari', domain: 'reddit.com' });
  // Today has only begun: beside the same day a week earlier it would look bad.
  await send('2026-05-27', 400);
  await send('2026-06-03', 10);

  const { body } = await call<ProductivityReport>('GET /activity/report');
  expect(body).toMatchObject({ from: '2026-06-01', to: '2026-06-03', productiveSeconds: 160 * 60 });
  // The rise compares finished days only: 60 + 90 = 150 minutes on Monday and Tuesday against 100
  // a week earlier. The 500 minutes of Sunday 31 May belong to neither side.
  expect(body.insights).toEqual([
    'Tuesday was your most productive day, with 1 h 30 min of work.',
    'Your longest stretch of focus was 1 h 30 min on Tuesday, mostly in Xcode.',
    'Your biggest distraction was reddit.com, with 20 min.',
    'Your productive time is up 50% on the same days a week earlier.',
  ]);
  const may = await call<ProductivityReport>('GET /activity/report?from=2026-05-01&to=2026-05-31');
  expect(may.body.days.map(({ day }) => day)).toEqual(['2026-05-26', '2026-05-27', '2026-05-31']);
  expect((await call('GET /activity/report?from=2026-06-04&to=2026-06-03')).status).toBe(400);
  expect((await call('GET /activity/report?from=2020-01-01')).status).toBe(400);
});

test('settings change by field, and their read-only fields don’t', async () => {
  const { call } = await backend.signIn();
  // The read-only field is dropped without refusing the request, so the 25 beside it is still
  // saved.
  await call('PATCH /activity/settings', { breakReminderMinutes: 25, apiKeyLast4: 'abcd' });
  await call('PATCH /activity/settings', { focusMusicTrack: 'rain' });
  expect((await call('PATCH /activity/settings', { breakReminderMinutes: 241 })).status).toBe(400);
  const { body } = await call<{ settings: object; tracks: { id: string }[] }>('GET /activity/settings');
  expect(body.settings).toMatchObject({
    breakReminderMinutes: 25,
    focusMusicTrack: 'rain',
    focusMusicVolume: 0.5,
  });
  expect(body.settings).not.toHaveProperty('apiKeyLast4');
  expect(body.tracks.map(({ id }) => id)).toEqual([
    'deep-focus',
    'alpha-flow',
    'rain',
    'brown-noise',
    'lofi',
  ]);
});

test('the exports are files: a table that a spreadsheet can’t mistake for formulas, and a PDF', async () => {
  const { call, token } = await backend.signIn();
  const events = ['=HYPERLINK("http://x")', 'Zoë, "the" app'].map((app) => ({
    app,
    startedAt: '2026-06-01T08:00:00.000Z',
    seconds: 90,
  }));
  await call('POST /activity/batch', { day: '2026-06-01', events });
  const get = (url: string) =>
    backend.app.inject({ url, headers: { authorization: `Bearer ${token}`, 'x-brovik-client': 'desktop' } });

  const table = await get('/activity/export.csv?from=2026-06-01&to=2026-06-01');
  expect(table.headers['content-type']).toBe('text/csv; charset=utf-8');
  // The byte order mark tells spreadsheet programs that the text is UTF-8, which the ë below
  // needs.
  expect(table.rawPayload.subarray(0, 3)).toEqual(Buffer.from([0xef, 0xbb, 0xbf]));
  // `slice(1)` takes off that mark, a single character once decoded. The empty last item shows
  // that the last row ends with a line break too.
  expect(table.body.slice(1).split('\r\n')).toEqual([
    'Day,App,Site,Category,Kind,Minutes',
    `2026-06-01,"'=HYPERLINK(""http://x"")",,Uncategorized,neutral,1.5`,
    '2026-06-01,"Zoë, ""the"" app",,Uncategorized,neutral,1.5',
    '',
  ]);
  const pdf = await get('/activity/export.pdf');
  expect(pdf.headers['content-type']).toBe('application/pdf');
  expect(pdf.rawPayload.subarray(0, 5).toString()).toBe('%PDF-');
  const week = await get('/activity/export.pdf?from=2026-06-01&to=2026-06-07');
  // latin1 turns each byte into one character and back, so the compressed streams survive being
  // searched as text.
  const streams = week.rawPayload.toString('latin1').matchAll(/FlateDecode.*?stream\n(.*?)\nendstream/gs);
  const drawn = [...streams].map(([, data = '']) =>
    inflateSync(Buffer.from(data, 'latin1')).toString('latin1'),
  );
  // In a PDF, `re` takes x, y, width and height, so this finds the rectangles 8 units high. Both
  // apps are neutral, hence one bar.
  const bar = drawn.join().match(/\S+ 8 re$/gm);
  expect(bar, 'the only kind of time there was').toHaveLength(1);
  expect((await get('/activity/export.pdf?to=9999-12-31')).statusCode).toBe(200);
  expect((await get('/activity/export.pdf?from=never')).statusCode).toBe(400);
});
