/*
 * Lays out a whole page: background, optional glow, safe area, content and footer. Content and
 * footer share the same centred column, at most 560 wide, so their edges line up on wide displays
 * too. The content either scrolls or fills the space that the footer leaves.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type Edge, SafeAreaView } from 'react-native-safe-area-context';

import { layout, palette, space } from './tokens';

/**
 * With the default `edges` only the top inset is kept; a page whose footer must clear the bottom
 * of the display has to name that edge as well.
 */
export interface ScreenProps {
  scroll?: boolean;
  /** A soft light across the top. */
  glow?: boolean;
  /** The safe-area edges to keep clear of. */
  edges?: readonly Edge[];
  contentStyle?: StyleProp<ViewStyle>;
  /** Stays below the content, outside what scrolls. */
  footer?: ReactNode;
  children?: ReactNode;
}

export function Screen({
  scroll = true,
  glow,
  edges = ['top'],
  contentStyle,
  footer,
  children,
}: ScreenProps) {
  // One list for both the scrolling and the fixed layout. `contentStyle` comes last, so a page can
  // override padding and column width.
  const content = [styles.column, styles.content, scroll && styles.scrolled, contentStyle];
  // The glow comes first and therefore lies behind the content, and it sits outside the safe area
  // so that it reaches the top of the display. With `keyboardShouldPersistTaps` set to "handled",
  // a button works at the first tap while the keyboard is open, and a tap that nothing handles
  // closes the keyboard.
  return (
    <View style={styles.root}>
      {glow && (
        <LinearGradient
          colors={['rgba(124,108,255,0.18)', 'rgba(91,141,239,0.06)', 'rgba(251,251,253,0)']}
          start={{ x: 0.1, y: 0 }}
          end={{ x: 0.9, y: 0.55 }}
          style={styles.glow}
        />
      )}
      <SafeAreaView edges={edges} style={styles.fill}>
        {scroll ? (
          <ScrollView
            showsVerticalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
            style={styles.fill}
            contentContainerStyle={content}
          >
            {children}
          </ScrollView>
        ) : (
          <View style={[styles.fill, content]}>{children}</View>
        )}
        {footer && <View style={[styles.column, styles.footer]}>{footer}</View>}
      </SafeAreaView>
    </View>
  );
}

/**
 * `scrolled` lets short content grow to the full height, so a page can push something to the
 * bottom, while longer content still scrolls. The glow ignores touches and fades to a transparent
 * form of the page background, 251, 251, 253, which leaves no visible edge.
 */
const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: palette.bg },
  fill: { flex: 1 },
  glow: { position: 'absolute', top: 0, left: 0, right: 0, height: 360, pointerEvents: 'none' },
  column: {
    width: '100%',
    maxWidth: layout.maxContentWidth,
    alignSelf: 'center',
    paddingHorizontal: space.lg,
  },
  content: { paddingTop: space.sm },
  scrolled: { flexGrow: 1, paddingBottom: space.xxl },
  footer: { paddingVertical: space.sm },
});
