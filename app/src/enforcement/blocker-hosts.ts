import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { withStaging } from '../files';
import { settings } from '../settings';
import type { Shell } from '../shell/shell';
import { HOSTS, holdsBlock } from './blocker-hosts-core';
import { readHosts } from './hosts-file';
import { scriptCommand } from './script-runner';

export const PROMPT_NAME = 'Brovik Focus Lock';

/** Changes the hosts block from the app, which may not: each change is one administrator prompt. */
export interface HostsWriter {
  /** Replaces the block by one for these domains; true when it is in place. */
  apply(domains: readonly string[]): Promise<boolean>;
  clear(): Promise<boolean>;
  holdsBlock(): boolean;
}

export function createHostsWriter(
  shell: Pick<Shell, 'runElevated' | 'scriptRunner' | 'openFiles'>,
  hosts = settings.hostsFile ?? HOSTS,
): HostsWriter {
  const script = join(shell.openFiles, 'daemon', 'elevated.cjs');

  async function apply(domains: readonly string[]) {
    try {
      readHosts(hosts);
      return await withStaging('brovik-hosts-', async (staging) => {
        const sites = join(staging, 'sites.json');
        writeFileSync(sites, JSON.stringify(domains), { mode: 0o600 });
        const command = scriptCommand(shell.scriptRunner, script, ['block', hosts, sites]);
        return (await shell.runElevated(command, PROMPT_NAME)).ok;
      });
    } catch {
      return false;
    }
  }

  return {
    apply,
    clear: () => apply([]),
    holdsBlock() {
      try {
        return holdsBlock(readHosts(hosts));
      } catch {
        return false;
      }
    },
  };
}
