/*
 * Wraps the platform's Text with the kit's type styles and ink tones. Styles apply in the order
 * variant, tone, uppercase, caller, so a caller's colour or size wins.
 */
import { Text as PhoneText, type TextProps as PhoneTextProps, StyleSheet } from 'react-native';

import { palette, type } from './tokens';

/**
 * `type` also holds the table of font families, which isn't a text style and has to be left out
 * here.
 */
export type Variant = Exclude<keyof typeof type, 'fonts'>;

const tones = {
  primary: palette.text,
  secondary: palette.textSecondary,
  tertiary: palette.textTertiary,
  accent: palette.accent,
  onAccent: palette.onAccent,
  success: palette.success,
  danger: palette.danger,
};

export type Tone = keyof typeof tones;

export interface TextProps extends PhoneTextProps {
  variant?: Variant;
  tone?: Tone;
  uppercase?: boolean;
}

export const Text = ({ variant = 'body', tone = 'primary', uppercase, style, ...rest }: TextProps) => (
  <PhoneText
    {...rest}
    style={[type[variant], { color: tones[tone] }, uppercase && styles.uppercase, style]}
  />
);

/**
 * Capitals come from styling alone; the string that is passed in stays as written.
 */
const styles = StyleSheet.create({
  uppercase: { textTransform: 'uppercase', letterSpacing: 0.8 },
});
