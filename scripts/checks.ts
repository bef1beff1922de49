import { existsSync } from 'node:fs';
import { run, type Step } from './steps';

const packages = ['packages/shared', 'backend', 'app', 'apps/mobile', '.'];

export const lint: Step = {
  name: 'format and lint',
  work: () => run({ command: ['npx', 'biome', 'check', '.'] }),
};

export const types: Step[] = packages.map((dir) => ({
  name: `types of ${dir === '.' ? 'scripts and e2e' : dir}`,
  work: () => run({ command: ['npx', 'tsc', '--noEmit', '-p', dir] }),
}));

/** The full app's route types are generated, not stored. */
export async function prepareTypes() {
  if (!existsSync('apps/mobile/expo-env.d.ts')) {
    await run({ command: ['npx', 'expo', 'customize', 'tsconfig.json'], cwd: 'apps/mobile' });
  }
}
