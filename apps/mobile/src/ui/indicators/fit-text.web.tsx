import { useLayoutEffect, useRef } from 'react';
import { Text, type TextProps } from 'react-native';

/** One line of text that shrinks its type where it would not fit. */
export function FitText(props: TextProps) {
  const text = useRef<Text>(null);
  // After every drawing: the text may be another.
  useLayoutEffect(() => {
    const node = text.current as unknown as HTMLElement;
    const fit = () => {
      node.style.fontSize = '';
      const ratio = node.clientWidth / node.scrollWidth;
      if (ratio < 1)
        node.style.fontSize = `${Math.floor(parseFloat(getComputedStyle(node).fontSize) * ratio)}px`;
    };
    fit();
    const resized = new ResizeObserver(fit);
    resized.observe(node);
    return () => resized.disconnect();
  });
  return <Text {...props} ref={text} numberOfLines={1} />;
}
