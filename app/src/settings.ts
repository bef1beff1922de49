import { join } from 'node:path';
import { DEFAULT_BLOCKED_SITES } from '@brovik/shared';

const env = process.env;

/**
 * Every address and default that belongs to a deployment, in one place. The environment variables are for
 * development:
 * - BROVIK_API_URL: the backend; also in place of the one that the config file holds
 * - BROVIK_WEB_BUILD: folder of the full app's web build
 * - BROVIK_HOSTS_FILE: stands in for the system's hosts file, else `hosts` in the data folder; not in a released build
 * - BROVIK_USER_DATA: folder for config and films (read by the shells)
 * - BROVIK_FILM_SPEED: how many times faster than usual a timelapse is filmed
 * - BROVIK_DEBUG_WINDOW: opens the developer tools of the full app's window
 *
 * `npm run package` signs with what the environment holds: CSC_LINK and CSC_KEY_PASSWORD, and for macOS also APPLE_ID,
 * APPLE_APP_SPECIFIC_PASSWORD and APPLE_TEAM_ID. macOS installs updates only of signed builds.
 */
export const settings = {
  apiUrl: env.BROVIK_API_URL || 'https://localhost:4780',
  keepsApiUrl: !env.BROVIK_API_URL,
  /** Where released builds look for newer ones. `npm run package` writes it into them. */
  releaseFeed: 'https://releases.brovik.app/desktop',
  /** Addresses of earlier releases; where the config file still holds one, `apiUrl` is used. */
  legacyApiUrls: ['http://localhost:4000', 'https://api.brovik.app'],
  blockedSites: [...DEFAULT_BLOCKED_SITES],
  webBuild: (files: string) => env.BROVIK_WEB_BUILD || join(files, 'web'),
  hostsFile: env.BROVIK_HOSTS_FILE,
  filmSpeed: Number(env.BROVIK_FILM_SPEED) || 1,
  debugWindow: !!env.BROVIK_DEBUG_WINDOW,
};
