/**
 * Runs tasks one after another, each when the last one has ended or failed. With `patienceMs`, a task that takes
 * longer no longer holds up the next.
 */
export function makeQueue(patienceMs?: number) {
  let turn: Promise<void> = Promise.resolve();
  return <T>(task: () => Promise<T>): Promise<T> => {
    const before = turn;
    const result = before.then(task);
    turn = new Promise((next) => {
      let timer: ReturnType<typeof setTimeout> | undefined;
      if (patienceMs !== undefined) {
        before.then(() => {
          timer = setTimeout(next, patienceMs);
        });
      }
      const ended = () => {
        clearTimeout(timer);
        next();
      };
      result.then(ended, ended);
    });
    return result;
  };
}

/** A silent backend holds up the next request this long at most. */
const PATIENCE_MS = 10_000;

export const makeRequestQueue = () => makeQueue(PATIENCE_MS);
