import { isUnanswered } from './api-error';

const AGAIN_MS = 1000;
/** A backend in trouble is pressed less. */
const TROUBLE_MS = 2000;

/** What was asked for in vain, the longest waiting first. */
const open = new Map<string, () => Promise<unknown>>();
const waiting = new Set<() => void>();
let next: ReturnType<typeof setTimeout> | undefined;

/** Runs this each time that what was asked for in vain is answered, until the function it answers is called. */
export function onReconnect(run: () => void): () => void {
  waiting.add(run);
  return () => void waiting.delete(run);
}

function settle(name: string) {
  if (!open.has(name)) return;
  open.clear();
  for (const run of [...waiting]) run();
}

function askFirst() {
  next = undefined;
  const [ask] = open.values();
  // Else nobody would hear of it.
  if (waiting.size > 0) ask?.().catch(() => {});
}

/**
 * Asks, and after a failure asks again until there is an answer. Of all that has failed one thing is asked for at a
 * time: with its answer the rest is read again by whoever shows it. `isOver`: the failure is the answer.
 */
export function untilAnswered<T>(
  name: string,
  ask: () => Promise<T>,
  isOver: (error: unknown) => boolean = () => false,
): Promise<T> {
  const answer = ask();
  answer.then(
    () => settle(name),
    (error) => {
      if (isOver(error)) return settle(name);
      open.delete(name);
      open.set(name, () => untilAnswered(name, ask, isOver));
      if (!next) next = setTimeout(askFirst, isUnanswered(error) ? AGAIN_MS : TROUBLE_MS);
    },
  );
  return answer;
}

const untold = new Map<string, () => void>();

/** Does what must reach the backend: with the next answer to anything again, until it has. It never fails. */
export function untilTold(name: string, tell: () => Promise<unknown>): Promise<void> {
  untold.get(name)?.();
  const stop = onReconnect(() => void untilTold(name, tell));
  untold.set(name, stop);
  return untilAnswered(name, tell).then(stop, () => {});
}
