/*
 * Drives setupTask with a fake backend whose replies are looked up in a table keyed by method and
 * path. The tests first read a task titled Essay through start, then change the table and call
 * refresh or markDone. What counts is the title shown afterwards and, for markDone, the exact
 * notifications. The table and the mocks' recorded calls are shared, so both are emptied before
 * each test.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import type { Companion } from '../companion';
import { setupTask } from './task';

const notify = vi.fn();
const answers: Record<string, object> = {};
/**
 * A request without an entry gets {}, which carries no error and so counts as success. That is how
 * the PATCH succeeds unless a test enters a failure for it.
 */
const apiAuthed = vi.fn(async (method: string, path: string) => answers[`${method} ${path}`] ?? {});
const CURRENT = 'GET /v2/squad/tasks/current';

const start = async () => {
  answers[CURRENT] = { task: { id: 't/1', summary: { title: 'Essay' } } };
  const task = setupTask({
    requests: { apiAuthed },
    shell: { notify },
    tray: { render() {} },
  } as unknown as Companion);
  await task.refresh();
  return task;
};

beforeEach(() => {
  vi.clearAllMocks();
  for (const key of Object.keys(answers)) delete answers[key];
});

it.each([
  [{ error: 'fetch failed' }, 'Essay'],
  [{ error: 'Server error 500' }, 'Essay'],
  [{ error: 'Server error 401' }, null],
  [{ error: 'not linked' }, null],
  [{}, null],
  [{ task: { id: 't/1' } }, null],
])('after the read %j the task is %j', async (answer, title) => {
  const task = await start();
  answers[CURRENT] = answer;
  await task.refresh();
  expect(task.title()).toBe(title);
});

it.each([
  [{ privacy: { tasks: 'friends' } }, 'Marked done. Posted to Friends.'],
  [{ privacy: { tasks: 'me' } }, 'Marked done.'],
  [{ error: 'fetch failed' }, 'Marked done.'],
])('marks it done and tells who sees it: %j', async (privacy, body) => {
  const task = await start();
  answers['GET /v2/you/privacy'] = privacy;
  const marked = task.markDone();
  // Checked before the await: the title has to go while the PATCH is still pending.
  expect(task.title()).toBeNull();
  await marked;
  // The slash in the id t/1 has to arrive as %2F, or it would split the path into one more
  // segment.
  expect(apiAuthed).toHaveBeenCalledWith('PATCH', '/v2/squad/tasks/t%2F1', { status: 'done' });
  expect(notify.mock.calls).toEqual([[{ title: 'Brovik', body }]]);
});

it('keeps a task that could not be marked done', async () => {
  const task = await start();
  answers['PATCH /v2/squad/tasks/t%2F1'] = { error: 'Server error 500' };
  await task.markDone();
  expect(notify.mock.calls).toEqual([[{ title: 'Brovik', body: "Couldn't mark it done. Try again." }]]);
  expect(task.title()).toBe('Essay');
});
