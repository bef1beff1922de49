import { type CardioPlan, cardioPhases, clock } from '@brovik/shared';

import type { CardioCue } from '@/gym/data';

/** What begins within a second is heard too late to be of use. */
const SOON_SEC = 1;

/** What there is to announce from so many seconds into the plan on: each phase as it begins, and the end. */
export function cuesFrom(plan: CardioPlan, seconds: number): CardioCue[] {
  let at = 0;
  const cues = cardioPhases(plan).map(({ label, sec }): CardioCue => {
    const inSec = at - seconds;
    at += sec;
    return { inSec, title: label, body: `${clock(sec)} · ${plan.name}` };
  });
  cues.push({ inSec: at - seconds, title: 'Done', body: `${plan.name}: log it in Brovik` });
  return cues.filter(({ inSec }) => inSec > SOON_SEC);
}
