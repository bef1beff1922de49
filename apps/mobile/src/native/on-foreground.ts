import { AppState } from 'react-native';

/** Runs this each time the app comes back to the foreground, until the function it answers is called. */
export function onForeground(run: () => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => state === 'active' && run());
  return () => subscription.remove();
}
