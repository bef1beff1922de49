import type { LockSettings } from '@brovik/shared';
import { isFailing as fails, type LockPollResult } from '../lock/lock-result';

let last: LockPollResult | null = null;
/** The account that the computer follows, empty without one; unknown until the config was read. */
let account: string | null = null;
const drawers: ((result: LockPollResult, linked: boolean | null) => void)[] = [];
const accountListeners: (() => void)[] = [];

/** Draws a part of the page from each new result. Parts are drawn in the order in which they asked. */
export const onRender = (draw: (typeof drawers)[number]) => void drawers.push(draw);

/** Hears when it is known whether the computer is linked, of each change of its account, and when an outage is over. */
export const onAccount = (listener: () => void) => void accountListeners.push(listener);

export const lastResult = () => last;

/** Nobody answers at the moment. An unlinked computer asks nobody. */
const isFailing = () => account !== '' && last !== null && fails(last);

function tellAccount() {
  for (const listener of accountListeners) listener();
}

export function redraw() {
  if (!last) return;
  // A lock without a state tells of an ended link before the config does.
  const linked = last.state === null ? false : account === null ? null : account !== '';
  for (const draw of drawers) draw(last, linked);
}

export function render(result?: LockPollResult | null) {
  if (!result) return;
  const isBack = isFailing() && !result.error;
  last = result;
  redraw();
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
