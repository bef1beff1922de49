// The word marks of the grocery chains: their names in their colours.
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { MEAL_STORES, type MealStoreId } from '@brovik/shared';
import { openSync } from 'fontkit';

import { STORE_SIZES } from '../src/food/plan/store-sizes';
import { group, shape } from './svg';

const inter = dirname(createRequire(import.meta.url).resolve('@expo-google-fonts/inter/package.json'));
const font = openSync(join(inter, '800ExtraBold/Inter_800ExtraBold.ttf'));

/** The glyphs of a line, `spacing` ems apart, with their baseline at 0. */
function letters(text: string, spacing = 0) {
  const { glyphs, positions } = font.layout(text);
  let x = 0;
  const paths = glyphs.map(({ path }, index) => {
    const placed = path.translate(x, 0).scale(1, -1);
    x += (positions[index]?.xAdvance ?? 0) + spacing * font.unitsPerEm;
    return placed;
  });
  const boxes = paths.map(({ bbox }) => bbox).filter(({ minX }) => Number.isFinite(minX));
  const left = Math.min(...boxes.map(({ minX }) => minX));
  const top = Math.min(...boxes.map(({ minY }) => minY));
  return {
    paths,
    left,
    top,
    width: Math.max(...boxes.map(({ maxX }) => maxX)) - left,
    height: Math.max(...boxes.map(({ maxY }) => maxY)) - top,
  };
}

interface Box {
  x: number;
  y: number;
  w: number;
  h: number;
}

/** A line as large as its box allows, in the middle of it. */
function fitted(text: string, colour: string, { x, y, w, h }: Box): string {
  // A name that is short for its mark is spaced out.
  const tight = letters(text, -0.02);
  const room = (w / h) * tight.height - tight.width;
  const spacing = Math.min(0.09, Math.max(-0.02, room / Math.max(1, text.length - 1) / font.unitsPerEm));
  const { paths, left, top, width, height } = letters(text, spacing);
  const size = Math.min(w / width, h / height);
  const [dx, dy] = [x + (w - width * size) / 2, y + (h - height * size) / 2];
  return paths
    .map((path) => shape(colour, path.translate(-left, -top).scale(size, size).translate(dx, dy).toSVG()))
    .join('');
}

/** Narrow marks are badges, with the name in as many lines as it has words. */
const BADGE_RATIO = 2.75;
const UPRIGHT_RATIO = 0.8;

export function storeMark(id: MealStoreId): string {
  const { name = '', color = '' } = MEAL_STORES.find((store) => store.id === id) ?? {};
  const [w, h] = STORE_SIZES[id];
  if (w / h > BADGE_RATIO) return fitted(name, color, { x: 2, y: 2, w: w - 4, h: h - 4 });
  const badge = shape(
    color,
    `M26 0 H${w - 26} A26 26 0 0 1 ${w} 26 V${h - 26} A26 26 0 0 1 ${w - 26} ${h} H26 A26 26 0 0 1 0 ${h - 26} V26 A26 26 0 0 1 26 0 Z`,
  );
  if (w / h < UPRIGHT_RATIO) {
    // Along the longer side the name stays readable.
    const upwards = fitted(name, '#ffffff', { x: 10, y: 18, w: h - 20, h: w - 36 });
    return badge + group(`translate(0 ${h}) rotate(-90)`, upwards);
  }
  const words = w / h < 2 ? name.replace('ShopRite', 'Shop Rite').split(' ') : [name];
  const [side, gap] = [w * 0.12, 12];
  const line = Math.min((h - 36 - gap * (words.length - 1)) / words.length, 62);
  const above = (h - line * words.length - gap * (words.length - 1)) / 2;
  return [
    badge,
    ...words.map((word, index) =>
      fitted(word, '#ffffff', { x: side, y: above + index * (line + gap), w: w - 2 * side, h: line }),
    ),
  ].join('');
}
