/*
 * Runs the scoring of a check-in and holds what a screen can show of it: a busy flag and the
 * reason for a failure. New photos and a saved check-in go through the same `run`, which differs
 * for them only in the function it awaits and the photo count it reports. Success opens the result
 * and leaves `scoring` on; failure turns it off again.
 */
import { type BodyScan, localDay } from '@brovik/shared';
import { router } from 'expo-router';
import { useEffect, useRef, useState } from 'react';

import { isGateClosed } from '@/ai-consent/gate';
import { track } from '@/api/analytics';
import { ApiError } from '@/api/req';
import { gymHref } from '@/gym/gym-href';
import { haptic, useWhenHere } from '@/ui';

import { type ScanFailure, scanFailure } from '../scan-api';
import type { PosePhotos } from '../scan-photos';
import { useScans } from '../scan-store';

export type Scoring = ReturnType<typeof useScoreCheckin>;

/** Tells the service that a check-in did not score, and why. */
function report(why: ScanFailure, thrown: unknown, photos: number) {
  // Anything can be thrown, so what isn't an Error is turned into text first, and the text is cut
  // to 200 characters.
  const error = (thrown instanceof Error ? thrown.message : String(thrown)).slice(0, 200);
  const status = thrown instanceof ApiError ? thrown.status : undefined;
  track('body_scan_failed', { why, status, error, photos }, { server: true });
}

/** Has a check-in scored: its result takes the screen's place, or `failed` says why there is none. */
export function useScoreCheckin() {
  const [scoring, setScoring] = useState(false);
  const [failed, setFailed] = useState<ScanFailure>();
  const whenHere = useWhenHere();
  const mounted = useRef(false);
  useEffect(() => {
    mounted.current = true;
    return () => {
      mounted.current = false;
    };
  }, []);

  async function run(score: () => Promise<BodyScan>, photos: number) {
    setScoring(true);
    setFailed(undefined);
    try {
      const { id } = await score();
      if (mounted.current) whenHere(() => router.replace(gymHref('/gym/scan/result', { id, fresh: '1' })));
    } catch (error) {
      const declined = isGateClosed(error);
      const why = scanFailure(error);
      // A closed gate is neither reported nor shown as a failure. Reporting comes before the check
      // of `mounted`, so a failure still counts when the user has left the screen.
      if (!declined) report(why, error, photos);
      if (!mounted.current) return;
      if (!declined) {
        if (why !== 'off') haptic.warning();
        setFailed(why);
      }
      setScoring(false);
    }
  }

  return {
    scoring,
    failed,
    score: (photos: PosePhotos) =>
      void run(() => useScans.getState().submit(localDay(), photos), Object.keys(photos).length),
    scoreSaved: () => {
      // Read when called, so the photo count belongs to the check-in that is saved at that moment.
      const { saved, scoreSaved } = useScans.getState();
      void run(scoreSaved, saved?.poses.length ?? 0);
    },
    clear: () => setFailed(undefined),
  };
}
