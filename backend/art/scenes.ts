// The pictures that a development backend's people post, put together from drawings of the Fluent Emoji set.
import { createRequire } from 'node:module';

const require = createRequire(import.meta.url);
const { icons } = require('@iconify-json/fluent-emoji/icons.json') as {
  icons: Record<string, { body: string }>;
};

let drawn = 0;

/** One drawing of the set, so many points wide, with its middle at a place. */
function at(name: string, x: number, y: number, size: number, turn = 0): string {
  const icon = icons[name];
  if (!icon) throw new Error(`There is no drawing "${name}".`);
  // Its gradients are named by ids, which have to differ within a picture.
  const own = `d${++drawn}`;
  const body = icon.body
    .replace(/id="([^"]+)"/g, `id="${own}$1"`)
    .replace(/url\(#([^)]+)\)/g, `url(#${own}$1)`);
  const scale = size / 32;
  return `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale}) translate(-16 -16)">${body}</g>`;
}

const rect = (x: number, y: number, width: number, height: number, fill: string, more = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${fill}" ${more}/>`;
const ellipse = (cx: number, cy: number, rx: number, ry: number, fill: string, more = '') =>
  `<ellipse cx="${cx}" cy="${cy}" rx="${rx}" ry="${ry}" fill="${fill}" ${more}/>`;

const fade = (id: string, from: string, to: string) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`;

export interface Scene {
  width: number;
  height: number;
  body: string;
}

const scene = (width: number, height: number, ...shapes: string[]): Scene => ({
  width,
  height,
  body: shapes.join(''),
});

/** A face on a colour of its own. */
const face = (drawing: string, from: string, to: string) =>
  scene(
    256,
    256,
    `<defs>${fade('wall', from, to)}</defs>`,
    rect(0, 0, 256, 256, 'url(#wall)'),
    at(drawing, 128, 142, 236),
  );

/** A dish on a table, seen from above. */
const dish = (cloth: string, ...on: string[]) =>
  scene(
    720,
    900,
    rect(0, 0, 720, 900, cloth),
    ...Array.from({ length: 9 }, (_, line) => rect(0, line * 104, 720, 3, 'rgba(0,0,0,0.06)')),
    ellipse(372, 480, 312, 312, 'rgba(0,0,0,0.16)'),
    ellipse(360, 462, 308, 308, '#ffffff'),
    ellipse(360, 462, 250, 250, '#f1eff6'),
    ...on,
  );

/** A gym: a wall, a floor, and who trains there. */
const gym = (width: number, height: number, wall: string, ...on: string[]) => {
  const floor = height * 0.74;
  return scene(
    width,
    height,
    `<defs>${fade('wall', wall, '#20242f')}</defs>`,
    rect(0, 0, width, floor, 'url(#wall)'),
    ...[0.2, 0.5, 0.8].map((x) => rect(width * x - 50, 44, 100, 14, '#fdf6d8', 'rx="7" opacity="0.9"')),
    rect(0, floor, width, height - floor, '#3a3f4c'),
    rect(0, floor, width, 8, '#4c5262'),
    ellipse(width / 2, floor + (height - floor) * 0.5, width * 0.36, 26, 'rgba(0,0,0,0.35)'),
    ...on,
  );
};

/** A figure in front of a mirror, from the app's own body map. */
const mirror = (silhouette: readonly string[], muscles: readonly { d: string; sx: number }[]) =>
  scene(
    600,
    800,
    `<defs>${fade('wall', '#e9e4f3', '#cfc6e4')}</defs>`,
    rect(0, 0, 600, 800, 'url(#wall)'),
    rect(70, 36, 460, 728, '#f8f6fd', 'rx="28"'),
    rect(86, 52, 428, 696, '#dfd9ee', 'rx="18"'),
    ellipse(300, 716, 130, 16, 'rgba(40,30,90,0.18)'),
    `<g transform="translate(138 70) scale(1.62)">`,
    ...silhouette.map((d) => `<path d="${d}" fill="#aca4c4"/>`),
    ...muscles.map(
      ({ d, sx }) =>
        `<path d="${d}" fill="#c6bfda" stroke="#aca4c4" stroke-width="1.4" transform="translate(100 0) scale(${sx} 1) translate(-100 0)"/>`,
    ),
    '</g>',
  );

/** A desk at a window, at some time of the day from 0 to 1. */
export function desk(width: number, height: number, time = 0.3, work = 'laptop'): Scene {
  const top = height * 0.68;
  const evening = Math.max(0, (time - 0.55) / 0.45);
  const mix = (day: number, night: number) => Math.round(day + (night - day) * evening);
  const sky = `rgb(${mix(150, 44)},${mix(205, 36)},${mix(245, 92)})`;
  const low = `rgb(${mix(226, 246)},${mix(240, 140)},${mix(252, 110)})`;
  const [left, wide, up, high] = [width * 0.12, width * 0.76, height * 0.08, height * 0.46];
  const sunX = left + wide * (0.06 + time * 0.88);
  const sunY = up + high * (0.86 - Math.sin(time * Math.PI) * 0.66);
  return scene(
    width,
    height,
    `<defs>${fade('sky', sky, low)}<clipPath id="pane"><rect x="${left}" y="${up}" width="${wide}" height="${high}" rx="14"/></clipPath></defs>`,
    rect(0, 0, width, height, `rgb(${mix(240, 92)},${mix(232, 78)},${mix(222, 110)})`),
    `<g clip-path="url(#pane)">`,
    rect(left, up, wide, high, 'url(#sky)'),
    at(evening > 0.75 ? 'crescent-moon' : 'sun', sunX, sunY, width * 0.15),
    at('mountain', left + wide * 0.28, up + high * 0.98, width * 0.34),
    at('evergreen-tree', left + wide * 0.72, up + high * 0.95, width * 0.2),
    '</g>',
    rect(left, up, wide, high, 'none', 'rx="14" stroke="#ffffff" stroke-width="12"'),
    rect(left + wide / 2 - 5, up, 10, high, '#ffffff'),
    rect(0, top, width, height - top, '#a9744f'),
    rect(0, top, width, 12, '#c08a62'),
    at('potted-plant', width * 0.15, top - height * 0.04, width * 0.2),
    at(work, width * 0.5, top + height * 0.02, width * 0.42),
    at('hot-beverage', width * 0.82, top + height * 0.06, width * 0.16),
  );
}

type Figure = Parameters<typeof mirror>;

export const scenes = (front: Figure, back: Figure): Record<string, Scene> => ({
  'face-maya': face('woman-curly-hair-medium-dark', '#ffd6a5', '#ff9f7a'),
  'face-theo': face('man-beard-medium-light', '#bde0fe', '#7aa7f0'),
  'face-priya': face('woman-medium', '#d8f3c8', '#86c99a'),
  'face-jonas': face('man-red-hair-light', '#e4d7ff', '#a58be8'),
  'face-aiko': face('woman-light', '#ffd0e0', '#f08fb2'),
  'meal-bowl': dish('#d9b48f', at('green-salad', 360, 470, 400), at('lemon', 600, 780, 110, 20)),
  'meal-pancakes': dish('#8fb0c9', at('pancakes', 360, 455, 400), at('hot-beverage', 610, 120, 170)),
  'meal-noodles': dish('#7d8b74', at('steaming-bowl', 360, 450, 430), at('chopsticks', 620, 760, 190, 15)),
  'lift-press': gym(720, 960, '#6c63c9', at('woman-lifting-weights-medium-dark', 360, 590, 520)),
  'lift-done': gym(
    720,
    960,
    '#c9636f',
    at('flexed-biceps-medium-dark', 360, 560, 400),
    at('sports-medal', 580, 240, 150, 12),
  ),
  'lift-wide': gym(960, 720, '#3f8f86', at('man-lifting-weights-medium-light', 470, 420, 420)),
  'task-desk': desk(960, 720, 0.32),
  'task-paint': desk(720, 900, 0.2, 'artist-palette'),
  'scan-front': mirror(...front),
  'scan-back': mirror(...back),
});
