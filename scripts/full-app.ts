import { cpSync, existsSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { compressFiles } from './compress-files';
import { fingerprint } from './fingerprint';
import { type Outcome, run, tool } from './steps';

const folder = 'apps/mobile/dist';
const stamp = join(folder, '.fingerprint');

const exportApp = (options: string[]) =>
  run({
    command: tool('expo', ['export', ...options]),
    cwd: 'apps/mobile',
    env: { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' },
  });

/** Whether the app still bundles for phones: nothing else here runs what only they have. */
export async function bundleForPhones(): Promise<Outcome> {
  const output = mkdtempSync(join(tmpdir(), 'brovik-phones-'));
  try {
    const quick = ['--no-minify', '--no-bytecode'];
    return await exportApp(['-p', 'ios', '-p', 'android', ...quick, '--output-dir', output]);
  } finally {
    rmSync(output, { recursive: true, force: true });
  }
}

/** Builds the full app's web page into `apps/mobile/dist`, unless what is there is still right. */
export async function buildFullApp(): Promise<Outcome> {
  const wanted = fingerprint(['apps/mobile', 'packages/shared/src', 'package-lock.json']);
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return { ok: true, output: '' };
  const outcome = await exportApp(['-p', 'web']);
  if (!outcome.ok) return outcome;
  await compressFiles(folder);
  writeFileSync(stamp, wanted);
  return outcome;
}

/** Copies the build to `target` with another backend address in its page. */
export function copyFullApp(target: string, apiUrl: string): void {
  rmSync(target, { recursive: true, force: true });
  cpSync(folder, target, { recursive: true, filter: (file) => !file.endsWith('.br') });
  const page = join(target, 'index.html');
  const html = readFileSync(page, 'utf8');
  writeFileSync(page, html.replace(/(<meta name="brovik-api-url" content=")[^"]*/, `$1${apiUrl}`));
}
