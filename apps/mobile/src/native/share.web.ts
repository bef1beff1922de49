import { setStringAsync } from 'expo-clipboard';

import type * as Phone from './share';

/** Computers' browsers mostly have no share sheet: there the address goes to the clipboard. */
export const share: typeof Phone.share = async (message, url) => {
  if (navigator.share) {
    await navigator.share({ text: message, url });
    return 'shared';
  }
  await setStringAsync(url);
  return 'copied';
};
