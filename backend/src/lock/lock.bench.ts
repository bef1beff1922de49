/*
 * Measures how fast the backend answers lock polls over HTTPS. The accounts are stored in a
 * temporary folder first, then a backend starts on that folder, and each account polls once before
 * the benchmarks run. All polls share one agent and one counter, which hands out the accounts in
 * turn.
 */
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { Agent, request } from 'node:https';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, bench, describe } from 'vitest';
import { createBackend } from '../server';
import { createAccounts } from '../session/accounts';
import { createTokens } from '../session/tokens';
import { openDatabase } from '../store/database';
import { createNames } from '../store/names';
import { createRecords } from '../store/records';
import { secretIn } from '../store/secret';

const ACCOUNTS = 10_000;

const data = mkdtempSync(join(tmpdir(), 'brovik-bench-'));
/**
 * Runs before the backend starts, and needs data and ACCOUNTS to be set above.
 */
const sessions = await storeAccounts();
const backend = await createBackend({ data, port: 0 });
/**
 * Connections are reused, so most polls don't pay for a new TLS handshake; ca makes the client
 * accept the backend's own certificate.
 */
const agent = new Agent({ keepAlive: true, ca: readFileSync(backend.certificate) });
const backendUrl = `${backend.url}/lock`;
let asked = 0;

afterAll(async () => {
  agent.destroy();
  await backend.close();
  // Last, since the backend works in this folder until it is closed.
  rmSync(data, { recursive: true });
});

/** Every computer has polled once, so what is measured is the poll that comes each second. */
for (let n = 0; n < ACCOUNTS; n += 50) await Promise.all(Array.from({ length: 50 }, poll));

describe(`GET /lock over HTTPS with ${ACCOUNTS.toLocaleString('en')} accounts, each with a computer`, () => {
  bench('one poll after the other', () => poll());
  bench('32 polls at once (a run is 32 requests)', async () => {
    await Promise.all(Array.from({ length: 32 }, poll));
  });
});

/** The next computer in turn reads its account's lock. */
function poll(): Promise<void> {
  // Wraps around: the 10,001st poll is account 0 again.
  const n = asked++ % ACCOUNTS;
  const headers = {
    authorization: `Bearer ${sessions[n]}`,
    'x-brovik-client': 'desktop',
    'x-brovik-computer': `computer-${n}`,
  };
  return new Promise((resolve, reject) => {
    request(backendUrl, { agent, headers }, (response) => {
      if (response.statusCode !== 200) reject(new Error(`status ${response.statusCode}`));
      // The body has to be drained, or "end" doesn't fire and the poll hangs.
      response.resume().on('end', resolve);
    })
      .on('error', reject)
      .end();
  });
}

async function storeAccounts(): Promise<string[]> {
  const db = openDatabase(data);
  const records = createRecords(db);
  const tokens = createTokens(secretIn(join(data, 'session.key')), Date.now);
  const accounts = createAccounts(records, createNames(db), tokens, Date.now);
  const userIds = records.together(() => Array.from({ length: ACCOUNTS }, () => accounts.create()));
  db.close();
  return Promise.all(userIds.map((userId) => tokens.issue(userId, 'computer')));
}
