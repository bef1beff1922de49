import { makeQueue } from '@/api/queue';
import { type ApiError, isRefusal } from '@/api/req';
import { untilDone } from '@/api/until-answered';

import { sameSession } from './account-change';
import { copyFor, forEachUser } from './owner';

/**
 * Changes that hold here at once, and of which the backend hears as soon as it answers: one after another, also when the
 * app was closed meanwhile. One that it refuses is dropped. They leave the device with their user.
 */
export function makeUntold<Change>(
  key: string,
  send: (change: Change) => Promise<unknown>,
  onRefused: (error: ApiError) => unknown,
) {
  const copy = copyFor<Change[]>(key);
  const inTurn = makeQueue();
  let changes: readonly Change[] = [];
  let loading = Promise.resolve();

  async function sendAll() {
    const still = sameSession();
    for (let [first] = changes; first !== undefined; [first] = changes) {
      const refusal = await send(first).then(
        () => undefined,
        (error) => {
          if (isRefusal(error)) return error;
          throw error;
        },
      );
      if (!still()) return;
      changes = changes.slice(1);
      await copy.write([...changes]);
      if (refusal) onRefused(refusal);
    }
  }

  const sendLeft = () => untilDone(key, () => inTurn(sendAll));

  forEachUser((still) => {
    changes = [];
    loading = copy.read().then((kept) => {
      if (!kept?.length || !still()) return;
      changes = [...kept, ...changes];
      void sendLeft();
    });
  });

  return {
    /** Takes up what an earlier run of the app couldn't tell. */
    load: () => loading,
    /** What the backend's answers don't hold yet, in its order. */
    left: () => changes,
    /** Never fails. It ends when the change is told, or can't be told now. */
    async add(change: Change) {
      changes = [...changes, change];
      await loading;
      void copy.write([...changes]);
      await sendLeft();
    },
  };
}
