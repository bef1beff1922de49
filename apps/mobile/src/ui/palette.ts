/**
 * The app's one palette. Screens read colours and shadows from it by name and keep none of their own.
 * Plain data: the companion's pages take their colours from it too.
 */
export const light = {
  /** Screen and header background. */
  bg: '#F2F2F7',
  /** What a wide window shows beside the app. */
  backdrop: '#E4E4EC',
  /** Cards, list groups, fields. */
  surface: '#FFFFFF',
  /** Inset areas and other people's avatars. */
  sunken: '#F2F2F7',
  /** Neutral fill of quiet controls. */
  fill: 'rgba(118,118,128,0.12)',
  /** The empty part of bars, sliders and rings. */
  track: 'rgba(118,118,128,0.18)',
  /** A row under the mouse. */
  hover: 'rgba(118,118,128,0.05)',
  hairline: 'rgba(60,60,67,0.18)',

  text: '#000000',
  /** Secondary text, captions, row icons. */
  text2: '#6C6C70',
  /** Chevrons, placeholders, minor marks. */
  text3: '#AEAEB2',

  accent: '#5D4FEA',
  accentSoft: '#EEEDFD',
  /** Background of a highlighted card. */
  accentWash: '#F6F5FF',
  onAccent: '#FFFFFF',

  tileBg: '#EEEDFD',
  tileInk: '#5D4FEA',
  tileEdge: 'rgba(93,79,234,0.16)',

  /** The "dark" button. */
  chipOn: '#1C1C1E',
  onChipOn: '#FFFFFF',

  ok: '#248A3D',
  okBg: 'rgba(36,138,61,0.12)',
  warnBg: '#FFF1E6',
  warnInk: '#A62C00',
  /** Destructive actions and count badges. */
  danger: '#F2545B',
  /** The dot of something running now. */
  live: '#248A3D',
  water: '#0A84FF',

  /** Muscles without a value, and the silhouette around them, in the body figure. */
  muscle: '#DEDEE6',
  skin: '#CFCFD7',

  /** A muscle that has some of its weekly sets, and one that has enough; the accent colour stands for plenty. */
  muscleSome: '#BEB9F7',
  muscleEnough: '#8E84F0',

  /** Charts: a plain bar, a stretch without figures and its hatching, the lines behind the bars and below them. */
  chartBar: '#C9C9D1',
  hatch: '#F4F4F7',
  hatchLine: '#C7C7CC',
  gridLine: 'rgba(60,60,67,0.12)',
  baseLine: 'rgba(60,60,67,0.26)',

  /** Face of the on-screen Block. */
  verav: '#FFFFFF',

  /** Backdrop behind sheets. */
  dim: 'rgba(10,6,30,0.38)',
  /** Veil over photo and film tiles. */
  dimPhoto: 'rgba(10,6,30,0.92)',

  /** Shadows: resting, raised, and the one that sheets cast upward. */
  l1: '0 0 0 0.5px rgba(60,60,67,0.10), 0 1px 2px rgba(0,0,0,0.05)',
  l2: '0 0 0 0.5px rgba(60,60,67,0.10), 0 1px 3px rgba(0,0,0,0.06), 0 8px 24px -12px rgba(0,0,0,0.14)',
  l3: '0 -20px 56px rgba(20,10,60,0.34)',
  btn: '0 1px 2px rgba(0,0,0,0.14)',
  washShadow:
    '0 0 0 0.5px rgba(60,60,67,0.12), 0 1px 2px rgba(0,0,0,0.06), 0 6px 12px -6px rgba(40,30,120,0.12), 0 16px 36px -14px rgba(40,30,120,0.28)',
  /** The Block at rest, and pressed down. */
  shadowVerav:
    '0 28px 44px -14px rgba(40,30,120,0.30), 0 8px 16px rgba(0,0,0,0.06), inset 0 -6px 12px rgba(0,0,0,0.05)',
  shadowVeravDown:
    '0 14px 24px -10px rgba(40,30,120,0.34), 0 4px 8px rgba(0,0,0,0.06), inset 0 -6px 12px rgba(0,0,0,0.05)',

  statusBar: 'dark',
} as const;
