import { Menu, type MenuItemConstructorOptions, Tray as NativeTray, nativeImage } from 'electron';
import { type OutlineItem, outlineOf } from '../menu';
import type { Tray, TrayView } from '../shell';

/** Windows draws the app icon in the notification area at this size. */
const ICON_SIZE = { width: 16, height: 16 };

function createItem(image: Electron.NativeImage) {
  const item = new NativeTray(image);
  // There the menu opens at a right click only.
  if (process.platform === 'win32') item.on('click', () => item.popUpContextMenu());
  return item;
}

export function createTray(): Tray {
  const images = new Map<string, Electron.NativeImage>();
  const imageOf = ({ path, template }: TrayView['image']) => {
    let image = images.get(path);
    if (!image) {
      image = nativeImage.createFromPath(path);
      if (template) image.setTemplateImage(true);
      else image = image.resize(ICON_SIZE);
      images.set(path, image);
    }
    return image;
  };

  let item: NativeTray | null = null;
  let shownImage = '';
  let shownMenu = '';
  let clicks = new Map<string, () => void>();

  const template = (items: OutlineItem[]): MenuItemConstructorOptions[] =>
    items.map((shown) => {
      if (!shown) return { type: 'separator' };
      const { id, checked, submenu } = shown;
      // A single one would underline the next letter.
      const label = shown.label.replaceAll('&', '&&');
      if (submenu) return { label, submenu: template(submenu) };
      return {
        label,
        type: checked === undefined ? 'normal' : 'checkbox',
        checked,
        enabled: id !== undefined,
        click(clicked) {
          // The click has turned the mark over; what is checked is ours to say.
          if (checked !== undefined) clicked.checked = checked;
          clicks.get(id ?? '')?.();
        },
      };
    });

  return {
    update({ image, title, tooltip, menu }) {
      item ??= createItem(imageOf(image));
      if (image.path !== shownImage) item.setImage(imageOf(image));
      shownImage = image.path;
      if (process.platform === 'darwin') item.setTitle(title);
      item.setToolTip(tooltip);
      const outline = outlineOf(menu);
      clicks = outline.clicks;
      // A menu that is open while it is replaced would close under the user's hand.
      const text = JSON.stringify(outline.items);
      if (text !== shownMenu) item.setContextMenu(Menu.buildFromTemplate(template(outline.items)));
      shownMenu = text;
    },
  };
}
