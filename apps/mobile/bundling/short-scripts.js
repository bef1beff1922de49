/** In characters. A slow phone reads as much within a twentieth of a second. */
const MOST = 480_000;

/**
 * A browser reads a script in one go and answers no touch meanwhile: a long one becomes several of whole modules, which
 * may run in any order but for the last of them.
 */
function inShortScripts(script, most = MOST) {
  const sources = [''];
  for (const module of script.source.split(/\n(?=__d\()/)) {
    if (sources.at(-1).length > most) sources.push('');
    sources.push(`${sources.pop()}${module}\n`);
  }
  return sources.map((source, at) => ({
    ...script,
    source,
    // Other scripts name the first.
    filename: at ? script.filename.replace(/(?=-\w+\.js$)/, `-${at + 1}`) : script.filename,
  }));
}

module.exports = { inShortScripts };
