const { importByName } = require('./bundling/exports-by-name');

module.exports = (api) => {
  const isDev = api.caller((caller) => caller?.isDev);
  return { presets: ['babel-preset-expo'], plugins: isDev ? [] : [importByName] };
};
