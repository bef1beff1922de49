/*
 * Checks the header buttons, the scroll arithmetic of `revealBy`, and how a page names the window
 * and moves the focus. The first three tests need no navigation; the last two render real routes,
 * because a page acts on the focus of its screen.
 */
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { useState } from 'react';
import { View } from 'react-native';
import { expect, test, vi } from 'vitest';

import { plainLayout, renderRoutes } from '../../../test/routes';
import { Btn } from '../controls/button';
import { T } from '../text';
import { HeaderButtons } from './header-buttons';
import { Page } from './page';
import { revealBy } from './reveal';

test('header icons stand in for the text action, and say how much is new', () => {
  const right = { label: 'Save', onPress: vi.fn() };
  const icon = { icon: 'users', label: 'Friends', onPress: vi.fn() } as const;
  const { container, rerender } = render(<HeaderButtons right={right} icons={[{ ...icon, badge: 12 }]} />);
  // Comparing the whole list of buttons also proves that Save is gone. The label keeps the exact
  // 12, while the badge is cut to 9+.
  expect(screen.getAllByRole('button')).toEqual([screen.getByRole('button', { name: 'Friends, 12 new' })]);
  expect(container.textContent).toBe('9+');
  rerender(<HeaderButtons right={right} icons={[{ ...icon, badge: 0 }]} />);
  expect([screen.getByRole('button', { name: 'Friends' }), container.textContent]).toEqual([
    expect.anything(),
    '',
  ]);
  rerender(<HeaderButtons right={right} icons={[]} />);
  expect(screen.getByRole('button', { name: 'Save' })).toBeTruthy();
});

test('a disabled header action takes no press', async () => {
  const press = vi.fn();
  render(<HeaderButtons right={{ label: 'Save', onPress: press, disabled: true }} />);
  await userEvent.click(screen.getByText('Save'));
  expect(press).not.toHaveBeenCalled();
});

// The scroller starts at 100 and the footer at 600, with a margin of 12. Ending at 640 needs 640 +
// 12 - 600 = 52. The tall view would need 312, but its top has only 150 - 100 - 12 = 38 of room,
// which wins. The one above gives -60 - 100 - 12 = -172, so the page scrolls back.
test.each([
  ['shows already', { top: 200, bottom: 300 }, 0],
  ['ends under the footer', { top: 500, bottom: 640 }, 52],
  ['is taller than the room', { top: 150, bottom: 900 }, 38],
  ['stands above what is on show', { top: -60, bottom: 80 }, -172],
])('a view that %s', (_, view, amount) => {
  expect(revealBy(view, 100, 600)).toBe(amount);
});

test('the window is named after what is on show, also while what it hides still loads', async () => {
  const Home = () => {
    const [isLoaded, setLoaded] = useState(false);
    return (
      <>
        <View style={{ display: 'none' }}>
          <Page title="Focus">{isLoaded && <T>0 min</T>}</Page>
        </View>
        <Page headerShown={false}>
          <T role="heading" aria-level={1}>
            What's your name?
          </T>
          <Btn label="Load" onPress={() => setLoaded(true)} />
        </Page>
      </>
    );
  };
  renderRoutes({ './_layout.tsx': plainLayout, './index.tsx': { default: Home } }, '/');
  await userEvent.click(await screen.findByRole('button', { name: 'Load' }));
  // Mutation observers answer in a microtask, so after one timer the hidden page has had its
  // chance to take the title.
  await new Promise((resolve) => setTimeout(resolve));
  expect(document.title).toBe("What's your name? · Brovik");
});

test('the keyboard goes on at what a page shows anew from its top', async () => {
  const Lifts = () => {
    const [lift, setLift] = useState('Bench press');
    return (
      <Page title="Upper A" subject={lift}>
        <T role="heading" aria-level={2}>
          {lift}
        </T>
        <Btn label="Up next" onPress={() => setLift('Pull-ups')} />
      </Page>
    );
  };
  renderRoutes({ './_layout.tsx': plainLayout, './index.tsx': { default: Lifts } }, '/');
  const next = await screen.findByRole('button', { name: 'Up next' });
  // Enter presses the button that has the focus. The new `subject` must then move the focus off it
  // to the heading, although the button itself stays on the page.
  next.focus();
  await userEvent.keyboard('{Enter}');
  expect(document.activeElement?.textContent).toBe('Pull-ups');
});
