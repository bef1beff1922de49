/*
 * Draws the workout's exercises as a row of chips, in blocks: a superset is one block and moves as
 * a whole, a lone exercise is a block of its own. A tap puts an exercise in focus. A drag reports
 * places of blocks, which are turned into an order of exercises before the store gets them. The
 * row is memoised with a comparison of its own, which must cover whatever the chips show.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { LiveExercise } from '@/gym/session';
import { BrovikIcon, Chip, light, Press } from '@/ui';

import { useLive } from './live-store';
import { memberName } from './reorder-sheet';
import { Reorderable } from './reorderable/reorderable';
import { allDone, blockKeys, exerciseBlocks, movedOrder } from './session-reading';

interface ExerciseStripProps {
  exercises: readonly LiveExercise[];
  /**
   * A place among the exercises, not among the blocks.
   */
  current: number;
  /**
   * Compared by identity, so a new function on each render would redraw the strip each time.
   */
  onAdd: () => void;
}

/** Whether the strip shows the same: most sets that are checked off change nothing in it. */
const looksSame = (before: ExerciseStripProps, now: ExerciseStripProps) =>
  before.current === now.current &&
  before.onAdd === now.onAdd &&
  before.exercises.length === now.exercises.length &&
  before.exercises.every((was, place) => {
    const is = now.exercises[place];
    // What a chip shows and isn't compared here would go stale on screen. Sets count only through
    // `allDone`, which decides on the check icon.
    return is && was.name === is.name && was.superset === is.superset && allDone(was) === allDone(is);
  });

/** The workout's exercises in their order: tapped to go there, held to be moved. */
export const ExerciseStrip = memo(function ExerciseStrip({ exercises, current, onAdd }: ExerciseStripProps) {
  // Each block lists the places of its members: [[0], [1, 2], [3]] when the second and third
  // exercise form a superset.
  const blocks = exerciseBlocks(exercises);
  const keys = blockKeys(exercises, blocks);
  const { reorder, setCurrent } = useLive.getState();
  // Takes the place of an exercise, so each chip in a superset focuses its own lift.
  const chip = (place: number) => (
    <Press
      key={place}
      feedback="tick"
      selected={place === current}
      onPress={() => setCurrent(place)}
      style={styles.chip}
      pressedStyle={styles.pressed}
    >
      <Chip
        small
        label={memberName(exercises, place)}
        icon={allDone(exercises[place] as LiveExercise) ? 'check' : undefined}
        on={place === current}
      />
    </Press>
  );
  // `shown` wants the key of a block: with blocks [[0], [1, 2], [3]] and `current` 2, that is
  // `keys[1]`. If no block holds `current`, the index is -1 and the key undefined.
  return (
    <Reorderable
      horizontal
      pad={16}
      label="Exercises. Hold one and drag it to change the order."
      shown={keys[blocks.findIndex((members) => members.includes(current))]}
      onMove={(from, to) => reorder(movedOrder(blocks, from, to))}
      items={blocks.map((members, place) => ({
        key: keys[place] as string,
        node:
          members.length === 1 ? (
            chip(members[0] as number)
          ) : (
            <View style={styles.superset}>
              {members.flatMap((member, at) => [
                at > 0 && <BrovikIcon key={`link ${member}`} name="link" size={14} color={light.accent} />,
                chip(member),
              ])}
            </View>
          ),
      }))}
      trailing={
        <Press
          onPress={onAdd}
          aria-label="Add an exercise after this one"
          hitSlop={8}
          style={styles.add}
          hoveredStyle={styles.addHovered}
          pressedStyle={styles.pressed}
        >
          <BrovikIcon name="plus" size={18} color={light.accent} />
        </Press>
      }
    />
  );
}, looksSame);

const styles = StyleSheet.create({
  // Small to the eye, but not to a thumb.
  chip: { paddingVertical: 7, borderRadius: 12 },
  superset: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    marginVertical: 2,
    paddingHorizontal: 5,
    borderRadius: 15,
    borderCurve: 'continuous',
    borderWidth: 1.5,
    borderColor: light.accent,
  },
  add: {
    width: 34,
    height: 34,
    borderRadius: 17,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.accentSoft,
  },
  addHovered: { opacity: 0.8 },
  pressed: { transform: [{ scale: 0.94 }] },
});
