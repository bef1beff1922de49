/*
 * With `openURL` mocked, checks that `openLink` passes on the https address and drops the script
 * and file ones.
 */
import { Linking } from 'react-native';
import { expect, test, vi } from 'vitest';

import { openLink } from './links';

test('only web pages are opened, wherever their address comes from', () => {
  const open = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  for (const url of ['javascript:alert(1)', 'file:///etc/passwd', 'https://commons.example/a']) openLink(url);
  expect(open.mock.calls).toEqual([['https://commons.example/a']]);
});
