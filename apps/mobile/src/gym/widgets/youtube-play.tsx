/*
 * Draws a play button whose width, corners and triangle follow from one height, so that it keeps
 * its shape at other sizes. The caller gives the label for screen readers and what a press does.
 */
import { StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { light, Press } from '@/ui';

export interface YouTubePlayProps {
  label: string;
  onPress: () => void;
  /**
   * At the default of 28 the button is 40 wide (39.76 rounded) with corners of 8 (7.84 rounded),
   * and the triangle's box is 11.2 by 12.32.
   */
  height?: number;
}

/** Opens a how-to video. */
export const YouTubePlay = ({ label, onPress, height = 28 }: YouTubePlayProps) => (
  <Press
    aria-label={label}
    feedback={null}
    onPress={onPress}
    hitSlop={8}
    style={[
      styles.button,
      { height, width: Math.round(1.42 * height), borderRadius: Math.round(0.28 * height) },
    ]}
    hoveredStyle={styles.hovered}
    pressedStyle={styles.pressed}
  >
    <Svg width={0.4 * height} height={0.44 * height} viewBox="0 0 10 11" aria-hidden>
      <Path
        d="M0.5 0.6L9.6 5.5L0.5 10.4Z"
        fill={light.onAccent}
        stroke={light.onAccent}
        strokeWidth={1}
        strokeLinejoin="round"
      />
    </Svg>
  </Press>
);

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', backgroundColor: light.accent },
  hovered: { opacity: 0.85 },
  pressed: { opacity: 0.7 },
});
