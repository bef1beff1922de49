/*
 * Renders the reply card against a seeded store and reads its text back. Each test goes through
 * `setup`, which puts a session and any fake actions into the shared store before rendering.
 * Start, ping and reply times are given as ages, so the expected day does not depend on the
 * calendar.
 */
import type { AuditSession } from '@brovik/shared';
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';

import { useStore } from '@/store';

import { AuditReplyCard } from './audit-reply-card';

const ago = (ms: number) => new Date(Date.now() - ms).toISOString();
const DAY = 86_400_000;

const setup = (audit: Partial<AuditSession>, actions = {}) => {
  const session = { state: 'active', startAt: ago(1.5 * DAY), ...audit } as AuditSession;
  useStore.setState({ audit: session, ...actions });
  return render(<AuditReplyCard />).container;
};

// Ages trace through the day count: 1.5 days gives floor(1.5) + 1 = 2, and 8.5 days gives 9,
// capped at 7.
test.each([
  [{ lastPingAt: ago(1000) }, 'What did you do? (1–2 words)Sleep'],
  [{ lastPingAt: ago(2000), lastReplyAt: ago(1000) }, 'Time audit on · Day 2 of 7Sleep'],
  [{ startAt: ago(8.5 * DAY) }, 'Time audit on · Day 7 of 7Sleep'],
  [{ state: 'sleeping' as const }, "Marked asleep — pings pausedI'm awake"],
  [{ state: 'quiet-hours' as const }, "Quiet hours — pings pausedI'm awake"],
  [{ state: 'completed' as const }, ''],
])('%o reads "%s"', (audit, text) => {
  expect(setup(audit).textContent).toBe(text);
});

test('a reply that does not get through stays in the field', async () => {
  const user = userEvent.setup();
  const auditReply = vi.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue(undefined);
  setup({ lastPingAt: ago(1000) }, { auditReply });
  const field = screen.getByRole<HTMLInputElement>('textbox');
  await user.type(field, '  {Enter}');
  expect(auditReply).not.toHaveBeenCalled();
  // The two spaces from the blank attempt are still in the field, hence the trim below; the action
  // gets `emails` both times.
  await user.type(field, 'emails{Enter}');
  await vi.waitFor(() => expect(field.value.trim()).toBe('emails'));
  await user.click(screen.getByRole('button', { name: 'Send' }));
  expect(auditReply.mock.calls).toEqual([['emails'], ['emails']]);
  expect(field.value).toBe('');
});
