/*
 * Draws a made-up map as SVG shapes, with a location dot and a "Precise: On" badge above it. The
 * colours come from the caller, so the map follows the prompt's theme.
 */
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Circle, Path, Rect } from 'react-native-svg';

import type { PromptColors } from './prompt-colors';

/**
 * The horizontal positions below are written for a map this wide.
 */
const GRID_WIDTH = 318;
const HEIGHT = 130;

/** The small map in the system's question. */
export function MockMap({ width, colors }: { width: number; colors: PromptColors }) {
  // Scales across only; heights and strokes stay fixed. At a width of 237 the dot moves from 176
  // to about 131.
  const x = (value: number) => (value * width) / GRID_WIDTH;
  // Roads are open curves, so without fill="none" SVG would fill them in black.
  const road = (d: string, strokeWidth: number, stroke = colors.road) => (
    <Path d={d} stroke={stroke} strokeWidth={strokeWidth} fill="none" />
  );
  // The park reaches down to 140 in a map 130 high, so its lower edge lies outside.
  return (
    <View style={{ height: HEIGHT, backgroundColor: colors.land }}>
      <Svg width={width} height={HEIGHT}>
        <Rect x={x(20)} y={104} width={x(70)} height={36} rx={6} fill={colors.park} />
        {road(`M 0 96 C ${x(80)} 86, ${x(140)} 104, ${width} 78`, 9)}
        {road(`M ${x(120)} 0 L ${x(150)} 130`, 7)}
        {road(`M 0 40 L ${width} 22`, 5)}
        {road(`M ${x(236)} 0 C ${x(226)} 50, ${x(250)} 96, ${x(240)} 130`, 8, colors.majorRoad)}
        <Circle cx={x(176)} cy={64} r={26} fill={colors.blue} fillOpacity={0.16} />
        <Circle cx={x(176)} cy={64} r={9} fill={colors.blue} stroke="#FFFFFF" strokeWidth={3} />
      </Svg>
      <View style={[styles.badge, { backgroundColor: colors.badge }]}>
        <Svg width={11} height={11} viewBox="0 0 11 11">
          <Path d="M10.4 0.6 6.3 10.4 5 6 0.6 4.7Z" fill={colors.blue} />
        </Svg>
        <Text style={[styles.precise, { color: colors.blue }]}>Precise: On</Text>
      </View>
    </View>
  );
}

/**
 * The radius is half the height, which gives the badge round ends.
 */
const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 10,
    left: 10,
    height: 26,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingHorizontal: 10,
    borderRadius: 13,
  },
  precise: { fontSize: 13, fontWeight: '600' },
});
