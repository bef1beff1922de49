import { useEffect, useState } from 'react';

/** Long enough for answers that are asked for together. */
const PATIENCE_MS = 1000;

/** Holds a screen's main record back until the rest is there, so that nothing moves when that comes; but not for long. */
export function useShownTogether(isHere: boolean, isRestHere: boolean): boolean {
  const [isDue, setDue] = useState(false);
  const isComplete = isHere && isRestHere;
  useEffect(() => {
    if (!isHere || isDue) return;
    const timer = setTimeout(() => setDue(true), isComplete ? 0 : PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [isHere, isComplete, isDue]);
  return isComplete || (isHere && isDue);
}
