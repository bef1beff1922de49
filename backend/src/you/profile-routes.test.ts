/*
 * Leaves recognisable values through the backend's own calls, deletes the account and then reads
 * the data folder itself to see what remains. The first test follows one account through deletion
 * and what its old devices are told, then a pair of accounts to see what one leaves behind with
 * the other. The second deletes an account while its photo is still uploading. Both tests share
 * one backend, and the first leaves the clock 100 days ahead for the second.
 */
import { readdirSync, readFileSync, statSync } from 'node:fs';
import { request } from 'node:https';
import { join } from 'node:path';
import { DAY_MS, type DeviceLinkResult } from '@brovik/shared';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startTestBackend } from '../test-backend';

let backend: Awaited<ReturnType<typeof startTestBackend>>;
beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.close());

/** The files of the backend that hold this text anywhere. */
const filesWith = (text: string) =>
  readdirSync(backend.data, { recursive: true, encoding: 'utf8' })
    .filter((name) => statSync(join(backend.data, name)).isFile())
    .filter((name) => readFileSync(join(backend.data, name)).includes(text));

test('a deleted account leaves nothing on the disk', async () => {
  const user = await backend.signIn();
  await user.call('PATCH /profile', { name: 'Wilhelmina Quist' });
  await user.call('PUT /nutrition/weight', { date: '2026-06-01', weightLb: 171.375 });
  const image = Buffer.from('ffd8ffc0000b08001e002801011100', 'hex').toString('base64');
  await user.call('PUT /v2/you/avatar', { image });
  const folders = () => readdirSync(join(backend.data, 'media'));
  // Shows that the search does find these values while the account exists; without this, a search
  // that finds nothing would pass the checks after the deletion.
  expect([filesWith('Wilhelmina Quist').length > 0, folders().includes(user.userId)]).toEqual([true, true]);
  // The ticket is taken while the session still works, since it has to answer after the account is
  // gone. The same ticket gives an empty body now and the deleted id later.
  const { ticket } = (await user.call<DeviceLinkResult>('POST /auth/device/link', { deviceId: 'left' })).body;
  const asked = () => backend.call('POST /auth/deleted', { body: { ticket } });
  expect(await asked()).toMatchObject({ status: 200, body: {} });
  await user.call('DELETE /me');
  // The search reads contents and not names, so the folder named after the account needs the check
  // of its own that follows.
  expect([...filesWith('Wilhelmina Quist'), ...filesWith('171.375'), ...filesWith(user.userId)]).toEqual([]);
  expect(folders()).not.toContain(user.userId);
  // Its other devices hear that it hasn't just signed them out.
  const deleted = { status: 401, body: { deletedAccount: user.userId } };
  expect(await user.call('GET /me')).toMatchObject(deleted);
  // By now the token is 100 days old, and the answer must still tell of the deletion and not just
  // of a session that ended.
  backend.clock.now += 100 * DAY_MS;
  expect(await backend.call('POST /auth/renew', { body: { token: user.token } })).toMatchObject(deleted);
  // One that was signed out before asks with its ticket, which is good for nothing else.
  expect((await asked()).body).toEqual({ deletedAccount: user.userId });
  // Neither a session token nor a bare account id passes for a ticket: the answer is then empty,
  // as for an account that still exists.
  for (const wrong of [user.token, user.userId])
    expect((await backend.call('POST /auth/deleted', { body: { ticket: wrong } })).body).toEqual({});

  const [ana, ben] = [await backend.signIn(), await backend.signIn()];
  // From here on Ben leaves traces outside his own account: a comment under Ana's post, and his id
  // in her report, mute and block.
  await ana.call('POST /friends/request', { friendUserId: ben.userId });
  await ben.call('POST /friends/request', { friendUserId: ana.userId });
  const { post } = (await ana.call<{ post: { id: string } }>('POST /v2/squad/posts', { kind: 'run' })).body;
  await ben.call(`POST /v2/squad/posts/${ana.userId}/${post.id}/comments`, { text: 'I feel awful today' });
  const { body } = await ben.call<{ post: { id: string } }>('POST /v2/squad/posts', { kind: 'run' });
  await ana.call(`POST /v2/squad/posts/${ben.userId}/${body.post.id}/comments`, { text: 'Well run' });
  await ana.call('POST /v2/squad/reports', { postId: body.post.id, authorId: ben.userId, reason: 'spam' });
  await ana.call(`POST /v2/squad/mutes/${ben.userId}`, { kind: 'checkin' });
  await ana.call(`POST /v2/squad/blocks/${ben.userId}`);
  expect(filesWith('I feel awful today')).not.toEqual([]);
  await ben.call('DELETE /me');
  // Nor does what others keep name it.
  expect([...filesWith('I feel awful today'), ...filesWith(ben.userId)]).toEqual([]);
  expect((await ana.call('GET /me')).status).toBe(200);
});

test('what was still coming in when the account was deleted is not kept', async () => {
  const user = await backend.signIn();
  const image = Buffer.from('ffd8ffc0000b08001e002801011100', 'hex').toString('base64');
  const body = JSON.stringify({ image });
  // Settles with the status of an upload that is held open across the deletion.
  const answer = new Promise<number | undefined>((resolve, reject) => {
    const upload = request(`${backend.url}/v2/you/avatar`, {
      method: 'PUT',
      rejectUnauthorized: false,
      headers: {
        authorization: `Bearer ${user.token}`,
        'content-type': 'application/json',
        'content-length': body.length,
      },
    });
    upload.on('response', ({ statusCode }) => resolve(statusCode)).on('error', reject);
    // The headers promise the whole body, but only 5 characters go out, so the backend keeps
    // waiting while the account is deleted. The rest follows after DELETE /me has been answered.
    upload.write(body.slice(0, 5));
    setTimeout(async () => {
      await user.call('DELETE /me');
      upload.end(body.slice(5));
    }, 300);
  });
  // The avatar route saves the file before it looks for a profile, so a request let through here
  // would bring back the media folder of a deleted account.
  expect(await answer).toBe(401);
  expect(readdirSync(join(backend.data, 'media'))).not.toContain(user.userId);
});
