/*
 * Shows the type styles, each named in its own sample, and below them the theme's colours as
 * labelled swatches.
 */
import { StyleSheet, View } from 'react-native';

import { Card, light, MONO, T, type TextVariant } from '@/ui';

/**
 * Written out by hand: the type catches a wrong name here, but a new variant doesn't appear until
 * it is added.
 */
const variants: readonly TextVariant[] = ['big', 'q', 'h1', 'h2', 'h3', 'body', 'sub', 'cap'];

/**
 * The theme also holds values that aren't colours, such as the shadow used for the swatches. Only
 * those that begin with "#" or "rgba" are kept, so a colour written as "rgb(…)" would be left out.
 */
const inks = Object.entries(light).filter(([, value]) => /^(#|rgba)/.test(value));

export function TextSection() {
  return (
    <>
      <Card style={styles.column}>
        {variants.map((v) => (
          <T key={v} v={v}>
            {v === 'big' ? '07:42' : `${v} · Stay on the climb`}
          </T>
        ))}
        <T muted>muted · Three friends are locked in</T>
        <T accent>accent · See all</T>
        <T num>num · 1111 / 8888</T>
        <T style={{ fontFamily: MONO }}>MONO · 62 / 150 g</T>
      </Card>
      <T v="h3">Colours</T>
      <Card style={styles.colours}>
        {inks.map(([name, value]) => (
          <View key={name} style={styles.colour}>
            <View style={[styles.swatch, { backgroundColor: value }]} />
            <T v="cap" muted numberOfLines={1}>
              {name}
            </T>
          </View>
        ))}
      </Card>
    </>
  );
}

const styles = StyleSheet.create({
  column: { gap: 10 },
  colours: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  colour: { width: 68, gap: 4 },
  swatch: { height: 40, borderRadius: 10, boxShadow: light.l1 },
});
