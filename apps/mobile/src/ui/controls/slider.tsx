/*
 * Turns touches and keyboard steps into values on a grid between `min` and `max`. Both ways end in
 * `report`, which snaps the raw number, drops it if it was the last one reported, and otherwise
 * ticks and tells the caller. The ref behind that check is brought back in line whenever the
 * caller sets another value.
 */
import { clamp } from '@brovik/shared';
import { useLayoutEffect, useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, Text, View } from 'react-native';

import { haptic } from '../haptic';
import { light } from '../theme';
import { stepping } from './stepping';
import { snapped, stepped } from './steps';

export interface SliderLabel {
  /**
   * In the units of `value`. Only a label exactly at `min` or `max` is aligned inward; others are
   * centred on their spot.
   */
  at: number;
  /**
   * Serves as the React key too, so no two labels may share a text.
   */
  text: string;
}

export interface SliderProps {
  value: number;
  min: number;
  /**
   * Must be greater than `min`: each position is a share of the distance between them.
   */
  max: number;
  step?: number;
  onChange: (value: number) => void;
  /** Texts under the track. */
  labels?: readonly SliderLabel[];
  /** Number of equal intervals marked on the track. */
  notches?: number;
  /** Its name for screen readers. */
  'aria-label'?: string;
  /** Its value for screen readers, where the number alone doesn't say it. */
  'aria-valuetext'?: string;
}

/** Draws the `value` it is given: it moves only when the caller passes the new one back. */
export function Slider({ value, min, max, step = 1, onChange, labels, notches, ...spoken }: SliderProps) {
  const [width, setWidth] = useState(0);
  // A ref, not state, so that several moves before the next render are compared with the newest
  // report.
  const reported = useRef(value);
  const steps = { min, max, step };
  // With 1200 to 2500, a value of 1850 stands at 650 / 1300 = 50%. Nothing is clamped here, so a
  // value outside the range is drawn outside the track.
  const place = (at: number) => `${((at - min) / (max - min)) * 100}%` as const;

  // Where the caller moved it, even the value reported last is a new one.
  useLayoutEffect(() => {
    // After an ordinary report the caller passes the same value back and nothing changes here.
    if (snapped(value, steps) !== reported.current) reported.current = value;
  }, [value]);

  const report = (raw: number) => {
    const next = snapped(raw, steps);
    if (next === reported.current) return;
    // Set before `onChange`, so that a further move within the same step stays silent even if the
    // caller hasn't rendered yet.
    reported.current = next;
    haptic.tick();
    onChange(next);
  };
  const follow = ({ nativeEvent }: GestureResponderEvent) => {
    // The width is 0 until the first layout, and dividing by it would give no usable number. On a
    // band 300 wide, a touch at 150 gives 1200 + 0.5 * 1300 = 1850; a finger drawn past an end
    // stays at that end.
    if (width > 0) report(min + clamp(nativeEvent.locationX / width, 0, 1) * (max - min));
  };

  // A touch moves the value at once, without a drag, and the band refuses to give the gesture up
  // to a scrolling parent. The parts inside take no pointer, so that `locationX` is measured from
  // the band and not from the thumb.
  return (
    <View>
      <View
        {...spoken}
        {...stepping(value, steps, (count) => report(stepped(value, count, steps)))}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        onStartShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={follow}
        onResponderMove={follow}
        dataSet={{ slider: '', vaulNoDrag: '' }}
        style={styles.band}
      >
        <View style={styles.track} />
        {notches !== undefined &&
          Array.from({ length: notches + 1 }, (_, notch) => (
            <View key={notch} style={[styles.notch, { left: `${(notch / notches) * 100}%` }]} />
          ))}
        <View style={[styles.fill, { width: place(value) }]} />
        <View style={[styles.thumb, { left: place(value) }]} />
      </View>
      {labels && (
        <View style={styles.labels}>
          {labels.map(({ at, text }) => (
            <View
              key={text}
              style={[
                styles.labelSpot,
                at === min && styles.first,
                at === max && styles.last,
                { left: place(at) },
              ]}
            >
              <Text numberOfLines={1} style={styles.label}>
                {text}
              </Text>
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * The band is 44 high so that the thin track is easy to hit. Negative margins of half the width
 * centre the notches, thumb and labels on their `left`.
 */
const styles = StyleSheet.create({
  band: { height: 44, justifyContent: 'center', cursor: 'pointer', userSelect: 'none' },
  track: { height: 5, borderRadius: 3, backgroundColor: light.track, pointerEvents: 'none' },
  notch: {
    position: 'absolute',
    width: 2,
    height: 7,
    marginLeft: -1,
    borderRadius: 1,
    backgroundColor: light.text3,
    pointerEvents: 'none',
  },
  fill: {
    position: 'absolute',
    left: 0,
    height: 5,
    borderRadius: 3,
    backgroundColor: light.accent,
    pointerEvents: 'none',
  },
  thumb: {
    position: 'absolute',
    width: 30,
    height: 30,
    marginLeft: -15,
    borderRadius: 15,
    backgroundColor: '#FFFFFF',
    boxShadow: '0 3px 8px rgba(0,0,0,0.2), 0 0 0 0.5px rgba(0,0,0,0.06)',
    pointerEvents: 'none',
  },
  labels: { height: 16 },
  labelSpot: { position: 'absolute', width: 100, marginLeft: -50, alignItems: 'center' },
  // The texts at the ends don't stick out.
  first: { marginLeft: 0, alignItems: 'flex-start' },
  last: { marginLeft: -100, alignItems: 'flex-end' },
  label: { fontSize: 12, lineHeight: 16, fontWeight: '600', color: light.text2 },
});
