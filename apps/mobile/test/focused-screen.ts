import { type EffectCallback, useEffect } from 'react';

/** In place of expo-router: the screen under test has the focus for as long as it is mounted. */
export const useFocusEffect = (effect: EffectCallback) => useEffect(effect, [effect]);

export default { useFocusEffect };
