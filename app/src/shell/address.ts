/**
 * Whether an address belongs to a window's home: the same page file, or any page of the same web origin.
 * Only there does a window stay, and only there is a page given its bridge.
 */
export function isAtHome(address: string, home: string): boolean {
  if (!URL.canParse(address) || !URL.canParse(home)) return false;
  const [there, here] = [new URL(address), new URL(home)];
  if (here.protocol === 'file:') return there.protocol === 'file:' && there.pathname === here.pathname;
  return there.origin === here.origin;
}

/** Whether the browser may be asked to open it. */
export const isWebAddress = (address: string) => /^https?:\/\//i.test(address);
