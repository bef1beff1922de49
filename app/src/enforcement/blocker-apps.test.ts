/*
 * Checks the exact program and arguments for closing an app on each platform, without starting
 * anything.
 */
import { expect, it } from 'vitest';
import { closeCommand } from './blocker-apps';

// Null rows are names that are blank, start with a dash and would be read as an option, hold a
// zero character or a Windows wildcard, or are this program itself. ".app" has nothing left
// without its ending.
it.each([
  ['darwin', ' Slack.app ', ['pkill', ['-x', 'Slack']]],
  ['darwin', 'Microsoft Teams', ['pkill', ['-x', 'Microsoft Teams']]],
  ['darwin', '.*', ['pkill', ['-x', '\\.\\*']]],
  ['darwin', 'a";$(b)`c`', ['pkill', ['-x', 'a";$\\(b\\)`c`']]],
  ['darwin', '.app', null],
  ['darwin', '-u root', null],
  ['darwin', '  ', null],
  ['darwin', 'a\0b', null],
  ['darwin', 'Brovik', null],
  ['win32', 'BROVIK.exe', null],
  ['win32', 'Discord', ['taskkill', ['/IM', 'Discord.exe', '/F']]],
  ['win32', 'Discord.exe', ['taskkill', ['/IM', 'Discord.exe', '/F']]],
  ['win32', 'GAME.EXE', ['taskkill', ['/IM', 'GAME.EXE.exe', '/F']]],
  ['win32', 's*', null],
  ['linux', 'a.b', ['pkill', ['-f', 'a\\.b']]],
] as const)('on %s closes %j by its literal name', (platform, name, command) => {
  // The own name is passed in, as the test runner's process has another one.
  expect(closeCommand(name, platform, platform === 'win32' ? 'Brovik.exe' : 'Brovik')).toEqual(command);
});
