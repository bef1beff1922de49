/*
 * Draws a tab button whose logo tile stands out above the bar, with its own label below. What the
 * bar passes goes on to the pressable, except the icon, which the tile replaces.
 */
import { PlatformPressable } from 'expo-router/react-navigation';
import type { BottomTabBarButtonProps } from 'expo-router/tabs';
import { StyleSheet, View } from 'react-native';

import { light, T } from '@/ui';
import { RoziDeri } from '@/ui/brand/rozi-deri';

const TILE = 56;
/** How far the tile stands above the bar. */
export const RAISED = 26;

/** The bar's middle button, which carries the logo. */
export function FocusTabButton({ style, children: _icon, ...button }: BottomTabBarButtonProps) {
  // The bar's style comes first, so that the padding and alignment set here win over it. The
  // label's colour follows the bar's aria-selected.
  return (
    <PlatformPressable {...button} dataSet={{ raised: '' }} aria-label="Focus" style={[style, styles.button]}>
      <View
        style={[
          styles.tile,
          {
            backgroundColor: light.accent,
            boxShadow: `0 0 0 4px ${light.surface}, 0 2px 8px 4px rgba(0,0,0,0.12)`,
          },
        ]}
      >
        <RoziDeri size={TILE} />
      </View>
      <T style={[styles.label, { color: button['aria-selected'] ? light.accent : light.text2 }]}>Focus</T>
    </PlatformPressable>
  );
}

/**
 * Of the tile's 56, 26 stand above the button's top and 30 within it; with its margin of 2 the
 * label begins at 32.
 */
const styles = StyleSheet.create({
  button: { padding: 0, justifyContent: 'flex-start', alignItems: 'center' },
  tile: {
    width: TILE,
    height: TILE,
    marginTop: -RAISED,
    borderRadius: 18,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  label: { marginTop: 2, fontSize: 10, lineHeight: 12, fontWeight: '500' },
});
