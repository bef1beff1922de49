import { MARK_BEARD, MARK_DISC, MARK_FIGURE } from '../../apps/mobile/src/ui/brand/mark';
import { BROVIK_ICONS, type IconElement } from '../../apps/mobile/src/ui/icons/drawings';
import { light } from '../../apps/mobile/src/ui/palette';
import { PAGE_ICONS } from '../src/pages/page-icons';

const PAINT = {
  s: 'fill="none" stroke="currentColor" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"',
  f: 'fill="currentColor"',
  f2: 'fill="currentColor" fill-opacity="0.38"',
};

function markup(drawing: readonly IconElement[]) {
  const shapes = drawing.map(({ t, c, a }) => {
    const place = Object.entries(a).map(([name, value]) => `${name}="${value}"`);
    return `<${t} ${place.join(' ')} ${PAINT[c]}/>`;
  });
  return `<svg viewBox="0 0 24 24" aria-hidden="true">${shapes.join('')}</svg>`;
}

/** The script that gives a page its table of icons. */
export const iconScript = () =>
  `var ICONS = ${JSON.stringify(Object.fromEntries(PAGE_ICONS.map((name) => [name, markup(BROVIK_ICONS[name])])))};\n`;

/** The full app's palette as style variables: `accentSoft` is `--accent-soft`. */
export function themeStyles() {
  const kebab = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);
  const { statusBar, ...palette } = light;
  const variables = Object.entries(palette).map(([name, value]) => `  --${kebab(name)}: ${value};\n`);
  return `:root {\n${variables.join('')}}\n`;
}

/** The product's round mark, which the Block carries. */
export const markPicture = () => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100">
  <linearGradient id="disc" x2="0" y2="1">
    <stop stop-color="${MARK_DISC.top}"/><stop offset="1" stop-color="${MARK_DISC.bottom}"/>
  </linearGradient>
  <circle cx="50" cy="50" r="50" fill="url(#disc)"/>
  <g transform="${MARK_DISC.figure}" fill="#fff">
    <path fill-rule="evenodd" d="${MARK_FIGURE}"/><path d="${MARK_BEARD}"/>
  </g>
</svg>
`;
