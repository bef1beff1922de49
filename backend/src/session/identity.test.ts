/*
 * Tries the identity check on tokens signed on the spot. `fetch` is replaced so that the
 * provider's key set holds one generated key, and each refusal changes a single thing about a
 * token that would pass.
 */
import { exportJWK, generateKeyPair, SignJWT } from 'jose';
import { afterEach, expect, test, vi } from 'vitest';
import { readSettings } from '../settings';
import { createIdentityCheck } from './identity';

afterEach(() => vi.unstubAllGlobals());

test('a token counts only with the provider’s signature, made for this app and still valid', async () => {
  const apple = await generateKeyPair('ES256');
  const somebody = await generateKeyPair('ES256');
  const keys = [{ ...(await exportJWK(apple.publicKey)), kid: 'k', alg: 'ES256' }];
  vi.stubGlobal('fetch', async (url: string) => {
    expect(String(url)).toBe('https://appleid.apple.com/auth/keys');
    return Response.json({ keys });
  });
  // Both signers use the key id `k`, so somebody else's token does find the published key and
  // fails by its signature, not by the lookup.
  const token = (audience: string, key = apple.privateKey, life = '5m') =>
    new SignJWT()
      .setProtectedHeader({ alg: 'ES256', kid: 'k' })
      .setIssuer('https://appleid.apple.com')
      .setAudience(audience)
      .setSubject('ana')
      .setExpirationTime(life)
      .sign(key);

  const identify = createIdentityCheck({ ...readSettings({}), appleAudience: 'brovik' });
  expect(await identify('apple', await token('brovik'))).toMatchObject({ subject: 'ana' });
  await expect(identify('apple', await token('another app'))).rejects.toMatchObject({ status: 401 });
  await expect(identify('apple', await token('brovik', somebody.privateKey))).rejects.toMatchObject({
    status: 401,
  });
  // A negative life puts the expiry five minutes into the past.
  await expect(identify('apple', await token('brovik', apple.privateKey, '-5m'))).rejects.toMatchObject({
    status: 401,
  });
  // These settings name no Google audience, so the refusal comes before the token is read.
  await expect(identify('google', await token('brovik'))).rejects.toMatchObject({ status: 501 });
});
