/*
 * Checks useSquad() and the cache its screens share, mostly by deciding when each request is
 * answered. later() gives a promise that the test settles itself, so a change, another squad or
 * another session can come between a request and its answer. Such an answer is dropped, and asked
 * for again where the screen still wants it; the tests tell this from the data left on the hook.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { ApiError, setToken } from '@/api/req';

import { changeKept, primeSquad, useSquad } from './squad';

vi.mock('expo-router', () => import('../../test/focused-screen'));

// The cache lives as long as the module and its keys begin with the session token, so a new token
// keeps one test's 'feed' from showing in the next.
beforeEach(() => setToken(`${crypto.randomUUID()}.b.c`));

/**
 * The promise's executor runs at once, so `answer` is already the resolver when it is returned.
 * The comma after T keeps TSX from reading the type parameter as an element.
 */
const later = <T,>() => {
  let answer = (_: T) => {};
  const promise = new Promise<T>((resolve) => {
    answer = resolve;
  });
  return { promise, answer };
};

test('a screen opens with what it showed last and then with what is new; another session finds nothing', async () => {
  await primeSquad('feed', async () => 'old');
  const fresh = later<string>();
  const open = () => renderHook(() => useSquad(() => fresh.promise, [], { cache: 'feed' })).result;
  const screen = open();
  expect(screen.current.data).toBe('old');
  await act(async () => fresh.answer('new'));
  expect(screen.current.data).toBe('new');
  expect(open().current.data).toBe('new');
  setToken('x.y.z');
  expect(open().current.data).toBeNull();
});

test('what another screen changes shows at once, also after an answer that was on its way', async () => {
  const [older, newer] = [later<string>(), later<string>()];
  const answers = [Promise.resolve('old'), older.promise, newer.promise];
  const { result } = renderHook(() =>
    useSquad(() => answers.shift() ?? Promise.reject(new Error()), [], { cache: 'feed' }),
  );
  await waitFor(() => expect(result.current.data).toBe('old'));
  void result.current.refresh();
  // Goes through the screen's setData() and so raises its count of changes from 0 to 1. The
  // refresh under way began at 0, so it drops its 'old' and asks again, which takes `newer`.
  act(() => changeKept<string>('feed', (held) => `${held}, with a comment`));
  await act(async () => older.answer('old'));
  expect(result.current.data).toBe('old, with a comment');
  await act(async () => newer.answer('new'));
  expect(result.current.data).toBe('new');
});

test('a failed refresh keeps what is shown, unless that is gone, and tells the status', async () => {
  let answer = () => Promise.resolve(['post']);
  const { result } = renderHook(() => useSquad(() => answer(), []));
  await waitFor(() => expect(result.current.data).toEqual(['post']));
  answer = () => Promise.reject(new ApiError(500, '/feed', ''));
  await act(result.current.refresh);
  expect(result.current).toMatchObject({ data: ['post'], error: 500 });
  // Not an ApiError, so there is no status to tell and `error` becomes 0.
  answer = () => Promise.reject(new TypeError('odd'));
  await act(result.current.refresh);
  expect(result.current).toMatchObject({ data: ['post'], error: 0 });
  // Deleted on another device, or no longer shared.
  answer = () => Promise.reject(new ApiError(404, '/feed', ''));
  await act(result.current.refresh);
  expect(result.current).toMatchObject({ data: null, error: 404 });
});

test('an answer about the squad chosen before does not show as the next one’s', async () => {
  const answers = { a: later<string>(), b: later<string>() };
  const { result, rerender } = renderHook(
    ({ squad }) => useSquad(() => answers[squad].promise, [squad], { cache: `stats:${squad}` }),
    { initialProps: { squad: 'a' as 'a' | 'b' } },
  );
  rerender({ squad: 'b' });
  await act(async () => answers.b.answer('about b'));
  // Asked for under squad a: refresh() finds that the screen now asks for something else and
  // returns before it shows or caches this.
  await act(async () => answers.a.answer('about a'));
  expect(result.current.data).toBe('about b');
});

test('data that says the same as before redraws nothing', async () => {
  const draw = vi.fn();
  const { result } = renderHook(() => {
    draw();
    return useSquad(async () => ({ entries: [1] }), []);
  });
  await waitFor(() => expect(result.current.data).not.toBeNull());
  const drawn = draw.mock.calls.length;
  // Each fetch makes a new object, but show() sets no state when the record says the same and the
  // error is unchanged.
  await act(result.current.refresh);
  expect(draw).toHaveBeenCalledTimes(drawn);
  act(() => result.current.setData((held) => held && { entries: [...held.entries, 2] }));
  expect(result.current.data).toEqual({ entries: [1, 2] });
});

test('a screen that opened before the session was settled loads once it is', async () => {
  const answers = [later<string>(), later<string>()];
  // A call is recorded before the function runs, so the first request takes answers[0]. Requests
  // beyond the second stay open.
  const asked = vi.fn(() => (answers[asked.mock.calls.length - 1] ?? later<string>()).promise);
  const { result } = renderHook(() => useSquad(asked, []));
  // The first request began in the earlier session, so its answer is dropped and refresh() asks
  // again under this token.
  setToken('settled.b.c');
  await act(async () => answers[0]?.answer('nobody’s'));
  expect(result.current.data).toBeNull();
  await act(async () => answers[1]?.answer('mine'));
  expect(result.current.data).toBe('mine');
});

test('what the user changes while the screen loads is not undone by the answer', async () => {
  await primeSquad('feed', async () => ({ bumps: 0 }));
  const answers = [later<{ bumps: number }>(), later<{ bumps: number }>()];
  const asked = vi.fn(() => (answers[asked.mock.calls.length - 1] ?? later<{ bumps: number }>()).promise);
  const { result } = renderHook(() => useSquad(asked, [], { cache: 'feed' }));
  act(() => result.current.setData({ bumps: 1 }));
  await act(async () => answers[0]?.answer({ bumps: 0 }));
  expect(result.current.data).toEqual({ bumps: 1 });
  // This request began after the user's change, so the count of changes is the same at its end and
  // 3 replaces the 1.
  await act(async () => answers[1]?.answer({ bumps: 3 }));
  expect(result.current.data).toEqual({ bumps: 3 });
});
