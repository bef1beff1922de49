import { useEffect, useRef } from 'react';
import { View } from 'react-native';

import { light, T, useRevealInPage } from '@/ui';

/** Why the week stayed as it is. Scrolls itself into sight: what failed may have been pressed further down. */
export function Failure({ text }: { text: string }) {
  const line = useRef<View>(null);
  const reveal = useRevealInPage();
  useEffect(() => reveal(line.current), [reveal]);
  return (
    <View ref={line} role="alert">
      <T v="sub" style={{ color: light.warnInk }}>
        {text}
      </T>
    </View>
  );
}
