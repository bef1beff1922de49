// @vitest-environment happy-dom
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { Tarnwick } from '../pages/tarnwick';

/**
 * The s flag lets the dot cross line breaks, so the whole main element of the real page is taken.
 */
const [body] = readFileSync(join(import.meta.dirname, 'settings.html'), 'utf8').match(
  /<main>.*<\/main>/s,
) ?? [''];
/**
 * The satisfies clause checks these names against the page's real bridge, so a renamed method
 * fails to compile here.
 */
const bridge = {
  onUpdate: vi.fn(),
  getLock: vi.fn(),
  getConfig: vi.fn(),
  startDeviceLink: vi.fn(),
  pollDeviceLink: vi.fn(),
  unlinkComputer: vi.fn(),
  daemonStatus: vi.fn(),
  enableDaemon: vi.fn(),
  disableDaemon: vi.fn(),
} satisfies Partial<Record<keyof Tarnwick, unknown>>;

/**
 * Answers and markup must be in place before the import: the page looks up its elements and starts
 * loading as soon as its module runs.
 */
async function open(token: string, supported = false) {
  bridge.getConfig.mockResolvedValue({ token });
  bridge.getLock.mockResolvedValue({ state: { enabled: true } });
  bridge.daemonStatus.mockResolvedValue({ supported, managed: false });
  document.body.innerHTML = body;
  await import('./settings.page');
  // Moves no time on, but lets the promises that are already settled run their follow-ups.
  await vi.advanceTimersByTimeAsync(0);
}
const wait = (ms: number) => vi.advanceTimersByTimeAsync(ms);
/**
 * Calls the handler that the page registered through onUpdate. The mocks are reset before each
 * test, so the first call belongs to the page now open.
 */
const push = (result: object) => bridge.onUpdate.mock.calls[0]?.[0](result);
const text = (id: string) => document.getElementById(id)?.textContent;
/**
 * closest also tests the button itself, so this leaves out a hidden button as well as one inside a
 * hidden part.
 */
const buttons = () =>
  [...document.querySelectorAll('button')]
    .filter((button) => !button.closest('[hidden]'))
    .map((button) => button.textContent);
/** `count`: how many clicks in a row this one makes. */
const press = async (label: string, count = 1) => {
  // A browser counts clicks in detail: 2 marks the second half of a double click.
  const click = new MouseEvent('click', { bubbles: true, detail: count });
  // Looks through hidden buttons too. Where no label matches exactly, nothing is clicked, so a
  // wrong label shows up only in later expectations.
  [...document.querySelectorAll('button')]
    .find((button) => button.textContent === label)
    ?.dispatchEvent(click);
  await wait(0);
};

beforeEach(() => {
  vi.useFakeTimers();
  // Without this the second import would return the cached module, and the page would not start
  // again.
  vi.resetModules();
  // Resetting also drops the mocked answers, so the defaults below have to be set after it.
  vi.resetAllMocks();
  vi.stubGlobal('tarnwick', bridge);
  bridge.startDeviceLink.mockResolvedValue({ ok: true, code: 'ABCD2345' });
  bridge.pollDeviceLink.mockResolvedValue({ status: 'pending' });
});
afterEach(() => vi.useRealTimers());

it('shows a code for as long as the phone may still approve it', async () => {
  await open('');
  await wait(25_000);
  // The first poll comes 2.5 seconds after the code, so 25 seconds hold exactly ten.
  expect(bridge.pollDeviceLink.mock.calls).toEqual(Array(10).fill(['ABCD2345']));
  expect([text('code'), text('hint'), buttons()]).toEqual(['ABCD-2345', '', []]);
  bridge.pollDeviceLink.mockResolvedValue({ status: 'linked', userId: 'kim' });
  await wait(2500);
  expect([text('code'), text('hint')]).toEqual(['Linked', 'Synced with your account']);
  await wait(10_000);
  // The eleventh poll brought the link. Four more would have fallen into the last ten seconds if
  // the timer still ran.
  expect(bridge.pollDeviceLink).toHaveBeenCalledTimes(11);
});

it('recovers by itself when the connection comes back', async () => {
  const late = { ok: false, error: "Couldn't reach the server." };
  // The failure arrives after five seconds, well past the 1.5 seconds after which the page says
  // that it is waiting.
  bridge.startDeviceLink.mockReturnValue(new Promise((done) => setTimeout(done, 5000, late)));
  await open('');
  await wait(2000);
  expect([text('hint'), buttons()]).toEqual(['Waiting for Brovik to answer…', []]);
  await wait(3000);
  expect([text('hint'), buttons()]).toEqual(["Couldn't reach the server.", ['Try again']]);
  bridge.startDeviceLink.mockResolvedValue({ ok: true, code: 'ABCD2345' });
  // No click here: the page asks again by itself 2.5 seconds after the failure.
  await wait(2500);
  expect([text('code'), text('hint'), buttons()]).toEqual(['ABCD-2345', '', []]);

  bridge.pollDeviceLink.mockResolvedValue({ status: 'error', error: "Brovik didn't answer in time." });
  await wait(2500);
  expect([text('code'), text('hint'), buttons()]).toEqual([
    'ABCD-2345',
    "Brovik didn't answer in time.",
    ['Try again'],
  ]);
  bridge.pollDeviceLink.mockResolvedValue({ status: 'pending' });
  await wait(2500);
  expect([text('code'), text('hint'), buttons()]).toEqual(['ABCD-2345', '', []]);
  // One request failed and one brought the code. The failed poll kept that code and did not ask
  // for another.
  expect(bridge.startDeviceLink).toHaveBeenCalledTimes(2);
});

// An expired code is replaced by dots, while a failed poll leaves it standing, as it may still be
// approved. The error row has no text of its own, so the page's fallback shows.
it.each([
  [{ status: 'expired' }, 'That code expired.', 'Get a new code', '····-····'],
  [{ status: 'error' }, 'Connection error. Try again.', 'Try again', 'ABCD-2345'],
])('after the poll %j says why, and starts anew at a click', async (answer, hint, button, code) => {
  await open('');
  bridge.pollDeviceLink.mockResolvedValue(answer);
  await wait(2500);
  expect([text('hint'), buttons(), text('code')]).toEqual([hint, [button], code]);
  bridge.startDeviceLink.mockResolvedValue({ ok: true, code: 'KXPM72QD' });
  await press(button);
  expect([text('hint'), buttons(), text('code')]).toEqual(['', [], 'KXPM-72QD']);
});

it('unlinks at a second click within four seconds, not at a double click', async () => {
  await open('a.b.c');
  expect(text('hint')).toBe('Synced with your account');
  expect(buttons()).toEqual(['Re-link this computer', 'Unlink this computer']);
  await press('Unlink this computer');
  // After four seconds the button is back at rest. If it were still armed, the next press would
  // not find its first label.
  await wait(4000);
  await press('Unlink this computer');
  // This is the second half of a double click, so the button stays armed and the single click
  // further down can act.
  await press('Click again to unlink', 2);
  expect(bridge.unlinkComputer).not.toHaveBeenCalled();

  bridge.unlinkComputer.mockResolvedValue({ ok: false, error: 'End this lock first, then unlink.' });
  await press('Click again to unlink');
  expect([text('hint'), text('code')]).toEqual(['End this lock first, then unlink.', 'Linked']);
  // The refusal goes once a result says outright that the computer is not locking.
  push({ state: { shouldLock: false } });
  expect(text('hint')).toBe('Synced with your account');

  bridge.unlinkComputer.mockResolvedValue({ ok: true });
  // After unlinking, the page reads the token again, and only an empty one leads it back to a new
  // code.
  bridge.getConfig.mockResolvedValue({ token: '' });
  await press('Unlink this computer');
  await press('Click again to unlink');
  expect(text('code')).toBe('ABCD-2345');
});

it('stays linked when it may not be linked anew during a lock, and says why', async () => {
  await open('a.b.c');
  const error = 'End this lock first, then link again.';
  // The locked flag sends the page back to its linked view. A failure without it would stay in the
  // linking view and be tried again.
  bridge.startDeviceLink.mockResolvedValue({ ok: false, error, locked: true });
  await press('Re-link this computer');
  expect([text('title'), text('code'), text('hint')]).toEqual(['This computer', 'Linked', error]);
  expect(buttons()).toEqual(['Re-link this computer', 'Unlink this computer']);
  push({ state: { shouldLock: false } });
  expect(text('hint')).toBe('Synced with your account');
});

it('says whether the computer is still linked and synced, and recovers by itself', async () => {
  await open('a.b.c');
  // The page renders a pushed result synchronously, so the texts can be read straight after the
  // push.
  const said = (result: object) => {
    push(result);
    return [document.getElementById('code')?.hidden, text('subtitle'), text('hint')];
  };
  const linked = [false, 'Linked to your Brovik account.'];
  expect(said({ error: 'Offline' })).toEqual([...linked, 'Syncs again once Brovik answers']);
  expect(said({ error: 'Refused', unauthorized: true })).toEqual([
    true,
    'No longer linked to your Brovik account.',
    'No longer synced with your account',
  ]);
  expect(said({ state: {} })).toEqual([...linked, 'Synced with your account']);
  // The account was deleted on the phone.
  bridge.getConfig.mockResolvedValue({ token: '' });
  // A result without a state makes the page read its token, which is now empty.
  push({ state: null, error: 'Not linked yet.' });
  await wait(0);
  expect([text('title'), text('code')]).toEqual(['Link this computer', 'ABCD-2345']);
});

it('waits for the administrator, then shows what came of it', async () => {
  await open('a.b.c', true);
  // Keeps the change under way for a second, so that the button's waiting label can be seen.
  bridge.enableDaemon.mockReturnValue(new Promise((done) => setTimeout(done, 1000)));
  await press('Turn on system-level blocking…');
  expect(buttons()).toContain('Waiting for your admin password…');
  // Set before the change ends, because the page reads the status again as soon as it does.
  bridge.daemonStatus.mockResolvedValue({ supported: true, managed: true });
  await wait(1000);
  expect(text('service-state')).toBe('On');
  expect(buttons()).toContain('Turn off system-level blocking…');
});

it('can turn off a service that is older than the app, without updating it first', async () => {
  await open('a.b.c', true);
  // Managed and out of date at once: the one status here that offers both buttons.
  const old = { supported: true, managed: true, needsUpdate: true };
  bridge.daemonStatus.mockResolvedValue(old);
  push({});
  await wait(0);
  const [update, off] = ['Update system-level blocking…', 'Turn off system-level blocking…'];
  expect(buttons().slice(-2)).toEqual([update, off]);
  // The status read after the update no longer asks for one, so only the button for turning it off
  // remains.
  bridge.daemonStatus.mockResolvedValue({ ...old, needsUpdate: undefined });
  await press(update);
  expect(bridge.enableDaemon).toHaveBeenCalledOnce();
  expect(buttons()).not.toContain(update);
  await press(off);
  expect(bridge.disableDaemon).toHaveBeenCalledOnce();
});

it('sees when system-level blocking is turned on elsewhere', async () => {
  await open('a.b.c', true);
  bridge.daemonStatus.mockResolvedValue({ supported: true, managed: true });
  // Even an empty result makes a linked page read the service's status again.
  push({});
  await wait(0);
  expect(text('service-state')).toBe('On');
});
