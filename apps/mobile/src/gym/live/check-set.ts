import { type Exercise, needsLoad, type PersonalRecord } from '@brovik/shared';
import { useCallback, useRef, useState } from 'react';

import type { LiveExercise } from '@/gym/session';
import { haptic } from '@/ui';

import { restAfterCheck } from './after-check';
import { isRecord } from './lift-lines';
import { useLive } from './live-store';
import { typedIn } from './session-reading';

const RECORD_HAPTIC_MS = 90;
/**
 * So soon after it was checked, a set isn't unchecked: the thumb slipped, or the press took the focus from the reps, which
 * checked it already.
 */
const SECOND_PRESS_MS = 400;

/** What a card remembers of its sets, by their places, while it is shown. */
export interface SetMarks {
  /** Refused for want of a weight. */
  weight?: number;
  /** Refused for want of reps. */
  reps?: number;
  /** The one new record of this card, by when it was checked off: taken back, it is none. */
  record?: number;
}

/** What a set still lacks. Only a lift of the library that needs a load must have one. */
export function missing(
  { weight, reps }: LiveExercise['sets'][number],
  lift?: Pick<Exercise, 'equipment'>,
): 'weight' | 'reps' | undefined {
  if (!weight.trim() && lift && needsLoad(lift)) return 'weight';
  return reps.trim() ? undefined : 'reps';
}

/** Checks sets off, and takes that back. `best` is the lift's record from before this workout. */
export function useCheckSet(ei: number, lift?: Exercise, best?: PersonalRecord) {
  const [marks, setMarks] = useState<SetMarks>({});
  const record = useRef<number>(undefined);
  const facts = useRef({ lift, best });
  facts.current = { lift, best };

  const check = useCallback(
    (at: number) => {
      const { session, patchSet } = useLive.getState();
      const exercise = session?.exercises[ei];
      const set = exercise?.sets[at];
      if (!session || !exercise || !set) return;
      if (set.done) {
        if (Date.now() - (set.doneAt ?? 0) < SECOND_PRESS_MS) return;
        haptic.tick();
        patchSet(ei, at, { done: false });
        return;
      }
      const lacking = missing(set, facts.current.lift);
      if (lacking) {
        haptic.light();
        setMarks({ record: record.current, [lacking]: at });
        return;
      }
      haptic.tick();
      patchSet(ei, at, { done: true });
      const stands = exercise.sets.some((each) => each.done && each.doneAt === record.current);
      if (!stands && isRecord(set, typedIn(exercise, session), facts.current.best)) {
        record.current = useLive.getState().session?.exercises[ei]?.sets[at]?.doneAt;
        setTimeout(haptic.success, RECORD_HAPTIC_MS);
      }
      setMarks({ record: record.current });
      restAfterCheck(ei, at);
    },
    [ei],
  );
  return { marks, check };
}
