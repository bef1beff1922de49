import type { LockPollResult } from '../lock/lock-result';
import type { DesktopConfig } from '../store';
import { killApps } from './blocker-apps';
import type { HostsWriter } from './blocker-hosts';
import { type Blocking, blockingOf } from './blocking';
import { fetchLockState, pollMs, postEmergencyUnlock } from './lock-poll';

/** In place of sites: a block that a run before this one left. */
const LEFT_BEHIND = '?';

/** One text for the same sites in whatever order; empty for none. */
const keyOf = (sites: readonly string[]) => [...sites].sort().join();

/**
 * Enforces the account's lock from inside the app, where no system service is installed. Each change of the
 * hosts file asks the user for a password, so it is changed only when the list of sites has changed.
 */
export class LockController {
  #timer: NodeJS.Timeout | undefined;
  #stopped = false;
  #polls = 0;
  #lastDecided = 0;
  /** The sites that the hosts file was last changed for; empty for no block, null until it was looked at. */
  #lastSitesKey: string | null = null;
  /** The user did not allow the last change, and it is still to be made. */
  #refused = false;
  /** The hosts file as it was after that change; null when it is to be looked at again. */
  #lastVersion: string | null = null;
  #change: Promise<void> | null = null;

  constructor(
    private readonly getConfig: () => DesktopConfig,
    private readonly onUpdate: (result: LockPollResult) => void,
    private readonly hosts: HostsWriter,
  ) {}

  start() {
    clearInterval(this.#timer);
    this.#stopped = false;
    this.#timer = setInterval(() => void this.tick(), pollMs(this.getConfig(), 1));
    void this.tick();
  }

  /** A poll under way still hands over its result, and changes nothing more. */
  stop() {
    clearInterval(this.#timer);
    this.#stopped = true;
  }

  async tick() {
    const poll = ++this.#polls;
    const cfg = this.getConfig();
    const result = await fetchLockState(cfg);
    // Unlinked or linked anew meanwhile: the answer is another account's.
    if (this.getConfig().token !== cfg.token) return;
    this.onUpdate(result);

    const isLinked = cfg.token && !result.unauthorized;
    if (this.#stopped || (isLinked && (result.error || !result.state))) return;
    // Polls overlap: an answer that was overtaken may tell of a lock that has ended since.
    if (poll < this.#lastDecided) return;
    this.#lastDecided = poll;

    const { sites, apps } = blockingOf(result, cfg);
    const changed = this.#changeHosts(sites);
    if (apps.length) killApps(apps);
    await changed;
  }

  /** What the hosts file lacks while these sites should be blocked, or none. */
  obstacle(sites: readonly string[]): Pick<Blocking, 'why' | 'refused'> | undefined {
    const inFile = this.#lastSitesKey ?? this.#found(sites);
    const [are, change] = sites.length ? ['open', 'close'] : ['still closed', 'open'];
    if (this.#change || keyOf(sites) !== inFile)
      return { why: `The sites are ${are} until you allow Brovik to ${change} them.` };
    if (!this.#refused) return undefined;
    return { why: `The sites are ${are}: Brovik was not allowed to ${change} them.`, refused: true };
  }

  /** Asks once more for a change that the user did not allow. */
  askAgain() {
    if (this.#refused) this.#lastSitesKey = LEFT_BEHIND;
  }

  /** One change, and one prompt, at a time; a cancelled one is not asked for again until the sites change. */
  async #changeHosts(sites: string[]) {
    const key = keyOf(sites);
    this.#lastSitesKey ??= this.#found(sites);
    if (this.#change || (key === this.#lastSitesKey && !this.#undone(sites))) return;
    this.#change = (sites.length ? this.hosts.apply(sites) : this.#clear()).then((ok) => {
      this.#refused = !ok && (sites.length > 0 || this.hosts.holdsBlock());
      this.#lastSitesKey = key;
      const version = this.hosts.version();
      // Another program may have written the file between the change and this look at it.
      const isUndone = ok && this.hosts.holdsBlock() !== sites.length > 0;
      this.#lastVersion = isUndone ? null : version;
      this.#change = null;
    });
    await this.#change;
  }

  /** Whoever declined the prompt for the block isn't asked to take it back. */
  async #clear() {
    return !this.hosts.holdsBlock() || this.hosts.clear();
  }

  /**
   * What the hosts file holds before this run has changed it. A computer that shuts down during a lock doesn't wait for
   * the prompt that would take the block back, nor does a service that is killed.
   */
  #found(sites: readonly string[]) {
    if (!this.hosts.holdsBlock()) return '';
    return sites.length && this.hosts.holdsBlock(sites) ? keyOf(sites) : LEFT_BEHIND;
  }

  /** Someone has written the file since, with a block of an earlier time or without the one of now. */
  #undone(sites: readonly string[]) {
    const version = this.hosts.version();
    if (version === this.#lastVersion) return false;
    this.#lastVersion = version;
    return sites.length ? !this.#refused && !this.hosts.holdsBlock(sites) : this.hosts.holdsBlock();
  }

  async emergencyUnlock() {
    const answer = await postEmergencyUnlock(this.getConfig());
    await this.tick();
    return answer;
  }

  /** Removes the block before the app quits, also one that an app that crashed left behind. */
  async cleanup() {
    this.stop();
    await this.#change;
    await this.#clear();
  }
}
