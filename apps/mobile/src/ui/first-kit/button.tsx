/*
 * Draws a pressable button whose colours come from its variant and whose measures come from its
 * size. The variant picks the ink for label and icons and a background from `looks`, while the
 * size picks height, side padding, text style and icon size. While loading, a spinner takes the
 * place of label and icons, and the button takes no presses.
 */
import { ActivityIndicator, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { Press } from '../press';
import { type GlyphName, Icon } from './icon';
import { Text } from './text';
import { layout, palette, radii, shadow, space } from './tokens';

export interface ButtonProps {
  label?: string;
  onPress?: () => void;
  /** "plain" is text alone. */
  variant?: 'primary' | 'secondary' | 'danger' | 'light' | 'plain';
  size?: 'lg' | 'md' | 'sm';
  icon?: GlyphName;
  iconRight?: GlyphName;
  loading?: boolean;
  disabled?: boolean;
  /** Stretches across its container. */
  full?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * Colour of label and icons for each variant; the matching backgrounds are in `looks`, and the two
 * have to be changed together to stay legible.
 */
const inks = {
  primary: palette.onAccent,
  secondary: palette.accent,
  danger: palette.onAccent,
  light: palette.text,
  plain: palette.text,
};

/**
 * `text` names a variant of the kit's Text. The height of 38 is raised to 44 by the minHeight in
 * `styles.button`, so a small button differs from a medium one mainly in padding, text and icon.
 */
const sizes = {
  lg: { height: 56, side: space.lg, text: 'bodyStrong', icon: 18 },
  md: { height: 48, side: space.base, text: 'bodyStrong', icon: 18 },
  sm: { height: 38, side: space.md, text: 'small', icon: 16 },
} as const;

export function Button({
  label,
  onPress,
  variant = 'primary',
  size = 'lg',
  icon,
  iconRight,
  loading = false,
  disabled = false,
  full = true,
  style,
}: ButtonProps) {
  // The fallback matters only for a value outside the declared variants, which then gets the ink
  // of a plain button.
  const ink = inks[variant] ?? inks.plain;
  const { height, side, text, icon: iconSize } = sizes[size];
  // Gives nothing when no name is passed, so the row's gap doesn't appear on that side.
  const glyph = (name?: GlyphName) => name && <Icon name={name} size={iconSize} color={ink} />;
  // The label is also the accessible name, so the button keeps its name while the spinner hides
  // the text. Only `disabled` fades it; a loading button stays at full strength. The caller's
  // style comes last and can override everything before it, including height and width.
  return (
    <Press
      onPress={onPress}
      disabled={disabled || loading}
      busy={loading}
      aria-label={label}
      style={[
        styles.button,
        { height, paddingHorizontal: side },
        looks[variant],
        full ? styles.full : styles.fitting,
        disabled && styles.disabled,
        style,
      ]}
      pressedStyle={variant === 'primary' ? styles.primaryPressed : styles.pressed}
    >
      {loading ? (
        <ActivityIndicator
          color={variant === 'primary' || variant === 'danger' ? palette.onAccent : palette.accent}
        />
      ) : (
        <>
          {glyph(icon)}
          <Text variant={text} style={[{ color: ink }, variant === 'primary' && styles.primaryLabel]}>
            {label}
          </Text>
          {glyph(iconRight)}
        </>
      )}
    </Press>
  );
}

/**
 * Background and border for each variant. Plain stays empty but needs its entry, since the table
 * is read by variant.
 */
const looks = StyleSheet.create({
  primary: { backgroundColor: palette.accent },
  secondary: { backgroundColor: palette.accentSoft, borderWidth: 1, borderColor: palette.accentBorder },
  danger: { backgroundColor: palette.danger },
  light: { backgroundColor: '#FFFFFF', ...shadow(2) },
  plain: {},
});

/**
 * `primaryLabel` is applied after the text variant and replaces its size and weight, so a primary
 * label is 17 at each button size.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.sm,
    minHeight: layout.minTapTarget,
    borderRadius: radii.lg,
    overflow: 'hidden',
  },
  full: { alignSelf: 'stretch' },
  fitting: { alignSelf: 'flex-start' },
  disabled: { opacity: 0.5 },
  pressed: { opacity: 0.85 },
  primaryPressed: { opacity: 0.96, transform: [{ scale: 0.985 }] },
  primaryLabel: { fontSize: 17, fontWeight: '800', letterSpacing: 0.4 },
});
