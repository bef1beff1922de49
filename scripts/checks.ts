/*
 * Describes linting and one type check per package as steps; no tool runs before a step's work is
 * called.
 */
import { run, type Step, tool } from './steps';

const packages = ['packages/shared', 'backend', 'app', 'apps/mobile', '.'];

export const lint: Step = {
  name: 'format and lint',
  work: () => run({ command: tool('biome', ['check', '.'], '@biomejs/biome') }),
};

export const types: Step[] = packages.map((dir) => ({
  name: `types of ${dir === '.' ? 'scripts and e2e' : dir}`,
  work: () => run({ command: tool('tsc', ['--noEmit', '-p', dir], 'typescript') }),
}));
