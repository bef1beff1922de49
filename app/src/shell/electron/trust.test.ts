import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { localCertificate } from '../../../../backend/src/http/certificate';
import { trustLocalBackend } from './trust';

/**
 * The mock factory is hoisted above the imports, so the object it returns has to be hoisted with
 * it.
 */
const electron = vi.hoisted(() => ({
  app: { isPackaged: false },
  session: { defaultSession: { setCertificateVerifyProc: vi.fn() } },
}));
vi.mock('electron', () => electron);
const { setCertificateVerifyProc } = electron.session.defaultSession;

const folders = [0, 1].map(() => mkdtempSync(join(tmpdir(), 'brovik-trust-')));
afterAll(() => {
  for (const folder of folders) rmSync(folder, { recursive: true });
});
const [ours, another] = await Promise.all(folders.map((folder) => localCertificate(folder, Date.now())));
beforeEach(() => setCertificateVerifyProc.mockClear());

it('lets pages trust the certificate that this computer made, and none other that calls itself localhost', () => {
  trustLocalBackend(ours?.certFile);
  const [verify] = setCertificateVerifyProc.mock.lastCall ?? [];
  const verdicts = [ours, another].map((certificate) => {
    const decide = vi.fn();
    verify({ hostname: 'localhost', certificate: { data: certificate?.cert } }, decide);
    return decide.mock.lastCall?.[0];
  });
  // For Electron 0 accepts the certificate, and -3 leaves the verdict to Chromium's own check.
  expect(verdicts).toEqual([0, -3]);
});

it('leaves a released build to the system, whatever its environment says', () => {
  // Nothing sets this back, so a test of the development case has to stand above this one.
  electron.app.isPackaged = true;
  trustLocalBackend(ours?.certFile);
  expect(setCertificateVerifyProc).not.toHaveBeenCalled();
});
