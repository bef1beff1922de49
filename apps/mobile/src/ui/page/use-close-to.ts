import { useNavigation, useRouter } from 'expo-router';
import { useCallback } from 'react';

/** Closes this screen: back where the stack has a screen below it, else on to `path`. */
export function useCloseTo(path: string): () => void {
  const navigation = useNavigation();
  const router = useRouter();
  return useCallback(() => {
    if ((navigation.getState()?.index ?? 0) > 0) router.back();
    else router.replace(path);
  }, [navigation, router, path]);
}
