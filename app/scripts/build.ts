import { copyFile, cp, mkdir, readdir, writeFile } from 'node:fs/promises';
import { basename, join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { type BuildOptions, build } from 'esbuild';
import { buildService } from '../daemon/build';
import { iconScript, markPicture, themeStyles } from './page-design';

const app = join(import.meta.dirname, '..');
export const dist = join(app, 'dist');

const common: BuildOptions = { absWorkingDir: app, bundle: true, logLevel: 'warning', legalComments: 'none' };

/** One name for each script, so that a page refers to `dashboard.js` wherever its source stands. */
const named = (paths: string[]) =>
  paths.map((path) => ({ in: path, out: basename(path).replace(/(\.page|\.worker)?\.ts$/, '') }));

/**
 * Builds the companion into a folder, in well under a second:
 * - `src/main.ts`, which runs under Electron and under plain Node
 * - every page: `x.html` with its script `x.page.ts`, and the styles that the script imports
 * - the scripts `x.worker.ts` that pages run in threads of their own
 * - `icons.js`, `mark.svg` and `theme.css`: the full app's drawings and colours, for the pages
 * - the assets
 * - `daemon`: the scripts that the system service and the administrator prompt run
 */
export async function buildCompanion(outdir = dist) {
  const sources = (await readdir(join(app, 'src'), { recursive: true })).map((path) =>
    join(app, 'src', path),
  );
  const pages = sources.filter((path) => /\.(page|worker)\.ts$/.test(path));
  const documents = sources.filter((path) => path.endsWith('.html'));

  await mkdir(outdir, { recursive: true });
  await Promise.all([
    build({
      ...common,
      entryPoints: ['src/main.ts'],
      outfile: join(outdir, 'main.cjs'),
      platform: 'node',
      format: 'cjs',
      target: 'node20',
      external: ['electron'],
    }),
    build({
      ...common,
      entryPoints: ['src/shell/electron/preload.ts'],
      outfile: join(outdir, 'preload.js'),
      format: 'cjs',
      target: 'chrome120',
      external: ['electron'],
    }),
    build({
      ...common,
      entryPoints: named(pages),
      outdir,
      format: 'iife',
      target: 'chrome120',
      loader: { '.woff2': 'file' },
      assetNames: 'fonts/[name]',
    }),
    buildService(join(outdir, 'daemon')),
    writeFile(join(outdir, 'icons.js'), iconScript()),
    writeFile(join(outdir, 'mark.svg'), markPicture()),
    writeFile(join(outdir, 'theme.css'), themeStyles()),
    ...documents.map((path) => copyFile(path, join(outdir, basename(path)))),
    cp(join(app, 'assets'), join(outdir, 'assets'), { recursive: true }),
  ]);
  return outdir;
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) await buildCompanion();
