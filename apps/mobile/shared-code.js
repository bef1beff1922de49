/**
 * A web build keeps what several lazy parts of the app share in one file, and has the page load it at the start. The
 * first screen needs nothing of it: here the page only learns where it is, and import-part.js loads it.
 */
function withLazySharedCode(serialize) {
  return async (...bundle) => {
    const built = await serialize(...bundle);
    const shared = built.artifacts?.find(({ originFilename }) => originFilename.endsWith('__common.js'));
    if (!shared) return built;
    shared.metadata.isAsync = true;
    const source = `<meta name="brovik-shared-code" content="/${shared.filename}" />`;
    // The one kind of artifact that goes into the page's head as it is.
    const note = { type: 'css-external', originFilename: '', filename: '', source, metadata: {} };
    return { ...built, artifacts: [...built.artifacts, note] };
  };
}

module.exports = { withLazySharedCode };
