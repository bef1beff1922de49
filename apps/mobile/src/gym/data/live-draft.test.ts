/*
 * Checks how long an unfinished workout survives in storage. Each test writes a draft, moves the
 * clock and reads the draft back through the folder's index, looking into localStorage where the
 * stored entry itself matters. The tests share one session, and the clock, storage and user are
 * set afresh before each of them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { appState } from '@/store/state';

import { clearLiveDraft, loadLiveDraft, saveLiveDraft } from '.';

const at = (text: string) => vi.setSystemTime(new Date(text));
/**
 * `current` points past the single exercise on purpose, so a read has to bring 7 down to 0. Saved
 * at 23:00, the draft reaches its twelve hours at 11:00 the next day.
 */
const session = {
  date: '2026-03-08',
  title: 'Push',
  startedAt: 5,
  exercises: [{ name: 'Bench press', restSec: 90, sets: [] }],
  current: 7,
  savedAt: new Date('2026-03-08T23:00:00').getTime(),
  spot: { lat: 1, lng: 2 },
};

beforeEach(() => {
  // Just `Date` is faked; timers stay real, so awaited work isn't held up by a stopped clock.
  vi.useFakeTimers({ toFake: ['Date'] });
  localStorage.clear();
  appState.setState({ userId: 'ann' });
});
afterEach(() => vi.useRealTimers());

test('a workout that was only opened goes on after midnight for twelve hours', async () => {
  await saveLiveDraft(session);
  at('2026-03-09T09:00:00');
  expect(await loadLiveDraft()).toMatchObject({ title: 'Push', current: 0, spot: { lat: 1, lng: 2 } });
  // Twelve hours and one minute after saving, with no set done: the read also deletes the entry.
  at('2026-03-09T11:01:00');
  expect(await loadLiveDraft()).toBeNull();
  expect(localStorage.getItem('brovik.gymDraft.v2')).toBeNull();
});

test('what was lifted waits for its user', async () => {
  const sets = [{ weight: '100', reps: '5', done: true }];
  await saveLiveDraft({ ...session, exercises: [{ name: 'Bench press', restSec: 90, sets }] });
  at('2026-03-12T08:00:00');
  expect(await loadLiveDraft()).toMatchObject({ exercises: [{ sets }] });
});

test('the draft of an older version is taken over', async () => {
  at('2026-03-08T12:00:00');
  const exercises = [
    {
      name: 'Curl',
      sets: [
        { weight: '30', reps: '10' },
        { weight: ' ', reps: '' },
      ],
    },
    { name: ' ', sets: [] },
  ];
  // The old format has no `done` and no `startedAt`: typed values make a set done, and the start
  // is taken from `savedAt`, hence 9.
  localStorage.setItem(
    'brovik.gymDraft',
    JSON.stringify({ date: '2026-03-08', title: '', exercises, savedAt: 9 }),
  );
  expect(await loadLiveDraft()).toMatchObject({
    title: 'Workout',
    startedAt: 9,
    exercises: [{ name: 'Curl', sets: [{ done: true }, { done: false }] }],
  });
  await clearLiveDraft();
  expect(await loadLiveDraft()).toBeNull();
});
