// Draws the app's pictures of the goat: `npx tsx apps/mobile/art/draw.ts`.
import { mkdirSync, writeFileSync } from 'node:fs';

import { CLIMB_FRAMES, climbFrame } from './climb';
import { coachPicture, coachPoses } from './coach';

const folder = new URL('../assets/coach/', import.meta.url);
mkdirSync(new URL('goat/', folder), { recursive: true });

for (let index = 0; index < CLIMB_FRAMES; index++) {
  writeFileSync(new URL(`goat/frame-${index}.svg`, folder), climbFrame(index));
}
for (const [name, pose] of Object.entries(coachPoses)) {
  writeFileSync(new URL(`${name}.svg`, folder), coachPicture(pose));
}
