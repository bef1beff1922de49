import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import type { Front } from './front-window';

const SCRIPT_MS = 1500;

const FRONT_PROCESS = 'first application process whose frontmost is true';
const FRONT_APP = `tell application "System Events" to get name of ${FRONT_PROCESS}`;
const FRONT_TITLE = `tell application "System Events" to get value of attribute "AXTitle" of front window of (${FRONT_PROCESS})`;

const CHROMIUM_FAMILY = [
  'Google Chrome',
  'Google Chrome Canary',
  'Brave Browser',
  'Microsoft Edge',
  'Arc',
  'Vivaldi',
  'Opera',
];
const SAFARI_FAMILY = ['Safari', 'Safari Technology Preview'];

/** One that was quit just now is not started again by the question. */
const addressScript = (browser: string, address: string) =>
  `if application "${browser}" is running then tell application "${browser}" to get ${address}`;

/** Each browser's own script: what the system says is in front never becomes part of one. */
const ADDRESS_SCRIPTS = new Map([
  ...CHROMIUM_FAMILY.map((name) => [name, addressScript(name, 'URL of active tab of front window')] as const),
  ...SAFARI_FAMILY.map((name) => [name, addressScript(name, 'URL of front document')] as const),
]);

const run = promisify(execFile);

/** What a script answers; null when it fails, has no permission or takes too long. */
async function ask(script: string): Promise<string | null> {
  try {
    const { stdout } = await run('osascript', ['-e', script], { timeout: SCRIPT_MS, killSignal: 'SIGKILL' });
    const text = stdout.trim();
    return text === 'missing value' ? null : text || null;
  } catch {
    return null;
  }
}

export async function readMacFront(): Promise<Front | null> {
  const app = await ask(FRONT_APP);
  if (!app) return null;
  const script = ADDRESS_SCRIPTS.get(app);
  return { app, url: script && (await ask(script)), title: () => ask(FRONT_TITLE) };
}
