import { StyleSheet, View } from 'react-native';

import { light, Press, T } from '@/ui';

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
    <Step
      sign="−"
      label={value <= 1 ? `Remove ${label} from this week` : `One less serving of ${label}`}
      onPress={() => onChange(value - 1)}
    />
    <T num style={styles.value}>
      {value}
    </T>
    <Step sign="+" label={`One more serving of ${label}`} onPress={() => onChange(value + 1)} />
  </View>
);

const Step = ({ sign, label, onPress }: { sign: string; label: string; onPress: () => void }) => (
  <Press
    aria-label={label}
    feedback="tick"
    onPress={onPress}
    style={styles.step}
    hoveredStyle={styles.hovered}
    pressedStyle={styles.pressed}
  >
    <T accent style={styles.sign}>
      {sign}
    </T>
  </Press>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  value: { minWidth: 22, textAlign: 'center', fontWeight: '600' },
  step: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.accentSoft,
  },
  hovered: { opacity: 0.85 },
  pressed: { transform: [{ scale: 0.94 }] },
  sign: { fontSize: 20, lineHeight: 24, fontWeight: '600' },
});
