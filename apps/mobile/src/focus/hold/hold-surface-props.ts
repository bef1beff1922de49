import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface HoldSurfaceProps {
  label: string;
  hint?: string;
  selected?: boolean;
  disabled?: boolean;
  /** What it was pressed for is under way. */
  busy?: boolean;
  /** The finger, or the key that stands for it, came down on the surface. */
  onDown: () => void;
  /** It went up, or left the surface (`inside` is false then). */
  onUp: (inside: boolean) => void;
  /** A screen reader acts without holding. */
  onActivate: () => void;
  /** Where holding does something else than a press: a screen reader's long press. */
  onLongPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
