/*
 * Runs the onboarding store against a fake backend and the browser's localStorage to guard two
 * orders of events: changes made in two tabs, and answers sent while an earlier sending still
 * hangs.
 */
import { expect, test, vi } from 'vitest';

import { accountRoutes } from '../../test/account';
import { fakeBackend, lateAnswer } from '../../test/fake-backend';
import { signedInApp } from '../../test/fresh-app';

const RECORD = 'brovik.v2.onboarding';

async function signedIn() {
  const backend = fakeBackend(accountRoutes('ann'));
  await signedInApp();
  // Imported only after the sign-in, because loading the module already registers its load for
  // each user and its listener for other tabs.
  const { useOnboarding } = await import('./onboarding-store');
  await useOnboarding.getState().load();
  return { backend, onboarding: useOnboarding };
}

test('an answer changed in another tab is not put back by the next step in this one', async () => {
  const { onboarding } = await signedIn();
  onboarding.getState().set({ activityLevel: 'some' });
  // The store writes without being awaited. Going on too early could let this write land on top of
  // the other tab's record.
  await vi.waitFor(() => expect(localStorage.getItem(RECORD)).toContain('some'));
  localStorage.setItem(RECORD, JSON.stringify({ answers: { activityLevel: 'desk' }, step: 'verav' }));
  // A browser fires no storage event in the window that did the writing, so the test sends it
  // itself.
  dispatchEvent(new StorageEvent('storage', { key: RECORD }));
  await vi.waitFor(() => expect(onboarding.getState().answers.activityLevel).toBe('desk'));
  // Any step writes the whole record, answers included, which is how stale ones would come back.
  onboarding.getState().setStep('plan');
  await vi.waitFor(() =>
    expect(JSON.parse(localStorage.getItem(RECORD) ?? '')).toMatchObject({
      answers: { activityLevel: 'desk' },
      step: 'plan',
    }),
  );
});

test('the answers arrive in the order in which they were given, also when the first sending is slow', async () => {
  const { backend, onboarding } = await signedIn();
  const slow = lateAnswer();
  const sent: unknown[] = [];
  backend.routes['PUT /v2/onboarding/answers'] = ({ body }: { body?: unknown }) => {
    sent.push((body as { activityLevel: string }).activityLevel);
    return sent.length === 1 ? slow.route() : {};
  };
  const { set, sync } = onboarding.getState();
  set({ activityLevel: 'some' });
  const first = sync();
  await vi.waitFor(() => expect(sent).toEqual(['some']));
  set({ activityLevel: 'desk' });
  const last = sync();
  // Gives the second sending time to go out wrongly; without the pause the next check would prove
  // little.
  await new Promise((later) => setTimeout(later, 20));
  expect(sent).toEqual(['some']);
  slow.arrive({});
  await Promise.all([first, last]);
  expect(sent).toEqual(['some', 'desk']);
});
