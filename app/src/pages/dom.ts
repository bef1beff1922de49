/** The element of this id. */
export function find<T extends HTMLElement = HTMLElement>(id: string): T {
  const element = document.getElementById(id);
  if (!element) throw new Error(`No element #${id}.`);
  return element as T;
}

/** A new element with properties and content; texts are never read as markup. */
export function make<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  properties: Partial<HTMLElementTagNameMap[Tag]> = {},
  ...content: (Node | string)[]
): HTMLElementTagNameMap[Tag] {
  const element = Object.assign(document.createElement(tag), properties);
  element.append(...content);
  return element;
}

/** Sets only what differs, so that drawing again what already shows costs nothing and disturbs nobody. */
export function put<E extends HTMLElement>(element: E, properties: Partial<E>) {
  for (const name of Object.keys(properties) as (keyof E)[]) {
    if (element[name] !== properties[name]) element[name] = properties[name] as E[typeof name];
  }
}

/** Disables a button while its work runs, and gives the focus back that disabling takes. */
export async function whileBusy<T>(button: HTMLButtonElement, work: () => Promise<T>): Promise<T> {
  const focused = document.activeElement === button;
  button.disabled = true;
  try {
    return await work();
  } finally {
    button.disabled = false;
    if (focused && document.activeElement === document.body) button.focus();
  }
}
