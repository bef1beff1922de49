import { randomUUID } from 'node:crypto';
import {
  createWriteStream,
  existsSync,
  mkdirSync,
  readdirSync,
  renameSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';
import { Readable } from 'node:stream';
import { pipeline } from 'node:stream/promises';
import type { FastifyReply } from 'fastify';
import { Refusal } from '../http/refusal';

/** A file's name: what it is and which one, with the ending that gives its type. */
export interface FileName {
  kind: string;
  id: string;
  type: 'jpg' | 'mp4';
}

export type Files = ReturnType<typeof createFiles>;

/** Names come from requests, so nothing of them can leave its folder. */
const safe = (text: string) => encodeURIComponent(text).replaceAll('.', '%2E');

/** Reads all of an upload, so that whoever sends it gets to see the answer, but passes no more on than allowed. */
const upTo = (most: number) =>
  async function* (upload: AsyncIterable<Buffer>) {
    let size = 0;
    for await (const chunk of upload) {
      size += chunk.length;
      if (size <= most) yield chunk;
    }
    if (size > most) throw new Refusal(413, "That's too large to send.");
    if (size === 0) throw new Refusal(400, 'That was empty. Try again.');
  };

/** Photos and videos of the accounts, one folder each. Who may see one is its feature's business. */
export function createFiles(folder: string) {
  const inFolder = (userId: string, { kind, id, type }: FileName) =>
    join(safe(userId), `${safe(kind)}-${safe(id)}.${type}`);
  // What was still coming in when the backend stopped never will be whole.
  const uploads = join(folder, 'uploads');
  rmSync(uploads, { recursive: true, force: true });
  mkdirSync(uploads, { recursive: true });

  return {
    save(userId: string, name: FileName, bytes: Uint8Array) {
      mkdirSync(join(folder, safe(userId)), { recursive: true });
      writeFileSync(join(folder, inFolder(userId, name)), bytes);
    },
    /**
     * Writes an upload to disk as it comes in. `keep` is asked once all of it is there: until it says yes,
     * the old file stays.
     */
    async receive(
      userId: string,
      name: FileName,
      upload: Readable | undefined,
      { most, keep }: { most: number; keep: () => boolean },
    ): Promise<boolean> {
      mkdirSync(join(folder, safe(userId)), { recursive: true });
      const arriving = join(uploads, randomUUID());
      try {
        await pipeline(upload ?? Readable.from([]), upTo(most), createWriteStream(arriving));
        const kept = keep();
        if (kept) renameSync(arriving, join(folder, inFolder(userId, name)));
        return kept;
      } finally {
        rmSync(arriving, { force: true });
      }
    },
    has: (userId: string, name: FileName) => existsSync(join(folder, inFolder(userId, name))),
    /** Answers with the file, or with 404. Like every answer to a session, no browser keeps it: its owner may take it back. */
    send: (reply: FastifyReply, userId: string, name: FileName) =>
      reply.sendFile(inFolder(userId, name), folder, { cacheControl: false }),
    remove(userId: string, name: FileName) {
      const file = join(folder, inFolder(userId, name));
      // A name that is too long for a file fails to be removed, but has none.
      if (existsSync(file)) rmSync(file);
    },
    /** Removes what no record names: the backend was stopped after it wrote the one and before the other. */
    removeStrays(kind: string, namedOf: (userId: string) => FileName[]) {
      const accounts = readdirSync(folder, { withFileTypes: true }).filter((entry) => entry.isDirectory());
      for (const { name: account } of accounts) {
        const files = readdirSync(join(folder, account)).filter((file) => file.startsWith(`${safe(kind)}-`));
        if (files.length === 0) continue;
        const userId = decodeURIComponent(account);
        const named = new Set(namedOf(userId).map((name) => join(folder, inFolder(userId, name))));
        for (const file of files.map((name) => join(folder, account, name)))
          if (!named.has(file)) rmSync(file);
      }
    },
    removeAccount: (userId: string) => rmSync(join(folder, safe(userId)), { recursive: true, force: true }),
  };
}
