import { useRef } from 'react';
import { View, type ViewProps } from 'react-native';

import { useKeptFocus } from './keep-focus';
import { usePageTitle } from './page-title';

/** The frame of a screen that draws all of itself, such as a camera. */
export function FullView({ name, ...view }: ViewProps & { name: string }) {
  const root = useRef<View>(null);
  useKeptFocus(root);
  usePageTitle(name, root);
  return <View ref={root} role="main" {...view} />;
}
