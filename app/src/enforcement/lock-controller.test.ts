/*
 * Runs LockController against a stub backend and a fake hosts file, and checks which prompts the
 * user would see, what the file then holds and what obstacle() says about it. A test sets the
 * backend's answer and calls tick() itself, so polls come in a known order and no timer runs
 * outside the polling test. The fake file, the results, the config and the controller are made
 * anew before each test; the backend and the folder with the lock file are shared by them all.
 * Tests about overlapping polls hold a prompt or a response open and let it go later.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import type { ServerResponse } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { lockAnswer, startStubBackend } from '../../test/stub-backend';
import type { LockPollResult } from '../lock/lock-result';
import { DEFAULTS } from '../store';
import { killApps } from './blocker-apps';
import { LockController } from './lock-controller';

// Vitest hoists this above the imports, so the controller gets the mock too and no real app is
// closed by a test run.
vi.mock('./blocker-apps');

let backend: Awaited<ReturnType<typeof startStubBackend>>;
const folder = mkdtempSync(join(tmpdir(), 'brovik-lock-'));
const lockFile = join(folder, 'last-lock.json');
beforeAll(async () => {
  backend = await startStubBackend();
});
afterAll(() => {
  backend.close();
  rmSync(folder, { recursive: true });
});

/** A hosts file behind a prompt that the test answers. */
function promptedHosts() {
  // Sorted as in the controller's own key, so that a list in another order counts as the same
  // block.
  const textOf = (sites: readonly string[]) => [...sites].sort().join();
  const hosts = {
    prompts: [] as string[],
    block: '',
    approve: true,
    /** On the disk. */
    room: true,
    open: null as Promise<void> | null,
    /** What the prompt is for that stands open. */
    wanted: '' as string | null,
    canAsk: () => hosts.room,
    // The prompt is recorded before the wait and the block is written after it, from `wanted` and
    // not from `sites`. A revise() during the wait therefore changes what the user's approval
    // brings about: asked for a.test and revised to b.test, it writes b.test. After revise(null)
    // an approval leaves the block as it was. Without room nothing is recorded, since no prompt
    // was shown.
    async apply(sites: readonly string[]) {
      if (!hosts.room) return false;
      hosts.prompts.push(textOf(sites));
      hosts.revise(sites);
      await hosts.open;
      if (hosts.approve) hosts.block = hosts.wanted ?? hosts.block;
      return hosts.approve;
    },
    revise(sites: readonly string[] | null) {
      hosts.wanted = sites && textOf(sites);
    },
    // With `orMore` a longer block will do: 'a.test,b.test' holds a.test. It looks for each site
    // as a part of the text, so test sites must not be contained in one another.
    holds: (sites: readonly string[], orMore = false) =>
      hosts.block === textOf(sites) || (orMore && sites.every((site) => hosts.block.includes(site))),
    holdsOthers: () => false,
  };
  return hosts;
}
/** A prompt that stands open until the user answers it. */
function standing() {
  let answer = () => {};
  // The executor runs at once, so `answer` is already the resolver when standing() returns. Once
  // answered, the promise stays in `open` resolved, and later prompts no longer wait.
  hosts.open = new Promise((resolve) => {
    answer = resolve;
  });
  return () => answer();
}

let hosts: ReturnType<typeof promptedHosts>;
let results: LockPollResult[];
let cfg: typeof DEFAULTS;
let controller: LockController;
const locked = (...blockedSites: string[]) => lockAnswer(true, { blockedSites, macApps: ['Slack'] });
/**
 * The promise also waits for a prompt that this poll opens. While one stands open, a test must
 * keep the promise and await it after the answer, or it hangs.
 */
const poll = (answer: object, status?: number) => {
  backend.json(answer, status);
  return controller.tick();
};

beforeEach(() => {
  hosts = promptedHosts();
  results = [];
  cfg = { ...DEFAULTS, apiUrl: backend.url, token: 'a.b.c' };
  // The config is passed as a function, so a test can swap `cfg` and the next poll sees it.
  controller = new LockController(
    () => cfg,
    (result) => results.push(result),
    hosts,
    lockFile,
  );
  // The mock is shared by the whole file; without this, calls from earlier tests would be counted.
  vi.mocked(killApps).mockClear();
});
// Stopping comes first, while clearInterval is still the fake one that belongs to the polling
// test's timer.
afterEach(() => {
  controller.stop();
  vi.useRealTimers();
});

it('prompts only when the sites change, and closes apps at every poll', async () => {
  // The second list is the first in another order, so it brings no prompt. Three locked answers
  // polled three times make 9 calls of killApps, and the two open polls bring the results to 11.
  for (const answer of [locked('a.test', 'b.test'), locked('b.test', 'a.test'), locked('c.test')])
    for (let n = 0; n < 3; n++) await poll(answer);
  await poll(lockAnswer(false));
  await poll(lockAnswer(false));
  expect(hosts.prompts).toEqual(['a.test,b.test', 'c.test', '']);
  expect(killApps).toHaveBeenCalledTimes(9);
  expect(results).toHaveLength(11);
});

it('does not ask again after a cancelled prompt, until the next lock', async () => {
  hosts.approve = false;
  await poll(locked('a.test'));
  await poll(locked('a.test'));
  // The end of the lock clears the refusal, but the block was never written, so there is nothing
  // to ask for.
  await poll(lockAnswer(false));
  expect(hosts.prompts).toEqual(['a.test']);
  await poll(locked('a.test'));
  // The second prompt was refused as well, so the file is empty and quitting adds no third one.
  await controller.cleanup();
  expect(hosts.prompts).toEqual(['a.test', 'a.test']);
});

it.each([
  ['the config', { enabled: false }, locked('a.test')],
  [
    'the account',
    {},
    { ...locked('a.test'), settings: { ...locked('a.test').settings, syncDesktop: false } },
  ],
])('does not lock while %s says no', async (_, fields, answer) => {
  Object.assign(cfg, fields);
  await poll(answer);
  expect(hosts.prompts).toEqual([]);
  expect(killApps).not.toHaveBeenCalled();
});

it.each([
  ['the session is refused', 'a.b.c', { unauthorized: true }],
  ['the computer was unlinked', '', { error: expect.stringContaining('Not linked') }],
])('keeps the block through a failure and lifts it, once, when %s', async (_, token, result) => {
  await poll(locked('a.test'));
  // A server error is no answer about the lock, so the block has to stay. Being refused or
  // unlinked is one, and lifts it.
  await poll({}, 500);
  expect(hosts.block).toBe('a.test');
  cfg = { ...cfg, token };
  await poll({}, 401);
  await poll({}, 401);
  expect(hosts.prompts).toEqual(['a.test', '']);
  expect(results.at(-1)).toMatchObject(result);
});

it('opens no second prompt, and no prompt for an answer that was overtaken', async () => {
  const answer = standing();
  const first = poll(locked('a.test'));
  await expect.poll(() => hosts.prompts).toEqual(['a.test']);
  // The second poll finds a change under way. It only revises what the open prompt will write, and
  // returns without waiting for it.
  await poll(locked('b.test'));
  expect(hosts.prompts).toEqual(['a.test']);
  expect(killApps).toHaveBeenCalledTimes(2);
  answer();
  await first;
  expect(hosts.block).toBe('b.test');

  // The late poll is the third and the one that overtakes it the fourth. When the third gets its
  // answer, 3 is less than the last decided 4, so it is dropped before it reaches `results`.
  const held: ServerResponse[] = [];
  backend.answer = (_, response) => void held.push(response);
  const late = controller.tick();
  await expect.poll(() => held).toHaveLength(1);
  await poll(lockAnswer(false));
  held[0]?.end(JSON.stringify(locked('a.test')));
  await late;
  expect(hosts.prompts).toEqual(['a.test', '']);
  expect(results.at(-1)?.state?.shouldLock).toBe(false);
});

it('removes the block before the app quits, also one left by a crash; without one it asks nothing', async () => {
  await poll(lockAnswer(false));
  await controller.cleanup();
  expect(hosts.prompts).toEqual([]);

  // This controller never asked for the block: cleanup() goes by what the file holds, not by what
  // it remembers.
  hosts.block = 'left by a crash';
  await controller.cleanup();
  expect(hosts.block).toBe('');
});

it('removes a block that a shutdown left behind once the lock reads as ended, and asks for it only once', async () => {
  hosts.block = 'a.test';
  hosts.approve = false;
  // A failed first poll says nothing about the lock, so the block that was found stays without a
  // prompt.
  await poll({}, 500);
  expect(hosts.prompts).toEqual([]);
  await poll(lockAnswer(false));
  await poll(lockAnswer(false));
  expect(hosts.prompts).toEqual(['']);
});

it.each([
  ['lifts a block that another program brings back after the lock', false, ['a.test', '', '']],
  ['blocks again when another program has taken the block away', true, ['a.test', 'a.test']],
])('%s, and asks for it only once', async (_, isLocked, prompts) => {
  await poll(locked('a.test'));
  if (!isLocked) await poll(lockAnswer(false));
  // Changes the file behind the controller's back. The wanted sites are the same as before, so
  // only the look at the file itself can reveal it.
  hosts.block = isLocked ? '' : 'a.test';
  hosts.approve = false;
  for (let n = 0; n < 3; n++) await poll(isLocked ? locked('a.test') : lockAnswer(false));
  expect(hosts.prompts).toEqual(prompts);
});

it.each([
  ['takes a block away', true],
  ['brings one back', false],
])('notices that another program %s in the moment after the change', async (_, isLocked) => {
  const answer = isLocked ? locked('a.test') : lockAnswer(false);
  const wanted = isLocked ? 'a.test' : '';
  if (!isLocked) await poll(locked('a.test'));
  const { apply } = hosts;
  // The change is reported as allowed although the file no longer shows it. That must not count as
  // a refusal, or the next poll would not try again.
  hosts.apply = async (sites) => {
    await apply(sites);
    hosts.block = isLocked ? '' : 'a.test';
    return true;
  };
  await poll(answer);
  expect(hosts.block).not.toBe(wanted);
  hosts.apply = apply;
  await poll(answer);
  expect(hosts.block).toBe(wanted);
});

it('says why sites are open or closed against the lock, and asks again when it is told to', async () => {
  await poll(lockAnswer(false));
  expect(controller.obstacle([])).toBeUndefined();
  expect(controller.obstacle(['a.test'])?.why).toMatch(/^The sites are open until you allow/);
  hosts.approve = false;
  await poll(locked('a.test'));
  expect(controller.obstacle(['a.test'])?.why).toMatch(/^The sites are open: Brovik was not allowed/);
  hosts.approve = true;
  controller.askAgain();
  await poll(locked('a.test'));
  expect(controller.obstacle(['a.test'])).toBeUndefined();
  // The file holds a.test but not b.test, hence "Some sites"; with an empty block it would say
  // "The sites".
  expect(controller.obstacle(['b.test'])?.why).toMatch(/^Some sites are open until you allow/);
  await poll(locked('a.test', 'b.test'));
  // Both sites are closed now. More than what was asked about is no obstacle.
  expect(controller.obstacle(['a.test'])).toBeUndefined();
  hosts.approve = false;
  await poll(lockAnswer(false));
  expect(controller.obstacle([])?.why).toMatch(/^The sites are still closed: /);
});

it('says on a full disk that the file can not be changed, and goes on once there is room', async () => {
  hosts.room = false;
  // The failed tries leave no refusal behind, so the poll after room is made asks by itself,
  // without askAgain().
  for (const answer of [locked('a.test'), lockAnswer(false), locked('a.test')]) await poll(answer);
  expect(controller.obstacle(['a.test'])).toEqual({ why: expect.stringMatching(/open: the hosts file/) });
  hosts.room = true;
  await poll(locked('a.test'));
  expect([hosts.block, hosts.prompts]).toEqual(['a.test', ['a.test']]);

  // It fills up while the prompt for the end stands open.
  hosts.approve = false;
  const answer = standing();
  const end = poll(lockAnswer(false));
  await expect.poll(() => hosts.prompts).toHaveLength(2);
  // The prompt is declined and the disk is full as well. The full disk wins: the change counts as
  // stuck, not refused, and so the next poll tries again.
  hosts.room = false;
  answer();
  await end;
  expect(controller.obstacle([])?.why).toMatch(/closed: the hosts file/);
  Object.assign(hosts, { room: true, approve: true });
  await poll(lockAnswer(false));
  expect(hosts.block).toBe('');
});

it('tells with its first result that the change is still to be allowed', async () => {
  const said: unknown[] = [];
  // Runs inside onUpdate, which the controller calls before it touches the hosts file.
  const tell = () => said.push(controller.obstacle(['a.test'])?.why);
  controller = new LockController(() => cfg, tell, hosts, lockFile);
  await poll(locked('a.test'));
  expect(said).toEqual([expect.stringMatching(/until you allow/)]);
});

it('says what the file holds while a prompt stands open, and asks for no change that the lock outlived', async () => {
  const answer = standing();
  const first = poll(locked('a.test'));
  await expect.poll(() => hosts.prompts).toEqual(['a.test']);
  // The lock ends before the prompt is answered. The approval then writes an empty block, which
  // the file already had, and no second prompt follows.
  await poll(lockAnswer(false));
  expect(controller.obstacle([])).toBeUndefined();
  answer();
  await first;
  expect([hosts.block, hosts.prompts]).toEqual(['', ['a.test']]);

  await poll(locked('a.test'));
  const answerLater = standing();
  const end = poll(lockAnswer(false));
  await expect.poll(() => hosts.prompts).toHaveLength(3);
  // The other way round: the lock returns while the prompt to lift it is open, so the approval
  // keeps a.test.
  await poll(locked('a.test'));
  expect(controller.obstacle(['a.test'])).toBeUndefined();
  answerLater();
  await end;
  expect([hosts.block, hosts.prompts.length]).toEqual(['a.test', 3]);
});

it('goes on following the account while it waits to quit, and asks only once', async () => {
  await poll(locked('a.test'));
  const answer = standing();
  const quit = controller.cleanup();
  const before = results.length;
  // While leaving, a poll still reports its result but no longer decides about the hosts file, so
  // it can't revise or repeat the last prompt.
  await poll(lockAnswer(false));
  expect(results.length).toBe(before + 1);
  expect(controller.obstacle([])?.why).toMatch(/still closed until you allow/);
  answer();
  await quit;
  expect([hosts.block, hosts.prompts]).toEqual(['', ['a.test', '']]);
});

it('changes nothing any more once it was stopped', async () => {
  backend.answer = (_, response) => {
    // Stops while the request is under way: the result is still handed over, but the lock in it is
    // not acted on.
    controller.stop();
    response.end(JSON.stringify(locked('a.test')));
  };
  await controller.tick();
  expect(results).toHaveLength(1);
  expect(hosts.prompts).toEqual([]);
});

it('drops an answer for an account that the computer has left meanwhile', async () => {
  backend.answer = (_, response) => {
    // A new object, not a changed one: the poll holds on to the old config and compares tokens.
    // Changing that object would change both sides, and the answer would pass.
    cfg = { ...cfg, token: '' };
    response.end(JSON.stringify(locked('a.test')));
  };
  await controller.tick();
  expect([results, hosts.prompts]).toEqual([[], []]);
});

// Less than a second becomes 1 s. The upper bound of 2,000,000 s is 2,000,000,000 ms, which still
// fits the 2,147,483,647 ms that a Node timer can take.
it.each([
  [0, 1],
  [0.5, 1],
  [3, 3],
  [1e9, 2_000_000],
])('polls at once and then, with pollSeconds %d, every %d s', async (pollSeconds, seconds) => {
  // Only the interval is faked; setImmediate stays real, so that pollsAfter() can let a poll
  // finish.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  Object.assign(cfg, { pollSeconds, token: '' });
  controller.start();
  // Each start polls at once, which makes 2 results. The second must replace the first one's
  // timer, or the last step would bring 4 instead of 3.
  controller.start();
  const pollsAfter = async (ms: number) => {
    vi.advanceTimersByTime(ms);
    await new Promise(setImmediate);
    return results.length;
  };
  expect(await pollsAfter(seconds * 1000 - 1)).toBe(2);
  expect(await pollsAfter(1)).toBe(3);
});
