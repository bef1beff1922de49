import type { PageIcon } from './page-icons';

/** Draws an icon as the only content of a place; none leaves it empty. */
export function drawIcon(place: Element, name?: PageIcon) {
  const table = typeof ICONS === 'undefined' ? {} : ICONS;
  place.innerHTML = (name && table[name]) || '';
}

/** Fills every place that names its icon in `data-icon`. */
export function drawIcons() {
  for (const place of document.querySelectorAll<HTMLElement>('[data-icon]'))
    drawIcon(place, place.dataset.icon as PageIcon);
}
