import type { Shell } from './shell';

/** The shell that this process runs in. `files` is the folder of the built companion. */
export async function createShell(files: string): Promise<Shell> {
  if (process.versions.electron) return (await import('./electron/shell')).createElectronShell(files);
  return (await import('./dev/shell')).createDevShell(files);
}
