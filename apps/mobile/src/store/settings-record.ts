import { onAccountChange, sameSession } from './account-change';
import { makeExchange } from './exchange';
import { copyFor, sameUser } from './owner';
import { whenSignedIn } from './state';

type Options<R> = {
  initial: R;
  read: () => Promise<R>;
  change: (change: Partial<R>) => Promise<R>;
  /** Puts the record on the screens. `synced`: the backend has told it in this run, for this user. */
  show: (record: R, synced: boolean) => void;
  cacheKey?: string;
};

/**
 * A settings record of the account. A change shows at once and is taken back when the backend refuses it; the
 * record starts afresh when another user signs in.
 */
export function makeSettingsRecord<R extends object>({ initial, read, change, show, cacheKey }: Options<R>) {
  const cache = cacheKey ? copyFor<Partial<R>>(cacheKey) : undefined;
  let saved = initial;
  let synced = false;
  let underWay: Partial<R>[] = [];

  /** Shows the record with the changes under way, and keeps it for a start without a connection. */
  function update(): R {
    const record: R = Object.assign({}, saved, ...underWay);
    show(record, synced);
    void cache?.write(record);
    return record;
  }

  const exchange = makeExchange((answer: R) => {
    saved = answer;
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
    const cached = !synced && (await cache?.read());
    if (cached && still() && !synced) {
      saved = { ...initial, ...cached };
      show(saved, false);
    }
    const answer = await exchange.read(read).catch(() => null);
    return answer && still() ? update() : undefined;
  }

  async function set(one: Partial<R>) {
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
