import { type FeedPost, MINUTE_MS } from '@brovik/shared';
import type { FinishedLock } from '../lock/lock';
import { iso } from '../time';
import { withoutGaps } from './stored-posts';

const timeOf = (text: unknown) => Date.parse(String(text));

/** Whether a lock was for a task: not when it began later, under a name of its own. */
function isForTask({ startedAt, endedAt, title = '' }: FinishedLock, { summary }: FeedPost): boolean {
  const taskStart = timeOf(summary.startedAt);
  if (endedAt && Date.parse(endedAt) <= taskStart) return false;
  // The name is typed by hand, and may be cut short.
  const isNamedSo = String(summary.title).toLowerCase().startsWith(title.toLowerCase());
  return isNamedSo || Date.parse(startedAt) <= taskStart;
}

/**
 * What the locks since its start say about a task: the last of them is the one it was worked on in, and
 * the Block counts them.
 */
export function withLocks(task: FeedPost, locks: readonly FinishedLock[]): FeedPost {
  const during = locks.filter((lock) => isForTask(lock, task));
  return {
    ...task,
    summary: {
      ...task.summary,
      ...withoutGaps({
        veravLockIns: during.filter(({ verifiedEnd }) => verifiedEnd).length || undefined,
        lockSessionId: during.at(-1)?.id,
        lockedNow: during.some(({ endedAt }) => !endedAt) || undefined,
      }),
    },
  };
}

/** The task for those who don't see its author's lock-ins. */
export function withoutLocks(task: FeedPost): FeedPost {
  const { veravLockIns, lockSessionId, lockedNow, ...summary } = task.summary;
  return { ...task, summary };
}

/** A task in progress as it stays once it is done. */
export function doneTask<Task extends FeedPost>(
  task: Task,
  locks: readonly FinishedLock[],
  now: number,
): Task {
  const { lockedNow: _, ...summary } = withLocks(task, locks).summary;
  const minutes = Math.round((now - timeOf(summary.startedAt)) / MINUTE_MS);
  return { ...task, summary: { ...summary, status: 'done', doneAt: iso(now), minutes } };
}
