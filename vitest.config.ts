import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: { projects: ['packages/shared', 'backend', 'app', 'apps/mobile'] },
});
