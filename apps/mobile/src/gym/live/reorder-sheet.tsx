/*
 * Shows the exercises of the running workout as a list whose rows can be moved by dragging, with
 * the arrow keys or with accessibility actions. The rows are blocks, so the members of a superset
 * travel together. All three ways end in the same move function, which turns two block places into
 * a new order and hands it to the live store. The sheet keeps no order of its own: it draws the
 * session it is given.
 */
import { StyleSheet, View } from 'react-native';

import { type LiveExercise, type LiveSession, supersetGroups } from '@/gym/session';
import { BrovikIcon, Btn, light, T } from '@/ui';
import { enter } from '@/ui/entrance';
import { MovingView } from '@/ui/moving';

import { DimmedOverlay } from './dimmed-overlay';
import { useLive } from './live-store';
import { Reorderable } from './reorderable/reorderable';
import { allDone, blockKeys, exerciseBlocks, movedOrder } from './session-reading';

/** "A1 Bench press" for a member of a superset, else the name alone. */
export function memberName(exercises: readonly LiveExercise[], place: number): string {
  const exercise = exercises[place];
  // The number is the place among the group's members, not in the workout. With members at places
  // 2 and 3 of group A, place 3 gives "A2" before the name.
  const group = exercise?.superset ? supersetGroups(exercises).get(exercise.superset) : undefined;
  const name = exercise?.name ?? '';
  return group ? `${group.letter}${group.members.indexOf(place) + 1} ${name}` : name;
}

export function ReorderSheet({ session, onClose }: { session: LiveSession; onClose: () => void }) {
  const { exercises, current } = session;
  const blocks = exerciseBlocks(exercises);
  // One key for each block at the same place, which is why the lookup below may be cast to a
  // string.
  const keys = blockKeys(exercises, blocks);
  // Both numbers are places of blocks, not of exercises. A step up from the first block asks for
  // -1 and a step down from the last for the length of the list; both are ignored.
  const move = (from: number, to: number) => {
    if (to >= 0 && to < blocks.length) useLive.getState().reorder(movedOrder(blocks, from, to));
  };
  return (
    <DimmedOverlay label="Reorder exercises" onClose={onClose}>
      <MovingView style={styles.panel}>
        <View style={styles.words}>
          <T v="h3" role="heading">
            Reorder exercises
          </T>
          <T v="cap" muted>
            Hold an exercise and drag it where you want it.
          </T>
        </View>
        <Reorderable
          label="Exercises"
          holdMs={150}
          onMove={move}
          items={blocks.map((members, place) => ({
            key: keys[place] as string,
            node: (
              <BlockRow
                lines={members.map((member) => memberName(exercises, member))}
                done={members.every((member) => allDone(exercises[member] as LiveExercise))}
                current={members.includes(current)}
                onMove={(by) => move(place, place + by)}
              />
            ),
          }))}
        />
        <Btn label="Done" onPress={onClose} />
      </MovingView>
    </DimmedOverlay>
  );
}

interface BlockRowProps {
  lines: string[];
  done: boolean;
  current: boolean;
  /** One place up or down. */
  onMove: (by: -1 | 1) => void;
}

/**
 * The handler below tells these apart by name: 'up' moves by -1, and the other one by 1.
 */
const actions = [
  { name: 'up', label: 'Move up' },
  { name: 'down', label: 'Move down' },
];
const keysDown: Record<string, -1 | 1> = { ArrowUp: -1, ArrowDown: 1 };

/**
 * Handles the steps of one place; dragging belongs to the list around it. The row is read out as
 * one item, with the names of its exercises joined by commas.
 */
const BlockRow = ({ lines, done, current, onMove }: BlockRowProps) => (
  <View
    accessible
    tabIndex={0}
    role="button"
    aria-label={lines.join(', ')}
    aria-keyshortcuts="ArrowUp ArrowDown"
    accessibilityActions={actions}
    onAccessibilityAction={({ nativeEvent }) => onMove(nativeEvent.actionName === 'up' ? -1 : 1)}
    onKeyDown={(event) => {
      const by = keysDown[event.key];
      // Other keys, such as Tab, keep their usual effect.
      if (!by) return;
      // Otherwise the arrow key would scroll the page as well.
      event.preventDefault();
      onMove(by);
    }}
    style={[styles.row, current && styles.current]}
  >
    <View style={styles.lines}>
      {lines.map((line) => (
        <T key={line} numberOfLines={1} style={styles.line}>
          {line}
        </T>
      ))}
    </View>
    {done && <BrovikIcon name="check" size={18} color={light.accent} />}
    <View style={styles.grip}>
      <View style={styles.bar} />
      <View style={styles.bar} />
      <View style={styles.bar} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  panel: {
    width: '92%',
    maxWidth: 440,
    maxHeight: '88%',
    margin: 'auto',
    gap: 16,
    padding: 16,
    borderRadius: 22,
    borderCurve: 'continuous',
    backgroundColor: light.bg,
    overflow: 'scroll',
    ...enter({ opacity: 0, transform: [{ scale: 0.96 }] }),
  },
  words: { gap: 2 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 14,
    borderCurve: 'continuous',
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: light.surface,
    boxShadow: light.l1,
    cursor: 'pointer',
    userSelect: 'none',
  },
  current: { borderColor: light.accent },
  lines: { flex: 1, minWidth: 0, gap: 2 },
  line: { fontWeight: '500' },
  grip: { gap: 3 },
  bar: { width: 18, height: 2, borderRadius: 1, backgroundColor: light.text3 },
});
