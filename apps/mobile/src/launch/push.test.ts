/*
 * Sends raw payloads through `readPush` and `tapHref` together, covering which field wins, how an
 * alarm id is encoded, and the fallback to `/lock`.
 */
import { expect, test } from 'vitest';

import { readPush, tapHref } from './push';

test.each([
  [{ type: 'squad_invite', alarmId: 'a1' }, '/squad'],
  [{ type: 'lock', route: '/fuel' }, '/fuel'],
  [{ alarmId: 'a 1', route: '/fuel' }, '/alarm-ringing?alarmId=a%201'],
  [{ route: 'fuel' }, '/lock'],
  [{ type: 'news', route: 7 }, '/lock'],
  [{}, '/lock'],
])('a tapped push with %j opens %s', (data, href) => {
  expect(tapHref(readPush(data))).toBe(href);
});
