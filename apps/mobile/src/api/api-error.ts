/** The failure of a backend call. `status` is 0 when no answer came. */
export class ApiError extends Error {
  override name = 'ApiError';

  constructor(
    readonly status: number,
    readonly path: string,
    detail: string,
  ) {
    super(`${status} ${path} ${detail}`);
  }
}

/** These refuse the session or the moment, not what was asked. */
const SAYS_NOTHING = [401, 408, 425, 429];

/**
 * The backend has looked at the request and says no. Any other failure is no answer: it may be asked again, and what
 * must work without the backend goes on. So is a failing server, or the sign-in page of a hotel's network.
 */
export const isRefusal = (error: unknown): error is ApiError =>
  error instanceof ApiError &&
  error.status >= 400 &&
  error.status < 500 &&
  !SAYS_NOTHING.includes(error.status);

/** There is no such thing at the backend, or no more. */
export const isGone = (error: unknown) => error instanceof ApiError && error.status === 404;

/** The sentence for the user that a refusal's JSON body carries. */
export function backendSentence(error: unknown): string | undefined {
  const message = error instanceof Error ? error.message : String(error);
  const start = message.indexOf('{');
  if (start < 0) return undefined;
  try {
    const body = JSON.parse(message.slice(start)) as { error?: unknown };
    return typeof body.error === 'string' ? body.error : undefined;
  } catch {
    return undefined;
  }
}

/** What a screen shows of a failure: the backend's own sentence, else the screen's. */
export const apiErrorMessage = (error: unknown, fallback: string) => backendSentence(error) ?? fallback;

/** An older backend has no such path yet. What it refuses itself comes with its reason. */
export const isUnknownPath = (error: unknown) =>
  error instanceof ApiError && (error.status === 404 || error.status === 405) && !backendSentence(error);
