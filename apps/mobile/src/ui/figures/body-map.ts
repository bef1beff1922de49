/*
 * Builds the vector paths of a human figure for two bodies seen from front and back, with one
 * closed region per muscle. Half outlines go through `both`, which appends the mirrored half to
 * the same path string, so a region covers both sides of the body. The `front` and `back` lists
 * pair those paths with muscle keys, and `male` and `female` turn each pair into a Region with its
 * horizontal scale. BODY_MAP then joins regions, silhouette and cuts into four ready views. All of
 * it is computed once, when the module loads, and nothing changes it afterwards.
 */
import type { GymMuscle } from '@brovik/shared';

// Everything is drawn once, on the left-hand side of the picture, in a space 200 wide and 400 tall.
// `both` adds the mirror image about the body's midline, x = 100.

export type Region = {
  key: GymMuscle;
  /**
   * Path data holding the left and the right side together, so one muscle is one element and can't
   * be coloured on one side only.
   */
  d: string;
  /** Horizontal scale about the midline. */
  sx: number;
};

/**
 * One body from one side. Only the muscles carry a scale: each body has a silhouette of its own,
 * and the cuts are the same strings for both bodies.
 */
export type BodyView = {
  /** Head, torso, arms and legs, drawn first. */
  silhouette: string[];
  /** In drawing order: where two touch, the later one lies on top. */
  muscles: Region[];
  /** Open lines inside the regions, drawn last. */
  cuts: string;
};

/** A shape on the left, then its mirror image. */
function both(left: string): string {
  // Flipped before each use, so the first number of a path counts as an x, the second as a y, and
  // so on in turn.
  let isX = false;
  // Works only for absolute commands that take x,y pairs, such as M, L and C. An H, V or A would
  // upset the alternation, a relative command would be shifted by 200, and a minus sign isn't
  // matched as part of its number. 'M98 87.4' becomes 'M102.0 87.4'.
  const mirror = left.replace(/[\d.]+/g, (number) => {
    isX = !isX;
    // One decimal place cuts off floating-point noise. A drawing with two decimals would be
    // rounded on its mirrored half alone, and the sides would no longer match exactly.
    return (isX ? 200 - Number(number) : Number(number)).toFixed(1);
  });
  // The mirror begins with its own M, so the two halves are separate subpaths of one string.
  return `${left} ${mirror}`;
}

/**
 * Joins several open strokes into a single path string, each followed by its mirror image.
 */
const lines = (...left: string[]) => left.map(both).join(' ');

/**
 * Shared by both bodies. The half outline starts and ends on the midline and stays open; filling
 * closes it along x = 100, where it meets its mirror image without a gap.
 */
const head = both(
  'M100 6 C89.5 6 82.6 13.5 82.4 25 C80.4 25 80 28.5 80.7 31.5 C81.3 34.6 82.2 36.4 84 36.4 C84.8 41.4 86.4 45.4 88.6 48.6 L88.6 52 L100 52',
);

/**
 * Head, torso, arm and leg overlap on purpose of shape: the torso starts at y = 50 while the neck
 * reaches 52, and the legs start at 206 while the torso reaches 216. Moving one edge without the
 * other can open a gap between them.
 */
const maleSilhouette = [
  head,
  both(
    'M100 50 L88.6 50 C89.4 60 88 67 80 71.5 C70 76.5 56 77.5 47 82 C39 88 38 100 42 110 C48 112 52 117 54 126 C57 142 63 156 65 170 C66 180 61 190 58.5 202 C56.4 207 54.6 212 53.4 216 L100 216',
  ),
  both(
    'M56 80.5 C42 79 31 84 28.6 96 C26.6 108 27.6 118 26.4 130 C25 146 24.8 158 22.4 170 C19.6 186 19.6 204 19.6 219 C17 224 14.4 229 14.6 234 C15.4 240 19 243.6 23 244 C26.6 244 28.4 241 29 237 C30.4 239.4 33.4 238.6 33.6 235.4 C34 230 33.6 224.6 33.4 220 C39 204 45.6 190 46 174 C47.6 162 51 148 51 134 C52 124 55.4 112 56 100',
  ),
  both(
    'M100 206 L57.6 206 C52 216 48.4 234 49.6 254 C51 274 55.4 288 57 302 C57.6 310 52.6 320 52.4 334 C52.8 352 61 364 63.4 376 C63.6 381 58.6 385 58.4 389 C58.8 391.6 64 392 70 392 C76 392 80.6 391.4 81 388 C81.4 384 78.4 380 78.6 374 C79.6 362 84.6 350 85 334 C85.4 322 83.6 312 85 302 C89 286 96 262 98.4 226 L100 222',
  ),
];

/**
 * The same four parts with arms closer to the body, a narrower waist and wider hips. The torso
 * reaches y = 218 and the legs start at 208, which keeps the overlap of 10.
 */
const femaleSilhouette = [
  head,
  both(
    'M100 50 L88.6 50 C90.2 60 90 68 83 72.5 C75 77 64 78.5 56.5 82.5 C49 87 46.4 98 49 109 C54 112 57.4 117 59 126 C61 140 66.6 152 68 165 C68.8 178 60 188 55.4 202 C53.8 207 53 212 53 218 L100 218',
  ),
  both(
    'M60 81 C48 79.6 39 85 36.8 96 C35 108 35.8 118 34.8 130 C33.6 146 33.4 158 31.4 170 C29.4 186 30.4 204 30.8 219 C28.4 224 26.2 229 26.4 233 C27 238.6 30 241.8 33.4 242 C36.6 242 38 239 38.6 235.4 C40 237.6 42.6 236.8 42.6 234 C42.8 229 42 224.6 41.6 220 C46 204 52 190 52.4 174 C53.8 162 56.4 148 56.6 134 C57.4 124 59.8 112 60 100',
  ),
  both(
    'M100 208 L54.4 208 C49.4 220 47.8 238 49 254 C50.4 274 54.4 288 56.4 302 C57 310 51.4 320 51.2 334 C51.6 352 61 364 63.6 376 C63.8 381 59.4 385 59.2 389 C59.6 391.6 64.4 392 70 392 C75.6 392 80 391.4 80.4 388 C80.8 384 78 380 78.2 374 C79.2 362 85 350 85.6 334 C86 322 84.4 312 86 302 C90 286 97 262 98.8 226 L100 222',
  ),
];

/**
 * Used in both views, as `delts` in front and as `rear_delts` behind, so a change here shows on
 * both sides of the body.
 */
const delt = both(
  'M56 84.2 C45.6 81.4 35.4 85.4 31.8 95.4 C30 102 30.2 108 31.2 112.6 C32 116 34.6 116.4 37.4 114.8 C43.4 111.6 48.6 107.6 52 101.6 C54.8 96.6 57 91.4 57.6 86.4 C57.8 85 57.2 84.6 56 84.2 Z',
);
/**
 * Drawn as `biceps` in front and as `triceps` behind.
 */
const upperArm = both(
  'M44.6 116.6 C39.4 116.6 33.8 119.4 31 124 C28.6 133 28.6 146 30.4 154.6 C31.8 161 35.4 164 38.8 163.2 C44.2 159.4 47.6 146 47.9 134 C48 128.6 47.9 123.6 47.6 119.6 C47.4 117.4 46.4 116.6 44.6 116.6 Z',
);
const forearm = both(
  'M30.6 168.4 C37 168 43 171 43.6 178 C44 190 38.4 205 32.4 218.4 C31 221.6 25.6 222.2 23.8 219.2 C22 206 22.2 188 25.6 176 C26.8 172 28.6 169 30.6 168.4 Z',
);

/**
 * Stops at x = 98, so 4 units stay free between the two halves, from 98 to 102.
 */
const maleChest = both(
  'M98 87.4 C88 84 74 84.2 65 88.4 C57.4 92.4 52.8 102 52.6 112 C54.4 126 64 136 76 138.6 C86 140 94.4 137 98 130 Z',
);
/**
 * Takes the place of `maleChest` in `female` and is narrowed there as well: its outer edge at x =
 * 58.6 lies 41.4 from the midline and ends up at about 63.6.
 */
const femaleChest = both(
  'M98 91.6 C89 88.2 76 88.6 68 93.2 C61.4 97.6 58.2 106 58.6 116 C59.6 128.6 66.4 137.4 77.6 138 C88 138.4 96.6 131.6 98 121 Z',
);

/**
 * The order is the drawing order, so moving an entry changes which region covers its neighbour.
 * The abs start and end on x = 100 and therefore meet their mirror image as one shape, unlike the
 * chest.
 */
const front: [GymMuscle, string][] = [
  ['chest', maleChest],
  [
    'traps',
    both(
      'M91.4 62.4 C90.4 70 84 75.4 75 78.4 C68 80.6 60 81.2 54.4 83.6 C62 84 76 83.4 84 81.6 C89 80.4 91.8 77.4 91.8 72 Z',
    ),
  ],
  ['delts', delt],
  ['biceps', upperArm],
  ['forearms', forearm],
  [
    'abs',
    both('M100 131 C95.4 136.4 90 139.8 83.4 141 C82.2 152 82.4 164 84.2 174 C86.4 184 92.4 191.4 100 194 Z'),
  ],
  [
    'obliques',
    both(
      'M78.4 142 C75.4 141.4 73 140.4 71.2 139.4 C69.4 138.6 68.6 139.4 68.6 141.4 C68.6 150 69.6 158.6 70.6 166 C71.2 172.6 70.4 178.6 69.4 184.4 C69 187.8 70.2 189.2 73 188.2 C77.4 186.2 80.6 182.8 82.6 179.2 C83.4 177.6 83.4 176.6 83 174.6 C81.2 164.6 80.2 154.4 80.4 144.6 C80.4 143 79.8 142.2 78.4 142 Z',
    ),
  ],
  [
    'quads',
    both(
      'M59 217 C53.8 229 51.8 247 53.8 266 C56 282 60.4 296 66.4 300.8 C72.4 302.6 79.6 300 82.6 294 C87.6 280 90.4 262 88.6 246 C86.8 234 81 223 73.4 217 C70.6 214.8 66.8 214.2 63.4 214.2 C61 214.2 60 215 59 217 Z',
    ),
  ],
  [
    'adductors',
    both(
      'M87.4 217.6 C91.4 216.4 95.4 216.8 97.8 218.4 C98.8 219 99 220 98.9 221.6 C98.4 235 96.6 248.6 93.4 261 C92.6 263.4 91.8 263 91.8 260.6 C92 250 91.4 241 89.8 233.4 C88.8 228.6 87.8 223.8 86.8 220 C86.4 218.6 86.4 218 87.4 217.6 Z',
    ),
  ],
  [
    'calves',
    both(
      'M62.8 313 C57 322 54.6 338 57.2 351.6 C59 359.6 62.8 365.6 67 368.8 C68.6 370 70.2 369.8 71.6 368.2 C75.6 363 78.6 353.6 79.6 342 C80 330.8 79.2 321.4 76.8 314.4 C76.2 312.6 75.2 312.6 73.8 313.4 C70.8 315.2 67.8 314.8 65.2 313 C64 312.2 63.4 312.2 62.8 313 Z',
    ),
  ],
];

/**
 * Here too the order decides what lies on top: the lats come after the traps and cover them where
 * they meet. Traps, forearms and calves occur in both views under the same key, the traps and
 * calves with a different outline.
 */
const back: [GymMuscle, string][] = [
  [
    'traps',
    both(
      'M100 60.4 L93.4 61.6 C92.2 71 83 76.6 70 79.4 C65.4 80.4 61.4 81.4 60.2 83.4 C59.4 85.4 59.6 87.4 60.4 88.6 C69 90.4 76.6 95.4 82.6 102.6 C90 112 96 122 100 131.6 Z',
    ),
  ],
  ['rear_delts', delt],
  [
    'lats',
    both(
      'M57 106 C65 103.6 76 106 82.6 112.4 C88 121 90.8 135 91 149 C90.6 161 87.6 171 82.4 179 C80.4 181.8 77.6 181.8 75.6 179.4 C69 170.4 62.4 156 58.6 142 C54.8 130 51.6 115 57 106 Z',
    ),
  ],
  ['lower_back', both('M100 137 C97 140 93.8 146 92.8 154 C92 168 94.4 184 100 195.6 Z')],
  ['triceps', upperArm],
  ['forearms', forearm],
  [
    'glutes',
    both(
      'M97.8 203 C91 194.6 77 192.2 67 196.2 C59 200 54.2 212 52.4 226 C52 239 62 245.8 74 245.6 C86 245 95.6 239.6 97.8 230 Z',
    ),
  ],
  [
    'hamstrings',
    both(
      'M55.4 248.6 C64 251.6 78 251.4 87 248.4 C88.6 248 89.4 248.8 89.8 250.4 C92 264 89.6 284 85.2 301 C84.4 304 82.6 304 81 301.8 C77.6 297.6 72 297.4 68.6 300.8 C67 302.6 66 304 64.8 305 C63.4 306 62.4 305.4 61.6 303.4 C56 288 52.2 268 53.4 250.4 C53.6 248.8 54.2 248.2 55.4 248.6 Z',
    ),
  ],
  [
    'calves',
    both(
      'M63.4 311.6 C56.4 320 53.4 334 55.8 347 C58 357 62.4 365 67 370 C68.4 371.6 69.8 371.6 71.2 370.2 C77 364.6 81.8 353 83.2 340 C83.8 328.6 81 318.6 76.8 311.6 C76 310.4 75 310.6 74 311.4 C70.8 313.6 68.4 313.6 65.8 311.8 C64.8 311 64.2 310.8 63.4 311.6 Z',
    ),
  ],
];

/**
 * Strokes that end at x = 100 continue in their mirror image: 'M84 150 L100 150' becomes one line
 * from 84 to 116. A stroke along the midline is its own mirror image and is simply drawn twice in
 * the same place.
 */
const frontCuts = lines(
  'M84 150 L100 150',
  'M84 170 L100 170',
  'M100 128 L100 192',
  'M66 222 C62 246 64 272 70 294',
  'M78 226 C82 248 80 274 74 294',
);
const backCuts = lines(
  'M100 62 L100 130',
  'M100 138 L100 194',
  'M72 252 C74 268 74 284 72 300',
  'M69 314 C70 332 70 350 69 368',
);

/**
 * Muscles that `female` narrows to 0.88. A point at x = 60 is 40 from the midline and moves to
 * 64.8.
 */
const upper = new Set<GymMuscle>([
  'chest',
  'traps',
  'delts',
  'rear_delts',
  'biceps',
  'triceps',
  'forearms',
  'lats',
]);
/**
 * Muscles that keep their width. A key in neither set counts as below the waist and is widened to
 * 1.06, which takes x = 60 to 57.6, so a new muscle of the trunk or arms has to be entered in one
 * of the sets.
 */
const middle = new Set<GymMuscle>(['abs', 'obliques', 'lower_back']);

/**
 * The regions are drawn to the male silhouette, so they keep their width.
 */
const male = (regions: [GymMuscle, string][]): Region[] => regions.map(([key, d]) => ({ key, d, sx: 1 }));

/** The male regions, narrower above the waist and wider below it. */
const female = (regions: [GymMuscle, string][]): Region[] =>
  regions.map(([key, d]) => ({
    key,
    d: key === 'chest' ? femaleChest : d,
    sx: upper.has(key) ? 0.88 : middle.has(key) ? 1 : 1.06,
  }));

/**
 * The key type is built from body and side, so the compiler demands exactly these four views. Both
 * bodies share the region lists; the female views differ by silhouette, chest outline and scale.
 */
export const BODY_MAP: Record<`${'male' | 'female'}_${'front' | 'back'}`, BodyView> = {
  male_front: { silhouette: maleSilhouette, muscles: male(front), cuts: frontCuts },
  male_back: { silhouette: maleSilhouette, muscles: male(back), cuts: backCuts },
  female_front: { silhouette: femaleSilhouette, muscles: female(front), cuts: frontCuts },
  female_back: { silhouette: femaleSilhouette, muscles: female(back), cuts: backCuts },
};
