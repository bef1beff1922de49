import { type EffectCallback, useEffect } from 'react';

/** In place of expo-router: the screen under test has the focus for as long as it is mounted. */
export const useFocusEffect = (effect: EffectCallback) => useEffect(effect, [effect]);

const navigation = { isFocused: () => true };
export const useNavigation = () => navigation;

export default { useFocusEffect, useNavigation };
