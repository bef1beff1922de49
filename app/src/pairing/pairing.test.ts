import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { afterAll, beforeAll, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { lockAnswer, startStubBackend } from '../../test/stub-backend';
import { type Companion, createCompanion } from '../companion';
import type { Shell } from '../shell/shell';
import { DEFAULTS } from '../store';
import { setupPairing } from './pairing';

let backend: Awaited<ReturnType<typeof startStubBackend>>;
let app: Companion;
let actions: ReturnType<typeof setupPairing>;
const session = { token: 'a.b.c', userId: 'kim' };

beforeAll(async () => {
  backend = await startStubBackend();
});
afterAll(() => backend.close());
beforeEach(() => {
  const userData = mkdtempSync(join(tmpdir(), 'brovik-pairing-'));
  app = createCompanion({ userData } as Shell);
  app.store.save({ ...DEFAULTS, apiUrl: backend.url, computerId: 'id' });
  backend.requests = [];
  actions = setupPairing(app);
  return () => rmSync(userData, { recursive: true });
});

it('signs in once the phone has approved the code, and then opens the dashboard', async () => {
  const seen: string[] = [];
  app.windows = {
    ...app.windows,
    reloadFullApp: () => seen.push(`reload for ${app.store.load().userId}`),
    openDashboard: () => seen.push('dashboard'),
  };
  backend.json({ status: 'pending' });
  expect(await actions.pollDeviceLink('ABCD2345')).toEqual({ status: 'pending' });
  expect(app.store.load().token).toBe('');
  app.lock.update({ error: 'Not linked yet.' });
  backend.json({ status: 'linked', session });
  expect(await actions.pollDeviceLink('ABCD2345')).toEqual({ status: 'linked', userId: 'kim' });
  expect(app.store.load()).toMatchObject({ ...session, computerId: 'id' });
  expect(seen).toEqual(['reload for kim', 'dashboard']);
  expect(app.lock.last.error).toBeUndefined();
});

it('leaves the last account when another one takes the computer', async () => {
  const signOutFullApp = vi.fn(async () => {});
  app.windows = { ...app.windows, signOutFullApp };
  app.store.save({ ...app.store.load(), token: 'old.t.1', userId: 'ann' });
  backend.json(session);
  await actions.linkDesktop('ABCD2345');
  await expect.poll(() => backend.requests).toHaveLength(2);
  expect(backend.requests[1]).toMatchObject({
    url: '/computers/unlink',
    headers: { authorization: 'Bearer old.t.1' },
  });
  expect(signOutFullApp).toHaveBeenCalledOnce();
});

it('keeps nothing of an account that was deleted on another device', async () => {
  const [signOutFullApp, forget, notify] = [vi.fn(async () => {}), vi.fn(async () => {}), vi.fn()];
  app.windows = { ...app.windows, signOutFullApp };
  app.recorder = { ...app.recorder, forget };
  app.shell.notify = notify;
  app.store.save({ ...app.store.load(), ...session });
  backend.json({ error: 'Sign in again.' }, 401);
  await app.requests.apiAuthed('GET', '/lock');
  backend.json({ error: 'Gone.', deletedAccount: 'kim' }, 401);
  await Promise.all([app.requests.apiAuthed('GET', '/lock'), app.requests.apiAuthed('GET', '/me')]);
  await expect.poll(() => notify.mock.calls).toHaveLength(1);
  expect([signOutFullApp.mock.calls, forget.mock.calls]).toEqual([[[true]], [['kim']]]);
  expect(app.store.load()).toMatchObject({ token: '', userId: '' });
});

it('is linked to no other account while a lock holds: that would lift the block', async () => {
  app.store.save({ ...app.store.load(), ...session });
  app.enforcement = { ...app.enforcement, isLocked: async () => true };
  backend.json({ status: 'linked', session: { token: 'd.e.f', userId: 'lee' } });
  const error = 'End this lock first, then link again.';
  expect(await actions.startDeviceLink()).toEqual({ ok: false, error, locked: true });
  expect(await actions.pollDeviceLink('ABCD2345')).toEqual({ status: 'error', error });
  expect(await actions.linkDesktop('ABCD2345')).toEqual({ ok: false, error });
  expect(app.store.load()).toMatchObject(session);
});

describe('a code from the phone', () => {
  it.each([
    ['too short', 'ab-cd 1O2', 200, session, 'Enter the code from your phone.'],
    ['refused', 'ABCD2345', 404, { error: 'Gone.' }, 'Gone.'],
    ['refused without a word', 'ABCD2345', 500, [], 'Link failed (500)'],
  ])('that is %s leaves the computer unlinked', async (_, code, status, answer, error) => {
    backend.json(answer, status);
    expect(await actions.linkDesktop(code)).toEqual({ ok: false, error });
    expect(app.store.load().token).toBe('');
  });

  it('counts however it is typed', async () => {
    const sent: Promise<string>[] = [];
    backend.answer = (request, response) => {
      sent.push(text(request));
      response.end(JSON.stringify(session));
    };
    expect(await actions.linkDesktop(' abcd-2345')).toEqual({ ok: true, userId: 'kim' });
    expect(JSON.parse((await sent[0]) ?? '')).toMatchObject({ code: 'ABCD2345', computerId: 'id' });
  });
});

describe('unlinking', () => {
  beforeEach(() => app.store.save({ ...app.store.load(), ...session }));

  it('waits for the end of a lock', async () => {
    app.enforcement = { ...app.enforcement, isLocked: async () => true };
    const refused = { ok: false, error: 'End this lock first, then unlink.' };
    expect(await actions.unlinkComputer()).toEqual(refused);
    expect(app.store.load()).toMatchObject(session);
    expect(backend.requests).toEqual([]);
  });

  it('signs out here at once, and tells the account when the backend answers again, also after a restart', async () => {
    const signOutFullApp = vi.fn(async () => {});
    app.windows = { ...app.windows, signOutFullApp };
    app.lock.update(lockAnswer(false));
    backend.json({}, 503);
    expect(await actions.unlinkComputer()).toEqual({ ok: true });
    expect(app.store.load()).toMatchObject({ token: '', userId: '', computerId: 'id' });
    expect(app.lock.last).toMatchObject({ state: null, error: 'Not linked yet.' });
    expect(signOutFullApp).toHaveBeenCalled();
    await expect.poll(() => backend.requests).toHaveLength(1);
    vi.useFakeTimers({ toFake: ['setInterval'] });
    onTestFinished(() => void vi.useRealTimers());
    setupPairing(createCompanion(app.shell));
    backend.json({});
    vi.advanceTimersByTime(5000);
    await expect.poll(() => app.store.load().leftTokens).toEqual([]);
    const told = { method: 'POST', url: '/computers/unlink', headers: { authorization: 'Bearer a.b.c' } };
    expect(backend.requests).toMatchObject([told, told]);
  });
});
