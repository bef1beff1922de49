// Draws the app's pictures of the goat: `npx tsx apps/mobile/art/draw.ts`.
import { mkdirSync, writeFileSync } from 'node:fs';

import { CLIMB_FRAMES, climbFrame } from './climb';

const folder = new URL('../assets/coach/goat/', import.meta.url);
mkdirSync(folder, { recursive: true });

for (let index = 0; index < CLIMB_FRAMES; index++) {
  writeFileSync(new URL(`frame-${index}.svg`, folder), climbFrame(index));
}
