import { createReadStream } from 'node:fs';
import { createRequire } from 'node:module';
import { createInterface } from 'node:readline';
import { DRAWING_TABLE } from './drawing-table';

const ICONS = createRequire(import.meta.url).resolve('@iconify-json/fluent-emoji/icons.json');
const NAME = /^\t\t"([^"]+)": \{$/;
const BODY = /^\t\t\t"body": (".*"),?$/;

const drawingOf = new Map(
  DRAWING_TABLE.trim()
    .split('\n')
    .flatMap((line) => {
      const [drawing = '', kinds = ''] = line.split(' | ');
      return kinds.split(' ').map((kind) => [kind, drawing]);
    }),
);

const svg = (body: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="256" height="256" viewBox="0 0 32 32">${body}</svg>`;

/** The package keeps a hundred megabytes of drawings in one file: to read it whole would hold everybody up. */
async function readDrawings(): Promise<Map<string, string>> {
  const wanted = new Set(drawingOf.values());
  const drawings = new Map<string, string>();
  let name = '';
  for await (const line of createInterface({ input: createReadStream(ICONS) })) {
    if (line.length < 100) name = NAME.exec(line)?.[1] ?? name;
    else if (wanted.has(name) && !drawings.has(name)) {
      const body = BODY.exec(line)?.[1];
      if (body) drawings.set(name, svg(JSON.parse(body)));
    }
    if (drawings.size === wanted.size) break;
  }
  return drawings;
}

let drawings: Promise<Map<string, string>> | undefined;

/**
 * The picture of a kind of food, as SVG; none when there is no such kind. It fills its frame but for a margin, which is
 * given in parts of 32 of the picture.
 */
export async function drawingOfKind(kind: string, margin = 0): Promise<string | undefined> {
  const name = drawingOf.get(kind);
  drawings ??= readDrawings();
  const drawing = name && (await drawings).get(name);
  const side = 32 + 2 * margin;
  return drawing?.replace('viewBox="0 0 32 32"', `viewBox="${-margin} ${-margin} ${side} ${side}"`);
}
