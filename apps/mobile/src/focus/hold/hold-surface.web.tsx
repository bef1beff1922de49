import { useRef } from 'react';
import { type PointerEvent, StyleSheet, View } from 'react-native';

import { useHint } from '@/ui';

import type { HoldSurfaceProps } from './hold-surface-props';

type DomPointer = PointerEvent & { target: Element; nativeEvent: globalThis.PointerEvent };

/** A button that tells when it is held, by mouse, finger or key, and when the pointer leaves it. */
export function HoldSurface({
  label,
  hint,
  selected,
  disabled = false,
  busy,
  onDown,
  onUp,
  onActivate,
  style,
  children,
}: HoldSurfaceProps) {
  const ref = useHint(hint);
  const held = useRef(false);
  const down = () => {
    if (disabled || held.current) return;
    held.current = true;
    onDown();
  };
  const up = (inside: boolean) => {
    if (!held.current) return;
    held.current = false;
    onUp(inside);
  };
  const isPress = (key: string) => key === 'Enter' || key === ' ';

  return (
    <View
      ref={ref}
      role="button"
      aria-label={label}
      aria-pressed={selected}
      aria-disabled={disabled}
      aria-busy={busy}
      tabIndex={disabled ? -1 : 0}
      onPointerDown={(event) => {
        const { nativeEvent, target } = event as DomPointer;
        if (nativeEvent.button !== 0) return;
        // A touch would keep its pointer here; let go, it tells when the finger leaves.
        if (target.hasPointerCapture(nativeEvent.pointerId))
          target.releasePointerCapture(nativeEvent.pointerId);
        down();
      }}
      onPointerUp={() => up(true)}
      onPointerLeave={() => up(false)}
      onPointerCancel={() => up(false)}
      // A screen reader's press is a click that no pointer made.
      onClick={({ detail }) => detail === 0 && !disabled && onActivate()}
      onContextMenu={(event) => event.preventDefault()}
      onKeyDown={(event) => {
        if (!isPress(event.key)) return;
        event.preventDefault();
        if (!event.repeat) down();
      }}
      onKeyUp={(event) => {
        if (!isPress(event.key)) return;
        // A button would be clicked now, as by a screen reader.
        event.preventDefault();
        up(true);
      }}
      onBlur={() => up(false)}
      style={[styles.surface, style]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  surface: { cursor: 'pointer', userSelect: 'none', touchAction: 'none' },
});
