/*
 * Takes the phone screen through refused and accepted requests in one rendering, and checks the
 * text that each answer leads to.
 */
import { fireEvent, screen } from '@testing-library/react';
import { test, vi } from 'vitest';

import { fakeBackend, refuse } from '../../test/fake-backend';
import { renderRoutes } from '../../test/routes';
import { PhoneScreen } from './phone-screen';

const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
const type = (field: string, value: string) =>
  fireEvent.change(screen.getByLabelText(field), { target: { value } });

test('a code that was not sent or not taken is told by its reason', async () => {
  // The steps wait for requestIdleCallback before they focus their field; timers take its place
  // here.
  vi.stubGlobal('requestIdleCallback', setTimeout);
  vi.stubGlobal('cancelIdleCallback', clearTimeout);
  const { routes } = fakeBackend({ 'POST /auth/phone/start': refuse(400) });
  renderRoutes({ './index.tsx': { default: PhoneScreen } }, '/');
  type('Phone number', '5551234567');
  press('Send code');
  await screen.findByText("Couldn't send a code. Check the number and try again.");
  // Replacing the route's answer between presses lets the same screen meet the next outcome. This
  // refusal shows the server's own words, unlike the 400 before it.
  routes['POST /auth/phone/start'] = refuse(429, 'Try again in an hour.');
  press('Send code');
  await screen.findByText('Try again in an hour.');
  routes['POST /auth/phone/start'] = { sent: true };
  press('Send code');

  // The code field exists only once this step has arrived.
  await screen.findByText('Sent to (555) 123-4567.');
  type('6-digit code', '123456');
  routes['POST /auth/phone/verify'] = refuse(410, 'That code no longer works.');
  press('Sign in');
  await screen.findByText('That code no longer works.');
});
