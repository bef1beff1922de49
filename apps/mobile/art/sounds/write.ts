// Writes the alarm sounds: `npx tsx apps/mobile/art/sounds/write.ts`.
import { mkdirSync, writeFileSync } from 'node:fs';

import { tunes } from './tunes';
import { wavOf } from './wav';

/**
 * The slash at the end matters: without it, each name.wav would resolve beside the sounds folder,
 * not in it.
 */
const folder = new URL('../../assets/sounds/', import.meta.url);
mkdirSync(folder, { recursive: true });
for (const [name, compose] of Object.entries(tunes)) {
  writeFileSync(new URL(`${name}.wav`, folder), wavOf(compose()));
}
