/*
 * Builds the switch from a pressable track and a sliding thumb, with the role and checked state a
 * screen reader needs. It keeps no state: a press asks for the opposite of `value`, and the thumb
 * moves once the parent passes that back.
 */
import { StyleSheet, View } from 'react-native';

import { dur } from './motion';
import { glide } from './moving';
import { Press } from './press';
import type { SwitchProps } from './switch-props';
import { light } from './theme';

export const Switch = ({ label, value, onChange }: SwitchProps) => (
  <Press
    role="switch"
    aria-label={label}
    aria-checked={value}
    feedback={null}
    onPress={() => onChange(!value)}
    hitSlop={8}
    style={[styles.track, value && styles.on]}
  >
    <View style={[styles.thumb, value && styles.thumbOn]} />
  </Press>
);

/**
 * The thumb travels 20: the track's 51, less 2 of padding on either side and its own 27.
 */
const styles = StyleSheet.create({
  track: { width: 51, height: 31, padding: 2, borderRadius: 16, backgroundColor: light.track },
  on: { backgroundColor: light.accent },
  thumb: {
    width: 27,
    height: 27,
    borderRadius: 14,
    backgroundColor: '#FFFFFF',
    boxShadow: '0 3px 8px rgba(0,0,0,0.15), 0 1px 1px rgba(0,0,0,0.06)',
    ...glide(dur.snap, 'transform'),
  },
  thumbOn: { transform: [{ translateX: 20 }] },
});
