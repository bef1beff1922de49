import { type ChildProcessByStdio, spawn } from 'node:child_process';
import { createInterface } from 'node:readline';
import type { Readable, Writable } from 'node:stream';

const REPLY_MS = 3000;

/**
 * Answers each line with the front window, until its input ends. Its own writer, since PowerShell would
 * write in the console's code page.
 */
const SCRIPT = `
$ErrorActionPreference = 'SilentlyContinue'
$output = New-Object System.IO.StreamWriter ([Console]::OpenStandardOutput()), (New-Object System.Text.UTF8Encoding $false)
Add-Type -TypeDefinition @'
using System;
using System.Runtime.InteropServices;
using System.Text;
public static class BrovikFg {
  [DllImport("user32.dll")]
  public static extern IntPtr GetForegroundWindow();
  [DllImport("user32.dll", CharSet = CharSet.Unicode)]
  public static extern int GetWindowText(IntPtr window, StringBuilder text, int size);
  [DllImport("user32.dll")]
  public static extern uint GetWindowThreadProcessId(IntPtr window, out uint processId);
}
'@
while ($null -ne [Console]::In.ReadLine()) {
  $window = [BrovikFg]::GetForegroundWindow()
  $title = New-Object System.Text.StringBuilder 512
  [void][BrovikFg]::GetWindowText($window, $title, 512)
  $id = [uint32]0
  [void][BrovikFg]::GetWindowThreadProcessId($window, [ref]$id)
  $process = if ($id) { Get-Process -Id $id }
  $app = if ($process.Description) { $process.Description } else { $process.ProcessName }
  $output.WriteLine((@{ app = "$app"; title = "$title" } | ConvertTo-Json -Compress))
  $output.Flush()
}
`;

const ARGUMENTS = [
  '-NoProfile',
  '-NonInteractive',
  '-ExecutionPolicy',
  'Bypass',
  '-EncodedCommand',
  Buffer.from(SCRIPT, 'utf16le').toString('base64'),
];

export interface WindowsFront {
  app: string;
  title: string;
}

/** The one sampler of the app, while it runs. */
let sampler: ChildProcessByStdio<Writable, Readable, null> | null = null;
let answer: ((front: WindowsFront | null) => void) | null = null;

function startSampler() {
  const started = spawn('powershell.exe', ARGUMENTS, {
    stdio: ['pipe', 'pipe', 'ignore'],
    windowsHide: true,
  });
  const gone = () => {
    if (sampler === started) stopWindows();
  };
  started.on('error', gone).on('exit', gone);
  started.stdin.on('error', gone);
  createInterface({ input: started.stdout }).on('line', (line) => {
    if (sampler === started && line.trim().startsWith('{')) answer?.(parse(line));
  });
  return started;
}

function parse(line: string): WindowsFront | null {
  try {
    const { app, title } = JSON.parse(line);
    return app ? { app: String(app), title: String(title ?? '') } : null;
  } catch {
    return null;
  }
}

/** The front window's app and title. A reply that comes too late answers the next request. */
export function sampleWindows(timeoutMs = REPLY_MS): Promise<WindowsFront | null> {
  if (answer) return Promise.resolve(null);
  return new Promise((resolve) => {
    const late = setTimeout(() => answer?.(null), timeoutMs);
    answer = (front) => {
      clearTimeout(late);
      answer = null;
      resolve(front);
    };
    sampler ??= startSampler();
    sampler.stdin.write('\n');
  });
}

export function stopWindows() {
  sampler?.kill();
  sampler = null;
  answer?.(null);
}
