import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

/** Fingers need no help. */
export const useMouseDrag = (_scroller: RefObject<ScrollView | null>) => {};
