import type { Companion } from './companion';

const CHECK_MS = 6 * 60 * 60_000;
const ATTEMPT_MS = 5 * 60_000;
/** Without input for so long the user counts as away. */
const AWAY_S = 600;

/**
 * Updates the app in the background. A tray process may never be quit by its user, so a downloaded update is
 * installed while the user is away.
 */
export function setupAutoUpdate(app: Companion) {
  const { shell } = app;
  const { updater } = shell;
  if (!updater) return;
  let ready = false;
  let attempts: NodeJS.Timeout | null = null;
  const check = () => void updater.check().catch(() => {});

  function scheduleSilentInstall() {
    attempts ??= setInterval(() => {
      // Nobody would answer the prompt that quitting opens during a lock.
      if (shell.idleSeconds() < AWAY_S || app.enforcement.asksAtQuit) return;
      if (attempts) clearInterval(attempts);
      attempts = null;
      updater?.install({ silent: true });
    }, ATTEMPT_MS);
  }

  updater.onDownloaded((version) => {
    ready = true;
    app.tray.render();
    shell.notify({
      title: 'Brovik update ready',
      body: `Version ${version} installs when you quit, or choose Restart to update Brovik in the menu.`,
    });
    scheduleSilentInstall();
  });
  updater.onError((error) => console.error('[updater]', error.message));

  app.updates = {
    get state() {
      return ready ? 'ready' : 'can check';
    },
    check() {
      check();
      shell.notify({ title: 'Brovik', body: 'Checking for updates…' });
    },
    install: () => updater.install({ silent: false }),
  };
  check();
  setInterval(check, CHECK_MS);
}
