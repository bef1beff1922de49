// The first-generation kit keeps its own constants, apart from the theme.

export const palette = {
  bg: '#FBFBFD',
  surface: '#FFFFFF',
  surfaceAlt: '#F4F4F8',
  surfaceSunken: '#EEEEF3',
  border: '#ECECF1',
  borderStrong: '#DEDEE6',
  text: '#0B0B12',
  textSecondary: 'rgba(11,11,18,0.62)',
  textTertiary: 'rgba(11,11,18,0.40)',
  onAccent: '#FFFFFF',
  accent: '#6D5EF7',
  accentDeep: '#4D3FD6',
  accentSoft: 'rgba(109,94,247,0.10)',
  accentBorder: 'rgba(109,94,247,0.22)',
  gradientFrom: '#7C6CFF',
  gradientTo: '#5B8DEF',
  glow: 'rgba(124,108,255,0.35)',
  hot: '#FF8A3D',
  hotSoft: 'rgba(255,138,61,0.16)',
  success: '#15B077',
  successSoft: 'rgba(21,176,119,0.12)',
  warn: '#F0A11A',
  warnSoft: 'rgba(240,161,26,0.12)',
  danger: '#F2545B',
  dangerSoft: 'rgba(242,84,91,0.12)',
} as const;

/**
 * Steps for padding, margin and gaps, in density-independent units.
 */
export const space = { xs: 4, sm: 8, md: 12, base: 16, lg: 24, xl: 32, xxl: 48, huge: 64 } as const;

/**
 * `pill` is far more than half the height of the parts that use it. The radius is cut down to what
 * fits, which gives fully round ends at whatever height the content needs.
 */
export const radii = { sm: 10, md: 16, lg: 22, xl: 28, pill: 999 } as const;

/**
 * `sans` and `rounded` name the same system font, so text styles using either look alike until one
 * of them is changed.
 */
const fonts = { sans: 'System', rounded: 'System', mono: 'monospace' } as const;

/**
 * Ready text styles, with the font families alongside. `as const` keeps a weight such as '800' a
 * literal, which the platform's style type requires; as a plain string it would be refused.
 */
export const type = {
  fonts,
  display: { fontSize: 34, lineHeight: 40, fontWeight: '800', fontFamily: fonts.rounded },
  h1: { fontSize: 26, lineHeight: 32, fontWeight: '700', fontFamily: fonts.rounded },
  h2: { fontSize: 20, lineHeight: 26, fontWeight: '700', fontFamily: fonts.rounded },
  body: { fontSize: 16, lineHeight: 24, fontWeight: '400', fontFamily: fonts.sans },
  bodyStrong: { fontSize: 16, lineHeight: 24, fontWeight: '600', fontFamily: fonts.sans },
  small: { fontSize: 14, lineHeight: 20, fontWeight: '500', fontFamily: fonts.sans },
  caption: { fontSize: 12, lineHeight: 16, fontWeight: '700', fontFamily: fonts.sans },
  mono: { fontSize: 28, lineHeight: 32, fontWeight: '700', fontFamily: fonts.mono },
} as const;

/**
 * Screen caps its column at `maxContentWidth`, and Button uses `minTapTarget` as its least height.
 */
export const layout = { maxContentWidth: 560, tabBarHeight: 68, minTapTarget: 44 } as const;

/** Nothing of this kit casts a shadow. Its members say which level they stand on all the same. */
export const shadow = (_level: 1 | 2 | 3) => ({});
