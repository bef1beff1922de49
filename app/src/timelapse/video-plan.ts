import { minutesLabel } from '@brovik/shared';
import { type ComposeJob, MIN_FRAMES, type Picture } from './film';

export const FPS = 30;
/** How long the video is without its pause cards, in frames. */
const [LEAST, MOST] = [10 * FPS, 20 * FPS];

/** What the video shows next: a picture of the film for one frame, or a pause card for a second. */
export type Shot = { picture: Picture; poster: boolean } | { pause: number };

/** Spreads a film over ten to twenty seconds; null when there is too little of it. */
export function planVideo(frames: ComposeJob['frames']): Shot[] | null {
  const pictures: Picture[] = [];
  const pauses: { after: number; pause: number }[] = [];
  for (const entry of frames) {
    if ('pause' in entry) pauses.push({ after: Math.max(0, pictures.length - 1), pause: entry.pause });
    else if (entry.s || entry.c) pictures.push(entry);
  }
  if (pictures.length < MIN_FRAMES) return null;

  const count = Math.min(MOST, Math.max(LEAST, pictures.length));
  const shots: Shot[] = [];
  for (let i = 0; i < count; i++) {
    const index = Math.floor((i * pictures.length) / count);
    const picture = pictures[index] as Picture;
    shots.push({ picture, poster: i === Math.floor(count / 2) });
    while (pauses[0] && pauses[0].after <= index) shots.push({ pause: pauses.shift()?.pause ?? 0 });
  }
  return shots;
}

export const pauseLabel = (sec: number): string => (sec < 60 ? `${sec} s` : minutesLabel(sec / 60));
