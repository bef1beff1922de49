/*
 * Takes one time audit through its whole life on a backend of its own: refused replies before it
 * starts, answers, sleep, waking, the stop and the report that remains.
 */
import type { AuditSession } from '@brovik/shared';
import { expect, test } from 'vitest';
import { startTestBackend } from '../test-backend';

test('an audit runs once, adds up what was answered, and can be stopped', async () => {
  const backend = await startTestBackend();
  const { call } = await backend.signIn();
  const running = async () =>
    (await call<{ session: AuditSession | null }>('GET /audit')).body.session?.state ?? null;
  expect(await running()).toBeNull();
  expect((await call('POST /audit/reply', { label: 'Emails' })).status).toBe(409);

  const { body: first } = await call('POST /audit/start');
  // Starting again returns the running session, with the same id, instead of a new one.
  expect((await call('POST /audit/start')).body).toEqual(first);
  // The spaces around the label are trimmed, so two answers of 15 minutes add up to 30 under
  // Writing.
  for (const label of ['Emails', ' Writing ', 'Writing']) {
    backend.clock.now += 15 * 60_000;
    await call('POST /audit/reply', { label });
  }
  await call('POST /audit/sleep');
  expect(await running()).toBe('sleeping');
  await call('POST /audit/wake');
  expect(await running()).toBe('active');

  await call('POST /audit/stop');
  expect(await running()).toBeNull();
  // The report still shows the stopped audit, although `GET /audit` no longer does.
  expect((await call('GET /audit/report')).body).toMatchObject({
    session: { state: 'cancelled' },
    labels: [
      { label: 'Writing', minutes: 30 },
      { label: 'Emails', minutes: 15 },
    ],
  });
  await backend.close();
});
