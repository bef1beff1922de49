/*
 * Supplies the key and certificate for HTTPS on this machine, reusing the pair in the data folder
 * while it is fresh. A missing file or a nearly expired certificate leads to a new pair, and both
 * are then read back from disk either way.
 */
import { X509Certificate } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { DAY_MS } from '@brovik/shared';
import selfsigned from 'selfsigned';

/** The longest life that macOS accepts for a server's certificate. */
const LIFE = 820 * DAY_MS;

/** The certificate in the data folder, made at the first start and again shortly before it runs out. */
export async function localCertificate(data: string, now: number) {
  const certFile = join(data, 'certificate.pem');
  const keyFile = join(data, 'certificate.key');
  if (!existsSync(keyFile) || !isFresh(certFile, now)) {
    const made = await selfsigned.generate([{ name: 'commonName', value: 'localhost' }], {
      keyType: 'ec',
      algorithm: 'sha256',
      notBeforeDate: new Date(now - DAY_MS),
      notAfterDate: new Date(now + LIFE),
      extensions: [
        { name: 'basicConstraints', cA: true, critical: true },
        { name: 'extKeyUsage', serverAuth: true },
        {
          name: 'subjectAltName',
          altNames: [
            { type: 2, value: 'localhost' },
            { type: 7, ip: '127.0.0.1' },
          ],
        },
      ],
    });
    // The mode lets only the owner read the key, but it applies only when the file is created.
    writeFileSync(keyFile, made.private, { mode: 0o600 });
    writeFileSync(certFile, made.cert);
  }
  return { key: readFileSync(keyFile, 'utf8'), cert: readFileSync(certFile, 'utf8'), certFile };
}

function isFresh(certFile: string, now: number) {
  if (!existsSync(certFile)) return false;
  const end = Date.parse(new X509Certificate(readFileSync(certFile)).validTo);
  // With a life of 820 days, a certificate is replaced at the first start after about 790.
  return end - now > 30 * DAY_MS;
}
