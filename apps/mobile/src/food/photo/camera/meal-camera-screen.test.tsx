/*
 * Runs the camera screen on its real route with a fake camera, and follows a photo to the next
 * screen and barcodes to their lookup. The lookup is a spy, so that the tests can count which
 * codes got as far as a request.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { camera } from '../../../../test/fake-camera';
import { renderRoutes } from '../../../../test/routes';
import { fuelApi } from '../../fuel/fuel-api';
import { openMealShot, peekMealShot } from '../../fuel/hand-over';
import { MealCameraScreen } from './meal-camera-screen';

vi.mock('@/native/camera', () => import('../../../../test/fake-camera'));
vi.mock('@/ai-consent/gate', () => ({ allowsAiPhoto: async () => true }));

const barcode = vi.spyOn(fuelApi, 'barcode');
const button = (name: string) => screen.findByRole('button', { name });
const press = async (name: string) => fireEvent.click(await button(name));
const show = (code: string) => act(() => camera.show(code));

beforeEach(() => {
  localStorage.clear();
  // Unless a test says otherwise, a code is looked up and has no food.
  barcode.mockReset().mockResolvedValue({ food: null });
  // A shot for another slot is already waiting, so the first test can only pass if the new photo
  // replaces it.
  openMealShot({ uri: '', slot: 'lunch', at: 0 });
  const other = { default: () => null };
  renderRoutes(
    {
      './fuel/index.tsx': other,
      './fuel/photo.tsx': other,
      './fuel/camera.tsx': { default: MealCameraScreen },
    },
    '/fuel/camera?slot=dinner&date=2026-03-03',
  );
});

// The slot and the day come from the address of the route, and the note arrives without the spaces
// around it.
test('a photo goes on with its slot, its day and the note', async () => {
  await press('Add a note');
  const note = await screen.findByLabelText('Note');
  fireEvent.change(note, { target: { value: '  extra hummus ' } });
  fireEvent.blur(note);
  await press('Snap');
  await waitFor(() => expect(window.location.pathname).toBe('/fuel/photo'));
  expect(peekMealShot()).toMatchObject({
    ...camera.picture,
    slot: 'dinner',
    date: '2026-03-03',
    note: 'extra hummus',
  });
});

test('barcodes are read by themselves: one at a time, none while a note is written, and none once that is off', async () => {
  await button('Snap');
  // Too short, too long, and with letters: none of them may reach the lookup.
  for (const code of ['12345', '12345678901234567', '12ab5678']) show(code);
  expect(barcode).not.toHaveBeenCalled();
  show('5200435000027');
  // Comes while the first code has the screen, and so is dropped, not queued.
  show('5200435000028');
  await screen.findByText('5200435000027 has no entry. Search for it instead, or scan again.');
  expect(barcode.mock.calls).toEqual([['5200435000027']]);

  // Back to framing, where a code would be read again; what stops the next one is the open note
  // alone.
  await press('Snap a photo instead');
  await press('Add a note');
  show('5200435000027');
  fireEvent.blur(await screen.findByLabelText('Note'));
  await press('Barcode scan on');
  await button('Barcode scan off');
  show('5200435000027');
  expect(barcode).toHaveBeenCalledTimes(1);
  // The choice is kept on the device, beyond this screen.
  expect(localStorage.getItem('brovik.fuel.cameraBarcodes')).toBe('0');
});
