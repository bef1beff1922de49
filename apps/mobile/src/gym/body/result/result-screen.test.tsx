/*
 * Tests how a check-in's sharing is chosen and saved on the result screen, against a fake backend
 * whose routes each test changes as it goes. The level on screen, the account's usual level and
 * the level on the server can differ, and most cases here set them apart on purpose. The stores
 * are real, so a refresh is needed after the list of scans changes. What was sent is read from the
 * backend's requests or from a spy in the route.
 */
import { DEFAULT_PRIVACY } from '@brovik/shared';
import { cleanup, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { beforeEach, expect, test, vi } from 'vitest';

import { useStore } from '@/store';
import { usePrivacy } from '@/store/settings';
import { ActionSheetHost } from '@/ui';

import { accountRoutes } from '../../../../test/account';
import { fakeBackend, refuse } from '../../../../test/fake-backend';
import { plainLayout, renderRoutes } from '../../../../test/routes';
import { useScans } from '../scan-store';
import { ScanResultScreen } from './result-screen';

// Vitest moves this call above the imports, so the screen gets the fake module although it is
// imported earlier in the text.
vi.mock('@/native/kept-photos', () => import('../../../../test/fake-kept-photos'));

const SCAN = '/v2/gym/scans/s1';
const scan = {
  id: 's1',
  date: '2026-03-02',
  createdAt: '2026-03-02T08:00:00.000Z',
  overall: 60,
  muscles: {},
  share: 'private',
};

/**
 * Made anew for each test, so changed routes and recorded requests don't leak into the next one.
 */
let backend: ReturnType<typeof fakeBackend>;
// The order counts: storage is emptied before the app starts, and the backend is in place before
// bootstrap and the sign-in send their first requests.
beforeEach(async () => {
  localStorage.clear();
  backend = fakeBackend({ ...accountRoutes('ann'), '/v2/gym/scans': { scans: [scan] } });
  await useStore.getState().bootstrap();
  await useStore.getState().phoneVerify('5550100', '123456');
});

/**
 * The host is needed for the sheets that the screen opens, such as the question behind "Just this
 * time".
 */
const Result = () => (
  <>
    <ScanResultScreen />
    <ActionSheetHost />
  </>
);

/**
 * Renders an address and returns a press function that waits for an element by role and name, then
 * clicks it. The cleanup lets a test open the screen a second time; it unmounts the old one but
 * leaves the stores as they are.
 */
const open = (address: string) => {
  cleanup();
  const routes = {
    './_layout.tsx': plainLayout,
    './gym/scan/index.tsx': { default: () => null },
    './gym/plan-setup.tsx': { default: () => 'Before your plan' },
    './gym/scan/result.tsx': { default: Result },
  };
  renderRoutes(routes, address);
  const user = userEvent.setup();
  return async (name: string, role = 'button') => user.click(await screen.findByRole(role, { name }));
};

test('a check-in is made private also where its sharing only seems to have failed', async () => {
  const press = open('/gym/scan/result?id=s1');
  // A request that fails on the way may still have reached the server, so after this the app can't
  // know whether the scores are shared.
  backend.routes[`PATCH ${SCAN}`] = () => Promise.reject(new TypeError('Failed to fetch'));
  await press('Scores', 'tab');
  await press('Just this time');
  await press('Save');
  await screen.findByText("Couldn't save that");
  await press('OK');

  backend.routes[`PATCH ${SCAN}`] = refuse(503);
  // Private is also the level that the scan was loaded with. The save must send it all the same,
  // or a sharing that did get through would stay; the last request proves that it went out.
  await press('Private', 'tab');
  await press('Save');
  await screen.findByText("Sharing isn't available yet");
  await press('OK');
  expect(backend.requests.at(-1)).toMatchObject({ method: 'PATCH', body: { share: 'private' } });
});

test('a new check-in begins as shared as usual, until it was decided about', async () => {
  backend.routes['/v2/you/privacy'] = { privacy: { ...DEFAULT_PRIVACY, checkins: 'scores' } };
  const address = '/gym/scan/result?id=s1&fresh=1';
  const press = open(address);
  await screen.findByRole('tab', { name: 'Scores', selected: true });
  await press('Private', 'tab');
  await press('Just this time');
  await press('Save scan');
  // The browser's own way forward leads here again.
  open(address);
  // The address still says fresh=1 and the usual level is still scores, so only the earlier
  // decision can have selected Private.
  await screen.findByRole('tab', { name: 'Private', selected: true });
});

test('a new check-in that is said to start private stays so when the usual level is told late', async () => {
  backend.routes['/v2/gym/scans'] = { scans: [{ ...scan, id: 'late' }] };
  await useScans.getState().refresh();
  // The usual level can't be fetched while the screen opens, which is why it announces a private
  // start.
  backend.routes['/v2/you/privacy'] = refuse(503);
  open('/gym/scan/result?id=late&fresh=1');
  await screen.findByText(/so this one starts private/);
  backend.routes['/v2/you/privacy'] = { privacy: { ...DEFAULT_PRIVACY, checkins: 'photos' } };
  // Coming back into view has the app ask for the privacy settings again, this time with an
  // answer.
  document.dispatchEvent(new Event('visibilitychange'));
  await vi.waitFor(() => expect(usePrivacy.getState().privacy.checkins).toBe('photos'));
  // Looked up without waiting: the new level has arrived in the store by now, and neither the
  // sentence nor the tab may have followed it.
  screen.getByText(/so this one starts private/);
  screen.getByRole('tab', { name: 'Private', selected: true });
});

test('what was chosen is saved before a plan is made', async () => {
  const press = open('/gym/scan/result?id=s1');
  // While the save is refused, the way to the plan has to stop at the error instead of dropping
  // the choice.
  backend.routes[`PATCH ${SCAN}`] = refuse(500);
  await press('Scores', 'tab');
  await press('Just this time');
  await press('Build my plan');
  await screen.findByText("Couldn't save that");
  await press('OK');

  backend.routes[`PATCH ${SCAN}`] = { scan: { ...scan, share: 'scores' } };
  // The choice is still there after the error, so a second press saves scores and then goes on to
  // the plan's questions.
  await press('Build my plan');
  await screen.findByText('Before your plan');
  expect(backend.requests.at(-1)).toMatchObject({ method: 'PATCH', body: { share: 'scores' } });
});

test('a new check-in is shared as the account has it now, not as this device remembers', async () => {
  // Notes each level that reaches the server, so the cases below can tell what was sent and also
  // that nothing was.
  const shared = vi.fn();
  backend.routes[`PATCH ${SCAN}`] = ({ body }: { body?: unknown }) => {
    shared((body as { share: string }).share);
    return { scan };
  };
  const usual = (checkins: string) => ({ privacy: { ...DEFAULT_PRIVACY, checkins } });
  // Opens a fresh check-in while the account answers with the first level, then changes the answer
  // just before saving. Waiting for the Scores tab in between makes sure that the first level was
  // taken up. Each call uses its own id and the same spy route.
  const save = async (id: string, before: object, now: object) => {
    backend.routes['/v2/gym/scans'] = { scans: [{ ...scan, id }] };
    backend.routes[`PATCH /v2/gym/scans/${id}`] = backend.routes[`PATCH ${SCAN}`] as object;
    await useScans.getState().refresh();
    backend.routes['/v2/you/privacy'] = before;
    const press = open(`/gym/scan/result?id=${id}&fresh=1`);
    await screen.findByRole('tab', { name: 'Scores', selected: true });
    backend.routes['/v2/you/privacy'] = now;
    await press('Save scan');
  };
  // The screen shows Scores, but the account has turned to private by the time of the save, so
  // private is what goes out.
  await save('s2', usual('scores'), usual('private'));
  await vi.waitFor(() => expect(shared.mock.calls).toEqual([['private']]));

  // If the account can't be asked at the save, nothing is sent: the count stays at the 1 call from
  // the case above.
  await save('s3', usual('scores'), refuse(500));
  await screen.findByText("Couldn't save that");
  expect(shared).toHaveBeenCalledTimes(1);
});

test('who takes back photos that are not on this device hears that they are deleted', async () => {
  // This check-in is already shared with photos, so going down to Scores takes something back.
  backend.routes['/v2/gym/scans'] = { scans: [{ ...scan, share: 'photos', shareable: true }] };
  await useScans.getState().refresh();
  const press = open('/gym/scan/result?id=s1');
  await screen.findByText(/^Friends see your score, top muscles and its photos\./);
  await press('Scores', 'tab');
  await press('Just this time');
  await screen.findByText('Friends see your score and top muscles. Its photos are deleted from Brovik.');
});

test('the arrow keys pass a way of sharing without its question', async () => {
  backend.routes['/v2/gym/scans'] = { scans: [{ ...scan, share: 'photos', shareable: true }] };
  await useScans.getState().refresh();
  open('/gym/scan/result?id=s1');
  (await screen.findByRole('tab', { name: 'With photos', selected: true })).focus();
  // Two steps left lead from With photos past Scores to Private, and Enter picks it. Passing
  // Scores must not bring up the question that choosing it would.
  await userEvent.keyboard('{ArrowLeft}{ArrowLeft}{Enter}');
  await screen.findByRole('tab', { name: 'Private', selected: true });
  // The test before asked it, and its sheet may still be leaving.
  await vi.waitFor(() => expect(screen.queryByText('Share check-in scores from now on?')).toBeNull());
});
