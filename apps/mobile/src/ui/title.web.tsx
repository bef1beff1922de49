import { useLayoutEffect, useRef } from 'react';
import type { Text } from 'react-native';

import { T, type TProps } from './text';

/** The router gives its sheets no name: a screen reader calls them by their heading. */
export function Title(props: TProps) {
  const title = useRef<Text>(null);
  useLayoutEffect(() => {
    const heading = title.current as unknown as HTMLElement | null;
    heading?.closest('[role="dialog"]')?.setAttribute('aria-label', heading.textContent);
  });
  return <T ref={title} v="h1" role="heading" aria-level={1} {...props} />;
}
