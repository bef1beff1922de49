import { makeRequestQueue } from '@/api/queue';
import { inThisSession, onAccountChange } from '@/store/account-change';

/** The writes of the gym's records go out one after another. */
const inTurn = makeRequestQueue();

/**
 * The writes of one record that changes on the phone first. Whatever the backend says of it counts only while it is
 * newer than the last change here: older answers would undo what the user just did.
 */
export function makeWrites<Answer>(take: (answer: Answer) => void) {
  let changes = 0;
  /** Goes up when a write begins and when it has ended. */
  let moves = 0;
  let underWay = 0;
  onAccountChange(() => {
    changes += 1;
  });

  return {
    /** Never fails: what is refused stays here until the record is read again. */
    async write(send: () => Promise<Answer>): Promise<void> {
      changes += 1;
      const change = changes;
      moves += 1;
      underWay += 1;
      try {
        const answer = await inTurn(inThisSession(send));
        if (change === changes) take(answer);
      } catch {
        // The next read brings back what the backend holds.
      } finally {
        moves += 1;
        underWay -= 1;
      }
    },

    /** Ask before a read; the answer tells after it whether what was read is as new as the record here. */
    beginRead(): () => boolean {
      const before = moves;
      const quiet = underWay === 0;
      return () => quiet && before === moves;
    },
  };
}
