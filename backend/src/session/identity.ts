/*
 * Turns a provider's identity token into a subject and a name, or throws a Refusal. The keys are
 * set up once, when the check is built; each call then picks the provider's rules and verifies
 * against them.
 */
import { createRemoteJWKSet, errors, type JWTPayload, type JWTVerifyOptions, jwtVerify } from 'jose';
import { Refusal } from '../http/refusal';
import type { Settings } from '../settings';

const PROVIDERS = {
  apple: {
    issuer: 'https://appleid.apple.com',
    keys: 'https://appleid.apple.com/auth/keys',
    audience: (settings: Settings) => settings.appleAudience,
  },
  google: {
    issuer: ['https://accounts.google.com', 'accounts.google.com'],
    keys: 'https://www.googleapis.com/oauth2/v3/certs',
    audience: (settings: Settings) => settings.googleAudience,
  },
};

/**
 * Checks the identity token that Apple or Google gave the app, and says whose it is. A development
 * backend may accept tokens signed with its own test key instead.
 */
export function createIdentityCheck(settings: Settings) {
  const testKey = settings.testIdentityKey && new TextEncoder().encode(settings.testIdentityKey);
  // Made once and shared by all calls, because jose fetches a key set when first needed and keeps
  // it for later tokens.
  const remoteKeys = {
    apple: createRemoteJWKSet(new URL(PROVIDERS.apple.keys)),
    google: createRemoteJWKSet(new URL(PROVIDERS.google.keys)),
  };

  return async (provider: keyof typeof PROVIDERS, token: string | undefined) => {
    const { issuer, audience } = PROVIDERS[provider];
    const expected = audience(settings);
    // jose compares an expiry only if the token has one, so `exp` is required outright.
    const checks: JWTVerifyOptions = { issuer, requiredClaims: ['sub', 'exp'] };
    if (!testKey && !expected) {
      throw new Refusal(501, "This sign-in isn't set up here. Use your phone number.");
    }
    // A missing token becomes an empty string, which jose rejects as malformed, so it ends in the
    // same 401.
    try {
      const { payload }: { payload: JWTPayload } = testKey
        ? await jwtVerify(token ?? '', testKey, { ...checks, algorithms: ['HS256'] })
        : await jwtVerify(token ?? '', remoteKeys[provider], { ...checks, audience: expected });
      return { subject: String(payload.sub), name: typeof payload.name === 'string' ? payload.name : '' };
    } catch (error) {
      // Other errors, such as a TypeError from a failed fetch, go on unchanged.
      if (!(error instanceof errors.JOSEError)) throw error;
      throw new Refusal(401, "That sign-in couldn't be confirmed. Try again, or use your phone number.");
    }
  };
}
