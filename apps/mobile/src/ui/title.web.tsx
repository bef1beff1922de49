import type { Text } from 'react-native';

import { T, type TProps } from './text';

export const Title = (props: TProps) => <T ref={nameSheet} v="h1" role="heading" aria-level={1} {...props} />;

/** The router gives its sheets no name: a screen reader calls them by their heading. */
function nameSheet(title: Text | null) {
  const heading = title as unknown as HTMLElement | null;
  const sheet = heading?.closest('[role="dialog"]');
  if (heading && sheet) sheet.ariaLabelledByElements = [heading];
}
