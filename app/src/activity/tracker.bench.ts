import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { afterAll, bench, describe } from 'vitest';
import { startStubBackend } from '../../test/stub-backend';
import { createCompanion } from '../companion';
import type { Shell } from '../shell/shell';
import { DEFAULTS } from '../store';
import { frontWindowOn } from './front-window';
import { ProductivityTracker } from './tracker';

const DAY_SECONDS = 24 * 60 * 60;
const once = { iterations: 1, time: 0, warmupIterations: 0, warmupTime: 0 };

const userData = mkdtempSync(join(tmpdir(), 'brovik-bench-'));
const backend = await startStubBackend();
backend.answer = (request, response) => void request.resume().on('end', () => response.end('{}'));
afterAll(() => {
  backend.close();
  rmSync(userData, { recursive: true });
});

setFlagsFromString('--expose-gc');
const collectGarbage = runInNewContext('gc') as () => void;

describe('the tracker, besides what the system takes to name the front window', () => {
  bench(
    'a whole day of it',
    async () => {
      const app = createCompanion({ userData, idleSeconds: () => 0, notify() {} } as unknown as Shell);
      app.store.save({ ...DEFAULTS, apiUrl: backend.url, token: 'a.b.c', computerId: 'id' });
      let sample = 0;
      const tracker = new ProductivityTracker(app, {
        read: async () => ({ app: `App ${sample % 7}`, url: 'https://a.test/', title: async () => 'Title' }),
        stop() {},
      });
      const day = async () => {
        for (sample = 1; sample <= DAY_SECONDS / 5; sample++) {
          await tracker.sample();
          if (sample % 12 === 0) await tracker.flush();
        }
        backend.requests = [];
        collectGarbage();
        return process.memoryUsage().heapUsed / 2 ** 20;
      };
      const heap = await day();
      const before = process.cpuUsage();
      const grown = (await day()) - heap;
      const { user, system } = process.cpuUsage(before);
      const seconds = (user + system) / 1e6;
      console.log(
        `${seconds.toFixed(1)} s of processor time a day (${((100 * seconds) / DAY_SECONDS).toFixed(3)} % of a core), ` +
          `${grown.toFixed(1)} MB more memory after it`,
      );
    },
    once,
  );
});

const frontWindow = frontWindowOn(process.platform);
describe.runIf(frontWindow)('naming the front window; 50 ms are one per cent of a core', () => {
  bench('one sample', async () => void (await frontWindow?.read()));
});
