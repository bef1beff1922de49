/*
 * Draws a card with a name and its current value in the top row, and whatever control changes that
 * value underneath. The slider version fills that place with a slider and uses the same name and
 * text for the screen reader as for the eye. Neither card keeps state: the value comes in through
 * the props.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { SourceTopic } from '@/sources/citations';
import { SourcesInfo } from '@/sources/sources-info';
import { Card, Slider, type SliderProps, T } from '@/ui';

type ValueCardProps = { name: string; value: string; sources?: SourceTopic; children?: ReactNode };

/** A value under its name, and below them what changes it. */
export const ValueCard = ({ name, value, sources, children }: ValueCardProps) => (
  <Card>
    <View style={styles.top}>
      <T v="h3">{name}</T>
      {sources && <SourcesInfo topic={sources} />}
      <T num style={styles.value}>
        {value}
      </T>
    </View>
    {children}
  </Card>
);

type SliderCardProps = SliderProps & Pick<ValueCardProps, 'name' | 'sources'> & { text: string };

/**
 * The remaining props are spread last, so one that repeats an earlier attribute of the slider
 * replaces it.
 */
export const SliderCard = ({ name, sources, text, ...slider }: SliderCardProps) => (
  <ValueCard name={name} sources={sources} value={text}>
    <Slider aria-label={name} aria-valuetext={text} {...slider} />
  </ValueCard>
);

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  value: { marginLeft: 'auto', fontWeight: '600' },
});
