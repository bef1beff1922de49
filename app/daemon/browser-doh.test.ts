/*
 * Checks the browser policies against a temporary folder in place of the Mac's root and a map in
 * place of the Windows registry, so no policy of the real computer is touched. Tests get policies
 * for a simulated machine, then compare its files or values after disabling, repeating and
 * restoring. The order of calls matters: the policies remember a refusal by Firefox and the last
 * change on Windows.
 */
import {
  existsSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  statSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import {
  browserPolicies,
  DOH_BOOTSTRAP_HOSTS,
  firefoxPolicyJson,
  MAC_CHROMIUM_BUNDLES,
  MAC_FIREFOX_POLICY_FILES,
  MAC_MANAGED_DIR,
  MARKER,
  macChromiumPlist,
  WIN_CHROMIUM_KEYS,
  WIN_FIREFOX_KEY,
} from './browser-doh';

it('covers fifteen browsers and fifteen hosts, each once', () => {
  expect(new Set(MAC_CHROMIUM_BUNDLES).size).toBe(15);
  expect(new Set(DOH_BOOTSTRAP_HOSTS).size).toBe(15);
});

describe('on macOS', () => {
  let root: string;
  let programs: string[][];
  let policies: ReturnType<typeof browserPolicies>;
  const managed = (name: string) => join(root, MAC_MANAGED_DIR, `${name}.plist`);
  const firefox = () => join(root, MAC_FIREFOX_POLICY_FILES[0] ?? '');

  beforeEach(() => {
    root = mkdtempSync(join(tmpdir(), 'brovik-policies-'));
    programs = [];
    // `push` returns the new length, which is at least 1 here, so a recorded program always counts
    // as successful.
    const run = (program: string, args: string[]) => programs.push([program, ...args]) > 0;
    policies = browserPolicies({ platform: 'darwin', root, run, now: Date.now });
    // Vitest runs a function returned from `beforeEach` as the clean-up after the test.
    return () => rmSync(root, { recursive: true });
  });

  it('writes a policy for every browser and takes each back, but never touches one of another owner', () => {
    // Has no marker, so it stands for a policy that belongs to somebody else.
    const organisations = '<plist><dict><key>HomepageLocation</key></dict></plist>';
    mkdirSync(dirname(managed('com.google.Chrome')), { recursive: true });
    writeFileSync(managed('com.google.Chrome'), organisations);
    mkdirSync(join(root, '/Applications/Firefox.app'), { recursive: true });

    policies.disableDoH();
    // Fourteen files are written; the fifteenth is the organisation's, which was there before.
    expect(readdirSync(join(root, MAC_MANAGED_DIR))).toHaveLength(15);
    expect(readFileSync(managed('company.thebrowser.Browser'), 'utf8')).toBe(macChromiumPlist);
    expect(readFileSync(firefox(), 'utf8')).toBe(firefoxPolicyJson);

    // A file put in place of the old one would have another inode. The same number shows that an
    // unchanged policy isn't written again.
    const written = statSync(firefox()).ino;
    // The marker makes this damaged file ours, and its differing text makes the next call replace
    // it whole.
    writeFileSync(managed('com.microsoft.Edge'), `half a policy with ${MARKER}`);
    policies.disableDoH();
    expect(statSync(firefox()).ino).toBe(written);
    expect(readFileSync(managed('com.microsoft.Edge'), 'utf8')).toBe(macChromiumPlist);

    policies.restoreDoH();
    expect(readdirSync(join(root, MAC_MANAGED_DIR))).toEqual(['com.google.Chrome.plist']);
    expect(readFileSync(managed('com.google.Chrome'), 'utf8')).toBe(organisations);
    expect(existsSync(firefox())).toBe(false);
  });

  it('writes nothing for Firefox where it is not installed, and clears policies of any marked browser', () => {
    policies.disableDoH();
    expect(existsSync(firefox())).toBe(false);
    // This name is not among the covered bundles, so `restoreDoH` would pass over it.
    // `removeEveryPolicy` goes by the folder's contents and the marker instead.
    writeFileSync(managed('com.example.OldBrowser'), macChromiumPlist);
    policies.removeEveryPolicy();
    expect(readdirSync(join(root, MAC_MANAGED_DIR))).toEqual([]);
  });

  it('asks macOS once a lock for a policy of Firefox that it refuses, and logs why', () => {
    const log = vi.spyOn(console, 'error').mockImplementation(() => {});
    mkdirSync(join(root, '/Applications/Firefox.app'), { recursive: true });
    // Through a link to nowhere the policy reads as absent, so a write is tried, and creating the
    // folders below it fails.
    symlinkSync('nowhere', join(root, '/Applications/Firefox.app/Contents'));
    for (let poll = 0; poll < 3; poll++) policies.disableDoH();
    expect(log.mock.calls).toEqual([
      ['Firefox keeps its encrypted DNS:', expect.stringContaining('Firefox.app')],
    ]);
    // Restoring forgets the refusal, so the next lock tries once more and logs a second time.
    policies.restoreDoH();
    policies.disableDoH();
    expect(log).toHaveBeenCalledTimes(2);
    expect(readdirSync(join(root, MAC_MANAGED_DIR))).toHaveLength(15);
  });

  it('restarts the private relay', () => {
    policies.dropPrivateRelay();
    expect(programs).toEqual([['killall', 'networkserviceproxy']]);
  });
});

describe('on Windows', () => {
  const [chrome = ''] = WIN_CHROMIUM_KEYS;

  /** The registry as far as `reg` is asked about it. */
  function registry() {
    const values = new Map<string, string>();
    const machine = {
      platform: 'win32' as const,
      root: '',
      clock: 0,
      runs: 0,
      // Reads the clock at each call, so a test moves time on by changing `machine.clock`.
      now: () => machine.clock,
      run(program: string, [verb, key, v, name, ...rest]: string[]) {
        expect([program, v]).toEqual(['reg', '/v']);
        machine.runs++;
        const at = `${key}\\${name}`;
        // For `add`, `rest` is `/t`, type, `/d`, data, `/f`: entries 1 and 3 give for example
        // `REG_DWORD 1`.
        if (verb === 'add') values.set(at, `${rest[1]} ${rest[3]}`);
        // A deletion or a query succeeds only if the value was there, which is how the policies
        // find their markers.
        return verb === 'delete' ? values.delete(at) : values.has(at);
      },
    };
    return { values, machine, policies: browserPolicies(machine) };
  }

  it('sets fourteen values, and deletes them only where they are ours', () => {
    const { values, machine, policies } = registry();
    // Values without any marker beside them: restoring must leave both alone.
    values.set(`HKLM\\${WIN_FIREFOX_KEY}\\Enabled`, 'REG_DWORD 1');
    values.set(`HKLM\\${chrome}\\DnsOverHttpsMode`, 'REG_SZ secure');
    policies.restoreDoH();
    expect(values.size).toBe(2);

    policies.disableDoH();
    // Four Chromium keys with three values each and two values for Firefox make 14; the two that
    // were there are overwritten, not added.
    expect(values.size).toBe(14);
    expect(values.get(`HKLM\\${chrome}\\DnsOverHttpsMode`)).toBe('REG_SZ off');
    expect(values.get(`HKLM\\${WIN_FIREFOX_KEY}\\Enabled`)).toBe('REG_DWORD 0');
    policies.restoreDoH();
    expect(values.size).toBe(0);

    // An uninstaller that runs during a lock.
    policies.disableDoH();
    // A second instance shares the registry but not the memory of the first, so the markers alone
    // must lead it to the values.
    browserPolicies(machine).removeEveryPolicy();
    expect(values.size).toBe(0);
  });

  it('starts no program at a poll that changes nothing, and looks after the policy once a minute', () => {
    const { values, machine, policies } = registry();
    policies.disableDoH();
    const { runs } = machine;
    policies.disableDoH();
    expect(machine.runs).toBe(runs);
    values.clear();
    // Exactly 60,000 ms later the repeat interval no longer holds the call back, so the cleared
    // values are set again.
    machine.clock += 60_000;
    policies.disableDoH();
    expect(values.size).toBe(14);
  });
});
