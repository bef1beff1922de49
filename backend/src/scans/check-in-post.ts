/*
 * Builds the summary that a check-in's post carries in the feed. The muscle scores are boiled down
 * to one short line, and with an earlier check-in the summary also tells the change since then.
 */
import {
  type BodyScan,
  type FeedPost,
  GYM_MUSCLE_LABEL,
  SCAN_MIN_CONFIDENCE,
  scanPoses,
  TARGET_MUSCLES,
} from '@brovik/shared';
import { withoutGaps } from '../squad/stored-posts';

const SHOWN = 3;

/** The muscles that grew most or, without an earlier check-in, the strongest: "Chest 62 +4|Back 58 +2". */
function gainsOf(scan: BodyScan, before?: BodyScan) {
  // A muscle without a score, or with too little confidence in it, is left out. If only the
  // earlier score is weak, the muscle stays with a gain of 0.
  const seen = TARGET_MUSCLES.flatMap((muscle) => {
    const now = scan.muscles[muscle];
    if (!now || now.confidence < SCAN_MIN_CONFIDENCE) return [];
    const last = before?.muscles[muscle];
    const gain = last && last.confidence >= SCAN_MIN_CONFIDENCE ? Math.round(now.score - last.score) : 0;
    return [{ label: GYM_MUSCLE_LABEL[muscle], score: Math.round(now.score), gain }];
  });
  // Gains are rounded after subtracting, so 61.6 after 58.4 reads "62 +3", and one that rounds to
  // 0 doesn't count as growth.
  const grown = seen.filter(({ gain }) => gain > 0).sort((a, b) => b.gain - a.gain);
  if (grown.length > 0) {
    const lines = grown.slice(0, SHOWN).map(({ label, score, gain }) => `${label} ${score} +${gain}`);
    return { gains: lines.join('|'), gainsKind: 'gains' };
  }
  const top = seen.sort((a, b) => b.score - a.score).slice(0, SHOWN);
  return { gains: top.map(({ label, score }) => `${label} ${score}`).join('|'), gainsKind: 'top' };
}

/** What friends see of a check-in. */
export const checkInSummary = (scan: BodyScan, photos: boolean, before?: BodyScan): FeedPost['summary'] =>
  withoutGaps({
    scanId: scan.id,
    photos,
    poses: photos ? scanPoses(scan).join('|') : undefined,
    overall: scan.overall,
    change: before && scan.overall - before.overall,
    since: before?.date,
    ...gainsOf(scan, before),
  });
