import { readFileSync } from 'node:fs';
import { ensureHosts, flushDns, removeStaged } from '../src/enforcement/hosts-file';
import { removeEveryPolicy } from './browser-doh';

/**
 * What the app has done as administrator, after a prompt. It is given site names, never file contents: the
 * hosts file is read when the user has answered, so that no change made meanwhile is lost.
 */
const tasks = {
  /** Makes the hosts file hold the block for the sites listed in a file. */
  block(hosts: string, sites: string) {
    if (ensureHosts(hosts, JSON.parse(readFileSync(sites, 'utf8')))) void flushDns();
  },
  /** Takes back what a killed service could not. */
  'clean-up'(hosts: string) {
    removeEveryPolicy();
    if (ensureHosts(hosts, [])) void flushDns();
    removeStaged(hosts);
  },
};

const [task, hosts = '', sites = ''] = process.argv.slice(2);
try {
  tasks[task as keyof typeof tasks](hosts, sites);
} catch (error) {
  console.error((error as Error).message);
  process.exitCode = 1;
}
