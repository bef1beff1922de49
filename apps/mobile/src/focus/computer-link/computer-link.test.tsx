/*
 * Tests the computer tile, its page, the film tile and the linking screen against the real store,
 * with only the actions that would reach the backend replaced by mocks. A test puts settings and
 * lock state into the store with hold, renders one element through open, and then presses buttons
 * by name. The assertions read the dialogs on screen and the exact arguments that updateLock or
 * approveDeviceLink received.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { useStore } from '@/store';
import { ActionSheetHost, AlertHost } from '@/ui';

import { lockOf } from '../../../test/account';
import { renderRoutes } from '../../../test/routes';
import { ComputerScreen } from './computer-screen';
import { LinkScreen } from './link-screen';
import { MacButton, type MacButtonProps } from './mac-button';
import { MacFilmButton } from './mac-film-button';

const updateLock = vi.fn(async () => {});
const approveDeviceLink = vi.fn();

/**
 * The alert and action sheet hosts are rendered next to the element, because the questions appear
 * in them and not in the element itself. The two extra routes are empty pages that give navigation
 * a place to land.
 */
function open(element: React.ReactElement) {
  const page = () => (
    <>
      {element}
      <AlertHost />
      <ActionSheetHost />
    </>
  );
  const other = { default: () => null };
  const routes = { './lock/mac-link.tsx': other, './lock/mac.tsx': other };
  renderRoutes({ './index.tsx': { default: page }, ...routes }, '/');
}

/**
 * Both halves of the lock are set together inside act, so a component that is already on screen
 * renders again before the next line. That lets a test change the lock halfway through.
 */
const hold = (settings: object, state: object = {}) => {
  const lock = lockOf('u1', settings, state);
  act(() => useStore.setState({ lockSettings: lock.settings, lockState: lock.state }));
};
/**
 * A string name has to match the whole accessible name, and getByRole throws unless exactly one
 * button fits.
 */
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

// The store outlives a single test. The mocks are put back and their recorded calls cleared, but
// lockSettings and lockState stay as the previous test left them unless hold replaces them.
beforeEach(() => {
  vi.clearAllMocks();
  useStore.setState({ updateLock, approveDeviceLink });
});

/**
 * A linked computer that follows the phone while no lock runs; the cases below override only what
 * they are about.
 */
const COMPUTER = { linked: true, online: true, syncs: true, locked: false };

// The tile asks for the opposite of syncs. With syncs false and locked true it asks to turn the
// lock on, which is allowed during a lock, so the question appears and its answer sends
// syncDesktop true.
test.each<[Partial<MacButtonProps>, string, string, string, boolean]>([
  [{}, 'Your computer locks with your phone', 'Leave your computer unlocked?', 'Leave unlocked', false],
  [{ syncs: false }, 'Your computer stays unlocked', 'Your next lock blocks', 'Lock computer', true],
  [
    { syncs: false, locked: true },
    'Your computer stays unlocked',
    'It stays locked until',
    'Lock computer',
    true,
  ],
])('the computer tile with %j asks first', async (props, label, question, answer, syncDesktop) => {
  open(<MacButton {...COMPUTER} {...props} />);
  press(label);
  expect((await screen.findByRole('alertdialog')).textContent).toContain(question);
  press(answer);
  expect(updateLock.mock.calls).toEqual([[{ syncDesktop }]]);
});

// False and undefined differ here: false leads to the linking page, while undefined means the lock
// is unread and leads to the computer's own page.
test.each([
  ['links a first computer', false, 'Link your computer', '/lock/mac-link'],
  ['does not offer that before the lock was read', undefined, 'Your computer', '/lock/mac'],
])('the computer tile %s', async (_, linked, label, path) => {
  open(<MacButton {...COMPUTER} linked={linked} />);
  press(label);
  await waitFor(() => expect(window.location.pathname).toBe(path));
});

// The page passes manualLock as the reason to refuse. With it true, switching off gives only the
// notice; with manualLock false and shouldLock still true, the question appears and warns that the
// computer unlocks now. Neither path saves anything, since the second one is cancelled.
test('a lock keeps the computer locked: by any lock in the tile, by a lock-in on its page', async () => {
  hold({}, { desktopLinked: true, shouldLock: true, manualLock: true });
  open(<ComputerScreen />);
  fireEvent.click(screen.getByRole('switch', { name: 'Lock with my phone' }));
  await screen.findByText("Can't unlock your computer now");
  press('OK');
  hold({}, { desktopLinked: true, shouldLock: true, manualLock: false });
  fireEvent.click(screen.getByRole('switch', { name: 'Lock with my phone' }));
  await screen.findByText('Leave your computer unlocked?');
  await screen.findByText('It unlocks now, before this lock ends.');
  press('Cancel');
  expect(updateLock).not.toHaveBeenCalled();
});

// A camera without the screen is "You" on the tile and "You only (camera)" in the sheet, where the
// tick marks the current choice. Choosing another one sends both flags, not just the one that
// changed.
test('the film tile names the choice and marks it in the sheet', async () => {
  hold({ macTimelapse: { screen: false, camera: true } });
  open(<MacFilmButton />);
  press('Computer timelapse: You');
  await screen.findByText('You only (camera) ✓');
  fireEvent.click(screen.getByText('Screen only'));
  const macTimelapse = { screen: true, camera: false };
  await waitFor(() => expect(updateLock.mock.calls).toEqual([[{ macTimelapse }]]));
});

test.each([
  [true, 1],
  [false, 0],
])(
  'a new computer is promised to lock with the phone only where that is on: %s',
  async (syncDesktop, told) => {
    // refreshLock is stubbed because a successful link starts seeComputer, which would call it
    // after its first wait.
    hold({ syncDesktop });
    useStore.setState({ refreshLock: async () => {} });
    approveDeviceLink.mockResolvedValue({ ok: true });
    open(<LinkScreen />);
    fireEvent.change(screen.getByLabelText('Code from your computer'), { target: { value: 'abcd-2345' } });
    press('Link computer');
    await screen.findByText('Link this computer to your account?');
    press("It's my computer, link it");
    await screen.findByText('Your computer is linked');
    expect(screen.queryAllByText(/block your computer too/)).toHaveLength(told);
  },
);

// The first code must come out of plainLinkCode too short to enable the button. The second is sent
// as ABCD2345, while the field keeps abcd-2345 as typed. Deleting one character is enough to clear
// the reason.
test('a refused code stays in its field, with the reason, until it is changed', async () => {
  open(<LinkScreen />);
  const field = screen.getByLabelText('Code from your computer');
  const type = (value: string) => fireEvent.change(field, { target: { value } });
  type('IO01-ABC');
  expect(screen.getByRole('button', { name: 'Link computer' })).toHaveProperty('disabled', true);
  type('abcd-2345');
  approveDeviceLink.mockResolvedValue({ ok: false });
  press('Link computer');
  await screen.findByText('Link this computer to your account?');
  press("It's my computer, link it");
  await screen.findByText("Couldn't link that computer.");
  expect(approveDeviceLink.mock.calls).toEqual([['ABCD2345']]);
  expect(field).toHaveProperty('value', 'abcd-2345');
  type('abcd-234');
  expect(screen.queryByText("Couldn't link that computer.")).toBeNull();
});

// The global is stubbed before rendering, because the screen looks at the window it runs in while
// it renders. The empty act lets pending effects and promises settle before the offers are
// counted.
test.each([
  ['the companion’s own window', { token: '', apiUrl: '' }, 1],
  ['a phone', undefined, 0],
])('whoever links from %s is told when the account has to be saved before', async (_, handed, offers) => {
  vi.stubGlobal('__brovik', handed);
  open(<LinkScreen />);
  await act(async () => {});
  expect(screen.queryAllByRole('button', { name: /^Save your account/ })).toHaveLength(offers);
  vi.unstubAllGlobals();
});
