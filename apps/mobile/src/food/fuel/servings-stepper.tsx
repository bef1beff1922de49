import { StyleSheet, View } from 'react-native';

import { StepButton, T } from '@/ui';

type ServingsStepperProps = {
  value: number;
  /** What 0 means is the caller's to say. */
  onChange: (value: number) => void;
  /** The recipe's name. */
  label: string;
};

/** How many servings of a recipe are cooked this week. */
export const ServingsStepper = ({ value, onChange, label }: ServingsStepperProps) => (
  <View style={styles.row}>
    <StepButton
      sign="−"
      label={value <= 1 ? `Remove ${label} from this week` : `One less serving of ${label}`}
      onPress={() => onChange(value - 1)}
    />
    <T num aria-live="polite" style={styles.value}>
      {value}
    </T>
    <StepButton sign="+" label={`One more serving of ${label}`} onPress={() => onChange(value + 1)} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  value: { minWidth: 22, textAlign: 'center', fontWeight: '600' },
});
