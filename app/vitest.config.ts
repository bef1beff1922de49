import { defineConfig } from 'vitest/config';

/** Many tests start processes, which take their time on a busy machine. */
const timeouts = { testTimeout: 30_000, hookTimeout: 30_000 };

export default defineConfig({ test: { name: 'companion', include: ['**/*.test.ts'], ...timeouts } });
