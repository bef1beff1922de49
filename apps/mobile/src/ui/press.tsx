import { type ReactNode, type Ref, useState } from 'react';
import type { PressableProps, StyleProp, View, ViewStyle } from 'react-native';

import { haptic } from './haptic';
import type { HapticKind } from './haptic-kinds';
import { dur } from './motion';
import { glide, MovingPressable } from './moving';
import { useHint } from './use-hint';
import { useKeyHold } from './use-key-hold';

export interface PressProps
  extends Omit<
    PressableProps,
    'style' | 'children' | 'onPress' | 'onLongPress' | 'onHoverIn' | 'onHoverOut'
  > {
  onPress?: () => void;
  onLongPress?: () => void;
  /** What the press plays before its action; `null` for nothing. */
  feedback?: HapticKind | null;
  /** Whether it is one of several that can be chosen, and chosen now. */
  selected?: boolean;
  /** Takes no press for now. Unlike a disabled part it keeps the keyboard's focus. */
  busy?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Laid over `style` while the mouse rests on it, and while it is held down. */
  hoveredStyle?: StyleProp<ViewStyle>;
  pressedStyle?: StyleProp<ViewStyle>;
  ref?: Ref<View>;
  children?: ReactNode;
}

const base: ViewStyle = {
  userSelect: 'none',
  ...glide(dur.press, 'transform', 'opacity', 'backgroundColor', 'boxShadow'),
};

/** What every pressable part of the kit stands on: feedback, then the action, and one way to answer the hand. */
export function Press({
  onPress,
  onLongPress,
  feedback = 'light',
  selected,
  busy,
  style,
  hoveredStyle,
  pressedStyle,
  role = 'button',
  onPressIn,
  onPressOut,
  onKeyDown,
  onBlur,
  dataSet,
  ref,
  ...rest
}: PressProps) {
  const [hovered, setHovered] = useState(false);
  const [pressed, setPressed] = useState(false);
  const hinted = useHint(rest.accessibilityHint, ref);
  const keyHold = useKeyHold(onLongPress);
  return (
    <MovingPressable
      ref={hinted}
      role={role}
      accessibilityState={{ selected, busy, disabled: rest.disabled ?? false }}
      aria-busy={busy}
      aria-pressed={role === 'button' ? selected : undefined}
      aria-selected={role === 'button' ? undefined : selected}
      {...rest}
      dataSet={onLongPress ? { ...dataSet, hold: '' } : dataSet}
      onLongPress={onLongPress}
      onKeyDown={(event) => {
        keyHold.down(event);
        onKeyDown?.(event);
      }}
      onBlur={(event) => {
        keyHold.up();
        onBlur?.(event);
      }}
      onHoverIn={() => setHovered(true)}
      onHoverOut={() => setHovered(false)}
      onPressIn={(event) => {
        setPressed(true);
        keyHold.begin();
        onPressIn?.(event);
      }}
      onPressOut={(event) => {
        setPressed(false);
        onPressOut?.(event);
      }}
      onPress={() => {
        if (keyHold.up() || busy) return;
        if (feedback) haptic[feedback]();
        onPress?.();
      }}
      style={[base, style, hovered && !rest.disabled && hoveredStyle, pressed && !busy && pressedStyle]}
    />
  );
}
