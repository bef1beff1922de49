import type { App } from './app';
import { Refusal } from './refusal';

/** Several times what any record needs. */
const DEEPEST = 100;

/** The full app marks every request as JSON, also those without a body. */
export function acceptJson(app: App) {
  const parseJson = app.getDefaultJsonParser('error', 'error');
  app.addContentTypeParser('application/json', { parseAs: 'string' }, (request, body, done) => {
    const json = body as string;
    if (json.length === 0) done(null, {});
    else if (isDeep(json)) done(new Refusal(400, "That couldn't be read. Try again."));
    else parseJson(request, json, done);
  });
}

/** Parsing takes seconds for some megabytes of brackets, and nobody else is answered meanwhile. */
function isDeep(json: string): boolean {
  let depth = 0;
  for (let at = 0; at < json.length; at++) {
    const character = json[at];
    if (character === '"') at = endOfText(json, at);
    else if (character === '[' || character === '{') depth++;
    else if (character === ']' || character === '}') depth--;
    if (depth > DEEPEST) return true;
  }
  return false;
}

/** Where the text that begins here has its closing quote. */
function endOfText(json: string, start: number): number {
  for (let end = json.indexOf('"', start + 1); end !== -1; end = json.indexOf('"', end + 1)) {
    let escapes = 0;
    while (json[end - 1 - escapes] === '\\') escapes++;
    if (escapes % 2 === 0) return end;
  }
  return json.length;
}
