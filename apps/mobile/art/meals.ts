// The picture of each kind of dish.
import {
  at,
  bean,
  bowl,
  broccoli,
  carrot,
  chunk,
  cube,
  cucumber,
  filling,
  grain,
  herb,
  kernel,
  leaf,
  lemon,
  noodles,
  pan,
  pea,
  plate,
  rice,
  ring,
  scatter,
  shrimp,
  strewn,
  strip,
  tomato,
} from './food';
import { dot, line, type Point, shape } from './svg';

/**
 * Every put call hands this same value to its piece, while strewn is not given it. It has to stand
 * above mealPictures: that object calls put while the module loads, and a const can't be read
 * before its own line has run.
 */
const one = scatter(5);
/**
 * Draws a single piece at an exact spot, where strewn is given a count and a spread instead. The
 * piece comes in as a function, so it is called here and its drawing is passed on to at. For
 * example, put(lemon, [306, 142], 70, 0.9) sets a lemon at that point, turned by 70 and a tenth
 * smaller; left out, turn and size are 0 and 1.
 */
const put = (piece: (random: typeof one) => string, place: Point, turn = 0, size = 1) =>
  at(place, turn, size, piece(one));

/**
 * chunk gives back a drawing function, not a drawing, so it fits both put and strewn. The pasta
 * puts it down three times, turned by 10, 80 and 200.
 */
const meatball = chunk('#8a4b2d', '#b0704a', '#6a3520');
/**
 * Used by the curry alone. The picture under the key chicken is built from drumstick, so new
 * colours here don't change it.
 */
const chicken = chunk('#e3a04f', '#f6c67f', '#b87429');

/**
 * Takes no place or turn: its coordinates are those of the whole picture, around [256, 240],
 * unlike the pieces below, which are drawn around 0 and moved by at. The order is the paint order:
 * shadow, darker body, a lighter body slightly inside it that leaves a rim, then four pale curves
 * across the top.
 */
const salmon = () =>
  [
    dot('#2b2361', [256, 262], 134, 78, { opacity: 0.16 }),
    shape(
      '#ee7350',
      'M128 232 C150 186 240 168 318 178 C372 186 392 214 384 246 C374 290 296 316 214 308 C150 302 112 270 128 232 Z',
    ),
    shape(
      '#fb9676',
      'M146 232 C166 198 246 184 316 193 C358 199 374 218 368 240 C358 270 290 290 216 284 C162 278 134 258 146 232 Z',
    ),
    line(
      '#ffd0bb',
      6,
      'M186 204 C170 226 176 258 198 280 M232 194 C214 220 218 262 242 284 M280 190 C262 218 266 258 290 278 M326 196 C310 220 314 246 334 262',
    ),
  ].join('');

/**
 * Drawn around 0, then moved and turned as a whole, shadow included. The grey crescent shades the
 * lower edge of the white. The yolk is two discs: the lighter one has radius 25 and sits about 3.6
 * up and to the left, so it stays within the radius of 29 and leaves a darker rim that is widest
 * at the lower right.
 */
const egg = ([x, y]: Point, turn: number) =>
  at(
    [x, y],
    turn,
    1,
    dot('#16122b', [4, 8], 74, 62, { opacity: 0.3 }),
    shape(
      '#ffffff',
      'M-72 -8 C-74 -48 -30 -64 2 -58 C44 -62 78 -34 72 2 C80 38 42 62 6 56 C-34 66 -70 36 -72 -8 Z',
    ),
    shape('#eceaf6', 'M-60 16 C-40 50 20 54 58 26 C44 50 10 54 -8 50 C-34 52 -54 38 -60 16 Z'),
    dot('#f59a1c', [4, -2], 29),
    dot('#ffb93a', [2, -5], 25),
    dot('#ffe29a', [-6, -14], 8, 5),
  );

/**
 * Three outlines nested in one another, with half widths of 66, 54 and 40, go from the dark crust
 * to the pale middle, so they must be painted from the largest to the smallest. A slice is about
 * 48 high and the steak dish sets five of them 44 apart, so each one slightly covers the slice
 * before it.
 */
const steakSlice = (place: Point, turn: number) =>
  at(
    place,
    turn,
    1,
    dot('#2b1220', [5, 7], 66, 24, { opacity: 0.22 }),
    shape('#5a2d22', 'M-66 -4 C-62 -28 56 -30 66 -6 C70 18 50 26 0 25 C-50 25 -69 18 -66 -4 Z'),
    shape('#d3565a', 'M-54 -4 C-50 -18 46 -20 54 -5 C56 10 40 15 0 15 C-40 15 -56 10 -54 -4 Z'),
    shape('#ee8382', 'M-40 -5 C-34 -12 32 -13 40 -5 C40 4 26 7 0 7 C-28 7 -42 3 -40 -5 Z'),
  );

/**
 * The bone is painted before the meat so that its near end is hidden: it starts at x 70, while the
 * meat reaches x 84. There the meat spans y -8 to 16, just enough to cover a bone 20 thick. If the
 * bone is made thicker or the order is changed, its blunt end shows. The two discs at the far end
 * form the knuckle.
 */
const drumstick = (place: Point, turn: number) =>
  at(
    place,
    turn,
    1,
    dot('#2b1220', [0, 12], 84, 48, { opacity: 0.18 }),
    line('#f3e6d3', 20, 'M70 4 L122 10'),
    dot('#fbf2e4', [126, 1], 13),
    dot('#fbf2e4', [124, 20], 13),
    shape(
      '#b9652a',
      'M-84 2 C-86 -46 -30 -62 14 -46 C46 -36 62 -18 84 -8 L84 16 C60 22 44 42 8 50 C-40 60 -82 42 -84 2 Z',
    ),
    shape(
      '#dc8b3f',
      'M-70 -4 C-66 -40 -24 -48 12 -36 C38 -27 50 -12 74 -4 C50 2 34 16 4 24 C-36 34 -70 26 -70 -4 Z',
    ),
    shape('#f2b768', 'M-54 -14 C-46 -34 -14 -38 8 -29 C18 -24 10 -18 -6 -19 C-26 -20 -44 -4 -54 -14 Z'),
  );

/**
 * Painted from back to front: the rear shell, the greens, the red and brown bits, then the front
 * shell, which hides the lower part of the filling. The filling follows the arch, as its height
 * falls away from the middle by 0.3 for each unit of x: a green at 14 lies at about y -18, one at
 * -74 at about y 0. The remainder by 2 is 0 or 1, so the empty colour is there just for the type
 * checker.
 */
const taco = (place: Point, turn: number) =>
  at(
    place,
    turn,
    1,
    dot('#2b1220', [4, 60], 108, 16, { opacity: 0.2 }),
    shape('#e9a92f', 'M-104 46 C-104 -56 104 -56 104 46 Z'),
    [-74, -46, -16, 14, 44, 72]
      .map((x, index) => dot(index % 2 ? '#58a84a' : '#7cc35c', [x, -22 + Math.abs(x) * 0.3], 22, 17))
      .join(''),
    [-60, -30, 0, 30, 60]
      .map((x, index) => dot(['#e24b3f', '#7a4027'][index % 2] ?? '', [x, -16 + Math.abs(x) * 0.3], 13, 11))
      .join(''),
    shape('#ffd056', 'M-102 54 C-100 -34 100 -34 102 54 C102 62 -102 62 -102 54 Z'),
    shape('#ffe08a', 'M-78 40 C-70 -12 20 -26 56 -4 C10 -8 -52 2 -78 40 Z'),
    [-50, -8, 36, 64].map((x, index) => dot('#e5a52c', [x, 30 - (index % 2) * 16], 5, 4)).join(''),
  );

/**
 * The layers run from the top slice to the bottom one, and each slice is a crust with a smaller
 * crumb on it. The green wave is one curve of 26 followed by seven t steps, each mirroring the
 * bend before it, so it alternates down and up from x -106 to 102. The yellow layer is painted
 * after the red one and before the pink one, so it hangs over the red edge and its drooping
 * corners are partly covered.
 */
const sandwichHalf = (place: Point, turn: number) =>
  at(
    place,
    turn,
    1,
    dot('#2b1220', [0, 62], 116, 16, { opacity: 0.2 }),
    shape('#d9964e', 'M-112 -34 Q-116 -62 -88 -62 H88 Q116 -62 112 -34 L108 -14 H-108 Z'),
    shape('#fbe3b8', 'M-102 -32 Q-104 -50 -86 -50 H86 Q104 -50 102 -32 L100 -16 H-100 Z'),
    line('#5cb04e', 14, 'M-106 -8 q13 14 26 0 t26 0 t26 0 t26 0 t26 0 t26 0 t26 0 t26 0'),
    shape('#e4483c', 'M-102 2 H102 V14 H-102 Z'),
    shape('#ffce4a', 'M-106 12 H106 L96 24 L66 20 L50 34 L26 20 H-106 Z'),
    shape('#f0a29a', 'M-104 24 Q-52 32 0 25 T104 26 V36 Q0 44 -104 36 Z'),
    shape('#d9964e', 'M-108 36 H108 L112 48 Q112 68 88 68 H-88 Q-112 68 -112 48 Z'),
    shape('#fbe3b8', 'M-100 38 H100 L100 46 Q100 56 86 56 H-86 Q-100 56 -100 46 Z'),
  );

/**
 * Centred on 0 and without a place of its own, because strewn sets it on the pizza. The dark disc
 * is only 1 wider in radius but shifted by [1, 3], so it shows as a thicker edge at the lower
 * right and hardly at all at the upper left.
 */
const pepperoni = () =>
  dot('#a82a22', [1, 3], 27) +
  dot('#d2443a', [0, 0], 26) +
  dot('#e8695c', [-6, -7], 7, 5) +
  dot('#b23128', [9, 6], 4);

/**
 * A fan of five slices around the middle one. Step -2 gives x -34, y 8 and a turn of -14; step 0
 * stays upright at 0; step 2 mirrors the first. The slices are 17 apart but nearly 30 wide, so
 * each covers part of the one to its left. The inner at shapes the fan and the outer one moves and
 * turns it as a whole.
 */
const avocado = (place: Point, turn: number) =>
  at(
    place,
    turn,
    1,
    ...[-2, -1, 0, 1, 2].map((step) =>
      at(
        [step * 17, Math.abs(step) * 4],
        step * 7,
        1,
        shape('#4e8b3a', 'M-11 44 C-22 4 -12 -42 0 -46 C13 -42 22 4 11 44 Q0 52 -11 44 Z'),
        shape('#d7e88f', 'M-7 40 C-15 4 -9 -34 0 -38 C9 -34 15 4 7 40 Q0 46 -7 40 Z'),
      ),
    ),
  );

/**
 * The shadow has the same size as the white and is shifted by [3, 7], so just a crescent of it
 * shows. The lighter yolk, radius 16, is moved about 4.2 up and left, which keeps it within the
 * radius of 22.
 */
const halfEgg = (place: Point, turn: number) =>
  at(
    place,
    turn,
    1,
    dot('#3a1420', [3, 7], 44, 36, { opacity: 0.22 }),
    dot('#fffdf8', [0, 0], 44, 36),
    dot('#f4941f', [4, 0], 22),
    dot('#ffb648', [1, -3], 16),
  );

/** By the key of the dish's kind. */
export const mealPictures: Record<string, string> = {
  fish: plate(
    1.2,
    [148, 196, 244, 292, 340]
      .map((x, index) =>
        at(
          [x + 14, 346 - (index % 2) * 6],
          78 + index * 5,
          1,
          line('#4f9a3f', 15, 'M-62 0 H44'),
          line('#7cc35c', 5, 'M-56 -3 H40'),
          dot('#3d7f33', [50, 0], 13, 8),
        ),
      )
      .join(''),
    salmon(),
    put(lemon, [352, 168], 20, 1.05),
    put(lemon, [306, 142], 70, 0.9),
    strewn(herb, 7, 70, 11, [240, 236], 0.9),
  ),
  chili: bowl(
    filling('#a3351f'),
    strewn(chunk('#8d2f1b', '#b64a2c', '#6d2213'), 20, 176, 3),
    strewn(bean(), 22, 172, 4),
    strewn(kernel, 20, 170, 5, undefined, 1.2),
    dot('#5f1a10', [262, 246], 72, 58, { opacity: 0.3 }),
    shape(
      '#ffffff',
      'M190 236 C186 196 232 180 262 190 C300 178 332 206 324 240 C332 276 290 294 258 284 C222 296 188 270 190 236 Z',
    ),
    line('#e6e2f0', 7, 'M216 246 C226 214 276 208 288 232 C296 254 262 262 252 246'),
    strewn(ring, 16, 140, 8, undefined, 1.2),
  ),
  curry: bowl(
    filling('#ea8a1f'),
    dot('#f5a53a', [310, 220], 130, 150),
    strewn(chicken, 9, 110, 6, [318, 262], 1.15),
    strewn(pea, 9, 120, 9, [312, 250], 1),
    line('#ffd79a', 8, 'M270 112 C330 100 402 160 396 236 M264 372 C308 388 350 372 376 336'),
    rice([142, 262], 128, 7),
    strewn(leaf('#44a04c'), 4, 52, 21, [286, 214], 0.95),
  ),
  chicken: plate(
    1.22,
    strewn(chunk('#e8b64c', '#ffdb85', '#bf8a24'), 9, 66, 13, [172, 326], 1.05),
    put(broccoli, [318, 346], 20, 1.25),
    put(broccoli, [370, 296], -30, 1.15),
    put(broccoli, [268, 372], 60, 1.05),
    drumstick([214, 196], 14),
    strewn(herb, 6, 62, 17, [212, 192], 0.8),
  ),
  steak: plate(
    1.22,
    [0, 1, 2, 3, 4, 5]
      .map((index) =>
        at(
          [330 + (index % 3) * 14, 168 + index * 34],
          62 + index * 6,
          1,
          line('#3f8f3c', 13, 'M-58 0 C-20 -12 20 -12 58 0'),
          line('#74bf5c', 4, 'M-52 -3 C-18 -14 18 -14 50 -3'),
        ),
      )
      .join(''),
    [0, 1, 2, 3, 4].map((index) => steakSlice([196 + index * 5, 158 + index * 44], -14)).join(''),
    at(
      [214, 218],
      8,
      1,
      shape('#ffe27a', 'M-26 -20 H22 L28 18 H-22 Z'),
      shape('#fff0ad', 'M-24 -20 H22 L23 -10 H-23 Z'),
    ),
    strewn(herb, 5, 40, 23, [220, 236], 0.7),
  ),
  shrimp: plate(
    1.08,
    noodles('#8cc665', '#5f9e42', 13, 150, 31, 13),
    strewn(tomato, 4, 120, 33, undefined, 0.95),
    strewn(shrimp, 8, 118, 36, undefined, 1.25),
    put(lemon, [352, 348], 10, 1.05),
    strewn(herb, 9, 130, 37, undefined, 0.9),
  ),
  eggs: pan(
    egg([186, 196], -12),
    egg([290, 270], 24),
    strewn(tomato, 3, 40, 41, [168, 320], 0.95),
    strewn(leaf('#4aa552'), 4, 44, 43, [306, 156], 0.9),
    strewn(ring, 12, 110, 44, [238, 238], 0.7),
  ),
  pasta: bowl(
    filling('#e0a53a'),
    noodles('#ffd874', '#d99b2c', 26, 200, 51),
    shape(
      '#b92c1d',
      'M150 246 C140 186 206 148 262 158 C330 150 374 204 356 262 C362 320 294 352 240 340 C180 346 146 304 150 246 Z',
    ),
    shape(
      '#dd4a30',
      'M170 242 C164 196 216 168 262 176 C316 170 348 212 336 256 C338 296 284 318 242 310 C196 314 168 284 170 242 Z',
    ),
    put(meatball, [214, 228], 10, 1.5),
    put(meatball, [290, 214], 80, 1.45),
    put(meatball, [256, 288], 200, 1.5),
    strewn(grain('#fff3c9'), 26, 88, 54, [252, 246], 0.7),
    put(leaf('#3d9a47'), [252, 246], -30, 1.1),
    put(leaf('#4fb058'), [276, 254], 40, 0.95),
  ),
  noodles: bowl(
    filling('#b8641f'),
    dot('#d98a35', [252, 252], 170),
    noodles('#ffe3a1', '#cf9a45', 18, 170, 61, 10),
    strewn(strip('#a24a36', '#cf7a5e'), 4, 44, 62, [330, 196], 1.2),
    halfEgg([186, 186], -24),
    halfEgg([246, 152], 16),
    at(
      [348, 300],
      16,
      1,
      shape('#1f3b33', 'M-40 -46 H38 L44 44 H-34 Z'),
      line('#335a4e', 3, 'M-30 -30 H30 M-28 -8 H32 M-28 14 H34'),
    ),
    strewn(leaf('#55a94f'), 4, 40, 64, [176, 320], 1.05),
    strewn(ring, 18, 90, 65, [252, 270], 1.05),
  ),
  bowl: bowl(
    rice([252, 252], 190, 71),
    strewn(chunk('#f08b66', '#ffb498', '#d2663f'), 9, 62, 72, [172, 176], 1.1),
    strewn(cucumber, 6, 56, 73, [340, 172], 1),
    avocado([344, 316], 38),
    strewn(strip('#f28a2b', '#ffb765'), 9, 52, 75, [178, 334], 0.9),
    strewn(pea, 16, 42, 76, [256, 252], 1.05),
    strewn(grain('#3b3350'), 16, 120, 77, undefined, 0.45),
  ),
  stirfry: bowl(
    filling('#7a3d1c'),
    strewn(strip('#7d3f27', '#b16a45'), 16, 160, 81, undefined, 1.35),
    strewn(strip('#d9362c', '#ff7b66'), 10, 156, 82, undefined, 1.15),
    strewn(strip('#f3b229', '#ffdc7a'), 8, 150, 83, undefined, 1.1),
    strewn(broccoli, 9, 146, 84, undefined, 1.25),
    strewn(carrot, 6, 150, 85, undefined, 0.95),
    strewn(grain('#fff6dc'), 34, 165, 86, undefined, 0.5),
  ),
  soup: bowl(
    filling('#e5a032'),
    dot('#f3b84c', [246, 240], 160),
    noodles('#ffe9ad', '#dba44a', 7, 160, 91, 10),
    strewn(carrot, 11, 160, 92, undefined, 1.15),
    strewn(chunk('#f6dcae', '#fff0d2', '#d5ae72'), 8, 150, 93, undefined, 1.2),
    strewn(pea, 14, 165, 94),
    strewn(() => dot('#fff0c0', [0, 0], 10, 8, { opacity: 0.65 }), 14, 165, 95),
    strewn(herb, 16, 160, 96, undefined, 1),
  ),
  tacos: plate(
    1.2,
    taco([252, 150], -6),
    taco([242, 252], 3),
    taco([256, 356], -4),
    at([392, 262], 0, 1, lemonWedge()),
  ),
  salad: bowl(
    filling('#3f8d3c'),
    strewn(leaf('#4da74b', '#38863a'), 26, 178, 101, undefined, 2),
    strewn(leaf('#86cc5e', '#5da33f'), 20, 170, 102, undefined, 1.7),
    strewn(cucumber, 7, 150, 103, undefined, 1.2),
    strewn(tomato, 8, 152, 104, undefined, 1.25),
    strewn(
      () =>
        line('#b0518c', 6, 'M-24 8 C-18 -20 18 -20 24 8') +
        line('#e7b5d5', 2.5, 'M-18 8 C-13 -12 13 -12 18 8'),
      6,
      140,
      105,
      undefined,
      1.1,
    ),
    strewn(cube(), 12, 150, 106, undefined, 1.25),
  ),
  pizza: plate(
    1,
    dot('#2b1220', [252, 264], 200, 200, { opacity: 0.18 }),
    dot('#c97f33', [252, 252], 200),
    dot('#e9aa55', [250, 249], 194),
    dot('#c53a22', [252, 252], 168),
    dot('#ffd369', [252, 252], 162),
    strewn(() => dot('#fff0b8', [0, 0], 30, 24), 18, 140, 111),
    strewn(() => dot('#f2b23e', [0, 0], 12, 9), 14, 150, 112),
    strewn(pepperoni, 10, 132, 113, undefined, 1.1),
    strewn(leaf('#3b9845'), 7, 130, 114, undefined, 1),
    [0, 45, 90, 135]
      .map((turn) => at([252, 252], turn, 1, line('#b8742c', 3, 'M-196 0 H196', { opacity: 0.7 })))
      .join(''),
  ),
  burger: plate(
    1.04,
    strewn(strip('#f0b53c', '#ffdf8a'), 13, 56, 121, [336, 316], 1.3),
    dot('#2b1220', [214, 238], 142, 138, { opacity: 0.2 }),
    Array.from({ length: 16 }, (_, index) =>
      at([208, 220], index * 22.5, 1, dot(index % 2 ? '#5fb04f' : '#86cc62', [0, -122], 32, 22)),
    ).join(''),
    at([208, 220], 20, 1, shape('#ffc533', 'M-104 -104 H104 V104 H-104 Z')),
    dot('#c8722c', [208, 222], 122),
    dot('#e39a48', [206, 217], 117),
    dot('#f2b566', [196, 202], 90, 84),
    dot('#fbd092', [176, 176], 44, 30, { opacity: 0.8 }),
    strewn(() => dot('#c98a45', [1, 2], 8, 4.6) + dot('#fff4da', [0, 0], 8, 4.4), 26, 88, 124, [206, 214]),
  ),
  sandwich: plate(
    1.14,
    sandwichHalf([232, 172], -7),
    sandwichHalf([266, 322], 5),
    strewn(cucumber, 2, 12, 131, [400, 246], 0.8),
  ),
};

/**
 * Must remain a function declaration: mealPictures calls it while the module loads, above this
 * point, which works only because declarations are hoisted. As a const arrow it would throw there.
 * It is drawn around 0, and the tacos place it with at.
 */
function lemonWedge() {
  return (
    shape('#5ca83f', 'M-30 -34 C14 -40 36 -8 30 36 Z') +
    shape('#d6efa0', 'M-24 -27 C10 -32 28 -6 24 27 Z') +
    line('#9ccb5b', 3, 'M0 0 L14 -20 M2 2 L26 4')
  );
}
