import { type FeedPost, MINUTE_MS } from '@brovik/shared';
import type { FinishedLock } from '../lock/lock';
import { iso } from '../time';
import { withoutGaps } from './stored-posts';

const timeOf = (text: unknown) => Date.parse(String(text));

/**
 * What the locks since its start say about a task: the last of them is the one it was worked on in, and
 * the Block counts them.
 */
export function withLocks(task: FeedPost, locks: readonly FinishedLock[]): FeedPost {
  const start = timeOf(task.summary.startedAt);
  const during = locks.filter(({ endedAt }) => !endedAt || Date.parse(endedAt) > start);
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
