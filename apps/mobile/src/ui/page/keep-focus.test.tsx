/*
 * Checks where the keyboard's focus lands once the button that had it is gone or disabled. Each
 * test renders a small page as the index route, presses its button with Enter and looks at the
 * active element. The components here move no focus themselves: an observer of the document does,
 * in a timer after the press, so the tests wait before they compare.
 */
import { act, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { useState } from 'react';
import { View } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';

import { plainLayout, renderRoutes } from '../../../test/routes';
import { Btn } from '../controls/button';
import { Field } from '../controls/field';
import { DeleteRow, Group, Row } from '../lists';
import { Page } from './page';

// Otherwise the touch screen that one test mocks would hold for the tests after it.
afterEach(() => vi.restoreAllMocks());

/** What was pressed is gone, or takes no further press. */
function Kitchen({ stays }: { stays: boolean }) {
  const [isDone, setDone] = useState(false);
  return (
    <Page title="Kitchen">
      <View>
        {(stays || !isDone) && <Btn label="Add oats" disabled={isDone} onPress={() => setDone(true)} />}
        <Field aria-label="Other food" />
        <Btn label="Save" />
      </View>
    </Page>
  );
}

async function press(stays: boolean, how: (button: HTMLElement) => Promise<unknown>) {
  const index = { default: () => <Kitchen stays={stays} /> };
  renderRoutes({ './_layout.tsx': plainLayout, './index.tsx': index }, '/');
  await how(await screen.findByRole('button', { name: 'Add oats' }));
  // The focus moves in a timer that the change to the page starts, so right after the press it
  // isn't there yet.
  await new Promise((resolve) => setTimeout(resolve, 20));
  return document.activeElement;
}
const byKey = (button: HTMLElement) => {
  // Enter goes to what has the focus, and taking the focus is also what records the button's
  // place.
  button.focus();
  return userEvent.keyboard('{Enter}');
};

test('the keyboard goes on at what took the place of a pressed button', async () => {
  // The button was the first child of its View; with it gone, the field is the first.
  expect((await press(false, byKey))?.getAttribute('aria-label')).toBe('Other food');
});

test('the keyboard goes on beside a button that takes no further press', async () => {
  // The disabled button still holds its place and nothing stands before it, so the search widens
  // to the View around it, where the field is the first control that can be used.
  expect((await press(true, byKey))?.getAttribute('aria-label')).toBe('Other food');
});

// With no keys the focus waits on "Help" and moves when "Add it" loads nearer to the old place.
// Shift+Tab takes it to "Cancel", and that key press also ends the waiting, so the load moves
// nothing.
test.each([
  ['goes on at what loads in the place of a pressed button', '', 'Add it'],
  ['stays where its user has taken it meanwhile', '{Shift>}{Tab}', 'Cancel'],
])('the keyboard %s', async (_, keys, name) => {
  // Set anew by each render, so that the test can finish the loading from outside the component.
  let load = () => {};
  const Lookup = () => {
    const [state, setState] = useState<'asks' | 'loads' | 'found'>('asks');
    load = () => setState('found');
    return (
      <Page title="Barcode">
        <Btn label="Cancel" />
        <Btn label="Help" />
        <View>
          {state === 'asks' && <Btn label="Look it up" onPress={() => setState('loads')} />}
          {state === 'found' && <Btn label="Add it" />}
        </View>
      </Page>
    );
  };
  renderRoutes({ './_layout.tsx': plainLayout, './index.tsx': { default: Lookup } }, '/');
  const focused = (label: string) =>
    vi.waitFor(() => expect(document.activeElement).toBe(screen.getByRole('button', { name: label })));
  await byKey(await screen.findByRole('button', { name: 'Look it up' }));
  await focused('Help');
  if (keys) await userEvent.keyboard(keys);
  act(load);
  await focused(name);
});

test('on a touch screen it opens no field', async () => {
  // Answers yes to every media query, also to the one for a coarse pointer, so the field is passed
  // over and "Save" is next.
  vi.spyOn(window, 'matchMedia').mockReturnValue({ matches: true } as MediaQueryList);
  expect((await press(false, byKey))?.textContent).toBe('Save');
});

test('the keyboard goes on at the title where only a deletion is left', async () => {
  const Recipe = () => {
    const [isUsed, setUsed] = useState(false);
    return (
      <Page title="Oats">
        <Group>
          {!isUsed && <Row label="Use this week" onPress={() => setUsed(true)} />}
          <DeleteRow label="Delete recipe" onPress={() => {}} />
        </Group>
      </Page>
    );
  };
  renderRoutes({ './_layout.tsx': plainLayout, './index.tsx': { default: Recipe } }, '/');
  await byKey(await screen.findByRole('button', { name: 'Use this week' }));
  // The delete row is now first in the group, but a destructive control is refused as a place to
  // go on, which leaves the page's heading.
  await vi.waitFor(() => expect(document.activeElement).toBe(screen.getByRole('heading', { name: 'Oats' })));
});

test('the keyboard goes on at the step that the next part of the page is at', async () => {
  const Workout = () => {
    const [lift, setLift] = useState('Squat');
    return (
      <Page title="Legs">
        <View key={lift}>
          <Btn label={`How to ${lift}`} />
          <View aria-current="step">
            <Btn label={`${lift} done`} onPress={() => setLift('Lunge')} />
          </View>
        </View>
      </Page>
    );
  };
  renderRoutes({ './_layout.tsx': plainLayout, './index.tsx': { default: Workout } }, '/');
  await byKey(await screen.findByRole('button', { name: 'Squat done' }));
  // The new `key` replaces the whole View, so the place is found from its parent. In the new part
  // the current step goes before "How to Lunge", though that button comes first.
  await vi.waitFor(() => expect(document.activeElement?.textContent).toBe('Lunge done'));
});
