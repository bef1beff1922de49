import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { FastifyReply } from 'fastify';

/** A file's name: what it is and which one, with the ending that gives its type. */
export interface FileName {
  kind: string;
  id: string;
  type: 'jpg' | 'mp4';
}

export type Files = ReturnType<typeof createFiles>;

/** Names come from requests, so nothing of them can leave its folder. */
const safe = (text: string) => encodeURIComponent(text).replaceAll('.', '%2E');

/** Photos and videos of the accounts, one folder each. Who may see one is its feature's business. */
export function createFiles(folder: string) {
  const inFolder = (userId: string, { kind, id, type }: FileName) =>
    join(safe(userId), `${safe(kind)}-${safe(id)}.${type}`);

  return {
    save(userId: string, name: FileName, bytes: Uint8Array) {
      mkdirSync(join(folder, safe(userId)), { recursive: true });
      writeFileSync(join(folder, inFolder(userId, name)), bytes);
    },
    /** Answers with the file, or with 404. A browser asks again each time: the next user may not see it. */
    send: (reply: FastifyReply, userId: string, name: FileName) =>
      reply
        .header('cache-control', 'private, no-cache')
        .sendFile(inFolder(userId, name), folder, { cacheControl: false }),
    remove: (userId: string, name: FileName) => rmSync(join(folder, inFolder(userId, name)), { force: true }),
    removeAccount: (userId: string) => rmSync(join(folder, safe(userId)), { recursive: true, force: true }),
  };
}
