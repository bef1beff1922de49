import { ApiError, isRefusal, type ReqOptions, req, sessionToken } from './req';
import { askAgainIfOvertaken } from './send-again';
import { untilAnswered } from './until-answered';

/** Nobody waits longer for a backend that answers nothing at all, but where a model has to think. */
export const SILENT_MS = 10_000;

const send =
  (method: string, repeats = true) =>
  <T = unknown>(
    path: string,
    body?: object,
    options: Pick<ReqOptions, 'answerMs' | 'silentMs'> = { silentMs: SILENT_MS },
  ) =>
    req<T>(path, { method, repeats, ...options, ...(body && { body: JSON.stringify(body) }) });

/** A refused session may still be renewed, as long as there is one. */
const isSignedOut = (error: unknown) => error instanceof ApiError && error.status === 401 && !sessionToken();

/**
 * The verbs that the method tables are written in. Absent fields of a body are left out, never sent as null. A change
 * whose answer is lost is sent again.
 */
export const get = <T = unknown>(path: string) =>
  untilAnswered(
    path,
    () => askAgainIfOvertaken(() => req<T>(path, { silentMs: SILENT_MS })),
    (error) => isRefusal(error) || isSignedOut(error),
  );
export const post = send('POST');
/** For what would be done again, such as sending a code, and for what can't wait. */
export const postUnrepeated = send('POST', false);
export const put = send('PUT');
export const patch = send('PATCH');
export const del = send('DELETE');

/** A query string of the values that are given; empty without any. */
export function query(values: Record<string, string | number | undefined>): string {
  const given = Object.entries(values).filter(([, value]) => value !== undefined);
  return given.length > 0
    ? `?${given.map(([k, v]) => `${k}=${encodeURIComponent(String(v))}`).join('&')}`
    : '';
}
