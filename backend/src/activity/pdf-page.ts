import { createRequire } from 'node:module';
import PDFDocument from 'pdfkit';

const fontFile = createRequire(import.meta.url).resolve;
const FONTS = {
  regular: fontFile('@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf'),
  bold: fontFile('@expo-google-fonts/inter/600SemiBold/Inter_600SemiBold.ttf'),
};

export const COLORS = { ink: '#1C1C1E', quiet: '#6C6C70', line: '#E3E3E8', accent: '#5D4FEA' };

export type Doc = PDFKit.PDFDocument;
export const MARGIN = 48;

/** Everything that the font has no letters for. */
const UNKNOWN_LETTERS = /[^\p{Script=Latin}\p{Script=Greek}\p{Script=Cyrillic}\u0020-\u00ff\u2010-\u2026]/gu;

/** Text from outside, as far as it can be printed. The letters of macOS may have their accents apart. */
export const printable = (text: string, otherwise: string) =>
  text.normalize().replace(/\s+/g, ' ').replace(UNKNOWN_LETTERS, '').trim() || otherwise;

export async function printPdf(title: string, draw: (doc: Doc) => void): Promise<Buffer> {
  const doc = new PDFDocument({
    size: 'LETTER',
    margin: MARGIN,
    bufferPages: true,
    info: { Title: title, Author: 'Brovik' },
  });
  const printed = new Promise<Buffer>((resolve, reject) => {
    const chunks: Buffer[] = [];
    doc.on('data', (chunk: Buffer) => chunks.push(chunk));
    doc.on('end', () => resolve(Buffer.concat(chunks)));
    doc.on('error', reject);
  });
  for (const [font, file] of Object.entries(FONTS)) doc.registerFont(font, file);
  draw(doc);
  doc.end();
  return printed;
}

interface Line {
  x?: number;
  y: number;
  width?: number;
  size?: number;
  bold?: boolean;
  color?: string;
  align?: 'left' | 'center' | 'right';
  /** Long text goes on in further lines instead of ending in "…". */
  wrap?: boolean;
}

export const contentWidth = (doc: Doc) => doc.page.width - 2 * MARGIN;

/** Writes text with its top at `y` and answers where it ends. */
export function write(doc: Doc, text: string, line: Line): number {
  const { x = MARGIN, y, width = contentWidth(doc), size = 10, align = 'left' } = line;
  doc
    .font(line.bold ? 'bold' : 'regular')
    .fontSize(size)
    .fillColor(line.color ?? COLORS.ink);
  const height = line.wrap ? doc.heightOfString(text, { width }) : doc.currentLineHeight();
  doc.text(text, x, y, { width, height, align, ellipsis: !line.wrap, lineBreak: true });
  return y + height;
}

export const rule = (doc: Doc, y: number, x = MARGIN, width = contentWidth(doc)) =>
  doc
    .moveTo(x, y)
    .lineTo(x + width, y)
    .lineWidth(0.5)
    .stroke(COLORS.line);
