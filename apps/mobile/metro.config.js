const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('woff2');

// Zod's messages in fifty languages weigh more than Zod itself; the app uses its default ones.
config.resolver.resolveRequest = (context, name, platform) =>
  /\/zod\/v4\//.test(context.originModulePath) && /locales\/index\.c?js$/.test(name)
    ? { type: 'empty' }
    : context.resolveRequest(context, name, platform);

// A module runs when something of it is first used: most of what the libraries bring never is at the start.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = config;
