import { spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { dirname, join } from 'node:path/posix';
import { writeWhole } from '../src/files';

/**
 * A browser with encrypted DNS never sees the hosts file. While the web is blocked, a managed policy sends the
 * browsers back to the system's resolver. Only what carries the marker is ever changed or removed.
 */
export const MARKER = 'BrovikFocusLockManaged';

/** The encrypted endpoints of public resolvers, then the system's private relay. */
export const DOH_BOOTSTRAP_HOSTS = [
  'dns.google',
  'cloudflare-dns.com',
  'chrome.cloudflare-dns.com',
  'mozilla.cloudflare-dns.com',
  'one.one.one.one',
  'dns.quad9.net',
  'doh.opendns.com',
  'dns.adguard-dns.com',
  'dns.nextdns.io',
  'firefox.dns.nextdns.io',
  'doh.cleanbrowsing.org',
  'mask.icloud.com',
  'mask-h2.icloud.com',
  'mask-api.icloud.com',
  'mask.apple-dns.net',
];

export const MAC_MANAGED_DIR = '/Library/Managed Preferences';

export const MAC_CHROMIUM_BUNDLES = [
  'com.google.Chrome',
  'com.google.Chrome.beta',
  'com.google.Chrome.dev',
  'com.google.Chrome.canary',
  'org.chromium.Chromium',
  'com.brave.Browser',
  'com.brave.Browser.beta',
  'com.brave.Browser.nightly',
  'com.microsoft.Edge',
  'com.microsoft.Edge.Beta',
  'com.microsoft.Edge.Dev',
  'com.vivaldi.Vivaldi',
  'com.operasoftware.Opera',
  'com.operasoftware.OperaGX',
  'company.thebrowser.Browser',
];

const MAC_FIREFOX_APP = '/Applications/Firefox.app';
export const MAC_FIREFOX_POLICY_FILES = [`${MAC_FIREFOX_APP}/Contents/Resources/distribution/policies.json`];

export const macChromiumPlist = `<?xml version="1.0" encoding="UTF-8"?>
<!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
<plist version="1.0">
<dict>
  <key>DnsOverHttpsMode</key><string>off</string>
  <key>BuiltInDnsClientEnabled</key><false/>
  <key>${MARKER}</key><true/>
</dict>
</plist>
`;

export const firefoxPolicyJson = JSON.stringify(
  { comment: MARKER, policies: { DNSOverHTTPS: { Enabled: false, Locked: true } } },
  null,
  2,
);

export const WIN_CHROMIUM_KEYS = [
  'SOFTWARE\\Policies\\Google\\Chrome',
  'SOFTWARE\\Policies\\Microsoft\\Edge',
  'SOFTWARE\\Policies\\BraveSoftware\\Brave',
  'SOFTWARE\\Policies\\Vivaldi',
];
export const WIN_FIREFOX_KEY = 'SOFTWARE\\Policies\\Mozilla\\Firefox\\DNSOverHTTPS';

type Value = [name: string, type: 'REG_SZ' | 'REG_DWORD', data: string];
const WIN_CHROMIUM_VALUES: Value[] = [
  [MARKER, 'REG_DWORD', '1'],
  ['DnsOverHttpsMode', 'REG_SZ', 'off'],
  ['BuiltInDnsClientEnabled', 'REG_DWORD', '0'],
];
const WIN_FIREFOX_VALUES: Value[] = [
  ['Enabled', 'REG_DWORD', '0'],
  ['Locked', 'REG_DWORD', '1'],
];

/** On Windows each value costs a process: an unchanged policy is looked after this often, not at every poll. */
const WIN_REPEAT_MS = 60_000;

/** Runs a program to its end; true when it succeeded. */
type Run = (program: string, args: string[]) => boolean;

const run: Run = (program, args) =>
  spawnSync(program, args, { stdio: 'ignore', windowsHide: true }).status === 0;

export interface Machine {
  platform: NodeJS.Platform;
  /** Stands before every path; empty but in tests. */
  root: string;
  run: Run;
  now: () => number;
}

export function browserPolicies({ platform, root, run, now }: Machine) {
  const managedDir = join(root, MAC_MANAGED_DIR);
  const chromiumFiles = MAC_CHROMIUM_BUNDLES.map((bundle) => join(managedDir, `${bundle}.plist`));
  const firefoxFiles = MAC_FIREFOX_POLICY_FILES.map((path) => join(root, path));

  /** The file's text; empty when there is none; null when it is not ours to change. */
  function ownText(path: string): string | null {
    try {
      const text = readFileSync(path, 'utf8');
      return text.includes(MARKER) ? text : null;
    } catch (error) {
      return (error as NodeJS.ErrnoException).code === 'ENOENT' ? '' : null;
    }
  }

  /** Throws where the system refuses it. */
  function writePolicy(path: string, policy: string) {
    const text = ownText(path);
    if (text === null || text === policy) return;
    mkdirSync(dirname(path), { recursive: true });
    writeWhole(path, policy, { mode: 0o644 });
  }

  function disableInChromium() {
    for (const path of chromiumFiles) {
      try {
        writePolicy(path, macChromiumPlist);
      } catch {
        // The next poll tries again.
      }
    }
  }

  let firefoxRefused = false;
  /** Newer versions of macOS let no program write into the bundle of another: then once a lock is enough. */
  function disableInFirefox() {
    if (firefoxRefused || !existsSync(join(root, MAC_FIREFOX_APP))) return;
    try {
      for (const path of firefoxFiles) writePolicy(path, firefoxPolicyJson);
    } catch (error) {
      firefoxRefused = true;
      console.error('Firefox keeps its encrypted DNS:', (error as Error).message);
    }
  }

  function removePolicy(path: string) {
    try {
      if (ownText(path)) rmSync(path);
    } catch {
      // The next poll tries again.
    }
  }

  const reg = (verb: string, key: string, ...args: string[]) => run('reg', [verb, `HKLM\\${key}`, ...args]);
  const setValues = (key: string, values: Value[]) => {
    for (const [name, type, data] of values) reg('add', key, '/v', name, '/t', type, '/d', data, '/f');
  };
  const deleteValues = (key: string, values: Value[]) => {
    for (const [name] of values) reg('delete', key, '/v', name, '/f');
  };

  function disableOnWindows() {
    for (const key of WIN_CHROMIUM_KEYS) setValues(key, WIN_CHROMIUM_VALUES);
    setValues(WIN_FIREFOX_KEY, WIN_FIREFOX_VALUES);
  }

  /**
   * The Firefox key has no marker of its own. The other keys' markers are set before its values and deleted
   * after them, so a marker anywhere tells that its values are ours.
   */
  function restoreOnWindows() {
    const marked = WIN_CHROMIUM_KEYS.filter((key) => reg('query', key, '/v', MARKER));
    if (!marked.length) return;
    deleteValues(WIN_FIREFOX_KEY, WIN_FIREFOX_VALUES);
    for (const key of marked) deleteValues(key, WIN_CHROMIUM_VALUES.toReversed());
  }

  let settled = { change: restoreOnWindows, at: Number.NEGATIVE_INFINITY };
  function onWindows(change: () => void) {
    if (settled.change === change && now() - settled.at < WIN_REPEAT_MS) return;
    change();
    settled = { change, at: now() };
  }

  return {
    /** Forces encrypted DNS off in the covered browsers. */
    disableDoH() {
      if (platform === 'win32') onWindows(disableOnWindows);
      if (platform !== 'darwin') return;
      disableInChromium();
      disableInFirefox();
    },

    /** Takes back what `disableDoH` wrote. */
    restoreDoH() {
      if (platform === 'win32') onWindows(restoreOnWindows);
      if (platform !== 'darwin') return;
      firefoxRefused = false;
      for (const path of [...chromiumFiles, ...firefoxFiles]) removePolicy(path);
    },

    /** Takes back every policy with our marker, also one of a browser that is no longer covered. */
    removeEveryPolicy() {
      if (platform === 'win32') restoreOnWindows();
      if (platform !== 'darwin') return;
      const managed = existsSync(managedDir) ? readdirSync(managedDir) : [];
      for (const name of managed) if (name.endsWith('.plist')) removePolicy(join(managedDir, name));
      for (const path of firefoxFiles) removePolicy(path);
    },

    /** The relay starts again at once, finds its hosts blocked, and leaves name look-ups to the system. */
    dropPrivateRelay() {
      if (platform === 'darwin') run('killall', ['networkserviceproxy']);
    },
  };
}

export const { disableDoH, restoreDoH, removeEveryPolicy, dropPrivateRelay } = browserPolicies({
  platform: process.platform,
  root: '',
  run,
  now: Date.now,
});
