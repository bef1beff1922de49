import { open, readFile, realpath, stat } from 'node:fs/promises';
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, relative, sep } from 'node:path';
import { pipeline } from 'node:stream/promises';
import { writeWhole } from '../files';

const TYPES: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.json': 'application/json',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.jpeg': 'image/jpeg',
  '.svg': 'image/svg+xml',
  '.ico': 'image/x-icon',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
  '.ttf': 'font/ttf',
  '.map': 'application/json',
};

const POLICY =
  "default-src 'self'; script-src 'self' 'unsafe-eval' 'unsafe-inline'; style-src 'self' 'unsafe-inline'; " +
  "img-src 'self' data: blob: https:; font-src 'self' data: https:; media-src 'self' data: blob: https:; " +
  "connect-src 'self' https: wss:; worker-src 'self' blob:; frame-src 'self' https:;";

/** The build names these files after what is in them, so a browser may keep them, and compiled scripts with them. */
const HASHED = /^(_expo.static|assets)[\\/]/;

export interface WebServer {
  /** Gives the port; starts the server at the first call. */
  start(): Promise<number>;
}

/**
 * Serves the full app's web build on the loopback interface. A page's storage belongs to its port, so the
 * ports of earlier runs, kept in `portsFile`, are tried first; only when they are taken is a new one chosen.
 */
export function createWebServer(build: string, portsFile: string): WebServer {
  let started: Promise<number> | null = null;

  async function listenAnywhere() {
    const known = await readPorts(portsFile);
    for (const port of known) {
      const server = await listen(build, port).catch(() => null);
      if (server) return port;
    }
    const { port } = (await listen(build, 0)).address() as AddressInfo;
    try {
      writeWhole(portsFile, JSON.stringify([...known, port]));
    } catch (error) {
      console.error('[web-server] port not kept:', (error as Error).message);
    }
    return port;
  }

  return {
    start() {
      started ??= listenAnywhere().catch((error) => {
        started = null;
        throw error;
      });
      return started;
    },
  };
}

async function readPorts(file: string): Promise<number[]> {
  try {
    const ports: unknown = JSON.parse(await readFile(file, 'utf8'));
    return Array.isArray(ports)
      ? ports.filter((port) => Number.isInteger(port) && port > 0 && port < 65536)
      : [];
  } catch {
    return [];
  }
}

function listen(build: string, port: number): Promise<Server> {
  return new Promise((resolve, reject) => {
    const server = createServer((request, response) => {
      serve(build, request, response).catch((error: Error) => {
        console.error(response.headersSent ? '[web-server] stream error:' : '[web-server]', error.message);
        if (!response.headersSent) response.writeHead(500);
        response.end();
      });
    });
    server.on('error', reject).listen(port, '127.0.0.1', () => resolve(server));
  });
}

async function serve(build: string, request: IncomingMessage, response: ServerResponse) {
  const path = decodeURIComponent((request.url ?? '/').replace(/\?.*/s, ''));
  const file = await find(build, path);
  if (!file) {
    response.writeHead(403).end();
    return;
  }
  const handle = await open(file);
  response.writeHead(200, {
    'content-type': TYPES[extname(file).toLowerCase()] ?? 'application/octet-stream',
    'content-security-policy': POLICY,
    'cache-control': HASHED.test(relative(build, file)) ? 'max-age=31536000, immutable' : 'no-cache',
  });
  // In large pieces the app's main script arrives twice as fast.
  await pipeline(handle.createReadStream({ highWaterMark: 2 ** 20 }), response);
}

/** The file for a path: the app's index page for every client-side route, none outside the build's folder. */
async function find(build: string, path: string): Promise<string | null> {
  const index = join(build, 'index.html');
  const file = join(build, path);
  if (!isInside(file, join(build, '.'))) return null;
  if (!(await isFile(file))) return index;
  // A link in the folder may lead out of it.
  return isInside(await realpath(file), await realpath(build)) ? file : null;
}

const isInside = (file: string, folder: string) => file === folder || file.startsWith(folder + sep);

const isFile = (file: string) =>
  stat(file).then(
    (found) => found.isFile(),
    () => false,
  );
