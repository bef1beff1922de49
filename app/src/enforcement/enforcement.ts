import { setTimeout as sleep } from 'node:timers/promises';
import type { Companion } from '../companion';
import type { LockPollResult } from '../lock/lock-result';
import type { ServiceStatus } from '../pages/tarnwick';
import type { DesktopConfig } from '../store';
import { createHostsWriter, type HostsWriter } from './blocker-hosts';
import { blockingOf, FREE } from './blocking';
import { createDaemonManager, type DaemonManager } from './daemon-manager';
import type { DaemonStatus } from './daemon-status';
import { LockController } from './lock-controller';
import { fetchLockState, postEmergencyUnlock } from './lock-poll';
import { serviceText } from './service-text';
import { createServiceWatch, isOutdated, STATUS_READ_MS } from './service-watch';

const ASKS =
  process.platform === 'win32' ? 'Windows asks for your permission' : 'macOS asks for your password';
/** Someone waits for the answer. */
const PATIENCE_MS = 4_000;
/** The service has polled by then and shows the unlock. */
const AFTER_UNLOCK_MS = 1_500;

function resultOf(status: DaemonStatus | null, cfg: DesktopConfig): LockPollResult {
  if (!status || status.stopped || isOutdated(status, cfg)) return { error: 'Starting system service…' };
  const { state, settings, error, needsRelink } = status;
  return { state, settings, error, needsRelink: needsRelink === true };
}

/**
 * Chooses who enforces the lock on this computer: the system service, whose status the app then only mirrors,
 * or the app itself, with a password prompt for each change and only until it quits. The app also steps in where
 * the installed service has stopped, and where it follows another user's account.
 */
export function setupEnforcement(
  app: Companion,
  daemon: DaemonManager = createDaemonManager(app.shell),
  hosts: HostsWriter = createHostsWriter(app.shell),
  hostsBesideService: HostsWriter = createHostsWriter(app.shell, { beside: true }),
) {
  const { shell, store, lock } = app;
  let managed = false;
  let trouble: ServiceStatus['trouble'];
  let needsUpdate: ServiceStatus['needsUpdate'];
  let statusTimer: NodeJS.Timeout | undefined;
  let controller: LockController | null = null;
  let known = FREE;
  /** The system service can't change the hosts file. */
  let hostsRefused = false;
  let offering = false;
  let changing: Promise<ServiceStatus> | null = null;

  const notify = (body: string) => shell.notify({ title: 'Brovik', body });
  function readStatus() {
    const status = daemon.readStatus();
    hostsRefused = status?.hostsRefused === true;
    lock.update(resultOf(status, store.load()));
  }
  const serviceStatus = (): ServiceStatus => ({
    supported: daemon.isSupported(),
    installed: daemon.isInstalled(),
    managed,
    trouble,
    needsUpdate,
  });

  function blocking(result: LockPollResult) {
    known = blockingOf(result, store.load(), known);
    const are = known.sites.length ? 'open' : 'still closed';
    const refused = managed &&
      hostsRefused && { why: `The sites are ${are}: the hosts file can't be changed.` };
    const obstacle = refused || controller?.obstacle(known.sites);
    if (!obstacle) return known;
    return { ...known, ...obstacle, now: known.now === 'free' ? known.now : ('failing' as const) };
  }

  function leaveToService() {
    managed = true;
    trouble = undefined;
    controller?.stop();
    controller = null;
    daemon.writeConfig(store.load());
  }

  function enforceHere(why?: ServiceStatus['trouble']) {
    // Beside another user's service the block has a place of its own.
    if (why !== trouble) controller?.stop();
    if (why !== trouble || !controller) {
      const writer = why === 'of another user' ? hostsBesideService : hosts;
      controller = new LockController(store.load, lock.update, writer);
    }
    managed = false;
    trouble = why;
    controller.start();
  }

  const serviceOwner = () => {
    if (!daemon.isSupported() || !daemon.isInstalled()) return 'nobody';
    return daemon.isOurs() ? 'us' : 'another user';
  };

  function setupMode() {
    const owner = serviceOwner();
    const isAlive = createServiceWatch();
    needsUpdate = (owner === 'us' && daemon.needsUpdate()) || undefined;

    /** The app steps in for a service that has fallen silent, and back once it is heard again. */
    function look() {
      if (!changing && serviceOwner() !== owner) return setupMode();
      if (owner !== 'us') return;
      const alive = isAlive(daemon.readStatus(), store.load());
      if (alive && !managed) leaveToService();
      if (!alive && managed) {
        enforceHere('stopped');
        notify(`System-level blocking has stopped. ${serviceText(serviceStatus()).warning}`);
      }
      if (managed) readStatus();
    }

    clearInterval(statusTimer);
    if (daemon.isSupported()) statusTimer = setInterval(look, STATUS_READ_MS);
    if (owner === 'us') {
      leaveToService();
      readStatus();
    } else enforceHere(owner === 'nobody' ? undefined : 'of another user');
    app.tray.render();
  }

  /** Offline, the last known state counts. Without a session nobody could end a lock any more. */
  async function isLocked() {
    const cfg = store.load();
    if (!cfg.token) return false;
    return blockingOf(await fetchLockState(cfg, undefined, PATIENCE_MS), cfg, known).now !== 'free';
  }

  /** The service takes its block back at its next poll; without a session it never would. */
  async function serviceLetsGo() {
    for (const until = Date.now() + PATIENCE_MS; managed && hosts.holdsBlock(); await sleep(250))
      if (Date.now() >= until) return false;
    return true;
  }

  /** The tray, the pages and the offer can all ask: two prompts at once would install over each other. */
  const oneAtATime = (change: () => Promise<ServiceStatus>) => () => {
    changing ??= change().finally(() => {
      changing = null;
    });
    return changing;
  };

  const enableDaemon = oneAtATime(async () => {
    const outcome = await daemon.install(store.load());
    if (outcome.ok) {
      setupMode();
      notify('System-level blocking is on. It keeps working after you quit Brovik or log out.');
    } else {
      notify(`Couldn't enable system-level blocking: ${outcome.error || 'failed'}`);
    }
    return serviceStatus();
  });

  const disableDaemon = oneAtATime(async () => {
    if (await isLocked()) {
      notify(
        'A session is running. End it on your phone with your Block, then turn off system-level blocking.',
      );
      return serviceStatus();
    }
    const outcome = await daemon.uninstall();
    if (!outcome.ok) notify(`Couldn't disable: ${outcome.error || 'failed'}`);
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
      if (managed) daemon.writeConfig(store.load());
      else controller?.start();
    },
    async refresh() {
      if (!managed) return controller?.tick();
      daemon.writeConfig(store.load());
      readStatus();
    },
    askAgain: () => controller?.askAgain(),
    isLocked,
    isFree: async () => !(await isLocked()) && serviceLetsGo(),
    async emergencyUnlock() {
      if (controller) return controller.emergencyUnlock();
      if (!managed) return { ok: false, error: 'Not running' };
      const answer = await postEmergencyUnlock(store.load());
      setTimeout(readStatus, AFTER_UNLOCK_MS);
      return answer;
    },
    offerDaemonSetup,
    async stop() {
      clearInterval(statusTimer);
      await controller?.cleanup();
      controller = null;
    },
  };
  Object.assign(app.actions, {
    daemonStatus: serviceStatus,
    enableDaemon,
    disableDaemon,
  } satisfies Partial<Companion['actions']>);
}
