/*
 * Draws an isometric kitchen corner as SVG and marks the chosen appliances with an outline and a
 * soft glow. Shapes are mostly given as spots in the room, which `at` projects onto the paper and
 * `face` and `edge` turn into path strings. SVG has no depth, so the order of drawing is what
 * hides things: room, counters, glows, then appliances. A few small details and the glow positions
 * are written directly in paper units and don't follow when a spot is moved.
 */
import type { MealApplianceId } from '@brovik/shared';
import Svg, { Defs, Ellipse, G, LinearGradient, Path, RadialGradient, Stop } from 'react-native-svg';

/** The kitchen's corner, in the units in which everything on it is placed. */
export const KITCHEN = { width: 370, height: 380 };

/** Where a chosen appliance glows. */
const GLOW: Record<MealApplianceId, [cx: number, cy: number, rx: number, ry: number]> = {
  stove: [88, 190, 78, 52],
  oven: [111, 240, 58, 48],
  air_fryer: [146, 140, 48, 38],
  microwave: [258, 152, 68, 50],
  rice_cooker: [304, 186, 46, 36],
};

const OUTLINE = '#7B6FF3';
/**
 * Where the two walls meet at counter height, in paper units; the spot [0, 0] lands here.
 */
const CORNER = { x: 190, y: 94 };
/**
 * Sideways step for one unit along a wall. Together with the half unit down in `at`, that unit
 * stays about one unit long on paper, since 0.866² + 0.5² is about 1, so lengths match heights.
 */
const ACROSS = 0.866;
/**
 * Height of the counter above the floor; as heights are measured from the counter top, the floor
 * lies at `-COUNTER`.
 */
const COUNTER = 78;
/**
 * Distance from the wall to the counter's front edge. The stove's oven door is drawn on this
 * plane, below the top.
 */
const DEPTH = 69;
/**
 * How far each wall, and the counter along it, runs from the corner.
 */
const LENGTH = 196;

/**
 * Both distances start at the corner. `up` is 0 on the counter top and negative below it. For
 * example, [30, 84] lands at x = 190 + 0.866 × (30 − 84) ≈ 143.2 and y = 94 + 57 = 151.
 */
type Spot = readonly [along: number, down: number, up?: number];

/** A spot of the room on the paper: along the right wall, along the left wall, and above the counter. */
const at = ([right, left, up = 0]: Spot) => ({
  x: CORNER.x + ACROSS * (right - left),
  y: CORNER.y + (right + left) / 2 - up,
});

/**
 * A closed outline through the spots in the order given, so they must go round the shape; a
 * crossed order would fill a bow tie.
 */
const face = (...spots: Spot[]) =>
  `M${spots
    .map(at)
    .map(({ x, y }) => `${x.toFixed(1)} ${y.toFixed(1)}`)
    .join('L')}Z`;
/**
 * Cuts the closing "Z" off, which leaves an open line for strokes.
 */
const edge = (...spots: Spot[]) => face(...spots).slice(0, -1);

/**
 * Draws only the three sides visible from this angle. The two upright faces stand at the far ends
 * `r1` and `l1`, so `to` must be further from the corner than `from` along both walls, or the
 * wrong sides would show.
 */
function Box({ from, to, up, fills, outline }: BoxProps) {
  const [r0, l0] = from;
  const [r1, l1] = to;
  const stroke = {
    stroke: outline ? OUTLINE : undefined,
    strokeWidth: 1.5,
    strokeLinejoin: 'round' as const,
  };
  return (
    <>
      <Path d={face([r0, l1], [r1, l1], [r1, l1, up], [r0, l1, up])} fill={fills[0]} {...stroke} />
      <Path d={face([r1, l0], [r1, l1], [r1, l1, up], [r1, l0, up])} fill={fills[1]} {...stroke} />
      <Path d={face([r0, l0, up], [r1, l0, up], [r1, l1, up], [r0, l1, up])} fill={fills[2]} {...stroke} />
    </>
  );
}
interface BoxProps {
  /**
   * Opposite corners of the footprint on the counter; a height given in them is ignored.
   */
  from: Spot;
  to: Spot;
  up: number;
  /** Of the left face, the right one and the top. */
  fills: readonly [string, string, string];
  outline?: boolean;
}

/** Round things stand on the counter as ellipses. */
function Pot({ spot, radius, up, body, lid, outline }: PotProps) {
  const { x, y } = at(spot);
  // The circle is flattened to match the slanted view: radius 17 becomes about 20.7 across and
  // 11.9 down. The body's lower arc and the lid share these radii, so their edges meet.
  const [rx, ry] = [radius * 1.22, radius * 0.7];
  const stroke = { stroke: outline ? OUTLINE : undefined, strokeWidth: 1.5 };
  return (
    <>
      <Ellipse cx={x + 2} cy={y + 3} rx={rx + 2} ry={ry + 2} fill="#2B2361" opacity={0.1} />
      <Path
        d={`M${x - rx} ${y - up} V${y} A${rx} ${ry} 0 0 0 ${x + rx} ${y} V${y - up} Z`}
        fill={body}
        {...stroke}
      />
      <Ellipse cx={x} cy={y - up} rx={rx} ry={ry} fill={lid} {...stroke} />
    </>
  );
}
interface PotProps {
  spot: Spot;
  radius: number;
  /**
   * Lifts the lid straight up on paper. The pot at [168, 36] has its base at y = 196, so with 24
   * its lid is centred at y = 172, where the knob at 304, 170 is placed by hand.
   */
  up: number;
  body: string;
  lid: string;
  outline: boolean;
}

/**
 * The ground shadow comes first and the floor covers its middle. The walls start at the floor and
 * reach 94 above the counter, which is y = 0 in the corner, the top of the view box; their
 * gradients fade them out towards that edge. The rail and what hangs from it lie on the right
 * wall, hence the 0 for the left distance.
 */
const Room = () => (
  <>
    <Ellipse cx={188} cy={350} rx={158} ry={28} fill="url(#ground)" />
    <Path
      d={face([0, 0, -COUNTER], [LENGTH, 0, -COUNTER], [LENGTH, LENGTH, -COUNTER], [0, LENGTH, -COUNTER])}
      fill="#ECEBF3"
    />
    <Path
      d={face([0, 0, -COUNTER], [0, LENGTH, -COUNTER], [0, LENGTH, 94], [0, 0, 94])}
      fill="url(#wallLeft)"
    />
    <Path
      d={face([0, 0, -COUNTER], [LENGTH, 0, -COUNTER], [LENGTH, 0, 94], [0, 0, 94])}
      fill="url(#wallRight)"
    />
    <Path d={edge([52, 0, 62], [172, 0, 62])} stroke="#C9C6DA" strokeWidth={5} strokeLinecap="round" />
    <Path d={edge([78, 0, 66], [78, 0, 84])} stroke="#D9D6E6" strokeWidth={12} strokeLinecap="round" />
    <Path d={edge([104, 0, 66], [104, 0, 78])} stroke="#CFCBE0" strokeWidth={12} strokeLinecap="round" />
  </>
);

/**
 * The two directions a front can face get different tones, which makes the edges readable without
 * outlines.
 */
const LEFT_FRONT = '#E3E1EC';
const RIGHT_FRONT = '#D5D2E2';
const TOP = '#FAFAFD';
const SEAM = { stroke: '#C4C0D4', strokeWidth: 1.2 };

/**
 * An L-shaped counter. The fronts are painted first and the top after them as one six-cornered
 * shape, so no seam shows where the two arms meet. The inner fronts start at [DEPTH, DEPTH], the
 * inside corner of the L. Seams and handles go on last, because the fronts would cover them.
 */
const Counters = () => (
  <>
    <Path
      d={face([DEPTH, DEPTH], [DEPTH, LENGTH], [DEPTH, LENGTH, -COUNTER], [DEPTH, DEPTH, -COUNTER])}
      fill={RIGHT_FRONT}
    />
    <Path
      d={face([DEPTH, DEPTH], [LENGTH, DEPTH], [LENGTH, DEPTH, -COUNTER], [DEPTH, DEPTH, -COUNTER])}
      fill={LEFT_FRONT}
    />
    <Path
      d={face([0, LENGTH], [DEPTH, LENGTH], [DEPTH, LENGTH, -COUNTER], [0, LENGTH, -COUNTER])}
      fill={LEFT_FRONT}
    />
    <Path
      d={face([LENGTH, 0], [LENGTH, DEPTH], [LENGTH, DEPTH, -COUNTER], [LENGTH, 0, -COUNTER])}
      fill={RIGHT_FRONT}
    />
    <Path
      d={face([0, 0], [LENGTH, 0], [LENGTH, DEPTH], [DEPTH, DEPTH], [DEPTH, LENGTH], [0, LENGTH])}
      fill={TOP}
      stroke="#DEDBE9"
    />
    {[112, 154].map((along) => (
      <Path key={along} d={edge([along, DEPTH, -5], [along, DEPTH, -COUNTER + 4])} {...SEAM} />
    ))}
    <Path d={edge([DEPTH, 126, -5], [DEPTH, 126, -COUNTER + 4])} {...SEAM} />
    {[104, 146, 164].map((along) => (
      <Path
        key={along}
        d={edge([along, DEPTH, -14], [along, DEPTH, -28])}
        stroke="#A9A5BE"
        strokeWidth={2.4}
        strokeLinecap="round"
      />
    ))}
  </>
);

/**
 * A two by two grid inside the stove top, which spans 9 to 61 and 130 to 188; moving the stove
 * means moving these too.
 */
const BURNERS: readonly Spot[] = [
  [22, 145],
  [48, 145],
  [22, 173],
  [48, 173],
];

/** A corner of a kitchen, seen from above; what the household has glows. */
export function KitchenDrawing({ chosen, width }: { chosen: readonly string[]; width: number }) {
  // `chosen` may hold other strings as well; an id that no appliance here asks for has no effect.
  const has = (id: MealApplianceId) => chosen.includes(id);
  // For shapes drawn straight into the SVG; `Box` and `Pot` make the same stroke from their
  // `outline` flag. An undefined stroke leaves just the fill.
  const outline = (id: MealApplianceId) => ({ stroke: has(id) ? OUTLINE : undefined, strokeWidth: 1.5 });
  return (
    <Svg
      width={width}
      height={(width * KITCHEN.height) / KITCHEN.width}
      viewBox={`0 0 ${KITCHEN.width} ${KITCHEN.height}`}
      aria-hidden
    >
      <Defs>
        <RadialGradient id="glow">
          <Stop offset="0" stopColor="#5D4FEA" stopOpacity={0.42} />
          <Stop offset="0.55" stopColor="#7B6FF3" stopOpacity={0.16} />
          <Stop offset="1" stopColor="#7B6FF3" stopOpacity={0} />
        </RadialGradient>
        <RadialGradient id="ground">
          <Stop offset="0" stopColor="#2B2361" stopOpacity={0.28} />
          <Stop offset="1" stopColor="#2B2361" stopOpacity={0} />
        </RadialGradient>
        {(['wallLeft', 'wallRight'] as const).map((id, index) => (
          <LinearGradient key={id} id={id} x1="0" y1="1" x2="0" y2="0">
            <Stop offset="0.2" stopColor={['#E6E4EF', '#EFEEF5'][index]} />
            <Stop offset="1" stopColor={['#E6E4EF', '#EFEEF5'][index]} stopOpacity={0} />
          </LinearGradient>
        ))}
      </Defs>
      <Room />
      <Counters />
      {(Object.keys(GLOW) as MealApplianceId[]).filter(has).map((id) => {
        // Centre and radii in paper units. One gradient serves ellipses of different sizes, as it
        // scales to the box of the shape it fills. Painted after the counters and before the
        // appliances, the light spreads over the counter but stays behind the appliance itself.
        const [cx, cy, rx, ry] = GLOW[id];
        return <Ellipse key={id} cx={cx} cy={cy} rx={rx} ry={ry} fill="url(#glow)" />;
      })}
      <G>
        <Pot spot={[30, 84]} radius={17} up={38} body="#4A4663" lid="#5E5A7A" outline={has('air_fryer')} />
        <Path d="M137 141 h20 v9 q-10 5 -20 0 Z" fill="#8E8AA8" />
        <Path d="M141 114 q5 -3 11 0" stroke="#9A96B4" strokeWidth={2.5} strokeLinecap="round" fill="none" />
      </G>
      <Path
        d={face([9, 130], [61, 130], [61, 188], [9, 188])}
        fill="#3B3753"
        strokeLinejoin="round"
        {...outline('stove')}
      />
      {BURNERS.map((spot) => {
        // The rings are centred on the projected spot and flattened by the same kind of ratio as
        // the pots, so they seem to lie on the stove top.
        const { x, y } = at(spot);
        return (
          <G key={spot.join()}>
            <Ellipse cx={x} cy={y} rx={12} ry={7} fill="none" stroke="#8B86A6" strokeWidth={1.8} />
            <Ellipse cx={x} cy={y} rx={6} ry={3.5} fill="none" stroke="#6D6888" strokeWidth={1.4} />
          </G>
        );
      })}
      <Path
        d={face([DEPTH, 130, -5], [DEPTH, 188, -5], [DEPTH, 188, -70], [DEPTH, 130, -70])}
        fill="#B9B5CB"
        strokeLinejoin="round"
        {...outline('oven')}
      />
      <Path
        d={face([DEPTH, 137, -26], [DEPTH, 181, -26], [DEPTH, 181, -60], [DEPTH, 137, -60])}
        fill="#454060"
      />
      <Path
        d={face([DEPTH, 143, -31], [DEPTH, 160, -31], [DEPTH, 152, -55], [DEPTH, 143, -55])}
        fill="#5E587C"
      />
      <Path
        d={edge([DEPTH, 138, -17], [DEPTH, 180, -17])}
        stroke="#F4F3F9"
        strokeWidth={4}
        strokeLinecap="round"
      />
      <Box
        from={[80, 14]}
        to={[146, 54]}
        up={40}
        fills={['#CFCCDD', '#B7B3C9', '#E9E7F1']}
        outline={has('microwave')}
      />
      <Path d={face([85, 54, 5], [128, 54, 5], [128, 54, 35], [85, 54, 35])} fill="#454060" />
      <Path d={face([89, 54, 10], [106, 54, 10], [98, 54, 31], [89, 54, 31])} fill="#5E587C" />
      <Path d={edge([134, 54, 8], [134, 54, 32])} stroke="#F4F3F9" strokeWidth={3.4} strokeLinecap="round" />
      <Pot spot={[168, 36]} radius={16} up={24} body="#DCD9E8" lid="#F3F2F8" outline={has('rice_cooker')} />
      <Ellipse cx={304} cy={170} rx={5} ry={3} fill="#8E8AA8" />
      <Ellipse cx={302} cy={193} rx={4} ry={4} fill="#8E8AA8" />
    </Svg>
  );
}
