import { StyleSheet, View } from 'react-native';

import { light, Press, T } from '@/ui';

import { canStep, countText, stepFrom } from './servings';

type StepBtnProps = {
  up?: boolean;
  compact?: boolean;
  disabled?: boolean;
  label: string;
  onPress: () => void;
};

export const StepBtn = ({ up, compact, disabled, label, onPress }: StepBtnProps) => (
  <Press
    aria-label={label}
    feedback="tick"
    disabled={disabled}
    onPress={onPress}
    hitSlop={compact ? 7 : 0}
    style={[styles.step, compact && styles.compactStep, disabled && styles.disabled]}
    hoveredStyle={styles.hovered}
    pressedStyle={styles.pressed}
  >
    <T accent style={[styles.sign, compact && styles.compactSign]}>
      {up ? '+' : '−'}
    </T>
  </Press>
);

type HalfStepProps = {
  up?: boolean;
  count: number;
  compact?: boolean;
  onChange: (count: number) => void;
};

/** Half a serving more or less, as long as there is one. */
export const HalfStep = ({ up = false, count, compact, onChange }: HalfStepProps) => (
  <StepBtn
    up={up}
    compact={compact}
    disabled={!canStep(count, up)}
    label={up ? 'Half a serving more' : 'Half a serving less'}
    onPress={() => onChange(stepFrom(count, up))}
  />
);

type ServingStepperProps = {
  count: number;
  /** What is counted. */
  label?: string;
  compact?: boolean;
  onChange: (count: number) => void;
};

export const ServingStepper = ({ count, label, compact, onChange }: ServingStepperProps) => (
  <View style={[styles.row, compact && styles.compactRow]}>
    <HalfStep count={count} compact={compact} onChange={onChange} />
    <T num center aria-live="polite" style={compact ? styles.compactText : styles.text}>
      {label ? `${countText(count)} × ${label}` : `${countText(count)}×`}
    </T>
    <HalfStep up count={count} compact={compact} onChange={onChange} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 14 },
  compactRow: { gap: 6 },
  text: { flexShrink: 1, minWidth: 90, fontWeight: '600' },
  compactText: { minWidth: 34, fontSize: 15, fontWeight: '600' },
  step: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.accentSoft,
  },
  compactStep: { width: 30, height: 30, borderRadius: 15 },
  sign: { fontSize: 24, lineHeight: 28, fontWeight: '500' },
  compactSign: { fontSize: 19, lineHeight: 22 },
  disabled: { opacity: 0.4 },
  hovered: { opacity: 0.85 },
  pressed: { transform: [{ scale: 0.94 }] },
});
