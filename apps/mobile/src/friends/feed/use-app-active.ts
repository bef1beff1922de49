/*
 * Tells a component whether the app is active, from the current state at first and from change
 * events afterwards.
 */
import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

/** Whether the app is in the foreground. */
export function useAppActive() {
  const [active, setActive] = useState(AppState.currentState === 'active');
  useEffect(() => {
    const changes = AppState.addEventListener('change', (state) => setActive(state === 'active'));
    // Without this, listeners of unmounted components would pile up.
    return () => changes.remove();
  }, []);
  return active;
}
