import { readFileSync } from 'node:fs';
import { posix, win32 } from 'node:path';
import { basename, dirname, join } from 'node:path/posix';
import type { Shell } from '../shell/shell';
import { HOSTS } from './blocker-hosts-core';
import { quote, scriptCommand } from './script-runner';

/** How the system service lies on the disk, and the commands that put it there and take it away. */
const LABEL = 'com.brovik.focuslock.daemon';
const TASK = 'BrovikFocusLock';

const SERVICE_SCRIPT = 'brovik-daemon.cjs';
/** The sources of its modules that stay scripts of their own, beside those that use them. */
export const MODULE_SOURCES = [
  'src/enforcement/blocker-apps.ts',
  'src/enforcement/blocker-hosts-core.ts',
  'daemon/browser-doh.ts',
];
const MODULES = MODULE_SOURCES.map((path) => `${basename(path, '.ts')}.cjs`);
export const SCRIPTS = [SERVICE_SCRIPT, ...MODULES];
const WRAPPER = 'brovik-daemon.cmd';
/**
 * The service runs a copy of the app's program. The app's own lies where its user's programs may change it, and on
 * Windows could be neither updated nor uninstalled while it runs.
 */
const PROGRAM = 'brovik-daemon.exe';
const LIBRARIES = ['*.dll', '*.dat', '*.bin'];
const CONFIG = 'daemon-config.json';
const PLIST = 'daemon.plist';

export interface DaemonPaths {
  base: string;
  bin: string;
  state: string;
  script: string;
  config: string;
  status: string;
  /** It is there while the service closes apps; every user may look. */
  closingApps: string;
  /** macOS only, as is the log. Root opens both: they lie where only administrators write. */
  plist: string;
  log: string;
}

export function daemonPaths(platform = process.platform, env = process.env): DaemonPaths {
  const { join } = platform === 'win32' ? win32 : posix;
  const base =
    platform === 'win32'
      ? join(env.ProgramData || 'C:\\ProgramData', 'BrovikFocusLock')
      : '/Library/Application Support/BrovikFocusLock';
  const bin = join(base, 'bin');
  const state = join(base, 'state');
  return {
    base,
    bin,
    state,
    script: join(bin, SERVICE_SCRIPT),
    config: join(state, CONFIG),
    status: join(state, 'daemon-status.json'),
    closingApps: join(base, 'closing-apps'),
    plist: `/Library/LaunchDaemons/${LABEL}.plist`,
    log: join(base, 'daemon.log'),
  };
}

const xmlEscape = (text: string) =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;').replaceAll('"', '&quot;');

/** Where a newer service is laid out. While it is there, the old one leaves its block to it. */
export const freshBase = ({ base }: Pick<DaemonPaths, 'base'>) => `${base}.new`;

type Runner = Shell['scriptRunner'];

/** What has to be copied on macOS for the program to run: its whole bundle, where it is in one. */
const bundleOf = (executable: string) =>
  /^.+\.app(?=\/Contents\/MacOS\/[^/]+$)/.exec(executable)?.[0] ?? executable;

export interface Installation {
  runner: Runner;
  /** Folder of the app's built service scripts. */
  scripts: string;
  paths: DaemonPaths;
  /** Whose block in the hosts file the service takes over from the app. */
  user: string;
}

/** What the service is started with. The last only tells its version: an update may change nothing but the program. */
const argumentsOf = ({ runner, paths, user }: Installation) => [
  ...['--config', paths.config, '--app', runner.executable],
  ...['--user', user, '--version', runner.version],
];

export function launchdPlist(installation: Installation): string {
  const { runner, paths } = installation;
  const { executable, variable } = runner;
  const copy = join(paths.bin, executable.slice(dirname(bundleOf(executable)).length));
  const program = [copy, paths.script, ...argumentsOf(installation)];
  const log = xmlEscape(paths.log);
  return `<?xml version="1.0" encoding="UTF-8"?>
<!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
<plist version="1.0">
<dict>
  <key>Label</key><string>${LABEL}</string>
  <key>ProgramArguments</key>
  <array>
${program.map((word) => `    <string>${xmlEscape(word)}</string>`).join('\n')}
  </array>
  <key>EnvironmentVariables</key>
  <dict><key>${variable}</key><string>1</string></dict>
  <key>RunAtLoad</key><true/>
  <key>KeepAlive</key><true/>
  <key>ProcessType</key><string>Background</string>
  <key>StandardOutPath</key><string>${log}</string>
  <key>StandardErrorPath</key><string>${log}</string>
</dict>
</plist>
`;
}

export function windowsWrapper(installation: Installation): string {
  const { runner, paths } = installation;
  const words = [win32.join(paths.bin, PROGRAM), paths.script, ...argumentsOf(installation)];
  const lines = [
    '@echo off',
    `set ${runner.variable}=1`,
    words.map((text) => (text.startsWith('--') ? text : quote(text, 'win32'))).join(' '),
  ];
  // The file is read in the system's old code page, in which the path to a Jörg's programs does not exist.
  if (/[^\x20-\x7e]/.test(lines.join(''))) lines.splice(1, 0, 'chcp 65001>nul');
  return lines.map((line) => `${line}\r\n`).join('');
}

/** The file that the system starts the service by, where it is installed. */
const launcherPath = ({ bin, plist }: DaemonPaths, platform = process.platform) =>
  platform === 'win32' ? win32.join(bin, WRAPPER) : plist;

/** The same with its name among the staged files, and its text. */
export function launcherOf(installation: Installation, platform = process.platform) {
  const path = launcherPath(installation.paths, platform);
  return platform === 'win32'
    ? { name: WRAPPER, path, text: windowsWrapper(installation) }
    : { name: PLIST, path, text: launchdPlist(installation) };
}

/** Whose blocks the installed service takes over from the app. */
function servedUser(paths: DaemonPaths, platform = process.platform): string | undefined {
  try {
    const launcher = readFileSync(launcherPath(paths, platform), 'utf8');
    return /--user(?:<\/string>\s*<string>|")?\W*([\w-]+)/.exec(launcher)?.[1];
  } catch {
    return undefined;
  }
}

/** It is another user of the computer than this one. */
export const servesAnother = (user: string, paths = daemonPaths()): boolean =>
  ![undefined, user].includes(servedUser(paths));

/** What the install command finds in its staging directory, by file name. */
export function stagedFiles(installation: Installation, config: string, platform = process.platform) {
  const { name, text } = launcherOf(installation, platform);
  return { [CONFIG]: config, [name]: text };
}

/**
 * One command for one prompt. The owner is the installing user: "uid:gid" on macOS, the security identifier on
 * Windows.
 */
export function installCommand(
  installation: Installation,
  staging: string,
  owner: string,
  platform = process.platform,
  hosts = HOSTS,
) {
  const install = platform === 'win32' ? installOnWindows : installOnMac;
  return install(installation, staging, owner, hosts);
}

const TAKEN = 'It is on for another user of this computer.';

/** Another user may have allowed theirs while the prompt stood open: their lock must not end with this one. */
function stopIfTaken(user: string, paths: DaemonPaths, platform = process.platform): string {
  const launcher = quote(launcherPath(paths, platform), platform);
  return platform === 'win32'
    ? `findstr /C:"--user" ${launcher} >nul 2>nul && (findstr ${user} ${launcher} >nul || (echo ${TAKEN} 1>&2 & exit /b 1))`
    : `{ ! grep -qs -e --user ${launcher} || grep -q -e ${user} ${launcher} || { echo '${TAKEN}' >&2; exit 1; }; }`;
}

/** By its label, too: a program that tidies up may have deleted the property list of a service that runs. */
const unload = (plist: string) =>
  `{ launchctl bootout system ${plist} || launchctl bootout system/${LABEL}; } 2>/dev/null`;

/**
 * Lays the service out beside its place and moves it there whole: a failing step leaves the old one running. With
 * its property list, moved last, it counts as installed.
 */
function installOnMac(installation: Installation, staging: string, owner: string, hosts: string) {
  const { runner, scripts, paths, user } = installation;
  const word = (text: string) => quote(text, 'darwin');
  const [fresh, old] = [freshBase(paths), `${paths.base}.old`];
  const [bin, state] = [join(fresh, 'bin'), join(fresh, 'state')];
  const [config, freshPlist] = [word(join(state, CONFIG)), word(join(fresh, PLIST))];
  const [base, plist] = [word(paths.base), word(paths.plist)];
  const load = `launchctl bootstrap system ${plist}`;
  const undo = `rm -rf ${plist} ${base}; ${cleanUp(installation, hosts, null, 'darwin')}`;
  const steps = [
    stopIfTaken(user, paths, 'darwin'),
    `rm -rf ${word(fresh)} ${word(old)}`,
    `mkdir -p ${word(bin)} ${word(state)}`,
    `cp ${SCRIPTS.map((name) => word(join(scripts, name))).join(' ')} ${word(bin)}`,
    `cp -RH ${word(bundleOf(runner.executable))} ${word(bin)}`,
    `cp ${word(join(staging, CONFIG))} ${config}`,
    `cp ${word(join(staging, PLIST))} ${freshPlist}`,
    `chown -R root:wheel ${word(fresh)}`,
    `chmod -R go-w ${word(fresh)}`,
    `chmod 600 ${config}`,
    `chmod 644 ${freshPlist}`,
    `chmod 755 ${word(fresh)} ${word(bin)}`,
    `chmod 700 ${word(state)}`,
    // The directory last: from then on the user can put links into it.
    `chown ${owner} ${config} ${word(state)}`,
    // The service that is unloaded still writes its status while it ends: its files are moved, then removed.
    `{ ${unload(plist)}; [ ! -e ${base} ] || mv ${base} ${word(old)}; }`,
    `mv ${word(fresh)} ${base}`,
    `mv -f ${word(join(paths.base, PLIST))} ${plist}`,
    `{ rm -rf ${word(old)}; ${load} 2>/dev/null || { sleep 3; ${load}; } || { ${undo}; false; }; }`,
  ];
  // A disk that was too full for it would stay so.
  return `${steps.join(' && ')} || { rm -rf ${word(fresh)}; false; }`;
}

const SYSTEM = '*S-1-5-18';
const ADMINISTRATORS = '*S-1-5-32-544';
const USERS = '*S-1-5-32-545';

/** The directory and what is made in it later admit only these, each with its right. */
const admitOnly = (directory: string, rights: Record<string, 'F' | 'M' | 'RX'>) => {
  const grants = Object.entries(rights).map(([who, right]) => `"${who}:(OI)(CI)${right}"`);
  return `icacls ${directory} /inheritance:r /grant:r ${grants.join(' ')} /Q`;
};

/** Takes back what a killed service has closed, and the block of a user, if one is given. */
function cleanUp(
  { runner, scripts }: Pick<Installation, 'runner' | 'scripts'>,
  hosts: string,
  user: string | null,
  platform = process.platform,
) {
  const { join } = platform === 'win32' ? win32 : posix;
  const args = ['clean-up', hosts, ...(user ? [user] : [])];
  return scriptCommand(runner, join(scripts, 'elevated.cjs'), args, platform);
}

/** The task's program outlives the task. */
const END_ON_WINDOWS = [`schtasks /End /TN "${TASK}" 2>nul`, `taskkill /F /IM ${PROGRAM} 2>nul`];

function installOnWindows(installation: Installation, staging: string, owner: string, hosts: string) {
  const { runner, scripts, paths, user } = installation;
  const { dirname, join } = win32;
  const word = (text: string) => quote(text, 'win32');
  const [base, bin, state] = [word(paths.base), word(paths.bin), word(paths.state)];
  const wrapper = join(paths.bin, WRAPPER);
  const copy = (from: string, to: string) => `copy /Y ${word(from)} ${word(to)}`;
  const remove = `rmdir /S /Q ${base}`;
  const steps = [
    // Anyone may make directories here: they are made anew, and closed before anything lies in them.
    `mkdir ${base}`,
    // The owner stands among them by name, so that others can tell when that user is gone.
    admitOnly(base, { [SYSTEM]: 'F', [ADMINISTRATORS]: 'F', [USERS]: 'RX', [`*${owner}`]: 'RX' }),
    `mkdir ${bin}`,
    `mkdir ${state}`,
    admitOnly(state, { [SYSTEM]: 'F', [ADMINISTRATORS]: 'F', [`*${owner}`]: 'M' }),
    copy(runner.executable, join(paths.bin, PROGRAM)),
    ...LIBRARIES.map((names) => copy(join(dirname(runner.executable), names), paths.bin)),
    ...MODULES.map((name) => copy(join(scripts, name), join(paths.bin, name))),
    copy(join(staging, WRAPPER), wrapper),
    copy(join(staging, CONFIG), paths.config),
    `schtasks /Create /TN "${TASK}" /TR "\\"${wrapper.replaceAll('%', '%%')}\\"" /SC ONSTART /RU SYSTEM /RL HIGHEST /F`,
    // By default a task does not run on battery, is ended after three days, with its block in place, and is not
    // started again after a crash. Where that cannot be changed the service does well without.
    `(powershell -NoProfile -Command "Set-ScheduledTask -TaskName ${TASK} -Trigger (New-ScheduledTaskTrigger -AtStartup), (New-ScheduledTaskTrigger -Once -At 0:00 -RepetitionInterval (New-TimeSpan -Minutes 1)) -Settings (New-ScheduledTaskSettingsSet -AllowStartIfOnBatteries -DontStopIfGoingOnBatteries -ExecutionTimeLimit 0 -MultipleInstances IgnoreNew)" || ver >nul)`,
    // Last, since with its script the service counts as installed.
    copy(join(scripts, SERVICE_SCRIPT), paths.script),
    `schtasks /Run /TN "${TASK}"`,
  ];
  return [
    stopIfTaken(user, paths, 'win32'),
    ...END_ON_WINDOWS,
    `${remove} 2>nul`,
    // The program that was ended may hold its file for a moment.
    `(if exist ${base} (ping -n 3 127.0.0.1 >nul & ${remove}))`,
    // A service that lacks a part would count as installed, and enforce nothing. The old one was killed, and took nothing back.
    `(${steps.join(' && ')}) || (schtasks /Delete /TN "${TASK}" /F 2>nul & ${remove} 2>nul & ${cleanUp(installation, hosts, null, 'win32')} & exit /b 1)`,
  ].join(' & ');
}

/** What a service runs that finds itself without the app: nobody else could remove it but an administrator by hand. */
export function selfRemoval({ base, plist }: DaemonPaths, platform = process.platform): [string, string[]] {
  if (platform !== 'win32')
    return [
      'sh',
      ['-c', `rm -rf ${quote(plist, platform)} ${quote(base, platform)}; ${unload(quote(plist, platform))}`],
    ];
  // Its program can't be deleted before it has ended.
  const steps = [
    `schtasks /Delete /TN "${TASK}" /F`,
    'ping -n 5 127.0.0.1',
    `rmdir /S /Q ${quote(base, platform)}`,
  ];
  return ['cmd', ['/d', '/s', '/c', `"${steps.join(' & ')}"`]];
}

/**
 * Every step runs whatever became of the one before, so that a broken installation can be removed too. The user whose
 * own block goes as well is named where the service is theirs.
 */
export function uninstallCommand(
  installation: Installation,
  user: string | null,
  hosts = HOSTS,
  platform = process.platform,
) {
  const { paths } = installation;
  const word = (text: string) => quote(text, platform);
  const clean = cleanUp(installation, hosts, user, platform);
  const served = user ?? servedUser(paths, platform) ?? installation.user;
  const guard = stopIfTaken(served, paths, platform);
  if (platform === 'win32') {
    const remove = `rmdir /S /Q ${word(paths.base)} 2>nul`;
    return [
      guard,
      // First, since without its script the service counts as removed, even if the power fails here.
      `del /F /Q ${word(paths.script)} 2>nul`,
      ...END_ON_WINDOWS,
      `schtasks /Delete /TN "${TASK}" /F 2>nul`,
      clean,
      `if errorlevel 1 (${remove} & exit /b 1) else ${remove}`,
    ].join(' & ');
  }
  return [
    guard,
    unload(word(paths.plist)),
    `rm -f ${word(paths.plist)}`,
    `${clean}; cleaned=$?`,
    `rm -rf ${word(paths.base)}`,
    '[ "$cleaned" = 0 ]',
  ].join('; ');
}
