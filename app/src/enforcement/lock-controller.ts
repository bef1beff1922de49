import type { LockPollResult } from '../lock/lock-result';
import type { DesktopConfig } from '../store';
import { killApps } from './blocker-apps';
import type { HostsWriter } from './blocker-hosts';
import {
  fetchLockState,
  pollMs,
  postEmergencyUnlock,
  resolveActiveModeLists,
  withoutBackend,
} from './lock-poll';

/** In place of sites: a block that a run before this one left. */
const LEFT_BEHIND = '?';

/**
 * Enforces the account's lock from inside the app, where no system service is installed. Each change of the
 * hosts file asks the user for a password, so it is changed only when the list of sites has changed.
 */
export class LockController {
  #timer: NodeJS.Timeout | undefined;
  #stopped = false;
  #polls = 0;
  #lastDecided = 0;
  /** Whether the last hosts change was made for a lock. */
  #lastLocked = false;
  /** The sites that the hosts file was last changed for; empty for no block, null until it was looked at. */
  #lastSitesKey: string | null = null;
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
    // Nobody can read the lock any more: no block is left behind that nothing would lift.
    if (!isLinked) return this.#changeHosts(false, []);

    const locked =
      !!cfg.enabled && result.settings?.syncDesktop !== false && result.state?.shouldLock === true;
    const { sites, macApps } = resolveActiveModeLists(result, cfg);
    const changed = this.#changeHosts(locked, locked ? withoutBackend(sites, cfg.apiUrl) : []);
    if (locked) killApps(macApps);
    await changed;
  }

  /** One change, and one prompt, at a time; a cancelled one is not asked for again until the sites change. */
  async #changeHosts(locked: boolean, sites: string[]) {
    const key = [...sites].sort().join();
    // A computer that shuts down during a lock doesn't wait for the prompt that would take the block back.
    this.#lastSitesKey ??= this.hosts.holdsBlock() ? LEFT_BEHIND : '';
    if (this.#change || key === this.#lastSitesKey) return;
    this.#change = (sites.length ? this.hosts.apply(sites) : this.hosts.clear()).then(() => {
      this.#lastSitesKey = key;
      this.#lastLocked = locked;
      this.#change = null;
    });
    await this.#change;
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
    if (this.#lastLocked || this.hosts.holdsBlock()) await this.hosts.clear();
  }
}
