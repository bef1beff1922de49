import { type StyleProp, Text, type TextStyle } from 'react-native';

export interface InlineLinkProps {
  children: string;
  onPress: () => void;
  onLongPress?: () => void;
  /** What else it does, for screen readers. */
  hint?: string;
  style?: StyleProp<TextStyle>;
}

/** Words within a text that can be pressed, and held. */
export const InlineLink = ({ hint, ...link }: InlineLinkProps) => (
  <Text {...link} role="link" accessibilityHint={hint} />
);
