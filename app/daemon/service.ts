import { existsSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { thisComputer } from '../src/computer';
import { killApps } from '../src/enforcement/blocker-apps';
import { frameOf } from '../src/enforcement/blocker-hosts-core';
import { blockingOf, FREE } from '../src/enforcement/blocking';
import type { DaemonStatus } from '../src/enforcement/daemon-status';
import { createHostsKeeper, flushDns } from '../src/enforcement/hosts-file';
import { pollMs } from '../src/enforcement/lock-poll';
import { createLockReader } from '../src/enforcement/lock-reader';
import { writeWhole } from '../src/files';
import type { DesktopConfig } from '../src/store';
import { DOH_BOOTSTRAP_HOSTS, disableDoH, dropPrivateRelay, restoreDoH } from './browser-doh';

const DEFAULT_POLL_SECONDS = 5;
const REFUSALS_BEFORE_LIFTING = 3;
/** An update is without the app's program for some seconds. */
const POLLS_WITHOUT_APP = 60;

const TEXTS = {
  notLinked: 'Not linked',
  refused: `Session expired — re-link ${thisComputer} from your phone.`,
};

export interface ServiceOptions {
  config: string;
  hosts: string;
  /** The service's own script and the app's program. Without them nobody could turn the service off: it ends. */
  script: string;
  app: string;
  /** Whose block in the hosts file goes when the service decides: the app made it while there was no service. */
  user?: string;
  /** A file that tells the computer's other users that apps are closed now. */
  closingApps?: string;
  /** It is there while a newer service is installed, which goes on with the lock: the sites stay closed meanwhile. */
  successor?: string;
  end: () => void;
  /** Removes it from the computer, once the app was thrown away. Otherwise the system starts it again and again. */
  remove: () => void;
}

/** Enforces the account's lock on this computer, whoever is logged in, until it is ended. */
export function createService({
  config,
  hosts,
  script,
  app,
  user,
  closingApps,
  successor,
  end,
  remove,
}: ServiceOptions) {
  const lock = createLockReader(join(dirname(config), 'last-lock.json'));
  const statusPath = join(dirname(config), 'daemon-status.json');
  const keepHosts = createHostsKeeper(hosts, user ? [frameOf(user)] : []);
  let timer: NodeJS.Timeout | undefined;
  let stopping = false;
  let unauthorizedStreak = 0;
  let wasEnforcingWeb = false;
  let pollsWithoutApp = 0;
  const isThrownAway = () => pollsWithoutApp > POLLS_WITHOUT_APP;
  let flushed = Promise.resolve();
  let hostsRefused: true | undefined;

  function readConfig(): DesktopConfig | null {
    try {
      const cfg: unknown = JSON.parse(readFileSync(config, 'utf8'));
      return typeof cfg === 'object' ? (cfg as DesktopConfig) : null;
    } catch {
      return null;
    }
  }

  function writeStatus(fields: Omit<DaemonStatus, 'heartbeat' | 'pid'>) {
    const status: DaemonStatus = { ...fields, heartbeat: new Date().toISOString(), pid: process.pid };
    try {
      writeWhole(statusPath, JSON.stringify(status, null, 2), { mode: 0o644, flush: false });
    } catch {
      // The app goes on showing the last status.
    }
  }

  /** What fails is tried again at the next poll. Virus scanners, for one, may refuse it for good. */
  function ensureHosts(domains: readonly string[]) {
    try {
      if (keepHosts(domains)) flushed = flushDns();
      hostsRefused = undefined;
    } catch {
      hostsRefused = true;
    }
  }

  function liftWeb() {
    ensureHosts([]);
    restoreDoH();
    wasEnforcingWeb = false;
  }

  function closeApps(apps: readonly string[]) {
    if (apps.length) killApps(apps);
    if (!closingApps || existsSync(closingApps) === apps.length > 0) return;
    try {
      if (apps.length) writeFileSync(closingApps, '');
      else rmSync(closingApps);
    } catch {
      // The next poll tries again.
    }
  }

  function liftAll() {
    liftWeb();
    closeApps([]);
  }

  async function tick() {
    if (stopping) return;
    const cfg = readConfig();
    if (!cfg) return writeStatus({ error: 'No config yet.' });

    const result = await lock.read(cfg, TEXTS, undefined, wasEnforcingWeb && !hostsRefused);
    if (stopping) return;
    if (result.unauthorized) {
      unauthorizedStreak++;
      const needsRelink = unauthorizedStreak >= REFUSALS_BEFORE_LIFTING;
      if (needsRelink) liftAll();
      return writeStatus({ error: result.error, needsRelink, managed: true });
    }
    unauthorizedStreak = 0;
    const { state, settings, error, lastLock } = result;
    // Unlinked by its user, who could no longer end the lock. A token that got lost lifts nothing.
    if (!cfg.token && cfg.userId === '') liftAll();
    // An app that is started meanwhile has heard of no lock.
    if (!state) return writeStatus({ ...lastLock, error: error ?? 'No state', hostsRefused, managed: true });

    // A config that doesn't say is one that blocks.
    const switched = { ...cfg, enabled: cfg.enabled !== false };
    const { now, sites, apps } = settings ? blockingOf(result, switched) : FREE;
    if (sites.length) {
      ensureHosts([...sites, ...DOH_BOOTSTRAP_HOSTS]);
      disableDoH();
      if (!wasEnforcingWeb) dropPrivateRelay();
      wasEnforcingWeb = true;
    } else {
      liftWeb();
    }
    closeApps(apps);
    const locked = settings && now === 'blocking';
    writeStatus({ state, settings, error, locked, hostsRefused, managed: true });
  }

  async function shutdown() {
    stopping = true;
    clearTimeout(timer);
    if (isThrownAway() || !successor || !existsSync(successor)) liftAll();
    lock.forget();
    writeStatus({ stopped: true, error: 'Daemon stopped.' });
    await flushed;
    // Otherwise the system starts it again, and it tries once more: nobody else would open the sites.
    if (isThrownAway() && !hostsRefused) remove();
    end();
  }

  async function loop() {
    pollsWithoutApp = existsSync(app) ? 0 : pollsWithoutApp + 1;
    if (!existsSync(script) || isThrownAway()) return shutdown();
    const pause = pollMs(readConfig(), DEFAULT_POLL_SECONDS);
    await tick().catch(() => {});
    if (!stopping) timer = setTimeout(loop, pause);
  }

  return { loop, tick, shutdown };
}
