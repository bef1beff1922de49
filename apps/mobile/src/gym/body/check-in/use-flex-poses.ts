import { FLEX_POSES, STANDARD_FLEX_POSES } from '@brovik/shared';
import { useEffect, useRef, useState } from 'react';

import { sameUser, storedTextFor } from '@/store';

import { type FlexPose, flexPicks, picksFrom } from '../capture/pose-run';

const onRecord = storedTextFor('account', 'brovik.scan.flexPoses');

/** Whether flex poses belong to a check-in, and which. The choice stays for the next one. */
export function useFlexPoses() {
  const [on, setOn] = useState(false);
  const [picks, setPicks] = useState<readonly FlexPose[]>(STANDARD_FLEX_POSES);
  const hasChosen = useRef(false);

  useEffect(() => {
    const still = sameUser();
    void Promise.all([onRecord.read(), flexPicks.read()]).then(([storedOn, storedPicks]) => {
      if (hasChosen.current || !still()) return;
      setOn(storedOn === '1');
      const stored = picksFrom(storedPicks);
      if (stored.length > 0) setPicks(stored);
    });
  }, []);

  return {
    on,
    /** Never empty, in the order of the run. */
    picks,
    switchOn(next: boolean) {
      hasChosen.current = true;
      setOn(next);
      void onRecord.write(next ? '1' : '0');
      // Also those that were never changed: the pictures of a lost run are told apart by them.
      if (next) void flexPicks.write(picks.join(','));
    },
    /** Answers false for the last pose, which stays. */
    toggle(pose: FlexPose): boolean {
      const next = FLEX_POSES.filter((each) =>
        each === pose ? !picks.includes(pose) : picks.includes(each),
      );
      if (next.length === 0) return false;
      hasChosen.current = true;
      setPicks(next);
      void flexPicks.write(next.join(','));
      return true;
    },
  };
}
