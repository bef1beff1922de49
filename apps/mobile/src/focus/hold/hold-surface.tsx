/*
 * Wraps a native Pressable so that the start and the end of a touch reach the caller apart, while
 * screen reader actions pass both by and go to onActivate or onLongPress.
 */
import { Pressable } from 'react-native';

import type { HoldSurfaceProps } from './hold-surface-props';

/** A button that tells when it is held and when the finger leaves it. */
export function HoldSurface({
  label,
  hint,
  selected,
  disabled,
  busy,
  onDown,
  onUp,
  onActivate,
  onLongPress,
  style,
  children,
}: HoldSurfaceProps) {
  // With no retention offset, a finger that slides off ends the press while it still touches the
  // screen.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityHint={hint}
      accessibilityState={{ selected, disabled, busy }}
      accessibilityActions={[{ name: 'activate' }, ...(onLongPress ? [{ name: 'longpress' }] : [])]}
      onAccessibilityAction={({ nativeEvent }) =>
        nativeEvent.actionName === 'longpress' ? onLongPress?.() : onActivate()
      }
      disabled={disabled}
      pressRetentionOffset={0}
      onPressIn={onDown}
      onPressOut={({ nativeEvent }) => onUp(nativeEvent.touches?.length !== 1)}
      style={style}
    >
      {children}
    </Pressable>
  );
}
