import { fileURLToPath } from 'node:url';
import { transformAsync } from '@babel/core';
import { defineConfig, type Plugin } from 'vitest/config';

import pkg from './package.json' with { type: 'json' };

const ext = ['.web.tsx', '.web.ts', '.web.mjs', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'];

// Reanimated needs its worklet transform; only files that touch it pay for Babel.
const worklets = (): Plugin => ({
  name: 'worklets',
  enforce: 'pre',
  async transform(code, id) {
    if (
      id.includes('node_modules') ||
      !/\.[jt]sx?$/.test(id) ||
      !/reanimated|gesture-handler|worklet/.test(code)
    )
      return;
    const out = await transformAsync(code, {
      filename: id,
      babelrc: false,
      configFile: false,
      sourceMaps: true,
      parserOpts: { plugins: ['typescript', 'jsx'] },
      plugins: ['react-native-worklets/plugin'],
    });
    return out?.code ? { code: out.code, map: out.map } : undefined;
  },
});

// Every React Native or Expo library must be prebundled (its files import react-native and need .web.* files), so take them from package.json.
const libs = Object.keys(pkg.dependencies).filter(
  (n) => !/^(@brovik\/|react$|react-dom$|react-native$|expo$|@expo\/)/.test(n),
);

export default defineConfig({
  plugins: [worklets()],
  define: { __DEV__: 'true', 'process.env.EXPO_OS': '"web"' },
  resolve: {
    extensions: ext,
    mainFields: ['browser', 'module', 'main'],
    alias: [
      { find: /^react-native$/, replacement: 'react-native-web' },
      {
        find: /^react-native\/Libraries\/.*$/,
        replacement: fileURLToPath(new URL('./test/native-only.js', import.meta.url)),
      },
      { find: /^@\//, replacement: fileURLToPath(new URL('./src/', import.meta.url)) },
    ],
  },
  test: {
    name: 'full-app',
    environment: 'happy-dom',
    include: ['**/*.test.{ts,tsx}'],
    setupFiles: ['./test/setup.ts'],
    deps: {
      optimizer: {
        client: {
          enabled: true,
          rolldownOptions: {
            shimMissingExports: true,
            resolve: { extensions: ext },
            moduleTypes: { '.js': 'jsx', '.png': 'dataurl', '.ttf': 'dataurl' },
          },
          include: [
            'react/jsx-runtime',
            'react/jsx-dev-runtime',
            'react-dom',
            'react-dom/client',
            'react-native-web',
            '@testing-library/react',
            ...libs,
          ],
        },
      },
    },
  },
});
