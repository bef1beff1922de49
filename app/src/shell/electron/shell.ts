import {
  app,
  desktopCapturer,
  dialog,
  Notification,
  powerMonitor,
  screen,
  session,
  shell as system,
  systemPreferences,
} from 'electron';
import type { NotificationOptions, Shell, ShellWindow } from '../shell';
import { unelevated } from '../unelevated';
import { runElevated, scriptRunner } from './elevate';
import { createTray } from './tray';
import { trustLocalBackend } from './trust';
import { createUpdater } from './updater';
import { answerPages, createHiddenPage, ElectronWindow } from './window';

const isMac = process.platform === 'darwin';
const SHUTDOWN_MS = 60_000;

export function createElectronShell(files: string): Shell {
  // Before the app is ready, so that the menu bar, the about panel and notifications carry it.
  app.setName('Brovik');
  // Windows shows notifications only under the id that the installer gives the Start menu's entry.
  if (process.platform === 'win32' && app.isPackaged) app.setAppUserModelId('com.brovik.focuslock');
  if (process.env.BROVIK_USER_DATA && !app.isPackaged) app.setPath('userData', process.env.BROVIK_USER_DATA);
  // Without a window macOS would let the app nap, and a lock would reach it late.
  if (isMac) systemPreferences.setUserDefault('NSAppSleepDisabled', 'boolean', true);
  app.on('window-all-closed', () => {});
  answerPages();

  let work: { finish: () => Promise<void>; carryOn: () => void } | null = null;
  let finishing: Promise<void> | null = null;
  let finished = false;
  /** However often the user asks to quit, the work is done once, and no quit goes through before. */
  const finish = () => {
    finishing ??= (work?.finish() ?? Promise.resolve())
      .catch((error: Error) => console.error('[quit]', error.message))
      .then(() => {
        finished = true;
      });
    return finishing;
  };
  const carryOn = () => {
    finishing = null;
    finished = false;
    work?.carryOn();
  };
  // macOS breaks off a shut-down for an app that holds its quit back.
  let shutsDown = false;
  powerMonitor.on('shutdown', () => {
    shutsDown = true;
    // Another app may have broken it off.
    setTimeout(() => {
      shutsDown = false;
    }, SHUTDOWN_MS).unref();
  });
  app.on('before-quit', (event) => {
    if (!work || finished || shutsDown) return;
    event.preventDefault();
    void finish().then(() => app.quit());
  });

  return {
    packaged: app.isPackaged,
    attended: true,
    userData: app.getPath('userData'),
    files,
    openFiles: files.replace(/\bapp\.asar\b/, 'app.asar.unpacked'),
    scriptRunner,

    claimSingleInstance: async () => app.requestSingleInstanceLock(),
    async ready() {
      await app.whenReady();
      limitPermissions();
      trustLocalBackend();
    },
    onActivate(listener) {
      app.on('second-instance', listener);
      app.on('activate', listener);
    },
    onQuit(finish, carryOn) {
      work = { finish, carryOn };
    },
    quit: () => app.quit(),
    focus: () => app.focus({ steal: true }),

    createTray,
    createWindow: (options) => new ElectronWindow(files, options),
    createHiddenPage,
    async clearPages(everything) {
      const { defaultSession } = session;
      await defaultSession.clearStorageData(everything ? {} : { storages: ['indexdb'] });
      await defaultSession.clearCache();
    },

    messageBox,
    async saveDialog({ fileName }, over) {
      const window = nativeOf(over);
      const options = { defaultPath: fileName };
      const { canceled, filePath } = await (window
        ? dialog.showSaveDialog(window, options)
        : dialog.showSaveDialog(options));
      return canceled || !filePath ? null : filePath;
    },
    notify,

    openUrl: (url) => system.openExternal(url),
    revealFile: (path) => system.showItemInFolder(path),
    runElevated: app.isPackaged ? runElevated : unelevated(messageBox),

    idleSeconds() {
      try {
        return powerMonitor.getSystemIdleTime();
      } catch {
        return 0;
      }
    },
    onAway(listener) {
      powerMonitor.on('lock-screen', () => listener(true));
      powerMonitor.on('suspend', () => listener(true));
      powerMonitor.on('unlock-screen', () => listener(false));
      powerMonitor.on('resume', () => listener(false));
    },

    async captureScreen({ width, height, quality }) {
      const sources = await desktopCapturer.getSources({
        types: ['screen'],
        thumbnailSize: { width, height },
      });
      const primary = String(screen.getPrimaryDisplay().id);
      const source = sources.find(({ display_id }) => display_id === primary) ?? sources[0];
      return source && !source.thumbnail.isEmpty() ? source.thumbnail.toJPEG(quality) : null;
    },
    screenPermission() {
      const status = isMac ? systemPreferences.getMediaAccessStatus('screen') : 'granted';
      return status === 'granted' || status === 'denied' ? status : 'unknown';
    },
    askForCamera: async () => !isMac || systemPreferences.askForMediaAccess('camera'),

    updater: app.isPackaged ? createUpdater(finish, carryOn) : null,
  };
}

const messageBox: Shell['messageBox'] = async (options, over) => {
  const window = nativeOf(over);
  const box = { ...options, noLink: true };
  return (await (window ? dialog.showMessageBox(window, box) : dialog.showMessageBox(box))).response;
};

const nativeOf = (window?: ShellWindow) =>
  window instanceof ElectronWindow && !window.closed ? window.native : undefined;

/** What our own pages may use; nothing else of the system is open to a page. */
const PERMISSIONS = ['media', 'clipboard-sanitized-write', 'fullscreen'];

function limitPermissions() {
  const isOurs = (address: string) => /^(file:|http:\/\/127\.0\.0\.1:)/.test(address);
  session.defaultSession.setPermissionRequestHandler((page, permission, decide) =>
    decide(PERMISSIONS.includes(permission) && isOurs(page.getURL())),
  );
  session.defaultSession.setPermissionCheckHandler(
    (_page, permission, origin) => PERMISSIONS.includes(permission) && isOurs(origin),
  );
}

/** Notifications that stand: one that is collected as garbage would no longer hear its click. */
const standing = new Set<Notification>();

function notify({ title, body, onClick }: NotificationOptions) {
  if (!Notification.isSupported()) return;
  const notification = new Notification({ title, body });
  standing.add(notification);
  notification.on('click', () => onClick?.());
  notification.on('close', () => standing.delete(notification));
  notification.show();
}
