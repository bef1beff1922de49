/*
 * Keeps a focused field in sight while a phone's keyboard is up. The padding view first raises the
 * page with its footer; after `keyboardDidShow` the hook measures the field and then the footer,
 * and hands what is still covered to the caller's `scrollBy`.
 */
import { HeaderHeightContext } from 'expo-router/react-navigation';
import { createElement, type ReactNode, type RefObject, use, useEffect } from 'react';
import { Keyboard, KeyboardAvoidingView, type ScrollViewProps, TextInput, type View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Dragging the body closes the keyboard. */
export const dismissMode: ScrollViewProps['keyboardDismissMode'] = 'on-drag';

/** Raises what it holds above the keyboard. */
export function KeyboardRoom({ children }: { children: ReactNode }) {
  const header = use(HeaderHeightContext) ?? 0;
  const { bottom } = useSafeAreaInsets();
  return createElement(
    KeyboardAvoidingView,
    { behavior: 'padding', keyboardVerticalOffset: header - bottom, style: { flex: 1 } },
    children,
  );
}

/** Once the keyboard is up, scrolls the focused field to 12 points above the footer. */
export function useFieldAboveFooter(
  on: boolean,
  footer: RefObject<View | null>,
  scrollBy: (amount: number) => void,
) {
  useEffect(() => {
    if (!on) return;
    const shown = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => {
      TextInput.State.currentlyFocusedInput()?.measureInWindow((_x, top, _width, height) =>
        footer.current?.measureInWindow((_footerX, footerTop) => {
          // A field at 500 that is 48 high, over a footer at 540, gives 500 + 48 + 12 - 540 = 20
          // to scroll. Zero or less means the field is clear, and a footer that isn't above the
          // keyboard's top edge is no measure, so neither scrolls.
          const over = top + height + 12 - footerTop;
          if (over > 0 && footerTop < endCoordinates.screenY) scrollBy(over);
        }),
      );
    });
    return () => shown.remove();
  }, [on, footer, scrollBy]);
}
