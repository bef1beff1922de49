/** It comes with pdfkit, which the backend writes reports with. */
declare module 'fontkit' {
  interface Path {
    bbox: { minX: number; minY: number; maxX: number; maxY: number };
    scale(x: number, y: number): Path;
    translate(x: number, y: number): Path;
    toSVG(): string;
  }
  export function openSync(file: string): {
    unitsPerEm: number;
    layout(text: string): { glyphs: { path: Path }[]; positions: { xAdvance: number }[] };
  };
}
