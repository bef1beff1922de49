import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    name: 'companion',
    include: ['**/*.test.ts'],
    // Many tests start processes, which take their time on a busy machine.
    testTimeout: 60_000,
    hookTimeout: 60_000,
    expect: { poll: { timeout: 30_000 } },
  },
});
