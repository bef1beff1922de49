import { defineConfig } from 'vitest/config';

export default defineConfig({ test: { name: 'companion', include: ['**/*.test.ts'] } });
