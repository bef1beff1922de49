import { setTimeout as sleep } from 'node:timers/promises';
import type { Companion } from '../companion';
import type { LockPollResult } from '../lock/lock-result';
import type { ServiceStatus } from '../pages/tarnwick';
import { createHostsWriter, type HostsWriter } from './blocker-hosts';
import { createDaemonManager, type DaemonManager } from './daemon-manager';
import type { DaemonStatus } from './daemon-status';
import { LockController } from './lock-controller';
import { fetchLockState, postEmergencyUnlock } from './lock-poll';

const STATUS_READ_MS = 2_000;
/** Someone waits for the answer. */
const PATIENCE_MS = 4_000;
/** The service has polled by then and shows the unlock. */
const AFTER_UNLOCK_MS = 1_500;

function resultOf(status: DaemonStatus | null): LockPollResult {
  if (!status) return { error: 'Starting system service…' };
  const { state, settings, stopped, error, needsRelink } = status;
  return { state, settings, error: stopped ? undefined : error, needsRelink: needsRelink === true };
}

/**
 * Chooses who enforces the lock on this computer: the system service, whose status the app then only mirrors,
 * or the app itself, with a password prompt for each change and only until it quits.
 */
export function setupEnforcement(
  app: Companion,
  daemon: DaemonManager = createDaemonManager(app.shell),
  hosts: HostsWriter = createHostsWriter(app.shell),
) {
  const { shell, store, lock } = app;
  let managed = false;
  let statusTimer: NodeJS.Timeout | undefined;
  let controller: LockController | null = null;
  let offering = false;
  let changing: Promise<ServiceStatus> | null = null;

  const notify = (body: string) => shell.notify({ title: 'Brovik', body });
  const readStatus = () => lock.update(resultOf(daemon.readStatus()));
  const serviceStatus = () => ({
    supported: daemon.isSupported(),
    installed: daemon.isInstalled(),
    managed,
  });

  function startManaged() {
    managed = true;
    controller?.stop();
    controller = null;
    daemon.writeConfig(store.load());
    clearInterval(statusTimer);
    statusTimer = setInterval(readStatus, STATUS_READ_MS);
    readStatus();
  }

  function startInProcess() {
    managed = false;
    clearInterval(statusTimer);
    controller ??= new LockController(store.load, lock.update, hosts);
    controller.start();
  }

  function setupMode() {
    if (daemon.isSupported() && daemon.isInstalled()) startManaged();
    else startInProcess();
    app.tray.render();
  }

  /** Offline, the last known state counts. Without a session nobody could end a lock any more. */
  async function isLocked() {
    const cfg = store.load();
    if (!cfg.token) return false;
    const { state, unauthorized } = await fetchLockState(cfg, undefined, PATIENCE_MS);
    return state ? state.shouldLock : !unauthorized && lock.holds;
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
          "That takes a one-time admin approval to install Brovik's system service. Without it, macOS asks for your password every time a session starts or ends.",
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
    supported: daemon.isSupported(),
    get managed() {
      return managed;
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
