import { clamp } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { MONO, T } from '../text';
import { light } from '../theme';

const HEIGHT = 6;
/** A macro bar's end, as a share of its target. */
const SPAN = 1.25;

export interface ProgressBarProps {
  /** From 0 to 1. */
  value: number;
  /** As wide as its container, without room at its sides. */
  wide?: boolean;
  /** In the colour of a warning. */
  low?: boolean;
  /** Names it for screen readers. */
  label?: string;
}

export function ProgressBar({ value, wide, low, label }: ProgressBarProps) {
  const percent = Math.round(clamp(value, 0, 1) * 100);
  return (
    <View
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percent}
      style={[styles.track, !wide && styles.inset]}
    >
      <View
        style={[styles.fill, { width: `${percent}%`, backgroundColor: low ? light.warnInk : light.accent }]}
      />
    </View>
  );
}

export interface MacroBarProps {
  label: string;
  value: number;
  target: number;
  unit?: string;
}

/** An amount against its target, which a mark over the bar shows. */
export function MacroBar({ label, value, target, unit = 'g' }: MacroBarProps) {
  const filled = target > 0 ? clamp(value / (target * SPAN), 0, 1) : 0;
  return (
    <View>
      <View style={styles.header}>
        <T style={styles.label}>{label}</T>
        <T num style={styles.amount}>
          {`${Math.round(value)} / ${Math.round(target)} ${unit}`}
        </T>
      </View>
      <View>
        <View style={styles.track}>
          <View style={[styles.fill, { width: `${filled * 100}%`, backgroundColor: light.text }]} />
        </View>
        {target > 0 && <PeakMark at={1 / SPAN} barHeight={HEIGHT} />}
      </View>
    </View>
  );
}

export interface PeakMarkProps {
  /** A fraction of the bar's width. */
  at: number;
  barHeight: number;
}

/** A small triangle that stands on a bar. It lies in the bar's own box, which must not clip it. */
export const PeakMark = ({ at, barHeight }: PeakMarkProps) => (
  <View
    aria-hidden
    style={[
      styles.mark,
      { bottom: barHeight },
      at >= 1 ? { right: 0 } : { left: `${clamp(at, 0, 1) * 100}%`, marginLeft: -4 },
    ]}
  >
    <Svg width={8} height={6} viewBox="0 0 8 6">
      <Path d="M4 0l4 6H0z" fill={light.text} />
    </Svg>
  </View>
);

const styles = StyleSheet.create({
  track: { height: HEIGHT, borderRadius: 3, backgroundColor: light.track, overflow: 'hidden' },
  inset: { marginHorizontal: 8 },
  fill: { height: HEIGHT, borderRadius: 3 },
  header: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', marginBottom: 8 },
  label: { fontSize: 15, lineHeight: 20, fontWeight: '500' },
  amount: { fontFamily: MONO, fontSize: 12, lineHeight: 16, color: light.text2 },
  mark: { position: 'absolute', pointerEvents: 'none' },
});
