import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    name: 'shared',
    include: ['**/*.test.ts'],
    // Rules keep no state: the files share what they import.
    isolate: false,
    // Some tests try thousands of inputs, which takes its time on a busy machine.
    testTimeout: 30_000,
  },
});
