/**
 * Whether an address belongs to a window's home: the same page file, or any page of the same web origin.
 * Only there does a window stay, and only there is a page given its bridge.
 */
export function isAtHome(address: string, home: string): boolean {
  if (!URL.canParse(address) || !URL.canParse(home)) return false;
  const [there, here] = [new URL(address), new URL(home)];
  return here.protocol === 'file:' ? fileOf(there) === fileOf(here) : there.origin === here.origin;
}

/** In one case: Chromium writes a drive's letter as a capital, however the app was started. */
const fileOf = ({ protocol, host, pathname }: URL) => `${protocol}//${host}${pathname}`.toLowerCase();

/** Whether the browser may be asked to open it. */
export const isWebAddress = (address: string) => /^https?:\/\//i.test(address);
