import { join } from 'node:path';
import type { Companion } from '../companion';
import { type LockPollResult, STAY_CLOSED } from '../lock/lock-result';
import type { Actions, ServiceStatus } from '../pages/tarnwick';
import { createHostsWriter, type HostsWriter } from './blocker-hosts';
import { type Blocking, blockingOf, FREE } from './blocking';
import { createDaemonManager, type DaemonManager } from './daemon-manager';
import type { DaemonStatus } from './daemon-status';
import { LockController } from './lock-controller';
import { fetchLockState } from './lock-poll';
import { serviceText } from './service-text';
import { createServiceWatch, isLate, isRunning, STATUS_READ_MS } from './service-watch';

const ASKS =
  process.platform === 'win32' ? 'Windows asks for your permission' : 'macOS asks for your password';
/** Someone waits for the answer. */
const PATIENCE_MS = 4_000;

const STARTING = 'Starting system service…';
/** The system's programs tell whether a user is gone: they are asked once a minute. */
const LOOKS_A_MINUTE = 60_000 / STATUS_READ_MS;
/** A service that is started, or waits for a connection, has news by then. */
const MUTE_READS = 20_000 / STATUS_READ_MS;
/** No word of the lock has come since the app was started. */
const UNKNOWN: Blocking = { ...FREE };

const runs = (status: DaemonStatus | null): status is DaemonStatus => !!status && !status.stopped;

function resultOf({ state, settings, error, needsRelink }: DaemonStatus): LockPollResult {
  return { state, settings, error, needsRelink: needsRelink === true };
}

function ownerOf(daemon: DaemonManager) {
  if (!daemon.isSupported() || !daemon.isInstalled()) return 'nobody';
  return daemon.isOurs() ? 'us' : 'another user';
}

/**
 * Chooses who enforces the lock on this computer: the system service, whose status the app then only mirrors,
 * or the app itself, with a password prompt for each change and only until it quits. The app also steps in where
 * the installed service has stopped, and where it follows another user's account.
 */
export function setupEnforcement(
  app: Companion,
  daemon: DaemonManager = createDaemonManager(app.shell),
  hosts: HostsWriter = createHostsWriter(app.shell, {
    inheritsService: () => ownerOf(daemon) !== 'another user',
  }),
) {
  const { shell, store, lock } = app;
  let managed = false;
  let trouble: ServiceStatus['trouble'];
  let needsUpdate: ServiceStatus['needsUpdate'];
  let statusTimer: NodeJS.Timeout | undefined;
  let controller: LockController | null = null;
  let known = UNKNOWN;
  /** The system service can't change the hosts file. */
  let hostsRefused = false;
  /** How often in a row it had no news, though it should. */
  let silentReads = 0;
  /** It runs, but can't tell of itself: the disk is full. */
  let isMute = false;
  let asking = false;
  let offering = false;
  let changing: Promise<ServiceStatus> | null = null;

  const notify = (body: string) => shell.notify({ title: 'Brovik', body });
  /** A full disk is told of once for each file of the app. */
  const reasonOf = (error: string) => error.split(/\r?\n/, 1)[0] || 'failed';

  /**
   * What the service says of the lock. While it says nothing (the computer has just woken up, its disk is full, somebody
   * ended it), the backend is asked: the lock may be over, and with it what is filmed.
   */
  async function readStatus() {
    const status = daemon.readStatus();
    const cfg = store.load();
    hostsRefused = status?.hostsRefused === true;
    if (runs(status) && !isLate(status, cfg)) {
      silentReads = 0;
      return lock.update(resultOf(status));
    }
    silentReads++;
    isMute = silentReads > MUTE_READS && runs(status) && isRunning(status);
    if (asking) return;
    asking = true;
    const result = await fetchLockState(cfg);
    asking = false;
    if (!managed || store.load().token !== cfg.token) return;
    if (!result.error) lock.update(result);
    // What is closed may have changed.
    else lock.update(known === UNKNOWN ? { error: STARTING } : lock.last);
  }

  const serviceStatus = (): ServiceStatus => ({
    supported: daemon.isSupported(),
    installed: daemon.isInstalled(),
    managed,
    trouble,
    needsUpdate,
  });

  /** Why the hosts file isn't as it should be while these sites are blocked, or none. */
  function obstacle(sites: readonly string[]): Pick<Blocking, 'why' | 'refused'> | undefined {
    if (!managed) return controller?.obstacle(sites);
    if (!hostsRefused && (!silentReads || hosts.holds(sites))) return undefined;
    if (!hostsRefused && !isMute) return { why: STARTING };
    return {
      why: `The sites are ${sites.length ? 'open' : 'still closed'}: the hosts file can't be changed.`,
    };
  }

  function blocking(result: LockPollResult): Blocking {
    known = blockingOf(result, store.load(), known);
    if (known === UNKNOWN && !hosts.holds([])) return { ...known, why: STAY_CLOSED, closed: 'sites' };
    const found = obstacle(known.sites);
    if (found && known.now !== 'free') return { ...known, ...found, now: 'failing' };
    if (found) return { ...known, ...found, closed: 'sites' };
    if (known.now !== 'free') return known;
    const isAnothers = trouble !== undefined && trouble !== 'stopped';
    const closed = hosts.holdsOthers() ? 'sites' : isAnothers && daemon.closesApps() ? 'apps' : undefined;
    return closed
      ? { ...known, why: `Another user of this computer keeps ${closed} closed.`, closed }
      : known;
  }

  /** The service's copy outlives the app's own config. Where that was deleted or can't be read, it is taken back. */
  function restoreSession() {
    const copy = store.isLost() ? daemon.readConfig() : null;
    if (copy?.token) store.save(copy);
  }

  /** What the service is told. Of a computer that is not linked it lifts every block that it finds. */
  function configForService() {
    restoreSession();
    const cfg = store.load();
    return cfg.token ? cfg : { userId: '', ...cfg };
  }
  const handOver = () => void daemon.writeConfig(configForService());

  function leaveToService() {
    managed = true;
    trouble = undefined;
    controller?.stop();
    controller = null;
    handOver();
  }

  function enforceHere(why?: ServiceStatus['trouble']) {
    controller ??= new LockController(store.load, lock.update, hosts, join(shell.userData, 'last-lock.json'));
    managed = false;
    trouble = why;
    controller.start();
  }

  function setupMode() {
    const owner = ownerOf(daemon);
    const isAlive = createServiceWatch();
    let looks = 0;
    needsUpdate = (owner === 'us' && daemon.needsUpdate()) || undefined;

    /** The app steps in for a service that has fallen silent, and back once it is heard again. */
    function look() {
      if (!changing && ownerOf(daemon) !== owner) {
        setupMode();
        if (owner === 'us')
          notify('System-level blocking was turned off. Brovik now blocks only while it is open.');
        return;
      }
      const knownGone = trouble === 'of a former user';
      if (owner === 'another user' && ++looks % LOOKS_A_MINUTE === 0 && daemon.isAbandoned() !== knownGone)
        setupMode();
      if (owner !== 'us') return;
      const alive = isAlive(daemon.readStatus(), store.load());
      if (alive && !managed) leaveToService();
      if (!alive && managed) {
        enforceHere('stopped');
        notify(`System-level blocking has stopped. ${serviceText(serviceStatus()).warning}`);
      }
      if (managed) void readStatus();
    }

    clearInterval(statusTimer);
    if (daemon.isSupported()) statusTimer = setInterval(look, STATUS_READ_MS);
    if (owner === 'us') {
      leaveToService();
      void readStatus();
    } else if (owner === 'nobody') enforceHere();
    else enforceHere(daemon.isAbandoned() ? 'of a former user' : 'of another user');
    // What stands closed is said at once: the first answer may be long in coming.
    lock.update(lock.last);
  }

  /**
   * Offline, the last known state counts; before there was any, what a lock has left in the hosts file. Without a session
   * nobody could end a lock any more.
   */
  async function isLocked() {
    restoreSession();
    const cfg = store.load();
    if (!cfg.token) return false;
    const now = blockingOf(await fetchLockState(cfg, undefined, PATIENCE_MS), cfg, known);
    return now === UNKNOWN ? !hosts.holds([]) : now.now !== 'free';
  }

  /** The tray, the pages and the offer can all ask: two prompts at once would install over each other. */
  const oneAtATime = (change: () => Promise<ServiceStatus>) => () => {
    changing ??= change().finally(() => {
      changing = null;
    });
    return changing;
  };

  const enableDaemon = oneAtATime(async () => {
    const outcome = await daemon.install(configForService());
    if (outcome.ok) {
      setupMode();
      notify('System-level blocking is on. It keeps working after you quit Brovik or log out.');
    } else {
      notify(`Couldn't enable system-level blocking: ${reasonOf(outcome.error)}`);
    }
    return serviceStatus();
  });

  const disableDaemon = oneAtATime(async () => {
    // Somebody may have turned on their own since we last looked.
    const isAnothers = ownerOf(daemon) === 'another user';
    if (isAnothers && !daemon.isAbandoned()) {
      setupMode();
      return serviceStatus();
    }
    // Our own lock has nothing to do with the service of a user who is gone.
    if (!isAnothers && (await isLocked())) {
      notify('A session is running. End it first, then turn off system-level blocking.');
      return serviceStatus();
    }
    const outcome = await daemon.uninstall();
    if (!outcome.ok) notify(`Couldn't disable: ${reasonOf(outcome.error)}`);
    setupMode();
    return serviceStatus();
  });

  async function offerDaemonSetup() {
    if (needsUpdate) {
      const body = 'Brovik was updated. Click here to update system-level blocking too.';
      return shell.notify({ title: 'Brovik', body, onClick: () => void enableDaemon() });
    }
    const { token, daemonOfferDismissed } = store.load();
    if (offering || !daemon.isSupported() || daemon.isInstalled() || !token || daemonOfferDismissed) return;
    offering = true;
    try {
      const choice = await shell.messageBox({
        type: 'info',
        title: 'Brovik',
        message: 'Lock this computer automatically',
        detail:
          'When you start a Brovik session on your phone or tap your Block, this computer can lock at the same moment, even with Brovik closed.\n\n' +
          `That takes a one-time admin approval to install Brovik's system service. Without it, ${ASKS} every time a session starts or ends.`,
        buttons: ['Turn on automatic locking…', 'Not now'],
        defaultId: 0,
        cancelId: 1,
      });
      if (choice === 0) await enableDaemon();
      else store.save({ ...store.load(), daemonOfferDismissed: true });
    } finally {
      offering = false;
    }
  }

  app.enforcement = {
    blocking,
    get service() {
      return serviceStatus();
    },
    setupMode,
    configChanged() {
      // One that has stopped may be started again while the app is closed.
      if (managed || trouble === 'stopped') handOver();
      controller?.start();
    },
    async refresh() {
      if (!managed) return controller?.tick();
      handOver();
      await readStatus();
    },
    askAgain: () => controller?.askAgain(),
    isLocked,
    get asksAtQuit() {
      return !!controller?.asksAtQuit;
    },
    offerDaemonSetup,
    async stop() {
      clearInterval(statusTimer);
      await controller?.cleanup();
      controller = null;
    },
  };
  return {
    daemonStatus: serviceStatus,
    enableDaemon,
    disableDaemon,
  } satisfies Partial<Actions>;
}
