import { readFileSync } from 'node:fs';
import type { BlockOrder } from '../src/enforcement/blocker-hosts';
import { frameOf, SERVICE } from '../src/enforcement/blocker-hosts-core';
import { ensureHosts, flushDns, removeStaged } from '../src/enforcement/hosts-file';
import { removeEveryPolicy } from './browser-doh';

/**
 * What the app has done as administrator, after a prompt. It is given site names, never file contents: the
 * hosts file is read when the user has answered, so that no change made meanwhile is lost.
 */
export const tasks = {
  /** Makes the hosts file hold a user's block as a file orders it. */
  block(hosts: string, user: string, order: string) {
    const { sites, inheritsService }: BlockOrder = JSON.parse(readFileSync(order, 'utf8'));
    if (ensureHosts(hosts, sites, frameOf(user), inheritsService ? [SERVICE] : [])) void flushDns();
  },
  /** Takes back what a killed service could not, and the block of the user who removes it, if one is given. */
  'clean-up'(hosts: string, user?: string) {
    removeEveryPolicy();
    if (ensureHosts(hosts, [], SERVICE, user ? [frameOf(user)] : [])) void flushDns();
    removeStaged(hosts);
  },
};
