// Draws the app's pictures: the goat, the meals and the stores' marks: `npx tsx apps/mobile/art/draw.ts`.
import { mkdirSync, writeFileSync } from 'node:fs';
import { MEAL_STORES } from '@brovik/shared';

import { STORE_SIZES } from '../src/food/plan/store-sizes';
import { CLIMB_FRAMES, climbFrame } from './climb';
import { coachPicture, coachPoses } from './coach';
import { mealPictures } from './meals';
import { storeMark } from './stores';
import { titled } from './svg';

/**
 * Resolved from this script's own place, so the working directory does not matter. The closing
 * slash is needed for names to land inside the folder.
 */
const folder = new URL('../assets/coach/', import.meta.url);
// recursive also makes the parent folder and accepts one that exists, so the script can run again
// and overwrite its pictures.
mkdirSync(new URL('goat/', folder), { recursive: true });

for (let index = 0; index < CLIMB_FRAMES; index++) {
  writeFileSync(new URL(`goat/frame-${index}.svg`, folder), climbFrame(index));
}
for (const [name, pose] of Object.entries(coachPoses)) {
  writeFileSync(new URL(`${name}.svg`, folder), coachPicture(pose));
}

/**
 * Twice the MIDDLE that food.ts draws around, so the dishes sit in the centre; change the two
 * together.
 */
const MEAL = 504;
for (const [key, food] of Object.entries(mealPictures)) {
  const svg = titled(`A meal: ${key}`)(MEAL, MEAL, `0 0 ${MEAL} ${MEAL}`, food);
  writeFileSync(new URL(`../assets/meals/${key}.svg`, import.meta.url), svg);
}

const stores = new URL('../assets/stores/', import.meta.url);
mkdirSync(stores, { recursive: true });
for (const { id, name } of MEAL_STORES) {
  // The viewBox has the same size as the picture, so a mark is drawn in its store's own units.
  const [w, h] = STORE_SIZES[id];
  writeFileSync(
    new URL(`${id}.svg`, stores),
    titled(name.replace('&', '&amp;'))(w, h, `0 0 ${w} ${h}`, storeMark(id)),
  );
}
