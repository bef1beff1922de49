/*
 * Builds a stick-like figure for each pose from thick lines with round ends, which the drawings
 * turn into paths. Small helpers make lines, discs and mirrored pairs; shared body parts are put
 * together from these and then combined per pose in POSE_STROKES. Coordinates run from 0 to 200
 * across and 0 to 400 down, and the drawings' view box has to match that.
 */
import type { ScanPose } from '@brovik/shared';

type Point = readonly [x: number, y: number];
/** A line as wide as a limb, in a box of 200 × 400. */
export interface Stroke {
  width: number;
  points: readonly Point[];
}

/**
 * The split matters to the small figure, which draws a wider band in the gap colour under the
 * overlay. The outline joins both lists into one body.
 */
export interface Figure {
  strokes: readonly Stroke[];
  /** What lies in front of the body. */
  overlay: readonly Stroke[];
}

const line = (width: number, ...points: Point[]): Stroke => ({ width, points });
/**
 * A disc as wide as the stroke: the round ends of a line just 0.01 long form the circle, so width
 * is its diameter.
 */
const dot = (width: number, x: number, y: number) => line(width, [x, y], [x + 0.01, y]);
/**
 * Flips left and right about x = 100, so a point at 66 lands on 134. Widths stay as they are.
 */
const mirror = (strokes: readonly Stroke[]): Stroke[] =>
  strokes.map(({ width, points }) => ({ width, points: points.map(([x, y]): Point => [200 - x, y]) }));
/**
 * For limbs that look the same on both sides; only one side is written out.
 */
const both = (...strokes: Stroke[]) => [...strokes, ...mirror(strokes)];

const head = [dot(44, 100, 34), line(22, [100, 50], [100, 74])];
/**
 * The first number is half the length of the shoulder line, the other two are stroke widths. With
 * 28 the line runs from 72 to 128, and its round ends of 15 each take the body from 57 to 143.
 */
const trunk = (shoulders: number, torso: number, hips: number) => [
  line(30, [100 - shoulders, 90], [100 + shoulders, 90]),
  line(torso, [100, 96], [100, 176]),
  line(hips, [100, 172], [100, 204]),
];
const leg = line(26, [90, 206], [80, 296], [76, 384]);
/**
 * Drawn on the side opposite to leg, which stands alone in these poses instead of being mirrored
 * by both.
 */
const legOnToes = [line(28, [110, 206], [118, 294], [116, 368]), line(14, [116, 370], [119, 386])];
const legForward = line(28, [110, 206], [126, 292], [132, 384]);
const relaxedArm = line(20, [66, 94], [54, 152], [50, 214]);
const relaxedLeg = line(26, [88, 206], [85, 296], [83, 384]);
const bicepsArm = [
  line(26, [62, 92], [30, 92]),
  dot(30, 44, 82),
  line(20, [28, 94], [32, 42]),
  dot(24, 32, 36),
];
const latArm = [line(24, [60, 94], [32, 138]), line(20, [32, 138], [70, 174]), dot(22, 72, 176)];
const armBehindHead = [line(22, [66, 90], [38, 62]), line(18, [38, 62], [80, 34])];

/**
 * The short line sticks out of the head at the left, so side figures face left until they are
 * mirrored.
 */
const sideHead = [dot(42, 96, 34), line(8, [75, 37], [73, 39]), line(20, [100, 52], [100, 74])];
const sideBody = [
  line(46, [100, 84], [102, 186]),
  line(30, [88, 104], [86, 128]),
  line(42, [102, 180], [104, 206]),
  line(34, [112, 190], [114, 206]),
  line(30, [102, 206], [100, 300], [101, 380]),
  line(14, [101, 383], [84, 387]),
];
/**
 * Two legs set apart, one bent, for the side flex poses; sideBody has a single straight one.
 */
const sideLegs = [
  line(42, [102, 180], [104, 206]),
  line(30, [104, 206], [106, 300], [108, 380]),
  line(14, [108, 383], [91, 387]),
  line(28, [96, 210], [72, 290], [80, 370]),
  line(12, [80, 372], [66, 386]),
];

const figure = (strokes: readonly Stroke[], overlay: readonly Stroke[] = []): Figure => ({
  strokes,
  overlay,
});
/**
 * Front and back share this figure, as an outline shows no difference between them.
 */
const relaxed = figure([...head, ...trunk(28, 56, 46), ...both(relaxedArm, relaxedLeg)]);
const right = figure([...sideHead, ...sideBody]);

/**
 * Being a Record over ScanPose, this fails to type-check when a pose has no figure. Both
 * left-facing side flex poses mirror their overlay along with their strokes, or the arm would come
 * loose from the body.
 */
export const POSE_STROKES: Record<ScanPose, Figure> = {
  front: relaxed,
  back: relaxed,
  right,
  left: figure(mirror(right.strokes)),
  frontFlex: figure([...head, ...trunk(34, 58, 42), ...both(...bicepsArm, leg)]),
  backFlex: figure([...head, ...trunk(34, 58, 42), ...both(...bicepsArm), leg, ...legOnToes]),
  frontLat: figure([...head, ...trunk(40, 66, 38), ...both(...latArm, leg)]),
  backLat: figure([...head, ...trunk(40, 66, 38), ...both(...latArm), leg, ...legOnToes]),
  absThigh: figure([...head, ...trunk(30, 52, 40), ...both(...armBehindHead), leg, legForward]),
  mostMuscular: figure(
    [
      dot(44, 100, 42),
      line(30, [100, 60], [100, 80]),
      ...trunk(36, 58, 44),
      ...both(line(18, [70, 88], [90, 70]), line(26, [62, 96], [44, 148]), leg),
    ],
    both(line(22, [44, 148], [86, 180]), dot(28, 92, 182)),
  ),
  sideChest: figure(
    mirror([...sideHead, line(50, [100, 86], [102, 184]), dot(44, 84, 110), ...sideLegs]),
    mirror([line(28, [108, 98], [114, 150]), line(22, [114, 150], [50, 140]), dot(26, 44, 140)]),
  ),
  sideTriceps: figure(
    mirror([...sideHead, line(46, [100, 84], [102, 186]), ...sideLegs]),
    mirror([line(26, [106, 96], [122, 150], [130, 194]), dot(30, 120, 124), dot(24, 132, 198)]),
  ),
};
