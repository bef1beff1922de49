import electronUpdater from 'electron-updater';
import type { Updater } from '../shell';

/** An app that still runs so long after it asked for its update gets none: it lies where nothing can be replaced. */
const STUCK_MS = 60_000;

/** `finish`: the app's own work at quit, done before an installer waits for it to end. */
export function createUpdater(finish: () => Promise<void>, carryOn: () => void): Updater {
  const { autoUpdater } = electronUpdater;
  autoUpdater.autoDownload = true;
  autoUpdater.autoInstallOnAppQuit = true;
  return {
    onDownloaded: (listener) => void autoUpdater.on('update-downloaded', ({ version }) => listener(version)),
    onError: (listener) => void autoUpdater.on('error', listener),
    check: async () => void (await autoUpdater.checkForUpdates()),
    async install({ silent }) {
      await finish();
      setTimeout(carryOn, STUCK_MS);
      autoUpdater.quitAndInstall(silent, true);
    },
  };
}
