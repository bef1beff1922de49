// The goat as a coach: it stands upright and faces the user. One figure, posed by its arms, head and face.
import {
  blush,
  brass,
  cloth,
  clothLight,
  clothShade,
  coat,
  coatShade,
  coatSide,
  cream,
  creamShade,
  horn,
  hornLight,
  ink,
} from './colours';
import { dot, group, line, type Point, picture, shape } from './svg';

type Arm = {
  /**
   * In picture units. Without over it is only the curve's control point: the arm bends towards it
   * but does not reach it.
   */
  elbow: Point;
  hand: Point;
  /** What the arm is drawn over, with a sharp elbow; behind everything by default. */
  over?: 'body' | 'head';
};

type Pose = {
  /**
   * In picture units, with half on each side of x = 0 and a fixed height of 1024. It must leave
   * room for the elbows, hands and stroke widths, or the picture cuts them off.
   */
  width: number;
  /** Arms as the picture shows them; the body's middle is at x = 0. */
  left: Arm;
  right: Arm;
  /**
   * Degrees the head turns about (0, 500), at the neck; positive leans it to the picture's right.
   */
  tilt?: number;
  /**
   * Left out, the eyes are open and the mouth smiles, by the defaults in face.
   */
  eyes?: 'open' | 'closed' | 'happy' | 'up';
  mouth?: 'smile' | 'open' | 'hm';
};

const onHip: Arm = { elbow: [186, 684], hand: [118, 760], over: 'body' };
/**
 * Flips an arm to the other side of x = 0 and keeps its layer: an elbow at 186 goes to -186.
 */
const mirrored = ({ elbow, hand, over }: Arm): Arm => ({
  elbow: [-elbow[0], elbow[1]],
  hand: [-hand[0], hand[1]],
  over,
});

/**
 * The keys become file names in draw.ts. blink shares the width and arms of hero, so one picture
 * can replace the other with only the eyes changing. satisfies checks each pose yet keeps the
 * exact keys.
 */
export const coachPoses = {
  hero: { width: 532, left: mirrored(onHip), right: onHip },
  blink: { width: 532, left: mirrored(onHip), right: onHip, eyes: 'closed' },
  wave: {
    width: 628,
    left: mirrored(onHip),
    right: { elbow: [196, 590], hand: [246, 440] },
    tilt: 5,
    mouth: 'open',
  },
  point: { width: 627, left: mirrored(onHip), right: { elbow: [176, 640], hand: [270, 570] }, tilt: -3 },
  celebrate: {
    width: 750,
    left: { elbow: [-214, 560], hand: [-252, 396] },
    right: { elbow: [214, 560], hand: [252, 396] },
    eyes: 'happy',
    mouth: 'open',
  },
  think: {
    width: 532,
    left: { elbow: [-150, 720], hand: [36, 738], over: 'body' },
    right: { elbow: [158, 712], hand: [62, 520], over: 'head' },
    tilt: 3,
    eyes: 'up',
    mouth: 'hm',
  },
} satisfies Record<string, Pose>;

/**
 * Paints from back to front, so the order of the parts decides what hides what. An arm enters at
 * one of three depths, by its over value.
 */
export function coachPicture(pose: Pose): string {
  const { width, left, right, tilt = 0 } = pose;
  const arms = [
    { arm: left, shoulder: [-92, 590] as Point },
    { arm: right, shoulder: [92, 590] as Point },
  ];
  // Called without a part, it matches the arms that leave over unset, which go behind the torso.
  const armsOver = (part?: Arm['over']) =>
    arms.filter(({ arm }) => arm.over === part).map(({ arm, shoulder }) => drawArm(shoulder, arm));
  return picture(
    width,
    1024,
    `${-width / 2} 0 ${width} 1024`,
    legs(),
    ...armsOver(),
    torso(),
    ...armsOver('body'),
    scarf(),
    whistle(),
    group(`rotate(${tilt} 0 500)`, head(pose)),
    ...armsOver('head'),
  );
}

/**
 * Each leg is drawn about its own x. The hoof comes second to cover the end of the fur, and the
 * torso later covers the top.
 */
const legs = () =>
  [-58, 58]
    .map(
      (x) =>
        line(coat, 84, `M${x} 850 L${x} 930`) +
        shape(
          ink,
          `M${x - 44} 934 C${x - 44} 922 ${x + 44} 922 ${x + 44} 934 L${x + 50} 986 C${x + 52} 1006 ${x + 40} 1012 ${x + 26} 1012 L${x - 26} 1012 C${x - 40} 1012 ${x - 52} 1006 ${x - 50} 986 Z`,
        ) +
        line(horn, 6, `M${x} 984 L${x} 1006`),
    )
    .join('');

const torso = () =>
  shape(
    coat,
    'M-112 600 C-118 540 -70 500 0 500 C70 500 118 540 112 600 C108 650 136 720 132 790 C128 870 70 900 0 900 C-70 900 -128 870 -132 790 C-136 720 -108 650 -112 600 Z',
  ) +
  shape(
    cream,
    'M0 560 C52 560 66 620 70 690 C78 770 66 856 0 860 C-66 856 -78 770 -70 690 C-66 620 -52 560 0 560 Z',
  );

/**
 * The glove runs along the last 22 percent from elbow to hand: for onHip the wrist is at about
 * (133, 743). A quadratic curve ends heading straight from its control point, so the same straight
 * glove also fits the curved arms. It is 2 units wider than the arm, so no fur shows beside it.
 */
function drawArm(shoulder: Point, { elbow, hand, over }: Arm) {
  const wrist: Point = [hand[0] + (elbow[0] - hand[0]) * 0.22, hand[1] + (elbow[1] - hand[1]) * 0.22];
  const at = ([x, y]: Point) => `${x.toFixed(0)} ${y.toFixed(0)}`;
  const bend = over ? `L${at(elbow)} L${at(hand)}` : `Q${at(elbow)} ${at(hand)}`;
  return line(coatSide, 60, `M${at(shoulder)} ${bend}`) + line(ink, 62, `M${at(wrist)} L${at(hand)}`);
}

/**
 * Painted after the scarf, so its cords hang over the cloth.
 */
const whistle = () =>
  line(ink, 5, 'M-58 540 C-52 580 -44 604 -30 624 M-4 548 C-10 580 -18 604 -28 624') +
  shape(
    brass,
    'M-56 628 L6 628 C12 628 14 632 14 638 L14 650 L-8 650 C-8 672 -24 686 -42 682 C-60 678 -68 656 -60 638 C-58 632 -58 628 -56 628 Z',
  ) +
  dot(ink, [-34, 658], 9);

/**
 * The head is painted later, so the beard, which reaches down to y 574, falls over the band.
 */
const scarf = () =>
  shape(clothLight, 'M58 520 C92 560 104 610 96 664 C78 672 52 670 36 660 C42 610 36 566 16 532 Z') +
  line(cloth, 62, 'M-82 508 C-46 536 46 536 82 508') +
  line(clothShade, 10, 'M-84 534 C-46 562 40 562 76 538');

/**
 * Horns and ears come first so that the skull hides their roots, and the face comes last, over the
 * muzzle.
 */
const head = (pose: Pose) =>
  [
    horns(),
    ears(),
    // Skull
    shape(
      coat,
      'M0 166 C84 166 140 218 140 300 C140 352 118 392 96 430 C74 470 44 494 0 494 C-44 494 -74 470 -96 430 C-118 392 -140 352 -140 300 C-140 218 -84 166 0 166 Z',
    ),
    // Blaze and muzzle
    shape(
      cream,
      'M0 232 C18 232 24 262 26 296 C30 332 92 346 94 406 C94 464 48 494 0 494 C-48 494 -94 464 -94 406 C-92 346 -30 332 -26 296 C-24 262 -18 232 0 232 Z',
    ),
    // Forelock
    shape(
      coatShade,
      'M-46 176 C-40 206 -24 226 -4 234 C-4 222 0 212 8 204 C14 216 24 222 36 222 C44 206 48 190 46 176 C20 160 -20 160 -46 176 Z',
    ),
    face(pose),
  ].join('');

/**
 * Drawn once for the right side and flipped by a scale of -1 for the left, which needs the head's
 * middle to stay at x = 0. The ears work the same way.
 */
const horns = () =>
  [1, -1]
    .map((side) =>
      group(
        `scale(${side} 1)`,
        shape(
          hornLight,
          'M22 196 C18 120 52 40 132 18 C178 8 216 34 222 74 C196 58 164 66 142 94 C120 124 112 164 108 210 Z',
        ),
        line(horn, 12, 'M32 142 L110 158 M48 94 L126 116 M82 52 L146 84 M132 26 L172 62'),
      ),
    )
    .join('');

const ears = () =>
  [1, -1]
    .map((side) =>
      group(
        `scale(${side} 1)`,
        shape(coatShade, 'M118 270 C160 236 212 240 238 274 C220 316 174 336 124 324 Z'),
        shape(blush, 'M142 282 C168 262 198 262 216 278 C202 300 172 312 142 306 Z', { opacity: 0.55 }),
      ),
    )
    .join('');

function face({ eyes = 'open', mouth = 'smile' }: Pose) {
  // Only the white glint moves, not the eye: for the eye at -74, looking up takes it from (-67,
  // 297) to (-71, 289).
  const lookUp = eyes === 'up' ? -8 : 0;
  const eye = (x: number) => {
    if (eyes === 'closed') return line(ink, 11, `M${x - 22} 312 Q${x} 328 ${x + 22} 312`);
    if (eyes === 'happy') return line(ink, 12, `M${x - 24} 318 Q${x} 284 ${x + 24} 318`);
    return dot(ink, [x, 308], 21, 27) + dot('#FFFFFF', [x + 7 + lookUp / 2, 297 + lookUp], 8);
  };
  // All three are built and one is used. A new mouth name in Pose needs an entry here, or the
  // lookup no longer type-checks.
  const mouths = {
    smile: line(ink, 9, 'M0 402 L0 420 M-38 418 Q-18 440 0 420 Q18 440 38 418'),
    open:
      shape(ink, 'M-42 414 C-20 424 20 424 42 414 C42 452 22 470 0 470 C-22 470 -42 452 -42 414 Z') +
      shape(blush, 'M-22 456 C-12 444 12 444 22 456 C14 468 -14 468 -22 456 Z'),
    hm: line(ink, 9, 'M0 402 L0 418 M-22 432 Q2 420 28 430'),
  };
  return [
    eye(-74),
    eye(74),
    dot(blush, [-104, 366], 22, 14, { opacity: 0.6 }),
    dot(blush, [104, 366], 22, 14, { opacity: 0.6 }),
    shape(ink, 'M-34 372 C-34 358 34 358 34 372 C34 388 14 404 0 404 C-14 404 -34 388 -34 372 Z'),
    mouths[mouth],
    // Beard
    shape(creamShade, 'M-40 482 C-30 494 30 494 40 482 C42 520 22 560 0 574 C-22 560 -42 520 -40 482 Z'),
  ].join('');
}
