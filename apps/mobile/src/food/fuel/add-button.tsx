import { StyleSheet } from 'react-native';

import { BrovikIcon, light, Press } from '@/ui';

type AddButtonProps = {
  label: string;
  onPress: () => void;
  disabled?: boolean;
};

/** A round plus at a row's end. */
export const AddButton = ({ label, onPress, disabled }: AddButtonProps) => (
  <Press
    aria-label={label}
    onPress={onPress}
    disabled={disabled}
    hitSlop={10}
    style={styles.button}
    hoveredStyle={styles.hovered}
    pressedStyle={styles.pressed}
  >
    <BrovikIcon name="plus" size={22} color={light.accent} />
  </Press>
);

const styles = StyleSheet.create({
  button: { padding: 4, borderRadius: 15 },
  hovered: { backgroundColor: light.accentSoft },
  pressed: { opacity: 0.5 },
});
