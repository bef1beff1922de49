import type { GroceryItem } from '@brovik/shared';

import { share } from '@/native/share';
import { showToast } from '@/ui';

import { listToShare } from './shopping';

/** Sends what is not in the cart yet to somebody else. */
export async function shareGroceries<Item extends Pick<GroceryItem, 'key' | 'name' | 'aisle'>>(
  items: readonly Item[],
  checked: readonly string[],
  amountOf: (item: Item) => string,
) {
  const how = await share(listToShare(items, checked, amountOf)).catch(() => undefined);
  if (how === 'copied') showToast({ text: 'Copied the grocery list' });
}
