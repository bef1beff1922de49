const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('woff2');

// Zod's messages in fifty languages weigh more than Zod itself; the app uses its default ones.
config.resolver.resolveRequest = (context, name, platform) =>
  /\/zod\/v4\//.test(context.originModulePath) && /locales\/index\.c?js$/.test(name)
    ? { type: 'empty' }
    : context.resolveRequest(context, name, platform);

module.exports = config;
