import { Agent as HttpAgent, request as httpRequest } from 'node:http';
import { Agent as HttpsAgent, request as httpsRequest } from 'node:https';
import { type LockResult, modeMacDomains, withoutExempt } from '@brovik/shared';
import { accountHeaders, thisComputer } from '../computer';
import { activeMode, type LockPollResult } from '../lock/lock-result';
import { aheadOf } from '../requests';
import type { DesktopConfig } from '../store';
import { hostOf } from './blocker-hosts-core';

/** One request that hangs must not stop the enforcement for long. */
export const POLL_TIMEOUT_MS = 12_000;
/** A slow connection takes longer than this, but is never silent for so long. */
export const SILENCE_MS = 8_000;

/** The two enforcers word these differently. */
const POLL_TEXTS = {
  notLinked: 'Not linked yet. Open Settings for a code.',
  refused: `Session expired. Re-link ${thisComputer} from your phone.`,
};

const POLL_MIN_SECONDS = 1;
/** About the longest time that a timer takes. */
const POLL_MAX_SECONDS = 2_000_000;

/** The time from one poll to the next. `otherwise`: its seconds where the config names none. */
export const pollMs = (cfg: Pick<DesktopConfig, 'pollSeconds'> | null, otherwise: number) =>
  1000 * Math.min(Math.max(POLL_MIN_SECONDS, Number(cfg?.pollSeconds) || otherwise), POLL_MAX_SECONDS);

const agents = {
  http: new HttpAgent({ keepAlive: true }),
  https: new HttpsAgent({ keepAlive: true }),
};

interface Answer {
  status: number;
  /** How far the backend's clock is ahead, where the two don't agree. */
  aheadMs?: number;
  body: string;
}

/**
 * A request of the platform's own kind: `fetch` takes twice the memory and processor time, and the service
 * asks every second for years.
 */
function ask(cfg: DesktopConfig, timeoutMs: number, own: Record<string, string>): Promise<Answer> {
  const url = new URL(`${cfg.apiUrl}/lock`);
  const headers = { ...accountHeaders(cfg), ...own };
  const signal = AbortSignal.timeout(timeoutMs);
  const options = { headers, signal, timeout: SILENCE_MS };
  return new Promise((resolve, reject) => {
    const request =
      url.protocol === 'https:'
        ? httpsRequest(url, { ...options, agent: agents.https })
        : httpRequest(url, { ...options, agent: agents.http });
    request.on('timeout', () => request.destroy(new Error('silent')));
    request.on('error', (error: NodeJS.ErrnoException) => {
      // The backend closed the kept connection just as it was used again.
      if (request.reusedSocket && error.code === 'ECONNRESET') ask(cfg, timeoutMs, own).then(resolve, reject);
      else reject(signal.aborted ? signal.reason : error);
    });
    request.on('response', (response) => {
      const chunks: Buffer[] = [];
      response.on('data', (chunk: Buffer) => chunks.push(chunk));
      response.on('error', (error) => reject(signal.aborted ? signal.reason : error));
      response.on('end', () =>
        resolve({
          status: response.statusCode ?? 0,
          aheadMs: aheadOf(response.headers.date) || undefined,
          body: Buffer.concat(chunks).toString(),
        }),
      );
    });
    request.end();
  });
}

/**
 * Reads the account's lock. Every failure is a value, with a sentence for the user. `blocks` tells the phone whether the
 * sites are closed here: that may take the user's leave.
 */
export async function fetchLockState(
  cfg: DesktopConfig,
  texts = POLL_TEXTS,
  timeoutMs = POLL_TIMEOUT_MS,
  blocks?: boolean,
): Promise<LockPollResult> {
  if (!cfg.token) return { error: texts.notLinked };
  try {
    const { status, body, aheadMs } = await ask(
      cfg,
      timeoutMs,
      blocks === undefined ? {} : { 'x-brovik-computer-blocks': blocks ? 'yes' : 'no' },
    );
    if (status === 401 || status === 403) return { error: texts.refused, unauthorized: true };
    if (status < 200 || status > 299)
      return { error: `Brovik can't answer right now (server error ${status}).` };
    const { state, settings }: LockResult = JSON.parse(body);
    return { state, settings, aheadMs };
  } catch {
    return { error: "Brovik doesn't answer. Check your connection." };
  }
}

const list = <T>(value: readonly T[] | undefined): readonly T[] => (Array.isArray(value) ? value : []);

/** What the computer blocks: the lists of the account's active mode, else this computer's own. */
export function resolveActiveModeLists(
  result: LockPollResult,
  cfg: Pick<DesktopConfig, 'blockedSites' | 'blockedApps'>,
): { sites: string[]; macApps: string[] } {
  const mode = activeMode(result);
  const own = modeMacDomains({
    blockedServiceIds: [...list(mode?.blockedServiceIds)],
    blockedSites: list(mode?.blockedSites).map(String),
  });
  const sites = own.length ? own : list(cfg.blockedSites);
  const apps = list(mode?.macApps);
  return {
    sites: withoutExempt(sites.map(String), list(mode?.desktopExemptSites).map(String)),
    macApps: [...(apps.length ? apps : list(cfg.blockedApps))],
  };
}

/** Without the backend's own host: behind a block of it, nothing could ever learn that the lock has ended. */
export function withoutBackend(sites: readonly string[], apiUrl: string): string[] {
  const { hostname } = new URL(apiUrl);
  return sites.filter((site) => {
    const host = hostOf(site)?.toLowerCase();
    return host !== hostname && `www.${host}` !== hostname;
  });
}
