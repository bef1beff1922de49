/*
 * Picks the one tip that fits the moment. The kind of phase decides first: warm-up, cool-down and
 * rest need no heart rate, while hard and steady parts go by how the heart rate stands to the
 * zone. Without a zone or a state they fall back to advice by feel, and a steady part may have no
 * tip at all.
 */
import type { CardioPhase, CardioPlan, CardioType } from '@brovik/shared';

import { type HeartZone, percent, type ZoneState } from './zones';

export type CardioTip = { lead: string; body: string };

const tip = (lead: string, body: string): CardioTip => ({ lead, body });

/**
 * Types that aren't listed get the general words, here and in `DOWN`.
 */
const MOVING: Partial<Record<CardioType, string>> = {
  run: 'Keep jogging',
  bike: 'Keep spinning',
  row: 'Keep rowing light',
};
const keepMoving = (type: CardioType): string => `${MOVING[type] ?? 'Keep moving'}, don’t stop.`;

const DOWN: Partial<Record<CardioType, string>> = {
  run: 'Walk it down.',
  walk: 'Walk it down.',
  bike: 'Spin it down.',
  row: 'Row it down.',
};

/** In a shorter rest there is only time to breathe. */
const MOVING_REST_SEC = 30;

/** "the 4 minutes are", or "the rep is" */
function repWords(workSec = 0): string {
  // 240 s gives "the 4 minutes are"; 90 or 150 s gives "the rep is". Starting at two minutes also
  // keeps the plural right.
  const isWhole = workSec >= 120 && workSec % 60 === 0;
  return isWhole ? `the ${workSec / 60} minutes are` : 'the rep is';
}

function workTip({ intervals }: CardioPlan, zone?: HeartZone, state?: ZoneState): CardioTip {
  // Comes before the state, since without a zone there is nothing to hold the heart rate against.
  if (!zone) return tip('All out.', 'Your heart rate can’t catch up in a rep this short. Go by feel.');
  switch (state) {
    case 'climbing':
      return tip('Hold the pace.', 'Your heart lags 1–2 minutes behind your legs. It’ll get there.');
    case 'push':
      return tip('Push a little.', 'You should only manage a few words.');
    case 'over': {
      // The upper end of the zone as a share of the max heart rate.
      const most = percent(zone.share[1]);
      return tip(
        'Ease off a touch.',
        `Above ${most}% you’ll fade before ${repWords(intervals?.workSec)} up.`,
      );
    }
    case 'in':
      return tip('Stay right here.', 'Minutes this close to your max are what raise your VO₂ max.');
    // Also the case where no heart rate is coming in.
    default:
      return tip('Hard but steady.', 'Breathing hard, only a few words at a time.');
  }
}

function steadyTip({ id, cue }: CardioPlan, zone?: HeartZone, state?: ZoneState): CardioTip | undefined {
  // The run screen shows the plan's own cue instead when there is no tip.
  if (!zone) return undefined;
  const isTempo = id === 'tempo_run';
  switch (state) {
    case 'climbing':
      return tip('Settle in.', 'Your heart takes a few minutes to find its pace.');
    case 'push':
      return tip(
        'Pick it up a little.',
        isTempo ? 'Comfortably hard: a few words at a time.' : 'Breathing deeper, still able to talk.',
      );
    case 'over':
      return tip(
        'Ease off a touch.',
        isTempo
          ? 'Tempo is comfortably hard, not all out.'
          : 'If you can’t talk in full sentences, you’re past easy.',
      );
    case 'in':
      return tip(
        'Hold this.',
        isTempo
          ? 'Tempo raises the pace you can hold before you tire.'
          : 'Easy minutes build your aerobic base: a stronger heart and more mitochondria.',
      );
    default:
      // The full stop is added here, so a cue is expected to come without one.
      return cue ? tip('Go by feel.', `${cue}.`) : undefined;
  }
}

/** What to tell the user now. Without a fresh heart rate there is no state. */
export function cardioTip(
  plan: CardioPlan,
  { kind, sec }: CardioPhase,
  zone?: HeartZone,
  state?: ZoneState,
): CardioTip | undefined {
  // Each kind returns, so none falls through to the next.
  switch (kind) {
    case 'warmup':
      return tip(
        'Ease in.',
        'A warm body gets oxygen to your legs faster, so rep 1 reaches the zone sooner.',
      );
    case 'cooldown':
      return tip(DOWN[plan.type] ?? 'Ease it down.', 'A fit heart drops 20+ bpm in the first minute.');
    case 'rest':
      // This is the length of the whole rest, not what is left of it, so the tip stays the same
      // throughout. Exactly 30 s still counts as long enough to move.
      return sec >= MOVING_REST_SEC
        ? tip(keepMoving(plan.type), 'Moving clears lactate faster than standing still.')
        : tip('Breathe.', 'Long breaths out, then go again.');
    case 'work':
      return workTip(plan, zone, state);
    case 'steady':
      return steadyTip(plan, zone, state);
  }
}
