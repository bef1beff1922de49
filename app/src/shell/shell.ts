/**
 * What the companion needs of a desktop. Two implementations stand behind it: `electron` for the people
 * who use Brovik, `dev` on an installed Chromium for development, CI and Linux. Nothing outside this folder
 * knows which one runs.
 */
export interface Shell {
  /** A packaged build, as users have it; false while developing. */
  readonly packaged: boolean;
  /** Somebody can see its windows and press their buttons; else a terminal is all there is. */
  readonly attended: boolean;
  /** Folder for the user's data: config, films. */
  readonly userData: string;
  /** Folder of the built companion (pages, scripts, assets), readable by this process. */
  readonly files: string;
  /** The same folder as any other program can read it, outside an application archive. */
  readonly openFiles: string;
  /** How to run one of our scripts without a desktop: this program, with the variable set to "1". */
  readonly scriptRunner: { executable: string; variable: string; version: string };

  /** False when another instance runs; that one then hears `onActivate`. */
  claimSingleInstance(): Promise<boolean>;
  /** Resolves once windows and the tray can be made. */
  ready(): Promise<void>;
  /** A second launch, or a click on the dock icon. */
  onActivate(listener: () => void): void;
  /**
   * `finish` runs once when the app is asked to quit, and the quit waits for it. `carryOn` follows when the app
   * runs on all the same, since an update could not be installed.
   */
  onQuit(finish: () => Promise<void>, carryOn: () => void): void;
  quit(): void;
  /** Brings the app to the front, taking the focus from the app that has it. */
  focus(): void;

  createTray(): Tray;
  createWindow(options: WindowOptions): ShellWindow;
  /** A page that is never shown, whose functions the companion calls. Its timers are not slowed down. */
  createHiddenPage(options: HiddenPageOptions): HiddenPage;
  /** Forgets what pages keep in their databases (IndexedDB), and all cached files. `everything`: their local storage too. */
  clearPages(everything: boolean): Promise<void>;

  /** Gives the index of the chosen button; `cancelId` when the box is dismissed. */
  messageBox(options: MessageBoxOptions, over?: ShellWindow): Promise<number>;
  /** Gives the chosen path, or null when the user cancels. */
  saveDialog(options: { fileName: string }, over?: ShellWindow): Promise<string | null>;
  /** Never fails: where the system shows no notifications, nothing happens. */
  notify(notification: NotificationOptions): void;

  openUrl(url: string): Promise<void>;
  revealFile(path: string): void;
  /** Runs one command line as administrator, after one prompt with this name (letters, digits, blanks). */
  runElevated(command: string, name: string): Promise<ElevatedResult>;

  /** Seconds since the user's last input; 0 where the system does not tell. */
  idleSeconds(): number;
  /** True from screen lock or sleep, false from unlock or wake-up. */
  onAway(listener: (away: boolean) => void): void;

  /** The primary display as a JPEG; null when the system gives no picture. */
  captureScreen(options: { width: number; height: number; quality: number }): Promise<Buffer | null>;
  screenPermission(): 'granted' | 'denied' | 'unknown';
  /** Asks the system for the camera where it wants to be asked. */
  askForCamera(): Promise<boolean>;

  /** Null where builds do not update themselves (development). */
  readonly updater: Updater | null;
}

export type ElevatedResult = { ok: true } | { ok: false; error: string };

export interface Tray {
  /** Draws the whole item anew. */
  update(view: TrayView): void;
}

export interface TrayView {
  /** A template picture is tinted by the menu bar. */
  image: { path: string; template: boolean };
  /** Text beside the glyph; only macOS shows it. */
  title: string;
  tooltip: string;
  menu: MenuItem[];
}

/** An item without `click` and `submenu` is shown disabled. */
export type MenuItem =
  | { separator: true }
  | {
      separator?: never;
      label: string;
      click?: () => void;
      /** Given: a check item. */
      checked?: boolean;
      submenu?: MenuItem[];
    };

export interface WindowOptions {
  title: string;
  width: number;
  height: number;
  resizable: boolean;
  /**
   * Address of a page file, or an origin. The window stays there, and only its main frame at this address is
   * given the bridge or the page global; links to elsewhere open in the browser.
   */
  home: string;
  bridge?: PageBridge;
  global?: PageGlobal;
  /** Hears the page's console messages, failed loads and crashes. */
  trace?: (event: 'console' | 'did-fail-load' | 'render-gone', detail: string) => void;
  devTools?: boolean;
}

/** The one object through which an isolated page reaches the companion. */
export interface PageBridge {
  name: string;
  /** Each is a function of the page's object that answers with a promise. Arguments come from the page: check them. */
  methods: Record<string, BridgeMethod>;
  /** Functions of the page's object that take a callback, which then hears each `push` of that name. */
  pushes: string[];
}

export type BridgeMethod = (...args: never[]) => unknown;

/** A value handed to the page before any of its scripts runs, read afresh at each load. */
export interface PageGlobal {
  name: string;
  read: () => Record<string, string>;
  /** What the page sees when the value cannot be read. */
  fallback: Record<string, string>;
}

export interface ShellWindow {
  readonly closed: boolean;
  /** Fails when the page cannot be loaded. */
  load(url: string): Promise<void>;
  /** Shows the window and gives it the focus. */
  show(): void;
  push(name: string, ...args: unknown[]): void;
  close(): void;
  onClosed(listener: () => void): void;
}

export interface HiddenPageOptions {
  width: number;
  height: number;
  /** The page may load local files by address and read back what it drew from them. */
  readsFiles?: boolean;
}

export interface HiddenPage {
  readonly closed: boolean;
  /** Fails when the page cannot be loaded. */
  load(url: string): Promise<void>;
  /** Calls a global function of the page with arguments as JSON and waits for its answer. */
  call(name: string, ...args: unknown[]): Promise<unknown>;
  close(): void;
}

export interface MessageBoxOptions {
  type: 'info' | 'question' | 'warning';
  title?: string;
  message: string;
  detail?: string;
  buttons: string[];
  defaultId: number;
  cancelId: number;
  /** Takes the box back, as if it were dismissed. macOS does so only over a window. */
  signal?: AbortSignal;
}

export interface NotificationOptions {
  title: string;
  body: string;
  onClick?: () => void;
}

/** Downloads updates by itself and installs a downloaded one when the app quits. */
export interface Updater {
  onDownloaded(listener: (version: string) => void): void;
  onError(listener: (error: Error) => void): void;
  check(): Promise<void>;
  /** Quits, installs and starts again; silently: without any installer window. */
  install(options: { silent: boolean }): void;
}
