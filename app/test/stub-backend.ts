/*
 * Gives tests a real HTTP server on the loopback address, and lock answers to send from it. Each
 * request is recorded in requests and then handed to whatever stub.answer holds at that moment, so
 * a test can change the reply while the server runs, directly or through json.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { type LockResult, LockSettingsSchema, type LockState } from '@brovik/shared';

type Mode = Partial<LockResult['settings']['modes'][number]>;

/** A lock answer as the backend gives it, with one mode. */
export function lockAnswer(shouldLock: boolean, mode: Mode = {}, state: Partial<LockState> = {}): LockResult {
  // The state overrides are spread last, so they can set manualLock apart from shouldLock.
  return {
    state: {
      enabled: true,
      shouldLock,
      manualLock: shouldLock,
      reason: '',
      emergencyUnlocksRemaining: 5,
      ...state,
    },
    settings: LockSettingsSchema.parse({
      userId: 'u1',
      modes: [{ id: 'default', ...mode }],
      updatedAt: '2026-12-31T00:00:00Z',
    }),
  };
}

/** A backend that answers every request as it is told to. */
export async function startStubBackend() {
  const stub = {
    url: '',
    requests: [] as IncomingMessage[],
    answer: (_request: IncomingMessage, response: ServerResponse): void => {
      response.end('{}');
    },
    json(body: unknown, status = 200) {
      stub.answer = (_, response) => void response.writeHead(status).end(JSON.stringify(body));
    },
    close: () => {
      // close alone would wait for connections still in use.
      server.closeAllConnections();
      server.close();
    },
  };
  const server = createServer((request, response) => {
    stub.requests.push(request);
    stub.answer(request, response);
  });
  // Port 0 lets the system pick a free port, which is known only once the server listens.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  stub.url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  return stub;
}
