// The goat on the launch screen: six frames of one climbing stride.
import {
  cloth,
  clothLight,
  clothShade,
  coat,
  coatShade,
  cream,
  creamShade,
  horn,
  hornLight,
  ink,
} from './colours';
import { dot, group, line, type Point, picture, shape } from './svg';

/**
 * Frame 6 would equal frame 0, so playing 0 to 5 over and over closes the stride without a doubled
 * picture.
 */
export const CLIMB_FRAMES = 6;

/**
 * In degrees. SVG's y axis points down, so a negative turn raises the right side, the way the goat
 * faces.
 */
const SLOPE = -26.8;
// Where the feet meet the slope in the middle of the picture.
const FOOTING: Point = [188, 212];

/** One frame, 360 × 360. The goat is drawn on level ground at y = 0 facing right, then tilted onto the slope. */
export function climbFrame(index: number): string {
  const phase = index / CLIMB_FRAMES;
  // The body rises twice in a stride, by at most 3 units. In frame 1 the sine is 0.866, so bounce
  // is -2.6 and ride moves its shapes by 13.4.
  const bounce = -3 * Math.abs(Math.sin(phase * 2 * Math.PI));
  const sway = Math.sin(phase * 2 * Math.PI);
  // Legs that cross move together, as in a trot.
  const near = [leg([-44, -58], phase, 1), leg([36, -56], phase + 0.5, -1)];
  const far = [leg([-30, -60], phase + 0.5, 1), leg([50, -58], phase, -1)];
  // Everything but the legs goes through here, so the body bobs while the grounded feet keep their
  // height.
  const ride = (...shapes: string[]) => group(`translate(0 ${(16 + bounce).toFixed(1)})`, ...shapes);
  // Later shapes cover earlier ones: far legs lie behind the body, near legs before it, and the
  // thighs hide where the near legs join.
  return picture(
    360,
    360,
    '0 0 360 360',
    group(
      `translate(${FOOTING[0]} ${FOOTING[1]}) rotate(${SLOPE}) scale(0.9)`,
      ...far.map((joints) => drawLeg(joints, coatShade, ink)),
      ride(tail(sway), body()),
      ...near.map((joints) => drawLeg(joints, coat, ink)),
      ride(thighs(), head(sway)),
    ),
  );
}

type Leg = { hip: Point; knee: Point; foot: Point };

/**
 * Thigh and shin lengths. Their sum, 65, has to exceed the longest stretch from hip to foot, about
 * 62.6.
 */
const [UPPER, LOWER] = [31, 34];

/** A leg at its place in the stride: half the time on the ground going back, half in the air going forward. */
function leg(hip: Point, phase: number, bend: 1 | -1): Leg {
  // Wraps any phase into 0 up to 1, negative ones too: 5/6 + 0.5 becomes 0.33.
  const at = ((phase % 1) + 1) % 1;
  const grounded = at < 0.5;
  const t = grounded ? at * 2 : (at - 0.5) * 2;
  const reach = 24;
  // On the ground the foot slides from 28 ahead of the hip to 20 behind it, and in the air it
  // returns, so the two halves meet without a jump.
  const x = hip[0] + 4 + (grounded ? reach - 2 * reach * t : -reach + 2 * reach * t);
  const foot: Point = [x, grounded ? -4 : -4 - 16 * Math.sin(Math.PI * t)];
  return { hip, foot, knee: kneeOf(hip, foot, bend) };
}

/**
 * Finds where a circle of UPPER around the hip crosses one of LOWER around the foot. For a foot 56
 * straight below, along is about 26.3 and aside about 16.5; bend 1 then puts the knee to the left
 * and -1 to the right. The two points must differ, which holds here as the foot stays at least 36
 * below the hip.
 */
function kneeOf(hip: Point, foot: Point, bend: 1 | -1): Point {
  const [dx, dy] = [foot[0] - hip[0], foot[1] - hip[1]];
  const length = Math.min(Math.hypot(dx, dy), UPPER + LOWER - 0.5);
  const along = (UPPER ** 2 - LOWER ** 2 + length ** 2) / (2 * length);
  const aside = Math.sqrt(Math.max(0, UPPER ** 2 - along ** 2)) * bend;
  const [ux, uy] = [dx / length, dy / length];
  return [hip[0] + ux * along - uy * aside, hip[1] + uy * along + ux * aside];
}

const to = ([x, y]: Point) => `${x.toFixed(1)} ${y.toFixed(1)}`;

/**
 * The hoof takes the last 28 percent of the lower leg, and the final short line points its toe
 * forward.
 */
function drawLeg({ hip, knee, foot }: Leg, fur: string, hoof: string) {
  const ankle: Point = [foot[0] + (knee[0] - foot[0]) * 0.28, foot[1] + (knee[1] - foot[1]) * 0.28];
  return [
    line(fur, 17, `M${to(hip)} L${to(knee)}`),
    line(fur, 12, `M${to(knee)} L${to(ankle)}`),
    line(hoof, 12, `M${to(ankle)} L${to(foot)}`),
    line(hoof, 9, `M${to(foot)} l4 0`),
  ].join('');
}

const body = () =>
  shape(
    coat,
    'M-64 -84 C-66 -110 -46 -122 -22 -119 C2 -116 20 -118 40 -126 C60 -132 78 -112 74 -88 C71 -66 54 -56 34 -55 C8 -52 -8 -50 -32 -53 C-52 -56 -63 -66 -64 -84 Z',
  ) + shape(cream, 'M-40 -55 C-22 -64 8 -65 36 -68 C50 -70 46 -57 34 -55 C8 -52 -16 -50 -40 -55 Z');

const thighs = () =>
  shape(coat, 'M-62 -86 C-60 -100 -40 -102 -32 -90 C-28 -78 -32 -64 -42 -56 C-54 -58 -63 -68 -62 -86 Z') +
  shape(coat, 'M28 -88 C32 -100 52 -100 56 -86 C56 -74 50 -62 42 -56 C32 -60 27 -72 28 -88 Z');

/**
 * Turns about its root on the body, by up to 6.9 degrees in the six frames.
 */
const tail = (sway: number) =>
  group(
    `rotate(${(sway * 8).toFixed(1)} -60 -100)`,
    shape(coatShade, 'M-54 -104 C-62 -118 -76 -122 -80 -116 C-82 -106 -72 -96 -58 -94 Z'),
    shape(cream, 'M-70 -116 C-76 -120 -82 -118 -80 -112 C-79 -108 -74 -106 -70 -106 Z'),
  );

const head = (sway: number) =>
  group(
    `translate(74 -134) rotate(${(14 + sway * 2).toFixed(1)})`,
    // Neck and scarf
    shape(coat, 'M-24 -8 C-34 14 -44 24 -56 34 L-8 66 C0 48 8 34 14 20 Z'),
    line(cloth, 17, 'M-40 26 C-26 40 -10 48 4 48'),
    line(clothShade, 4, 'M-38 33 C-24 46 -10 54 2 54'),
    scarfTail(sway),
    // Far horn and ear
    shape(horn, 'M6 -26 C8 -58 -14 -84 -48 -80 C-28 -70 -18 -50 -14 -24 Z'),
    // Skull, muzzle, beard
    shape(creamShade, 'M14 22 C16 36 12 46 4 52 C24 50 32 36 32 22 Z'),
    shape(
      coat,
      'M-28 -4 C-28 -26 -8 -36 12 -30 C26 -26 36 -14 46 -6 C58 2 58 20 44 24 C30 28 10 28 -4 22 C-20 16 -28 8 -28 -4 Z',
    ),
    shape(cream, 'M26 -2 C34 -8 42 -8 47 -5 C58 2 58 20 44 24 C34 27 22 27 16 25 C28 20 20 6 26 -2 Z'),
    shape(ink, 'M46 -3 C52 -4 57 1 56 6 C52 8 46 5 46 -3 Z'),
    line(ink, 2.6, 'M50 15 C44 19 38 19 33 15'),
    dot(ink, [10, -6], 5, 6),
    dot('#FFFFFF', [12, -8.5], 1.8),
    // Near horn
    shape(hornLight, 'M2 -28 C0 -62 -30 -84 -66 -70 C-40 -64 -28 -46 -22 -18 Z'),
    line(horn, 3, 'M0 -42 L-22 -32 M-7 -56 L-28 -44 M-21 -68 L-38 -55'),
    // Near ear
    shape(coatShade, 'M-20 -14 C-38 -20 -52 -12 -56 0 C-42 6 -26 2 -18 -4 Z'),
    shape(creamShade, 'M-26 -10 C-38 -14 -46 -8 -49 -2 C-40 1 -30 -1 -26 -10 Z'),
  );

/**
 * Drawn inside the head's group, so its swing adds to the head's own turn.
 */
const scarfTail = (sway: number) =>
  group(
    `rotate(${(sway * 9).toFixed(1)} -38 28)`,
    shape(clothLight, 'M-36 20 C-54 14 -66 26 -86 18 C-84 28 -80 34 -74 38 C-62 42 -50 32 -36 38 Z'),
  );
