/**
 * Adds the three bundling plugins to Expo's preset in builds that aren't for development; those
 * get the preset alone.
 */
const { importByName } = require('./bundling/exports-by-name');
const { runWhenUsed } = require('./bundling/lazy-index');
const { keepRouteTable } = require('./bundling/route-table');

module.exports = (api) => {
  const isDev = api.caller((caller) => caller?.isDev);
  return {
    presets: ['babel-preset-expo'],
    plugins: isDev ? [] : [importByName, runWhenUsed, keepRouteTable],
  };
};
