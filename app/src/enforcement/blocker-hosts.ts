import { createHash } from 'node:crypto';
import { readdirSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { withStaging } from '../files';
import { settings } from '../settings';
import type { Shell } from '../shell/shell';
import { BESIDE_SERVICE, blocksAll, HOSTS, holdsBlock, OWN } from './blocker-hosts-core';
import { readHosts } from './hosts-file';
import { scriptCommand } from './script-runner';

export const PROMPT_NAME = 'Brovik Focus Lock';

/** The file that the lock is kept in: the system's own for users alone, a developer's computer keeps its. */
export const hostsPath = ({ packaged, userData }: Pick<Shell, 'packaged' | 'userData'>) =>
  packaged ? HOSTS : settings.hostsFile || join(userData, 'hosts');

/** Changes the hosts block from the app, which may not: each change is one administrator prompt. */
export interface HostsWriter {
  /** Replaces the block by one for these domains; true when it is in place. */
  apply(domains: readonly string[]): Promise<boolean>;
  clear(): Promise<boolean>;
  /** There is a block, and these sites are in it. */
  holdsBlock(domains?: readonly string[]): boolean;
  /** Another text whenever anyone has written the file. */
  version(): string;
}

/**
 * A prompt may outlive the app that opened it. Whoever approves it later finds no sites any more, and nothing is
 * blocked for a lock that is long over.
 */
function forgetOldPrompts(prefix: string) {
  for (const name of readdirSync(tmpdir()))
    if (name.startsWith(prefix)) rmSync(join(tmpdir(), name), { recursive: true, force: true });
}

/** `beside`: the system service keeps the first block, for another user of this computer. */
export function createHostsWriter(
  shell: Pick<Shell, 'packaged' | 'runElevated' | 'scriptRunner' | 'openFiles' | 'userData'>,
  { hosts = hostsPath(shell), beside = false } = {},
): HostsWriter {
  const script = join(shell.openFiles, 'daemon', 'elevated.cjs');
  // Other companions of this computer have prompts of their own.
  const prefix = `brovik-hosts-${createHash('sha256').update(shell.userData).digest('hex').slice(0, 8)}-`;
  try {
    forgetOldPrompts(prefix);
  } catch {
    // The lock controller looks at the file again when such a prompt has changed it.
  }

  async function apply(domains: readonly string[]) {
    try {
      readHosts(hosts);
      return await withStaging(prefix, async (staging) => {
        const sites = join(staging, 'sites.json');
        writeFileSync(sites, JSON.stringify(domains), { mode: 0o600 });
        const task = beside ? 'block-beside' : 'block';
        const command = scriptCommand(shell.scriptRunner, script, [task, hosts, sites]);
        return (await shell.runElevated(command, PROMPT_NAME)).ok;
      });
    } catch {
      return false;
    }
  }

  return {
    apply,
    clear: () => apply([]),
    holdsBlock(domains = []) {
      try {
        const frame = beside ? BESIDE_SERVICE : OWN;
        const content = readHosts(hosts);
        return holdsBlock(content, frame) && blocksAll(content, domains, frame);
      } catch {
        return false;
      }
    },
    version() {
      try {
        const { ino, size, mtimeMs, ctimeMs } = statSync(hosts);
        return [ino, size, mtimeMs, ctimeMs].join();
      } catch {
        return '';
      }
    },
  };
}
