import { spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import fc from 'fast-check';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { createService } from '../../daemon/service';
import { takeBack } from '../../daemon/take-back';
import { tasks } from '../../daemon/tasks';
import { lockAnswer } from '../../test/stub-backend';
import { type Companion, createCompanion } from '../companion';
import { setupPairing } from '../pairing/pairing';
import type { ElevatedResult, Shell } from '../shell/shell';
import { DEFAULTS, type DesktopConfig } from '../store';
import { blockOwner, createHostsWriter } from './blocker-hosts';
import type { DaemonManager } from './daemon-manager';
import { setupEnforcement } from './enforcement';

/** Other stories, and more of them: BROVIK_RUNS=2000 npx vitest run two-users */
const RUNS = Number(process.env.BROVIK_RUNS);
const HOURS = 4 * 3_600_000;
const LINES = '127.0.0.1 localhost\n10.0.0.5 nas\n';
/** The session of a program that was killed: it hears nothing any more, and does nothing. */
const KILLED = 'killed';
const DEAD_PID = spawnSync('true').pid;

const world = vi.hoisted(() => ({
  sessions: new Map<string, string>(),
  locked: new Set<string>(),
  hosts: '',
}));
vi.mock('../settings', async (original) => {
  const { settings } = await original<typeof import('../settings')>();
  return { settings: Object.create(settings, { hostsFile: { get: () => world.hosts } }) };
});
vi.mock('./lock-poll', async (original) => ({
  ...(await original<typeof import('./lock-poll')>()),
  async fetchLockState({ token }: DesktopConfig) {
    if (token === KILLED) return new Promise(() => {});
    if (!token) return { error: 'Not linked' };
    const name = world.sessions.get(token);
    if (!name) return { error: 'Session expired', unauthorized: true };
    return lockAnswer(world.locked.has(name), { blockedSites: [`${name}.test`] });
  },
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
});
afterAll(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
  rmSync(folder, { recursive: true });
});

interface Prompt {
  allow: () => void;
  answer: (result: ElevatedResult) => void;
}

/** A computer's system service, with the real enforcement behind it. */
class System {
  owner: User | null = null;
  runs = false;
  #place = '';
  #starts = 0;

  constructor(
    readonly folder: string,
    readonly hosts: string,
  ) {}

  path = (name: string) => join(this.#place, name);
  read = (name: string) => {
    const path = this.path(`daemon-${name}.json`);
    return existsSync(path) ? JSON.parse(readFileSync(path, 'utf8')) : null;
  };
  write = (config: object) => writeFileSync(this.path('daemon-config.json'), JSON.stringify(config));

  start(owner: User, config = this.read('config')) {
    this.#place = join(this.folder, `service ${++this.#starts}`);
    mkdirSync(this.#place);
    this.write(config);
    Object.assign(this, { owner, runs: true });
    const service = createService({
      config: this.path('daemon-config.json'),
      hosts: this.hosts,
      script: this.hosts,
      app: owner.program,
      user: blockOwner(owner.userData),
      end: () => {},
      remove: () => Object.assign(this, { owner: null, runs: false }),
    });
    this.shutdown = () => void service.shutdown();
    void service.loop();
  }
  shutdown = () => {};

  kill() {
    const config = this.read('config');
    const status = this.read('status');
    this.write({ token: KILLED });
    this.#place = join(this.folder, `service ${++this.#starts}`);
    mkdirSync(this.#place);
    this.write(config);
    writeFileSync(this.path('daemon-status.json'), JSON.stringify({ ...status, pid: DEAD_PID }));
    Object.assign(this, { runs: false, shutdown: () => {} });
  }
}

/** With an account, a Brovik, and the administrator prompts that it has opened and nobody has answered. */
class User {
  app: Companion | null = null;
  actions: (ReturnType<typeof setupPairing> & ReturnType<typeof setupEnforcement>) | null = null;
  /** The last change of the hosts file was not allowed. */
  declined = false;
  prompts: Prompt[] = [];
  readonly userData: string;
  readonly program: string;
  #links = 0;

  constructor(
    readonly name: string,
    readonly system: System,
  ) {
    this.userData = join(system.folder, name);
    this.program = join(system.folder, `${name}'s Brovik`);
    mkdirSync(this.userData);
    this.link();
  }

  get config() {
    return join(this.userData, 'config.json');
  }
  link() {
    const token = `${this.name}.${++this.#links}.c`;
    world.sessions.set(token, this.name);
    const account = { token, userId: this.name, apiUrl: 'http://127.0.0.1:9', computerId: 'id' };
    writeFileSync(this.config, JSON.stringify({ ...DEFAULTS, ...account }));
    this.app?.enforcement.configChanged();
  }

  get ownsService() {
    return this.system.owner === this;
  }
  /** Whoever enforces for this user has a session that the backend knows. */
  get linked() {
    const own = existsSync(this.config) ? JSON.parse(readFileSync(this.config, 'utf8')) : null;
    const config = this.ownsService ? this.system.read('config') : own;
    return world.sessions.has(config?.token);
  }
  get locked() {
    return world.locked.has(this.name);
  }
  get closed() {
    return readFileSync(this.system.hosts, 'utf8').includes(`127.0.0.1 ${this.name}.test\n`);
  }

  ask = (allow: () => void) => new Promise<ElevatedResult>((answer) => this.prompts.push({ allow, answer }));

  shell = () =>
    ({
      packaged: false,
      userData: this.userData,
      openFiles: '',
      scriptRunner: { executable: '', variable: '', version: '' },
      notify: () => {},
      runElevated: (command) => {
        const [, , task, ...args] = [...command.matchAll(/'([^']*)'/g)].map(([, word]) => word ?? '');
        return this.ask(() => tasks[task as 'block'](...(args as [string, string, string])));
      },
    }) satisfies Partial<Shell> as unknown as Shell;

  daemon = (app = this.app): DaemonManager => {
    const { system } = this;
    return {
      isSupported: () => this.app === app,
      isInstalled: () => !!system.owner,
      isOurs: () => this.ownsService,
      isAbandoned: () => false,
      needsUpdate: () => false,
      install: (config) =>
        this.ask(() => {
          if (system.owner && !this.ownsService) throw new Error('It is on for another user.');
          system.shutdown();
          system.start(this, config);
        }),
      uninstall: () =>
        this.ask(() => {
          system.shutdown();
          tasks['clean-up'](system.hosts, this.ownsService ? blockOwner(this.userData) : undefined);
          Object.assign(system, { owner: null, runs: false });
        }),
      writeConfig: (config) => {
        if (this.ownsService) system.write(config);
        return true;
      },
      readConfig: () => (this.ownsService ? system.read('config') : null),
      readStatus: () => system.read('status'),
    };
  };

  start() {
    if (this.app) return;
    writeFileSync(this.program, '');
    this.declined = false;
    const app = createCompanion(this.shell());
    const { load } = app.store;
    Object.assign(app.store, { load: () => (this.app === app ? load() : { ...DEFAULTS, token: KILLED }) });
    this.app = app;
    this.actions = { ...setupPairing(app), ...setupEnforcement(app, this.daemon()) };
    app.enforcement.setupMode();
  }

  kill() {
    this.app = this.actions = null;
  }
}

/** What can happen to a user; the computer then has some seconds. */
const events = {
  'starts Brovik': (user: User) => user.start(),
  'locks in, or ends it'(user: User) {
    // Another lock is another question, for a computer that follows it.
    user.declined &&= !user.linked;
    if (!world.locked.delete(user.name)) world.locked.add(user.name);
  },
  'allows what is asked'(user: User) {
    const prompt = user.prompts.shift();
    try {
      prompt?.allow();
      prompt?.answer({ ok: true });
    } catch (error) {
      prompt?.answer({ ok: false, error: String(error) });
    }
  },
  'declines it'(user: User) {
    const prompt = user.prompts.shift();
    if (prompt) user.declined = true;
    prompt?.answer({ ok: false, error: 'User did not grant permission.' });
  },
  'quits Brovik'(user: User) {
    const { app } = user;
    void app?.enforcement.stop().then(() => app === user.app && user.kill());
  },
  'loses it in a crash': (user: User) => user.kill(),
  'gets an update while away'(user: User) {
    if (!user.app || user.app.enforcement.asksAtQuit) return;
    const { length } = user.prompts;
    void user.app.enforcement.stop();
    expect(user.prompts).toHaveLength(length);
    user.kill();
    user.start();
  },
  async 'unlinks the computer'(user: User) {
    if (!user.app || !user.actions) return;
    const { token } = user.app.store.load();
    const isHeld = user.linked && user.locked;
    const { ok } = await user.actions.unlinkComputer();
    expect(ok).toBe(!isHeld);
    if (!ok) return;
    world.sessions.delete(token);
    user.declined = false;
  },
  'links it again': (user: User) => user.linked || user.link(),
  "loses Brovik's data": (user: User) => rmSync(user.config, { force: true }),
  'turns the service on'(user: User) {
    if (!user.system.owner) void user.actions?.enableDaemon();
  },
  'turns it off'(user: User) {
    if (user.ownsService) void user.actions?.disableDaemon();
  },
  'kills it, or the system starts it again'({ system }: User) {
    if (!system.owner) return;
    if (system.runs) system.kill();
    else system.start(system.owner);
  },
  'uninstalls Brovik'(user: User) {
    if (!existsSync(user.program)) return;
    user.kill();
    rmSync(user.program);
    const service = user.daemon();
    const hosts = createHostsWriter(user.shell(), { inheritsService: () => !service.isInstalled() });
    void takeBack(service, hosts);
  },
  'leaves the computer alone': () => seconds(70),
};
type Event = keyof typeof events;

/** Time passes, and whatever is under way ends, but for what waits for the answer to a prompt. */
async function seconds(count: number) {
  for (let second = 0; second < count; second++) {
    vi.advanceTimersByTime(1000);
    for (let turn = 0; turn < 8; turn++) await new Promise(setImmediate);
  }
}

async function live(story: [Event, 0 | 1][]) {
  const system = new System(mkdtempSync(join(folder, 'computer-')), join(folder, 'hosts'));
  world.sessions.clear();
  const users = [new User('ann', system), new User('ben', system)] as const;
  world.hosts = system.hosts;
  world.locked.clear();
  writeFileSync(system.hosts, LINES);
  for (const user of users) user.start();

  for (const [event, who] of story) {
    const [user, other] = who ? [users[1], users[0]] : users;
    // A service whose app was thrown away goes too, in its own time.
    const before = {
      closed: other.closed && other.locked && existsSync(other.program),
      prompts: other.prompts.length,
    };
    // Once a service has been dead for long enough, its user's app steps in.
    const isAlone = !other.ownsService || system.runs;
    await events[event](user);
    await seconds(5);
    if (before.closed) expect(other.closed, `${event}: the other's sites stay closed`).toBe(true);
    if (isAlone)
      expect(other.prompts.length, `${event}: the other is asked for nothing`).toBe(before.prompts);
    for (const { name, prompts, declined, ownsService, app, closed, locked, linked } of users) {
      const isEnforced = ownsService ? system.runs : app;
      if (isEnforced && !prompts.length && !declined)
        expect(closed, `${event}: ${name}'s sites are closed`).toBe(locked && linked);
    }
  }

  world.locked.clear();
  if (system.owner && !system.runs) system.start(system.owner);
  for (const user of users) {
    user.start();
    // "Refresh now" in the tray's menu, for who has declined it.
    user.app?.enforcement.askAgain();
  }
  for (let round = 0; round < 3; round++) {
    await seconds(5);
    for (const user of users) while (user.prompts.length) events['allows what is asked'](user);
  }
  await seconds(5);
  expect(readFileSync(system.hosts, 'utf8')).toBe(LINES);
  vi.clearAllTimers();
  rmSync(system.folder, { recursive: true });
}

it(
  'closes sites for a lock alone, and opens none during it without its user’s word, whatever two users do',
  async () => {
    const often: Event[] = [
      'locks in, or ends it',
      'allows what is asked',
      'allows what is asked',
      'starts Brovik',
    ];
    const event = fc.oneof(fc.constantFrom(...often), fc.constantFrom(...(Object.keys(events) as Event[])));
    const story = fc.array(fc.tuple(event, fc.constantFrom<0 | 1>(0, 1)), { minLength: 10, maxLength: 40 });
    const choice = RUNS ? { numRuns: RUNS } : { numRuns: 40, seed: 36 };
    await fc.assert(fc.asyncProperty(story, live), { ...choice, endOnFailure: true });
  },
  HOURS,
);
