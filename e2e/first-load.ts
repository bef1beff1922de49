import type { AuthSession } from '@brovik/shared';
import { type Brovik, focusBlock } from './harness';

/**
 * What the app's first load may weigh on its way, in thousands of bytes. What the first screen doesn't need belongs
 * into a feature's screens.
 */
export const MOST_KB = 500;

/** The files that the backend has sent by the time a new browser shows the Focus home, and their bytes on the way. */
export async function firstLoad(brovik: Brovik, session: AuthSession) {
  const page = await brovik.openAs(session, 'about:blank');
  const network = await page.context().newCDPSession(page);
  const paths = new Map<string, string>();
  const files: { file: string; bytes: number }[] = [];
  network.on('Network.responseReceived', ({ requestId, response, type }) => {
    const path = new URL(response.url).pathname;
    // The page has the address of a record, too.
    const isFile = type === 'Document' || /^\/(_expo|assets)\//.test(path);
    if (response.url.startsWith(brovik.backend.url) && isFile) paths.set(requestId, path);
  });
  network.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    const file = paths.get(requestId);
    if (file) files.push({ file, bytes: encodedDataLength });
  });
  await network.send('Network.enable');
  await page.goto(new URL('/lock', brovik.backend.url).href);
  await focusBlock(page).waitFor();
  await page.context().close();
  return files;
}
