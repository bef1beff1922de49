import { type ReactNode, useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { light } from '../theme';
import { usePageTitle } from './page-title';
import { useFoot } from './shown-foot';

/** From this width on the browser shows sheets in the middle, as dialogs. */
const WIDE = 768;

export interface SheetBodyProps {
  /** Its content stands on cards, as on a screen. */
  grouped?: boolean;
  children?: ReactNode;
}

/** The frame of a form sheet that is as high as its content. */
export function SheetBody({ grouped, children }: SheetBodyProps) {
  const { bottom } = useSafeAreaInsets();
  const root = useRef<View>(null);
  usePageTitle(undefined, root);
  const onLayout = useFoot();
  const isAtFoot = useWindowDimensions().width < WIDE;
  return (
    <View
      ref={root}
      onLayout={isAtFoot ? onLayout : undefined}
      style={[styles.body, grouped && styles.grouped, { paddingBottom: bottom + 16 }]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  body: { width: '100%', paddingHorizontal: 20, paddingTop: 28, gap: 14, backgroundColor: light.surface },
  grouped: { paddingHorizontal: 16, backgroundColor: light.bg },
});
