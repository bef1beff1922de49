/*
 * Draws the row of bump chip, comment chip and reaction line under a post, and the smaller bump
 * button of a comment. Counts and lit states come in as props and presses go out through
 * callbacks, so a number changes only when the caller passes a new one. The one piece of state is
 * in Zap, which counts how often its bolt was lit in order to play the pop.
 */
import type { FeedItem, ReactionKind } from '@brovik/shared';
import { counted } from '@brovik/shared';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { BrovikIcon, dur, light, Press, T, useMotion } from '@/ui';
import { easeOutCurve, keyframes, MovingView } from '@/ui/moving';

import { reactionLine } from './feed-items';

/**
 * Without onComment the row has no comment chip.
 */
interface ReactionsProps {
  item: FeedItem;
  onReact: (kind: ReactionKind) => void;
  onComment?: () => void;
  /** Stands at the row's end. */
  trailing?: ReactNode;
}

/** What can be done about a post, and who did. */
export function Reactions({ item, onReact, onComment, trailing }: ReactionsProps) {
  const line = reactionLine(item);
  return (
    <View style={styles.row}>
      <BumpChip count={item.bumps} on={item.mine === 'bump'} onPress={() => onReact('bump')} />
      {onComment && <CommentChip count={item.comments ?? 0} onPress={onComment} />}
      {line && (
        <T v="cap" muted numberOfLines={1} style={styles.line}>
          {line}
        </T>
      )}
      {trailing && <View style={styles.trailing}>{trailing}</View>}
    </View>
  );
}

interface BumpProps {
  count: number;
  on: boolean;
  onPress: () => void;
}

/**
 * The feedback follows the state before the press: a lit chip is about to be taken back and ticks,
 * an unlit one gives the success feel.
 */
const BumpChip = ({ count, on, onPress }: BumpProps) => (
  <Press
    aria-label={`${on ? 'Bumped' : 'Bump'}, ${count}`}
    selected={on}
    feedback={on ? 'tick' : 'success'}
    onPress={onPress}
    hitSlop={6}
    style={styles.chip}
    hoveredStyle={styles.hovered}
    pressedStyle={styles.dimmed}
  >
    <Zap on={on} size={20} pop={POP} idle={light.text2} />
    <Count value={count} on={on} />
  </Press>
);

/**
 * With no comments the label names just the action, since the chip then shows no number either.
 */
const CommentChip = ({ count, onPress }: Omit<BumpProps, 'on'>) => (
  <Press
    aria-label={count === 0 ? 'Add a comment' : `${counted(count, 'comment')}, add one`}
    onPress={onPress}
    hitSlop={6}
    style={styles.chip}
    hoveredStyle={styles.hovered}
    pressedStyle={styles.dimmed}
  >
    <BrovikIcon name="comment" size={20} color={light.text2} />
    <Count value={count} />
  </Press>
);

/** The bump of a comment, named by who wrote it. */
export const CommentBump = ({ count, on, name, onPress }: BumpProps & { name: string }) => (
  <Press
    aria-label={`${on ? 'Bumped' : 'Bump'} ${name}'s comment, ${count}`}
    selected={on}
    feedback={on ? 'tick' : 'success'}
    onPress={onPress}
    hitSlop={{ top: 8, bottom: 8, left: 10, right: 10 }}
    style={styles.commentBump}
    hoveredStyle={styles.hovered}
    pressedStyle={styles.dimmed}
  >
    <Zap on={on} size={16} pop={SMALL_POP} idle={light.text3} />
    {count > 0 && (
      <T num style={[styles.commentCount, { color: on ? light.accent : light.text3 }]}>
        {count}
      </T>
    )}
  </Press>
);

/**
 * Draws nothing at 0, which leaves the icon alone in its chip.
 */
const Count = ({ value, on }: { value: number; on?: boolean }) =>
  value > 0 && (
    <T v="sub" num style={[styles.count, { color: on ? light.accent : light.text2 }]}>
      {value}
    </T>
  );

/** The bolt leaps when it is lit under the hand, not when its screen opens. */
function Zap({ on, size, pop, idle }: { on: boolean; size: number; pop: ViewStyle; idle: string }) {
  const { reduce } = useMotion();
  const [was, setWas] = useState(on);
  const [leaps, setLeaps] = useState(0);
  // Compares with the last render while rendering, so React renders again at once with the new
  // state. Since was starts equal to on, a post opened already bumped keeps leaps at 0. Lighting
  // it makes that 1; putting it out leaves the count as it is.
  if (on !== was) {
    setWas(on);
    if (on) setLeaps(leaps + 1);
  }
  // A new key mounts a fresh view, so the pop starts from its beginning. Reduced motion drops the
  // animation and keeps the colour.
  return (
    <MovingView key={leaps} style={leaps > 0 && on && !reduce && pop}>
      <BrovikIcon name="zap" size={size} color={on ? light.accent : idle} />
    </MovingView>
  );
}

/**
 * Milliseconds for settling back after the peak. If dur.press were 100, the whole would take 500
 * ms with the peak at 20%.
 */
const REST = 400;
const popTo = (scale: number): ViewStyle => ({
  ...keyframes({
    '0%': { transform: [{ scale: 1 }] },
    [`${Math.round((dur.press / (dur.press + REST)) * 100)}%`]: { transform: [{ scale }] },
    '100%': { transform: [{ scale: 1 }] },
  }),
  animationDuration: `${dur.press + REST}ms`,
  animationTimingFunction: easeOutCurve,
});

/**
 * At the peak the bolt of 20 measures 25, and the comment's bolt of 16 measures 20.8.
 */
const POP = popTo(1.25);
const SMALL_POP = popTo(1.3);

/**
 * The row's left margin of -6 cancels the chip's padding of 6, so the first icon lines up with the
 * card's content.
 */
const styles = StyleSheet.create({
  // Its buttons are higher than their icons.
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, marginLeft: -6, marginVertical: -6 },
  line: { flexShrink: 1, minWidth: 0 },
  trailing: { marginLeft: 'auto' },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 40,
    paddingHorizontal: 6,
    borderRadius: 10,
  },
  count: { fontWeight: '500' },
  hovered: { backgroundColor: light.hover },
  dimmed: { opacity: 0.5 },
  commentBump: { width: 28, alignItems: 'center', gap: 1, paddingTop: 4, borderRadius: 8 },
  commentCount: { fontSize: 12, lineHeight: 15, fontWeight: '500' },
});
