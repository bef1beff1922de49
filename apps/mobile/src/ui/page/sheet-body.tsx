import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { light } from '../theme';

/** The frame of a form sheet that is as high as its content. */
export function SheetBody({ children }: { children?: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return <View style={[styles.body, { paddingBottom: bottom + 16 }]}>{children}</View>;
}

const styles = StyleSheet.create({
  body: { width: '100%', paddingHorizontal: 20, paddingTop: 28, gap: 14, backgroundColor: light.surface },
});
