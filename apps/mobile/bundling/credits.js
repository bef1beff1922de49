const { existsSync, readdirSync, readFileSync } = require('node:fs');
const { dirname, join, sep } = require('node:path');

const MODULES = `${sep}node_modules${sep}`;
/** Stands in the app's source where a build puts its credits in. */
const PLACE = /(["'`])@@credits@@\1/g;
/** Drawings that the backend serves to the app. */
const SERVED = '@iconify-json/fluent-emoji';

const MIT = (holder) => `MIT License

Copyright (c) ${holder}

Permission is hereby granted, free of charge, to any person obtaining a copy of this software and associated documentation files (the "Software"), to deal in the Software without restriction, including without limitation the rights to use, copy, modify, merge, publish, distribute, sublicense, and/or sell copies of the Software, and to permit persons to whom the Software is furnished to do so, subject to the following conditions:

The above copyright notice and this permission notice shall be included in all copies or substantial portions of the Software.

THE SOFTWARE IS PROVIDED "AS IS", WITHOUT WARRANTY OF ANY KIND, EXPRESS OR IMPLIED, INCLUDING BUT NOT LIMITED TO THE WARRANTIES OF MERCHANTABILITY, FITNESS FOR A PARTICULAR PURPOSE AND NONINFRINGEMENT. IN NO EVENT SHALL THE AUTHORS OR COPYRIGHT HOLDERS BE LIABLE FOR ANY CLAIM, DAMAGES OR OTHER LIABILITY, WHETHER IN AN ACTION OF CONTRACT, TORT OR OTHERWISE, ARISING FROM, OUT OF OR IN CONNECTION WITH THE SOFTWARE OR THE USE OR OTHER DEALINGS IN THE SOFTWARE.`;

const readJson = (file) => JSON.parse(readFileSync(file, 'utf8'));

/** The folder of the package that a module belongs to; none for the app's own. */
function packageOf(path) {
  const start = path.lastIndexOf(MODULES) + MODULES.length;
  if (start < MODULES.length) return undefined;
  const [first, second] = path.slice(start).split(sep);
  return path.slice(0, start) + (first.startsWith('@') ? join(first, second) : first);
}

/** The licence as the package brings it. A few name it only. */
function creditOf(folder) {
  const { name, license = 'see below', author } = readJson(join(folder, 'package.json'));
  const file = readdirSync(folder).find((entry) => /^(licen[cs]e|copying)/i.test(entry));
  if (!file && license !== 'MIT')
    throw new Error(`${name} comes without the text of its licence (${license}).`);
  const text = file
    ? readFileSync(join(folder, file), 'utf8').trim()
    : MIT(author?.name ?? author ?? `the authors of ${name}`);
  return { name, licence: license, text, isArt: license.startsWith('OFL') };
}

function servedDrawings() {
  const folder = dirname(
    require.resolve(`${SERVED}/package.json`, { paths: [join(__dirname, '../../../backend')] }),
  );
  const { name, author, license } = readJson(join(folder, 'info.json'));
  return { name, licence: license.spdx, text: MIT(author.name), isArt: true };
}

/** What these modules are made of, by name; packages with the same licence text stand together. */
function gatherCredits(paths) {
  const folders = new Set(paths.map(packageOf).filter((folder) => folder && existsSync(folder)));
  const credits = new Map();
  for (const { name, ...credit } of [...[...folders].map(creditOf), servedDrawings()]) {
    const same = credits.get(credit.text) ?? { ...credit, names: [] };
    credits.set(credit.text, same);
    if (!same.names.includes(name)) same.names.push(name);
  }
  for (const { names } of credits.values()) names.sort();
  return [...credits.values()].sort((a, b) => a.names[0].localeCompare(b.names[0]));
}

/** Writes into the bundle whose work it holds: only now is that known. */
function withCredits(serialize) {
  return (entry, preModules, graph, options) => {
    for (const { output } of graph.dependencies.values()) {
      for (const { data } of output) {
        if (!data.code?.includes('@@credits@@')) continue;
        const paths = [...preModules.map(({ path }) => path), ...graph.dependencies.keys()];
        const text = JSON.stringify(JSON.stringify(gatherCredits(paths)));
        data.code = data.code.replace(PLACE, () => text);
      }
    }
    return serialize(entry, preModules, graph, options);
  };
}

module.exports = { gatherCredits, withCredits };
