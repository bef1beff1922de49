import type { Companion } from './companion';
import type { Actions } from './pages/tarnwick';
import { isWebAddress } from './shell/address';

/** What the pages ask about this computer itself. */
export function setupPageActions(app: Companion) {
  const { shell, store } = app;
  return {
    getConfig: () => store.load(),
    saveConfig(cfg) {
      if (typeof cfg !== 'object' || !cfg) throw new Error('No settings record.');
      store.save(cfg);
      app.enforcement.configChanged();
      app.tray.render();
      app.tracker.sync();
      return store.load();
    },
    getLock: () => app.lock.last,
    openExternal: async (url) => {
      if (isWebAddress(String(url))) await shell.openUrl(url);
    },
  } satisfies Partial<Actions>;
}
