import { isRefusal } from '@/api/req';
import { onAccountChange, sameSession, storedFor } from '@/store';

/** Several ticks in a row are saved together. */
const SAVE_AFTER_MS = 600;
/** While the backend is out of reach. */
const RETRY_AFTER_MS = 10_000;

/** By key, whether it is ticked now, and when that had been saved. */
type Changes = Record<string, { on: boolean; savedAt?: number }>;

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
  /** Orders saves and answers. */
  let time = 0;

  const waiting = (list: string) => Object.values(lists[list] ?? {}).some(({ savedAt }) => !savedAt);
  const keep = () =>
    stored.write(Object.fromEntries(Object.entries(lists).filter(([list]) => waiting(list))));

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
    timers[list] = setTimeout(() => void send(list), ms);
  }

  async function send(list: string) {
    const still = sameSession();
    try {
      const saved = await backend.read(list);
      if (!still()) return;
      const sent = { ...lists[list] };
      if (saved) {
        const checked = apply(list, saved);
        await backend.save(list, checked);
        if (!still()) return;
        time += 1;
        for (const [key, change] of Object.entries(sent)) {
          if (lists[list]?.[key] === change) lists[list][key] = { ...change, savedAt: time };
        }
        time += 1;
        backend.onSaved(list, apply(list, checked));
      } else delete lists[list];
    } catch (error) {
      if (!still()) return;
      // Nobody waits for a list that is gone or refused.
      if (isRefusal(error)) delete lists[list];
      else sendAfter(list, RETRY_AFTER_MS);
    }
    void keep();
  }

  onAccountChange(() => {
    for (const timer of Object.values(timers)) clearTimeout(timer);
    lists = {};
    timers = {};
    loading = undefined;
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
