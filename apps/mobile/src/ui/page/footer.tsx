import { createContext, type ReactNode, type Ref, use } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { light } from '../theme';

/** Height of the gradient that takes the body over into the backdrop. */
const FADE = 24;

/** How far something outside the page stands over its lower edge: the footer stays above that. */
export const BottomOverhang = createContext(0);

interface FooterProps {
  backdrop: boolean;
  /** Tells the height from the footer's top, without its fade, to the screen's bottom. */
  onHeight: (height: number) => void;
  ref: Ref<View>;
  children: ReactNode;
}

export function Footer({ backdrop, onHeight, ref, children }: FooterProps) {
  const bottom = Math.max(useSafeAreaInsets().bottom, use(BottomOverhang)) + 12;
  return (
    <View
      ref={ref}
      onLayout={({ nativeEvent: { layout } }) => onHeight(layout.height - (backdrop ? FADE : 0))}
      style={[styles.footer, { paddingBottom: bottom }, backdrop && styles.faded]}
    >
      {backdrop && <View style={styles.backdrop} />}
      {children}
    </View>
  );
}

const fade = `linear-gradient(${light.bg}00, ${light.bg} ${FADE}px)`;

const styles = StyleSheet.create({
  footer: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingHorizontal: 16,
    gap: 12,
    pointerEvents: 'box-none',
  },
  faded: { paddingTop: FADE },
  backdrop: {
    ...StyleSheet.absoluteFill,
    pointerEvents: 'none',
    experimental_backgroundImage: fade,
    backgroundImage: fade,
  },
});
