const { readFileSync } = require('node:fs');
const ranges = require('@fontsource-variable/inter/unicode.json');
const { inShortScripts } = require('./short-scripts');

/**
 * React Native's web text asks for the Apple system font, then for Segoe UI. Answering to the second name brings Inter
 * to every text outside Apple's systems, and nothing is loaded on them.
 */
const FAMILY = 'Segoe UI';
const FONTS = { latin: 'inter-latin-opsz-normal.woff2', 'latin-ext': 'inter-latin-ext-wght-normal.woff2' };

/**
 * A web build's page names files that have their names only once they are built:
 * - what several lazy parts share. Expo has the page load it at the start, but the first screen needs nothing of it:
 *   import-part.js loads it with the first part;
 * - the goat's first picture and the font: the page begins the splash while the app's code is on its way.
 */
function withPageHead(serialize) {
  return async (entry, preModules, graph, options) => {
    const built = await serialize(entry, preModules, graph, options);
    if (graph.transformOptions.platform !== 'web' || options.dev) return built;

    const assetOf = (name) => found(name, built.assets, ({ files }) => files[0].endsWith(name));
    const asset = (name) => {
      const { httpServerLocation, ...file } = assetOf(name);
      return `${httpServerLocation}/${file.name}.${file.type}`;
    };
    const goat = readFileSync(assetOf('goat/frame-0.svg').files[0], 'utf8');
    const script = (name) =>
      found(
        name,
        built.artifacts,
        ({ type, originFilename }) => type === 'js' && originFilename.endsWith(name),
      );
    const [shared, main] = [script('__common.js'), script('entry.web.ts')];
    shared.metadata.isAsync = true;
    // They come while the first screen is in use.
    const sharedParts = inShortScripts(shared, 200_000);
    const fonts = Object.entries(FONTS).map(
      ([range, name]) =>
        `@font-face { font-family: "${FAMILY}"; font-weight: 100 900; src: url("${asset(name)}"); unicode-range: ${ranges[range]}; }`,
    );
    const source = `<meta name="brovik-shared-code" content="${sharedParts.map(({ filename }) => `/${filename}`).join(' ')}" />
    <link rel="preload" as="image" href="${asset('goat/frame-0.svg')}" />
    <style>
      /* As a file of its own it misses the first painting. */
      #first-goat { background-image: url("data:image/svg+xml,${encodeURIComponent(goat)}"); }
      ${fonts.join('\n      ')}
    </style>`;
    // The one kind of artifact that goes into the page's head as it is.
    const head = { type: 'css-external', originFilename: '', filename: '', source, metadata: {} };
    const others = built.artifacts.filter((each) => each !== shared && each !== main);
    return { ...built, artifacts: [...others, ...inShortScripts(main), ...sharedParts, head] };
  };
}

function found(name, files, isIt) {
  const file = files?.find(isIt);
  if (!file) throw new Error(`The web build has no ${name}: Expo may name its files otherwise now.`);
  return file;
}

module.exports = { withPageHead };
