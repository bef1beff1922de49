/*
 * Runs the built companion as a process of its own against a stub backend, and steers its windows
 * with Playwright. One build serves the whole suite, while each test gets a fresh user data folder
 * and backend, so a config file written before the start decides whether the companion begins
 * linked. What it did is read from outside: the hosts file in its folder, the requests the backend
 * recorded, its printed output and its exit code. The last test starts the process directly and
 * opens no connection to its browser.
 */
import { execFile, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { promisify } from 'node:util';
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { buildCompanion } from '../scripts/build';
import { frameOf, withBlock } from '../src/enforcement/blocker-hosts-core';
import { findChromium } from '../src/shell/dev/chromium';
import { type RunningCompanion, startCompanion } from './companion';
import { lockAnswer, startStubBackend } from './stub-backend';

const hasChromium = findChromium() !== null;
if (!hasChromium)
  console.warn('The running companion is not tested: no Chromium found (apt install chromium).');

/**
 * Compared as a whole with the keys of the dashboard's `tarnwick`, so a function added to the
 * bridge or dropped from it fails the test until this list follows.
 */
const BRIDGE = [
  ...['getConfig', 'saveConfig', 'linkDesktop', 'startDeviceLink', 'pollDeviceLink', 'getLock'],
  ...['emergencyUnlock', 'startLockIn', 'pauseLockIn', 'setLockTitle', 'endLockIn', 'setLockAnytime'],
  ...['setTimelapse', 'timelapses', 'postTimelapse', 'discardTimelapse', 'onTimelapsesChanged'],
  ...['daemonStatus', 'unlinkComputer', 'enableDaemon', 'disableDaemon', 'onUpdate', 'openSettings'],
  ...['openFullApp', 'mealWeeks', 'openGroceryList', 'activityToday', 'activityReport'],
  ...['activitySettings', 'setActivitySettings', 'exportReport', 'openExternal'],
];

/**
 * The page notes in `seen` what it finds on its window while it loads. Its frame shares the page's
 * origin, being a srcdoc one, and can therefore report through `parent.framed` what is visible
 * inside a frame.
 */
const FULL_APP = `<!doctype html><title>Full app</title>
  <script>const seen = { session: window.__brovik, bridge: typeof window.tarnwick };</script>
  <a href="https://example.org/out">Out</a>
  <iframe srcdoc="<script>parent.framed = [typeof __brovik, typeof __shellSend]</script>"></iframe>`;

describe.skipIf(!hasChromium)('the running companion', { timeout: 120_000 }, () => {
  let scratch: string;
  let build: string;
  let userData: string;
  let backend: Awaited<ReturnType<typeof startStubBackend>>;
  let companion: RunningCompanion;

  // The full app's page is put into the finished build. The plain mkdirSync throws if the build
  // already holds a folder named web.
  beforeAll(async () => {
    scratch = mkdtempSync(join(tmpdir(), 'companion-'));
    build = await buildCompanion(join(scratch, 'build'));
    mkdirSync(join(build, 'web'));
    writeFileSync(join(build, 'web', 'index.html'), FULL_APP);
  });
  afterAll(() => rmSync(scratch, { recursive: true, force: true }));

  beforeEach(async () => {
    userData = mkdtempSync(join(scratch, 'data-'));
    backend = await startStubBackend();
  });
  // A test that quit its companion gets here too: stop() then sends no signal and awaits an exit
  // that has already happened. The terminal test never assigns `companion`, so there it is still
  // the one of an earlier test, if one ran.
  afterEach(async () => {
    await companion?.stop();
    backend.close();
  });

  // A function, because backend and userData are replaced before each test.
  const env = () => ({ BROVIK_API_URL: backend.url, BROVIK_USER_DATA: userData, BROVIK_HEADLESS: '1' });
  const start = async () => {
    companion = await startCompanion(build, userData, env());
  };
  const hosts = () => readFileSync(join(userData, 'hosts'), 'utf8');
  const approve = () => companion.answer('Run');

  it('shows an unlinked user the settings, once, and lives on without windows', async () => {
    await start();
    await (await companion.page('settings.html')).close();

    // A second start on the same user data. execFile resolves once that process has ended with
    // code 0 and rejects otherwise, so it has to hand over to the first one and leave. The
    // settings, closed above, must then open again in the first.
    await promisify(execFile)(process.execPath, [join(build, 'main.cjs')], {
      env: { ...process.env, ...env() },
    });
    await companion.page('settings.html');
    // Each address is cut down to what follows its last slash. The exact list also shows that no
    // window was opened twice.
    expect(companion.pages().map((url) => url.replace(/.*\//, ''))).toEqual(['tray.html', 'settings.html']);
    expect(await companion.quit()).toBe(0);
  });

  it('blocks while the account is locked, and takes the block back when it quits', async () => {
    // Both the answer and the config are in place before the start, so that the companion comes up
    // linked and finds the account locked.
    backend.json(lockAnswer(true, { blockedSites: ['news.example'] }, { reason: 'Deep work' }));
    writeFileSync(join(userData, 'config.json'), JSON.stringify({ token: 'a.b.c', userId: 'kim' }));
    await start();
    await approve();
    await expect.poll(hosts).toContain('127.0.0.1 news.example');

    const tray = await companion.page('tray.html');
    await tray.getByText('Deep work').waitFor();
    await tray.getByText('Synced with your account').waitFor();

    const dashboard = await companion.page('dashboard.html');
    expect(await dashboard.evaluate('Object.keys(tarnwick).sort()')).toEqual([...BRIDGE].sort());
    expect(await dashboard.evaluate('tarnwick.getLock()')).toMatchObject({ state: { shouldLock: true } });
    expect(await dashboard.evaluate('tarnwick.setLockTitle("x").then((answer) => answer.ok)')).toBe(true);

    // Not awaited yet: the exit waits for the prompt that takes the block back, and approving it
    // comes next.
    const quit = companion.quit();
    await approve();
    expect(await quit).toBe(0);
    expect(hosts()).not.toContain('news.example');
  });

  it('asks before it discards a timelapse, and saves a report where the user says', async () => {
    writeFileSync(join(userData, 'config.json'), JSON.stringify({ token: 'a.b.c' }));
    await start();
    const dashboard = await companion.page('dashboard.html');
    const sent = () => backend.requests.map(({ method, url }) => `${method} ${url}`);

    // The call stays pending while its dialog is open, so the promise is kept and awaited after
    // the dialog. Closing the window counts as cancelling.
    const kept = dashboard.evaluate('tarnwick.discardTimelapse("17", false)');
    await (await companion.page('dialog.html')).close();
    expect(await kept).toEqual({ cancelled: true });
    const discarded = dashboard.evaluate('tarnwick.discardTimelapse("17", false)');
    await companion.answer('Discard');
    expect(await discarded).toEqual({ ok: true });
    // Two calls but a single DELETE: the cancelled one sent nothing.
    expect(sent().filter((request) => request.startsWith('DELETE'))).toEqual([
      'DELETE /v2/lock/timelapse/17',
    ]);

    // Two ways to fail: a response with a status, which the tray names, and a connection cut
    // before any response, which yields an `error` instead.
    backend.answer = (_, response) => void response.writeHead(503).end();
    expect(await dashboard.evaluate('tarnwick.exportReport("csv")')).toEqual({ ok: false });
    const tray = await companion.page('tray.html');
    await tray.getByText('Export failed (503)').click();
    backend.answer = ({ socket }) => void socket.destroy();
    expect(await dashboard.evaluate('tarnwick.exportReport("csv")')).toHaveProperty('error');
    await tray.getByText("Couldn't save the report. Try again.").click();

    const filePath = join(userData, 'report.pdf');
    backend.answer = (_, response) => void response.end('%PDF');
    const saved = dashboard.evaluate('tarnwick.exportReport("pdf", "2026-12-01")');
    const dialog = await companion.page('dialog.html');
    await dialog.getByRole('button', { name: 'Save' }).waitFor();
    expect(await dialog.getByLabel('Save as').inputValue()).toMatch(/brovik-report\.pdf$/);
    await dialog.getByLabel('Save as').fill(filePath);
    await companion.answer('Save');
    expect(await saved).toEqual({ ok: true, filePath });
    expect(readFileSync(filePath, 'utf8')).toBe('%PDF');
    // The format becomes the extension and the second argument the query: "pdf" and "2026-12-01"
    // give export.pdf?from=2026-12-01.
    expect(sent()).toContain('GET /activity/export.pdf?from=2026-12-01');
  });

  it('hands its session to the full app alone, whose storage outlives a restart', async () => {
    writeFileSync(join(userData, 'config.json'), JSON.stringify({ token: 'a.b.c' }));
    const openFullApp = async () => {
      await (await companion.page('tray.html')).getByText('Open full app…').click();
      return companion.page(/^http:/);
    };
    await start();
    const page = await openFullApp();
    const session = { token: 'a.b.c', apiUrl: backend.url };
    expect(await page.evaluate('seen')).toEqual({ session, bridge: 'undefined' });
    expect(await page.evaluate('framed')).toEqual(['undefined', 'undefined']);

    const address = page.url();
    // The link must leave through the system's browser, which the headless companion merely
    // prints, and the window must stay where it was.
    await page.getByText('Out').click();
    await expect.poll(companion.output).toContain('open https://example.org/out');
    expect(page.url()).toBe(address);

    // Storage belongs to an origin, port included. The value is found again only if the restarted
    // companion serves the page at the same origin and keeps its browser profile.
    await page.evaluate('localStorage.setItem("brovik.kept", "yes")');
    await companion.quit();
    await start();
    const again = await openFullApp();
    expect(await again.evaluate('localStorage.getItem("brovik.kept")')).toBe('yes');
  });

  it('is linked and locks from a terminal alone, where nobody sees its windows', async () => {
    // One answer serves all requests, so it carries the linked session and the lock state
    // together. The code ABCD2345 is expected in print as ABCD-2345.
    const linked = { code: 'ABCD2345', status: 'linked', session: { token: 'a.b.c', userId: 'kim' } };
    const lockedSince = new Date().toISOString();
    const { state, settings } = lockAnswer(true, { blockedSites: ['news.example'] }, { lockedSince });
    const macTimelapse = { screen: true, camera: false };
    backend.json({ ...linked, state, settings: { ...settings, macTimelapse } });
    const running = spawn(process.execPath, [join(build, 'main.cjs')], { env: { ...process.env, ...env() } });
    let printed = '';
    running.stdout.on('data', (chunk) => {
      printed += chunk;
    });
    await expect.poll(() => printed).toContain('news.example closed in');
    expect(printed).toContain('ABCD-2345');
    expect(printed).toContain('Film a timelapse of this lock-in? Nobody can answer here, so: Not this time.');
    expect(hosts()).toContain('127.0.0.1 news.example');
    backend.json(lockAnswer(false));
    await expect.poll(() => printed).toContain('no site is closed');
    expect(hosts()).not.toContain('news.example');

    // Replaces the whole file with a block framed for somebody else, so what is reported next
    // cannot come from this user's own lock.
    writeFileSync(join(userData, 'hosts'), withBlock('', ['shop.example'], frameOf('ann')));
    await expect.poll(() => printed).toContain('Another user of this computer keeps sites closed.');

    // Nobody reads along any more.
    running.stdout.destroy();
    // With the reading end gone, printing can fail. The companion must still follow three changes,
    // and stay alive for 2.5 seconds after each. The last one leaves the lock on, so the SIGTERM
    // below has a block to take back.
    for (const locked of [true, false, true]) {
      backend.json(lockAnswer(locked, { blockedSites: ['news.example'] }));
      await expect.poll(() => hosts().includes('news.example')).toBe(locked);
      await sleep(2500);
    }
    running.kill();
    await once(running, 'exit');
    expect(hosts()).not.toContain('news.example');
  });
});
