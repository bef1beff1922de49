import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    name: 'e2e',
    include: ['e2e/**/*.e2e.ts'],
    globalSetup: 'e2e/build.ts',
    // Each file starts browsers of its own; more of them at once only wait for each other.
    maxWorkers: 6,
    maxConcurrency: 6,
    testTimeout: 120_000,
    hookTimeout: 120_000,
    expect: { poll: { timeout: 30_000 } },
  },
});
