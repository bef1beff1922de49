import type { MenuItem } from './shell';

/** A menu as pure data; a separator is null, an item without `id` is disabled. */
export type OutlineItem = {
  label: string;
  id?: string;
  checked?: boolean;
  submenu?: OutlineItem[];
} | null;

export interface MenuOutline {
  items: OutlineItem[];
  /**
   * What each item does, by its label: a click on a menu that was redrawn in the same moment never reaches
   * another item, and a menu that reads the same need not be drawn again.
   */
  clicks: Map<string, () => void>;
}

export function outlineOf(menu: MenuItem[]): MenuOutline {
  const clicks = new Map<string, () => void>();
  const outline = (item: MenuItem): OutlineItem => {
    if (item.separator) return null;
    const { label, click, checked, submenu } = item;
    let id: string | undefined;
    if (click) {
      id = label;
      while (clicks.has(id)) id += ' ';
      clicks.set(id, click);
    }
    return { label, id, checked, submenu: submenu?.map(outline) };
  };
  return { items: menu.map(outline), clicks };
}
