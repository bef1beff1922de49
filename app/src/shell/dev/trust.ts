import { createHash, X509Certificate } from 'node:crypto';
import { readFileSync } from 'node:fs';

/** Flags that let Chromium trust what this process trusts besides the system: a local backend's certificate. */
export function trustFlags(certificate = process.env.NODE_EXTRA_CA_CERTS): string[] {
  if (!certificate) return [];
  const { publicKey } = new X509Certificate(readFileSync(certificate));
  const digest = createHash('sha256').update(publicKey.export({ type: 'spki', format: 'der' }));
  return [`--ignore-certificate-errors-spki-list=${digest.digest('base64')}`];
}
