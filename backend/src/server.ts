import { mkdirSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import type { Context } from './context';
import { features } from './features';
import { createApp } from './http/app';
import { localCertificate } from './http/certificate';
import { serveWebApp } from './http/web-app';
import { requireSession } from './session/require-session';
import { createTokens } from './session/tokens';
import { readSettings, type Settings } from './settings';
import { openDatabase } from './store/database';
import { createNames } from './store/names';
import { createRecords } from './store/records';
import { secretIn } from './store/secret';

export interface BackendOptions extends Partial<Settings> {
  /** The clock, for tests that travel in time. */
  now?: () => number;
}

export type Backend = Awaited<ReturnType<typeof createBackend>>;

/** Starts a backend; `port: 0` takes any free one. */
export async function createBackend({ now = Date.now, ...options }: BackendOptions = {}) {
  const settings = { ...readSettings({}), ...options };
  mkdirSync(settings.data, { recursive: true, mode: 0o700 });
  const certificate = await localCertificate(settings.data, Date.now());
  const db = openDatabase(settings.data);
  const app = await createApp(certificate);
  app.addHook('onClose', () => void db.close());

  const context: Context = {
    app,
    records: createRecords(db),
    names: createNames(db),
    tokens: createTokens(secretIn(join(settings.data, 'session.key')), now),
    settings,
    now,
  };
  await serveWebApp(app, settings.web);
  requireSession(app, context.tokens, (userId) => context.records.of(userId).exists());
  for (const addFeature of features) addFeature(context);

  await app.listen({ host: settings.host, port: settings.port });
  const { port } = app.server.address() as AddressInfo;
  return {
    app,
    url: `https://${settings.host}:${port}`,
    /** File of the certificate, for NODE_EXTRA_CA_CERTS. */
    certificate: certificate.certFile,
    close: () => app.close(),
  };
}
