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
