const importPart = require('expo/internal/async-require-module');

/** Where a web page finds the code that several parts of the app share; page-head.js writes it there. */
const sharedCode = globalThis.document?.querySelector('meta[name="brovik-shared-code"]')?.content.split(' ');

/** What `import()` does: the first part that is asked for brings the shared code along. */
async function importWithShared(...part) {
  importPart.prefetch(...part);
  await Promise.all(sharedCode.map((script) => globalThis.__loadBundleAsync(script)));
  return importPart(...part);
}

module.exports = sharedCode ? Object.assign(importWithShared, importPart) : importPart;
