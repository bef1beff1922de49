// What views take beyond the phone's own props and styles: the web build's, and the moving views'.
import 'react-native';

declare module 'react-native' {
  interface KeyPress {
    key: string;
    /** The key is being held. */
    repeat?: boolean;
    target: unknown;
    currentTarget: unknown;
    preventDefault(): void;
  }

  interface ViewProps {
    /** Becomes `data-` attributes. */
    dataSet?: Record<string, string>;
    'aria-invalid'?: boolean;
    onKeyDown?: (event: KeyPress) => void;
    onKeyUp?: (event: KeyPress) => void;
    /** `detail` is 0 when no pointer made the click. */
    onClick?: (event: { detail: number }) => void;
    onContextMenu?: (event: { preventDefault(): void }) => void;
  }

  interface TextStyle {
    /** `balance` gives the lines equal lengths: no word stands alone in the last one. */
    textWrap?: 'balance' | 'pretty';
  }

  interface ViewStyle {
    backdropFilter?: string;
    backgroundImage?: string;
    maskImage?: string;
    /** Room at the edge that something covers; the browser scrolls what takes the focus clear of it. */
    scrollPaddingBottom?: number;
    scrollPaddingInline?: number;
    scrollSnapType?: string;
    scrollSnapAlign?: string;
    transitionProperty?: string | readonly string[];
    transitionDuration?: string;
    transitionTimingFunction?: string;
    animationName?: object;
    animationKeyframes?: object;
    animationDelay?: string;
    animationDuration?: string;
    animationDirection?: 'normal' | 'alternate';
    animationFillMode?: 'none' | 'forwards' | 'both';
    animationIterationCount?: number | 'infinite';
    animationTimingFunction?: string;
  }
}
