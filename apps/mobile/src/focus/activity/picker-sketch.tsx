/*
 * Draws a still imitation of the system's app list that points out the row to tap. Nothing in it
 * reacts: to a screen reader it is one image with one description, and the drawn parts are hidden.
 * The `partial` flag switches the marks between a list with everything ticked and one where just
 * the first category is. The height follows the window, and the lower end is cut off and faded out
 * as if the list went on.
 */
import { clamp } from '@brovik/shared';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { BrovikIcon, Check, HAIRLINE, type IconName, IconTile, light, T, useMotion } from '@/ui';
import { keyframes, MovingView } from '@/ui/moving';

/**
 * The first entry is the one that stays ticked in the partial state, so the order matters.
 */
const CATEGORIES: { label: string; icon: IconName }[] = [
  { label: 'Social', icon: 'users' },
  { label: 'Games', icon: 'zap' },
  { label: 'Entertainment', icon: 'play' },
  { label: 'Creativity', icon: 'image' },
  { label: 'Productivity & Finance', icon: 'card' },
];

/**
 * Read out in place of the drawing, in both states, so it has to carry the whole instruction.
 */
const SPOKEN =
  "A sketch of Apple's app list: tap All Apps & Categories at the top, then Done. The categories under it come along on their own.";

export interface PickerSketchProps {
  /** As the list looks after only some apps were picked. */
  partial: boolean;
  /** The colour under the sketch, into which its end fades. */
  background?: string;
}

/** The system's app list in small, with the one row to tap. */
export function PickerSketch({ partial, background = light.surface }: PickerSketchProps) {
  const window = useWindowDimensions();
  // Leaves 410 points of the window to everything else, within limits: a window 667 high gives
  // 257, one of 800 would give 390 and is held at 316, and one of 550 would give 140 and is raised
  // to 150.
  const height = clamp(Math.round(window.height - 410), 150, 316);
  // Adding 00 makes the same colour fully transparent, which works only if the background is
  // written as #rrggbb.
  const fade = `linear-gradient(${background}00, ${background})`;
  // The frame is 20 points taller than the window that clips it, so its bottom border and round
  // corners never show. The gradient is given under two names: React Native knows it as
  // experimental_backgroundImage, the web as backgroundImage.
  return (
    <View role="img" aria-label={SPOKEN} style={[styles.window, { height }]}>
      <View aria-hidden style={[styles.frame, { height: height + 20 }]}>
        <View style={styles.bar}>
          <T v="sub" accent>
            Cancel
          </T>
          <T v="sub" accent style={styles.bold}>
            Done
          </T>
        </View>
        <View style={styles.search}>
          <BrovikIcon name="search" size={14} color={light.text2} />
          <T v="cap" muted>
            Search
          </T>
        </View>
        <View style={styles.all}>
          {partial ? <PartialMark /> : <Check on />}
          <T v="sub" numberOfLines={1} style={[styles.name, styles.bold]}>
            {'All Apps & Categories'}
          </T>
          <View style={styles.badge}>
            <View style={styles.pointer} />
            <T v="cap" style={styles.badgeText}>
              Tap this
            </T>
          </View>
        </View>
        <View style={styles.categories}>
          {CATEGORIES.map(({ label, icon }, index) => (
            <View key={label} style={[styles.category, index > 0 && styles.separated]}>
              <Check on={!partial || index === 0} />
              <IconTile name={icon} size={24} />
              <T v="sub" numberOfLines={1} style={styles.name}>
                {label}
              </T>
              <BrovikIcon name="chev" size={14} color={light.text3} />
            </View>
          ))}
        </View>
      </View>
      <View style={[styles.fade, { experimental_backgroundImage: fade, backgroundImage: fade }]} />
    </View>
  );
}

/** An open circle that draws the eye. */
function PartialMark() {
  // With reduced motion the halo stays, at full size and strength, but doesn't pulse.
  const { reduce } = useMotion();
  // The halo comes first so that the circle is drawn over it.
  return (
    <View style={styles.mark}>
      <MovingView style={[styles.halo, !reduce && styles.pulse]} />
      <View style={styles.open} />
    </View>
  );
}

/**
 * The halo is positioned absolutely, so its 32 points reach 5 beyond the 22-point mark on each
 * side without widening the row. The badge's pointer is a small square turned by 45 degrees that
 * sticks out on the left, towards the row's name. The categories are dimmed to keep the eye on the
 * row above them. The pulse alternates, so shrinking and growing back take 2.2 seconds together.
 */
const styles = StyleSheet.create({
  window: { borderTopLeftRadius: 18, borderTopRightRadius: 18, overflow: 'hidden' },
  /** Higher than the window: its lower edge stays out of sight. */
  frame: {
    padding: 12,
    gap: 10,
    borderRadius: 18,
    borderCurve: 'continuous',
    borderWidth: 1,
    borderColor: light.hairline,
    backgroundColor: light.sunken,
  },
  bold: { fontWeight: '600' },
  bar: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 2 },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 30,
    paddingHorizontal: 8,
    borderRadius: 9,
    backgroundColor: light.fill,
  },
  all: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 46,
    paddingHorizontal: 12,
    borderRadius: 12,
    borderCurve: 'continuous',
    backgroundColor: light.surface,
    boxShadow: `0 0 0 2px ${light.accent}, ${light.l2}`,
  },
  name: { flex: 1 },
  badge: {
    height: 24,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 7,
    backgroundColor: light.accent,
  },
  badgeText: { fontWeight: '700', color: light.onAccent },
  pointer: {
    position: 'absolute',
    left: -3,
    top: 8,
    width: 8,
    height: 8,
    borderRadius: 1.5,
    backgroundColor: light.accent,
    transform: [{ rotate: '45deg' }],
  },
  categories: { paddingHorizontal: 12, opacity: 0.42 },
  category: { flexDirection: 'row', alignItems: 'center', gap: 10, height: 42 },
  separated: { borderTopWidth: HAIRLINE, borderTopColor: light.text3 },
  mark: { width: 22, height: 22, alignItems: 'center', justifyContent: 'center' },
  open: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 2,
    borderColor: light.accent,
    backgroundColor: light.surface,
  },
  halo: {
    position: 'absolute',
    width: 32,
    height: 32,
    borderRadius: 16,
    backgroundColor: light.accentSoft,
    boxShadow: `0 0 0 1px ${light.tileEdge}`,
  },
  pulse: {
    ...keyframes({
      from: { opacity: 1, transform: [{ scale: 1 }] },
      to: { opacity: 0.45, transform: [{ scale: 0.86 }] },
    }),
    animationDuration: '1100ms',
    animationDirection: 'alternate',
    animationIterationCount: 'infinite',
    animationTimingFunction: 'ease-out',
  },
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 52, pointerEvents: 'none' },
});
