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
