/** The failure of a backend call. `status` is 0 when no answer came. */
export class ApiError extends Error {
  override name = 'ApiError';
  /** What the backend said beside its status. */
  readonly answer: Readonly<Record<string, unknown>>;
  /** The backend's words for the user. */
  readonly sentence?: string;

  constructor(
    readonly status: number,
    readonly path: string,
    detail: string,
  ) {
    super(`${status} ${path} ${detail}`);
    this.answer = parsed(detail);
    if (typeof this.answer.error === 'string') this.sentence = this.answer.error;
  }
}

function parsed(body: string): Record<string, unknown> {
  try {
    return Object(JSON.parse(body));
  } catch {
    return {};
  }
}

/** What the app itself refuses, in its words for the user. */
export class OwnRefusal extends Error {
  constructor(readonly sentence: string) {
    super(sentence);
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

/** The backend may still have done what it was asked. */
export const isUnanswered = (error: unknown) => error instanceof ApiError && error.status === 0;

/** There is no such thing at the backend, or no more. */
export const isGone = (error: unknown) => error instanceof ApiError && error.status === 404;

/** What to do about a failure that has no words of its own. */
export const retryHint = (error: unknown) =>
  error instanceof ApiError && error.status > 0
    ? 'Brovik has a problem. Try again in a moment.'
    : 'Check your connection and try again.';

/** What a screen shows of a failure: its own sentence, else the screen's. */
export const apiErrorMessage = (error: unknown, fallback = retryHint(error)) =>
  (error instanceof ApiError || error instanceof OwnRefusal ? error.sentence : undefined) ?? fallback;

/** The same where nothing else says what didn't work. */
export const failureText = (error: unknown, what: string) =>
  apiErrorMessage(error, `${what} ${retryHint(error)}`);

/** An older backend has no such path yet. What it refuses itself comes with its reason. */
export const isUnknownPath = (error: unknown) =>
  error instanceof ApiError && (error.status === 404 || error.status === 405) && !error.sentence;
