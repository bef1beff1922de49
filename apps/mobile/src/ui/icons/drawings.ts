// The app's pictograms on a 24-unit grid, in one ink and two tones. Plain data: the companion's pages draw from it too.

/** How an element is painted: a 2-unit stroke, a solid fill, or a soft fill at 38 %. */
export type IconPaint = 's' | 'f' | 'f2';

/**
 * One shape of a pictogram. `t` names the SVG element and decides which attributes `a` must hold,
 * so checking `t` narrows the type of `a`; `c` is the paint and applies to each kind. The
 * attributes keep their SVG names and are numbers in grid units, except for path data and polygon
 * points, which are strings. The `rx` of a rect is an optional corner radius, while an ellipse
 * needs both of its radii.
 */
export type IconElement = { c: IconPaint } & (
  | { t: 'path'; a: { d: string } }
  | { t: 'rect'; a: { x: number; y: number; width: number; height: number; rx?: number } }
  | { t: 'circle'; a: { cx: number; cy: number; r: number } }
  | { t: 'ellipse'; a: { cx: number; cy: number; rx: number; ry: number } }
  | { t: 'polygon'; a: { points: string } }
);

/**
 * The elements of an icon are listed from back to front, the order in which SVG paints: in `info`
 * the pale disc comes first and the stroke and dot lie on it. A stroke reaches 1 unit beyond its
 * path on either side, so the arc of radius 9 in `ring` ends flush with the disc of radius 10.
 * Segments such as `h.01` are almost without length and show as a dot when line caps are round.
 * `satisfies` checks each entry against IconElement, while `as const` keeps the exact values.
 */
export const BROVIK_ICONS = {
  verav: [
    { t: 'rect', c: 'f2', a: { x: 2, y: 2, width: 20, height: 20, rx: 7 } },
    { t: 'rect', c: 'f', a: { x: 6.5, y: 6.5, width: 11, height: 11, rx: 3.5 } },
  ],
  lock: [
    { t: 'path', c: 's', a: { d: 'M8 10V7a4 4 0 0 1 8 0v3' } },
    { t: 'rect', c: 'f', a: { x: 4, y: 10, width: 16, height: 11, rx: 3 } },
  ],
  dumbbell: [
    { t: 'path', c: 's', a: { d: 'M9 12h6' } },
    { t: 'rect', c: 'f', a: { x: 5, y: 4.5, width: 4.5, height: 15, rx: 1.6 } },
    { t: 'rect', c: 'f', a: { x: 14.5, y: 4.5, width: 4.5, height: 15, rx: 1.6 } },
    { t: 'rect', c: 'f2', a: { x: 1.5, y: 7.5, width: 4, height: 9, rx: 1.6 } },
    { t: 'rect', c: 'f2', a: { x: 18.5, y: 7.5, width: 4, height: 9, rx: 1.6 } },
  ],
  utensils: [
    { t: 'path', c: 's', a: { d: 'M4 3v5a3.5 3.5 0 0 0 7 0V3M7.5 3v18M19 13v8' } },
    {
      t: 'path',
      c: 'f',
      a: { d: 'M18.6 2.1A1 1 0 0 1 20 3v11h-4.5a1.5 1.5 0 0 1-1.5-1.5C14 8 15.5 3.6 18.6 2.1z' },
    },
  ],
  users: [
    { t: 'circle', c: 'f', a: { cx: 9, cy: 7.5, r: 4 } },
    {
      t: 'path',
      c: 'f2',
      a: { d: 'M1.5 19c0-3.4 3.3-5.5 7.5-5.5s7.5 2.1 7.5 5.5a2 2 0 0 1-2 2h-11a2 2 0 0 1-2-2z' },
    },
    { t: 'path', c: 's', a: { d: 'M16.5 4a3.6 3.6 0 0 1 0 7M19.2 14.8c1.9.9 2.8 2.4 2.8 4.2' } },
  ],
  user: [
    { t: 'circle', c: 'f', a: { cx: 12, cy: 7, r: 4.5 } },
    {
      t: 'path',
      c: 'f2',
      a: { d: 'M3.5 19c0-3.6 3.7-5.5 8.5-5.5s8.5 1.9 8.5 5.5a2.5 2.5 0 0 1-2.5 2.5H6A2.5 2.5 0 0 1 3.5 19z' },
    },
  ],
  chev: [{ t: 'path', c: 's', a: { d: 'M9 5l7 7-7 7' } }],
  chevUpDown: [
    { t: 'path', c: 's', a: { d: 'M7.5 9 12 4.5 16.5 9' } },
    { t: 'path', c: 's', a: { d: 'M7.5 15l4.5 4.5 4.5-4.5' } },
  ],
  back: [{ t: 'path', c: 's', a: { d: 'M15 5l-7 7 7 7' } }],
  plus: [{ t: 'path', c: 's', a: { d: 'M12 5v14M5 12h14' } }],
  check: [{ t: 'path', c: 's', a: { d: 'M4.5 12.5l5 5 10-11' } }],
  x: [{ t: 'path', c: 's', a: { d: 'M6 6l12 12M18 6 6 18' } }],
  clock: [
    { t: 'circle', c: 'f2', a: { cx: 12, cy: 12, r: 10 } },
    { t: 'path', c: 's', a: { d: 'M12 6.5V12l3.5 2.5' } },
  ],
  calendar: [
    { t: 'rect', c: 'f2', a: { x: 3, y: 4, width: 18, height: 17.5, rx: 4 } },
    { t: 'path', c: 'f', a: { d: 'M3 8a4 4 0 0 1 4-4h10a4 4 0 0 1 4 4v2H3z' } },
    { t: 'path', c: 's', a: { d: 'M8 2.5v3M16 2.5v3' } },
    { t: 'rect', c: 'f', a: { x: 6.5, y: 13.5, width: 4, height: 4, rx: 1.2 } },
  ],
  alarm: [
    { t: 'circle', c: 'f2', a: { cx: 12, cy: 13, r: 8.5 } },
    { t: 'path', c: 's', a: { d: 'M12 8.5V13l3 2M5.5 3l-3 3M18.5 3l3 3' } },
  ],
  alarmZ: [
    { t: 'circle', c: 'f2', a: { cx: 9, cy: 15, r: 7 } },
    { t: 'path', c: 's', a: { d: 'M9 11v4l2.5 1.8' } },
    { t: 'path', c: 's', a: { d: 'M13 5.2h3.2L13 9h3.2M18.5 1.8H22l-3.5 4.4H22' } },
  ],
  timer: [
    { t: 'circle', c: 'f2', a: { cx: 12, cy: 13, r: 8 } },
    { t: 'path', c: 's', a: { d: 'M12 13V9M10 2h4' } },
  ],
  scan: [
    {
      t: 'path',
      c: 's',
      a: {
        d: 'M3 8V6a3 3 0 0 1 3-3h2M16 3h2a3 3 0 0 1 3 3v2M21 16v2a3 3 0 0 1-3 3h-2M8 21H6a3 3 0 0 1-3-3v-2',
      },
    },
    { t: 'rect', c: 'f', a: { x: 7, y: 7.5, width: 2, height: 9, rx: 1 } },
    { t: 'rect', c: 'f', a: { x: 11, y: 7.5, width: 2, height: 9, rx: 1 } },
    { t: 'rect', c: 'f', a: { x: 15, y: 7.5, width: 2, height: 9, rx: 1 } },
  ],
  search: [
    { t: 'circle', c: 'f2', a: { cx: 10.5, cy: 10.5, r: 8 } },
    { t: 'path', c: 's', a: { d: 'M16 16l5 5M6.5 10.5a4 4 0 0 1 4-4' } },
  ],
  camera: [
    {
      t: 'path',
      c: 'f2',
      a: {
        d: 'M6 6.5h1.2l1-1.7A2.6 2.6 0 0 1 10.4 3.5h3.2a2.6 2.6 0 0 1 2.2 1.3l1 1.7H18a4 4 0 0 1 4 4v6.5a4 4 0 0 1-4 4H6a4 4 0 0 1-4-4v-6.5a4 4 0 0 1 4-4z',
      },
    },
    { t: 'circle', c: 'f', a: { cx: 12, cy: 13.5, r: 4 } },
  ],
  film: [
    { t: 'rect', c: 'f2', a: { x: 2.5, y: 3, width: 19, height: 18, rx: 4 } },
    { t: 'rect', c: 'f', a: { x: 5, y: 6, width: 2.5, height: 2.5, rx: 0.8 } },
    { t: 'rect', c: 'f', a: { x: 5, y: 10.75, width: 2.5, height: 2.5, rx: 0.8 } },
    { t: 'rect', c: 'f', a: { x: 5, y: 15.5, width: 2.5, height: 2.5, rx: 0.8 } },
    { t: 'rect', c: 'f', a: { x: 16.5, y: 6, width: 2.5, height: 2.5, rx: 0.8 } },
    { t: 'rect', c: 'f', a: { x: 16.5, y: 10.75, width: 2.5, height: 2.5, rx: 0.8 } },
    { t: 'rect', c: 'f', a: { x: 16.5, y: 15.5, width: 2.5, height: 2.5, rx: 0.8 } },
  ],
  chef: [
    {
      t: 'path',
      c: 'f2',
      a: { d: 'M6.5 15.5v-3.2a4.7 4.7 0 1 1 1.9-8.8 5 5 0 0 1 7.2 0 4.7 4.7 0 1 1 1.9 8.8v3.2z' },
    },
    { t: 'rect', c: 'f', a: { x: 6.5, y: 17.5, width: 11, height: 4, rx: 1.5 } },
  ],
  droplet: [
    {
      t: 'path',
      c: 'f2',
      a: { d: 'M12 2c3.2 3.3 7.5 8.2 7.5 12.5a7.5 7.5 0 0 1-15 0C4.5 10.2 8.8 5.3 12 2z' },
    },
    { t: 'path', c: 's', a: { d: 'M8.5 14.5a3.5 3.5 0 0 0 3.5 3.5' } },
  ],
  trophy: [
    {
      t: 'path',
      c: 'f2',
      a: { d: 'M7.5 2.5h9A1.5 1.5 0 0 1 18 4v5a6 6 0 0 1-12 0V4a1.5 1.5 0 0 1 1.5-1.5z' },
    },
    { t: 'path', c: 's', a: { d: 'M6 5H3v1.5A3.5 3.5 0 0 0 6.5 10M18 5h3v1.5a3.5 3.5 0 0 1-3.5 3.5' } },
    { t: 'rect', c: 'f', a: { x: 10.75, y: 14.5, width: 2.5, height: 4.5 } },
    { t: 'rect', c: 'f', a: { x: 7, y: 18.5, width: 10, height: 3, rx: 1.5 } },
  ],
  trend: [{ t: 'path', c: 's', a: { d: 'M3 17l6-6 4 4 8-8M15.5 7H21v5.5' } }],
  share: [
    { t: 'rect', c: 'f2', a: { x: 4, y: 9, width: 16, height: 13, rx: 4 } },
    { t: 'path', c: 's', a: { d: 'M12 15.5V3M8 6.5l4-4 4 4' } },
  ],
  play: [
    {
      t: 'path',
      c: 'f',
      a: {
        d: 'M6.5 6.43A2.2 2.2 0 0 1 9.85 4.55L18.94 10.12A2.2 2.2 0 0 1 18.94 13.88L9.85 19.45A2.2 2.2 0 0 1 6.5 17.57z',
      },
    },
  ],
  pause: [
    { t: 'rect', c: 'f', a: { x: 5.5, y: 4, width: 4.5, height: 16, rx: 1.5 } },
    { t: 'rect', c: 'f', a: { x: 14, y: 4, width: 4.5, height: 16, rx: 1.5 } },
  ],
  laptop: [
    { t: 'rect', c: 'f2', a: { x: 4, y: 4, width: 16, height: 11, rx: 2 } },
    { t: 'path', c: 'f', a: { d: 'M3.5 16.5h17l1.6 2.1c.7.9.1 1.9-1 1.9H2.9c-1.1 0-1.7-1-1-1.9z' } },
  ],
  phone: [
    { t: 'rect', c: 'f2', a: { x: 6, y: 2, width: 12, height: 20, rx: 3 } },
    { t: 'rect', c: 'f', a: { x: 10, y: 18, width: 4, height: 1.6, rx: 0.8 } },
  ],
  shield: [
    {
      t: 'path',
      c: 'f2',
      a: {
        d: 'M11 2.2a2.8 2.8 0 0 1 2 0l5.7 2.1a2 2 0 0 1 1.3 1.9V11c0 4.9-2.7 8.4-7 10.6a2.2 2.2 0 0 1-2 0C6.7 19.4 4 15.9 4 11V6.2a2 2 0 0 1 1.3-1.9z',
      },
    },
    { t: 'path', c: 's', a: { d: 'M8.5 12l2.5 2.5 4.5-5' } },
  ],
  flame: [
    {
      t: 'path',
      c: 'f2',
      a: {
        d: 'M12.5 1.8c.8 3.7 6.7 6.2 6.7 12.7a7.2 7.2 0 0 1-14.4 0c0-2.9 1.4-4.9 3-6.5.5 1.2 1 1.9 1.9 2.5C9.5 7.5 10.2 4 12.5 1.8z',
      },
    },
    { t: 'path', c: 'f', a: { d: 'M12.2 12c.5 1.7 2.6 2.6 2.6 5a2.8 2.8 0 0 1-5.6 0c0-2 1.9-3 3-5z' } },
  ],
  bike: [
    { t: 'circle', c: 's', a: { cx: 5.5, cy: 16, r: 3.8 } },
    { t: 'circle', c: 's', a: { cx: 18.5, cy: 16, r: 3.8 } },
    { t: 'path', c: 's', a: { d: 'M5.5 16l4-6.5h6.5L12 16H5.5M18.5 16 15 5.5h2.5' } },
    { t: 'rect', c: 'f', a: { x: 6.5, y: 6, width: 5, height: 2, rx: 1 } },
  ],
  activity: [{ t: 'path', c: 's', a: { d: 'M2.5 12H7l3-8 4 16 3-8h4.5' } }],
  sliders: [
    { t: 'path', c: 's', a: { d: 'M3 7h18M3 17h18' } },
    { t: 'circle', c: 'f', a: { cx: 8.5, cy: 7, r: 3.2 } },
    { t: 'circle', c: 'f', a: { cx: 15.5, cy: 17, r: 3.2 } },
  ],
  bell: [
    {
      t: 'path',
      c: 'f2',
      a: {
        d: 'M12 2.5a6.5 6.5 0 0 1 6.5 6.5c0 4.5 2 5.5 2 7.2a1.3 1.3 0 0 1-1.3 1.3H4.8a1.3 1.3 0 0 1-1.3-1.3C3.5 14.5 5.5 13.5 5.5 9A6.5 6.5 0 0 1 12 2.5z',
      },
    },
    { t: 'path', c: 's', a: { d: 'M9.8 20.5a2.6 2.6 0 0 0 4.4 0' } },
  ],
  heart: [
    {
      t: 'path',
      c: 'f2',
      a: {
        d: 'M12 21c-.5 0-1-.2-1.4-.5C6 17 2 13.4 2 9a5.5 5.5 0 0 1 10-3.2A5.5 5.5 0 0 1 22 9c0 4.4-4 8-8.6 11.5-.4.3-.9.5-1.4.5z',
      },
    },
    { t: 'path', c: 's', a: { d: 'M5.5 9a2.2 2.2 0 0 1 2.2-2.2' } },
  ],
  zap: [
    {
      t: 'path',
      c: 'f',
      a: {
        d: 'M13.63 4.32A1 1 0 0 0 11.87 3.57L4.56 12.36A1 1 0 0 0 5.33 14L9.88 14A1 1 0 0 1 10.88 15.11L10.37 19.68A1 1 0 0 0 12.13 20.43L19.44 11.64A1 1 0 0 0 18.67 10L14.12 10A1 1 0 0 1 13.12 8.89z',
      },
    },
  ],
  weight: [
    { t: 'rect', c: 'f2', a: { x: 3, y: 3, width: 18, height: 18, rx: 5 } },
    { t: 'path', c: 's', a: { d: 'M7 12a5 5 0 0 1 10 0M12 12l1.8-2.2' } },
  ],
  apple: [
    {
      t: 'path',
      c: 'f2',
      a: {
        d: 'M12 7.5c1.3-1 2.8-1.3 4.2-1 2.6.5 4.3 2.8 4.3 6 0 4.3-2.9 9-5.8 9-1 0-1.7-.5-2.7-.5s-1.7.5-2.7.5c-2.9 0-5.8-4.7-5.8-9 0-3.2 1.7-5.5 4.3-6 1.4-.3 2.9 0 4.2 1z',
      },
    },
    { t: 'path', c: 's', a: { d: 'M12 7c0-2.6 1.2-4.1 3.5-4.5' } },
  ],
  moon: [
    {
      t: 'path',
      c: 'f2',
      a: { d: 'M9.7 2.6a1 1 0 0 1 1 1.4 7.5 7.5 0 0 0 9.3 9.9 1 1 0 0 1 1.3 1.2A9.7 9.7 0 1 1 9.7 2.6z' },
    },
    {
      t: 'path',
      c: 'f',
      a: {
        d: 'M17.5 2.2c.3 2.2 1.1 3 3.3 3.3-2.2.3-3 1.1-3.3 3.3-.3-2.2-1.1-3-3.3-3.3 2.2-.3 3-1.1 3.3-3.3z',
      },
    },
  ],
  globe: [
    { t: 'circle', c: 'f2', a: { cx: 12, cy: 12, r: 10 } },
    {
      t: 'path',
      c: 's',
      a: { d: 'M3 12h18M12 3c2.6 2.5 4 5.5 4 9s-1.4 6.5-4 9c-2.6-2.5-4-5.5-4-9s1.4-6.5 4-9z' },
    },
  ],
  coffee: [
    {
      t: 'path',
      c: 'f2',
      a: { d: 'M5 9h11a1 1 0 0 1 1 1v6.5a5 5 0 0 1-5 5H8.5a5 5 0 0 1-5-5v-6A1.5 1.5 0 0 1 5 9z' },
    },
    { t: 'path', c: 's', a: { d: 'M17 11h1.3a2.7 2.7 0 0 1 0 5.5H17M8 2.5v3M12.5 2.5v3' } },
  ],
  history: [
    { t: 'circle', c: 'f2', a: { cx: 12.5, cy: 12, r: 8.5 } },
    { t: 'path', c: 's', a: { d: 'M4 12a8.5 8.5 0 1 1 2.5 6M1.5 9.5 4 12l2.7-2.5M12.5 7.5V12l3 2' } },
  ],
  list: [
    { t: 'circle', c: 'f', a: { cx: 4.5, cy: 6, r: 1.8 } },
    { t: 'circle', c: 'f', a: { cx: 4.5, cy: 12, r: 1.8 } },
    { t: 'circle', c: 'f', a: { cx: 4.5, cy: 18, r: 1.8 } },
    { t: 'path', c: 's', a: { d: 'M10 6h11M10 12h11M10 18h11' } },
  ],
  wifi: [
    {
      t: 'path',
      c: 's',
      a: {
        d: 'M2.5 9.5a13.5 13.5 0 0 1 19 0M6 13.2a8.5 8.5 0 0 1 12 0M9.3 16.7a3.9 3.9 0 0 1 5.4 0M12 20h.01',
      },
    },
  ],
  info: [
    { t: 'circle', c: 'f2', a: { cx: 12, cy: 12, r: 10 } },
    { t: 'path', c: 's', a: { d: 'M12 11.5v5' } },
    { t: 'circle', c: 'f', a: { cx: 12, cy: 7.5, r: 1.3 } },
  ],
  warn: [
    {
      t: 'path',
      c: 'f2',
      a: {
        d: 'M9.74 5.2A2.6 2.6 0 0 1 14.26 5.2L21.01 17.12A2.6 2.6 0 0 1 18.74 21L5.26 21A2.6 2.6 0 0 1 2.99 17.12z',
      },
    },
    { t: 'path', c: 's', a: { d: 'M12 9v4.5M12 17h.01' } },
  ],
  eye: [
    {
      t: 'path',
      c: 'f2',
      a: {
        d: 'M12 4.5c4.7 0 8 3 9.7 6.3.4.8.4 1.6 0 2.4C20 16.5 16.7 19.5 12 19.5S4 16.5 2.3 13.2a2.6 2.6 0 0 1 0-2.4C4 7.5 7.3 4.5 12 4.5z',
      },
    },
    { t: 'circle', c: 'f', a: { cx: 12, cy: 12, r: 3.6 } },
  ],
  repeat: [
    {
      t: 'path',
      c: 's',
      a: { d: 'M17 2l4 4-4 4M21 6H7a4 4 0 0 0-4 4v1M7 22l-4-4 4-4M3 18h14a4 4 0 0 0 4-4v-1' },
    },
  ],
  footprints: [
    {
      t: 'path',
      c: 'f2',
      a: { d: 'M4.2 12.5C3.8 9.8 2.5 8.3 2.5 5.7 2.5 3.4 4 2 5.8 2 8.2 2 9.7 4 9.7 6.8c0 2-.7 3.5-.9 5.2z' },
    },
    { t: 'path', c: 'f', a: { d: 'M4.6 14.5l4.1-.5c.3 2.2-.2 3.7-1.7 3.9-1.5.2-2.3-1.2-2.4-3.4z' } },
    {
      t: 'path',
      c: 'f2',
      a: {
        d: 'M19.8 16.5c.4-2.7 1.7-4.2 1.7-6.8 0-2.3-1.5-3.7-3.3-3.7-2.4 0-3.9 2-3.9 4.8 0 2 .7 3.5.9 5.2z',
      },
    },
    { t: 'path', c: 'f', a: { d: 'M19.4 18.5l-4.1-.5c-.3 2.2.2 3.7 1.7 3.9 1.5.2 2.3-1.2 2.4-3.4z' } },
  ],
  nfc: [
    { t: 'circle', c: 'f', a: { cx: 5.5, cy: 12, r: 2.5 } },
    { t: 'path', c: 's', a: { d: 'M11 8a5.7 5.7 0 0 1 0 8M15.5 4a11.3 11.3 0 0 1 0 16' } },
  ],
  sun: [
    { t: 'circle', c: 'f2', a: { cx: 12, cy: 12, r: 5.5 } },
    {
      t: 'path',
      c: 's',
      a: {
        d: 'M12 2v1.5M12 20.5V22M2 12h1.5M20.5 12H22M4.9 4.9 6 6M18 18l1.1 1.1M4.9 19.1 6 18M18 6l1.1-1.1',
      },
    },
  ],
  card: [
    { t: 'rect', c: 'f2', a: { x: 2, y: 4.5, width: 20, height: 15, rx: 3.5 } },
    { t: 'rect', c: 'f', a: { x: 2, y: 8.5, width: 20, height: 3.5 } },
    { t: 'rect', c: 'f', a: { x: 5.5, y: 14.5, width: 5, height: 2, rx: 1 } },
  ],
  link: [
    {
      t: 'path',
      c: 's',
      a: {
        d: 'M10 14a4.5 4.5 0 0 0 6.4 0l3-3A4.5 4.5 0 0 0 13 4.6l-1.5 1.5M14 10a4.5 4.5 0 0 0-6.4 0l-3 3A4.5 4.5 0 0 0 11 19.4l1.5-1.5',
      },
    },
  ],
  ring: [
    { t: 'circle', c: 'f2', a: { cx: 12, cy: 12, r: 10 } },
    { t: 'path', c: 's', a: { d: 'M12 3A9 9 0 1 1 3.44 9.22' } },
  ],
  map: [
    {
      t: 'path',
      c: 'f2',
      a: {
        d: 'M2.5 6.95A1.2 1.2 0 0 1 3.17 5.87L8.47 3.26A1.2 1.2 0 0 1 9.53 3.27L14.47 5.73A1.2 1.2 0 0 0 15.53 5.74L19.77 3.65A1.2 1.2 0 0 1 21.5 4.73L21.5 17.05A1.2 1.2 0 0 1 20.83 18.13L15.53 20.74A1.2 1.2 0 0 1 14.47 20.73L9.53 18.27A1.2 1.2 0 0 0 8.47 18.26L4.23 20.35A1.2 1.2 0 0 1 2.5 19.27z',
      },
    },
    { t: 'path', c: 's', a: { d: 'M9 4.5V17M15 7v12.5' } },
  ],
  bump: [
    { t: 'rect', c: 'f', a: { x: 7, y: 3.6, width: 3.5, height: 11, rx: 1.75 } },
    { t: 'rect', c: 'f', a: { x: 11.1, y: 2, width: 3.5, height: 12, rx: 1.75 } },
    { t: 'rect', c: 'f', a: { x: 15.2, y: 3.6, width: 3.5, height: 11, rx: 1.75 } },
    {
      t: 'path',
      c: 'f',
      a: { d: 'M7 12h11.7v4a5.8 5.8 0 0 1-5.8 5.8h-1c-1.8 0-3.3-.7-4.5-2L3.3 15a1.9 1.9 0 0 1 2.7-2.7z' },
    },
  ],
  logout: [
    {
      t: 'path',
      c: 's',
      a: { d: 'M13 4H8a4 4 0 0 0-4 4v8a4 4 0 0 0 4 4h5M10 12h11M17.5 8.5 21 12l-3.5 3.5' },
    },
  ],
  doc: [
    { t: 'path', c: 'f2', a: { d: 'M8 2h5.5L20 8.5V18a4 4 0 0 1-4 4H8a4 4 0 0 1-4-4V6a4 4 0 0 1 4-4z' } },
    { t: 'path', c: 'f', a: { d: 'M13.5 2 20 8.5h-4.5a2 2 0 0 1-2-2z' } },
    { t: 'path', c: 's', a: { d: 'M8.5 13h7M8.5 17h4' } },
  ],
  gear: [
    {
      t: 'path',
      c: 'f2',
      a: {
        d: 'M9.47 4.57A.9 .9 0 0 0 10.02 3.85L10.17 2.62A1 1 0 0 1 11.17 1.74L12.83 1.74A1 1 0 0 1 13.83 2.62L13.98 3.85A.9 .9 0 0 0 14.53 4.57L15.47 4.96A.9 .9 0 0 0 16.36 4.84L17.34 4.08A1 1 0 0 1 18.66 4.16L19.84 5.34A1 1 0 0 1 19.92 6.66L19.16 7.64A.9 .9 0 0 0 19.04 8.53L19.43 9.47A.9 .9 0 0 0 20.15 10.02L21.38 10.17A1 1 0 0 1 22.26 11.17L22.26 12.83A1 1 0 0 1 21.38 13.83L20.15 13.98A.9 .9 0 0 0 19.43 14.53L19.04 15.47A.9 .9 0 0 0 19.16 16.36L19.92 17.34A1 1 0 0 1 19.84 18.66L18.66 19.84A1 1 0 0 1 17.34 19.92L16.36 19.16A.9 .9 0 0 0 15.47 19.04L14.53 19.43A.9 .9 0 0 0 13.98 20.15L13.83 21.38A1 1 0 0 1 12.83 22.26L11.17 22.26A1 1 0 0 1 10.17 21.38L10.02 20.15A.9 .9 0 0 0 9.47 19.43L8.53 19.04A.9 .9 0 0 0 7.64 19.16L6.66 19.92A1 1 0 0 1 5.34 19.84L4.16 18.66A1 1 0 0 1 4.08 17.34L4.84 16.36A.9 .9 0 0 0 4.96 15.47L4.57 14.53A.9 .9 0 0 0 3.85 13.98L2.62 13.83A1 1 0 0 1 1.74 12.83L1.74 11.17A1 1 0 0 1 2.62 10.17L3.85 10.02A.9 .9 0 0 0 4.57 9.47L4.96 8.53A.9 .9 0 0 0 4.84 7.64L4.08 6.66A1 1 0 0 1 4.16 5.34L5.34 4.16A1 1 0 0 1 6.66 4.08L7.64 4.84A.9 .9 0 0 0 8.53 4.96z',
      },
    },
    { t: 'circle', c: 'f', a: { cx: 12, cy: 12, r: 3.6 } },
  ],
  image: [
    { t: 'rect', c: 'f2', a: { x: 2.5, y: 3.5, width: 19, height: 17, rx: 4 } },
    { t: 'circle', c: 'f', a: { cx: 8, cy: 8.8, r: 1.9 } },
    {
      t: 'path',
      c: 'f',
      a: {
        d: 'M2.5 16.5l3.6-3.3a2 2 0 0 1 2.7 0l2.4 2.3 3.9-4.2a2 2 0 0 1 2.9 0l3.5 3.7v1.5a4 4 0 0 1-4 4h-11a4 4 0 0 1-4-4z',
      },
    },
  ],
  comment: [
    {
      t: 'path',
      c: 'f2',
      a: {
        d: 'M12 3c5.5 0 10 3.7 10 8.3s-4.5 8.4-10 8.4c-1 0-2-.1-2.9-.4L5 21.5c-.7.4-1.5-.2-1.3-1l.7-3.2C2.9 15.8 2 13.7 2 11.3 2 6.7 6.5 3 12 3z',
      },
    },
    { t: 'circle', c: 'f', a: { cx: 7.8, cy: 11.5, r: 1.3 } },
    { t: 'circle', c: 'f', a: { cx: 12, cy: 11.5, r: 1.3 } },
    { t: 'circle', c: 'f', a: { cx: 16.2, cy: 11.5, r: 1.3 } },
  ],
  userPlus: [
    { t: 'circle', c: 'f', a: { cx: 9, cy: 7.5, r: 4 } },
    {
      t: 'path',
      c: 'f2',
      a: { d: 'M1.5 19c0-3.4 3.3-5.5 7.5-5.5s7.5 2.1 7.5 5.5a2 2 0 0 1-2 2h-11a2 2 0 0 1-2-2z' },
    },
    { t: 'path', c: 's', a: { d: 'M19 6v6M16 9h6' } },
  ],
  chart: [
    { t: 'rect', c: 'f2', a: { x: 3, y: 12, width: 4.5, height: 9, rx: 1.5 } },
    { t: 'rect', c: 'f', a: { x: 9.75, y: 3, width: 4.5, height: 18, rx: 1.5 } },
    { t: 'rect', c: 'f2', a: { x: 16.5, y: 8, width: 4.5, height: 13, rx: 1.5 } },
  ],
  arrowDown: [{ t: 'path', c: 's', a: { d: 'M12 4v16M5.5 13.5 12 20l6.5-6.5' } }],
  arrowUp: [{ t: 'path', c: 's', a: { d: 'M12 20V4M5.5 10.5 12 4l6.5 6.5' } }],
  bulb: [
    {
      t: 'path',
      c: 'f2',
      a: {
        d: 'M12 2a7 7 0 0 1 7 7c0 2.6-1.3 4.3-2.6 5.6-.6.6-.9 1.2-.9 1.9H8.5c0-.7-.3-1.3-.9-1.9C6.3 13.3 5 11.6 5 9a7 7 0 0 1 7-7z',
      },
    },
    { t: 'path', c: 's', a: { d: 'M8.5 9A3.5 3.5 0 0 1 12 5.5' } },
    { t: 'rect', c: 'f', a: { x: 8.5, y: 18, width: 7, height: 1.6, rx: 0.8 } },
    { t: 'rect', c: 'f', a: { x: 10, y: 20.7, width: 4, height: 1.6, rx: 0.8 } },
  ],
  barbell: [
    { t: 'path', c: 's', a: { d: 'M1.5 12h21' } },
    { t: 'rect', c: 'f', a: { x: 2.8, y: 8, width: 2.4, height: 8, rx: 1 } },
    { t: 'rect', c: 'f', a: { x: 5.7, y: 3.5, width: 3, height: 17, rx: 1.3 } },
    { t: 'rect', c: 'f', a: { x: 15.3, y: 3.5, width: 3, height: 17, rx: 1.3 } },
    { t: 'rect', c: 'f', a: { x: 18.8, y: 8, width: 2.4, height: 8, rx: 1 } },
  ],
  cable: [
    { t: 'rect', c: 'f2', a: { x: 2.5, y: 9, width: 8, height: 12.5, rx: 2 } },
    { t: 'path', c: 's', a: { d: 'M6.5 9V6a3 3 0 0 1 3-3H14a3 3 0 0 1 3 3v7M17 13l-4 6.5h8z' } },
    { t: 'rect', c: 'f', a: { x: 2.5, y: 13.5, width: 8, height: 2 } },
  ],
  machine: [
    { t: 'rect', c: 'f2', a: { x: 12.5, y: 2.5, width: 9, height: 19, rx: 2.5 } },
    { t: 'rect', c: 'f', a: { x: 12.5, y: 8, width: 9, height: 2 } },
    { t: 'rect', c: 'f', a: { x: 12.5, y: 12.5, width: 9, height: 2 } },
    { t: 'path', c: 's', a: { d: 'M3 7v10h6M3 21.5V17M9 21.5V17' } },
  ],
  bodyweight: [
    { t: 'circle', c: 'f', a: { cx: 12, cy: 4.5, r: 2.8 } },
    { t: 'path', c: 's', a: { d: 'M4 5l4.5 5.5h7L20 5M10 15.5 8.5 22M14 15.5l1.5 6.5' } },
    { t: 'path', c: 'f', a: { d: 'M8.5 9.5h7l-.7 7H9.2z' } },
  ],
  kettlebell: [
    { t: 'path', c: 's', a: { d: 'M8 10.5C5.5 6 7.5 3 12 3s6.5 3 4 7.5' } },
    {
      t: 'path',
      c: 'f2',
      a: {
        d: 'M12 8.5a7 7 0 0 1 5.4 11.5c-.9 1.1-2 1.5-3.2 1.5H9.8c-1.2 0-2.3-.4-3.2-1.5A7 7 0 0 1 12 8.5z',
      },
    },
    { t: 'circle', c: 'f', a: { cx: 12, cy: 15, r: 2.6 } },
  ],
  smith: [
    { t: 'rect', c: 'f2', a: { x: 5.5, y: 2, width: 3, height: 20, rx: 1.5 } },
    { t: 'rect', c: 'f2', a: { x: 15.5, y: 2, width: 3, height: 20, rx: 1.5 } },
    { t: 'path', c: 's', a: { d: 'M2 11h20' } },
    { t: 'rect', c: 'f', a: { x: 1.5, y: 6.5, width: 3, height: 9, rx: 1.2 } },
    { t: 'rect', c: 'f', a: { x: 19.5, y: 6.5, width: 3, height: 9, rx: 1.2 } },
  ],
  ezBar: [
    { t: 'path', c: 's', a: { d: 'M2 12h5.5l2-2.5 2.5 5 2.5-5 2 2.5H22' } },
    { t: 'rect', c: 'f', a: { x: 2.5, y: 5.5, width: 3.2, height: 13, rx: 1.4 } },
    { t: 'rect', c: 'f', a: { x: 18.3, y: 5.5, width: 3.2, height: 13, rx: 1.4 } },
  ],
  band: [
    { t: 'ellipse', c: 's', a: { cx: 12, cy: 12, rx: 8, ry: 5.5 } },
    { t: 'rect', c: 'f', a: { x: 1.5, y: 8, width: 5, height: 8, rx: 2.2 } },
    { t: 'rect', c: 'f', a: { x: 17.5, y: 8, width: 5, height: 8, rx: 2.2 } },
  ],
  swim: [
    { t: 'circle', c: 'f', a: { cx: 18, cy: 9.8, r: 2.6 } },
    {
      t: 'path',
      c: 'f',
      a: {
        d: 'M4.71 15.8A1 1 0 0 1 4.02 14.07L9.2 9.16A1 1 0 0 1 10.68 9.27L14.53 14.18A1 1 0 0 1 13.75 15.8z',
      },
    },
    {
      t: 'path',
      c: 's',
      a: {
        d: 'M10 9.5 7 6l5.5-2M2 19.2c1.7 0 1.7 1.5 3.3 1.5s1.7-1.5 3.4-1.5 1.6 1.5 3.3 1.5 1.7-1.5 3.3-1.5 1.7 1.5 3.4 1.5 1.6-1.5 3.3-1.5',
      },
    },
  ],
  stairs: [
    { t: 'path', c: 'f2', a: { d: 'M2.5 17h5v-4.5h5V8h5V3.5h4V19a2.5 2.5 0 0 1-2.5 2.5H2.5z' } },
    { t: 'path', c: 's', a: { d: 'M2.5 17h5v-4.5h5V8h5V3.5h4' } },
  ],
  rower: [
    { t: 'circle', c: 'f', a: { cx: 8.5, cy: 5, r: 2.6 } },
    { t: 'path', c: 's', a: { d: 'M8 9.5 6 16.5h5l3.5-2.5M8.5 11h6M2.5 20.5h19' } },
    { t: 'circle', c: 's', a: { cx: 18.5, cy: 12.5, r: 3 } },
  ],
  jumpRope: [
    { t: 'rect', c: 'f', a: { x: 3.5, y: 2, width: 4, height: 8.5, rx: 2 } },
    { t: 'rect', c: 'f', a: { x: 16.5, y: 2, width: 4, height: 8.5, rx: 2 } },
    {
      t: 'path',
      c: 's',
      a: { d: 'M5.5 10.5c0 4 13 3.5 13 7.5 0 2-2.5 3.5-6.5 3.5S5.5 20 5.5 18c0-4 13-3.5 13-7.5' },
    },
  ],
  abWheel: [
    { t: 'circle', c: 'f2', a: { cx: 12, cy: 12, r: 8 } },
    { t: 'circle', c: 'f', a: { cx: 12, cy: 12, r: 3 } },
    { t: 'rect', c: 'f', a: { x: 0.8, y: 10, width: 5.5, height: 4, rx: 2 } },
    { t: 'rect', c: 'f', a: { x: 17.7, y: 10, width: 5.5, height: 4, rx: 2 } },
  ],
  sled: [
    { t: 'path', c: 's', a: { d: 'M2 21h16.5a3 3 0 0 0 3-3M5.5 21V3.5' } },
    { t: 'rect', c: 'f', a: { x: 8.5, y: 16, width: 10, height: 3, rx: 1.2 } },
    { t: 'rect', c: 'f2', a: { x: 8.5, y: 12, width: 10, height: 3, rx: 1.2 } },
    { t: 'rect', c: 'f2', a: { x: 8.5, y: 8, width: 10, height: 3, rx: 1.2 } },
  ],
} as const satisfies Record<string, readonly IconElement[]>;

/**
 * Taken from the keys of the table, so a new entry is a valid name at once, and removing or
 * renaming one makes the compiler report the places that still use it. Annotating the table as a
 * Record<string, ...> would lose this, since any string would then pass as a name.
 */
export type IconName = keyof typeof BROVIK_ICONS;
