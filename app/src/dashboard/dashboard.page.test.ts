// @vitest-environment happy-dom
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { afterEach, expect, it, vi } from 'vitest';
import type { LockPollResult } from '../lock/lock-result';

/** The dashboard as it opens, and the companion behind it. */
function openPage(bridge: object) {
  // The page's modules look up their elements and keep state as they load. Forgetting them makes
  // the next dynamic import run them afresh, so a test has to import them after this function has
  // filled the body.
  vi.resetModules();
  vi.stubGlobal('tarnwick', bridge);
  const html = readFileSync(join(import.meta.dirname, 'dashboard.html'), 'utf8');
  // Takes the main element alone; the s flag lets the dot run across line breaks. Without a match
  // the body is empty.
  document.body.innerHTML = /<main>.*<\/main>/s.exec(html)?.[0] ?? '';
}

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('calls nothing of yesterday today, where an outage has lasted past midnight', async () => {
  // Months count from zero, so this is 11 pm on June 1, local time; the film below starts at the
  // same moment.
  const evening = new Date(2026, 5, 1, 23);
  vi.useFakeTimers({ now: evening });
  const film = { tl: '1', startedAt: evening.toISOString(), state: 'ready', posted: true };
  const bridge = {
    getConfig: async () => ({ token: 'token', userId: 'ana' }),
    activitySettings: async () => ({}),
    activityToday: vi.fn(async () => ({ day: { productiveSeconds: 5400 }, score: 80 }) as object),
    timelapses: vi.fn(async () => ({ items: [film] }) as object),
    onTimelapsesChanged() {},
  };
  openPage(bridge);
  const { render, setAccount } = await import('./page-state');
  const { startActivityCard } = await import('./activity-card');
  const { startTimelapsesCard } = await import('./timelapses-card');
  startActivityCard();
  startTimelapsesCard();
  render({});
  setAccount('ana');
  // Moves no time, but lets the promises that the cards wait for settle.
  await vi.advanceTimersByTimeAsync(0);
  const activity = document.getElementById('activity');
  const films = () => document.getElementById('timelapse-list')?.textContent;
  expect([activity?.hidden, films()]).toEqual([false, expect.stringContaining('Today, 11:00')]);

  const failure = { error: "Couldn't reach the server." };
  bridge.activityToday.mockResolvedValue(failure);
  bridge.timelapses.mockResolvedValue(failure);
  // The cards may ask before the lock does: after a sleep, say.
  await vi.advanceTimersByTimeAsync(60_000);
  render(failure);
  // Leads from 23:01 to 23:31, still the same day, so the figures stay although the server fails.
  // The 40 minutes further down lead to 00:11 on June 2: the activity card hides, and the film's
  // label changes from Today to its date.
  await vi.advanceTimersByTimeAsync(30 * 60_000);
  expect(activity?.hidden).toBe(false);
  await vi.advanceTimersByTimeAsync(40 * 60_000);
  expect([activity?.hidden, films()]).toEqual([true, expect.stringContaining('Jun 1, 11:00')]);
});

it('leads the keyboard on to the lock-in that Enter has started', async () => {
  const state = { enabled: true, shouldLock: false, manualLock: false };
  const locked = { ...state, shouldLock: true, manualLock: true };
  openPage({ startLockIn: async () => ({ ok: true }), getLock: async () => ({ state: locked }) });
  const { render, setAccount } = await import('./page-state');
  const { startLockTitle } = await import('./lock-title');
  const { startLockInCard } = await import('./lock-in-card');
  startLockTitle();
  startLockInCard();
  render({ state } as LockPollResult);
  setAccount('ana');

  document.getElementById('new-title')?.focus();
  document.querySelector('form')?.requestSubmit();
  // The submit handler awaits the start and a refresh before it moves the focus, hence the
  // polling.
  await expect.poll(() => document.activeElement?.id).toBe('lock-title');
});

it('pauses at a double press, and goes on at a later one', async () => {
  vi.useFakeTimers();
  const state = { enabled: true, shouldLock: true, manualLock: true, lockedSince: new Date().toISOString() };
  const show = (manualLockPausedAt: string | null) =>
    render({ state, settings: { manualLockPausedAt } } as LockPollResult);
  const pauseLockIn = vi.fn(async (on: boolean) => {
    // The new state is drawn during the call, before the answer returns, so the label changes
    // while the command is still under way.
    show(on ? new Date().toISOString() : null);
    return { ok: true };
  });
  openPage({ pauseLockIn });
  const { render } = await import('./page-state');
  const { startHero } = await import('./hero');
  startHero();
  show(null);

  const pause = document.getElementById('pause');
  pause?.click();
  await vi.advanceTimersByTimeAsync(200);
  pause?.click();
  await vi.advanceTimersByTimeAsync(800);
  // One second after the first press, past the 500 ms for which the command holds the button: the
  // press at 200 ms has made no second call.
  expect([pause?.textContent, pauseLockIn.mock.calls]).toEqual(['Resume', [[true]]]);
  pause?.click();
  await vi.advanceTimersByTimeAsync(0);
  expect(pause?.textContent).toBe('Pause');
});
