/*
 * Checks the files and commands that install, update and remove the background service. The macOS
 * tests really run the commands in a temporary folder, with `chown`, `launchctl` and `sleep`
 * replaced by small scripts, and look at the files, modes and log that result. `manager` ties this
 * together: it moves the service's paths into that folder and passes each elevated command to
 * `sh`. The Windows commands are only compared as text, step by step, because their order decides
 * what is undone when a step fails.
 */
import { spawn, spawnSync } from 'node:child_process';
import {
  appendFileSync,
  chownSync,
  constants,
  copyFileSync,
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
import { dirname, join } from 'node:path';
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { buildService } from '../../daemon/build';
import type { ElevatedResult } from '../shell/shell';
import { DEFAULTS } from '../store';
import { blockOwner, HOSTS, withBlock } from './blocker-hosts-core';
import {
  daemonPaths,
  freshBase,
  installCommand,
  launchdPlist,
  selfRemoval,
  servesAnother,
  uninstallCommand,
  windowsWrapper,
} from './daemon-files';
import { createDaemonManager } from './daemon-manager';

/**
 * The path has a space, an ampersand, quotes and angle brackets, so that missing escapes in the
 * plist or in a command show up.
 */
const runner = {
  executable: '/Applications/B & "Co" <1>.app/Contents/MacOS/Brovik',
  variable: 'RUN_AS_SCRIPT',
  version: '45.8.3',
};

/**
 * Takes the text of `<key>` and `<string>` elements with its XML escapes left in. Values of other
 * kinds drop out, which is why `RunAtLoad` is followed directly by `KeepAlive` below.
 */
const words = (plist: string) => plist.match(/(?<=<(key|string)>)[^<]*/g) ?? [];

// The service runs from a copy of the app in its own `bin`, while `--app` names the place of the
// original.
it('describes the service to launchd', () => {
  const plist = launchdPlist({ runner, scripts: '', paths: daemonPaths('darwin'), user: '1a2b3c4d' });
  expect(words(plist)).toEqual([
    'Label',
    'com.brovik.focuslock.daemon',
    'ProgramArguments',
    '/Library/Application Support/BrovikFocusLock/bin/B &amp; &quot;Co&quot; &lt;1&gt;.app/Contents/MacOS/Brovik',
    '/Library/Application Support/BrovikFocusLock/bin/brovik-daemon.cjs',
    '--config',
    '/Library/Application Support/BrovikFocusLock/state/daemon-config.json',
    '--app',
    '/Applications/B &amp; &quot;Co&quot; &lt;1&gt;.app/Contents/MacOS/Brovik',
    '--user',
    '1a2b3c4d',
    '--version',
    '45.8.3',
    'EnvironmentVariables',
    'RUN_AS_SCRIPT',
    '1',
    'RunAtLoad',
    'KeepAlive',
    'ProcessType',
    'Background',
    'StandardOutPath',
    '/Library/Application Support/BrovikFocusLock/daemon.log',
    'StandardErrorPath',
    '/Library/Application Support/BrovikFocusLock/daemon.log',
  ]);
});

describe('on macOS, with this system’s shell', () => {
  /** A place whose name a shell would read as quotes, a command and a variable. */
  let place: string;
  // Each call of `manager` starts this list anew, so prompts have to be counted before the next
  // manager is made.
  let prompts: string[];
  const program = () => join(place, 'Brovik.app/Contents/MacOS/Brovik');
  const cfg = { ...DEFAULTS, token: 'a.b.c' };

  beforeEach(async () => {
    // The commands run with this folder as their working directory: were the name not quoted,
    // `touch pwned` would leave a file that the listing after uninstalling shows.
    place = join(mkdtempSync(join(tmpdir(), 'brovik-install-')), `it's "$(touch pwned)" & $HOME`);
    for (const name of ['app/daemon', 'tools', 'LaunchDaemons'])
      mkdirSync(join(place, name), { recursive: true });
    await buildService(join(place, 'app', 'daemon'));
    mkdirSync(dirname(program()), { recursive: true });
    // Node's own program stands in for the app, so the installed copy can really be started. The
    // flag asks for a copy-on-write clone and falls back to an ordinary copy where the file system
    // has none.
    copyFileSync(process.execPath, program(), constants.COPYFILE_FICLONE);
    const tool = (name: string, script: string) =>
      writeFileSync(join(place, 'tools', name), `#!/bin/sh\n${script}\n`, { mode: 0o755 });
    // `$LOG` is expanded when the tool runs, so each command writes to the log named in its
    // environment.
    tool('chown', 'echo chown "$*" >> "$LOG"');
    // Fails with code 5 when its first argument is the refused one. An empty or unset `REFUSED`
    // matches no subcommand, so every call succeeds.
    tool(
      'launchctl',
      'echo launchctl "$*" >> "$LOG"; [ "$1" != "$REFUSED" ] || { echo "$1 failed" >&2; exit 5; }',
    );
    // Waiting steps in the commands take no time here.
    tool('sleep', '');
  });
  afterEach(() => rmSync(join(place, '..'), { recursive: true }));

  function manager({ approve = true, refused = '', version = '45.8.3', user = 'ann' } = {}) {
    prompts = [];
    const base = join(place, 'Application Support');
    const own = daemonPaths('darwin');
    // Keeps the layout below the base and changes only where the base lies. The plist lies outside
    // it and so gets a path of its own.
    const within = (path: string) => path.replace(own.base, base);
    const paths = {
      base,
      bin: within(own.bin),
      state: within(own.state),
      script: within(own.script),
      config: within(own.config),
      status: within(own.status),
      closingApps: within(own.closingApps),
      log: within(own.log),
      plist: join(place, 'LaunchDaemons', 'service.plist'),
    };
    const shell = {
      packaged: true,
      scriptRunner: { executable: program(), variable: 'RUN_AS_SCRIPT', version },
      openFiles: join(place, 'app'),
      userData: join(place, user),
      async runElevated(command: string): Promise<ElevatedResult> {
        prompts.push(command);
        if (!approve) return { ok: false, error: 'User did not grant permission.' };
        const { status, stderr } = spawnSync('sh', ['-c', command], {
          cwd: place,
          encoding: 'utf8',
          env: { PATH: `${join(place, 'tools')}:/usr/bin:/bin`, LOG: join(place, 'log'), REFUSED: refused },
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
    // The second round installs over a service that is already there; the token tells which
    // configuration is in place.
    for (const token of ['a.b.c', 'd.e.f']) {
      expect(await daemon.install({ ...cfg, token })).toEqual({ ok: true });
      expect(daemon.isInstalled()).toBe(true);
      expect(readdirSync(paths.bin).sort()).toEqual([
        'Brovik.app',
        'blocker-apps.cjs',
        'blocker-hosts-core.cjs',
        'brovik-daemon.cjs',
        'browser-doh.cjs',
      ]);
      expect(JSON.parse(readFileSync(paths.config, 'utf8'))).toEqual({ ...cfg, token });
    }
    expect(prompts).toHaveLength(2);
    // The mask drops the file type bits and leaves the permissions. State and configuration, which
    // holds the account's token, are closed to everyone but their owner.
    const modes = [paths.base, paths.bin, paths.state, paths.config].map(
      (path) => statSync(path).mode & 0o777,
    );
    expect(modes).toEqual([0o755, 0o755, 0o700, 0o600]);
    // The last installation's four calls, and the empty text after the final line end. All is
    // given to root first, then the state folder and the configuration to the user; in the other
    // order the recursive call would take them back. The old service is stopped before the new one
    // is started.
    expect(readFileSync(join(place, 'log'), 'utf8').split('\n').slice(-5)).toEqual([
      `chown -R root:wheel ${paths.base}.new`,
      `chown ${process.getuid?.()}:${process.getgid?.()} ${paths.base}.new/state/daemon-config.json ${paths.base}.new/state`,
      `launchctl bootout system ${paths.plist}`,
      `launchctl bootstrap system ${paths.plist}`,
      '',
    ]);

    expect(daemon.needsUpdate()).toBe(false);
    expect(manager({ version: '45.8.4' }).daemon.needsUpdate()).toBe(true);
    // The version is the same again, so only the changed content of the script can call for this
    // update.
    appendFileSync(join(place, 'app', 'daemon', 'browser-doh.cjs'), '// newer');
    expect(daemon.needsUpdate()).toBe(true);

    expect(daemon.writeConfig({ ...cfg, token: '' })).toBe(true);
    expect(JSON.parse(readFileSync(paths.config, 'utf8')).token).toBe('');
    expect(daemon.readStatus()).toBeNull();

    // Entries 3 to 12 are the program and its arguments, up to the version. `&amp;` is decoded
    // last, so that an ampersand it yields isn't read as the start of another escape.
    const [copy = '', ...args] = words(readFileSync(paths.plist, 'utf8'))
      .slice(3, 13)
      .map((word) => word.replaceAll('&quot;', '"').replaceAll('&amp;', '&'));
    expect(copy).toBe(join(paths.bin, 'Brovik.app/Contents/MacOS/Brovik'));
    // Runs the installed copy as launchd would, but with a hosts file that doesn't exist, to keep
    // it off the system's own. The token was emptied above, hence the status "Not linked".
    const service = spawn(copy, [...args, '--hosts', join(place, 'no-hosts')]);
    await expect
      .poll(daemon.readStatus, { timeout: 10_000 })
      .toMatchObject({ error: 'Not linked', pid: service.pid });
    service.kill('SIGKILL');

    // These have the same form as lines of a block but stand outside the markers, so uninstalling
    // has to leave them.
    const lines = '127.0.0.1 shop.test\n::1 localhost\n';
    writeFileSync(join(place, 'hosts'), withBlock(lines, ['x.com']));
    expect(await daemon.uninstall()).toEqual({ ok: true });
    expect(readFileSync(join(place, 'hosts'), 'utf8')).toBe(lines);
    expect(daemon.isInstalled()).toBe(false);
    expect(readdirSync(place).sort()).toEqual([
      'Brovik.app',
      'LaunchDaemons',
      'app',
      'hosts',
      'log',
      'tools',
    ]);
    expect(readdirSync(join(place, 'LaunchDaemons'))).toEqual([]);
  });

  it('is not taken from a user whose prompt was allowed while that of another one stood open', async () => {
    const { paths, daemon } = manager();
    await daemon.install(cfg);
    // Ben's manager has the same paths as ann's and differs only in its data folder, from which
    // the owner's name is made.
    const ben = manager({ user: 'ben' }).daemon;
    const refused = { ok: false, error: expect.stringMatching(/^It is on for another user/) };
    expect(await ben.install({ ...cfg, token: 'd.e.f' })).toMatchObject(refused);
    expect(await ben.uninstall()).toMatchObject(refused);
    expect(daemon.isInstalled()).toBe(true);
    expect(JSON.parse(readFileSync(paths.config, 'utf8')).token).toBe('a.b.c');
    const users = ['ann', 'ben'].map((user) => blockOwner(join(place, user)));
    expect(users.map((user) => servesAnother(user, paths))).toEqual([false, true]);
  });

  it('removes itself once the app was thrown away', async () => {
    const { paths, daemon } = manager();
    await daemon.install(cfg);
    const [shell, args] = selfRemoval(paths, 'darwin');
    // No `runElevated` and no manager take part: the returned command has to do everything on its
    // own.
    spawnSync(shell, args, {
      env: { PATH: `${join(place, 'tools')}:/usr/bin:/bin`, LOG: join(place, 'log') },
    });
    expect([existsSync(paths.base), existsSync(paths.plist)]).toEqual([false, false]);
    // Without the `m` flag, `$` matches only at the very end, so `bootout` has to be the last call
    // logged.
    expect(readFileSync(join(place, 'log'), 'utf8')).toMatch(/launchctl bootout .*\n$/);
  });

  // Changing a file's owner to someone else takes root, so the test runs only there.
  it.runIf(process.getuid?.() === 0)('tells when the user whom it follows is gone', async () => {
    const { paths, daemon } = manager();
    await daemon.install(cfg);
    expect(daemon.isAbandoned()).toBe(false);
    // The owner of the state folder tells whom the service follows; this number is meant to belong
    // to no account.
    chownSync(paths.state, 4_000_000, 0);
    expect(daemon.isAbandoned()).toBe(true);
  });

  it('does not count as installed when the system refuses to start it, and leaves no block of the old one', async () => {
    const { paths, daemon } = manager({ refused: 'bootstrap' });
    // The block is in the system service's frame, the default of `withBlock`, as an earlier
    // service would have left it.
    writeFileSync(join(place, 'hosts'), withBlock('10.0.0.5 nas\n', ['x.com']));
    expect(await daemon.install(cfg)).toEqual({ ok: false, error: 'bootstrap failed\n' });
    expect([daemon.isInstalled(), existsSync(paths.plist), existsSync(paths.base)]).toEqual([
      false,
      false,
      false,
    ]);
    expect(readFileSync(join(place, 'hosts'), 'utf8')).toBe('10.0.0.5 nas\n');
  });

  it('leaves the running service as it was when a step fails, and nothing when the prompt is cancelled', async () => {
    const { paths, daemon } = manager();
    await daemon.install(cfg);
    // Makes one copy step of the next installation fail. The new files are gathered in a folder
    // beside the old one, so the running service keeps its configuration, and the half-filled
    // folder has to be gone afterwards.
    rmSync(join(place, 'app', 'daemon', 'browser-doh.cjs'));
    expect(await daemon.install({ ...cfg, token: 'd.e.f' })).toMatchObject({
      ok: false,
      error: expect.stringContaining('browser-doh'),
    });
    expect(JSON.parse(readFileSync(paths.config, 'utf8')).token).toBe('a.b.c');
    expect(existsSync(freshBase(paths))).toBe(false);
    // A failure is reported, yet the service's files are gone all the same.
    expect(await daemon.uninstall()).toMatchObject({ ok: false });
    expect(existsSync(paths.base)).toBe(false);

    const { daemon: refused } = manager({ approve: false });
    expect(await refused.install(cfg)).toEqual({ ok: false, error: 'User did not grant permission.' });
    expect(refused.isInstalled()).toBe(false);
  });
});

/**
 * Any prompt would end in this error instead of the expected answer, so the tests below also show
 * that nobody was asked.
 */
const runElevated = () => Promise.reject(new Error('prompted'));

// macOS runs a freshly downloaded app from a temporary AppTranslocation path, and a Downloads
// folder gets tidied up: `--app` would soon point to nothing.
it.each(['/private/var/folders/x/AppTranslocation/1/d', '/Users/jo/Downloads'])(
  'installs no service whose program would soon be gone, in %s',
  async (place) => {
    const executable = `${place}/Brovik.app/Contents/MacOS/Brovik`;
    const shell = {
      packaged: true,
      scriptRunner: { ...runner, executable },
      openFiles: '',
      userData: '',
      runElevated,
    };
    const outcome = await createDaemonManager(shell, { platform: 'darwin' }).install(DEFAULTS);
    expect(outcome).toEqual({ ok: false, error: 'Move Brovik to your Applications folder first.' });
  },
);

it.each([
  { platform: 'linux', packaged: true },
  { platform: 'darwin', packaged: false },
  { platform: 'win32', packaged: false },
] as const)(
  'is for released builds on macOS and Windows: not $platform, $packaged',
  async ({ platform, packaged }) => {
    const daemon = createDaemonManager(
      { packaged, scriptRunner: runner, openFiles: '', userData: '', runElevated },
      { platform },
    );
    expect(daemon.isSupported()).toBe(false);
    const unsupported = { ok: false, error: 'Unsupported platform.' };
    expect([await daemon.install(DEFAULTS), await daemon.uninstall()]).toEqual([unsupported, unsupported]);
  },
);

describe('on Windows', () => {
  // A percent sign starts a variable in a batch file and has to be doubled there, hence `100%%` in
  // the expected texts.
  const windows = { ...runner, executable: 'C:\\100% Brovik\\Brovik.exe' };
  const paths = daemonPaths('win32', { ProgramData: 'D:\\Data' });
  const installation = { runner: windows, scripts: 'C:\\100% Brovik\\daemon', paths, user: '1a2b3c4d' };

  it('starts the service through a wrapper of three lines, or four where the path needs another code page', () => {
    const [program, script, config] = [`${paths.bin}\\brovik-daemon.exe`, paths.script, paths.config];
    const app = 'C:\\100%% Brovik\\Brovik.exe';
    expect(windowsWrapper(installation)).toBe(
      `@echo off\r\nset RUN_AS_SCRIPT=1\r\n"${program}" "${script}" --config "${config}" --app "${app}" --user "1a2b3c4d" --version "45.8.3"\r\n`,
    );
    // The ö is outside ASCII, so `chcp 65001` has to switch to UTF-8 before the first line that
    // contains the path.
    const joergs = { ...windows, executable: 'C:\\Jörg\\Brovik.exe' };
    expect(windowsWrapper({ ...installation, runner: joergs })).toMatch(
      /^@echo off\r\nchcp 65001>nul\r\nset /,
    );
  });

  // The base is used whole and carries its quotes; `bin` and `state` have none, because file names
  // are appended to them within the quotes.
  const base = '"D:\\Data\\BrovikFocusLock"';
  const bin = 'D:\\Data\\BrovikFocusLock\\bin';
  const state = 'D:\\Data\\BrovikFocusLock\\state';

  it('installs into new directories that only administrators write, all of it or nothing', () => {
    const command = installCommand(installation, 'C:\\Temp\\s', 'S-1-5-21-7', 'win32');
    // The command has the form "(steps) || (undo)": what follows `||` runs only when a step of the
    // chain failed. The text before the first `&&` is skipped here.
    const [before = '', undo] = command.split(') || (');
    const [, first = '', ...steps] = before.split(' && ');
    // Windows' fixed identifiers for the system account and the administrators, which are the same
    // in every display language. `(OI)(CI)` passes the right on to files and folders within, and
    // `F` is full control.
    const admins = '"*S-1-5-18:(OI)(CI)F" "*S-1-5-32-544:(OI)(CI)F"';
    // Joined with a single `&`, these steps go on when one fails, as on a computer with no service
    // yet. `ping` serves as a pause of about two seconds before the folder is removed a second
    // time. `mkdir` opens the chain that stops at the first failure.
    expect(first.split(' & ')).toEqual([
      `(findstr 1a2b3c4d "${bin}\\brovik-daemon.cmd" >nul || (echo It is on for another user of this computer. 1>&2`,
      'exit /b 1))',
      'schtasks /End /TN "BrovikFocusLock" 2>nul',
      'taskkill /F /IM brovik-daemon.exe 2>nul',
      `rmdir /S /Q ${base} 2>nul`,
      `(if exist ${base} (ping -n 3 127.0.0.1 >nul`,
      `rmdir /S /Q ${base}))`,
      `(mkdir ${base}`,
    ]);
    // Rights are set before anything is copied, so the files inherit them. The user may read
    // everything but change only the state folder. The service's main script comes last, just
    // before the task is run: an installation that breaks off earlier has none to start.
    expect(steps).toEqual([
      `icacls ${base} /inheritance:r /grant:r ${admins} "*S-1-5-32-545:(OI)(CI)RX" "*S-1-5-21-7:(OI)(CI)RX" /Q`,
      `mkdir "${bin}"`,
      `mkdir "${state}"`,
      `icacls "${state}" /inheritance:r /grant:r ${admins} "*S-1-5-21-7:(OI)(CI)M" /Q`,
      `copy /Y "C:\\100%% Brovik\\Brovik.exe" "${bin}\\brovik-daemon.exe"`,
      ...['dll', 'dat', 'bin'].map((kind) => `copy /Y "C:\\100%% Brovik\\*.${kind}" "${bin}"`),
      ...['blocker-apps', 'blocker-hosts-core', 'browser-doh'].map(
        (name) => `copy /Y "C:\\100%% Brovik\\daemon\\${name}.cjs" "${bin}\\${name}.cjs"`,
      ),
      `copy /Y "C:\\Temp\\s\\brovik-daemon.cmd" "${bin}\\brovik-daemon.cmd"`,
      `copy /Y "C:\\Temp\\s\\daemon-config.json" "${state}\\daemon-config.json"`,
      `schtasks /Create /TN "BrovikFocusLock" /TR "\\"${bin}\\brovik-daemon.cmd\\"" /SC ONSTART /RU SYSTEM /RL HIGHEST /F`,
      expect.stringMatching(
        / -RepetitionInterval .* -DontStopIfGoingOnBatteries -ExecutionTimeLimit 0 -MultipleInstances IgnoreNew\)/,
      ),
      `copy /Y "C:\\100%% Brovik\\daemon\\brovik-daemon.cjs" "${bin}\\brovik-daemon.cjs"`,
      'schtasks /Run /TN "BrovikFocusLock"',
    ]);
    // The clean-up runs from the app's own folder, since the service's copy is deleted just before
    // it.
    const cleanUp = `"C:\\100%% Brovik\\Brovik.exe" "C:\\100%% Brovik\\daemon\\elevated.cjs" "clean-up" "${HOSTS}"`;
    expect(undo).toBe(
      `schtasks /Delete /TN "BrovikFocusLock" /F 2>nul & rmdir /S /Q ${base} 2>nul & set "RUN_AS_SCRIPT=1"& ${cleanUp} & exit /b 1)`,
    );
  });

  it('removes the block before the files, and tells when that failed', () => {
    const remove = `rmdir /S /Q ${base} 2>nul`;
    // The owner is checked only where the wrapper names one with `--user`. The main script goes
    // first, so a service started again between the steps finds nothing to run. The clean-up's
    // exit code then picks the branch: both remove the folder, but after a failure the command
    // ends with 1.
    expect(uninstallCommand(installation, '1a2b3c4d', 'C:\\Windows\\hosts', 'win32').split(' & ')).toEqual([
      `findstr /C:"--user" "${bin}\\brovik-daemon.cmd" >nul 2>nul && (findstr 1a2b3c4d "${bin}\\brovik-daemon.cmd" >nul || (echo It is on for another user of this computer. 1>&2`,
      'exit /b 1))',
      `del /F /Q "${bin}\\brovik-daemon.cjs" 2>nul`,
      'schtasks /End /TN "BrovikFocusLock" 2>nul',
      'taskkill /F /IM brovik-daemon.exe 2>nul',
      'schtasks /Delete /TN "BrovikFocusLock" /F 2>nul',
      'set "RUN_AS_SCRIPT=1"& "C:\\100%% Brovik\\Brovik.exe" "C:\\100%% Brovik\\daemon\\elevated.cjs" "clean-up" "C:\\Windows\\hosts" "1a2b3c4d"',
      `if errorlevel 1 (${remove}`,
      `exit /b 1) else ${remove}`,
    ]);
  });
});
