import './tray.css';
import { find, make } from '../../pages/dom';
import type { TrayPage } from './tray';

declare const shell: TrayPage;

type View = Parameters<Parameters<TrayPage['onView']>[0]>[0];

function menuItem(item: View['menu'][number]): HTMLElement {
  if (item === null) return make('hr', {});
  const { label, id, checked, submenu } = item;
  if (submenu) {
    return make('details', { className: 'submenu' }, make('summary', {}, label), ...submenu.map(menuItem));
  }
  const button = make('button', { disabled: !id, onclick: () => void shell.click(id ?? '') }, label);
  button.role = checked === undefined ? 'menuitem' : 'menuitemcheckbox';
  if (checked !== undefined) button.ariaChecked = String(checked);
  return button;
}

function notification({ id, title, body }: View['notifications'][number]) {
  const onclick = () => void shell.clickNotification(id);
  return make('button', { className: 'notification', onclick }, make('b', {}, title), body);
}

let drawn = '';
function draw(view: View) {
  // Redrawn at every lock result: a menu that did not change keeps its focus and open submenus.
  const text = JSON.stringify(view);
  if (text === drawn) return;
  drawn = text;
  const header = find('glyph');
  header.replaceChildren(make('img', { src: view.image, alt: '' }));
  header.title = view.tooltip;
  header.dataset.template = String(view.template);
  find('title').textContent = view.title;
  find('notifications').replaceChildren(...view.notifications.map(notification));
  find('menu').replaceChildren(...view.menu.map(menuItem));
}

shell.onView(draw);
void shell.read().then(draw);

const idle = find<HTMLInputElement>('idle');
const away = find<HTMLInputElement>('away');
idle.oninput = () => void shell.pretendIdle(Number(idle.value) || 0);
away.onchange = () => void shell.pretendAway(away.checked);
