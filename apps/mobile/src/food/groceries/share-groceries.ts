import type { GroceryItem } from '@brovik/shared';

import { share } from '@/ui/share';

import { listToShare } from './shopping';

/** Sends what is not in the cart yet to somebody else. */
export async function shareGroceries<Item extends Pick<GroceryItem, 'key' | 'name' | 'aisle'>>(
  items: readonly Item[],
  checked: readonly string[],
  amountOf: (item: Item) => string,
) {
  await share(listToShare(items, checked, amountOf), { copied: 'Copied the grocery list' });
}
