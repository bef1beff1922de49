/*
 * Runs the product on one computer: backend, companion and a phone-sized browser window. If a
 * backend already answers at the address, it just opens the windows, or says so where there is no
 * display. Otherwise it builds, copies the page with the address in it, and waits for the backend
 * before it starts the other two. The list of children and the ending flag are shared: a signal,
 * or the exit of a part begun through start, leads to end, which stops what is listed and exits.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { request } from 'node:https';
import { join, resolve } from 'node:path';
import { findChromium, hasDisplay, ROOT_FLAGS, ROW_WIDTH } from '../app/src/shell/dev/chromium';
import { trustFlags } from '../app/src/shell/dev/trust';
import { readSettings } from '../backend/src/settings';
import { builds } from './builds';
import { ensureChromium } from './chromium';
import { electronBinary } from './electron-binary';
import { copyFullApp } from './full-app';
import { runSteps } from './steps';

const { port, data } = readSettings();
const address = `https://localhost:${port}`;
const certificate = join(data, 'certificate.pem');
/**
 * The page is copied into this folder's web subfolder and the companion is pointed to the same
 * place, so both must use this one value.
 */
const companionData = resolve(process.env.BROVIK_USER_DATA ?? 'app/.data');

const children: ChildProcess[] = [];
let ending = false;

/** Starts a part of the product. When one ends, all end. */
function start(command: string, args: string[], env: Record<string, string> = {}) {
  const child = spawn(command, args, {
    env: { ...process.env, ...env },
    stdio: ['ignore', 'inherit', 'inherit'],
  });
  // An error event without a listener would be thrown and bring this script down before end could
  // stop the other parts.
  child.on('error', (error) => console.error(error.message));
  // The code is null when a signal ended the child, which counts as a failure here.
  child.on('exit', (code) => end(code ?? 1));
  children.push(child);
}

async function end(code: number) {
  // Stopping the children fires their exit handlers, which call this again; the flag keeps the
  // first exit code and a single shutdown.
  if (ending) return;
  ending = true;
  // Both are null only while a child runs. One that is already gone sends no further exit event,
  // and waiting for it would never end.
  const running = children.filter((child) => child.exitCode === null && child.signalCode === null);
  const gone = running.map((child) => new Promise((exit) => child.once('exit', exit)));
  for (const child of running) child.kill('SIGTERM');
  await Promise.all(gone);
  process.exit(code);
}

/** Whether a backend runs at the address. Nothing secret is sent, so any certificate will do. */
const backendAnswers = () =>
  new Promise<boolean>((tell) => {
    const call = request(`${address}/health`, { rejectUnauthorized: false, timeout: 1000 }, (answer) => {
      // Nobody reads the body, so it has to be drained for the connection to be let go.
      answer.resume();
      tell(answer.statusCode === 200);
    });
    // A timeout is only reported, and the request would go on. Destroying it raises the error
    // event, which answers false.
    call.on('timeout', () => call.destroy());
    call.on('error', () => tell(false));
    call.end();
  });

async function startBackend() {
  start(process.execPath, [resolve('node_modules/tsx/dist/cli.mjs'), 'backend/src/main.ts'], {
    BROVIK_DEV_CODES: '1',
    BROVIK_NEIGHBOURS: '1',
  });
  // Asks again 100 ms after each failed try. If the backend ends instead, its exit sets the flag,
  // and the loop stops waiting for an answer that cannot come.
  while (!ending && !(await backendAnswers())) await new Promise((later) => setTimeout(later, 100));
}

/** A second one brings the running one to the front and ends. */
async function companion(): Promise<[string, string[], Record<string, string>]> {
  const env = {
    BROVIK_API_URL: address,
    BROVIK_USER_DATA: companionData,
    BROVIK_WEB_BUILD: join(companionData, 'web'),
    NODE_EXTRA_CA_CERTS: certificate,
  };
  const electron = await electronBinary();
  // Without Electron, the Node that runs this script runs the built companion instead. The three
  // parts are the arguments of start, in its order.
  return electron ? [electron, ['app'], env] : [process.execPath, ['app/dist/main.cjs'], env];
}

/** The full app in a window of a phone's size, with a profile of its own. */
function openPhone() {
  const browser = findChromium();
  if (!hasDisplay || !browser) return;
  const flags = [
    `--user-data-dir=${join(data, 'phone')}`,
    `--app=${address}`,
    '--window-size=390,844',
    `--window-position=${ROW_WIDTH},0`,
    '--no-first-run',
    '--no-default-browser-check',
    ...ROOT_FLAGS,
    ...trustFlags(certificate),
  ];
  // Spawned without start's exit handler: closing the phone's window leaves the rest running,
  // while its place in the list still lets end close it.
  const phone = spawn(browser, flags, { stdio: 'ignore' });
  children.push(phone);
}

for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, () => end(0));

const isRunning = await backendAnswers();
if (isRunning && !hasDisplay) {
  console.log(`Brovik is running already, at ${address}; its computer speaks where it was started.`);
} else if (isRunning) {
  console.log('Brovik is running already; here are its windows.');
  const [program, args, env] = await companion();
  // This bypasses start on purpose: a second companion ends at once, and its exit would otherwise
  // lead to end and close the phone's window too.
  spawn(program, args, { env: { ...process.env, ...env }, stdio: 'ignore' });
  openPhone();
} else {
  console.log('Getting Brovik ready (a minute or so the first time) …');
  await ensureChromium();
  const outcomes = await runSteps(builds);
  if (outcomes.some((outcome) => !outcome.ok)) process.exit(1);
  // Needs the finished build, and must come before the companion starts, which is told to take its
  // page from this copy.
  copyFullApp(join(companionData, 'web'), address);
  // Waiting here matters, as the companion and the phone are both given the backend's address.
  await startBackend();
  start(...(await companion()));
  openPhone();
  console.log(`
Brovik runs:
  the phone     ${address}${hasDisplay ? ' (its window is open)' : ' (open it in a browser; the certificate is made on this computer)'}
  the computer  ${hasDisplay ? 'the companion (its window is open)' : 'the companion, without a display: what it would show appears here as [computer]'}

Try it:
  1. On the phone tap "Start" and answer the questions.
  2. Link the computer: on the Focus tab tap "Computer" and type the code that ${hasDisplay ? 'the settings window shows' : 'appears here'}.
  3. Hold the big Block to lock in. ${hasDisplay ? 'The computer asks before it closes sites' : 'The computer closes sites, and says so here'}: in a hosts file of its own, ${join(companionData, 'hosts')}.
  4. Log a meal on the Food tab, and start a workout on the Gym tab.
  5. On the Friends tab tap "Add friends" and look for maya, theo, priya, jonas or aiko.

Any number of ten digits will do as a phone number: its code appears here.
Ctrl-C ends everything.
`);
}
