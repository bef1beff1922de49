import type { EventEmitter } from 'node:events';
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { beforeEach, expect, it, vi } from 'vitest';
import { CALL, SPEC } from './channels';
import { createElectronShell } from './shell';
import { createUpdater } from './updater';

/** The runtime cannot be had everywhere: these stand in for the few calls whose order and refusals matter. */
const electron = vi.hoisted(() => ({
  app: null as unknown as EventEmitter & { quit: ReturnType<typeof vi.fn> },
  ipcMain: { on: vi.fn(), handle: vi.fn() },
  windows: [] as EventEmitter[],
  pages: [] as (EventEmitter & {
    id: number;
    mainFrame: { url: string };
    openWindow: (to: { url: string }) => object;
  })[],
  openExternal: vi.fn(),
  dialog: { showMessageBox: vi.fn() },
  powerMonitor: null as unknown as EventEmitter,
}));
vi.mock('electron', async () => {
  const { EventEmitter } = await import('node:events');
  electron.app = Object.assign(new EventEmitter(), {
    isPackaged: false,
    quit: vi.fn(),
    setName() {},
    setPath() {},
    getPath: () => '/data',
  });
  class BrowserWindow extends EventEmitter {
    webContents = Object.assign(new EventEmitter(), {
      id: electron.pages.length,
      mainFrame: { url: 'about:blank', parent: null },
      openWindow: (_to: { url: string }) => ({}),
      setWindowOpenHandler(handler: (to: { url: string }) => object) {
        this.openWindow = handler;
      },
    });
    constructor() {
      super();
      electron.windows.push(this);
      electron.pages.push(this.webContents);
    }
  }
  electron.powerMonitor = new EventEmitter();
  const { app, ipcMain, openExternal, dialog, powerMonitor } = electron;
  return { app, ipcMain, BrowserWindow, shell: { openExternal }, session: {}, dialog, powerMonitor };
});
const prompt = vi.hoisted(() => vi.fn());
vi.mock('@vscode/sudo-prompt', () => ({ exec: prompt }));
const autoUpdater = vi.hoisted(() => ({ on() {}, quitAndInstall: vi.fn() }));
vi.mock('electron-updater', () => ({ default: { autoUpdater } }));

const HOME = 'http://127.0.0.1:5000';
const iframe = { url: HOME, parent: {} };
const shell = createElectronShell('/app/app.asar/dist');
const answerSpec = electron.ipcMain.on.mock.calls.find(([channel]) => channel === SPEC)?.[1];
const answerCall = electron.ipcMain.handle.mock.calls.find(([channel]) => channel === CALL)?.[1];

let page: (typeof electron.pages)[number];
beforeEach(() => {
  electron.openExternal.mockClear();
  shell.createWindow({
    title: '',
    width: 1,
    height: 1,
    resizable: true,
    home: HOME,
    global: { name: '__brovik', read: () => ({ token: 'secret' }), fallback: { token: '' } },
    bridge: { name: 'tarnwick', methods: { double: (n: number) => n * 2 }, pushes: [] },
  });
  page = electron.pages.at(-1) as typeof page;
});

const specFor = (frame: object) => {
  const event = { sender: page, senderFrame: frame, returnValue: undefined };
  answerSpec(event);
  return event.returnValue;
};

it('gives bridge and session only to the main frame at home', () => {
  expect(specFor(page.mainFrame)).toBeNull();
  page.mainFrame.url = `${HOME}/fuel`;
  expect(specFor(page.mainFrame)).toMatchObject({ global: { value: { token: 'secret' } } });
  expect(specFor(iframe)).toBeNull();
  const call = (senderFrame: object, method = 'double') =>
    answerCall({ sender: page, senderFrame }, method, [21]);
  expect(call(page.mainFrame)).toBe(42);
  expect(() => call(page.mainFrame, 'constructor')).toThrow();
  expect(() => call(iframe)).toThrow();
});

it.each([
  [`${HOME}/gym`, false, []],
  ['http://127.0.0.1:5001/', true, ['http://127.0.0.1:5001/']],
  ['https://example.org/', true, ['https://example.org/']],
  ['file:///etc/passwd', true, []],
])('keeps the window at home: %s', (url, stopped, opened) => {
  const preventDefault = vi.fn();
  page.emit('will-navigate', { url, preventDefault });
  expect(preventDefault).toHaveBeenCalledTimes(stopped ? 1 : 0);
  expect(electron.openExternal.mock.calls.flat()).toEqual(opened);
});

it('opens no windows of a page', () => {
  expect(page.openWindow({ url: 'https://example.org/' })).toEqual({ action: 'deny' });
  expect(electron.openExternal).toHaveBeenCalledWith('https://example.org/');
});

it('keeps nothing of what a hidden page has answered: a camera is asked for pictures for hours', async () => {
  setFlagsFromString('--expose-gc');
  const camera = shell.createHiddenPage({ width: 1, height: 1 });
  const [window, contents] = [electron.windows.at(-1), electron.pages.at(-1)];
  Object.assign(contents ?? {}, { executeJavaScript: async () => ({ picture: 1 }) });
  const picture = new WeakRef((await camera.call('grab')) as object);
  await new Promise(setImmediate);
  runInNewContext('gc')();
  expect(picture.deref()).toBeUndefined();

  Object.assign(contents ?? {}, { executeJavaScript: () => new Promise(() => {}) });
  const unanswered = expect(camera.call('grab')).rejects.toThrow('closed');
  window?.emit('closed');
  await unanswered;
});

it('asks for no administrator while developing: the command has the developer’s own rights', async () => {
  const command = `${process.execPath} -e "process.exit(process.getuid?.() === ${process.getuid?.()} ? 0 : 1)"`;
  electron.dialog.showMessageBox
    .mockResolvedValueOnce({ response: 1 })
    .mockResolvedValueOnce({ response: 0 });
  expect(await shell.runElevated(command, 'Brovik')).toMatchObject({ ok: false });
  expect(await shell.runElevated(command, 'Brovik')).toEqual({ ok: true });
  expect(prompt).not.toHaveBeenCalled();
});

it('holds every quit but that of a shut-down until the work is done, and lets the next one through', async () => {
  let finish = () => {};
  shell.onQuit(
    () =>
      new Promise<void>((resolve) => {
        finish = resolve;
      }),
    () => {},
  );
  const ask = () => {
    const preventDefault = vi.fn();
    electron.app.emit('before-quit', { preventDefault });
    return preventDefault.mock.calls.length === 1;
  };
  expect([ask(), ask()]).toEqual([true, true]);
  vi.useFakeTimers();
  electron.powerMonitor.emit('shutdown');
  expect(ask()).toBe(false);
  vi.advanceTimersByTime(60_000);
  vi.useRealTimers();
  expect(ask()).toBe(true);
  expect(electron.app.quit).not.toHaveBeenCalled();
  finish();
  await expect.poll(() => electron.app.quit).toHaveBeenCalled();
  expect(ask()).toBe(false);
});

it('carries on when the update that it made way for does not come', async () => {
  vi.useFakeTimers();
  const [finish, carryOn] = [vi.fn(async () => {}), vi.fn()];
  createUpdater(finish, carryOn).install({ silent: true });
  expect(autoUpdater.quitAndInstall).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(59_000);
  expect(autoUpdater.quitAndInstall).toHaveBeenCalledWith(true, true);
  expect(carryOn).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1000);
  expect(carryOn).toHaveBeenCalledOnce();
  vi.useRealTimers();
});
