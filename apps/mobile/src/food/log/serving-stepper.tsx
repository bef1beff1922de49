/*
 * Draws the buttons that change a count by halves, and a row with the count between two of them.
 * Nothing is held here: the next count is worked out from the one passed in and handed to
 * `onChange`, so the owner must pass it back.
 */
import { StyleSheet, View } from 'react-native';

import { StepButton, T } from '@/ui';

import { canStep, countText, stepFrom } from './servings';

type HalfStepProps = {
  /**
   * Left out, the button steps down. At ½ that button is disabled, as is the one that steps up at
   * 20.
   */
  up?: boolean;
  count: number;
  compact?: boolean;
  onChange: (count: number) => void;
};

/** Half a serving more or less, as long as there is one. */
export const HalfStep = ({ up = false, count, compact, onChange }: HalfStepProps) => (
  <StepButton
    sign={up ? '+' : '−'}
    size={compact ? 30 : 44}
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

/**
 * A count of 1.5 with the label "bowl" reads "1½ × bowl", and without a label "1½×".
 */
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
});
