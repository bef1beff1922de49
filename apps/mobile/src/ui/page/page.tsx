import { useFocusEffect } from 'expo-router';
import { type ReactNode, use, useCallback, useRef, useState } from 'react';
import {
  type ScrollView as Scroller,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useHoldInProgress } from '../hold-in-progress';
import { light } from '../theme';
import { BottomOverhang, Footer } from './footer';
import { type PageHeader, usePageHeader } from './header';
import { focusFromTop, useKeptFocus } from './keep-focus';
import { dismissMode, KeyboardRoom, useFieldAboveFooter } from './keyboard';
import { ModalHeader } from './modal-header';
import { usePageTitle } from './page-title';
import { RevealContext, type RevealInPage, revealBy, spanOf } from './reveal';
import { useTellFoot } from './shown-foot';

export interface PageProps extends PageHeader {
  /** What the page is called where its title is no text. */
  name?: string;
  /** Stays at the bottom of the screen, over the body. */
  footer?: ReactNode;
  /** Lays the footer on an opaque backdrop that fades into the body. */
  footerBackdrop?: boolean;
  scroll?: boolean;
  /** What the page is about at the moment. Another one is shown from its top. */
  subject?: string | number;
  insetAdjustment?: 'automatic' | 'never';
  /** On the phone: the footer stays above the keyboard, and the focused field above the footer. */
  rideKeyboard?: boolean;
  gap?: number;
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The frame of a screen: its header, its body and what stays at its bottom. */
export function Page({
  name,
  footer,
  footerBackdrop = false,
  scroll = true,
  subject,
  insetAdjustment = 'automatic',
  rideKeyboard = false,
  gap = 16,
  contentStyle,
  children,
  ...header
}: PageProps) {
  usePageHeader(header);
  const insets = useSafeAreaInsets();
  const overhang = use(BottomOverhang);
  const holding = useHoldInProgress((state) => state.holding);
  const [footerHeight, setFooterHeight] = useState(0);
  useTellFoot(footer ? footerHeight : overhang, overhang > 0);
  const scroller = useRef<Scroller>(null);
  const foot = useRef<View>(null);
  const root = useRef<View>(null);
  const offset = useRef(0);
  const shownSubject = useRef(subject);
  const showTop = useCallback(() => {
    if (shownSubject.current === subject) return;
    shownSubject.current = subject;
    scroller.current?.scrollTo({ y: 0, animated: false });
    focusFromTop(root);
  }, [subject]);
  // Behind another screen it can't scroll.
  useFocusEffect(showTop);

  const scrollBy = useCallback(
    (amount: number) => scroller.current?.scrollTo({ y: offset.current + amount, animated: true }),
    [],
  );
  const bringIn = useCallback(
    async (view: View | null) => {
      await new Promise(requestAnimationFrame);
      const [shown, frame, footer] = await Promise.all([
        spanOf(view),
        spanOf(scroller.current?.getNativeScrollRef()),
        spanOf(foot.current),
      ]);
      if (!shown || !frame) return;
      const amount = revealBy(shown, frame.top, footer?.top ?? frame.bottom - insets.bottom);
      if (amount !== 0) scrollBy(amount);
    },
    [insets.bottom, scrollBy],
  );
  // An effect may call it as its whole work: it must not answer a promise.
  const reveal = useCallback<RevealInPage>((view) => void bringIn(view), [bringIn]);
  useKeptFocus(root);
  usePageTitle(name ?? header.title, root);
  useFieldAboveFooter(rideKeyboard && !!footer, foot, scrollBy);

  const column: StyleProp<ViewStyle> = [
    styles.column,
    { gap, paddingTop: header.headerShown === false ? insets.top + 8 : 6 },
  ];
  const room = footer ? Math.max(140 + insets.bottom, footerHeight + 16) : 32 + insets.bottom;
  const page = (
    <View ref={root} role="main" dataSet={{ page: '' }} style={styles.page}>
      <ModalHeader {...header} />
      {scroll ? (
        <ScrollView
          ref={scroller}
          dataSet={{ pageBody: '' }}
          scrollEnabled={!holding}
          onScroll={({ nativeEvent }) => {
            offset.current = nativeEvent.contentOffset.y;
          }}
          scrollEventThrottle={16}
          contentInsetAdjustmentBehavior={insetAdjustment}
          automaticallyAdjustKeyboardInsets
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={dismissMode}
          style={[styles.fill, { scrollPaddingBottom: 16 + (footer ? footerHeight : overhang) }]}
          contentContainerStyle={[column, { paddingBottom: room }, contentStyle]}
        >
          {children}
        </ScrollView>
      ) : (
        <View style={[styles.fill, column, contentStyle]}>{children}</View>
      )}
      {footer && (
        // Raised over what hangs into the page, it would leave half a row to be seen under it.
        <Footer ref={foot} backdrop={footerBackdrop || overhang > 0} onHeight={setFooterHeight}>
          {footer}
        </Footer>
      )}
    </View>
  );
  return (
    <RevealContext value={reveal}>
      {rideKeyboard && footer ? <KeyboardRoom>{page}</KeyboardRoom> : page}
    </RevealContext>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: light.bg },
  fill: { flex: 1 },
  column: { paddingHorizontal: 16 },
});
