import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    name: 'e2e',
    include: ['e2e/**/*.e2e.ts'],
    globalSetup: 'e2e/build.ts',
    // Each file starts browsers of its own; more of them at once only wait for each other.
    maxWorkers: 6,
    maxConcurrency: 6,
    // On a busy machine a test takes four times as long.
    testTimeout: 240_000,
    hookTimeout: 240_000,
    expect: { poll: { timeout: 30_000 } },
  },
});
