import { useEffect, useRef, useState } from 'react';

/** What is over sooner isn't shown at all. */
const PATIENCE_MS = 600;
/** Long enough to be read. */
const LEAST_MS = 1500;

/** Whether to show something that lasts: never for a moment only. The second answer hides it at once. */
export function useLasting(isOn: boolean): [isShown: boolean, hide: () => void] {
  const [isShown, setShown] = useState(false);
  const since = useRef(0);
  useEffect(() => {
    if (isOn === isShown) return;
    const change = () => {
      since.current = Date.now();
      setShown(isOn);
    };
    const timer = setTimeout(change, isOn ? PATIENCE_MS : since.current + LEAST_MS - Date.now());
    return () => clearTimeout(timer);
  }, [isOn, isShown]);
  return [isShown, () => setShown(false)];
}
