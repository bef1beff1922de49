import { useIsFocused, useNavigation } from 'expo-router';
import { useLayoutEffect } from 'react';

import { useBrowserBack } from './use-browser-back';

/** The page's own button, which does `askToClose`, is the one way out, so that no edit is lost on the way back. */
export function useCloseOnly(isChanged: boolean, askToClose: () => void) {
  const isInFront = useIsFocused();
  useBrowserBack(isChanged && isInFront ? askToClose : undefined);
  const navigation = useNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({ headerBackVisible: false, gestureEnabled: !isChanged });
  }, [navigation, isChanged]);
}
