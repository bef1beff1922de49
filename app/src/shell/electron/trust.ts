import { X509Certificate } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { app, session } from 'electron';

const ACCEPT = 0;
const AS_USUAL = -3;

/** While developing, pages trust what this process trusts besides the system: the local backend's certificate. */
export function trustLocalBackend(certificate = process.env.NODE_EXTRA_CA_CERTS) {
  if (app.isPackaged || !certificate) return;
  const { raw } = new X509Certificate(readFileSync(certificate));
  session.defaultSession.setCertificateVerifyProc((request, decide) =>
    decide(new X509Certificate(request.certificate.data).raw.equals(raw) ? ACCEPT : AS_USUAL),
  );
}
