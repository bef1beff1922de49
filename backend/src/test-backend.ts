import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { AuthSession } from '@brovik/shared';
import { type BackendOptions, createBackend } from './server';

interface Call {
  token?: string;
  body?: object;
  headers?: Record<string, string>;
}

/** A backend on a free port with a data folder and a clock of its own. */
export async function startTestBackend(options: BackendOptions = {}) {
  const data = mkdtempSync(join(tmpdir(), 'brovik-backend-'));
  const clock = { now: Date.parse('2026-06-01T12:00:00.000Z') };
  const backend = await createBackend({
    data,
    web: data,
    port: 0,
    devCodes: true,
    now: () => clock.now,
    print: () => {},
    ...options,
  });

  /** `Body` is what the test expects to find in the answer. */
  async function call<Body = unknown>(request: string, { token, body, headers = {} }: Call = {}) {
    const [method, url] = request.split(' ');
    const response = await backend.app.inject({
      method: method as 'GET',
      url: url ?? '',
      headers: { ...(token ? { authorization: `Bearer ${token}` } : {}), ...headers },
      ...(body ? { payload: body } : {}),
    });
    return {
      status: response.statusCode,
      headers: response.headers,
      body: JSON.parse(response.body) as Body,
    };
  }

  return {
    ...backend,
    /** Everything that it keeps lies in this folder. */
    data,
    clock,
    call,
    /** Signs a device in and gives a way to call as its account. */
    async signIn(deviceId: string = crypto.randomUUID()) {
      const { body: session } = await call<AuthSession>('POST /auth/device', { body: { deviceId } });
      return {
        ...session,
        call: <Body = unknown>(request: string, body?: object, headers?: Record<string, string>) =>
          call<Body>(request, { token: session.token, body, headers }),
      };
    },
    async close() {
      await backend.close();
      rmSync(data, { recursive: true, force: true });
    },
  };
}
