/*
 * Plays both ways of linking a computer against one running backend: the computer shows a code
 * that a signed-in phone approves, or the phone shows a code that the new device completes. The
 * tests then check what the resulting session may see and do, and that unlinking ends it. The
 * backend and its clock are shared by the whole suite, so minutes added in one test stay added for
 * the next. Each test therefore signs in its own account and asks for fresh codes.
 */
import type { DeviceLinkPollResponse } from '@brovik/shared';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startTestBackend } from '../test-backend';

const MINUTE = 60_000;
let backend: Awaited<ReturnType<typeof startTestBackend>>;

beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.close());

const showCode = async (body = {}) =>
  (await backend.call<{ code: string }>('POST /auth/link/device/start', { body })).body.code;
/**
 * Pending, linked and expired are told in the body, not by the HTTP status, so the body is all
 * that a caller needs.
 */
const poll = async (code: string) =>
  (await backend.call<DeviceLinkPollResponse>('POST /auth/link/device/poll', { body: { code } })).body;

test('a computer gets a session of the account that approves its code, and may ask for it again', async () => {
  const user = await backend.signIn();
  const code = await showCode({ computerId: 'mac-1', computerName: 'Ana’s Mac', platform: 'mac' });
  // Eight characters, without I, O, 0 and 1, which are easily mistaken for one another when copied
  // from a screen.
  expect(code).toMatch(/^[A-HJ-NP-Z2-9]{8}$/);
  expect(await poll(code)).toEqual({ status: 'pending' });

  expect((await user.call('POST /auth/link/device/approve', { code: code.toLowerCase() })).status).toBe(200);
  const linked = await poll(code);
  expect(linked).toMatchObject({ status: 'linked', session: { userId: user.userId } });
  // The session stays with the code after the first answer, so a second poll gets the same one,
  // not a new one.
  expect(await poll(code)).toEqual(linked);

  const stranger = await backend.signIn();
  // The code is still known here, but its approvedBy is the first user: hence 409, and not the 404
  // of an unknown code.
  expect((await stranger.call('POST /auth/link/device/approve', { code })).status).toBe(409);
  // Who saw the code on the screen comes too late.
  backend.clock.now += 2 * MINUTE;
  // Two minutes after the session was first handed out is past the one minute for asking again, so
  // the poll says expired even to the computer that was linked.
  expect(await poll(code)).toEqual({ status: 'expired' });
  backend.clock.now += 8 * MINUTE;
  // Now 2 + 8 = 10 minutes have passed and the code itself is gone, so even the account that
  // approved it gets 404.
  expect((await user.call('POST /auth/link/device/approve', { code })).status).toBe(404);
});

test('an unlinked computer keeps no way into the account', async () => {
  const user = await backend.signIn();
  await user.call('POST /channel/push-token', { token: 'of the phone' });
  const link = async () => {
    const code = await showCode({ computerId: 'mac-3' });
    await user.call('POST /auth/link/device/approve', { code });
    const token = (await poll(code)).session?.token ?? '';
    // Ties the recovery device to the linking of this token. A session recovered through it later
    // belongs to that linking, and so ends with it.
    await backend.call('POST /auth/device/link', { token, body: { deviceId: 'window' } });
    return token;
  };
  // The last of some linkings is the one that counts.
  for (let earlier = 0; earlier < 4; earlier++) await link();
  const token = await link();
  const renew = (old: string) =>
    backend.call<{ token: string }>('POST /auth/renew', { body: { token: old } });
  const recover = () =>
    backend.call<{ token: string }>('POST /auth/device/recover', { body: { deviceId: 'window' } });

  const renewed = (await renew(token)).body.token;
  // The renewed token carries the linking of the old one, so this ties the same device to the same
  // linking again.
  await backend.call('POST /auth/device/link', { token: renewed, body: { deviceId: 'window' } });
  const recovered = (await recover()).body.token;
  expect((await backend.call('GET /me', { token: recovered })).status).toBe(200);
  const channel = async (request: string, as?: string) =>
    (await backend.call<{ channel: { pushTokens: string[] } }>(request, { token: as, body: {} })).body
      .channel;
  expect(await channel('GET /me', user.token)).toMatchObject({ pushTokens: ['of the phone'] });
  // A push token alone recovers a session that has no linking. A computer that could read the
  // phone's would keep a way in after its unlinking, so it sees an empty list.
  expect(await channel('GET /me', token)).toMatchObject({ pushTokens: [] });
  expect(await channel('PATCH /channel', renewed)).toMatchObject({ pushTokens: [] });
  await backend.call('POST /channel/push-token', { token, body: { token: 'of the computer' } });

  // Asked with the first token only. The renewed and the recovered token share its linking, so the
  // lines below expect all three to be refused.
  expect((await backend.call('POST /computers/unlink', { token, body: {} })).status).toBe(200);
  expect((await backend.call('GET /me', { token })).status).toBe(401);
  expect((await backend.call('GET /me', { token: renewed })).status).toBe(401);
  expect((await backend.call('GET /me', { token: recovered })).status).toBe(401);
  expect((await renew(token)).status).toBe(401);
  expect((await recover()).status).toBe(401);
  const pushToken = { pushToken: 'of the computer' };
  expect((await backend.call('POST /auth/push/recover', { body: pushToken })).status).toBe(401);
  // The phone's own session has no linking and outlives the computer's.
  expect((await user.call('GET /me')).status).toBe(200);
});

test('a linked computer learns that there is a Block, not which', async () => {
  const user = await backend.signIn();
  const code = await showCode({ computerId: 'mac-4' });
  await user.call('POST /auth/link/device/approve', { code });
  const token = (await poll(code)).session?.token;
  const tagIn = async (request: string, body?: object) =>
    (await backend.call<{ settings: { tagId?: string } }>(request, { token, body })).body.settings.tagId;

  expect(await tagIn('GET /lock')).toBeUndefined();
  await user.call('POST /lock/pair-tag', { tagId: 'block-1' });
  await user.call('POST /alarm/pair-tag', { tagId: 'block-1' });
  expect(await tagIn('POST /lock/toggle', { locked: true })).toBe('paired');
  for (const request of ['GET /lock', 'GET /alarm', 'POST /v2/lock/pause'])
    expect(await tagIn(request)).toBe('paired');

  // The computer sends back the very word it was shown in place of the id. That must not pass for
  // a tap of the Block, so the lock stays.
  const end = { locked: false, tagId: 'paired', anyTag: true };
  expect((await backend.call('POST /lock/toggle', { token, body: end })).status).toBe(409);
  // The phone still reads the real id, so the word shown to the computer was not stored over it.
  expect((await user.call('GET /lock')).body).toMatchObject({ settings: { tagId: 'block-1' } });
});

test('a linked computer ends no routine’s lock', async () => {
  const user = await backend.signIn();
  const { code } = (await user.call<{ code: string }>('POST /auth/link/start')).body;
  const { token } = (await backend.call<{ token: string }>('POST /auth/link/complete', { body: { code } }))
    .body;
  await user.call('POST /lock/pair-tag', { tagId: 'block-1' });
  // It is past noon.
  const hours = { startMinutes: 11 * 60, endMinutes: 17 * 60 };
  const routine = { id: 'r', name: 'Work', enabled: true, days: [], modeId: 'default', ...hours };
  const timeZone = { name: 'UTC', isPhones: true };
  await user.call('PATCH /lock/settings', { tzOffsetMinutes: 0, timeZone, schedules: [routine] });
  // Three ways round the routine: shift the clock, remove the Block, switch the lock off. Ten
  // hours either way leave the window of 11:00 to 17:00: 12:30 would become 22:30 or 2:30.
  for (const [request, body] of [
    ['PATCH /lock/settings', { tzOffsetMinutes: 10 * 60, timeZone }],
    ['DELETE /lock/pair-tag', {}],
    ['POST /lock/toggle', { locked: false }],
  ] as const)
    await backend.call(request, { token, body });
  // The answers to the three requests are not checked. What counts is that the phone still sees
  // its Block and a lock held by the routine.
  expect((await user.call('GET /lock')).body).toMatchObject({
    settings: { tagId: 'block-1' },
    state: { shouldLock: true, routineId: 'r' },
  });

  // Nor one that doesn't, in the full app's window either.
  await user.call('DELETE /lock/pair-tag');
  const end = { locked: false };
  // The same body gets 409 from the computer and 200 from the phone, so the session makes the
  // difference, not the request.
  expect((await backend.call('POST /lock/toggle', { token, body: end })).status).toBe(409);
  expect((await user.call('POST /lock/toggle', end)).status).toBe(200);
});

test('a linked computer gets no session, number or Block of its own, whichever way it asks', async () => {
  const user = await backend.signIn();
  const { code } = (await user.call<{ code: string }>('POST /auth/link/start')).body;
  // It doesn't say that it is a computer.
  const linked = await backend.call<{ token: string }>('POST /auth/link/complete', { body: { code } });
  const { token } = linked.body;
  const phone = '5550003333';
  const { devCode } = (await backend.call<{ devCode: string }>('POST /auth/phone/start', { body: { phone } }))
    .body;
  // The approval code and the phone code are real ones, so a 403 can only come from who asks. The
  // request stands beside its status so that a failure names the route.
  for (const [request, body] of [
    ['POST /auth/link/start', {}],
    ['POST /auth/link/device/approve', { code: await showCode() }],
    ['POST /channel/phone/verify', { phone, code: devCode }],
    ['POST /lock/pair-tag', { tagId: 'mine', replace: true }],
    ['POST /alarm/pair-tag', { tagId: 'mine', replace: true }],
    ['POST /alarm/dismiss', { alarmId: 'a', tagId: 'mine' }],
  ] as const)
    expect([request, (await backend.call(request, { token, body })).status]).toEqual([request, 403]);

  // Starting a lock is allowed to a computer. The tag id that it slips in is dropped, as the two
  // expectations below show.
  await backend.call('POST /lock/toggle', { token, body: { locked: true, tagId: 'mine' } });
  const settings = async () =>
    (await user.call<{ settings: { tagId?: string; manualLock: boolean } }>('GET /lock')).body.settings;
  expect(await settings()).toMatchObject({ manualLock: true });
  expect((await settings()).tagId).toBeUndefined();
});

test('a code from the phone links one new device', async () => {
  const user = await backend.signIn();
  const { code } = (await user.call<{ code: string }>('POST /auth/link/start')).body;
  const complete = () => backend.call('POST /auth/link/complete', { body: { code, computerId: 'mac-2' } });
  expect(await complete()).toMatchObject({ status: 200, body: { userId: user.userId } });
  // Completing spends the code, so a repeat finds nothing, unlike the computer's poll, which may
  // be repeated for a minute.
  expect((await complete()).status).toBe(404);
});
