const PATHS = /expo-router.build.fork.getStateFromPath\.js$/;

/**
 * The router sorts all routes and writes a pattern for each, four times until the first screen stands and at each
 * change of screen. The table depends on the routes and on where the user is: for each place it is kept. And it asks
 * whether two names are the same in the order of the user's language, for which a browser first reads that language.
 */
const keepRouteTable = ({ template }) => ({
  visitor: {
    BinaryExpression(path, { filename }) {
      const { operator, left } = path.node;
      if (!PATHS.test(filename) || operator !== '!==' || left.callee?.property?.name !== 'localeCompare')
        return;
      path.replaceWith(template.expression.ast`${left.callee.object} !== ${left.arguments[0]}`);
    },
    Program: {
      exit(path, { filename }) {
        if (!PATHS.test(filename)) return;
        if (!path.scope.hasOwnBinding('prepareConfigResources'))
          throw new Error('The router makes its table of routes otherwise now: see bundling/route-table.js.');
        path.pushContainer(
          'body',
          template.statements.ast`
            const makeRouteTable = prepareConfigResources;
            const routeTables = new Map();
            prepareConfigResources = (options, segments = []) => {
              const place = segments.join('/');
              const kept = routeTables.get(place);
              if (kept?.options === options) return kept.table;
              const table = makeRouteTable(options, segments);
              routeTables.set(place, { options, table });
              return table;
            };
          `,
        );
      },
    },
  },
});

module.exports = { keepRouteTable };
