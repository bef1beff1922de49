// What the meals are drawn from: crockery, and foods as they lie on it, seen from above.
import { dot, group, line, type Point, shape } from './svg';

/** The same scatter in every run. */
export function scatter(seed: number) {
  // The seed must be a whole number from 1 to 2147483646. From 0 the state would stay 0 and each
  // draw would give the same value.
  let state = seed;
  return (from = 0, to = 1) => {
    // The product stays far below 2 ** 53, so the arithmetic is exact and the row of numbers is
    // the same on any machine.
    state = (state * 16807) % 2147483647;
    // The state runs from 1 to 2147483646, so this maps it onto from to to, both ends included.
    return from + ((to - from) * (state - 1)) / 2147483646;
  };
}
type Random = ReturnType<typeof scatter>;

/**
 * SVG applies the last transform first: shapes drawn around (0, 0) are scaled, then turned, then
 * moved to the point.
 */
export const at = ([x, y]: Point, turn: number, size: number, ...shapes: string[]) =>
  group(
    `translate(${x.toFixed(1)} ${y.toFixed(1)}) rotate(${turn.toFixed(0)}) scale(${size.toFixed(2)})`,
    ...shapes,
  );

/**
 * The centre of a dish on both axes.
 */
const MIDDLE = 252;
const inside = (random: Random, radius: number, [x, y]: Point = [MIDDLE, MIDDLE]): Point => {
  const angle = random(0, 2 * Math.PI);
  // The square root spreads points evenly by area. A draw of 0.25 gives half the radius, and the
  // circle within that holds a quarter of the area; without the root, points would crowd the
  // middle.
  const far = radius * Math.sqrt(random());
  return [x + far * Math.cos(angle), y + far * Math.sin(angle)];
};

/**
 * Draws one piece around (0, 0) and leaves its place, turn and size to the caller. It may draw
 * from random to vary itself.
 */
type Piece = (random: Random) => string;

/** So many pieces of a food over a round area, apart from each other as far as they can be. */
export function strewn(piece: Piece, count: number, radius: number, seed: number, centre?: Point, size = 1) {
  // One generator serves the places, turns, sizes and the pieces themselves, so a seed fixes the
  // whole picture. One more draw anywhere changes everything after it.
  const random = scatter(seed);
  const places: Point[] = [];
  for (let placed = 0; placed < count; placed++) {
    // Twelve candidates per piece, of which the one farthest from its nearest neighbour wins.
    const tries = Array.from({ length: 12 }, () => inside(random, radius, centre));
    // The 1e6 stands in for infinity while no piece is placed; all candidates then tie and the
    // first is kept.
    const room = ([x, y]: Point) => Math.min(1e6, ...places.map(([a, b]) => Math.hypot(a - x, b - y)));
    places.push(tries.reduce((best, one) => (room(one) > room(best) ? one : best)));
  }
  // Later pieces lie over earlier ones, each at a turn of its own and up to 12 percent smaller or
  // larger.
  return places.map((place) => at(place, random(0, 360), size * random(0.88, 1.12), piece(random))).join('');
}

/** Light falls from the upper left on everything. */
const gradient = (id: string, from: string, to: string) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2=".7" y2="1"><stop offset="0" stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`;

/**
 * Lies 14 below the dish and reaches 16 past its edge. Its fill is defined in DEFS, so it needs
 * DEFS in the same picture.
 */
const shadow = (radius: number) => dot('url(#shade)', [MIDDLE, MIDDLE + 14], radius + 16);

/**
 * The fills and the clip are found by id across the whole picture, so a picture should hold one
 * dish. The clip's radius of 186 keeps a bowl's food off the outer 10 units of the well.
 */
const DEFS = `<defs>${gradient('rim', '#ffffff', '#e4e1f1')}${gradient('well', '#e6e3f1', '#fbfaff')}${gradient('glass', '#4d4668', '#2e2844')}${gradient('pan', '#3b3654', '#4b4566')}<radialGradient id="shade"><stop offset=".8" stop-color="#2b2361" stop-opacity=".26"/><stop offset="1" stop-color="#2b2361" stop-opacity="0"/></radialGradient><radialGradient id="depth"><stop offset=".78" stop-color="#2b1230" stop-opacity="0"/><stop offset="1" stop-color="#2b1230" stop-opacity=".3"/></radialGradient><clipPath id="full"><circle cx="${MIDDLE}" cy="${MIDDLE}" r="186"/></clipPath></defs>`;

/** A bowl filled to its rim. */
export const bowl = (...food: string[]) =>
  [
    DEFS,
    shadow(226),
    dot('url(#rim)', [MIDDLE, MIDDLE], 222),
    dot('url(#well)', [MIDDLE, MIDDLE], 196),
    `<g clip-path="url(#full)">${food.join('')}${dot('url(#depth)', [MIDDLE, MIDDLE], 188)}</g>`,
  ].join('');

/** `size`: how much of the plate the food takes. */
export const plate = (size: number, ...food: string[]) =>
  [
    DEFS,
    shadow(230),
    dot('url(#rim)', [MIDDLE, MIDDLE], 226),
    dot('url(#well)', [MIDDLE, MIDDLE], 170),
    dot('#ffffff', [MIDDLE, MIDDLE], 164, 164, { opacity: 0.55 }),
    at([MIDDLE, MIDDLE], 0, size, group(`translate(${-MIDDLE} ${-MIDDLE})`, ...food)),
  ].join('');

/**
 * The handle is drawn pointing right and turned 45 degrees to the lower right; the pan itself sits
 * 14 up and left of the middle. Unlike a bowl, it does not clip its food.
 */
export const pan = (...food: string[]) =>
  [
    DEFS,
    shadow(214),
    at([MIDDLE, MIDDLE], 45, 1, shape('url(#glass)', 'M180 -26 h92 a26 26 0 0 1 0 52 h-92 z')),
    dot('url(#glass)', [MIDDLE - 14, MIDDLE - 14], 206),
    dot('url(#pan)', [MIDDLE - 14, MIDDLE - 14], 184),
    ...food,
  ].join('');

/**
 * At 190 it reaches past the bowl's clip of 186, so none of the well shows around it.
 */
export const filling = (colour: string) => dot(colour, [MIDDLE, MIDDLE], 190);

/** A soft shadow under a piece that lies on others. */
const under = (rx: number, ry = rx) => dot('#3a1420', [3, 6], rx, ry, { opacity: 0.2 });

/**
 * Takes colours and returns a piece, so it has to be called even for the defaults: leaf(). herb
 * and the others without colours are pieces already.
 */
export const leaf =
  (colour = '#3fa34d', vein = '#2c7d3a'): Piece =>
  () =>
    under(26, 13) +
    shape(colour, 'M-30 0 C-16 -20 14 -20 30 0 C14 18 -16 18 -30 0 Z') +
    line(vein, 2.5, 'M-24 0 H22 M-8 0 l8 -9 M-8 0 l8 9 M6 0 l7 -7 M6 0 l7 7');

export const herb: Piece = () =>
  dot('#4caf50', [-7, 0], 8, 6) + dot('#3d9442', [6, -5], 8, 6) + dot('#5bbd5f', [5, 7], 7, 5.5);

export const ring: Piece = () =>
  dot('#7cc46a', [0, 0], 9, 8) + dot('#d8f0b8', [0, 0], 5, 4.5) + dot('#7cc46a', [1, 1], 2.5);

export const bean =
  (colour = '#7c2f2b', light = '#a85148'): Piece =>
  () =>
    under(17, 11) +
    shape(colour, 'M-18 -2 C-18 -16 18 -16 18 -2 C18 12 6 14 2 8 C-2 4 -8 14 -14 9 C-17 7 -18 3 -18 -2 Z') +
    line(light, 3, 'M-9 -7 C-3 -10 4 -10 9 -7');

export const kernel: Piece = () => dot('#f5b921', [0, 0], 8, 6.5) + dot('#ffd95e', [-2, -2], 4, 2.6);
export const pea: Piece = () => dot('#5c9e31', [0, 0], 10) + dot('#93cf5a', [-3, -3], 4.5);

/**
 * The darker ellipse peeks out below and sets white grains apart. rice lays 1.1 of them per unit
 * of radius, so 110 for a radius of 100.
 */
export const grain =
  (colour = '#fffdf6'): Piece =>
  () =>
    dot('#d9d0bd', [1, 1.6], 10, 3.8) + dot(colour, [0, 0], 10, 3.6);

/** A mound of rice. */
export const rice = (centre: Point, radius: number, seed: number, colour = '#fffdf6') =>
  dot('#efe8d8', centre, radius) +
  strewn(grain(colour), Math.round(radius * 1.1), radius * 0.96, seed, centre, 1.1);

export const carrot: Piece = () =>
  under(19) + dot('#f07f23', [0, 0], 19) + dot('#ff9d45', [-1, -1], 14) + dot('#f7b267', [-1, -1], 5);

/**
 * One seed is drawn above the centre and repeated at five turns of 72 degrees; tomato and lemon
 * repeat theirs in the same way.
 */
export const cucumber: Piece = () =>
  under(27) +
  dot('#3c8f45', [0, 0], 27) +
  dot('#dff2c4', [0, 0], 23) +
  [0, 72, 144, 216, 288].map((turn) => at([0, 0], turn, 1, dot('#b9dd92', [0, -10], 3.4, 6))).join('');

export const tomato: Piece = () =>
  under(24) +
  dot('#d8322c', [0, 0], 24) +
  dot('#f0554b', [0, 0], 19) +
  [0, 120, 240].map((turn) => at([0, 0], turn, 1, dot('#ffb199', [0, -9], 5, 6.5))).join('');

export const lemon: Piece = () =>
  under(36) +
  dot('#f7c52b', [0, 0], 36) +
  dot('#fff3b8', [0, 0], 31) +
  [0, 60, 120, 180, 240, 300]
    .map((turn) =>
      at([0, 0], turn, 1, shape('#ffdd4a', 'M0 -4 C-9 -12 -11 -22 -8 -27 Q0 -30 8 -27 C11 -22 9 -12 0 -4 Z')),
    )
    .join('');

/**
 * Takes five draws for the sizes of its florets, so in strewn each piece looks different.
 */
export const broccoli: Piece = (random) =>
  under(34, 30) +
  shape('#a9cf7a', 'M-9 6 L-7 36 Q0 40 8 36 L10 6 Z') +
  [
    [-20, 4],
    [18, 6],
    [-10, -14],
    [13, -13],
    [0, 2],
  ]
    .map(([x = 0, y = 0], index) =>
      dot(
        ['#2f7f3a', '#2a7334', '#3f9a49', '#388e42', '#4aa753'][index] ?? '#388e42',
        [x, y],
        random(16, 19),
      ),
    )
    .join('') +
  [
    [-14, -18],
    [10, -20],
    [-2, -4],
    [20, 0],
  ]
    .map(([x = 0, y = 0]) => dot('#6cc26f', [x, y], 4.5))
    .join('');

export const strip =
  (colour: string, light: string): Piece =>
  () =>
    under(34, 9) +
    line(colour, 17, 'M-30 4 C-14 -9 12 -9 30 3') +
    line(light, 4, 'M-28 0 C-13 -12 10 -12 27 -1');

/**
 * The middle colour is the body, light a patch at the upper left and dark a line along the lower
 * edge, to match the light on the dishes.
 */
export const chunk =
  (colour: string, light: string, dark: string): Piece =>
  () =>
    under(25, 20) +
    shape(
      colour,
      'M-24 -6 C-22 -20 -4 -22 8 -19 C24 -16 27 -4 24 8 C20 20 2 21 -10 18 C-23 15 -26 6 -24 -6 Z',
    ) +
    shape(light, 'M-17 -7 C-14 -15 -2 -16 7 -13 C13 -11 11 -6 3 -6 C-6 -6 -14 0 -17 -7 Z') +
    line(dark, 3, 'M-8 11 C0 13 10 12 16 6');

/**
 * The side is painted first and sits lower and to the right, so the strip left showing reads as
 * thickness.
 */
export const cube =
  (colour = '#fffaf0', side = '#e9dfcb'): Piece =>
  () =>
    under(15, 14) +
    shape(side, 'M-13 -8 L9 -13 L15 8 L-7 14 Z') +
    shape(colour, 'M-14 -11 L8 -15 L13 4 L-9 9 Z');

/**
 * Its shadow is the body's own curve moved by (3, 6), because the ellipse from under would fill
 * the hollow of the curl.
 */
export const shrimp: Piece = () =>
  line('#3a1420', 26, 'M25 26 C1 42 -29 26 -25 -2 C-23 -18 -5 -26 11 -21', { opacity: 0.18 }) +
  line('#f08a5d', 26, 'M22 20 C-2 36 -32 20 -28 -8 C-26 -24 -8 -32 8 -27') +
  line('#ffc2a1', 8, 'M15 12 C-2 22 -18 12 -16 -7 C-15 -15 -6 -19 4 -17') +
  line('#d9633a', 3, 'M-35 2 l14 -3 M-31 17 l12 -8 M-17 29 l6 -13 M0 32 l1 -14 M-30 -14 l13 4') +
  shape('#e2633c', 'M8 -33 L34 -42 L26 -26 L36 -14 L10 -20 Z');

/** Noodles, in loops over each other. */
export function noodles(
  colour: string,
  shade: string,
  count: number,
  radius: number,
  seed: number,
  width = 11,
) {
  const random = scatter(seed);
  return Array.from({ length: count }, () => {
    // Centres keep to the inner 42 percent of the radius, so the loops cross and pile up in the
    // middle.
    const centre = inside(random, radius * 0.42);
    const [rx, ry] = [random(0.3, 0.6) * radius, random(0.24, 0.5) * radius];
    // An arc of about 208 degrees, a little over half an ellipse, so the noodle stays open with
    // two loose ends.
    const loop = `M${-rx} 0 A${rx} ${ry} 0 1 1 ${rx * 0.9} ${ry * 0.4}`;
    // The shade is 3 wider and painted just before its own noodle, so a rim of 1.5 on each side
    // parts it from those it crosses.
    return at(centre, random(0, 360), 1, line(shade, width + 3, loop), line(colour, width, loop));
  }).join('');
}
