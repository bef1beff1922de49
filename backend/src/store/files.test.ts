/*
 * Checks on a real temporary folder that removing strays deletes the avatar no record names and
 * keeps the named one.
 */
import { mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { createFiles } from './files';

test('removes the files that no record names, also where macOS has put one of its own beside them', () => {
  const folder = mkdtempSync(join(tmpdir(), 'brovik-files-'));
  const files = createFiles(folder);
  const photo = (id: string) => ({ kind: 'avatar', id, type: 'jpg' }) as const;
  for (const id of ['a', 'b']) files.save('ann', photo(id), new Uint8Array([1]));
  // This lies among the account folders but is a plain file, so listing it like one of them would
  // throw.
  writeFileSync(join(folder, '.DS_Store'), '');
  files.removeStrays('avatar', () => [photo('b')]);
  expect(readdirSync(join(folder, 'ann'))).toEqual(['avatar-b.jpg']);
  rmSync(folder, { recursive: true });
});
