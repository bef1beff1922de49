import { makeRequestQueue } from '@/api/queue';

import { inThisSession } from './account-change';

/**
 * The traffic about one record that the backend holds; `take` puts its answers in place of the held record. Changes
 * are sent one after another, so that each is made from what the last one left. A read that crossed a change, or that
 * a later one has overtaken, is done again: its answer may be the older one. `isNewest`: no later change is on its way,
 * which a record that shows changes at once would lose again.
 */
export function makeExchange<Answer>(take: (answer: Answer, isNewest: boolean) => void) {
  const inTurn = makeRequestQueue();
  /** Goes up when a change is sent and when it has ended. */
  let moves = 0;
  let reads = 0;
  let newestRead = 0;
  let begun = 0;
  let ended = 0;
  let taken = 0;

  return {
    async read<T extends Answer>(ask: () => Promise<T>): Promise<T> {
      for (;;) {
        const before = moves;
        reads += 1;
        const number = reads;
        const answer = await ask();
        if (before !== moves || number < newestRead) continue;
        newestRead = number;
        take(answer, begun === ended);
        return answer;
      }
    },

    change<T extends Answer>(send: () => Promise<T>): Promise<T> {
      begun += 1;
      const number = begun;
      const exchange = inThisSession(async () => {
        moves += 1;
        try {
          const answer = await send();
          if (number > taken) {
            taken = number;
            take(answer, number === begun);
          }
          return answer;
        } finally {
          moves += 1;
        }
      });
      const answer = inTurn(exchange);
      const end = () => {
        ended += 1;
      };
      answer.then(end, end);
      return answer;
    },
  };
}
