/*
 * Bundles the listed modules and the three programs into `.cjs` files in one folder. Imports of
 * the listed modules stay references to neighbouring files instead of being copied in, so the
 * files must be kept together.
 */
import { basename, join } from 'node:path';
import { build, type Plugin } from 'esbuild';
import { MODULE_SOURCES } from '../src/enforcement/daemon-files';

const programs = ['daemon/brovik-daemon.ts', 'daemon/elevated.ts', 'daemon/uninstall.ts'];
const nameOf = (path: string) => basename(path, '.ts');

const besideEachOther: Plugin = {
  name: 'beside-each-other',
  setup({ onResolve }) {
    // Matches imports by their last part, without an extension: for a listed module `x`,
    // `../src/x` becomes `./x.cjs`.
    const names = MODULE_SOURCES.map(nameOf).join('|');
    onResolve({ filter: new RegExp(`/(${names})$`) }, ({ path, kind }) =>
      kind === 'entry-point' ? null : { path: `./${basename(path)}.cjs`, external: true },
    );
  },
};

/** Builds the scripts that run as administrator. They stay readable: people may want to know what does. */
export async function buildService(folder: string) {
  await build({
    absWorkingDir: join(import.meta.dirname, '..'),
    entryPoints: [...MODULE_SOURCES, ...programs].map((path) => ({ in: path, out: nameOf(path) })),
    outdir: folder,
    outExtension: { '.js': '.cjs' },
    bundle: true,
    platform: 'node',
    target: 'node20',
    format: 'cjs',
    plugins: [besideEachOther],
    logLevel: 'warning',
  });
}
