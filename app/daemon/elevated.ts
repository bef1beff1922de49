import { readFileSync } from 'node:fs';
import { type Frame, frameOf, SERVICE } from '../src/enforcement/blocker-hosts-core';
import { ensureHosts, flushDns, removeStaged } from '../src/enforcement/hosts-file';
import { removeEveryPolicy } from './browser-doh';

/**
 * What the app has done as administrator, after a prompt. It is given site names, never file contents: the
 * hosts file is read when the user has answered, so that no change made meanwhile is lost.
 */
const tasks = {
  /** Makes the hosts file hold a user's block for the sites listed in a file. */
  block(hosts: string, user: string, sites: string, emptied: Frame[] = []) {
    const domains = JSON.parse(readFileSync(sites, 'utf8'));
    if (ensureHosts(hosts, domains, frameOf(user), emptied)) void flushDns();
  },
  /** The same where no system service runs that could lift the block that it left. */
  'block-alone'(hosts: string, user: string, sites: string) {
    tasks.block(hosts, user, sites, [SERVICE]);
  },
  /** Takes back what a killed service could not, and the block of the user who removes it, if one is given. */
  'clean-up'(hosts: string, user?: string) {
    removeEveryPolicy();
    if (ensureHosts(hosts, [], SERVICE, user ? [frameOf(user)] : [])) void flushDns();
    removeStaged(hosts);
  },
};

const [task, ...args] = process.argv.slice(2);
try {
  tasks[task as keyof typeof tasks](...(args as [string, string, string]));
} catch (error) {
  console.error((error as Error).message);
  process.exitCode = 1;
}
