/*
 * Renders the mode screens on test routes against a fake phone and a store whose `changeMode` is a
 * mock, then checks what reaches each. The mock applies no change: `savedFields` runs the recorded
 * change functions on a given mode to show the fields they would save. The tests share the fake
 * phone and the mock, so `beforeEach` sets them back.
 */
import type { LockMode } from '@brovik/shared';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { useStore } from '@/store';
import { hideToast, ToastHost } from '@/ui';

import { lockOf } from '../../../test/account';
import { AppBlocker, blocker, phone, resetPhone } from '../../../test/fake-phone';
import { renderRoutes } from '../../../test/routes';
import { AppsScreen } from './apps-screen';
import { blankMode } from './mode';
import { ModeScreen } from './mode-screen';
import { ModesScreen } from './modes-screen';
import { SitesScreen } from './sites-screen';

// The screens import the native module by this path, so they and the tests act on the same fake.
vi.mock('@/native/app-blocker', () => import('../../../test/fake-phone'));

const changeMode = vi.fn(async (_id: string, _change: (mode: LockMode) => Partial<LockMode>) => {});
const savedFields = (mode: LockMode) => changeMode.mock.calls.map(([id, change]) => [id, change(mode)]);

const deep = blankMode('deep', 'Deep work');
const sleep: LockMode = { ...blankMode('sleep', 'Sleep'), blockMode: 'allowlist' };

function open(path: string, state: object = {}) {
  const lock = lockOf('u1', { modes: [deep, sleep], activeModeId: 'deep' }, state);
  useStore.setState({ changeMode, lockSettings: lock.settings, lockState: lock.state });
  const modeScreen = () => (
    <>
      <ModeScreen />
      <ToastHost />
    </>
  );
  renderRoutes(
    {
      './lock/modes.tsx': { default: ModesScreen },
      './lock/mode/[id].tsx': { default: modeScreen },
      './lock/apps/[id].tsx': { default: AppsScreen },
      './lock/sites/[id].tsx': { default: SitesScreen },
    },
    path,
  );
}
const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }));

beforeEach(() => {
  resetPhone();
  // Undoes the `spyOn` replacements, so one test's picker spy doesn't stay in place for the next.
  vi.restoreAllMocks();
  hideToast();
  changeMode.mockClear();
  AppBlocker.selectionStyle = 'system-picker';
  // Three and one give a plural and a singular label: "Blocks 3 apps" and "Allows 1 app".
  phone.picked = { deep: 3, sleep: 1 };
});

test('the system’s picker says how many apps a mode has', async () => {
  open('/lock/modes');
  await screen.findByRole('radio', { name: 'Deep work. Blocks 3 apps' });
  await screen.findByRole('radio', { name: 'Sleep. Allows 1 app' });
});

// Add-only picking needs a lock by this very mode and a blocklist. The second row fails on the
// allowlist and the third on `shouldLock`, so both open the full picker.
test.each([
  ['locks now', 'deep', { shouldLock: true, activeModeId: 'deep' }, 'presentAppPickerAddOnly'],
  ['allows only its apps', 'sleep', { shouldLock: true, activeModeId: 'sleep' }, 'presentAppPicker'],
  ['does not lock', 'deep', { shouldLock: false, activeModeId: 'deep' }, 'presentAppPicker'],
] as const)('the apps of a mode that %s', async (_, id, state, picker) => {
  open(`/lock/mode/${id}`, state);
  await screen.findByRole('button', { name: /^\d apps?/ });
  const pick = vi.spyOn(blocker, picker);
  // Nothing is left picked, so `iosSelectionActive` is saved as false. The one app kept back
  // brings the note only after add-only picking, as `pickApps` doesn't look at it.
  phone.nextPick = { count: 0, keptBack: 1 };
  press(/^\d apps?/);
  await waitFor(() => expect(savedFields(deep)).toEqual([[id, { iosSelectionActive: false }]]));
  expect(pick).toHaveBeenCalledExactlyOnceWith(id);
  const note = screen.queryByText('Unticked apps stay blocked until you unlock.');
  expect(note !== null).toBe(picker === 'presentAppPickerAddOnly');
  await screen.findByRole('button', { name: /^0 apps/ });
});

test('a list of apps that can’t be saved stays open with its ticks', async () => {
  AppBlocker.selectionStyle = 'app-list';
  open('/lock/apps/deep');
  fireEvent.click(await screen.findByText('Mail'));
  // Mail was ticked before the search narrowed the list; its tick must still count, giving "Block
  // 2 apps".
  fireEvent.change(screen.getByPlaceholderText('Search apps'), { target: { value: ' MA' } });
  expect(screen.queryByText('Chat')).toBeNull();
  fireEvent.click(screen.getByText('Maps'));
  // Only the first save fails; the second press must find the same ticks and then close the
  // screen.
  changeMode.mockRejectedValueOnce(new Error('No connection.'));
  press('Block 2 apps');
  await act(async () => {});
  press('Block 2 apps');
  const saved = ['deep', { androidPackages: ['com.mail', 'com.maps'] }];
  expect(savedFields(deep)).toEqual([saved, saved]);
  await waitFor(() => expect(screen.queryByText('Maps')).toBeNull());
});

test('hiding blocked apps reaches every mode and the places that block now, or is taken back', async () => {
  // Keeps the order of the native calls: the modes first, then the phone-wide flag, then the
  // places that block.
  const done: string[] = [];
  Object.assign(blocker, {
    setModeHidesApps: async (id: string, on: boolean) => done.push(`${id} ${on}`) > 0,
    setHideBlockedApps: async (on: boolean) => {
      // Switching off fails here after the per-mode writes, so `useSwitch` must put the switch
      // back to true.
      if (!on) throw new Error('No.');
      return done.push('all') > 0;
    },
  });
  phone.blocked.add('gym');
  vi.spyOn(blocker, 'applyPlaceBlock').mockImplementation(async (id) => done.push(id) > 0);
  open('/lock/modes');
  const hides = () => screen.findByRole('switch', { name: 'Hide blocked apps' });
  fireEvent.click(await hides());
  await waitFor(() => expect(done).toEqual(['deep true', 'sleep true', 'all', 'gym']));
  fireEvent.click(await hides());
  await act(async () => {});
  expect((await hides()).getAttribute('aria-checked')).toBe('true');
});

test('a site that lacks its ending stays in the field, which says so', async () => {
  open('/lock/sites/deep');
  const field = await screen.findByPlaceholderText<HTMLInputElement>(/^Add a site/);
  fireEvent.change(field, { target: { value: 'twitch' } });
  press('Add');
  expect(screen.getByRole('alert').textContent).toMatch(/whole address/);
  // A refused entry is neither saved nor cleared, and typing again removes the alert.
  expect([field.value, changeMode.mock.calls]).toEqual(['twitch', []]);
  fireEvent.change(field, { target: { value: 'twitch.tv' } });
  expect(screen.queryByRole('alert')).toBeNull();
  press('Add');
  await waitFor(() => expect(savedFields(deep)).toMatchObject([['deep', { blockedSites: ['twitch.tv'] }]]));
  expect(field.value).toBe('');
});
