import { useRef } from 'react';
import type { KeyPress } from 'react-native';

const HOLD_MS = 500;

/** Enter held down does what the held mouse does. `up` answers whether that has been done. */
export function useKeyHold(onHeld?: () => void) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isHeld = useRef(false);
  return {
    begin() {
      isHeld.current = false;
    },
    down(event: KeyPress) {
      if (!onHeld || event.key !== 'Enter' || event.target !== event.currentTarget) return;
      // The browser would press a button at once; the page does so when the key is let go.
      event.preventDefault();
      clearTimeout(timer.current);
      timer.current = setTimeout(() => {
        isHeld.current = true;
        onHeld();
      }, HOLD_MS);
    },
    up() {
      clearTimeout(timer.current);
      return isHeld.current;
    },
  };
}
