/*
 * Tests the photo consent gate by counting how often it opens the sheet and by answering in the
 * sheet's place. Each test loads the gate afresh through `start`, asks for consent, waits for the
 * navigation and then answers. Stored consent is cleared between tests, but not between two starts
 * within one.
 */
import { beforeEach, expect, test, vi } from 'vitest';

const push = vi.fn();
// The factory reads `push` only when the router is first imported, which happens inside a test,
// after the constant is set.
vi.mock('expo-router', () => {
  const router = { router: { push } };
  return { ...router, default: router };
});

/** The gate as it is after a start of the app. */
async function start() {
  // Drops the gate's memory but not localStorage, just as a restart of the app would.
  vi.resetModules();
  return import('./gate');
}
const opened = (times: number) => vi.waitFor(() => expect(push).toHaveBeenCalledTimes(times));

beforeEach(() => {
  localStorage.clear();
  push.mockClear();
});

test('a no closes the gate and is asked again; a yes opens it for good', async () => {
  const gate = await start();
  // `isGateClosed` turns the rejection into true, and catching it at once keeps it from being
  // reported as unhandled.
  const first = gate.requireAiPhoto().catch(gate.isGateClosed);
  await opened(1);
  gate.answerPhotoConsent(false);
  expect(await first).toBe(true);
  const second = gate.requireAiPhoto();
  await opened(2);
  gate.answerPhotoConsent(true);
  await second;
  // After a fresh start only the stored answer can let this pass, so the count stays at 2.
  await (await start()).requireAiPhoto();
  expect(push).toHaveBeenCalledTimes(2);
});

test('a user’s yes is none of the next one’s, and counts again when they are back', async () => {
  const gate = await start();
  // Imported after `start`, so that this is the same store instance as the gate's.
  const { useStore } = await import('@/store');
  useStore.setState({ userId: 'ann' });
  const anns = gate.requireAiPhoto();
  await opened(1);
  gate.answerPhotoConsent(true);
  await anns;
  useStore.setState({ userId: 'ben' });
  const bens = gate.requireAiPhoto().catch(gate.isGateClosed);
  await opened(2);
  gate.answerPhotoConsent(false);
  expect(await bens).toBe(true);
  useStore.setState({ userId: 'ann' });
  await gate.requireAiPhoto();
  expect(push).toHaveBeenCalledTimes(2);
});

test('of two that ask before an answer, the later one gets it', async () => {
  const gate = await start();
  const first = gate.requireAiPhoto().catch(gate.isGateClosed);
  await opened(1);
  const second = gate.requireAiPhoto();
  // The second request answers the first with a no, yet uses the sheet that is already open: hence
  // one navigation.
  expect(await first).toBe(true);
  gate.answerPhotoConsent(true);
  await second;
  expect(push).toHaveBeenCalledTimes(1);
});
