const { parseSync, types } = require('@babel/core');
const { existsSync, readFileSync } = require('node:fs');
const { join } = require('node:path');

/** What gathers the exports of many modules, by the name it is imported by. */
const INDEXES = {
  '@brovik/shared': join(__dirname, '../../../packages/shared/src/index'),
  '@/ui': join(__dirname, '../src/ui/index'),
};
const makers = {};

/**
 * In a release build every name that a file takes from the shared package or the design system is an import of its own,
 * from "@brovik/shared#name". Metro finds the module that makes it, and leaves the rest out. Expo's own tree shaking
 * makes the bundle as small, but each build then takes a minute instead of seconds.
 */
const importByName = ({ types }) => ({
  visitor: {
    'ImportDeclaration|ExportNamedDeclaration'(path) {
      const { source, specifiers } = path.node;
      if (!INDEXES[source?.value] || specifiers.some(types.isImportNamespaceSpecifier)) return;
      path.replaceWithMultiple(
        specifiers.map((specifier) => {
          const { name } = specifier.imported ?? specifier.local;
          return {
            ...path.node,
            specifiers: [specifier],
            source: types.stringLiteral(`${source.value}#${name}`),
          };
        }),
      );
    },
  },
});

/** The module for an import from "@brovik/shared#name"; any other import as it is. */
function findMaker(request) {
  const [index, name] = request.split('#');
  if (!name || !INDEXES[index]) return request;
  makers[index] ??= makersIn(INDEXES[index]);
  const maker = makers[index].get(name);
  if (!maker) throw new Error(`${index} has no export "${name}"`);
  return maker;
}

/** What a module exports, each name with the module that makes it. */
function makersIn(module) {
  const found = new Map();
  const file = [`${module}.ts`, `${module}.tsx`].find(existsSync);
  const { program } = parseSync(readFileSync(file, 'utf8'), {
    filename: file,
    configFile: false,
    parserOpts: { plugins: ['typescript', 'jsx'] },
  });
  for (const { type, source, declaration, specifiers = [] } of program.body) {
    if (!type.startsWith('Export')) continue;
    const from = source?.value.startsWith('.') ? makersIn(moduleOf(module, source.value)) : new Map();
    if (type === 'ExportAllDeclaration') for (const [name, maker] of from) found.set(name, maker);
    for (const { local, exported } of specifiers)
      found.set(exported.name, (local.name === exported.name && from.get(local.name)) || module);
    for (const name in types.getBindingIdentifiers(declaration, false, true)) found.set(name, module);
  }
  return found;
}

function moduleOf(importer, path) {
  const module = join(importer, '..', path);
  return existsSync(module) ? join(module, 'index') : module;
}

module.exports = { findMaker, importByName };
