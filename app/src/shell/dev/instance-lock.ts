import { createHash } from 'node:crypto';
import { rmSync } from 'node:fs';
import { connect, createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

/** One instance per user-data folder: the first listens, and hears of every later start. */
export function claimInstance(userData: string, onSecondStart: () => void): Promise<boolean> {
  // A short path of its own: addresses of sockets are limited to about 100 characters.
  const name = `brovik-${createHash('sha256').update(userData).digest('hex').slice(0, 16)}`;
  const address = process.platform === 'win32' ? `\\\\.\\pipe\\${name}` : join(tmpdir(), `${name}.sock`);

  const listen = () =>
    new Promise<void>((resolve, reject) => {
      const server = createServer((socket) => {
        socket.on('error', () => {});
        socket.end();
        onSecondStart();
      });
      server.once('error', reject).listen(address, () => {
        process.once('exit', () => rmSync(address, { force: true }));
        resolve();
      });
      server.unref();
    });
  const isHeld = () =>
    new Promise<boolean>((resolve) => {
      const socket = connect(address, () => {
        socket.end();
        resolve(true);
      });
      socket.once('error', () => resolve(false));
    });

  return listen().then(
    () => true,
    async () => {
      if (await isHeld()) return false;
      // Left by a crash.
      rmSync(address, { force: true });
      await listen();
      return true;
    },
  );
}
