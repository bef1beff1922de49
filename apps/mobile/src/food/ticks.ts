import { isRefusal } from '@/api/req';
import { untilDone } from '@/api/until-answered';
import { onAccountChange, sameSession, sameUser, storedFor } from '@/store';

/** Several ticks in a row are saved together. */
const SAVE_AFTER_MS = 600;
/** Another device that saved its list at the same moment has put it in place of ours by then, if it is no slower. */
const LOOK_AGAIN_AFTER_MS = 2000;

interface Change {
  /** Whether it is ticked now. */
  on: boolean;
  /** Sent once, and not yet seen in the backend's list. */
  isSent?: boolean;
  /** When that was certain. */
  savedAt?: number;
}
/** By item. */
type Changes = Record<string, Change>;

interface Backend {
  /** What is ticked on the list now; null when there is no such list any more. */
  read: (list: string) => Promise<readonly string[] | null>;
  save: (list: string, checked: string[]) => Promise<unknown>;
  /** The list as it has been saved, with what other devices ticked. */
  onSaved: (list: string, checked: string[]) => void;
}

/**
 * The ticks of grocery lists. The backend only takes whole lists, so each tick is kept until it has arrived there:
 * without a connection, through answers that don't know it yet, and beside the ticks of other devices.
 */
export function makeTicks(storageKey: string, backend: Backend) {
  const stored = storedFor<Record<string, Changes>>('account', storageKey);
  let lists: Record<string, Changes> = {};
  let timers: Record<string, ReturnType<typeof setTimeout>> = {};
  let loading: Promise<void> | undefined;
  const sending = new Set<string>();
  /** Orders saves and answers. */
  let time = 0;

  function keep() {
    const unsent = Object.entries(lists).map(([list, changes]) => {
      const left = Object.entries(changes).filter(([, { isSent, savedAt }]) => !isSent && !savedAt);
      return [list, Object.fromEntries(left)] as const;
    });
    return stored.write(Object.fromEntries(unsent.filter(([, changes]) => Object.keys(changes).length > 0)));
  }

  /** `askedAt`: when the answer with these ticks was asked for. */
  function apply(list: string, checked: readonly string[], askedAt = time): string[] {
    const ticked = new Set(checked);
    for (const [key, { on, savedAt = Number.POSITIVE_INFINITY }] of Object.entries(lists[list] ?? {})) {
      if (savedAt < askedAt) continue;
      if (on) ticked.add(key);
      else ticked.delete(key);
    }
    return [...ticked];
  }

  function sendAfter(list: string, ms: number) {
    clearTimeout(timers[list]);
    timers[list] = setTimeout(() => void untilDone(`${storageKey} ${list}`, () => send(list)), ms);
  }

  async function sendNow(list: string) {
    const startedAt = Date.now();
    const saved = await backend.read(list);
    if (!saved) {
      delete lists[list];
      return;
    }
    const sent = { ...lists[list] };
    const checked = apply(list, saved);
    const isThere = checked.length === saved.length && checked.every((key) => saved.includes(key));
    if (!isThere) await backend.save(list, checked);
    time += 1;
    for (const [key, change] of Object.entries(sent)) {
      if (change.savedAt || lists[list]?.[key] !== change) continue;
      const isCertain = isThere || change.isSent;
      lists[list][key] = { ...change, ...(isCertain ? { savedAt: time } : { isSent: true }) };
    }
    time += 1;
    backend.onSaved(list, apply(list, checked));
    const open = Object.values(lists[list] ?? {}).filter(({ savedAt }) => !savedAt);
    // A new tick has a timer of its own, and it is the earlier one.
    if (open.length > 0 && open.every(({ isSent }) => isSent)) {
      sendAfter(list, LOOK_AGAIN_AFTER_MS + Date.now() - startedAt);
    }
  }

  async function send(list: string) {
    // Two lists on their way could arrive in the wrong order.
    if (sending.has(list)) return sendAfter(list, SAVE_AFTER_MS);
    sending.add(list);
    // A renewed session cuts the answer off: its user's ticks are then sent again.
    const still = sameUser();
    try {
      await sendNow(list);
    } catch (error) {
      if (!still()) return;
      if (!isRefusal(error)) throw error;
      // Nobody waits for a list that is gone or refused.
      delete lists[list];
    } finally {
      if (still()) {
        sending.delete(list);
        void keep();
      }
    }
  }

  onAccountChange(() => {
    for (const timer of Object.values(timers)) clearTimeout(timer);
    lists = {};
    timers = {};
    loading = undefined;
    sending.clear();
  });

  return {
    apply,
    /** For `apply`: note it before asking. */
    now: () => time,

    /** Takes up what an earlier run couldn't save. */
    load: () =>
      (loading ??= (async () => {
        const still = sameSession();
        const left = await stored.read();
        if (!left || !still()) return;
        for (const [list, changes] of Object.entries(left)) {
          lists[list] = { ...changes, ...lists[list] };
          sendAfter(list, 0);
        }
      })()),

    /** Answers the list as it is ticked then. */
    toggle(list: string, checked: readonly string[], key: string): string[] {
      lists[list] = { ...lists[list], [key]: { on: !checked.includes(key) } };
      void keep();
      sendAfter(list, SAVE_AFTER_MS);
      return apply(list, checked);
    },
  };
}
