/*
 * A page has no protected store of its own. Secrets lie encrypted in IndexedDB, under a key that the browser
 * keeps and never hands out, so neither the page's storage nor its files hold them in the clear.
 */

import { answer, makeDatabase } from '@/native/indexed-db';

type Sealed = { iv: Uint8Array<ArrayBuffer>; data: ArrayBuffer };

const SECRETS = 'secrets';
const KEYS = 'keys';
const KEY_ID = 'aes';

const store = makeDatabase('brovik-protected', [SECRETS, KEYS]);

async function cryptoKey(): Promise<CryptoKey> {
  const kept: CryptoKey | undefined = await answer((await store(KEYS, 'readonly')).get(KEY_ID));
  if (kept) return kept;
  const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  // Another window may have been faster: its key stands, since secrets may lie under it already.
  const keys = await store(KEYS, 'readwrite');
  const first: CryptoKey | undefined = await answer(keys.get(KEY_ID));
  if (first) return first;
  await answer(keys.put(made, KEY_ID));
  return made;
}

const cipher = (iv: Uint8Array<ArrayBuffer>, key: string) => ({
  name: 'AES-GCM',
  iv,
  additionalData: new TextEncoder().encode(key),
});

export async function secureGet(key: string): Promise<string | undefined> {
  const sealed: Sealed | undefined = await answer((await store(SECRETS, 'readonly')).get(key));
  if (!sealed) return undefined;
  const data = await crypto.subtle.decrypt(cipher(sealed.iv, key), await cryptoKey(), sealed.data);
  return new TextDecoder().decode(data);
}

export async function secureSet(key: string, value: string): Promise<void> {
  const iv = crypto.getRandomValues(new Uint8Array(12));
  const data = await crypto.subtle.encrypt(
    cipher(iv, key),
    await cryptoKey(),
    new TextEncoder().encode(value),
  );
  await answer((await store(SECRETS, 'readwrite')).put({ iv, data } satisfies Sealed, key));
}

export async function secureDelete(key: string): Promise<void> {
  await answer((await store(SECRETS, 'readwrite')).delete(key));
}
