import { readFileSync } from 'node:fs';
import { BESIDE_SERVICE } from '../src/enforcement/blocker-hosts-core';
import { ensureHosts, flushDns, removeStaged } from '../src/enforcement/hosts-file';
import { removeEveryPolicy } from './browser-doh';

/**
 * What the app has done as administrator, after a prompt. It is given site names, never file contents: the
 * hosts file is read when the user has answered, so that no change made meanwhile is lost.
 */
const tasks = {
  /** Makes the hosts file hold the block for the sites listed in a file. */
  block(hosts: string, sites: string) {
    const domains = JSON.parse(readFileSync(sites, 'utf8'));
    // Of a time when a service ran here for somebody else.
    const lifted = ensureHosts(hosts, [], BESIDE_SERVICE);
    if (ensureHosts(hosts, domains) || lifted) void flushDns();
  },
  /** The same where the system service follows another user's account. */
  'block-beside'(hosts: string, sites: string) {
    if (ensureHosts(hosts, JSON.parse(readFileSync(sites, 'utf8')), BESIDE_SERVICE)) void flushDns();
  },
  /** Takes back what a killed service could not. */
  'clean-up'(hosts: string) {
    removeEveryPolicy();
    const lifted = ensureHosts(hosts, [], BESIDE_SERVICE);
    if (ensureHosts(hosts, []) || lifted) void flushDns();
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
