/*
 * A browser can't send the session with an image's own request, so the page fetches the bytes and shows them by an
 * address that only it knows. A feed shows the same faces again and again: each is fetched once.
 */

const MOST = 200;
/** What asks again later may give up: a silent backend would hold the photo back for good. */
const ANSWER_MS = 60_000;

const addresses = new Map<string, string>();
const loading = new Map<string, Promise<string | undefined>>();
let heldFor: string | undefined;

/** Another session may not see the same photos. */
function holdFor(authorization: string) {
  if (authorization === heldFor) return;
  heldFor = authorization;
  for (const address of addresses.values()) URL.revokeObjectURL(address);
  addresses.clear();
  loading.clear();
}

/** The address of bytes that are here already. */
export function heldBytes(uri: string, authorization: string): string | undefined {
  return authorization === heldFor ? addresses.get(uri) : undefined;
}

/** Nothing when there is no such photo for this user. */
async function fetchBytes(uri: string, authorization: string): Promise<string | undefined> {
  const signal = AbortSignal.timeout(ANSWER_MS);
  const answer = await fetch(uri, { headers: { authorization }, signal });
  if (answer.status >= 500) throw new Error(`${answer.status} ${uri}`);
  if (!answer.ok) return undefined;
  const address = URL.createObjectURL(await answer.blob());
  if (authorization !== heldFor) return address;
  addresses.set(uri, address);
  const [oldest] = addresses;
  if (oldest && addresses.size > MOST) {
    // A picture that is on show stays: the browser has drawn it.
    addresses.delete(oldest[0]);
    URL.revokeObjectURL(oldest[1]);
  }
  return address;
}

export function loadBytes(uri: string, authorization: string): Promise<string | undefined> {
  holdFor(authorization);
  const held = addresses.get(uri);
  if (held) return Promise.resolve(held);
  let load = loading.get(uri);
  if (!load) {
    load = fetchBytes(uri, authorization).finally(() => {
      if (authorization === heldFor) loading.delete(uri);
    });
    loading.set(uri, load);
  }
  return load;
}
