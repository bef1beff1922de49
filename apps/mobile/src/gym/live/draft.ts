import { makeQueue } from '@/api/queue';
import { clearLiveDraft, saveLiveDraft } from '@/gym/data';
import type { LiveSession } from '@/gym/session';
import { sameSession } from '@/store';

const WRITE_AFTER_MS = 500;

let waiting: { session: LiveSession; timer: ReturnType<typeof setTimeout> } | undefined;

const inTurn = makeQueue();

/** Forgets a write that has not begun. */
export function holdDraft() {
  clearTimeout(waiting?.timer);
  waiting = undefined;
}

export function writeDraft(session: LiveSession): Promise<void> {
  holdDraft();
  const still = sameSession();
  return inTurn(async () => {
    if (still()) await saveLiveDraft(session);
  });
}

/** Writes soon: a hand that types changes the session with every key. */
export function writeDraftSoon(session: LiveSession) {
  holdDraft();
  waiting = { session, timer: setTimeout(writeWaitingDraft, WRITE_AFTER_MS) };
}

export function writeWaitingDraft() {
  if (waiting) void writeDraft(waiting.session);
}

/** Removes the draft for good, after whatever is still being written. */
export function removeDraft(): Promise<void> {
  holdDraft();
  return inTurn(clearLiveDraft);
}
