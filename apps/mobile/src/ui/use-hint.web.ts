import { type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

/** The web's views leave the hint out, so it goes onto the page's element. */
export function useHint(hint: string | undefined, ref?: Ref<View>): Ref<View> {
  const own = useRef<View>(null);
  useImperativeHandle(ref, () => own.current as View, []);
  useLayoutEffect(() => {
    const element = own.current as unknown as Element;
    if (hint) element.setAttribute('aria-description', hint);
    else element.removeAttribute('aria-description');
  }, [hint]);
  return own;
}
