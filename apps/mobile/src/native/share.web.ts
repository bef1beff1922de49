import { setStringAsync } from 'expo-clipboard';

import type * as Phone from './share';

/** Computers' browsers mostly have no share sheet: there the clipboard takes what would have been shared. */
export const share: typeof Phone.share = async (message, url) => {
  if (navigator.share) {
    await navigator.share({ text: message, url });
    return 'shared';
  }
  await setStringAsync(url ?? message);
  return 'copied';
};
