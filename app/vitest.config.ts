import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    name: 'companion',
    include: ['**/*.test.ts'],
    // Many tests start processes, which take their time on a busy machine.
    testTimeout: 30_000,
    hookTimeout: 30_000,
    expect: { poll: { timeout: 15_000 } },
  },
});
