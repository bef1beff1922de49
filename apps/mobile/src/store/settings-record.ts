import { makeQueue } from '@/api/queue';

import { onAccountChange, sameSession } from './account-change';
import { readOwnedJson, writeOwnedJson } from './device-storage';
import { appState, whenSignedIn } from './state';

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
  /** One request at a time, so that an older answer never lands on a newer change. */
  const inTurn = makeQueue(10_000);
  let saved = initial;
  let synced = false;
  let underWay: Partial<R>[] = [];

  function update() {
    const record: R = Object.assign({}, saved, ...underWay);
    show(record, synced);
    if (cacheKey) void writeOwnedJson(cacheKey, appState.getState().userId, record);
  }

  function take(answer: R) {
    saved = answer;
    synced = true;
  }

  onAccountChange(() => {
    saved = initial;
    synced = false;
    underWay = [];
    show(initial, false);
  });

  async function load() {
    if (!(await whenSignedIn())) return;
    const still = sameSession();
    const cached =
      cacheKey && !synced && (await readOwnedJson<Partial<R>>(cacheKey, appState.getState().userId));
    if (cached && still() && !synced) {
      saved = { ...initial, ...cached };
      show(saved, false);
    }
    const answer = await inTurn(async () => (still() ? read() : null)).catch(() => null);
    if (!answer || !still()) return;
    take(answer);
    update();
  }

  async function set(one: Partial<R>) {
    const still = sameSession();
    underWay = [...underWay, one];
    update();
    const settle = () => {
      underWay = underWay.filter((other) => other !== one);
    };
    try {
      const answer = await inTurn(() => change(one));
      settle();
      take(answer);
    } catch (error) {
      settle();
      throw error;
    } finally {
      if (still()) update();
    }
  }

  return { load, set };
}
