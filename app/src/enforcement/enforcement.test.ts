/*
 * Drives the choice of who enforces the lock, through a real companion with its config in a
 * temporary folder and a stub backend that answers over HTTP. The shell, the hosts file and the
 * system service are fakes whose fields a test sets before it calls `setupMode()`, because the
 * owner of the service is read there and then watched on a timer. What the app decides is read
 * back from `app.lock.last`, `app.enforcement.service` and the last notification. The backend and
 * the `hosts` object live through all the tests, while the companion, the service and the folder
 * are new for each.
 */
import { spawnSync } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { lockAnswer, startStubBackend } from '../../test/stub-backend';
import { type Companion, createCompanion } from '../companion';
import { STAY_CLOSED } from '../lock/lock-result';
import type { ElevatedResult, Shell } from '../shell/shell';
import { DEFAULTS, type DesktopConfig } from '../store';
import type { DaemonManager } from './daemon-manager';
import type { DaemonStatus } from './daemon-status';
import { setupEnforcement } from './enforcement';

let backend: Awaited<ReturnType<typeof startStubBackend>>;
let app: Companion;
let actions: ReturnType<typeof setupEnforcement>;
let daemon: ReturnType<typeof fakeDaemon>;
const shell = { notify: vi.fn(), messageBox: vi.fn<Shell['messageBox']>() };
/** A hosts file whose prompts are all approved. */
const hosts = {
  block: '',
  canAsk: () => true,
  apply: vi.fn(async (sites: readonly string[]) => {
    // Joined into one string, so no sites give '' and `holds([])` asks whether nothing at all is
    // closed. A test that sets `block` to 'x.test' plays a block left by an earlier run.
    hosts.block = sites.join();
    return true;
  }),
  revise: () => {},
  holds: (sites: readonly string[]) => hosts.block === sites.join(),
  others: false,
  holdsOthers: () => hosts.others,
};

/**
 * A service that answers from plain fields. The methods read `fake` when they are called, so a
 * test can change a field after `setupMode()` and the next look sees it.
 */
function fakeDaemon() {
  const fake = {
    installed: false,
    status: null as Partial<DaemonStatus> | null,
    outcome: { ok: true } as ElevatedResult,
    isSupported: () => true,
    isInstalled: () => fake.installed,
    ours: true,
    isOurs: () => fake.ours,
    abandoned: false,
    isAbandoned: () => fake.abandoned,
    closing: false,
    closesApps: () => fake.closing,
    old: false,
    needsUpdate: () => fake.old,
    installs: 0,
    async install() {
      fake.installs++;
      // A failed install changes nothing: a service that was there stays, and so does its need for
      // an update. Only a successful one clears `old`.
      fake.installed ||= fake.outcome.ok;
      fake.old &&= !fake.outcome.ok;
      return fake.outcome;
    },
    async uninstall() {
      fake.installed &&= !fake.outcome.ok;
      return fake.outcome;
    },
    writeConfig: vi.fn<DaemonManager['writeConfig']>(() => true),
    config: null as DesktopConfig | null,
    readConfig: () => fake.config,
    // The heartbeat and the pid come before the spread, so a status passes for one just written by
    // a living process unless the test gives its own. Null stays null, as when there is no status
    // to read.
    readStatus: () =>
      fake.status &&
      ({ heartbeat: new Date().toISOString(), pid: process.pid, ...fake.status } as DaemonStatus),
  };
  return fake;
}

beforeAll(async () => {
  backend = await startStubBackend();
});
afterAll(() => backend.close());
beforeEach(() => {
  // Clears the calls but keeps the implementations, so `hosts.apply` goes on working. An answer
  // given to `messageBox` also survives into the next test, which is why tests that open the box
  // set their own.
  vi.clearAllMocks();
  Object.assign(hosts, { block: '', others: false });
  const userData = mkdtempSync(join(tmpdir(), 'brovik-mode-'));
  app = createCompanion({ ...shell, userData } as unknown as Shell);
  app.store.save({ ...DEFAULTS, apiUrl: backend.url, token: 'a.b.c' });
  daemon = fakeDaemon();
  actions = setupEnforcement(app, daemon, hosts);
  // Vitest runs the returned function after the test. The app is stopped first, since its
  // controller was given the path of a file in the folder that is then deleted.
  return async () => {
    await app.enforcement.stop();
    rmSync(userData, { recursive: true });
  };
});
const told = () => shell.notify.mock.lastCall?.[0].body;

describe('the offer of the system service', () => {
  it('shows one box at a time, and never again once it was declined', async () => {
    shell.messageBox.mockResolvedValue(1);
    // The first call sets `offering` before it waits for the box, so the second returns at once.
    // Button 1 stores the dismissal, which stops the third call. The token must survive that save.
    await Promise.all([app.enforcement.offerDaemonSetup(), app.enforcement.offerDaemonSetup()]);
    await app.enforcement.offerDaemonSetup();
    expect(shell.messageBox).toHaveBeenCalledTimes(1);
    expect(app.store.load()).toMatchObject({ daemonOfferDismissed: true, token: 'a.b.c' });
  });

  it('turns the service on with its first button', async () => {
    shell.messageBox.mockResolvedValue(0);
    await app.enforcement.offerDaemonSetup();
    expect(app.enforcement.service.managed).toBe(true);
    expect(told()).toBe('System-level blocking is on. It keeps working after you quit Brovik or log out.');
  });

  it.each([
    ['the computer is not linked', () => app.store.save({ ...DEFAULTS })],
    ['the service is installed', () => Object.assign(daemon, { installed: true })],
  ])('is not made when %s', async (_, arrange) => {
    arrange();
    await app.enforcement.offerDaemonSetup();
    expect(shell.messageBox).not.toHaveBeenCalled();
  });
});

// The wording is chosen once, when the module is loaded. The platform therefore has to be changed
// first and the module cache emptied, or the import would return the module with the old text.
it('speaks to Windows users of no Mac', async () => {
  const platform = Object.getOwnPropertyDescriptor(process, 'platform');
  Object.defineProperty(process, 'platform', { ...platform, value: 'win32' });
  onTestFinished(() => void Object.defineProperty(process, 'platform', { ...platform }));
  vi.resetModules();
  // Sets up the same companion a second time, which replaces `app.enforcement` with the one that
  // speaks for Windows.
  (await import('./enforcement')).setupEnforcement(app, daemon, hosts);
  shell.messageBox.mockResolvedValue(1);
  await app.enforcement.offerDaemonSetup();
  backend.json({}, 401);
  app.enforcement.setupMode();
  await expect.poll(() => app.lock.last.error).toMatch(/^Session expired/);
  const said = JSON.stringify([shell.messageBox.mock.lastCall, app.lock.last]);
  expect(said).toMatch(/Windows asks/);
  expect(said).not.toMatch(/\bMac|macOS/);
});

it('stays in its mode when it could not be turned on, and says why in a line', async () => {
  daemon.outcome = { ok: false, error: 'cp: a: No space left on device\ncp: b: No space left on device' };
  // `toEqual` passes over undefined properties, so `trouble` and `needsUpdate` may be present
  // without a value. A failed install doesn't run `setupMode()`, hence nothing about the mode has
  // moved.
  expect(await actions.enableDaemon()).toEqual({ supported: true, installed: false, managed: false });
  expect(told()).toBe("Couldn't enable system-level blocking: cp: a: No space left on device");
});

it('opens one prompt, however many places ask for the service at once', async () => {
  shell.messageBox.mockResolvedValue(0);
  // Whoever comes first starts the change, and the others get the same promise while it is
  // pending. The offer joins in once its box is answered.
  await Promise.all([app.enforcement.offerDaemonSetup(), actions.enableDaemon(), actions.enableDaemon()]);
  expect(daemon.installs).toBe(1);
});

describe('with the system service', () => {
  beforeEach(() => {
    daemon.installed = true;
  });

  // The first status is a lock, the second is the one in the table. A session that must be linked
  // again frees the computer despite the lock seen before, whereas a refused hosts file turns the
  // same lock from 'blocking' into 'failing'.
  it.each<[Partial<DaemonStatus>, object]>([
    [
      { error: 'Refused', needsRelink: true },
      { error: 'Refused', needsRelink: true, blocking: { now: 'free' } },
    ],
    [
      { ...lockAnswer(true), locked: true },
      { ...lockAnswer(true), needsRelink: false, blocking: { now: 'blocking' } },
    ],
    [
      { ...lockAnswer(true), locked: true, hostsRefused: true },
      { blocking: { now: 'failing', why: "The sites are open: the hosts file can't be changed." } },
    ],
  ])('shows after a lock the status %j', (status, result) => {
    // Only the clock is faked. The fake service stamps its heartbeat at every read, so the
    // heartbeat moves along with the 4.5 seconds.
    vi.useFakeTimers({ toFake: ['Date'] });
    onTestFinished(() => void vi.useRealTimers());
    daemon.status = lockAnswer(true);
    app.enforcement.setupMode();
    daemon.status = status;
    app.enforcement.setupMode();
    vi.advanceTimersByTime(4500);
    app.enforcement.setupMode();
    expect(app.lock.last).toMatchObject(result);
    expect(daemon.writeConfig).toHaveBeenCalledWith(app.store.load());
  });

  it('says after an update of the app that the service lacks it, until an administrator allows it', async () => {
    daemon.old = true;
    app.enforcement.setupMode();
    daemon.outcome = { ok: false, error: 'User did not grant permission.' };
    // The old service goes on enforcing when permission is refused, so `managed` stays true beside
    // `needsUpdate`.
    expect(await actions.enableDaemon()).toMatchObject({ managed: true, needsUpdate: true });
    daemon.outcome = { ok: true };
    await app.enforcement.offerDaemonSetup();
    expect(told()).toMatch(/^Brovik was updated\./);
    // The click starts the install without waiting for it, so the result has to be polled.
    // `setupMode()` then asks the service again and drops `needsUpdate`.
    shell.notify.mock.lastCall?.[0].onClick();
    await expect.poll(() => app.enforcement.service.needsUpdate).toBeUndefined();
    expect(app.enforcement.service.managed).toBe(true);
  });

  it.each([
    ['is late', { ...lockAnswer(true), heartbeat: '2026-01-01T00:00:00Z' }],
    ['has ended', { stopped: true, error: 'Daemon stopped.' } as const],
    ['was just installed', null],
  ])('asks the backend while the service %s, and tells when nobody blocks yet', async (_, status) => {
    // None of these three statuses can be mirrored, so `readStatus()` turns to the backend. The
    // service still counts as managing, and the app doesn't write the hosts file itself. A new
    // lock is thus 'failing' until the file holds its sites.
    daemon.status = status;
    backend.json(lockAnswer(false));
    app.enforcement.setupMode();
    await expect.poll(() => app.lock.last.state?.shouldLock).toBe(false);
    backend.json(lockAnswer(true, { blockedSites: ['news.test'] }));
    await app.enforcement.refresh();
    await expect
      .poll(() => app.lock.last.blocking)
      .toMatchObject({ now: 'failing', why: 'Starting system service…' });
    // Once a state is known, a failed request only repeats the last result. The error would
    // otherwise replace what the user was already told.
    backend.json({}, 500);
    await app.enforcement.refresh();
    expect(app.lock.last.error).toBeUndefined();
  });

  it('takes the session back from the service when the app has lost its own', async () => {
    daemon.config = { ...app.store.load(), userId: 'kim' };
    // With its file gone the config counts as lost, and the copy of the service is saved before
    // anything is handed over. In the other order the service would be given an empty session.
    rmSync(app.store.configPath);
    app.enforcement.setupMode();
    expect(app.store.load()).toMatchObject({ token: 'a.b.c', userId: 'kim' });
    expect(daemon.writeConfig).toHaveBeenLastCalledWith(daemon.config);
    // Here the config exists and merely has no token. The service's copy still has one, but it
    // must not be taken back, or unlinking would undo itself.
    app.store.save({ ...daemon.config, token: '', userId: '' });
    app.enforcement.configChanged();
    expect(daemon.writeConfig).toHaveBeenLastCalledWith({ ...daemon.config, token: '', userId: '' });
  });

  const off = { supported: true, installed: false, managed: false };
  const on = { supported: true, installed: true, managed: true };
  // Each row gives the backend's answer at the moment of turning off. The service has shown a lock
  // before and then only an error, so the first answer that counts is the one `isLocked()`
  // fetches. With code 500 there is none and the known lock holds; with 401 the session is over
  // and nothing is left to protect.
  it.each([
    ['refuses while a lock holds', 200, lockAnswer(true), on],
    ['refuses when the computer went offline during the lock', 500, {}, on],
    ['agrees when the lock has ended since a service that died last wrote', 200, lockAnswer(false), off],
    ['agrees when the account is gone', 401, {}, off],
  ])('%s', async (_, code, answer, outcome) => {
    daemon.status = lockAnswer(true);
    app.enforcement.setupMode();
    backend.json(answer, code);
    daemon.status = { error: "Brovik doesn't answer." };
    await app.enforcement.refresh();
    expect(await actions.disableDaemon()).toEqual(outcome);
    if (outcome === on) expect(told()).toMatch(/^A session is running\./);
  });
});

describe('when the installed service does not block for this user', () => {
  const news = lockAnswer(true, { blockedSites: ['news.test'] });
  // Taken once, so the heartbeat stands still through a test, unlike the default that is renewed
  // at each read.
  const heartbeat = new Date().toISOString();
  // `spawnSync` returns after the process has ended, which gives the pid of a process that no
  // longer runs.
  const { pid } = spawnSync('true');
  beforeEach(() => {
    daemon.installed = true;
    backend.json(news);
    // Only the interval is faked. Advancing it runs the looks at once, while requests and
    // `expect.poll` go on in real time and the clock hardly moves.
    vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
    return () => vi.useRealTimers();
  });

  it.each<[string, Partial<DaemonStatus>, number]>([
    ['was killed', { ...lockAnswer(false), heartbeat, pid }, 30_000],
    ['was unloaded', { stopped: true, heartbeat }, 14_000],
  ])('since it %s, the app blocks until it is back', async (_, status, silence) => {
    daemon.status = status;
    app.enforcement.setupMode();
    // Checks both sides of the limit: for the killed service it is still trusted after 26 seconds
    // and given up by 30, for the unloaded one after 10 and by 14.
    vi.advanceTimersByTime(silence - 4000);
    expect(app.enforcement.service).toMatchObject({ managed: true, trouble: undefined });
    vi.advanceTimersByTime(4000);
    expect(app.enforcement.service).toMatchObject({ managed: false, trouble: 'stopped' });
    expect(told()).toMatch(/^System-level blocking has stopped\./);
    await expect.poll(() => hosts.apply).toHaveBeenCalledWith(['news.test']);
    // The app tells of the stop only when it passes from managed to not managed, so further silent
    // looks add no notification.
    vi.advanceTimersByTime(10_000);
    expect(shell.notify).toHaveBeenCalledTimes(1);
    // The system may start it again while the app is closed.
    daemon.writeConfig.mockClear();
    app.enforcement.configChanged();
    expect(daemon.writeConfig).toHaveBeenCalledTimes(1);

    // A new heartbeat brings the service back at the next look. A status that can be mirrored is
    // taken over before `readStatus()` first waits, so the results below need no polling.
    daemon.status = { ...news, heartbeat: new Date().toISOString() };
    vi.advanceTimersByTime(2000);
    expect(app.enforcement.service).toMatchObject({ managed: true, trouble: undefined });
    expect(app.lock.last.blocking).toMatchObject({ now: 'blocking', sites: ['news.test'] });
  });

  it('does not take a service for dead that has no room on the disk to tell of itself', async () => {
    // The heartbeat is a minute old and never renewed, but the pid defaults to that of this test
    // process, which is running. After more than 20 seconds of such reads the app stops saying
    // that the service is starting and names the hosts file.
    daemon.status = { ...lockAnswer(false), heartbeat: new Date(Date.now() - 60_000).toISOString() };
    app.enforcement.setupMode();
    vi.advanceTimersByTime(60_000);
    expect(app.enforcement.service).toMatchObject({ managed: true, trouble: undefined });
    await expect
      .poll(() => app.lock.last.blocking)
      .toMatchObject({ now: 'failing', why: "The sites are open: the hosts file can't be changed." });
  });

  it('since another user has removed it, the app says so and blocks', async () => {
    app.enforcement.setupMode();
    // The watch was set up with 'us' as the owner. The next look finds 'nobody', sets up the mode
    // anew and only then notifies.
    daemon.installed = false;
    vi.advanceTimersByTime(2000);
    expect(told()).toMatch(/^System-level blocking was turned off\./);
    await expect.poll(() => hosts.apply).toHaveBeenCalledWith(['news.test']);
  });

  it('since it follows another user, the app blocks beside it, and removes it only when that user is gone', async () => {
    daemon.ours = false;
    app.enforcement.setupMode();
    await expect.poll(() => hosts.apply).toHaveBeenCalledWith(['news.test']);
    expect(app.enforcement.service).toMatchObject({ managed: false, trouble: 'of another user' });
    // No lock of our own is in the way now, so the refusal below can only come from the other
    // user, whose service may not be removed while the account exists.
    backend.json(lockAnswer(false));
    expect(await actions.disableDaemon()).toMatchObject({ installed: true });
    backend.json(news);
    daemon.abandoned = true;
    // Whether the user is gone is asked once in a minute's worth of looks. The refused removal has
    // set up the mode again and started that count at zero, so a full minute is needed.
    vi.advanceTimersByTime(60_000);
    expect(app.enforcement.service.trouble).toBe('of a former user');
    // Somebody else has turned on their own in its place.
    daemon.abandoned = false;
    expect(await actions.disableDaemon()).toMatchObject({ installed: true, trouble: 'of another user' });
    daemon.abandoned = true;
    // Succeeds although a lock is running: that lock is enforced by the app and doesn't depend on
    // this service. The sites must still be closed afterwards.
    expect(await actions.disableDaemon()).toMatchObject({ installed: false });
    expect(hosts.block).toBe('news.test');
  });

  it.each(['sites', 'apps'])('names the lock of another user that closes %s here', async (closed) => {
    backend.json(lockAnswer(false));
    daemon.ours = false;
    // True in both cases, so the case of the sites also shows that closed sites are named before
    // closed apps.
    daemon.closing = true;
    hosts.others = closed === 'sites';
    app.enforcement.setupMode();
    await expect
      .poll(() => app.lock.last.blocking)
      .toMatchObject({ now: 'free', closed, why: `Another user of this computer keeps ${closed} closed.` });
  });
});

it('is free, and says why, where the computer does not lock with the phone', async () => {
  const answer = lockAnswer(true);
  // The backend still says that the phone is locked. The setting alone makes this computer free,
  // also for `isLocked()`.
  backend.json({ ...answer, settings: { ...answer.settings, syncDesktop: false } });
  app.enforcement.setupMode();
  await expect.poll(() => app.lock.last.blocking?.why).toMatch(/“Lock with my phone” is off/);
  expect(app.lock.last.blocking?.now).toBe('free');
  expect(await app.enforcement.isLocked()).toBe(false);
});

it.each([true, false])(
  'says from its start on what stays closed, with the service: %s',
  async (installed) => {
    daemon.installed = installed;
    daemon.status = { error: 'Offline' };
    hosts.block = 'x.test';
    // Leaves each request without an answer. What is expected below, without polling, can only
    // come from the update at the end of `setupMode()`.
    backend.answer = () => {};
    app.enforcement.setupMode();
    expect(app.lock.last.blocking).toMatchObject({ closed: 'sites', why: STAY_CLOSED });
  },
);

describe('is locked', () => {
  beforeEach(() => {
    daemon.installed = true;
  });

  // Each row has the backend's code and answer, the status seen at the start, what the hosts file
  // holds, and the outcome. The file counts only while nothing is known: offline with 'x.test'
  // closed is locked after a mere error, but not after a status that said there was no lock.
  it.each([
    ['while a lock holds', 200, lockAnswer(true), lockAnswer(true), '', true],
    ['when it is offline since a lock', 500, {}, lockAnswer(true), '', true],
    ['when the service has yet to see a new lock', 200, lockAnswer(true), lockAnswer(false), '', true],
    ['when it was started offline with sites closed', 500, {}, { error: 'Offline' }, 'x.test', true],
    ['not when it was started offline with none closed', 500, {}, { error: 'Offline' }, '', false],
    ['not when it is offline without a lock', 500, {}, lockAnswer(false), 'x.test', false],
    [
      'not when the lock has ended since the service did',
      200,
      lockAnswer(false),
      lockAnswer(true),
      '',
      false,
    ],
    ['not when the session has ended since the service did', 401, {}, lockAnswer(true), '', false],
  ])('%s', async (_, code, answer, status, block, locked) => {
    Object.assign(hosts, { block });
    daemon.status = status;
    backend.json(answer, code);
    app.enforcement.setupMode();
    // The service ends after its status was taken in, so the decision rests on a new request and
    // on what was known before.
    daemon.status = { stopped: true };
    expect(await app.enforcement.isLocked()).toBe(locked);
  });
});

it('lets an unlinked computer be linked and its service be removed, whatever lock was seen before', async () => {
  daemon.installed = true;
  daemon.status = lockAnswer(true);
  // Without a token `isLocked()` answers before it asks anybody. Otherwise the lock seen earlier
  // could never be ended, since there is no session left to end it with.
  app.store.save({ ...app.store.load(), token: '' });
  app.enforcement.setupMode();
  expect(await app.enforcement.isLocked()).toBe(false);
  expect(await actions.disableDaemon()).toMatchObject({ managed: false });
});

it('enforces itself without the service, from linking to quitting', async () => {
  backend.json(lockAnswer(true, { blockedSites: ['news.test'] }));
  app.enforcement.setupMode();
  await expect.poll(() => hosts.apply).toHaveBeenCalledWith(['news.test']);
  expect(app.enforcement.asksAtQuit).toBe(true);
  // Quitting lifts the block, because nobody would be there to lift it later. The teardown stops
  // the app once more, which finds no controller and changes nothing.
  await app.enforcement.stop();
  expect(hosts.block).toBe('');
});
