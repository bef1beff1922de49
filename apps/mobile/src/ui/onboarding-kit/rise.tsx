import { Children, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useMotion } from '../motion';
import { easeOutCurve, type Keyframes, keyframes, MovingView } from '../moving';
import { T } from '../text';

export type RiseProps = {
  /** Milliseconds until it starts. */
  delay?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Fades its content in while it rises into place. */
export function Rise({ delay = 0, style, children }: RiseProps) {
  const { reduce } = useMotion();
  return (
    <MovingView style={[reduce ? styles.fade : styles.rise, { animationDelay: `${delay}ms` }, style]}>
      {children}
    </MovingView>
  );
}

/** A small centred remark that comes after the rest. */
export const Caption = ({ children }: { children: ReactNode }) => (
  <Rise delay={200}>
    <T v="cap" muted center aria-live="polite">
      {children}
    </T>
  </Rise>
);

/** A column whose parts rise in one after the other. */
export const Stagger = ({ children }: { children: ReactNode }) => (
  <View style={styles.stagger}>
    {Children.map(children, (child, index) => (
      <Rise delay={160 + 35 * index}>{child}</Rise>
    ))}
  </View>
);

const entrance = (frames: Keyframes): ViewStyle => ({
  ...keyframes(frames),
  animationDuration: '250ms',
  animationTimingFunction: easeOutCurve,
  animationFillMode: 'both',
});

const styles = StyleSheet.create({
  rise: entrance({
    from: { opacity: 0, transform: [{ translateY: 8 }] },
    to: { opacity: 1, transform: [{ translateY: 0 }] },
  }),
  fade: entrance({ from: { opacity: 0 }, to: { opacity: 1 } }),
  stagger: { gap: 10 },
});
