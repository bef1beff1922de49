import type { LockSettings } from '@brovik/shared';
import { isOutage, type LockPollResult } from '../lock/lock-result';

/** One poll that fails is no news: the page tells of an outage once it has lasted this long. */
const OUTAGE_MS = 3000;

let last: LockPollResult | null = null;
/** The account that the computer follows, empty without one; unknown until the config was read. */
let account: string | null = null;
let outage: ReturnType<typeof setTimeout> | undefined;
let failed = false;
const drawers: ((result: LockPollResult, linked: boolean | null) => void)[] = [];
const accountListeners: (() => void)[] = [];

/** Draws a part of the page from each new result. Parts are drawn in the order in which they asked. */
export const onRender = (draw: (typeof drawers)[number]) => void drawers.push(draw);

/** Hears when it is known whether the computer is linked, of each change of its account, and when an outage is over. */
export const onAccount = (listener: () => void) => void accountListeners.push(listener);

export const lastResult = () => last;

/** Nobody answers at the moment. */
export const isFailing = () => failed;

function tellAccount() {
  for (const listener of accountListeners) listener();
}

export function redraw() {
  if (last) for (const draw of drawers) draw(last, account === null ? null : account !== '');
}

function show(result: LockPollResult) {
  clearTimeout(outage);
  outage = undefined;
  last = result;
  redraw();
}

export function render(result?: LockPollResult | null) {
  if (!result) return;
  const isBack = failed && !result.error;
  failed = isOutage(result) || !!(result.error && result.state);
  // A lock that has ended by itself meanwhile is.
  const isNews = result.state?.shouldLock === false && last?.state?.shouldLock;
  if (failed && last?.state && !last.error && !isNews) outage ??= setTimeout(show, OUTAGE_MS, result);
  else show(result);
  if (isBack && account !== null) tellAccount();
}

export const refresh = async () => render(await tarnwick.getLock());

/** Shows a change made here, until the next result carries it. */
export function overlay(settings: Partial<LockSettings>) {
  if (last?.settings) last = { ...last, settings: { ...last.settings, ...settings } };
  redraw();
}

export function setAccount(followed: string) {
  if (followed === account) return;
  account = followed;
  redraw();
  tellAccount();
}
