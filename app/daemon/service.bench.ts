/*
 * Measures what the service costs while it has nothing to change: first single polls within this
 * process, for two hosts files with and without a lock, then on Linux the built service as a
 * process of its own. They share one stub backend, hosts file and config, so each benchmark sets
 * its own lines and answer before measuring.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { afterAll, bench, describe } from 'vitest';
import { lockAnswer, startStubBackend } from '../test/stub-backend';
import { buildService } from './build';
import { createService } from './service';

const folder = mkdtempSync(join(tmpdir(), 'brovik-bench-'));
const hosts = join(folder, 'hosts');
const config = join(folder, 'daemon-config.json');
const sites = Array.from({ length: 40 }, (_, n) => `site-${n}.test`);
const locked = lockAnswer(true, { blockedSites: sites });

/**
 * Must come before the config is written, which contains the backend's address.
 */
const backend = await startStubBackend();
writeFileSync(config, JSON.stringify({ apiUrl: backend.url, token: 'a.b.c', pollSeconds: 1 }));
afterAll(() => {
  backend.close();
  rmSync(folder, { recursive: true });
});

/** Some people keep the addresses of every advertiser in their hosts file. */
const advertisers = Array.from({ length: 150_000 }, (_, n) => `0.0.0.0 ads-${n}.example.com\n`).join('');

describe.each([
  ['an ordinary hosts file', '127.0.0.1 localhost\n'],
  ['a hosts file of 150,000 lines', advertisers],
])('one poll that changes nothing, with %s', (_, lines) => {
  for (const [name, answer] of [
    ['no lock', lockAnswer(false)] as const,
    ['a lock on 40 sites', locked] as const,
  ]) {
    const service = createService({
      config,
      hosts,
      script: hosts,
      app: hosts,
      // The service runs inside the benchmark's own process, so ending and removing must do
      // nothing here.
      end: () => {},
      remove: () => {},
    });
    bench(name, () => service.tick(), {
      async setup() {
        writeFileSync(hosts, lines);
        backend.json(answer);
        // This poll brings the hosts file in line with the answer, so the timed ones find nothing
        // to change.
        await service.tick();
        // Until then the file counts as just changed and is read at every poll.
        await sleep(2100);
      },
    });
  }
});

/** Processor time in ms and memory in MB that a process has taken, as Linux counts them. */
function usage({ pid }: ChildProcess) {
  const [nanoseconds] = readFileSync(`/proc/${pid}/schedstat`, 'utf8').split(' ');
  const memory = /VmRSS:\s+(\d+)/.exec(readFileSync(`/proc/${pid}/status`, 'utf8'))?.[1];
  // Nanoseconds divided by 1e6 give ms, and the kB of `VmRSS` divided by 1024 give MB: 52,224 kB
  // become 51.
  return { cpu: Number(nanoseconds) / 1e6, memory: Math.round(Number(memory) / 1024) };
}

describe.runIf(process.platform === 'linux')('the service as it runs for years', () => {
  bench(
    'twenty seconds of it',
    async () => {
      writeFileSync(hosts, '127.0.0.1 localhost\n');
      backend.json(locked);
      await buildService(join(folder, 'bin'));
      const script = join(folder, 'bin', 'brovik-daemon.cjs');
      const service = spawn(process.execPath, [script, '--config', config, '--hosts', hosts]);
      // Keeps the start and the first block out of the figures. Processor time is the rise over
      // the next 15 seconds, so 45 ms more means 3.0 ms a second; memory is the amount at the end.
      await sleep(5000);
      const before = usage(service);
      await sleep(15_000);
      const after = usage(service);
      service.kill();
      console.log(
        `${((after.cpu - before.cpu) / 15).toFixed(1)} ms of processor time a second, ${after.memory} MB`,
      );
    },
    { iterations: 1, time: 0, warmupIterations: 0, warmupTime: 0 },
  );
});
