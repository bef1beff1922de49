import { ApiError } from './api-error';
import { noteFailure } from './last-failure';
import { type Answer, CHANGE, hear, lastHeard, READ, sendAgain } from './send-again';
import { adoptRotated, passGate, sessionNumber, sessionToken } from './session';
import { API_URL } from './settings';

export {
  ApiError,
  apiErrorMessage,
  failureText,
  isGone,
  isRefusal,
  isUnanswered,
  isUnknownPath,
  OwnRefusal,
  retryHint,
} from './api-error';
export { markTokenResolved, resetSessionRotation, sessionToken, setToken } from './session';

export type ReqOptions = {
  method?: string;
  body?: string;
  headers?: Record<string, string>;
  /** How long the answer may take; longer only where a model has to think. */
  answerMs?: number;
  /** How long the backend may answer nothing at all meanwhile. */
  silentMs?: number;
  /**
   * Sends it again where the connection breaks, at once and a moment later: it may have arrived, and only its answer
   * been lost.
   */
  repeats?: boolean;
};

const ROTATED = 'x-brovik-session';
const ANSWER_MS = 30_000;
/** The slowest connection on which a photo still arrives: 10 kB a second. */
const MS_PER_CHARACTER = 0.1;

function standardHeaders(): Record<string, string> {
  const token = sessionToken();
  return { 'content-type': 'application/json', ...(token && { authorization: `Bearer ${token}` }) };
}

/** An answer that comes after another user has signed in must not reach the screens and stores of the new one. */
function checkSession(path: string, of: number) {
  if (of !== sessionNumber()) throw new ApiError(0, path, 'the session has ended');
}

/** Gives up what has no answer after a time. */
function inTime<T>(
  path: string,
  ms: number,
  silentMs: number,
  ask: (signal: AbortSignal) => Promise<T>,
): Promise<T> {
  const giveUp = new AbortController();
  const askedAt = Date.now();
  return new Promise<T>((resolve, reject) => {
    let timer: ReturnType<typeof setTimeout>;
    const look = () => {
      const end = Math.min(askedAt + ms, Math.max(askedAt, lastHeard()) + silentMs);
      if (end > Date.now()) {
        timer = setTimeout(look, end - Date.now());
        return;
      }
      reject(new ApiError(0, path, 'no answer'));
      giveUp.abort();
    };
    look();
    ask(giveUp.signal)
      .then(resolve, reject)
      .finally(() => clearTimeout(timer));
  });
}

/** Sends one request to the backend and gives its JSON answer. */
export async function req<T = unknown>(
  path: string,
  { answerMs = ANSWER_MS, silentMs = answerMs, ...options }: ReqOptions = {},
): Promise<T> {
  await passGate(path);
  const uploadMs = (options.body?.length ?? 0) * MS_PER_CHARACTER;
  const answer = inTime<T>(path, answerMs + uploadMs, silentMs + uploadMs, (signal) =>
    ask(path, { ...options, signal }),
  );
  answer.catch(noteFailure);
  return answer;
}

/** What was read before can wait: a browser has few connections, and the user's next press needs one. */
const answered = new Set<string>();

async function ask<T>(path: string, { repeats, ...options }: ReqOptions & RequestInit): Promise<T> {
  const session = sessionNumber();
  const askedAt = Date.now();
  // Sent again, it still belongs to the session that it was made in.
  const headers = { ...standardHeaders(), ...options.headers };
  const priority = !options.method && answered.has(path) ? 'low' : 'auto';
  const send = async () => {
    const response = await fetch(API_URL + path, { priority, ...options, headers });
    hear(response.status, askedAt);
    return { response, body: await response.text() };
  };
  const tries = options.method ? repeats && CHANGE : READ;
  let answer: Answer;
  try {
    answer = await (tries ? sendAgain(send, tries) : send());
  } catch (error) {
    throw new ApiError(0, path, (error instanceof Error && error.message) || 'network error');
  }
  const { response, body } = answer;
  if (!options.method) answered.add(path);
  adoptRotated(response.headers.get(ROTATED), session);
  checkSession(path, session);
  if (!response.ok) throw new ApiError(response.status, path, body);
  return JSON.parse(body);
}

export interface UploadOptions {
  stallMs: number;
  answerMs: number;
  /** Hears how much of the body is sent, from 0 to 1. */
  onProgress?: (share: number) => void;
}

/** Posts a large JSON body: it may take its time as long as it moves, and the answer must follow soon after. */
export async function reqUpload<T = unknown>(
  path: string,
  body: unknown,
  { stallMs, answerMs, onProgress }: UploadOptions,
): Promise<T> {
  await passGate(path);
  const session = sessionNumber();
  const text = await new Promise<string>((resolve, reject) => {
    const request = new XMLHttpRequest();
    let timer: ReturnType<typeof setTimeout> | undefined;
    const fail = (status: number, detail: string) => {
      clearTimeout(timer);
      reject(new ApiError(status, path, detail));
    };
    const expect = (ms: number, detail: string) => {
      clearTimeout(timer);
      timer = setTimeout(() => {
        fail(0, detail);
        request.abort();
      }, ms);
    };
    request.open('POST', API_URL + path);
    for (const [name, value] of Object.entries(standardHeaders())) request.setRequestHeader(name, value);
    request.upload.onprogress = ({ lengthComputable, loaded, total }) => {
      const isUnderWay = lengthComputable && loaded < total;
      if (isUnderWay) expect(stallMs, 'upload stalled');
      else expect(answerMs, 'no answer');
      onProgress?.(isUnderWay ? loaded / total : 1);
    };
    request.onload = () => {
      clearTimeout(timer);
      adoptRotated(request.getResponseHeader(ROTATED), session);
      if (request.status >= 200 && request.status < 300) resolve(request.responseText);
      else fail(request.status, request.responseText);
    };
    request.onerror = () => fail(0, 'network error');
    expect(stallMs, 'upload stalled');
    request.send(JSON.stringify(body));
  });
  checkSession(path, session);
  return JSON.parse(text);
}
