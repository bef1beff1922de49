/*
 * Builds a whole backend in one call and starts it: settings, data folder, certificate and
 * database come first, then the services on top of the records, then a context from which each
 * feature adds its routes. The services are handed to one another as arguments, so their order
 * follows who needs whom. Closing the returned handle closes the app and, through its hook, the
 * database.
 */
import { mkdirSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { createComputers } from './computers/computers';
import { hideKeysFromComputers } from './computers/hide-keys';
import type { Context } from './context';
import { features } from './features';
import { createFriends } from './friends/friends';
import { createApp } from './http/app';
import { localCertificate } from './http/certificate';
import { answerRepeats } from './http/repeats';
import { serveWebApp } from './http/web-app';
import { createLocks } from './lock/locks';
import { createNutrition } from './nutrition/nutrition';
import { createAccounts } from './session/accounts';
import { createComputerLinks } from './session/computer-links';
import { createPhoneCodes } from './session/phone-codes';
import { createSessionCheck, requireSession } from './session/require-session';
import { createTokens } from './session/tokens';
import { readSettings, type Settings } from './settings';
import { createGroups } from './squad/groups';
import { createNotifications } from './squad/notifications';
import { createNudges } from './squad/nudges';
import { createPeople } from './squad/people';
import { createPosts } from './squad/posts';
import { createTalk } from './squad/talk';
import { createWakeUps } from './squad/wake-ups';
import { createWeeks } from './squad/week';
import { openDatabase } from './store/database';
import { createFiles } from './store/files';
import { createNames } from './store/names';
import { createRecords } from './store/records';
import { secretIn } from './store/secret';
import { createTimelapses } from './timelapse/timelapses';

export interface BackendOptions extends Partial<Settings> {
  /** The clock, for tests that travel in time. */
  now?: () => number;
  /** Where a development backend says its sign-in codes. */
  print?: (line: string) => void;
}

/** Starts a backend; `port: 0` takes any free one. */
export async function createBackend({
  now = Date.now,
  print = console.log,
  ...options
}: BackendOptions = {}) {
  // Later entries win, so a caller's options replace the defaults; a key passed as `undefined`
  // replaces its default too. `now` and `print` were taken out before, so only settings are left
  // in `options`.
  const settings = { ...readSettings({}), ...options };
  // The certificate and the database need this folder, so it comes before both. `recursive` also
  // means that an existing folder is no error; the mode, for the owner alone, applies only to
  // folders created here.
  mkdirSync(settings.data, { recursive: true, mode: 0o700 });
  // Uses the real time and not `now`: clients check a certificate against their own clock, which
  // doesn't travel with a test's.
  const certificate = await localCertificate(settings.data, Date.now());
  const db = openDatabase(settings.data);
  const app = await createApp(certificate);
  app.addHook('onClose', () => void db.close());

  const records = createRecords(db);
  const names = createNames(db);
  const tokens = createTokens(secretIn(join(settings.data, 'session.key')), now);
  const accounts = createAccounts(records, names, tokens, now);
  const computerLinks = createComputerLinks(records, names);
  const checkSession = createSessionCheck(accounts, computerLinks);
  const computers = createComputers(records, now);
  const files = createFiles(join(settings.data, 'media'));
  const locks = createLocks(records, computers, now);
  const notifications = createNotifications(records, now);
  const friends = createFriends(records, accounts, notifications, now);
  const timelapses = createTimelapses(records, files, now);
  const wakeUps = createWakeUps(records, locks, now);
  const people = createPeople(accounts, names, friends);
  const posts = createPosts(records, friends, locks, timelapses, wakeUps, now);
  const context: Context = {
    app,
    settings,
    now,
    print,
    records,
    names,
    files,
    tokens,
    accounts,
    phoneCodes: createPhoneCodes(now),
    computers,
    computerLinks,
    checkSession,
    locks,
    friends,
    people,
    notifications,
    timelapses,
    wakeUps,
    posts,
    talk: createTalk(records, posts, people, notifications, now),
    groups: createGroups(records, notifications, now),
    nudges: createNudges(records, locks),
    weeks: createWeeks(records, locks, now),
    nutrition: createNutrition(records, now),
  };
  // These calls come before any feature adds a route. Where they add hooks of the same kind,
  // Fastify runs them in the order in which they were added, so moving one can change what a
  // request passes first.
  await serveWebApp(app, settings.web);
  requireSession(app, tokens, checkSession);
  answerRepeats(app, records, now);
  hideKeysFromComputers(app);
  for (const addFeature of features) addFeature(context);

  await app.listen({ host: settings.host, port: settings.port });
  // Read only after listening: with `port: 0` the system picks the port, and the settings would
  // still say 0. The cast holds because the server listens on a host and port, not on a pipe.
  const { port } = app.server.address() as AddressInfo;
  return {
    app,
    url: `https://${settings.host}:${port}`,
    /** File of the certificate, for NODE_EXTRA_CA_CERTS. */
    certificate: certificate.certFile,
    close: () => app.close(),
  };
}
