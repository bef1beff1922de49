import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    name: 'backend',
    include: ['**/*.test.ts'],
    // All state lies in a backend, and each file starts its own: they share what they import.
    isolate: false,
    // Each file starts a backend of its own, which takes its time on a busy machine.
    testTimeout: 30_000,
    hookTimeout: 30_000,
  },
});
