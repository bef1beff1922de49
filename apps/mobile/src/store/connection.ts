const waiting = new Set<() => void>();
let isLost = false;

/** Told by the lock's reads, which go on for as long as the app does. */
export function noteConnection(isThere: boolean) {
  const isBack = isLost && isThere;
  isLost = !isThere;
  if (isBack) for (const run of [...waiting]) run();
}

/** Runs this each time that the backend answers again, until the function it answers is called. */
export function onReconnect(run: () => void): () => void {
  waiting.add(run);
  return () => void waiting.delete(run);
}
