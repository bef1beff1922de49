/*
 * Runs the checks and builds alongside ensureChromium, then the unit and end-to-end tests one
 * after the other, and sums all results in one pair of counts. A check or build adds one, a vitest
 * run adds its number of tests. Any failure makes the exit code 1.
 */
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { builds, phones } from './builds';
import { lint, types } from './checks';
import { ensureChromium } from './chromium';
import { run, runSteps, tool } from './steps';

const reports = mkdtempSync(join(tmpdir(), 'brovik-test-'));
const counts = { passed: 0, failed: 0 };
const count = (ok: boolean) => {
  counts[ok ? 'passed' : 'failed'] += 1;
};

/** Runs one vitest configuration, shows its output and adds its tests to the counts. */
async function tests(name: string, args: string[] = []) {
  const report = join(reports, `${name}.json`);
  const reporters = ['--reporter=default', '--reporter=json', `--outputFile.json=${report}`];
  const command = tool('vitest', ['run', ...args, ...reporters]);
  const [outcome] = await runSteps([{ name: `${name} tests`, work: () => run({ command }) }]);
  try {
    const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(report, 'utf8'));
    counts.passed += numPassedTests;
    counts.failed += numFailedTests;
    // Vitest can fail with no failed test, for instance on an unhandled error; one failure is
    // added so the exit code still shows it.
    if (!outcome?.ok && numFailedTests === 0) count(false);
  } catch {
    // A missing or unreadable report counts as one failure.
    count(false);
  }
}

const [checked] = await Promise.all([runSteps([lint, ...types, ...builds, phones]), ensureChromium()]);
for (const outcome of checked) count(outcome.ok);
await tests('unit');
await tests('end-to-end', ['--config', 'e2e/vitest.config.ts']);

rmSync(reports, { recursive: true, force: true });
console.log(`\n${counts.passed} passed, ${counts.failed} failed`);
process.exitCode = counts.failed ? 1 : 0;
