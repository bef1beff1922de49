import { useLayoutEffect, useRef } from 'react';
import { Text, type TextProps } from 'react-native';

/** One line of text that shrinks its type where it would not fit, to `minimumFontScale` of its size. */
export function FitText({ minimumFontScale = 0, ...props }: TextProps) {
  const text = useRef<Text>(null);
  // After every drawing: the text may be another.
  useLayoutEffect(() => {
    const node = text.current as unknown as HTMLElement;
    const line = document.createRange();
    line.selectNodeContents(node);
    const room = () => node.getBoundingClientRect().width / line.getBoundingClientRect().width;
    const fit = () => {
      node.style.fontSize = '';
      let size = parseFloat(getComputedStyle(node).fontSize);
      const least = Math.max(1, size * minimumFontScale);
      // To fractions of a pixel, since the browser cuts a text that is wider by less; type doesn't shrink evenly.
      for (let ratio = room(); ratio < 1 && size > least; ratio = room()) {
        size = Math.max(least, Math.floor(size * ratio * 10) / 10);
        node.style.fontSize = `${size}px`;
      }
    };
    // It tells the first size too, once the page has been laid out and before it is painted.
    const resized = new ResizeObserver(fit);
    resized.observe(node);
    // The app's own font may come later, and wider.
    document.fonts?.addEventListener('loadingdone', fit);
    return () => {
      resized.disconnect();
      document.fonts?.removeEventListener('loadingdone', fit);
    };
  });
  return <Text {...props} ref={text} numberOfLines={1} />;
}
