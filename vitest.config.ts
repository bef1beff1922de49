import { availableParallelism } from 'node:os';
import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    projects: ['packages/shared', 'backend', 'app', 'apps/mobile'],
    // A single worker, as on two cores, would run all files of the full app in one context, with each other's mocks.
    maxWorkers: Math.max(2, availableParallelism() - 1),
  },
});
