import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { enter, leaving } from '../entrance';
import { dur, useMotion } from '../motion';
import { MovingView } from '../moving';
import { useShownFoot } from '../page/shown-foot';
import { Press } from '../press';
import { T } from '../text';
import { light } from '../theme';
import { makeTopHost } from '../top-host';
import { ToastLayer } from './toast-layer';
import { hideToast, holdToast, letToastGo, type Toast, useToasts } from './toasts';

/** Between the toast and the footer below it. */
const GAP = 8;

/**
 * Draws the toast while it is the host mounted last, `bottom` points above the safe area and what stands at the
 * page's foot. The root layout has one, and every modal its own by `modalLayout`.
 */
export function ToastHost({ bottom = 57 }: { bottom?: number }) {
  const toast = useVisibleToast();
  const shown = useLingering(toast);
  const edge = useSafeAreaInsets().bottom + bottom;
  const foot = useShownFoot();
  const height = foot.aboveTabs ? edge + foot.height : Math.max(edge, foot.height + GAP);
  return (
    <ToastLayer key={shown?.id} open={shown !== undefined}>
      <View style={[styles.layer, { bottom: height }]} aria-live="polite">
        {shown && <ToastCard toast={shown} gone={!toast} />}
      </View>
    </ToastLayer>
  );
}

const useIsTopHost = makeTopHost();

function useVisibleToast(): Toast | undefined {
  const isTop = useIsTopHost();
  return useToasts(({ current }) => (isTop ? current : undefined));
}

/** The toast, kept for the length of its fade after it went. */
function useLingering(toast: Toast | undefined) {
  const [last, setLast] = useState(toast);
  if (toast && toast !== last) setLast(toast);
  useEffect(() => {
    if (toast) return;
    const timer = setTimeout(() => setLast(undefined), dur.fade);
    return () => clearTimeout(timer);
  }, [toast]);
  return toast ?? last;
}

function ToastCard({ toast, gone }: { toast: Toast; gone: boolean }) {
  const { reduce } = useMotion();
  const { id, text, actionLabel, onAction } = toast;
  return (
    <MovingView
      role="alert"
      aria-live="polite"
      style={[
        styles.toast,
        !gone && (reduce ? styles.fadeIn : styles.riseIn),
        gone && styles.faded,
        gone && !reduce && styles.lowered,
      ]}
    >
      <T v="sub" numberOfLines={2} style={styles.text}>
        {text}
      </T>
      {actionLabel && onAction && (
        <Press
          // While it fades it is there still.
          busy={gone}
          hitSlop={8}
          style={styles.action}
          hoveredStyle={styles.pressed}
          pressedStyle={styles.pressed}
          onFocus={holdToast}
          onBlur={() => letToastGo(id)}
          onPress={() => {
            hideToast(id);
            onAction();
          }}
        >
          <T v="sub" accent style={styles.actionLabel}>
            {actionLabel}
          </T>
        </Press>
      )}
    </MovingView>
  );
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    // Where nothing is free above what it may not cover, it stands at the top.
    minHeight: 64,
    alignItems: 'center',
    justifyContent: 'flex-end',
    pointerEvents: 'box-none',
  },
  toast: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 48,
    maxWidth: 480,
    marginHorizontal: 16,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius: 14,
    borderCurve: 'continuous',
    backgroundColor: light.surface,
    boxShadow: light.l2,
    ...leaving,
  },
  riseIn: enter({ opacity: 0, transform: [{ translateY: 12 }] }),
  fadeIn: enter({ opacity: 0 }),
  faded: { opacity: 0 },
  lowered: { transform: [{ translateY: 12 }] },
  text: { flexShrink: 1, fontWeight: '500' },
  action: { marginRight: -8, paddingHorizontal: 10, paddingVertical: 6, borderRadius: 9 },
  pressed: { backgroundColor: light.accentSoft },
  actionLabel: { fontWeight: '600' },
});
