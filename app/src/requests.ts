import { setTimeout as sleep } from 'node:timers/promises';
import type { AccountDeleted } from '@brovik/shared';
import { accountHeaders, computerHeaders } from './computer';
import type { Store } from './store';

export type PostOutcome<T> = { ok: true; data: T } | { ok: false; error: string };

/** `refusal`: the backend's own sentence, where it said no. */
export type Answer<T> = Partial<T> & { error?: string; refusal?: string };

/**
 * Requests to the backend that never throw: a failure is a record whose `error` is text. On behalf of an account each
 * may be sent again: what would be done again has a `requestId` in its body.
 */
export interface Requests {
  /** On behalf of the linked account. An answer that comes once the computer has left it is a failure. */
  apiAuthed<T extends object = Record<string, unknown>>(
    method: string,
    path: string,
    body?: unknown,
  ): Promise<Answer<T>>;
  /** The answer as it came, for bytes. Fails when none came. */
  fetchAuthed(path: string, init?: RequestInit): Promise<Response>;
  /** How far the backend's clock, which dates the lock, is ahead of this computer's; absent where they agree. */
  readonly aheadMs?: number;
  /** Hears once that the linked account was deleted. */
  onAccountDeleted: (userId: string) => void;
  /** For pairing, before there is an account. */
  apiPost<T = Record<string, unknown>>(path: string, body?: unknown): Promise<PostOutcome<T>>;
}

/** On a dead connection no answer may come for minutes. */
const TIMEOUT_MS = 10_000;
const BACK_MS = 1000;
const SAME_CLOCK_MS = 10_000;
export const LEFT_ACCOUNT = 'This computer has left that account.';

/** The sentence with which the backend refused, if it gave one. */
export async function refusalText(answer: Response): Promise<string | undefined> {
  const told = (await answer.json().catch(() => null)) as { error?: unknown } | null;
  return typeof told?.error === 'string' ? told.error : undefined;
}

/** Why no usable answer came, in a sentence for the user: the system only says "fetch failed". */
const failureText = (error: unknown) =>
  (error as Error).name === 'TimeoutError' ? "Brovik didn't answer in time." : "Couldn't reach the server.";

/** How far the clock that dated an answer is ahead of this computer's. It dates to the second: a little is nothing. */
export function aheadOf(date: string | null | undefined): number {
  const ahead = Date.parse(date ?? '') - Date.now();
  return Math.abs(ahead) > SAME_CLOCK_MS ? ahead : 0;
}

export function createRequests(store: Store, timeoutMs = TIMEOUT_MS): Requests {
  let aheadMs = 0;

  async function fetchAuthed(path: string, init: RequestInit = {}) {
    const cfg = store.load();
    const send = async () => {
      const headers = { ...accountHeaders(cfg), ...init.headers };
      const answer = await fetch(cfg.apiUrl + path, { ...init, headers });
      // It may break off.
      await answer.clone().arrayBuffer();
      return answer;
    };
    // Where the connection broke, only the answer may have been lost. A moment later another network may be there.
    const answer = await send()
      .catch(send)
      .catch(() => sleep(BACK_MS).then(send));
    const ahead = aheadOf(answer.headers.get('date'));
    // A clock that runs by it must not jump.
    if (Math.abs(ahead - aheadMs) > SAME_CLOCK_MS) aheadMs = ahead;
    if (answer.status === 401) void hearOfDeletion(answer.clone(), cfg.token);
    return answer;
  }

  async function hearOfDeletion(refusal: Response, token: string) {
    const told = (await refusal.json().catch(() => null)) as Partial<AccountDeleted> | null;
    if (told?.deletedAccount && store.load().token === token) requests.onAccountDeleted(told.deletedAccount);
  }

  const requests: Requests = {
    fetchAuthed,
    onAccountDeleted() {},
    get aheadMs() {
      return aheadMs || undefined;
    },

    async apiAuthed<T extends object>(method: string, path: string, body?: unknown) {
      const failed = (error: string, refusal?: string) => ({ error, refusal }) as Answer<T>;
      const { token } = store.load();
      if (!token) return failed('not linked');
      try {
        const headers = body === undefined ? undefined : { 'content-type': 'application/json' };
        const signal = AbortSignal.timeout(timeoutMs);
        const answer = await fetchAuthed(path, { method, headers, body: JSON.stringify(body), signal });
        if (!answer.ok) return failed(`Server error ${answer.status}`, await refusalText(answer));
        const told = ((await answer.json()) ?? {}) as Answer<T>;
        return store.load().token === token ? told : failed(LEFT_ACCOUNT);
      } catch (error) {
        return failed(failureText(error));
      }
    },

    async apiPost<T>(path: string, body: unknown = {}): Promise<PostOutcome<T>> {
      const cfg = store.load();
      try {
        const answer = await fetch(cfg.apiUrl + path, {
          method: 'POST',
          headers: { 'content-type': 'application/json', ...computerHeaders(cfg) },
          body: JSON.stringify(body),
          signal: AbortSignal.timeout(timeoutMs),
        });
        if (answer.ok) return { ok: true, data: (await answer.json()) as T };
        return { ok: false, error: (await refusalText(answer)) || `Server error ${answer.status}` };
      } catch (error) {
        return { ok: false, error: failureText(error) };
      }
    },
  };
  return requests;
}
