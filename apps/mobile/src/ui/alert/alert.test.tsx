/*
 * Tests the app's own dialogs from the call that opens one to the answer the caller gets, with a
 * real host and simulated typing and clicks. Requests wait in a queue that is module state, so it
 * survives from test to test. Each test therefore closes whatever it opens; a dialog left behind
 * would stand before the next test's own.
 */
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';

import { AlertHost, showAlert, showPrompt } from '.';

const setup = () => {
  render(<AlertHost />);
  return userEvent.setup();
};

test('runs the action of the pressed button, and only that one', async () => {
  const user = setup();
  const [keep, remove] = [vi.fn(), vi.fn()];
  showAlert('Delete place?', 'Its apps stop being blocked there.', [
    { text: 'Cancel', style: 'cancel', onPress: keep },
    { text: 'Delete', style: 'destructive', onPress: remove },
  ]);
  expect((await screen.findByRole('alertdialog')).textContent).toContain(
    'Its apps stop being blocked there.',
  );
  await user.click(screen.getByRole('button', { name: 'Delete' }));
  expect(remove).toHaveBeenCalledOnce();
  expect(keep).not.toHaveBeenCalled();
  expect(screen.queryByRole('alertdialog')).toBeNull();
});

// Both alerts have the same buttons, and only the second one's style differs. Focus goes to Cancel
// when that style is destructive and to Go when it is default, which is what Enter then presses.
test.each([
  ['Enter keeps what a destructive button would delete', '{Enter}', 'destructive', 'cancel'],
  ['Enter takes the default button', '{Enter}', 'default', 'go'],
  ['Escape cancels', '{Escape}', 'default', 'cancel'],
] as const)('%s', async (_, key, style, expected) => {
  const user = setup();
  const chosen = vi.fn();
  showAlert('Sure?', undefined, [
    { text: 'Cancel', style: 'cancel', onPress: () => chosen('cancel') },
    { text: 'Go', style, onPress: () => chosen('go') },
  ]);
  await screen.findByRole('alertdialog');
  await user.keyboard(key);
  // Compares the whole list of calls, so a second action or a repeated one fails as well.
  expect(chosen.mock.calls).toEqual([[expected]]);
});

// The second case stacks because of a text over 12 characters, the third because there are more
// than two buttons. Sorting moves only Cancel: Back and Go keep their order.
test.each([
  ['beside the action', ['Cancel', 'Go'], ['Cancel', 'Go']],
  ['below what has no room beside it', ['Cancel', 'Start the other one'], ['Start the other one', 'Cancel']],
  ['below several', ['Back', 'Go', 'Cancel'], ['Back', 'Go', 'Cancel']],
])('the way out stands %s', async (_, texts, shown) => {
  const user = setup();
  showAlert(
    'Sure?',
    undefined,
    texts.map((text) => ({ text, style: text === 'Cancel' ? 'cancel' : 'default' })),
  );
  await screen.findByRole('alertdialog');
  expect(screen.getAllByRole('button').map(({ textContent }) => textContent)).toEqual(shown);
  // Empties the queue for the next case.
  await user.keyboard('{Escape}');
});

// Neither alert names a button, so each gets a single OK, which Escape presses too. Closing the
// first one moves the second to the head of the queue.
test('a second alert waits for the first, and Escape closes a lone OK', async () => {
  const user = setup();
  showAlert('First');
  showAlert('Second');
  await screen.findByText('First');
  expect(screen.queryByText('Second')).toBeNull();
  await user.keyboard('{Escape}');
  await screen.findByText('Second');
  await user.click(screen.getByRole('button', { name: 'OK' }));
  expect(screen.queryByRole('alertdialog')).toBeNull();
});

test('a prompt answers its text, an emptied one too, and null when cancelled', async () => {
  const user = setup();
  const typed = showPrompt('What are you working on?', { value: 'Emails' });
  await screen.findByRole('textbox');
  // The field has the focus and its starting text is selected, so typing replaces "Emails" instead
  // of adding to it.
  await user.keyboard('Tax return{Enter}');
  expect(await typed).toBe('Tax return');

  const emptied = showPrompt('What are you working on?', { value: 'Emails' });
  await user.clear(await screen.findByRole('textbox'));
  await user.click(screen.getByRole('button', { name: 'Save' }));
  // An empty string is an answer of its own; callers must not take it for a cancelled prompt,
  // which gives null.
  expect(await emptied).toBe('');

  const cancelled = showPrompt('What are you working on?');
  await screen.findByRole('textbox');
  await user.keyboard('{Escape}');
  expect(await cancelled).toBeNull();
});
