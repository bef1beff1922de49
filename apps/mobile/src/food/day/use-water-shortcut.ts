import { useLocalSearchParams, useNavigation } from 'expo-router';
import { useEffect } from 'react';

import { useStore } from '@/store';
import { haptic } from '@/ui';

import { bottleOf } from './water';

const ONCE_IN_MS = 10_000;
let lastAt = Number.NEGATIVE_INFINITY;

/** Logs the bottle that the phone's shortcut asks for, once the day is known. */
export function useWaterShortcut(showStatus: (text: string) => void) {
  const { logWater } = useLocalSearchParams<{ logWater?: string }>();
  const navigation = useNavigation();
  const isReady = useStore((state) => state.userId !== null && state.nutritionDay !== null);
  useEffect(() => {
    if (logWater !== '1' || !isReady) return;
    // This screen's own: while a link still opens it, the router's are those of the screen before.
    navigation.setParams({ logWater: undefined } as never);
    const { nutritionDay, addWater } = useStore.getState();
    if (!nutritionDay || Date.now() - lastAt < ONCE_IN_MS) return;
    lastAt = Date.now();
    const ounces = bottleOf(nutritionDay);
    addWater(ounces).then(
      () => {
        haptic.success();
        showStatus(`Logged a ${ounces} oz bottle`);
      },
      () => showStatus("Couldn't log water. Tap a bottle instead."),
    );
  }, [logWater, isReady, showStatus, navigation]);
}
