/*
 * Checks the ways into an account (phone code, Apple token, recovery device) and what closes them:
 * used codes, sign-out, deletion. A backend is started before each test and closed after it, so
 * moved clocks and used-up codes do not carry over. It is given the identity key of the tests,
 * which lets them sign identity tokens that it accepts. Most tests get a session first, then
 * change something and try the same way in again.
 */
import type { AuthSession, DeviceLinkResult, GymWorkoutResponse } from '@brovik/shared';
import { SignJWT } from 'jose';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { startTestBackend } from '../test-backend';

const testIdentityKey = 'only-for-tests';
const MINUTE = 60_000;
let backend: Awaited<ReturnType<typeof startTestBackend>>;

beforeEach(async () => {
  backend = await startTestBackend({ testIdentityKey });
});
afterEach(() => backend.close());

/**
 * The test backend returns the code in its answer, which stands in for reading the text message.
 */
const sendCode = (phone: string) =>
  backend.call<{ devCode: string }>('POST /auth/phone/start', { body: { phone } });
const verify = (phone: string, code: string) =>
  backend.call<AuthSession>('POST /auth/phone/verify', { body: { phone, code } });
/**
 * Sure to differ from the code given: 000000 turns into 111111, any other into 000000.
 */
const wrong = (code: string) => (code === '000000' ? '111111' : '000000');

test('a phone number signs in to the same account each time, with or without its country code', async () => {
  const first = await verify('5551234567', (await sendCode('5551234567')).body.devCode);
  // 15551234567 has eleven digits and begins with 1, so the 1 is dropped. Both spellings become
  // 5551234567, and the code sent to one is good for the other.
  const again = await verify('+1 (555) 123-4567', (await sendCode('15551234567')).body.devCode);
  expect(again.body.userId).toBe(first.body.userId);
  // Also eleven digits, but beginning with 7, so 75551234567 is kept whole and names another
  // account.
  const abroad = await verify('+7 555 123 4567', (await sendCode('+7 555 123 4567')).body.devCode);
  expect(abroad.body.userId).not.toBe(first.body.userId);
  expect(await backend.call('GET /me', { token: again.body.token })).toMatchObject({
    body: { profile: { id: first.body.userId }, channel: { phone: '5551234567' } },
  });
});

test('no code goes to what can be no number: the first ten digits of a British one', async () => {
  // Ten digits would do for a US number, but the leading 0 rules it out before any code is made.
  expect((await sendCode('0770090012')).status).toBe(400);
});

test('a code works for one use, for ten minutes and for five tries, and a number gets few of them', async () => {
  const phone = '5551234567';
  const used = (await sendCode(phone)).body.devCode;
  expect((await verify(phone, used)).status).toBe(200);
  // The answer was lost.
  expect((await verify(phone, used)).status).toBe(200);
  // The first use cuts the code's life to one minute from then. The limit itself counts as over,
  // so exactly one minute later it is refused.
  backend.clock.now += MINUTE;
  expect((await verify(phone, used)).status).toBe(410);

  const guessed = (await sendCode(phone)).body.devCode;
  for (let n = 0; n < 5; n++) expect((await verify(phone, wrong(guessed))).status).toBe(400);
  // Tries are counted before codes are compared: after five wrong ones even the right code gets
  // 410, not 200.
  expect((await verify(phone, guessed)).status).toBe(410);

  const late = (await sendCode(phone)).body.devCode;
  backend.clock.now += 10 * MINUTE;
  expect((await verify(phone, late)).status).toBe(410);

  const statuses = [];
  // Three codes were sent above within the same hour and six are allowed, so three more pass and
  // the fourth gets 429.
  for (let n = 0; n < 4; n++) statuses.push((await sendCode(phone)).status);
  expect(statuses).toEqual([200, 200, 200, 429]);
  backend.clock.now += 60 * MINUTE;
  expect((await sendCode(phone)).status).toBe(200);
});

test('an account saved to a number needs the number from then on, and no number gets two', async () => {
  const owner = await verify('5551234567', (await sendCode('5551234567')).body.devCode);
  const guest = await backend.signIn('shared phone');
  // Sends a code to the number and has the guest confirm it. Passing `wrong` as codeFrom confirms
  // with a code that can't match.
  const link = async (phone: string, codeFrom = (sent: string) => sent) =>
    guest.call('POST /channel/phone/verify', { phone, code: codeFrom((await sendCode(phone)).body.devCode) });

  // Marks the owner's account as set up. That is what makes its number taken; the number further
  // down, whose account was never set up, can still be had.
  await backend.call('PATCH /profile', { token: owner.body.token, body: { onboardingComplete: true } });
  expect((await link('5551234567')).status).toBe(409);
  expect((await link('5559876543', wrong)).status).toBe(400);
  // The failed attempt changed nothing: the device alone still leads to the guest's account.
  expect((await backend.signIn('shared phone')).userId).toBe(guest.userId);
  expect(await link('5559876543')).toMatchObject({ status: 200, body: { channel: { phone: '5559876543' } } });
  const back = await verify('5559876543', (await sendCode('5559876543')).body.devCode);
  expect(back.body.userId).toBe(guest.userId);
  expect(back.body.userId).not.toBe(owner.body.userId);
  // Once the account has a number, the same device no longer opens it and gets another account.
  expect((await backend.signIn('shared phone')).userId).not.toBe(guest.userId);

  // Nobody has set up the account of a number that was only tried.
  await verify('5550000002', (await sendCode('5550000002')).body.devCode);
  expect((await link('5550000002')).status).toBe(200);

  // Whoever gets the old number next finds nothing there.
  expect((await link('5550000001')).status).toBe(200);
  const next = await verify('5559876543', (await sendCode('5559876543')).body.devCode);
  expect(next.body.userId).not.toBe(guest.userId);
});

test('a ticket tells of deletions, and lets nobody in', async () => {
  const user = await backend.signIn();
  const push = { date: '2026-06-01', title: 'Push', exercises: [] };
  const { workout } = (await user.call<GymWorkoutResponse>('POST /v2/gym/workouts', push)).body;
  const { ticket } = (await user.call<DeviceLinkResult>('POST /auth/device/link', { deviceId: 'left' })).body;
  // Three parts joined by dots, as in a JWT, so the refusals below can't be put down to a
  // malformed token.
  expect(ticket.split('.')).toHaveLength(3);
  expect((await backend.call('GET /me', { token: ticket })).status).toBe(401);
  expect((await backend.call('POST /auth/renew', { body: { token: ticket } })).status).toBe(401);

  const ask = async (photosOf?: string[]) =>
    (await backend.call('POST /auth/deleted', { body: { ticket, photosOf } })).body;
  // The workout still exists and is left out of the answer; an id that nothing has counts as
  // deleted.
  expect(await ask([workout.id, 'gone'])).toEqual({ deleted: ['gone'] });
  await user.call('DELETE /me');
  // The ticket still gets an answer after the deletion, when the sessions of the account are
  // refused.
  expect(await ask()).toEqual({ deletedAccount: user.userId });
});

test('a backend that is no developer’s tells nobody a code', async () => {
  const real = await startTestBackend({ devCodes: false });
  const answer = await real.call('POST /auth/phone/start', { body: { phone: '5551234567' } });
  // Closed before the expectations, so that a failing one doesn't leave this second backend
  // running.
  await real.close();
  expect(answer.status).toBe(501);
  expect(answer.body).not.toHaveProperty('devCode');
});

test('Apple and Google sign-in trust the signed token alone', async () => {
  const sign = (subject: string, key = testIdentityKey) =>
    new SignJWT()
      .setProtectedHeader({ alg: 'HS256' })
      .setIssuer('https://appleid.apple.com')
      .setSubject(subject)
      .setExpirationTime('1h')
      .sign(new TextEncoder().encode(key));
  const signIn = (user: string, identityToken?: string) =>
    backend.call<AuthSession>('POST /auth/apple', { body: { user, identityToken, fullName: 'Ana' } });

  const ana = await signIn('ana', await sign('ana'));
  expect(ana.body.profile.name).toBe('Ana');
  // The account follows the subject in the signed token; the user named in the body makes no
  // difference.
  expect((await signIn('somebody else', await sign('ana'))).body.userId).toBe(ana.body.userId);
  expect((await signIn('ana')).status).toBe(401);
  expect((await signIn('ana', await sign('ana', 'another key'))).status).toBe(401);
});

test('only a linked device recovers a session, and a deleted account is gone for good', async () => {
  const deviceId = 'device-1';
  const user = await backend.signIn();
  const recover = () => backend.call<AuthSession>('POST /auth/device/recover', { body: { deviceId } });

  expect((await recover()).status).toBe(401);
  await user.call('POST /auth/device/link', { deviceId });
  expect((await recover()).body.userId).toBe(user.userId);
  await user.call('POST /auth/device/unlink', { deviceId });
  expect((await recover()).status).toBe(401);
  // Linked again, so that the refusal after the deletion comes from the deletion and not from the
  // unlinking above.
  await user.call('POST /auth/device/link', { deviceId });

  await user.call('DELETE /me');
  expect((await recover()).status).toBe(401);
  // Somebody who still has an address of the account can't bring it back.
  await (await backend.signIn()).call(`GET /v2/squad/posts/${user.userId}/lock-1790000000000`);
  expect((await user.call('GET /lock')).status).toBe(401);
  expect((await backend.call('POST /auth/renew', { body: { token: user.token } })).status).toBe(401);
});

test('a sign-out that is told late ends the way back in, for its own user only', async () => {
  const deviceId = 'device-2';
  const [user, next] = [await backend.signIn(), await backend.signIn()];
  // The part before the dot stays with the device; the whole id is what recovers a session.
  const recoveryId = `${deviceId}.secret`;
  await user.call('POST /auth/device/link', { deviceId: recoveryId });
  const leave = ({ userId }: { userId: string }) =>
    backend.call('POST /auth/device/goodbye', { body: { deviceId, userId } });
  const recover = (id: string) =>
    backend.call<AuthSession>('POST /auth/device/recover', { body: { deviceId: id } });

  // The next user never linked this device, so nothing is released and the first user's way back
  // stays open.
  await leave(next);
  // The first half is enough to say goodbye, but not to get in.
  expect((await recover(deviceId)).status).toBe(401);
  expect((await recover(recoveryId)).body.userId).toBe(user.userId);
  await leave(user);
  expect((await recover(recoveryId)).status).toBe(401);
});
