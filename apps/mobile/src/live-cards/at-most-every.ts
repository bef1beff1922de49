/** The system lets a card change only so often: for a new heart rate it waits this long. */
export const HEART_RATE_MS = 5000;

/** Leaves out the calls that follow too soon. */
export function atMostEvery(ms: number, run: () => void): () => void {
  let last = Number.NEGATIVE_INFINITY;
  return () => {
    const now = Date.now();
    if (now - last < ms) return;
    last = now;
    run();
  };
}
