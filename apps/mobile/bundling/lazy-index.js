const INDEX = /react-native-web.dist.index\.js$/;

/**
 * The router takes what it draws with from the whole of React Native's web half, which runs all components there are at
 * the start: lists, switches, dialogs. So each of them runs when it is first used.
 */
const runWhenUsed = ({ template, types }) => {
  const lazily = template.statement(
    'Object.defineProperty(exports, NAME, { enumerable: true, get: () => require(SOURCE).MADE });',
  );
  return {
    visitor: {
      Program(path, { filename }) {
        if (INDEX.test(filename))
          path.unshiftContainer('body', template.statement.ast`exports.__esModule = true;`);
      },
      ExportNamedDeclaration(path, { filename }) {
        const { source, specifiers } = path.node;
        if (!INDEX.test(filename)) return;
        path.replaceWithMultiple(
          specifiers.map(({ local, exported }) =>
            lazily({ NAME: types.stringLiteral(exported.name), SOURCE: source, MADE: local }),
          ),
        );
      },
    },
  };
};

module.exports = { runWhenUsed };
