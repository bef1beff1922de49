import electronUpdater from 'electron-updater';
import type { Updater } from '../shell';

/** `beforeInstall`: the app's own work at quit, done before an installer waits for it to end. */
export function createUpdater(beforeInstall: () => Promise<void>): Updater {
  const { autoUpdater } = electronUpdater;
  autoUpdater.autoDownload = true;
  autoUpdater.autoInstallOnAppQuit = true;
  return {
    onDownloaded: (listener) => void autoUpdater.on('update-downloaded', ({ version }) => listener(version)),
    onError: (listener) => void autoUpdater.on('error', listener),
    check: async () => void (await autoUpdater.checkForUpdates()),
    install: ({ silent }) => void beforeInstall().then(() => autoUpdater.quitAndInstall(silent, true)),
  };
}
