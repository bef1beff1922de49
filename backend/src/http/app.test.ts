/*
 * Checks how the app answers when a file is missing at the moment of sending.
 */
import { createReadStream, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { createApp } from './app';
import { localCertificate } from './certificate';

test('a photo that is deleted just as it is to be sent is not there any more', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'brovik-app-'));
  const app = await createApp(await localCertificate(folder, Date.now()));
  // The stream fails only after the handler has chosen `image/jpeg`, so the error handler must set
  // the type back for the JSON answer.
  app.get('/photo', (_request, reply) =>
    reply.type('image/jpeg').send(createReadStream(join(folder, 'gone'))),
  );
  const answer = await app.inject('/photo');
  expect([answer.statusCode, answer.json()]).toEqual([404, { error: "There's nothing here." }]);
  await app.close();
  rmSync(folder, { recursive: true });
});
