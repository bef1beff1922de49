/*
 * Simulates a computer shared by several users inside one process. Computer keeps the hosts file
 * and the service's config and status as real files; User runs a companion whose elevated commands
 * wait as prompts until `answer` carries them out or refuses. Program marks the asynchronous work
 * of an app or service, so that a kill can silence its callbacks while the rest goes on. The
 * accounts are shared by the whole module and cleared by each new Computer, so create the computer
 * before its users.
 */
import { AsyncLocalStorage } from 'node:async_hooks';
import { spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { createService } from '../daemon/service';
import { takeBack } from '../daemon/take-back';
import { tasks } from '../daemon/tasks';
import { type Companion, createCompanion } from '../src/companion';
import { createHostsWriter } from '../src/enforcement/blocker-hosts';
import { blockOwner } from '../src/enforcement/blocker-hosts-core';
import type { DaemonManager } from '../src/enforcement/daemon-manager';
import { setupEnforcement } from '../src/enforcement/enforcement';
import type { LockPollResult } from '../src/lock/lock-result';
import { setupPairing } from '../src/pairing/pairing';
import type { ElevatedResult, Shell } from '../src/shell/shell';
import { DEFAULTS, type DesktopConfig } from '../src/store';
import { setupAutoUpdate } from '../src/updates';
import { lockAnswer } from './stub-backend';

/**
 * One computer with several users: the real enforcement, system service and administrator's script, on a hosts file
 * of its own. Who uses this mocks the timers, through `Program.hears`.
 */
export const LINES = '127.0.0.1 localhost\n10.0.0.5 nas\n';

/** A program that runs here. Once it was killed it hears of nothing any more. */
export class Program {
  /**
   * The store follows promises and awaits, so code deep inside an app or service still finds the
   * program it belongs to.
   */
  static readonly #current = new AsyncLocalStorage<Program>();
  killed = false;

  run<T>(work: () => T): T {
    return Program.#current.run(this, work);
  }

  /** A callback of the program that runs now. */
  static hears<Args extends unknown[]>(callback: (...args: Args) => unknown) {
    // Looked up when the callback is registered, not when it fires. Running it inside the program
    // again makes whatever it registers in turn belong there too.
    const program = Program.#current.getStore();
    return (...args: Args) => {
      if (!program) callback(...args);
      else if (!program.killed) program.run(() => callback(...args));
    };
  }
}

/** What the backend knows. */
const accounts = { locked: new Set<string>(), sessions: new Map<string, string>() };

/** Stands in for the request, and answers at once. */
export async function fetchLockState({ token }: DesktopConfig): Promise<LockPollResult> {
  // No token, a token the backend does not know, and a known one are three different answers. Only
  // the second is `unauthorized`.
  if (!token) return { error: 'Not linked' };
  const name = accounts.sessions.get(token);
  if (!name) return { error: 'Session expired', unauthorized: true };
  return lockAnswer(accounts.locked.has(name), { blockedSites: [`${name}.test`] });
}

const recordIn = (path: string) => (existsSync(path) ? JSON.parse(readFileSync(path, 'utf8')) : null);

/**
 * An owner means that a service is installed, not that it runs: after killService the owner stays
 * while serviceRuns turns false.
 */
export class Computer {
  readonly hosts: string;
  readonly #config: string;
  readonly #status: string;
  readonly #successor: string;
  /** Whose system service is installed. */
  owner: User | null = null;
  #service = new Program();
  #shutdown = () => {};

  constructor(readonly folder: string) {
    this.hosts = join(folder, 'hosts');
    this.#config = join(folder, 'daemon-config.json');
    this.#status = join(folder, 'daemon-status.json');
    this.#successor = join(folder, 'newer-service');
    writeFileSync(this.hosts, LINES);
    for (const known of Object.values(accounts)) known.clear();
  }

  get serviceRuns() {
    return this.owner !== null && !this.#service.killed;
  }
  /** The user whom the service follows was removed from the computer. */
  get isAbandoned() {
    return this.owner !== null && !existsSync(this.owner.userData);
  }
  get config(): DesktopConfig | null {
    return recordIn(this.#config);
  }
  set config(config) {
    writeFileSync(this.#config, JSON.stringify(config));
  }
  get status() {
    return recordIn(this.#status);
  }

  /**
   * A killed program stays killed, so every start needs a new one. Creation and loop both happen
   * inside it, which ties their callbacks to this service.
   */
  startService(owner: User) {
    this.owner = owner;
    this.#service = new Program();
    this.#service.run(() => {
      const service = createService({
        config: this.#config,
        hosts: this.hosts,
        script: this.hosts,
        app: owner.program,
        user: blockOwner(owner.userData),
        successor: this.#successor,
        end: () => {},
        remove: () => this.removeService(),
      });
      this.#shutdown = () => void service.shutdown();
      void service.loop();
    });
  }
  /** Also in place of an older one. */
  installService(owner: User, config: DesktopConfig) {
    // The marker exists just while the older service is shut down, and is gone before the new one
    // starts. The config is written in between, ahead of the start.
    writeFileSync(this.#successor, '');
    this.removeService();
    rmSync(this.#successor);
    this.config = config;
    this.startService(owner);
  }
  killService() {
    // spawnSync returns after its process has ended, so the status is left with the pid of a
    // process that is gone. The other fields stay as the service last wrote them.
    this.#service.killed = true;
    // The system has ended the process that wrote it.
    writeFileSync(this.#status, JSON.stringify({ ...this.status, pid: spawnSync('true').pid }));
  }
  removeService() {
    // A service that was killed gets no chance to shut down. For a running one the shutdown begins
    // before the program is marked as killed.
    if (this.serviceRuns) this.#shutdown();
    this.#service.killed = true;
    this.owner = null;
  }
}

/**
 * `run` does the administrator's work, and `answer` settles the promise that the asking app waits
 * for.
 */
interface Prompt {
  run: () => void;
  answer: (result: ElevatedResult) => void;
}

/** With an account, a Brovik, and the administrator prompts that nobody has answered yet. */
export class User {
  app: Companion | null = null;
  actions: (ReturnType<typeof setupPairing> & ReturnType<typeof setupEnforcement>) | null = null;
  readonly prompts: Prompt[] = [];
  readonly userData: string;
  /** The installed app. */
  readonly program: string;
  readonly #config: string;
  #runs = new Program();
  #links = 0;
  /** Nobody is there to answer a prompt. */
  away = false;
  /** A newer Brovik has been downloaded. */
  hearOfUpdate = () => {};
  /** Their app has asked for a password to install it. */
  askedByUpdate = false;

  constructor(
    readonly name: string,
    readonly computer: Computer,
  ) {
    this.userData = join(computer.folder, name);
    this.program = join(computer.folder, `Brovik of ${name}`);
    this.#config = join(this.userData, 'config.json');
    this.link();
  }

  get ownsService() {
    return this.computer.owner === this;
  }
  /** Whoever enforces for this user has a session that the backend knows. */
  get linked() {
    // With the service installed for this user, its copy of the config counts. If the file is
    // missing, the token is undefined and no session matches.
    const config = this.ownsService ? this.computer.config : recordIn(this.#config);
    return accounts.sessions.has(config?.token);
  }
  get locked() {
    return accounts.locked.has(this.name);
  }
  set locked(locked) {
    if (locked) accounts.locked.add(this.name);
    else accounts.locked.delete(this.name);
  }
  /** The user's sites are. */
  get closed() {
    return readFileSync(this.computer.hosts, 'utf8').includes(`127.0.0.1 ${this.name}.test\n`);
  }

  link() {
    mkdirSync(this.userData, { recursive: true });
    // Counting up gives every link its own token, such as ann.1.c and then ann.2.c. Linking again
    // leaves the earlier session valid.
    const token = `${this.name}.${++this.#links}.c`;
    accounts.sessions.set(token, this.name);
    const account = { token, userId: this.name, apiUrl: 'http://127.0.0.1:9', computerId: 'id' };
    writeFileSync(this.#config, JSON.stringify({ ...DEFAULTS, ...account }));
    this.use(() => this.app?.enforcement.configChanged());
  }
  async unlink() {
    // Read before unlinking, while the store still holds it. The session ends only if the
    // unlinking succeeded.
    const token = this.app?.store.load().token ?? '';
    const outcome = await this.use(() => this.actions?.unlinkComputer());
    if (outcome?.ok) accounts.sessions.delete(token);
    return outcome?.ok;
  }
  /** Another one may have removed this user from the computer. */
  leave() {
    // Prompts still open are dropped without an answer, so their promises never settle.
    this.kill();
    this.prompts.length = 0;
    rmSync(this.userData, { recursive: true, force: true });
  }
  loseData() {
    rmSync(this.#config, { force: true });
  }

  /** Answers the prompt that has stood open for longest, if any does. */
  answer(allowed: boolean) {
    // Oldest first. Work that throws is answered as a failure with its message, a refusal with the
    // permission error. The result tells whether there was a prompt at all.
    const prompt = this.prompts.shift();
    try {
      if (allowed) prompt?.run();
      prompt?.answer(allowed ? { ok: true } : { ok: false, error: 'User did not grant permission.' });
    } catch (error) {
      prompt?.answer({ ok: false, error: String(error) });
    }
    return prompt !== undefined;
  }
  /**
   * A prompt outlives the app that asked: after a kill it can still be approved and does its work,
   * but the wrapped resolve no longer reaches the app.
   */
  readonly #ask = (run: () => void) =>
    new Promise<ElevatedResult>((resolve) => this.prompts.push({ run, answer: Program.hears(resolve) }));

  /** The user clicks somewhere in the app. */
  use<T>(work: () => T): T {
    return this.#runs.run(work);
  }

  start() {
    if (this.app) return;
    mkdirSync(this.userData, { recursive: true });
    writeFileSync(this.program, '');
    // Must precede `use`, which runs the work in the current program: the previous one may have
    // been killed, and its callbacks would be dropped.
    this.#runs = new Program();
    this.use(() => {
      this.app = createCompanion(this.#shell());
      this.actions = { ...setupPairing(this.app), ...setupEnforcement(this.app, this.#daemon()) };
      this.app.enforcement.setupMode();
      setupAutoUpdate(this.app);
    });
  }
  kill() {
    this.#runs.killed = true;
    this.app = this.actions = null;
  }
  /** Resolves once the app has ended. */
  async quit() {
    // Remembered because `start` may have put a new app in place while this one was stopping.
    // Without the comparison below, the late end of the old app would kill the new one.
    const { app } = this;
    await this.use(() => app?.enforcement.stop());
    if (this.app === app) this.kill();
  }
  uninstall() {
    this.kill();
    rmSync(this.program, { force: true });
    // The app's own program has just been killed, so taking back runs in a fresh one, where the
    // answers to its prompts still arrive.
    new Program().run(() => {
      const service = this.#daemon();
      const hosts = createHostsWriter(this.#shell(), { inheritsService: () => !service.isInstalled() });
      void takeBack(service, hosts);
    });
  }

  #shell() {
    return {
      packaged: false,
      userData: this.userData,
      openFiles: '',
      scriptRunner: { executable: this.program, variable: '', version: '' },
      notify: () => {},
      idleSeconds: () => (this.away ? 3600 : 0),
      updater: {
        onDownloaded: (listener) => {
          this.hearOfUpdate = () => this.use(() => listener('2'));
        },
        onError: () => {},
        check: async () => {},
        install: () => {
          // Counted before quitting: a prompt that `quit` adds right away shows that the update
          // cost a password. Once noted, that stays true.
          const { length } = this.prompts;
          void this.quit();
          this.askedByUpdate ||= this.prompts.length > length;
          this.kill();
          this.start();
        },
      },
      runElevated: (command) => {
        // Takes the quoted words of the command and skips the first two. From 'app' 'script'
        // 'block' 'x' 'y' the task is block, with x and y as its arguments. It runs when the
        // prompt is approved, not when it is asked.
        const [, , task, ...args] = [...command.matchAll(/'([^']*)'/g)].map(([, word]) => word ?? '');
        return this.#ask(() => tasks[task as 'block'](...(args as [string, string, string])));
      },
    } satisfies Partial<Shell> as unknown as Shell;
  }

  #daemon(): DaemonManager {
    const { computer } = this;
    return {
      isSupported: () => true,
      isInstalled: () => computer.owner !== null,
      isOurs: () => this.ownsService,
      isAbandoned: () => computer.isAbandoned,
      closesApps: () => false,
      needsUpdate: () => false,
      install: (config) =>
        this.#ask(() => {
          // Checked at approval, since another user may have installed the service while this
          // prompt stood open.
          if (computer.owner && !this.ownsService) throw new Error('It is on for another user.');
          computer.installService(this, config);
        }),
      uninstall: () => {
        // The owner at the time of asking. If a different one has taken over by the approval,
        // nothing is removed; if the service is gone by then, the cleaning up still happens.
        const { owner } = computer;
        return this.#ask(() => {
          if (computer.owner && computer.owner !== owner) throw new Error('It is on for another user.');
          // Has to be worked out before removeService, which clears the owner and would make
          // ownsService false.
          const user = this.ownsService ? blockOwner(this.userData) : undefined;
          computer.removeService();
          tasks['clean-up'](computer.hosts, user);
        });
      },
      writeConfig(config) {
        computer.config = config;
        return true;
      },
      readConfig: () => (this.ownsService ? computer.config : null),
      readStatus: () => computer.status,
    };
  }
}
