/** Draws an icon as the only content of a place; an unknown one leaves it empty. */
export function drawIcon(place: Element, name = '') {
  const table: Record<string, string> = typeof ICONS === 'undefined' ? {} : ICONS;
  place.innerHTML = (Object.hasOwn(table, name) && table[name]) || '';
}

/** Fills every place that names its icon in `data-icon`. */
export function drawIcons() {
  for (const place of document.querySelectorAll<HTMLElement>('[data-icon]'))
    drawIcon(place, place.dataset.icon);
}
