import { spawnSync } from 'node:child_process';
import {
  existsSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, describe, expect, it } from 'vitest';
import { buildService } from '../../daemon/build';
import type { ElevatedResult } from '../shell/shell';
import { DEFAULTS } from '../store';
import { withBlock } from './blocker-hosts-core';
import { daemonPaths, installCommand, launchdPlist, uninstallCommand, windowsWrapper } from './daemon-files';
import { createDaemonManager } from './daemon-manager';

const runner = { executable: '/Applications/B & "Co" <1>.app/Brovik', variable: 'RUN_AS_SCRIPT' };

it('describes the service to launchd', () => {
  const plist = launchdPlist(runner, daemonPaths('darwin'));
  const words = plist.match(/(?<=<(key|string)>)[^<]*/g);
  expect(words).toEqual([
    'Label',
    'com.brovik.focuslock.daemon',
    'ProgramArguments',
    '/Applications/B &amp; &quot;Co&quot; &lt;1&gt;.app/Brovik',
    '/Library/Application Support/BrovikFocusLock/bin/brovik-daemon.cjs',
    '--config',
    '/Library/Application Support/BrovikFocusLock/state/daemon-config.json',
    'EnvironmentVariables',
    'RUN_AS_SCRIPT',
    '1',
    'RunAtLoad',
    'KeepAlive',
    'ProcessType',
    'Background',
    'StandardOutPath',
    '/Library/Application Support/BrovikFocusLock/state/daemon.log',
    'StandardErrorPath',
    '/Library/Application Support/BrovikFocusLock/state/daemon.log',
  ]);
});

describe('on macOS, with this system’s shell', () => {
  /** A place whose name a shell would read as quotes, a command and a variable. */
  let place: string;
  let prompts: string[];
  const cfg = { ...DEFAULTS, token: 'a.b.c' };

  beforeAll(async () => {
    place = join(mkdtempSync(join(tmpdir(), 'brovik-install-')), `it's "$(touch pwned)" & $HOME`);
    for (const name of ['app/daemon', 'tools', 'LaunchDaemons'])
      mkdirSync(join(place, name), { recursive: true });
    await buildService(join(place, 'app', 'daemon'));
    for (const tool of ['launchctl', 'chown'])
      writeFileSync(join(place, 'tools', tool), `#!/bin/sh\necho ${tool} "$*" >> "$LOG"\n`, { mode: 0o755 });
  });
  afterAll(() => rmSync(join(place, '..'), { recursive: true }));

  function manager(approve = true) {
    prompts = [];
    const base = join(place, 'Application Support');
    const own = daemonPaths('darwin');
    const within = (path: string) => path.replace(own.base, base);
    const paths = {
      base,
      bin: within(own.bin),
      state: within(own.state),
      script: within(own.script),
      config: within(own.config),
      status: within(own.status),
      log: within(own.log),
      plist: join(place, 'LaunchDaemons', 'service.plist'),
    };
    const shell = {
      scriptRunner: { executable: process.execPath, variable: 'RUN_AS_SCRIPT' },
      openFiles: join(place, 'app'),
      async runElevated(command: string): Promise<ElevatedResult> {
        prompts.push(command);
        if (!approve) return { ok: false, error: 'User did not grant permission.' };
        const { status, stderr } = spawnSync('sh', ['-c', command], {
          cwd: place,
          encoding: 'utf8',
          env: { PATH: `${join(place, 'tools')}:/usr/bin:/bin`, LOG: join(place, 'log') },
        });
        return status === 0 ? { ok: true } : { ok: false, error: stderr };
      },
    };
    return {
      paths,
      daemon: createDaemonManager(shell, { platform: 'darwin', paths, hosts: join(place, 'hosts') }),
    };
  }

  it('installs, installs again and uninstalls with one prompt each, leaving only what was there before', async () => {
    const { paths, daemon } = manager();
    for (const token of ['a.b.c', 'd.e.f']) {
      expect(await daemon.install({ ...cfg, token })).toEqual({ ok: true });
      expect(daemon.isInstalled()).toBe(true);
      expect(readdirSync(paths.bin).sort()).toEqual([
        'blocker-apps.cjs',
        'blocker-hosts-core.cjs',
        'brovik-daemon.cjs',
        'browser-doh.cjs',
      ]);
      expect(JSON.parse(readFileSync(paths.config, 'utf8'))).toEqual({ ...cfg, token });
    }
    expect(prompts).toHaveLength(2);
    const modes = [paths.base, paths.bin, paths.state, paths.config].map(
      (path) => statSync(path).mode & 0o777,
    );
    expect(modes).toEqual([0o755, 0o755, 0o700, 0o600]);
    expect(readFileSync(join(place, 'log'), 'utf8').split('\n').slice(-5)).toEqual([
      `chown ${process.getuid?.()}:${process.getgid?.()} ${paths.base}.new/state/daemon-config.json ${paths.base}.new/state`,
      `chown root:wheel ${paths.plist}`,
      `launchctl bootout system ${paths.plist}`,
      `launchctl bootstrap system ${paths.plist}`,
      '',
    ]);

    expect(daemon.writeConfig({ ...cfg, token: '' })).toBe(true);
    expect(JSON.parse(readFileSync(paths.config, 'utf8')).token).toBe('');
    expect(daemon.readStatus()).toBeNull();

    const lines = '127.0.0.1 shop.test\n::1 localhost\n';
    writeFileSync(join(place, 'hosts'), withBlock(lines, ['x.com']));
    expect(await daemon.uninstall()).toEqual({ ok: true });
    expect(readFileSync(join(place, 'hosts'), 'utf8')).toBe(lines);
    expect(daemon.isInstalled()).toBe(false);
    expect(readdirSync(place).sort()).toEqual(['LaunchDaemons', 'app', 'hosts', 'log', 'tools']);
    expect(readdirSync(join(place, 'LaunchDaemons'))).toEqual([]);
  });

  it('leaves the running service as it was when a step fails, and nothing when the prompt is cancelled', async () => {
    const { paths, daemon } = manager();
    await daemon.install(cfg);
    rmSync(join(place, 'app', 'daemon', 'browser-doh.cjs'));
    expect(await daemon.install({ ...cfg, token: 'd.e.f' })).toMatchObject({
      ok: false,
      error: expect.stringContaining('browser-doh'),
    });
    expect(JSON.parse(readFileSync(paths.config, 'utf8')).token).toBe('a.b.c');
    expect(await daemon.uninstall()).toMatchObject({ ok: false });
    expect(existsSync(paths.base)).toBe(false);

    const { daemon: refused } = manager(false);
    expect(await refused.install(cfg)).toEqual({ ok: false, error: 'User did not grant permission.' });
    expect(refused.isInstalled()).toBe(false);
  });
});

const runElevated = () => Promise.reject(new Error('prompted'));

it('installs no service that a restart would leave without its program', async () => {
  const executable = '/private/var/folders/x/AppTranslocation/1/d/Brovik.app/Contents/MacOS/Brovik';
  const shell = { scriptRunner: { ...runner, executable }, openFiles: '', runElevated };
  const outcome = await createDaemonManager(shell, { platform: 'darwin' }).install(DEFAULTS);
  expect(outcome).toEqual({ ok: false, error: 'Move Brovik to your Applications folder first.' });
});

it('asks for nothing on other platforms', async () => {
  const daemon = createDaemonManager(
    { scriptRunner: runner, openFiles: '', runElevated },
    { platform: 'linux' },
  );
  expect(daemon.isSupported()).toBe(false);
  const unsupported = { ok: false, error: 'Unsupported platform.' };
  expect([await daemon.install(DEFAULTS), await daemon.uninstall()]).toEqual([unsupported, unsupported]);
});

describe('on Windows', () => {
  const windows = { ...runner, executable: 'C:\\100% Brovik\\Brovik.exe' };
  const paths = daemonPaths('win32', { ProgramData: 'D:\\Data' });
  const installation = { runner: windows, scripts: 'C:\\100% Brovik\\daemon', paths };

  it('starts the service through a wrapper of three lines, or four where the path needs another code page', () => {
    const [program, script, config] = [`${paths.bin}\\brovik-daemon.exe`, paths.script, paths.config];
    const app = 'C:\\100%% Brovik\\Brovik.exe';
    expect(windowsWrapper(windows, paths)).toBe(
      `@echo off\r\nset RUN_AS_SCRIPT=1\r\n"${program}" "${script}" --config "${config}" --app "${app}"\r\n`,
    );
    expect(windowsWrapper({ ...windows, executable: 'C:\\Jörg\\Brovik.exe' }, paths)).toMatch(
      /^@echo off\r\nchcp 65001>nul\r\nset /,
    );
  });

  it('installs into directories that only administrators write, and starts the task', () => {
    const steps = installCommand(installation, 'C:\\Temp\\s', 'S-1-5-21-7', 'win32').split(' & ');
    const admins = '"*S-1-5-18:(OI)(CI)F" "*S-1-5-32-544:(OI)(CI)F"';
    expect(steps).toEqual([
      'schtasks /End /TN "BrovikFocusLock" 2>nul',
      'taskkill /F /IM brovik-daemon.exe 2>nul',
      'rmdir /S /Q "D:\\Data\\BrovikFocusLock" 2>nul',
      'mkdir "D:\\Data\\BrovikFocusLock\\bin" "D:\\Data\\BrovikFocusLock\\state" 2>nul',
      'icacls "D:\\Data\\BrovikFocusLock" /setowner *S-1-5-32-544 /T /C /Q',
      'icacls "D:\\Data\\BrovikFocusLock" /reset /Q',
      `icacls "D:\\Data\\BrovikFocusLock" /inheritance:r /grant:r ${admins} "*S-1-5-32-545:(OI)(CI)RX" /Q`,
      'icacls "D:\\Data\\BrovikFocusLock\\*" /reset /T /C /Q',
      `icacls "D:\\Data\\BrovikFocusLock\\state" /inheritance:r /grant:r ${admins} "*S-1-5-21-7:(OI)(CI)M" /Q`,
      'copy /Y "C:\\100%% Brovik\\Brovik.exe" "D:\\Data\\BrovikFocusLock\\bin\\brovik-daemon.exe"',
      ...['dll', 'dat', 'bin'].map(
        (kind) => `copy /Y "C:\\100%% Brovik\\*.${kind}" "D:\\Data\\BrovikFocusLock\\bin"`,
      ),
      ...['brovik-daemon', 'blocker-apps', 'blocker-hosts-core', 'browser-doh'].map(
        (name) =>
          `copy /Y "C:\\100%% Brovik\\daemon\\${name}.cjs" "D:\\Data\\BrovikFocusLock\\bin\\${name}.cjs"`,
      ),
      'copy /Y "C:\\Temp\\s\\brovik-daemon.cmd" "D:\\Data\\BrovikFocusLock\\bin\\brovik-daemon.cmd"',
      'copy /Y "C:\\Temp\\s\\daemon-config.json" "D:\\Data\\BrovikFocusLock\\state\\daemon-config.json"',
      'schtasks /Create /TN "BrovikFocusLock" /TR "\\"D:\\Data\\BrovikFocusLock\\bin\\brovik-daemon.cmd\\"" /SC ONSTART /RU SYSTEM /RL HIGHEST /F',
      expect.stringContaining('-DontStopIfGoingOnBatteries -ExecutionTimeLimit 0 '),
      'schtasks /Run /TN "BrovikFocusLock"',
    ]);
  });

  it('removes the block before the files, and tells when that failed', () => {
    const remove = 'rmdir /S /Q "D:\\Data\\BrovikFocusLock" 2>nul';
    expect(uninstallCommand(installation, 'C:\\Windows\\hosts', 'win32').split(' & ')).toEqual([
      'schtasks /End /TN "BrovikFocusLock" 2>nul',
      'taskkill /F /IM brovik-daemon.exe 2>nul',
      'schtasks /Delete /TN "BrovikFocusLock" /F 2>nul',
      'set "RUN_AS_SCRIPT=1"& "C:\\100%% Brovik\\Brovik.exe" "C:\\100%% Brovik\\daemon\\elevated.cjs" "clean-up" "C:\\Windows\\hosts"',
      `if errorlevel 1 (${remove}`,
      `exit /b 1) else ${remove}`,
    ]);
  });
});
