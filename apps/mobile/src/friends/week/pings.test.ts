/*
 * Checks what a friend's ping state becomes after each kind of answer from the backend, and for
 * how long a sent ping counts. The API call is replaced by a spy, while the ping and toast stores
 * are the real ones and are emptied before each test.
 */
import { localDay, type PingState } from '@brovik/shared';
import { renderHook } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { ApiError } from '@/api/req';
import { squadApi } from '@/api/squad';
import { useToasts } from '@/ui/toast/toasts';

import { sendPing, usePingState, usePings } from './pings';

const ben = { userId: 'ben', name: 'Ben Osei' };
const stateOf = (told?: PingState) => renderHook(() => usePingState('ben', told)).result.current;

beforeEach(() => {
  usePings.setState({ sentOn: {} });
  useToasts.setState({ current: undefined });
});

// A conflict without 'locked' means that today's ping is spent, so 'sent' stays and nothing is
// said. The other two failures take the mark back and show a toast.
test.each([
  [undefined, 'sent', undefined],
  [new ApiError(409, '/ping', '{"error":"Again?"}'), 'sent', undefined],
  [new ApiError(409, '/ping', '{"error":"Not now","ping":"locked"}'), 'ready', 'Ben just locked in.'],
  [new ApiError(0, '/ping', 'no answer'), 'ready', "Couldn't ping Ben. Check your connection and try again."],
])('after the answer %s the friend is %s', async (failure, state, toast) => {
  const call = vi.spyOn(squadApi, 'ping');
  if (failure) call.mockRejectedValue(failure);
  else call.mockResolvedValue({});
  // Held without await at first, to see that 'sent' stands while the call is still open.
  const sent = sendPing(ben, true);
  expect(stateOf('ready')).toBe('sent');
  await sent;
  expect(call).toHaveBeenCalledWith('ben', true);
  expect(stateOf('ready')).toBe(state);
  expect(useToasts.getState().current?.text).toBe(toast);
});

test('a ping counts for its day, and not against a friend who is locked in', () => {
  usePings.setState({ sentOn: { ben: '2020-01-01' } });
  expect([stateOf('ready'), stateOf()]).toEqual(['ready', undefined]);
  usePings.setState({ sentOn: { ben: localDay() } });
  expect([stateOf('ready'), stateOf('locked')]).toEqual(['sent', 'locked']);
});
