import { useCallback, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** The width that a view was given; 0 until it is known. */
export function useWidth() {
  const [width, setWidth] = useState(0);
  const onLayout = useCallback(
    ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width),
    [],
  );
  return { width, onLayout };
}
