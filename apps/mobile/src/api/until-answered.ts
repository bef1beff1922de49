import { isUnanswered } from './api-error';

const AGAIN_MS = 1000;
/** A backend in trouble is pressed less. */
const TROUBLE_MS = 2000;
/** A connection that is gone may hold back what was asked on it: then the next thing is tried. */
const HELD_MS = 3000;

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

const pauseAfter = (error: unknown) => (isUnanswered(error) ? AGAIN_MS : TROUBLE_MS);

function askFirst() {
  next = undefined;
  const [first] = open;
  // Else nobody would hear of it.
  if (!first || waiting.size === 0) return;
  const [name, ask] = first;
  open.delete(name);
  open.set(name, ask);
  const held = setTimeout(askFirst, HELD_MS);
  next = held;
  ask().catch((error) => {
    if (next !== held) return;
    clearTimeout(held);
    next = setTimeout(askFirst, pauseAfter(error));
  });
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
      next ??= setTimeout(askFirst, pauseAfter(error));
    },
  );
  return answer;
}

const undone = new Map<string, () => void>();

/** Does what must get through to the backend: with its next answer to anything again, until it has. It never fails. */
export function untilDone(name: string, task: () => Promise<unknown>): Promise<void> {
  undone.get(name)?.();
  const stop = onReconnect(() => void untilDone(name, task));
  undone.set(name, stop);
  return untilAnswered(name, task).then(stop, () => {});
}
