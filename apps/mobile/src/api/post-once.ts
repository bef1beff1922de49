import { post } from './calls';
import { isRefusal, type ReqOptions } from './req';
import { sessionNumber } from './session';

/** Who sees a failure tries again soon. The same much later is another wish. */
const TRIED_AGAIN_MS = 10 * 60_000;
const MOST_TRIES = 20;

interface Try {
  session: number;
  path: string;
  body: string;
  requestId: string;
  /** When it was left without an answer; absent while it is under way. */
  failedAt?: number;
}

/** What the backend may have done though no answer says so. */
let tries: Try[] = [];

const isRepeatable = ({ session, failedAt = Number.POSITIVE_INFINITY }: Try) =>
  session === sessionNumber() && Date.now() - failedAt < TRIED_AGAIN_MS;

/** A change under an id of its own is done once, however often it arrives. */
export const newRequestId = () => Date.now().toString(36) + Math.random().toString(36).slice(2);

/**
 * Sends what adds something or uses something up. When no answer came and the user sends the same again, it goes out
 * under the same id, so that the backend does it only once. The id stands in the body: a backend that doesn't know it
 * ignores it there, but wouldn't let a page send it an unknown header.
 */
export async function sendOnce<T>(
  path: string,
  body: object,
  send: (path: string, named: object) => Promise<T>,
): Promise<T> {
  const text = JSON.stringify(body);
  tries = tries.filter(isRepeatable);
  let current = tries.find((each) => each.failedAt && each.path === path && each.body === text);
  if (!current) {
    current = { session: sessionNumber(), path, body: text, requestId: newRequestId() };
    tries = [...tries, current].slice(-MOST_TRIES);
  }
  current.failedAt = undefined;
  let isAnswered = true;
  try {
    return await send(path, { ...body, requestId: current.requestId });
  } catch (error) {
    isAnswered = isRefusal(error);
    throw error;
  } finally {
    if (isAnswered) tries = tries.filter((each) => each !== current);
    else current.failedAt = Date.now();
  }
}

export const postOnce = <T = unknown>(
  path: string,
  body: object = {},
  options?: Pick<ReqOptions, 'answerMs'>,
): Promise<T> => sendOnce(path, body, (to, named) => post<T>(to, named, options));

/**
 * The user now sees what the backend holds: what is posted to this path next is another wish. What is still under way
 * may not be in it yet.
 */
export const forgetTries = (path: string) => {
  tries = tries.filter((each) => each.path !== path || each.failedAt === undefined);
};
