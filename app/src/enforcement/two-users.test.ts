import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import fc from 'fast-check';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { Computer, fetchLockState, LINES, Program, User } from '../../test/shared-computer';
import { blockOwner } from './blocker-hosts-core';

/** Other stories, and more of them: BROVIK_RUNS=2000 npx vitest run two-users */
const RUNS = Number(process.env.BROVIK_RUNS);
const HOURS = 4 * 3_600_000;

const place = vi.hoisted(() => ({ hosts: '', owner: (): string => '' }));
vi.mock('../settings', async (original) => {
  const { settings } = await original<typeof import('../settings')>();
  return { settings: Object.create(settings, { hostsFile: { get: () => place.hosts } }) };
});
vi.mock('./lock-poll', async (original) => ({
  ...(await original<typeof import('./lock-poll')>()),
  fetchLockState: (...[cfg]: Parameters<typeof fetchLockState>) => fetchLockState(cfg),
}));
vi.mock('./daemon-files', async (original) => ({
  ...(await original<typeof import('./daemon-files')>()),
  servesAnother: (user: string) => !['', user].includes(place.owner()),
}));
vi.mock('../files', async (original) => ({
  ...(await original<typeof import('../files')>()),
  /** Removed at once, so that only answers to prompts are waited for. */
  async withStaging<T>(prefix: string, work: (staging: string) => Promise<T>) {
    const staging = mkdtempSync(join(tmpdir(), prefix));
    return work(staging).finally(() => rmSync(staging, { recursive: true, force: true }));
  },
}));

let folder: string;
beforeAll(() => {
  folder = mkdtempSync(join(tmpdir(), 'brovik-users-'));
  vi.stubEnv('TMPDIR', folder);
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval', 'setTimeout', 'clearTimeout'] });
  for (const name of ['setInterval', 'setTimeout'] as const) {
    const start = globalThis[name];
    vi.stubGlobal(name, (work: () => void, ms?: number) => start(Program.hears(work), ms));
  }
});
afterAll(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
  vi.unstubAllEnvs();
  rmSync(folder, { recursive: true });
});

let users: readonly [User, User];
/** Whose sites were open, and whose closed, at some moment of what happens now. */
const seen = { open: new Set<User>(), closed: new Set<User>() };
function look() {
  for (const user of users) seen[user.closed ? 'closed' : 'open'].add(user);
}

/** Time passes, and whatever is under way ends, but for what waits for the answer to a prompt. */
async function seconds(count: number, step = 1) {
  for (let second = 0; second < count; second += step) {
    vi.advanceTimersByTime(step * 1000);
    for (let turn = 0; turn < 8; turn++) {
      await new Promise(setImmediate);
      look();
    }
  }
}

/** They did not allow the last change of the hosts file, and nothing has raised the question anew. */
const declined = new Set<User>();

/** What can happen to a user; the computer then has some seconds. */
const events = {
  'starts Brovik'(user: User) {
    if (!user.app) declined.delete(user);
    user.start();
  },
  'locks in, or ends it'(user: User) {
    user.locked = !user.locked;
    if (user.linked) declined.delete(user);
  },
  'allows what is asked'(user: User) {
    user.answer(true);
    // A service that takes the place of another one has not polled yet.
    look();
  },
  'declines it': (user: User) => user.answer(false) && declined.add(user),
  'quits Brovik': (user: User) => void user.quit(),
  'loses it in a crash': (user: User) => user.kill(),
  async 'gets an update while away'(user: User) {
    if (!user.app) return;
    user.away = true;
    user.hearOfUpdate();
    await seconds(330, 30);
    user.away = false;
  },
  async 'unlinks the computer'(user: User) {
    if (!user.app) return;
    const isHeld = user.linked && user.locked;
    const isUnlinked = await user.unlink();
    expect(isUnlinked).toBe(!isHeld);
    if (isUnlinked) declined.delete(user);
  },
  'links it again'(user: User) {
    // A prompt that installs the service takes along the session of its time; the app hands over the new one after it.
    if (!user.linked && !user.prompts.length) user.link();
  },
  "loses Brovik's data": (user: User) => user.loseData(),
  'is removed from the computer': (user: User) => user.leave(),
  'turns the service on, or updates it'(user: User) {
    if (!user.computer.owner || user.ownsService) void user.use(() => user.actions?.enableDaemon());
  },
  'turns it off'(user: User) {
    if (user.ownsService || user.computer.isAbandoned) void user.use(() => user.actions?.disableDaemon());
  },
  'kills it, or the system starts it again'({ computer }: User) {
    if (computer.serviceRuns) computer.killService();
    else if (computer.owner) computer.startService(computer.owner);
  },
  'uninstalls Brovik'(user: User) {
    if (existsSync(user.program)) user.uninstall();
  },
  'leaves the computer alone': () => seconds(70),
};
type Event = keyof typeof events;

async function live(story: [Event, 0 | 1][]) {
  const computer = new Computer(mkdtempSync(join(folder, 'computer-')));
  place.hosts = computer.hosts;
  place.owner = () => (computer.owner ? blockOwner(computer.owner.userData) : '');
  declined.clear();
  users = [new User('ann', computer), new User('ben', computer)];
  for (const user of users) user.start();

  for (const [event, who] of story) {
    const [user, other] = who ? [users[1], users[0]] : users;
    // Who was removed from the computer doesn't come back: to it a new user is another one.
    if (!existsSync(user.userData)) continue;
    // A service whose app was thrown away goes too, in its own time.
    const isHeld = other.closed && other.locked && existsSync(other.program) && existsSync(other.userData);
    // Once a service has been dead for long enough, its user's app steps in.
    const isSettled = !other.ownsService || computer.serviceRuns;
    const asked = other.prompts.length;
    const before = new Map(users.map((user) => [user, { closed: user.closed, locked: user.locked }]));

    for (const set of Object.values(seen)) set.clear();
    await events[event](user);
    look();
    await seconds(5);

    for (const [user, { closed, locked }] of before) {
      // Nobody has told the prompts of an app that crashed what the lock is now.
      if (!user.app) continue;
      if (closed && locked && user.closed && user.locked)
        expect(seen.open.has(user), `${event}: ${user.name}'s sites open for a moment`).toBe(false);
      if (!closed && !locked && !user.locked)
        expect(seen.closed.has(user), `${event}: ${user.name}'s sites close without a lock`).toBe(false);
    }
    expect(user.askedByUpdate, `${event}: nobody is there to answer`).toBe(false);

    if (isHeld) expect(other.closed, `${event}: the other's sites stay closed`).toBe(true);
    // But for what is left of who is gone.
    // An app whose prompt stands open for long may have another one follow.
    if (isSettled && !asked && existsSync(user.userData))
      expect(other.prompts, `${event}: the other is asked for nothing`).toEqual([]);
    for (const user of users) {
      const isEnforced = user.ownsService ? computer.serviceRuns : user.app;
      if (isEnforced && !user.prompts.length && !declined.has(user))
        expect(user.closed, `${event}: ${user.name}'s sites are closed`).toBe(user.locked && user.linked);
    }
  }

  if (computer.owner && !computer.serviceRuns) computer.startService(computer.owner);
  const here = users.filter(({ userData }) => existsSync(userData));
  for (const user of here) {
    user.locked = false;
    // One that waits to quit does so first.
    while (user.answer(true)) await seconds(1);
    user.start();
    // "Refresh now" in the tray's menu, for who has declined it.
    user.app?.enforcement.askAgain();
  }
  // By then it is known who is gone.
  await seconds(70);
  for (let round = 0; round < 3; round++) {
    for (const user of here) if (computer.isAbandoned) events['turns it off'](user);
    await seconds(5);
    for (const user of here) while (user.answer(true));
  }
  await seconds(5);
  if (here.length) expect(readFileSync(computer.hosts, 'utf8')).toBe(LINES);
  vi.clearAllTimers();
  rmSync(computer.folder, { recursive: true });
}

it(
  'closes sites for a lock alone, and opens none during it without its user’s word, whatever two users do',
  async () => {
    const often: Event[] = [
      'locks in, or ends it',
      'allows what is asked',
      'allows what is asked',
      'starts Brovik',
      'turns the service on, or updates it',
    ];
    const event = fc.oneof(fc.constantFrom(...often), fc.constantFrom(...(Object.keys(events) as Event[])));
    const story = fc.array(fc.tuple(event, fc.constantFrom<0 | 1>(0, 1)), { minLength: 10, maxLength: 40 });
    const choice = RUNS ? { numRuns: RUNS } : { numRuns: 40, seed: 36 };
    await fc.assert(fc.asyncProperty(story, live), { ...choice, endOnFailure: true });
  },
  HOURS,
);
