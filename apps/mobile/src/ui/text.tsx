import type { Ref } from 'react';
import { StyleSheet, Text, type TextProps, type TextStyle } from 'react-native';

import { light } from './theme';

export type TextVariant = 'big' | 'q' | 'h1' | 'h2' | 'h3' | 'body' | 'sub' | 'cap';

/** The font stack of figures and codes. */
export const MONO = 'ui-monospace, Menlo, monospace';

export interface TProps extends TextProps {
  v?: TextVariant;
  muted?: boolean;
  accent?: boolean;
  /** Figures of equal width, for numbers that change or stand in columns. */
  num?: boolean;
  center?: boolean;
  ref?: Ref<Text>;
}

export function T({ v = 'body', muted, accent, num, center, style, ...rest }: TProps) {
  const color = accent ? light.accent : muted ? light.text2 : light.text;
  return (
    <Text
      {...rest}
      style={[
        variants[v],
        { color },
        num && styles.num,
        center && styles.center,
        // Balanced text wraps, whatever `numberOfLines` says.
        center && rest.numberOfLines !== 1 && styles.balanced,
        style,
      ]}
    />
  );
}

const variants = StyleSheet.create<Record<TextVariant, TextStyle>>({
  big: {
    fontSize: 64,
    lineHeight: 72,
    fontWeight: '400',
    letterSpacing: -1.3,
    fontVariant: ['tabular-nums'],
  },
  q: {
    fontSize: 28,
    lineHeight: 34,
    fontWeight: '700',
    letterSpacing: -0.2,
    textAlign: 'center',
    textWrap: 'balance',
  },
  h1: { fontSize: 28, lineHeight: 34, fontWeight: '700', letterSpacing: -0.2 },
  h2: { fontSize: 22, lineHeight: 28, fontWeight: '600' },
  h3: { fontSize: 17, lineHeight: 22, fontWeight: '600' },
  body: { fontSize: 17, lineHeight: 22 },
  sub: { fontSize: 15, lineHeight: 21 },
  cap: { fontSize: 13, lineHeight: 18 },
});

const styles = StyleSheet.create({
  num: { fontVariant: ['tabular-nums'] },
  // A long word breaks at the edge of what the text is centred in.
  center: { textAlign: 'center', maxWidth: '100%' },
  balanced: { textWrap: 'balance' },
});
