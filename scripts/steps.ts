import { spawn } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';

export interface Command {
  command: string[];
  cwd?: string;
  env?: Record<string, string>;
}

export interface Step {
  name: string;
  work: () => Promise<Outcome>;
}

export interface Outcome {
  ok: boolean;
  output: string;
}

const seconds = (since: number) => `${((Date.now() - since) / 1000).toFixed(1)} s`;

/**
 * The command that runs a package's program. By way of `npx` Windows would need a shell, which splits a path such as
 * C:\Users\John Doe at its blank.
 */
export function tool(name: string, args: string[], from = name): string[] {
  const folder = resolve('node_modules', from);
  const { bin } = JSON.parse(readFileSync(resolve(folder, 'package.json'), 'utf8'));
  return [process.execPath, resolve(folder, typeof bin === 'string' ? bin : bin[name]), ...args];
}

/** Runs a program to its end and keeps what it printed. */
export function run({ command, cwd, env }: Command): Promise<Outcome> {
  const [program = '', ...args] = command;
  return new Promise((resolve) => {
    const child = spawn(program, args, {
      cwd,
      env: { ...process.env, FORCE_COLOR: process.stdout.isTTY ? '1' : '0', ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let output = '';
    const take = (chunk: Buffer) => {
      output += chunk;
    };
    child.stdout.on('data', take);
    child.stderr.on('data', take);
    child.on('error', (error) => resolve({ ok: false, output: `${output}\n${error.message}` }));
    child.on('close', (code) => resolve({ ok: code === 0, output }));
  });
}

/** Runs the steps side by side, says how each went, and shows all that a failed one printed. */
export async function runSteps(steps: Step[]): Promise<Outcome[]> {
  return Promise.all(
    steps.map(async ({ name, work }) => {
      const start = Date.now();
      const outcome = await work();
      console.log(`${outcome.ok ? '✓' : '✗'} ${name} (${seconds(start)})`);
      if (!outcome.ok) console.log(outcome.output);
      return outcome;
    }),
  );
}

/** The outcome of work that says nothing when it goes well. */
export const settled = (work: Promise<unknown>): Promise<Outcome> =>
  work.then(
    () => ({ ok: true, output: '' }),
    (error: Error) => ({ ok: false, output: error.message }),
  );
