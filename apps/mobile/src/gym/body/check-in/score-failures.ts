/*
 * Maps each way a scoring can fail to its words and to the next step that the score button offers.
 */
import { THIS_DEVICE } from '@/native/this-device';

import type { ScanFailure } from '../scan-api';

interface Failed {
  title: string;
  text: string;
  /** In place of `text` where the photos were chosen from files. */
  picked?: string;
  /**
   * `ScoreBtn` swaps itself for a Close button on 'close', stays disabled on 'retake' and reads
   * "Try again" on 'retry'.
   */
  next: 'close' | 'retake' | 'retry';
}

/**
 * Typed as a full record, so a new kind of failure doesn't compile until it has an entry here.
 */
export const SCORE_FAILED: Record<ScanFailure, Failed> = {
  off: { title: "Body scan isn't set up yet", text: 'It turns on in an update.', next: 'close' },
  bad_photos: {
    title: "The photos didn't go through",
    text: 'Retake them and try again.',
    picked: 'Pick other photos and try again.',
    next: 'retake',
  },
  no_body: {
    title: "Couldn't see a body in those photos",
    text: "Stand back so you're in frame head to knees, then retake them.",
    picked: 'Pick photos that show you head to knees.',
    next: 'retake',
  },
  limit: {
    title: "That's three scans today",
    text: 'Three scans a day is the limit. Try again tomorrow.',
    next: 'close',
  },
  failed: {
    title: "The scan didn't run",
    text: 'Try again in a minute.',
    next: 'retry',
  },
};

/** What to do now, and what became of the photos. */
export function failureText(
  why: ScanFailure,
  { picked, saved }: { picked?: boolean; saved: boolean },
): string {
  const { text, picked: pickedText } = SCORE_FAILED[why];
  // One sentence covers both the advice and the saved photos here, since they can also be scored
  // later.
  if (why === 'failed' && saved)
    return `Your photos are saved on ${THIS_DEVICE}. Try again now, or score them later from Body scan.`;
  const became = saved ? `Your photos are saved on ${THIS_DEVICE}.` : 'Nothing from these photos was saved.';
  // Failures without words for picked photos, such as `limit`, fall back to `text`.
  return `${(picked && pickedText) || text} ${became}`;
}
