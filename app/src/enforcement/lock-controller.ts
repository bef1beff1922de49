import type { LockPollResult } from '../lock/lock-result';
import type { DesktopConfig } from '../store';
import { killApps } from './blocker-apps';
import type { HostsWriter } from './blocker-hosts';
import { type Blocking, blockingOf } from './blocking';
import { pollMs } from './lock-poll';
import { createLockReader } from './lock-reader';

/** One text for the same sites in whatever order; empty for none. */
const keyOf = (sites: readonly string[]) => [...sites].sort().join();

/**
 * Enforces the account's lock from inside the app, where no system service is installed. Each change of the
 * hosts file asks the user for a password, so it is changed only when the list of sites has changed.
 */
export class LockController {
  readonly #lock: ReturnType<typeof createLockReader>;
  #timer: NodeJS.Timeout | undefined;
  #stopped = false;
  #polls = 0;
  #lastDecided = 0;
  /** What this user's block is to close, as last decided. */
  #sites: readonly string[] = [];
  /** The user did not allow the change that this takes. */
  #refused = false;
  /** It could not even be asked for: the disk is full, say. Each poll tries again. */
  #stuck = false;
  #change: Promise<void> | null = null;
  /** The app is quitting: its last change is the one that opens everything. */
  #leaving = false;

  constructor(
    private readonly getConfig: () => DesktopConfig,
    private readonly onUpdate: (result: LockPollResult) => void,
    private readonly hosts: HostsWriter,
    /** Keeps the lock while this enforces it. */
    lockFile: string,
  ) {
    this.#lock = createLockReader(lockFile);
  }

  start() {
    clearInterval(this.#timer);
    this.#stopped = false;
    this.#timer = setInterval(() => void this.tick(), pollMs(this.getConfig(), 1));
    void this.tick();
  }

  /** A poll under way still hands over its result, and changes nothing more. Nor does a prompt that stands open. */
  stop() {
    clearInterval(this.#timer);
    this.#stopped = true;
    this.#lock.forget();
    this.hosts.revise(null);
  }

  async tick() {
    const poll = ++this.#polls;
    const cfg = this.getConfig();
    const blocks = this.#sites.length > 0 && this.hosts.holds(this.#sites, true);
    const { lastLock, ...result } = await this.#lock.read(cfg, undefined, undefined, blocks);
    // Unlinked or linked anew meanwhile: the answer is another account's.
    if (this.getConfig().token !== cfg.token) return;
    // Polls overlap: one that was overtaken tells of an outage, or of a lock, that is over.
    if (poll < this.#lastDecided) return;
    // An app that was started meanwhile has heard of no lock.
    this.onUpdate({ ...lastLock, ...result });

    const isLinked = cfg.token && !result.unauthorized;
    if (this.#stopped || (isLinked && !result.state)) return;
    this.#lastDecided = poll;

    const { sites, apps } = blockingOf(result, cfg);
    const changed = this.#leaving ? undefined : this.#changeHosts(sites);
    if (apps.length) killApps(apps);
    await changed;
  }

  /** What the hosts file lacks while these sites should be blocked, or none: others may stay closed with them. */
  obstacle(sites: readonly string[]): Pick<Blocking, 'why' | 'refused'> | undefined {
    if (this.hosts.holds(sites, sites.length > 0)) return undefined;
    const [are, change] = sites.length ? ['open', 'close'] : ['still closed', 'open'];
    // The mode was changed during the lock: those of the last one are closed.
    const some = sites.length && !this.hosts.holds([]) ? 'Some sites' : 'The sites';
    if (this.#stuck) return { why: `${some} are ${are}: the hosts file can't be changed.` };
    if (!this.#refused || keyOf(sites) !== keyOf(this.#sites))
      return { why: `${some} are ${are} until you allow Brovik to ${change} them.` };
    return { why: `${some} are ${are}: Brovik was not allowed to ${change} them.`, refused: true };
  }

  /** Asks once more for a change that the user did not allow. */
  askAgain() {
    this.#refused = false;
  }

  /** One change, and one prompt, at a time; a cancelled one is not asked for again until the sites change. */
  async #changeHosts(sites: readonly string[]) {
    if (keyOf(sites) !== keyOf(this.#sites)) {
      this.#sites = sites;
      this.#refused = false;
      this.hosts.revise(sites);
    }
    if (this.#change || this.#refused || this.hosts.holds(sites)) return;
    this.#stuck = false;
    this.#change = this.hosts.apply(sites).then((allowed) => {
      this.#stuck = !allowed && !this.hosts.canAsk(this.#sites);
      this.#refused = !allowed && !this.#stuck && !this.hosts.holds(this.#sites);
      this.#change = null;
    });
    await this.#change;
  }

  get asksAtQuit() {
    return !!this.#change || !this.hosts.holds([]);
  }

  /**
   * Removes the block before the app quits, also one that an app that crashed left behind. The polls go on meanwhile:
   * nobody may be there to answer the prompt.
   */
  async cleanup() {
    this.#leaving = true;
    if (this.#change) {
      // The prompt that stands open will do.
      void this.#changeHosts([]);
      await this.#change;
    } else this.askAgain();
    await this.#changeHosts([]);
    this.stop();
  }
}
