const { parseSync, types } = require('@babel/core');
const { existsSync, readFileSync } = require('node:fs');
const { join } = require('node:path');

const INDEX = join(__dirname, '../../packages/shared/src/index.ts');
/**
 * Filled at the first matching request and kept for the life of the process, so exports added
 * later aren't in it.
 */
let makers;

/** The file for an import from "@brovik/shared#name"; none for any other import. */
function findShared(request) {
  const name = /^@brovik\/shared#(.+)/.exec(request)?.[1];
  if (!name) return null;
  makers ??= makersIn(INDEX);
  const filePath = makers.get(name);
  if (!filePath) throw new Error(`@brovik/shared has no export "${name}"`);
  return { type: 'sourceFile', filePath };
}

/** What a module exports, each name with the file that makes it. */
function makersIn(file) {
  const found = new Map();
  const { program } = parseSync(readFileSync(file, 'utf8'), {
    filename: file,
    configFile: false,
    parserOpts: { plugins: ['typescript'] },
  });
  for (const { type, source, declaration, specifiers = [] } of program.body) {
    if (!type.startsWith('Export')) continue;
    const from = source ? makersIn(fileOf(file, source.value)) : new Map();
    if (type === 'ExportAllDeclaration') for (const [name, maker] of from) found.set(name, maker);
    // A renamed re-export stays with this file: for `export { a as b } from './x'`, the maker
    // knows only `a`, so `b` must be imported from here.
    for (const { local, exported } of specifiers)
      found.set(exported.name, (local.name === exported.name && from.get(local.name)) || file);
    // The last argument keeps to outer names: a function gives its own name, not its parameters.
    for (const name in types.getBindingIdentifiers(declaration, false, true)) found.set(name, file);
  }
  return found;
}

/**
 * A path without a .ts file of that name is taken for a folder with an index.ts.
 */
function fileOf(importer, path) {
  const file = join(importer, '..', path);
  return existsSync(`${file}.ts`) ? `${file}.ts` : join(file, 'index.ts');
}

module.exports = { findShared };
