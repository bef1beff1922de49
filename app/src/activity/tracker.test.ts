import type { ActivityBatch } from '@brovik/shared';
import { afterEach, beforeEach, expect, it, test, vi } from 'vitest';
import type { Companion } from '../companion';
import type { Front } from './front-window';
import { domainOf, setupTracker } from './tracker';

let config: { token: string; userId: string };
let idle: number;
let front: (Omit<Front, 'title'> & { title?: string }) | null;
let settings: object;
let batches: ActivityBatch[];
const notify = vi.fn();
const stopReading = vi.fn();

const companion = () => {
  const app = {
    shell: { idleSeconds: () => idle, notify },
    store: { load: () => config },
    requests: {
      async apiAuthed(_method: string, path: string, body?: ActivityBatch) {
        if (path !== '/activity/batch') return { settings };
        batches.push(JSON.parse(JSON.stringify(body)));
        return {};
      },
    },
  } as unknown as Companion;
  setupTracker(app, {
    read: async () => front && { ...front, title: async () => front?.title ?? null },
    stop: stopReading,
  });
  app.tracker.sync();
  return app.tracker;
};

const seconds = (count: number) => vi.advanceTimersByTimeAsync(count * 1000);
const events = () =>
  batches.flatMap((batch) =>
    batch.events.map(({ app, domain, seconds }) => [app, domain, seconds].filter(Boolean).join(' ')),
  );

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 11, 30, 9) });
  vi.clearAllMocks();
  config = { token: 'a.b.c', userId: 'kim' };
  idle = 0;
  front = { app: 'Editor' };
  settings = {};
  batches = [];
});
afterEach(() => vi.useRealTimers());

it('adds the samples of a minute up by app and site, and sends them as one batch', async () => {
  companion();
  front = { app: 'Safari', url: 'https://www.Example.com/a', title: 'First' };
  await seconds(20);
  front = { app: 'Safari', url: 'https://news.test/', title: '' };
  await seconds(15);
  front = { app: 'Safari', url: 'https://example.com/b', title: 'Later' };
  await seconds(25);
  expect(batches).toEqual([
    {
      requestId: expect.any(String),
      day: '2026-12-30',
      tzOffsetMinutes: new Date().getTimezoneOffset(),
      events: [
        {
          app: 'Safari',
          domain: 'example.com',
          title: 'First',
          startedAt: new Date(2026, 11, 30, 9, 0, 5).toISOString(),
          seconds: 45,
        },
        {
          app: 'Safari',
          domain: 'news.test',
          startedAt: new Date(2026, 11, 30, 9, 0, 25).toISOString(),
          seconds: 15,
        },
      ],
    },
  ]);
});

it('counts time away from the computer as idle only', async () => {
  companion();
  await seconds(30);
  idle = 60;
  await seconds(30);
  expect(batches[0]?.events).toMatchObject([
    { app: 'Editor', seconds: 30 },
    { app: 'Idle', idle: true, seconds: 30 },
  ]);
  expect(batches[0]?.events[0]).not.toHaveProperty('idle');
});

it('sends two batches for a minute on both sides of midnight', async () => {
  vi.setSystemTime(new Date(2026, 11, 30, 23, 59, 30));
  companion();
  await seconds(60);
  expect(batches.map(({ day, events }) => [day, events[0]?.seconds])).toEqual([
    ['2026-12-30', 25],
    ['2026-12-31', 35],
  ]);
});

it('cuts what the record has no room for', async () => {
  companion();
  front = { app: '😀'.repeat(300), url: `https://${'a'.repeat(300)}/`, title: 't'.repeat(600) };
  await seconds(60);
  const [event] = batches[0]?.events ?? [];
  expect([event?.app, event?.domain, event?.title].map((text) => Array.from(text ?? '').length)).toEqual([
    200, 200, 500,
  ]);
});

it('follows the account’s settings: no titles, or no tracking', async () => {
  settings = { captureTitles: false };
  front = { app: 'Editor', title: 'Secret plan' };
  companion();
  await seconds(60);
  expect(batches[0]?.events[0]).not.toHaveProperty('title');
  settings = { trackingEnabled: false };
  await seconds(5 * 60);
  batches = [];
  await seconds(5 * 60);
  expect(batches).toEqual([]);
});

it('never sends one account’s time to the next', async () => {
  const tracker = companion();
  await seconds(30);
  config = { token: '', userId: '' };
  tracker.sync();
  config = { token: 'd.e.f', userId: 'lee' };
  tracker.sync();
  front = { app: 'Browser' };
  await seconds(60);
  expect(events()).toEqual(['Browser 60']);

  config = { token: 'g.h.i', userId: 'mo' };
  front = { app: 'Mail' };
  await seconds(60);
  expect(events().slice(1)).toEqual(['Mail 60']);

  const next = { token: 'j.k.l', userId: 'kim' };
  front = {
    app: 'Notes',
    get title() {
      config = next; // Linked while the window is being read.
      return '';
    },
  };
  await seconds(60);
  expect(events().slice(2)).toEqual(['Notes 55']);
});

it('sends the last batch when it stops, and leaves nothing running', async () => {
  const tracker = companion();
  await seconds(10);
  await tracker.stop();
  expect(events()).toEqual(['Editor 10']);
  expect(stopReading).toHaveBeenCalled();
  expect(vi.getTimerCount()).toBe(0);
});

it('reminds of a break after 50 minutes of use, and again only after 50 more', async () => {
  companion();
  await seconds(50 * 60 - 5);
  expect(notify).not.toHaveBeenCalled();
  await seconds(5);
  expect(notify).toHaveBeenCalledExactlyOnceWith({
    title: 'Time for a break',
    body: '50 min without a break. Stand up, stretch and drink some water, then get back to it.',
  });
  await seconds(49 * 60);
  idle = 90;
  await seconds(5);
  idle = 0;
  await seconds(49 * 60);
  // The lid was closed for an hour.
  vi.setSystemTime(Date.now() + 60 * 60_000);
  await seconds(49 * 60);
  expect(notify).toHaveBeenCalledTimes(1);
  await seconds(60);
  expect(notify).toHaveBeenCalledTimes(2);
});

it('reminds of no break once that is turned off', async () => {
  const tracker = companion();
  await seconds(49 * 60);
  settings = { breakReminderMinutes: 0 };
  tracker.sync();
  await seconds(60);
  expect(notify).not.toHaveBeenCalled();
});

test.each([
  ['HTTPS://WWW.Example.COM:8080/path?q=a.b', 'example.com'],
  ['http://docs.example.com#top', 'docs.example.com'],
  ['https://kim:secret@example.com/', 'example.com'],
  ['file:///home/kim/index.html', undefined],
  ['about:blank', undefined],
  [null, undefined],
])('the site of %s is %s', (url, site) => expect(domainOf(url)).toBe(site));
