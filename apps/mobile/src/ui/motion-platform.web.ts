// Free of the animation library, which would weigh a third of the first load: the kit moves by CSS on the web.
import { useSyncExternalStore } from 'react';
import { Easing } from 'react-native';

export const easeOut = Easing.bezier(0.23, 1, 0.32, 1);

const query = window.matchMedia('(prefers-reduced-motion: reduce)');

const subscribe = (change: () => void) => {
  query.addEventListener('change', change);
  return () => query.removeEventListener('change', change);
};

export const useReducedMotion = () => useSyncExternalStore(subscribe, () => query.matches);
