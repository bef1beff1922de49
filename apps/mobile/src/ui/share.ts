import { share as openShareSheet } from '@/native/share';

import { showToast } from './toast';

/** Shares a text, or an address with it. Where that was copied instead, a toast says so. */
export async function share(
  message: string,
  { url, copied = 'Copied. Paste it where you like.' }: { url?: string; copied?: string } = {},
) {
  // A dismissed share sheet fails too.
  const outcome = await openShareSheet(message, url).catch(() => null);
  if (outcome === 'copied') showToast({ text: copied });
}
