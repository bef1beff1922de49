import { chmodSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { delimiter, join } from 'node:path';
import { afterAll, afterEach, beforeAll, describe, expect, it } from 'vitest';
import { readMacFront } from './mac-front-window';
import { sampleWindows, stopWindows } from './windows-front-window';

/** A folder of programs that stand in for the system's own. */
let bin: string;
const path = process.env.PATH;

beforeAll(() => {
  bin = mkdtempSync(join(tmpdir(), 'brovik-front-'));
  process.env.PATH = bin + delimiter + path;
});
afterAll(() => {
  process.env.PATH = path;
  rmSync(bin, { recursive: true });
});

function program(name: string, source: string) {
  writeFileSync(join(bin, name), `#!/bin/sh\n${source}`);
  chmodSync(join(bin, name), 0o755);
}

describe.skipIf(process.platform === 'win32')('on macOS', () => {
  const calls = () => readFileSync(join(bin, 'calls'), 'utf8').trim().split('\n');

  /** Answers each script whose text holds the key, and writes down how it was called. */
  function answers(table: Record<string, string>) {
    writeFileSync(join(bin, 'calls'), '');
    const cases = Object.entries(table).map(([part, answer]) => `*'${part}'*) echo '${answer}';;`);
    program(
      'osascript',
      `echo "$# $*" >> '${join(bin, 'calls')}'\ncase "$2" in ${cases.join('\n')} *) exit 1;; esac`,
    );
  }

  it.each([
    ['Google Chrome', 'URL of active tab of front window'],
    ['Safari', 'URL of front document'],
  ])('asks %s for its front tab’s address', async (app, address) => {
    answers({ 'get name': ` ${app}`, [`tell application "${app}" to get ${address}`]: 'https://a.test/' });
    expect(await readMacFront()).toMatchObject({ app, url: 'https://a.test/' });
    expect(calls()).toEqual([expect.stringMatching(/^2 -e /), expect.stringContaining(address)]);
  });

  it('puts nothing that the system says into a script, and takes refusals for no answer', async () => {
    const app = 'Safari" to do shell script "touch /tmp/x';
    answers({ 'get name': app, AXTitle: 'missing value' });
    const front = await readMacFront();
    expect(front?.app).toBe(app);
    expect(await front?.title()).toBe(null);
    expect(calls().join()).not.toContain('touch');
    answers({});
    expect(await readMacFront()).toBe(null);
  });

  it('gives up on a script that hangs', async () => {
    program('osascript', 'exec sleep 60');
    expect(await readMacFront()).toBe(null);
  });
});

describe.skipIf(process.platform === 'win32')('on Windows', () => {
  afterEach(stopWindows);

  /** Speaks the sampler's protocol: `replies` holds what it writes for each request, PID for its own id. */
  function sampler(replies: string[]) {
    const cases = replies.map((reply, index) => {
      const write = `printf %s '${reply.split('PID').join(`'$$'`)}'`;
      return `${index + 1}) ${reply === 'exit' ? reply : write};;`;
    });
    program(
      'powershell.exe',
      `for script; do :; done
       echo "$script" | base64 -d | tr -d '\\0' | grep -q BrovikFg || exit 1
       while read -r line; do n=$((n + 1)); case $n in ${cases.join('\n')} esac; done`,
    );
  }
  const ask = () => sampleWindows(5000);

  it('asks one process, one request at a time', async () => {
    sampler(['{"app":"PID","title":"Zoë 😀"}\r\n', 'Loading…\n{"title":"x","app":"PID"}\n', '{"app":""}\n']);
    const first = ask();
    expect(await ask()).toBe(null);
    const { app, title } = (await first) ?? {};
    expect(title).toBe('Zoë 😀');
    expect(await ask()).toEqual({ app, title: 'x' });
    expect(await ask()).toBe(null);
  });

  it('gives nothing for a reply that is broken or late, and goes on with the same process', async () => {
    sampler(['{"app":\n', '', '{"app":"Editor"}\n']);
    expect(await ask()).toBe(null);
    expect(await sampleWindows(50)).toBe(null);
    expect(await ask()).toEqual({ app: 'Editor', title: '' });
  });

  it('starts anew after the process has ended, and ends it when told', async () => {
    sampler(['exit']);
    expect(await ask()).toBe(null);
    sampler(['{"app":"PID"}\n']);
    const pid = Number((await ask())?.app);
    const runs = () => {
      try {
        return process.kill(pid, 0);
      } catch {
        return false;
      }
    };
    expect(runs()).toBe(true);
    stopWindows();
    await expect.poll(runs).toBe(false);
    rmSync(join(bin, 'powershell.exe'));
    expect(await ask()).toBe(null);
  });
});
