const { INDEXES } = require('./exports-by-name');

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

module.exports = (api) => {
  const isDev = api.caller((caller) => caller?.isDev);
  return { presets: ['babel-preset-expo'], plugins: isDev ? [] : [importByName] };
};
