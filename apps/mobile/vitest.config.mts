import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';

import pkg from './package.json' with { type: 'json' };
import { worklets } from './test/worklets.mts';

const path = (relative: string) => fileURLToPath(new URL(relative, import.meta.url));

// As the web build resolves them: a module's web version first.
const extensions = ['.web.tsx', '.web.ts', '.web.mjs', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'];

// Libraries for React Native are bundled before the tests: their files need the aliases and extensions too.
const ownWays = /^(@brovik\/|@expo\/|@fontsource|expo$|react$|react-dom$|react-native$)/;
const libraries = Object.keys(pkg.dependencies).filter((name) => !ownWays.test(name));

export default defineConfig({
  plugins: [worklets()],
  define: { __DEV__: 'true', 'process.env.EXPO_OS': '"web"' },
  resolve: {
    extensions,
    mainFields: ['browser', 'module', 'main'],
    alias: [
      { find: /^react-native$/, replacement: 'react-native-web' },
      { find: /^react-native\/Libraries\/.*$/, replacement: path('./test/native-only.js') },
      { find: /^@\//, replacement: path('./src/') },
    ],
  },
  test: {
    name: 'full-app',
    // The first test of a file pays for loading the app.
    testTimeout: 20_000,
    expect: { poll: { timeout: 5000 } },
    environment: 'happy-dom',
    // A context of its own for each file, in threads that go on: half the work of new threads.
    pool: 'vmThreads',
    include: ['**/*.test.{ts,tsx}'],
    setupFiles: ['./test/setup.ts'],
    // Imported an icon at a time, which the bundle of libraries below does not cover.
    server: { deps: { inline: ['lucide-react-native'] } },
    deps: {
      optimizer: {
        client: {
          enabled: true,
          include: [
            'react/jsx-runtime',
            'react/jsx-dev-runtime',
            'react-dom',
            'react-dom/client',
            'react-native-web',
            '@testing-library/react',
            ...libraries,
          ],
          rolldownOptions: {
            shimMissingExports: true,
            resolve: { extensions },
            moduleTypes: { '.js': 'jsx', '.png': 'dataurl', '.ttf': 'dataurl' },
          },
        },
      },
    },
  },
});
