/*
 * Finds a browser for the scripts or, as root on a system with apt-get, installs one and looks
 * again.
 */
import { existsSync } from 'node:fs';
import { findChromium } from '../app/src/shell/dev/chromium';
import { run } from './steps';

const HOW =
  'Install Chromium or Chrome, or name one in BROVIK_CHROMIUM (on Debian: apt-get install chromium).';

/** A browser of the Chromium family; Debian's is installed when there is none and this may do so. */
export async function ensureChromium(): Promise<string> {
  const found = findChromium();
  if (found) return found;
  // Windows has no getuid: the optional call then gives undefined, which is not 0, and the script
  // stops with the hint.
  if (process.getuid?.() !== 0 || !existsSync('/usr/bin/apt-get'))
    throw new Error(`No Chromium found. ${HOW}`);
  console.log('Installing Chromium …');
  await run({ command: ['apt-get', 'update'] });
  const install = ['apt-get', 'install', '--yes', '--no-install-recommends', 'chromium'];
  const { ok, output } = await run({ command: install, env: { DEBIAN_FRONTEND: 'noninteractive' } });
  const installed = findChromium();
  // A successful install is not enough: the browser must also be found afterwards.
  if (!ok || !installed) throw new Error(`${output}\nChromium could not be installed. ${HOW}`);
  return installed;
}
