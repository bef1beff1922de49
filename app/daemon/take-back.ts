import type { HostsWriter } from '../src/enforcement/blocker-hosts';
import type { DaemonManager } from '../src/enforcement/daemon-manager';

/**
 * Takes away, with one prompt, what only an administrator may. The service and the block of another user of the
 * computer stay.
 */
export async function takeBack(service: DaemonManager, hosts: HostsWriter) {
  if (service.isInstalled() && service.isOurs()) await service.uninstall();
  else if (!hosts.holds([])) await hosts.apply([]);
}
