import { fileURLToPath } from 'node:url';

const fromRepository = (path: string) => fileURLToPath(new URL(`../../${path}`, import.meta.url));

export interface Settings {
  host: string;
  port: number;
  /** Folder of the certificate, the keys and the database. */
  data: string;
  /** Folder of the full app's web build. */
  web: string;
  /** Development: sign-in codes are printed on the terminal and answered to the caller. */
  devCodes: boolean;
  /** Development: people to befriend live here, so that nobody is alone. */
  neighbours: boolean;
  /** Development: the secret that signs Apple and Google identity tokens in place of theirs. */
  testIdentityKey?: string;
  /** Who the identity tokens must be made for; sign-in with a provider is off without one. */
  appleAudience?: string;
  googleAudience?: string;
}

/** Every default in one place; an environment variable changes it. */
export const readSettings = (env: NodeJS.ProcessEnv = process.env): Settings => ({
  host: env.BROVIK_HOST || '127.0.0.1',
  port: Number(env.BROVIK_PORT || 4780),
  data: env.BROVIK_DATA || fromRepository('backend/.data'),
  web: env.BROVIK_WEB || fromRepository('apps/mobile/dist'),
  devCodes: env.BROVIK_DEV_CODES === '1',
  neighbours: env.BROVIK_NEIGHBOURS === '1',
  testIdentityKey: env.BROVIK_TEST_IDENTITY_KEY || undefined,
  appleAudience: env.BROVIK_APPLE_AUDIENCE || undefined,
  googleAudience: env.BROVIK_GOOGLE_AUDIENCE || undefined,
});
