import type { AccessibilityActionEvent, KeyPress, ViewProps } from 'react-native';

import type { Steps } from './steps';

/** How many steps a key goes; the ends are as far as it gets. */
const keys: Record<string, number> = {
  ArrowRight: 1,
  ArrowUp: 1,
  ArrowLeft: -1,
  ArrowDown: -1,
  PageUp: 10,
  PageDown: -10,
  Home: -Infinity,
  End: Infinity,
};

const actions = [{ name: 'increment' }, { name: 'decrement' }] as const;

/** Makes a view a slider for the keyboard and for screen readers. */
export const stepping = (value: number, { min, max }: Steps, go: (steps: number) => void): ViewProps => ({
  role: 'slider',
  tabIndex: 0,
  'aria-valuemin': min,
  'aria-valuemax': max,
  'aria-valuenow': value,
  accessibilityActions: actions,
  onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
    go(nativeEvent.actionName === 'increment' ? 1 : -1),
  onKeyDown: (event: KeyPress) => {
    const steps = keys[event.key];
    if (steps === undefined) return;
    event.preventDefault();
    go(steps);
  },
});
