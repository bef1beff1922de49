import { transformAsync } from '@babel/core';
import type { Plugin } from 'vitest/config';

/** The transform that reanimated needs. Only the app's files that touch it pay for Babel. */
export const worklets = (): Plugin => ({
  name: 'worklets',
  enforce: 'pre',
  transform: {
    filter: {
      id: { include: /\.tsx?$/, exclude: /node_modules/ },
      code: /reanimated|gesture-handler|worklet/,
    },
    async handler(code, id) {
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
  },
});
