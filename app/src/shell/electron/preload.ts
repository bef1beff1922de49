import { contextBridge, ipcRenderer } from 'electron';
import { CALL, type PageSpec, PUSH, SPEC } from './channels';

/** Runs isolated in every window's page, before its scripts. Asks what this page may have; most get nothing. */
const { bridge, global }: PageSpec = ipcRenderer.sendSync(SPEC) ?? {};

if (global) contextBridge.exposeInMainWorld(global.name, global.value);

if (bridge) {
  const listeners = new Map<string, ((...args: unknown[]) => void)[]>(
    bridge.pushes.map((name) => [name, []]),
  );
  ipcRenderer.on(PUSH, (_event, name: string, args: unknown[]) => {
    for (const listener of listeners.get(name) ?? []) listener(...args);
  });
  contextBridge.exposeInMainWorld(
    bridge.name,
    Object.fromEntries([
      ...bridge.methods.map((method) => [
        method,
        (...args: unknown[]) => ipcRenderer.invoke(CALL, method, args),
      ]),
      ...bridge.pushes.map((name) => [
        name,
        (listener: (...args: unknown[]) => void) => void listeners.get(name)?.push(listener),
      ]),
    ]),
  );
}
