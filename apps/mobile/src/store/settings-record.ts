import { onAccountChange, sameSession } from './account-change';
import { makeExchange } from './exchange';
import { copyFor, sameUser } from './owner';
import { whenSignedIn } from './state';

type Options<R, Change> = {
  initial: R;
  read: () => Promise<R>;
  /** Answers what it changed as the backend has it now. */
  change: (change: Change) => Promise<Partial<R>>;
  /** The record with a change; without this, a change is some of its fields. */
  apply?: (record: R, change: Change) => R;
  /** Puts the record on the screens. `synced`: the backend has told it in this run, for this user. */
  show: (record: R, synced: boolean) => void;
  cacheKey?: string;
};

/**
 * A settings record of the account. A change shows at once and is taken back when the backend refuses it; the
 * record starts afresh when another user signs in.
 */
export function makeSettingsRecord<R extends object, Change = Partial<R>>({
  initial,
  read,
  change,
  apply = (record, one) => ({ ...record, ...one }),
  show,
  cacheKey,
}: Options<R, Change>) {
  const cache = cacheKey ? copyFor<Partial<R>>(cacheKey) : undefined;
  let saved = initial;
  let synced = false;
  let underWay: Change[] = [];

  /** Shows the record with the changes under way, and keeps it for a start without a connection. */
  function update(): R {
    const record = underWay.reduce(apply, saved);
    show(record, synced);
    void cache?.write(record);
    return record;
  }

  const exchange = makeExchange((answer: Partial<R>) => {
    saved = { ...saved, ...answer };
    synced = true;
  });

  onAccountChange(() => {
    saved = initial;
    synced = false;
    underWay = [];
    show(initial, false);
  });

  /** Reads it anew. Answers the record as it is now, or nothing when the backend doesn't tell. */
  async function load(): Promise<R | undefined> {
    if (!(await whenSignedIn())) return undefined;
    const still = sameSession();
    await cache?.showUnless(
      () => synced,
      (kept) => {
        saved = { ...initial, ...kept };
        show(saved, false);
      },
    );
    const answer = await exchange.read(read).catch(() => null);
    return answer && still() ? update() : undefined;
  }

  async function set(one: Change) {
    // A renewed session cuts its requests off too: what this user changed is then taken back.
    const still = sameUser();
    underWay = [...underWay, one];
    update();
    try {
      await exchange.change(() => change(one));
    } finally {
      if (still()) {
        underWay = underWay.filter((other) => other !== one);
        update();
      }
    }
  }

  return { load, set };
}
