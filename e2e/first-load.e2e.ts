/*
 * Opens the app as a new account and holds its first load under the limit.
 */
import { sumOf } from '@brovik/shared';
import { expect, test } from 'vitest';
import { firstLoad, MOST_KB } from './first-load';
import { startBrovik } from './harness';

test('the first load stays small on its way', async () => {
  const brovik = await startBrovik();
  const files = await firstLoad(brovik, await brovik.createAccount());
  // The limit counts thousands of bytes; the list of files becomes the failure message.
  expect(sumOf(files, ({ bytes }) => bytes) / 1000, JSON.stringify(files, null, 1)).toBeLessThan(MOST_KB);
  await brovik.close();
});
