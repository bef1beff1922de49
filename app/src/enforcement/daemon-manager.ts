import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { withStaging, writeWhole } from '../files';
import type { ElevatedResult, Shell } from '../shell/shell';
import type { DesktopConfig } from '../store';
import { PROMPT_NAME } from './blocker-hosts';
import { blockOwner, HOSTS } from './blocker-hosts-core';
import {
  daemonPaths,
  type Installation,
  installCommand,
  launcherOf,
  SCRIPTS,
  stagedFiles,
  uninstallCommand,
} from './daemon-files';
import type { DaemonStatus } from './daemon-status';

/** Installs and removes the system service, and speaks with it through two files: its config and its status. */
export interface DaemonManager {
  isSupported(): boolean;
  isInstalled(): boolean;
  /** It follows the account of this user, not of another one of the computer. */
  isOurs(): boolean;
  /** The user whose account it follows was removed from the computer, and could not turn it off any more. */
  isAbandoned(): boolean;
  /** It closes apps now, those of all users: what the others can know of its lock, beside the hosts file. */
  closesApps(): boolean;
  /**
   * It is of another version than the app. An update can't renew it by itself: what runs as root changes only with an
   * administrator's permission.
   */
  needsUpdate(): boolean;
  install(cfg: DesktopConfig): Promise<ElevatedResult>;
  uninstall(): Promise<ElevatedResult>;
  /** The service reads it at its next poll. */
  writeConfig(cfg: DesktopConfig): true | { error: string };
  /** Its copy of the config as last written; null while there is none that can be read. */
  readConfig(): DesktopConfig | null;
  /** Null while there is none that can be read. */
  readStatus(): DaemonStatus | null;
}

/**
 * macOS runs an app that was only downloaded from a place that is gone after a restart. To a service it closes the
 * other folders, and an app leaves them sooner or later.
 */
const NOT_TO_STAY = /\/AppTranslocation\/|^\/Users\/[^/]+\/(Downloads|Desktop|Documents)\//;

const textOf = (path: string) => {
  try {
    return readFileSync(path, 'utf8');
  } catch {
    return null;
  }
};

const recordIn = (path: string) => {
  try {
    return JSON.parse(readFileSync(path, 'utf8'));
  } catch {
    return null;
  }
};

const asText = (cfg: DesktopConfig) => JSON.stringify(cfg, null, 2);

/** What a program of Windows answers. Others of its name may come first on the path. */
const systemTool = (name: string, ...args: string[]) =>
  execFileSync(join(process.env.SystemRoot || 'C:\\Windows', 'System32', name), args, {
    encoding: 'utf8',
    windowsHide: true,
  });

function installingUser(): string {
  if (process.platform !== 'win32') return `${process.getuid?.()}:${process.getgid?.()}`;
  const sid = /S-1-[\d-]+/.exec(systemTool('whoami.exe', '/user', '/fo', 'csv', '/nh'))?.[0];
  if (!sid) throw new Error('Windows does not tell who you are.');
  return sid;
}

export function createDaemonManager(
  shell: Pick<Shell, 'packaged' | 'runElevated' | 'scriptRunner' | 'openFiles' | 'userData'>,
  { platform = process.platform, paths = daemonPaths(), hosts = HOSTS } = {},
): DaemonManager {
  // It would run as administrator, on the hosts file and the browsers of a developer's own computer.
  const isSupported = () => shell.packaged && (platform === 'darwin' || platform === 'win32');
  const unsupported: ElevatedResult = { ok: false, error: 'Unsupported platform.' };

  const service: Installation = {
    runner: shell.scriptRunner,
    scripts: join(shell.openFiles, 'daemon'),
    paths,
    user: blockOwner(shell.userData),
  };

  const isInstalled = () =>
    isSupported() && existsSync(paths.script) && (platform !== 'darwin' || existsSync(paths.plist));

  function isOurs() {
    try {
      readdirSync(paths.state);
    } catch (error) {
      return !['EACCES', 'EPERM'].includes((error as NodeJS.ErrnoException).code ?? '');
    }
    return true;
  }

  return {
    isSupported,
    isInstalled,
    isOurs,

    isAbandoned() {
      try {
        // Windows names those who may read it; of a user who is gone it knows but the number.
        if (platform === 'win32') return /\sS-1-5-21-/.test(systemTool('icacls.exe', paths.base));
        return spawnSync('id', [String(statSync(paths.state).uid)]).status === 1;
      } catch {
        return false;
      }
    },

    closesApps: () => existsSync(paths.closingApps),

    needsUpdate() {
      const { path, text } = launcherOf(service, platform);
      const isOld = (name: string) => textOf(join(paths.bin, name)) !== textOf(join(service.scripts, name));
      return textOf(path) !== text || SCRIPTS.some(isOld);
    },

    async install(cfg) {
      if (!isSupported()) return unsupported;
      const { executable } = shell.scriptRunner;
      // Another user may have thrown it away while it runs here.
      if (NOT_TO_STAY.test(executable) || !existsSync(executable))
        return { ok: false, error: 'Move Brovik to your Applications folder first.' };
      try {
        return await withStaging('brovik-daemon-', async (staging) => {
          const files = stagedFiles(service, asText(cfg), platform);
          for (const [name, text] of Object.entries(files))
            writeFileSync(join(staging, name), text, { mode: 0o600 });
          const command = installCommand(service, staging, installingUser(), platform, hosts);
          return shell.runElevated(command, PROMPT_NAME);
        });
      } catch (error) {
        return { ok: false, error: (error as Error).message };
      }
    },

    async uninstall() {
      if (!isSupported()) return unsupported;
      const user = isOurs() ? service.user : null;
      return shell.runElevated(uninstallCommand(service, user, hosts, platform), PROMPT_NAME);
    },

    writeConfig(cfg) {
      try {
        writeWhole(paths.config, asText(cfg));
        return true;
      } catch (error) {
        return { error: (error as Error).message };
      }
    },

    readConfig: () => recordIn(paths.config),
    readStatus: () => recordIn(paths.status),
  };
}
