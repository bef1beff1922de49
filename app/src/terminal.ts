/*
 * Tells on the console what the windows would otherwise show. Two endless loops run side by side:
 * one offers a pairing code whenever the computer has no valid session, the other reports changes
 * of the lock. They share no state of their own and read the companion's store and last lock
 * result afresh at each turn.
 */
import { setTimeout as sleep } from 'node:timers/promises';
import { joinAnd } from '@brovik/shared';
import type { Companion } from './companion';
import { hostsPath } from './enforcement/blocker-hosts';
import type { LockPollResult } from './lock/lock-result';
import type { Actions } from './pages/tarnwick';
import { formatCode } from './pairing/settings-texts';

const POLL_MS = 2500;
const LOOK_MS = 1000;

const LINKED = 'It is linked, and locks with the phone.';

const say = (line: string) => console.log(`[computer] ${line}`);

/** In place of the windows, where nobody sees them: the code that links the computer, and each lock on it. */
export function startTerminal(app: Companion, actions: Actions) {
  void keepLinked(app, actions);
  void tellLocks(app);
}

async function keepLinked({ lock, store }: Companion, actions: Actions) {
  if (store.load().token) say(LINKED);
  for (; ; await sleep(POLL_MS)) {
    // Linked and not turned away by the backend: nothing to do until the next turn.
    if (store.load().token && !lock.last.unauthorized) continue;
    const started = await actions.startDeviceLink();
    // A failed start is tried again after the pause of the outer loop.
    if (!started.ok) continue;
    say(`Its code is ${formatCode(started.code)}: type it on the phone, under "Computer" on the Focus tab.`);
    say('With one linked already, hold "Computer" there and tap "Pair another computer".');
    let status = 'pending';
    // Waits on this one code until it is used or runs out; once expired, the outer loop asks for a
    // new one.
    while (status !== 'linked' && status !== 'expired') {
      await sleep(POLL_MS);
      ({ status } = await actions.pollDeviceLink(started.code));
    }
    if (status === 'linked') say(LINKED);
  }
}

async function tellLocks({ lock, shell }: Companion) {
  const hosts = hostsPath(shell);
  let said = '';
  // While the hosts file is being changed it isn't as it should be: only what lasts is told.
  for (let seen = ''; ; await sleep(LOOK_MS)) {
    const line = lineOf(lock.last, hosts, said);
    // A line is told once two looks in a row, a second apart, agree on it and it differs from the
    // last one told. A state seen in a single look is passed over.
    if (line === seen && line !== said) {
      say(line);
      said = line;
    }
    seen = line;
  }
}

/**
 * The line for the present state. Without a blocking result it repeats the one told before, so
 * nothing new is said. A reason in `why` goes ahead of the rest.
 */
function lineOf({ blocking }: LockPollResult, hosts: string, before: string) {
  if (!blocking) return before;
  if (blocking.why) return blocking.why;
  // At the start nothing has been told, so `before` is empty and a free computer stays silent;
  // freedom is news only after an earlier line.
  if (blocking.now === 'free') return before && `It is free: no site is closed in ${hosts}.`;
  return `It is locked: ${joinAnd(blocking.sites) || 'no site'} closed in ${hosts}.`;
}
