import { randomUUID } from 'node:crypto';
import { mkdirSync, readFileSync, renameSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { writeWhole } from './files';
import { settings } from './settings';

/** This computer's settings record. Fields that it does not name are kept as they are. */
export interface DesktopConfig {
  apiUrl: string;
  /** The linked account's session; empty: not linked. */
  token: string;
  pollSeconds: number;
  enabled: boolean;
  /** Blocked when the account's active mode names none. */
  blockedSites: string[];
  blockedApps: string[];
  computerId?: string;
  userId?: string;
  /** Sessions of accounts that this computer has left, until the backend has heard so. */
  leftTokens?: string[];
  daemonOfferDismissed?: boolean;
  lockAnytime?: boolean;
}

export const DEFAULTS: Readonly<DesktopConfig> = {
  apiUrl: settings.apiUrl,
  token: '',
  pollSeconds: 1,
  enabled: true,
  blockedSites: settings.blockedSites,
  blockedApps: [],
};

export interface Store {
  readonly configPath: string;
  /** Reads the file afresh: every part of the app sees at once what another saved. */
  load(): DesktopConfig;
  save(cfg: DesktopConfig): void;
  /** The file was never written, was deleted, or can't be read. */
  isLost(): boolean;
}

export function createStore(userData: string): Store {
  const configPath = join(userData, 'config.json');
  let unreadable = false;

  function read(): Partial<DesktopConfig> | null {
    unreadable = false;
    try {
      const stored: unknown = JSON.parse(readFileSync(configPath, 'utf8'));
      if (typeof stored === 'object' && stored && !Array.isArray(stored)) return stored;
      unreadable = true;
    } catch (error) {
      unreadable = (error as NodeJS.ErrnoException).code !== 'ENOENT';
    }
    return null;
  }

  function save(cfg: DesktopConfig) {
    mkdirSync(dirname(configPath), { recursive: true });
    // What is saved now grew from the defaults: the file that could not be read is kept beside it.
    if (unreadable) renameSync(configPath, `${configPath}.unreadable`);
    unreadable = false;
    writeWhole(configPath, JSON.stringify(cfg, null, 2));
  }

  function load(): DesktopConfig {
    const stored = read();
    const cfg = { ...structuredClone(DEFAULTS), ...stored };
    if (!stored) return cfg;
    if (!settings.keepsApiUrl || settings.legacyApiUrls.includes(cfg.apiUrl)) cfg.apiUrl = DEFAULTS.apiUrl;
    if (String(cfg.token).split('.').length !== 3) cfg.token = '';
    if (!cfg.computerId) {
      cfg.computerId = randomUUID();
      try {
        save(cfg);
      } catch {
        // The next load makes another id.
      }
    }
    return cfg;
  }

  return { configPath, load, save, isLost: () => !read() };
}
