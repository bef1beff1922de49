import './tray.css';
import type { TrayPage } from './tray';

declare const shell: TrayPage;

const byId = <E extends HTMLElement>(id: string) => document.getElementById(id) as E;

function element<K extends keyof HTMLElementTagNameMap>(
  tag: K,
  props: Partial<HTMLElementTagNameMap[K]>,
  ...children: (Node | string)[]
) {
  const made = Object.assign(document.createElement(tag), props);
  made.append(...children);
  return made;
}

type View = Parameters<Parameters<TrayPage['onView']>[0]>[0];

function menuItem(item: View['menu'][number]): HTMLElement {
  if (item === null) return element('hr', {});
  const { label, id, checked, submenu } = item;
  if (submenu) {
    return element(
      'details',
      { className: 'submenu' },
      element('summary', {}, label),
      ...submenu.map(menuItem),
    );
  }
  const button = element('button', { disabled: !id, onclick: () => void shell.click(id ?? '') }, label);
  button.role = checked === undefined ? 'menuitem' : 'menuitemcheckbox';
  if (checked !== undefined) button.ariaChecked = String(checked);
  return button;
}

function notification({ id, title, body }: View['notifications'][number]) {
  const onclick = () => void shell.clickNotification(id);
  return element('button', { className: 'notification', onclick }, element('b', {}, title), body);
}

let drawn = '';
function draw(view: View) {
  // Redrawn at every lock result: a menu that did not change keeps its focus and open submenus.
  const text = JSON.stringify(view);
  if (text === drawn) return;
  drawn = text;
  const header = byId('glyph');
  header.replaceChildren(element('img', { src: view.image, alt: '' }));
  header.title = view.tooltip;
  header.dataset.template = String(view.template);
  byId('title').textContent = view.title;
  byId('notifications').replaceChildren(...view.notifications.map(notification));
  byId('menu').replaceChildren(...view.menu.map(menuItem));
}

shell.onView(draw);
void shell.read().then(draw);

const idle = byId<HTMLInputElement>('idle');
const away = byId<HTMLInputElement>('away');
idle.oninput = () => void shell.pretendIdle(Number(idle.value) || 0);
away.onchange = () => void shell.pretendAway(away.checked);
