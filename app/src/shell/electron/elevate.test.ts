import { mkdirSync, mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it, vi } from 'vitest';
import { runElevated } from './elevate';

const prompt = vi.hoisted(() => vi.fn());
vi.mock('@vscode/sudo-prompt', () => ({ exec: prompt }));

it('gives the prompt a plain path to the temporary folder of an O’Brien on Windows, and has it run the system’s own programs', async () => {
  const place = mkdtempSync(join(tmpdir(), 'brovik-elevate-'));
  const temp = join(place, "Pat O'Brien");
  mkdirSync(temp);
  vi.stubGlobal('process', {
    ...process,
    platform: 'win32',
    env: { TEMP: temp, ProgramData: place },
  });
  prompt.mockImplementation((command, _options, done) => {
    expect(command).toBe('cd /d "%SystemRoot%\\System32" & x');
    const path = process.env.TEMP ?? '';
    expect(path).not.toContain("'");
    writeFileSync(join(path, 'command.bat'), '');
    done(new Error('User did not grant permission.'));
  });
  expect(await runElevated('x', 'Brovik')).toEqual({ ok: false, error: 'User did not grant permission.' });
  expect(process.env.TEMP).toBe(temp);
  vi.unstubAllGlobals();
  expect(readdirSync(temp)).toEqual(['command.bat']);
  await expect.poll(() => readdirSync(place)).toEqual(["Pat O'Brien"]);
  rmSync(place, { recursive: true });
});

it.each([
  ['\n', 'It is on for another user.\n', 'It is on for another user.'],
  ['\r\n', '', ''],
])('tells why a command failed, and not the command', async (lineEnd, written, error) => {
  prompt.mockImplementation((command, _options, done) =>
    done(new Error(`Command failed: ${command}${lineEnd}${written}`)),
  );
  expect(await runElevated("grep '$&' hosts", 'Brovik')).toEqual({ ok: false, error });
});
