import { copyFile, cp, mkdir, readdir, rm } from 'node:fs/promises';
import { basename, join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { type BuildOptions, build } from 'esbuild';
import { buildService } from '../daemon/build';

const app = join(import.meta.dirname, '..');
export const dist = join(app, 'dist');

const common: BuildOptions = { absWorkingDir: app, bundle: true, logLevel: 'warning', legalComments: 'none' };

/** One name for each script, so that a page refers to `dashboard.js` wherever its source stands. */
const named = (paths: string[]) =>
  paths.map((path) => ({ in: path, out: basename(path).replace(/(\.page)?\.ts$/, '') }));

/**
 * Builds the companion into `dist`, in well under a second:
 * - `src/main.ts`, which runs under Electron and under plain Node
 * - every page: `x.html` with its script `x.page.ts`, and the styles that the script imports
 * - the assets
 * - `daemon`: the scripts that the system service and the administrator prompt run
 */
export async function buildCompanion() {
  const sources = (await readdir(join(app, 'src'), { recursive: true })).map((path) =>
    join(app, 'src', path),
  );
  const pages = sources.filter((path) => path.endsWith('.page.ts'));
  const documents = sources.filter((path) => path.endsWith('.html'));

  await rm(dist, { recursive: true, force: true });
  await mkdir(dist, { recursive: true });
  await Promise.all([
    build({
      ...common,
      entryPoints: ['src/main.ts'],
      outfile: 'dist/main.cjs',
      platform: 'node',
      format: 'cjs',
      target: 'node20',
      external: ['electron'],
    }),
    build({
      ...common,
      entryPoints: ['src/shell/electron/preload.ts'],
      outfile: 'dist/preload.js',
      format: 'cjs',
      target: 'chrome120',
      external: ['electron'],
    }),
    build({ ...common, entryPoints: named(pages), outdir: 'dist', format: 'iife', target: 'chrome120' }),
    buildService(join(dist, 'daemon')),
    ...documents.map((path) => copyFile(path, join(dist, basename(path)))),
    cp(join(app, 'assets'), join(dist, 'assets'), { recursive: true }),
  ]);
  return dist;
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) await buildCompanion();
