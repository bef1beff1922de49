const { getDefaultConfig } = require('expo/metro-config');
const { withCredits } = require('./bundling/credits');
const { findMaker } = require('./bundling/exports-by-name');
const { withPageHead } = require('./bundling/page-head');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('woff2');

// Half of Zod is what the app never asks for: messages in fifty languages, JSON Schemas, compiled schemas.
const UNUSED_ZOD = /(locales\/index|json-schema-processors|from-json-schema|compile)\.c?js$/;

config.resolver.resolveRequest = (context, name, platform) =>
  /\/zod\/v4\//.test(context.originModulePath) && UNUSED_ZOD.test(name)
    ? { type: 'empty' }
    : context.resolveRequest(context, findMaker(name), platform);

// A module runs when something of it is first used: most of what the libraries bring never is at the start.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

config.transformer.asyncRequireModulePath = require.resolve('./bundling/import-part');
config.serializer.customSerializer = withPageHead(withCredits(config.serializer.customSerializer));

module.exports = config;
