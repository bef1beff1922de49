import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { create } from 'zustand';

interface Foot {
  /** How far the page's footer, or else what hangs into the page from below, stands over its lower edge. */
  height: number;
  /** The page ends at the tab bar, not at the screen's edge. */
  aboveTabs: boolean;
}

const NONE: Foot = { height: 0, aboveTabs: false };

/** What stands at the foot of the page in front: no toast may cover it. */
export const useShownFoot = create<Foot>(() => NONE);

/** `Page` tells it of its footer. */
export const useTellFoot = (height: number, aboveTabs: boolean) =>
  useFocusEffect(
    useCallback(() => {
      const own = { height, aboveTabs };
      useShownFoot.setState(own, true);
      return () => {
        // The next page may have come to the front before this one left it.
        if (useShownFoot.getState() === own) useShownFoot.setState(NONE, true);
      };
    }, [height, aboveTabs]),
  );

/**
 * For what else stands at a screen's foot, `below` points over its edge: gives the `onLayout` that tells how high it
 * is.
 */
export function useFoot(below = 0) {
  const [height, setHeight] = useState(0);
  useTellFoot(height + below, false);
  return ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height);
}
