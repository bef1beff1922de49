import type { LOUD_ALARM_SOUNDS } from '@brovik/shared';

import chime from '../../../../assets/sounds/chime.wav';
import classic from '../../../../assets/sounds/classic.wav';
import radar from '../../../../assets/sounds/radar.wav';
import siren from '../../../../assets/sounds/siren.wav';
import type * as phone from './preview';

const files: Record<(typeof LOUD_ALARM_SOUNDS)[number], string | number> = { siren, classic, radar, chime };
/** An alarm's own level is for a phone across the room; at a desk it would hurt. */
const VOLUME = 0.3;

export const startPreview: typeof phone.startPreview = (name) => {
  const source = Object.hasOwn(files, name) ? files[name as keyof typeof files] : siren;
  const audio = new Audio(String(source));
  audio.loop = true;
  audio.volume = VOLUME;
  // The browser may refuse to play, or be told to stop before it began.
  audio.play().catch(() => {});
  return () => audio.pause();
};
