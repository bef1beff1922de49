/*
 * Drives the run by letting each step start the work that leads to the next: a count sets a timer,
 * a shot takes a picture, a review waits. The rules for the steps live in run-steps; timers,
 * camera and haptics are handled here.
 */
import type { ScanPose } from '@brovik/shared';
import type { CameraView } from 'expo-camera';
import { useEffect, useRef, useState } from 'react';

import { useStore } from '@/store';
import { haptic } from '@/ui';

import { beginRun } from '../lost-run';
import { afterPicture, afterSecond, FIRST_STEP, pausedOrOn, retakeOf } from './run-steps';

const QUALITY = 0.8;

/** Plays a timed run: counts down to each pose, takes its photo and goes on. */
export function usePoseRun(poses: readonly ScanPose[]) {
  const camera = useRef<CameraView>(null);
  const [step, setStep] = useState(FIRST_STEP);
  const run = useRef<ReturnType<typeof beginRun>>(undefined);

  useEffect(() => {
    run.current = beginRun(useStore.getState().userId ?? '');
    return () => run.current?.end();
  }, []);

  // One timer per step. Pausing clears it, so resuming starts a full second again.
  useEffect(() => {
    if (step.is !== 'count' || step.paused) return;
    const timer = setTimeout(() => {
      const next = afterSecond(step);
      if (next.is === 'count' && next.left <= 3) haptic.light();
      setStep(next);
    }, 1000);
    return () => clearTimeout(timer);
  }, [step]);

  useEffect(() => {
    if (step.is !== 'shoot') return;
    // Turned off by the cleanup, so a picture that arrives after leaving the screen changes
    // nothing.
    let wanted = true;
    const take = async () => {
      const picture = await camera.current?.takePictureAsync({ quality: QUALITY });
      return picture && run.current?.keep(picture.uri, poses.indexOf(step.pose));
    };
    haptic.rigid();
    // A camera error ends up as no uri, like a missing picture, and afterPicture then waits,
    // paused, on the same pose.
    void take()
      .catch(() => undefined)
      .then((uri) => {
        if (!wanted) return;
        const next = afterPicture(step, poses, uri);
        if (next.is === 'review') haptic.success();
        else haptic.warning();
        setStep(next);
      });
    return () => {
      wanted = false;
    };
  }, [step, poses]);

  return {
    camera,
    step,
    pause: () => setStep(pausedOrOn),
    retake: (pose: ScanPose) => setStep((now) => retakeOf(now, pose)),
  };
}
