/*
 * Runs the dictation hook against a fake recogniser, so a test decides when permission is answered
 * and what is heard. `dictate` mounts the hook, toggles it and answers the request; `hear` then
 * fires the handler registered for an event. Both wait inside an async `act`, so that promises and
 * state updates settle before anything is expected.
 */
import { act, renderHook } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

/**
 * `vi.mock` is lifted above the imports, so what its factory uses has to be hoisted too.
 */
const phone = vi.hoisted(() => {
  // One handler per event name. Removing a listener deletes its entry, so later events reach
  // nobody.
  const heard: Record<string, (event?: unknown) => void> = {};
  return {
    heard,
    // A placeholder until permission is requested; the request then swaps in the function that
    // resolves its promise. An answer given before the toggle would be lost.
    answer: (_granted: boolean) => {},
    recognizer: {
      requestPermissionsAsync: () =>
        new Promise((resolve) => {
          phone.answer = (granted) => resolve({ granted });
        }),
      addListener: (event: string, handler: () => void) => {
        heard[event] = handler;
        return { remove: () => delete heard[event] };
      },
      start: vi.fn(),
      stop: vi.fn(),
      abort: vi.fn(),
    },
  };
});
vi.mock('@/native/optional-module', () => ({ optionalModule: () => phone.recognizer }));

import { useDialogs } from '../alert/requests';
import { appendTranscript, useDictation } from './use-dictation';

beforeEach(() => {
  vi.clearAllMocks();
});

const dictate = async (granted = true) => {
  const onFinal = vi.fn();
  const hook = renderHook(() => useDictation(onFinal));
  await act(async () => hook.result.current.toggle());
  await act(async () => phone.answer(granted));
  return { ...hook, onFinal };
};
/**
 * The `?.` lets a test fire an event whose listener is already gone.
 */
const hear = (event: string, detail?: unknown) => act(async () => phone.heard[event]?.(detail));
const result = (transcript: string, isFinal = false) => ({ isFinal, results: [{ transcript }] });

// Without a final transcript the last partial one is delivered, trimmed, while the partial on
// display keeps its spaces.
test('delivers the last thing understood when no final transcript came', async () => {
  const { result: dictation, onFinal } = await dictate();
  await hear('result', result(' wrote emails '));
  expect(dictation.current).toMatchObject({ recording: true, partial: ' wrote emails ' });
  await hear('end');
  expect(dictation.current).toMatchObject({ recording: false, partial: '' });
  expect(onFinal).toHaveBeenCalledExactlyOnceWith('wrote emails');
});

test('says nothing when only silence was heard', async () => {
  const { onFinal } = await dictate();
  await hear('result', result('  ', true));
  await hear('end');
  expect(onFinal).not.toHaveBeenCalled();
});

test('never listens to somebody who left, neither while recording nor while permission was asked', async () => {
  const { unmount, onFinal } = await dictate();
  await hear('result', result('secret'));
  unmount();
  expect(phone.recognizer.abort).toHaveBeenCalledOnce();
  await hear('end');
  expect(onFinal).not.toHaveBeenCalled();

  // The first half has already called `start` once, which would fail the last expectation.
  phone.recognizer.start.mockClear();
  const { result: dictation, unmount: leave } = renderHook(() => useDictation());
  await act(async () => dictation.current.toggle());
  leave();
  // Permission is granted only after the hook was unmounted, so the check behind the awaited
  // request has to stop it.
  await act(async () => phone.answer(true));
  expect(phone.recognizer.start).not.toHaveBeenCalled();
});

test('a refused permission leads to the settings', async () => {
  const { result: dictation } = await dictate(false);
  expect(dictation.current.recording).toBe(false);
  expect(useDialogs.getState().queue).toMatchObject([{ title: 'Microphone access needed' }]);
});

test('joins typed and spoken words by one space', () => {
  expect([appendTranscript(' a ', ' b '), appendTranscript('', ' b'), appendTranscript('a ', ' ')]).toEqual([
    'a b',
    'b',
    'a',
  ]);
});
