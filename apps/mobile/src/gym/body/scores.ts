/*
 * Turns a scan's muscle scores into colours for the body figure, and writes numbers with their
 * sign. A muscle without a score, or with one of too little confidence, gets no colour at all
 * rather than a low one.
 */
import {
  type BodyScan,
  GYM_MUSCLES,
  type GymMuscle,
  roundTo,
  SCAN_MIN_CONFIDENCE,
  type ScanMuscle,
} from '@brovik/shared';

import { ZONE } from '@/gym/widgets';

/** The colours of a muscle's score. */
export const SCORE_ZONE = { under: ZONE.under, mid: ZONE.range, high: ZONE.max };

/** A muscle's score, if the photos showed enough of it. */
export function seen(scan: Pick<BodyScan, 'muscles'> | undefined, muscle: GymMuscle): ScanMuscle | undefined {
  const result = scan?.muscles[muscle];
  return result && result.confidence >= SCAN_MIN_CONFIDENCE ? result : undefined;
}

/**
 * Both limits belong to the higher zone: 70 is high, 69 and 50 are mid, 49 is under. The labels of
 * the score legend repeat these limits and have to change with them.
 */
function zoneOf(score: number): string {
  if (score >= 70) return SCORE_ZONE.high;
  return score >= 50 ? SCORE_ZONE.mid : SCORE_ZONE.under;
}

/** What colours the body figure. */
export const scanFills = (scan: Pick<BodyScan, 'muscles'>): Partial<Record<GymMuscle, string>> =>
  Object.fromEntries(
    GYM_MUSCLES.flatMap((muscle) => {
      const result = seen(scan, muscle);
      // An empty list makes `flatMap` leave the muscle out, so it has no key in the result.
      return result ? [[muscle, zoneOf(result.score)]] : [];
    }),
  );

/** "+2.4", "−3" or "0". */
export function signed(value: number, decimals = 0): string {
  // Rounded before the sign is chosen: −0.3 without decimals becomes "0", not "−0".
  const rounded = roundTo(value, decimals);
  const size = Math.abs(rounded).toFixed(decimals);
  if (rounded === 0) return size;
  return (rounded > 0 ? '+' : '−') + size;
}
