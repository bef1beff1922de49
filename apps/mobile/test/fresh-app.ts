import { vi } from 'vitest';

import { secrets } from './fake-token-store';

/** The app as it starts: what it keeps in memory is gone, what the device stores is still there. */
export async function restartApp() {
  vi.resetModules();
  return import('../src/store');
}

/** The app on a device that has never seen it. */
export function installApp() {
  localStorage.clear();
  secrets.clear();
  delete globalThis.__brovik;
  return restartApp();
}

/** The same, started and signed in as the account of which the fake backend tells. */
export async function signedInApp() {
  const app = await installApp();
  await app.useStore.getState().bootstrap();
  await app.useStore.getState().phoneVerify('5550100', '123456');
  return app;
}
