/*
 * Opens a form sheet within a TabStack, beside a toast host that stands outside the stack, and
 * checks which of the two hosts draws the toast.
 */
import { act, screen } from '@testing-library/react';
import { router, Stack } from 'expo-router';
import { expect, test, vi } from 'vitest';

import { hideToast, showToast, ToastHost } from '@/ui';

import { renderRoutes } from '../../test/routes';
import { TabStack } from './tab-stack';

// The stack needs only this number from the button's module; with 0 nothing is added for a raised
// tile.
vi.mock('./focus-tab-button', () => ({ RAISED: 0 }));

test('a sheet draws its own toasts: on an iPhone it covers all that stands below it', async () => {
  const nothing = { default: () => null };
  renderRoutes(
    {
      './_layout.tsx': {
        default: () => (
          <>
            <TabStack>
              <Stack.Screen name="sheet" options={{ presentation: 'formSheet' }} />
            </TabStack>
            <ToastHost bottom={57} />
          </>
        ),
      },
      './index.tsx': nothing,
      './sheet.tsx': nothing,
      './ai-consent.tsx': nothing,
      './screen-time-ask.tsx': nothing,
    },
    '/',
  );
  await act(async () => router.push('/sheet'));
  act(() => showToast({ text: 'Saved' }));
  // The outer host was given 57, so 12px tells that the sheet's own host drew it. getByRole would
  // throw if both did.
  expect(screen.getByRole('alert').parentElement?.style.bottom).toBe('12px');
  // Toasts are kept outside the rendered tree, so this one is taken back by hand.
  act(() => hideToast());
});
