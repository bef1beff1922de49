import { readFileSync } from 'node:fs';
import { frameOf, SERVICE } from '../src/enforcement/blocker-hosts-core';
import { servesAnother } from '../src/enforcement/daemon-files';
import { ensureHosts, flushDns, removeStaged } from '../src/enforcement/hosts-file';
import { removeEveryPolicy } from './browser-doh';

/**
 * What the app has done as administrator, after a prompt. It is given site names, never file contents: the
 * hosts file is read when the user has answered, so that no change made meanwhile is lost.
 */
export const tasks = {
  /** Makes the hosts file hold a user's block for the sites listed in a file. */
  block(hosts: string, user: string, list: string) {
    const sites = JSON.parse(readFileSync(list, 'utf8'));
    // What the service of this user left when it was killed, or that of nobody any more, goes with it.
    if (ensureHosts(hosts, sites, frameOf(user), servesAnother(user) ? [] : [SERVICE])) void flushDns();
  },
  /** Takes back what a killed service could not, and the block of the user who removes it, if one is given. */
  'clean-up'(hosts: string, user?: string) {
    removeEveryPolicy();
    if (ensureHosts(hosts, [], SERVICE, user ? [frameOf(user)] : [])) void flushDns();
    removeStaged(hosts);
  },
};
