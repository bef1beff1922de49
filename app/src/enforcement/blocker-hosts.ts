import { existsSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { withStaging, writeWhole } from '../files';
import { settings } from '../settings';
import type { Shell } from '../shell/shell';
import { blockOwner, blocks, type Frame, frameOf, HOSTS, holdsOther, SERVICE } from './blocker-hosts-core';
import { createHostsReader, leftFrames, readHosts } from './hosts-file';
import { scriptCommand } from './script-runner';
import { orWithoutApp } from './without-app';

export const PROMPT_NAME = 'Brovik Focus Lock';
/** More than a prompt and a long hosts file take. */
const PROMPT_BYTES = 1_000_000;

/** The file that the lock is kept in: the system's own for users alone, a developer's computer keeps its. */
export const hostsPath = ({ packaged, userData }: Pick<Shell, 'packaged' | 'userData'>) =>
  packaged ? HOSTS : settings.hostsFile || join(userData, 'hosts');

/** Changes the hosts block from the app, which may not: each change is one administrator prompt. */
export interface HostsWriter {
  /** The file can be read, the disk has room for a prompt, and there is what closes sites: otherwise none is opened. */
  canAsk(sites: readonly string[]): boolean;
  /** Makes the user's block close these sites; true when it was allowed. A prompt that stands open does for it. */
  apply(sites: readonly string[]): Promise<boolean>;
  /** What the prompt that stands open, if one does, is for: it may be allowed hours later. Null: for nothing. */
  revise(sites: readonly string[] | null): void;
  /** The user's block closes these sites, and no others unless `orMore`, and none is left of a user who is gone. */
  holds(sites: readonly string[], orMore?: boolean): boolean;
  /** Sites are closed for another user of this computer. */
  holdsOthers(): boolean;
}

/**
 * A prompt may outlive the app that opened it. Whoever approves it later finds no sites any more, and nothing is
 * blocked for a lock that is long over.
 */
function forgetOldPrompts(prefix: string) {
  for (const name of readdirSync(tmpdir()))
    if (name.startsWith(prefix)) rmSync(join(tmpdir(), name), { recursive: true, force: true });
}

/** `inheritsService`: the system service's block is left to this user. It runs for nobody else. */
export function createHostsWriter(
  shell: Pick<Shell, 'packaged' | 'runElevated' | 'scriptRunner' | 'openFiles' | 'userData'>,
  { hosts = hostsPath(shell), inheritsService = (): boolean => true } = {},
): HostsWriter {
  const script = join(shell.openFiles, 'daemon', 'elevated.cjs');
  const owner = blockOwner(shell.userData);
  // Other companions of this computer have prompts of their own.
  const prefix = `brovik-hosts-${owner}-`;
  const read = createHostsReader(hosts);
  const own = frameOf(owner);
  /** The prompt that stands open, and the file that tells what it is for. */
  let prompt: Promise<boolean> | null = null;
  let list: string | null = null;
  try {
    forgetOldPrompts(prefix);
  } catch {
    // The lock controller looks at the file again when such a prompt has changed it.
  }

  function revise(sites: readonly string[] | null) {
    if (!list) return;
    try {
      if (sites) return writeWhole(list, JSON.stringify(sites));
    } catch {
      // Better for nothing than for the sites of an earlier lock.
    }
    rmSync(list, { force: true });
  }

  function canAsk(sites: readonly string[]) {
    // Another user may have thrown the app away while it runs here.
    if (sites.length && !existsSync(shell.scriptRunner.executable)) return false;
    const probe = join(tmpdir(), `${prefix}room`);
    try {
      readHosts(hosts);
      writeFileSync(probe, Buffer.alloc(PROMPT_BYTES), { flag: 'wx' });
      return true;
    } catch {
      return false;
    } finally {
      rmSync(probe, { force: true });
    }
  }

  async function ask(sites: readonly string[]) {
    if (!canAsk(sites)) return false;
    try {
      return await withStaging(prefix, async (staging) => {
        list = join(staging, 'sites.json');
        revise(sites);
        const { scriptRunner } = shell;
        const command = scriptCommand(scriptRunner, script, ['block', hosts, owner, list]);
        const otherwise =
          process.platform === 'win32' ? '' : orWithoutApp(scriptRunner.executable, hosts, own, list);
        return (await shell.runElevated(command + otherwise, PROMPT_NAME)).ok;
      });
    } catch {
      return false;
    }
  }

  return {
    canAsk,
    apply(sites) {
      revise(sites);
      prompt ??= ask(sites).finally(() => {
        prompt = list = null;
      });
      return prompt;
    },
    revise,
    holds(sites, orMore) {
      const inherits = inheritsService();
      const only = (content: string, frame: Frame, other: Frame) =>
        blocks(content, sites, frame, orMore) && blocks(content, [], other);
      try {
        return read(['holds', inherits, orMore, ...sites].join(), (content) => {
          if (leftFrames(content, own).length) return false;
          // A service that was killed leaves its block behind: that will do.
          return inherits
            ? only(content, own, SERVICE) || only(content, SERVICE, own)
            : blocks(content, sites, own, orMore);
        });
      } catch {
        return !sites.length;
      }
    },
    holdsOthers() {
      const known = inheritsService() ? [own, SERVICE] : [own];
      try {
        return read(['others', known.length].join(), (content) => holdsOther(content, known));
      } catch {
        return false;
      }
    },
  };
}
