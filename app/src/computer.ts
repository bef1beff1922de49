import { hostname } from 'node:os';
import { firstCharacters } from '@brovik/shared';
import type { DesktopConfig } from './store';

const PLATFORMS: Partial<Record<NodeJS.Platform, string>> = { win32: 'windows', darwin: 'mac' };

/** As its users call it. */
export const thisComputer = process.platform === 'darwin' ? 'this Mac' : 'this computer';

function identity(cfg: DesktopConfig, host: string) {
  if (!cfg.computerId) return null;
  const computerName = firstCharacters(host.replace(/\.local$/i, ''), 40);
  return { computerId: cfg.computerId, computerName, platform: PLATFORMS[process.platform] ?? 'other' };
}

/** Who this computer is, as pairing tells the backend. */
export const computerHello = (cfg: DesktopConfig, host = hostname()) => identity(cfg, host) ?? {};

/** The same as request headers, which carry no character beyond Latin-1. */
export function computerHeaders(cfg: DesktopConfig, host = hostname()): Record<string, string> {
  const computer = identity(cfg, host);
  if (!computer) return {};
  return {
    'x-brovik-computer': computer.computerId,
    'x-brovik-computer-name': computer.computerName.replace(/[^\x20-\x7e\xa0-\xff]/g, ''),
    'x-brovik-computer-platform': computer.platform,
  };
}

/** What each request on behalf of the linked account carries. */
export const accountHeaders = (cfg: DesktopConfig): Record<string, string> => ({
  authorization: `Bearer ${cfg.token}`,
  'x-brovik-client': 'desktop',
  ...computerHeaders(cfg),
});
