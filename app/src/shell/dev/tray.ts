import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { type OutlineItem, outlineOf } from '../menu';
import type { NotificationOptions, PageBridge, ShellWindow, Tray, TrayView, WindowOptions } from '../shell';

const MAX_NOTIFICATIONS = 3;

interface ShownTray {
  image: string;
  template: boolean;
  title: string;
  tooltip: string;
  menu: OutlineItem[];
  /** Newest first. */
  notifications: { id: number; title: string; body: string }[];
}

/** The tray page's own bridge. */
export interface TrayPage {
  read(): Promise<ShownTray>;
  click(id: string): Promise<void>;
  clickNotification(id: number): Promise<void>;
  pretendIdle(seconds: number): Promise<void>;
  pretendAway(away: boolean): Promise<void>;
  onView(listener: (view: ShownTray) => void): void;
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
  #notifications: (NotificationOptions & { id: number })[] = [];
  #lastNotification = 0;
  #open: () => ShellWindow;

  constructor(files: string, createWindow: (options: WindowOptions) => ShellWindow) {
    const home = pathToFileURL(join(files, 'tray.html')).href;
    const methods: PageBridge['methods'] = {
      read: () => this.#shown(),
      click: (id: string) => this.#clicks.get(id)?.(),
      clickNotification: (id: number) => {
        const clicked = this.#notifications.find((shown) => shown.id === id);
        this.#notifications = this.#notifications.filter((shown) => shown !== clicked);
        this.#draw();
        clicked?.onClick?.();
      },
      pretendIdle: (seconds: number) => {
        this.idleSeconds = seconds;
      },
      pretendAway: (away: boolean) => this.onAway(away),
    };
    this.#open = () => {
      const size = { title: 'Brovik tray', width: 320, height: 620, resizable: true };
      const bridge = { name: 'shell', methods, pushes: ['onView'] };
      const window = createWindow({ ...size, home, bridge });
      window.load(home).catch(() => {});
      return window;
    };
  }

  update(view: TrayView) {
    this.#view = view;
    // A tray item cannot be closed.
    if (!this.#window || this.#window.closed) this.#window = this.#open();
    this.#draw();
  }

  #draw() {
    this.#window?.push('onView', this.#shown());
  }

  notify(notification: NotificationOptions) {
    const shown = { ...notification, id: ++this.#lastNotification };
    this.#notifications = [shown, ...this.#notifications].slice(0, MAX_NOTIFICATIONS);
    this.#draw();
  }

  #shown(): ShownTray {
    const { image, title, tooltip, menu } = this.#view;
    const { items, clicks } = outlineOf(menu);
    this.#clicks = clicks;
    return {
      image: pathToFileURL(image.path).href,
      template: image.template,
      title,
      tooltip,
      menu: items,
      notifications: this.#notifications.map(({ id, title, body }) => ({ id, title, body })),
    };
  }
}
