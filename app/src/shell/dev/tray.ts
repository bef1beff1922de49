import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { type OutlineItem, outlineOf } from '../menu';
import type { NotificationOptions, PageBridge, ShellWindow, Tray, TrayView, WindowOptions } from '../shell';

interface ShownTray {
  image: string;
  template: boolean;
  title: string;
  tooltip: string;
  menu: OutlineItem[];
}

/** The tray page's own bridge. */
export interface TrayPage {
  read(): Promise<ShownTray>;
  click(id: string): Promise<void>;
  clickNotification(id: number): Promise<void>;
  pretendIdle(seconds: number): Promise<void>;
  pretendAway(away: boolean): Promise<void>;
  onView(listener: (view: ShownTray) => void): void;
  onNotification(listener: (shown: { id: number; title: string; body: string }) => void): void;
}

/**
 * The tray item as a small page that stays open: what the menu bar would show, the menu, the notifications,
 * and switches for what the system would tell about the user.
 */
export class DevTray implements Tray {
  idleSeconds = 0;
  onAway: (away: boolean) => void = () => {};
  #window: ShellWindow | null = null;
  #view: TrayView = { image: { path: '', template: false }, title: '', tooltip: '', menu: [] };
  #clicks = new Map<string, () => void>();
  #notifications: NotificationOptions[] = [];
  #open: () => ShellWindow;

  constructor(files: string, createWindow: (options: WindowOptions) => ShellWindow) {
    const home = pathToFileURL(join(files, 'tray.html')).href;
    const methods: PageBridge['methods'] = {
      read: () => this.#shown(),
      click: (id: string) => this.#clicks.get(id)?.(),
      clickNotification: (id: number) => this.#notifications[id]?.onClick?.(),
      pretendIdle: (seconds: number) => {
        this.idleSeconds = seconds;
      },
      pretendAway: (away: boolean) => this.onAway(away),
    };
    this.#open = () => {
      const size = { title: 'Brovik tray', width: 320, height: 620, resizable: true };
      const pushes = ['onView', 'onNotification'];
      const window = createWindow({ ...size, home, bridge: { name: 'shell', methods, pushes } });
      window.load(home).catch(() => {});
      return window;
    };
  }

  update(view: TrayView) {
    this.#view = view;
    // A tray item cannot be closed.
    if (!this.#window || this.#window.closed) this.#window = this.#open();
    this.#window.push('onView', this.#shown());
  }

  notify(notification: NotificationOptions) {
    const id = this.#notifications.push(notification) - 1;
    this.#window?.push('onNotification', { id, title: notification.title, body: notification.body });
  }

  #shown(): ShownTray {
    const { image, title, tooltip, menu } = this.#view;
    const { items, clicks } = outlineOf(menu);
    this.#clicks = clicks;
    return { image: pathToFileURL(image.path).href, template: image.template, title, tooltip, menu: items };
  }
}
