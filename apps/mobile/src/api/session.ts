import { makeQueue } from './queue';
import { secureDelete, secureGet, secureSet } from './token-store';

/** Under this key the session token is stored. */
const TOKEN_KEY = 'tarnwick.token';
const GATE_MS = 8000;

let held: string | undefined;
/** Counts the sessions, so that an answer can be told from one that belongs to an earlier sign-in. */
let session = 0;
let lastAdopted: string | undefined;
/** Changes of the stored token run one after another, so that the storage ends with the newest. */
const inTurn = makeQueue();

let open = false;
let openGate = () => {};
const opened = new Promise<void>((resolve) => {
  openGate = resolve;
});

/** The token that requests carry now. */
export const sessionToken = () => held;

/** The number of the running session: it changes whenever the app's store hands over another token, or none. */
export const sessionNumber = () => session;

/** Hands over the token of a new session, or ends the session. */
export function setToken(token: string | null | undefined) {
  const next = token || undefined;
  // A start that is made up for hands over the same one again: what is under way then goes on.
  if (next !== held) session += 1;
  held = next;
  markTokenResolved();
}

/** Lets waiting requests go, with the token held now or without one. */
export function markTokenResolved() {
  open = true;
  openGate();
}

export function resetSessionRotation() {
  lastAdopted = undefined;
}

/** Requests made before the stored session is settled wait for it, so that they don't leave without their token. */
export function passGate(path: string): Promise<void> {
  if (open || path.startsWith('/auth/')) return Promise.resolve();
  return new Promise((go) => {
    const timer = setTimeout(go, GATE_MS);
    opened.then(() => {
      clearTimeout(timer);
      go();
    });
  });
}

export const storedToken = () => secureGet(TOKEN_KEY);

export const storeToken = (token: string) => inTurn(() => secureSet(TOKEN_KEY, token));

export const deleteStoredToken = () => inTurn(() => secureDelete(TOKEN_KEY));

/** Takes over a token that the backend renewed in an answer to a request of session `of`. */
export function adoptRotated(token: string | null, of: number) {
  if (!token || !held || of !== session) return;
  if (token === held || token === lastAdopted || token.split('.').length !== 3) return;
  held = token;
  lastAdopted = token;
  inTurn(async () => {
    if (of === session) await secureSet(TOKEN_KEY, token);
  }).catch(() => {
    if (lastAdopted === token) lastAdopted = undefined;
  });
}
