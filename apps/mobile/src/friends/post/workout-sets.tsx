/*
 * Lays out a posted workout: the exercise that `topExercise` puts first gets a full table of its
 * sets, and the others become one-line rows that open one at a time. The index of the opened row
 * is the one piece of state. It cuts the list of rows in two, so that the opened table stands
 * right below its own row. Both tables come from the same card, but the opened one gets no record.
 * Weights arrive in pounds and are shown in the unit that belongs to the exercise's name.
 */
import { type FeedItem, matchExercise, type PostWorkout } from '@brovik/shared';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { liftIcon } from '@/gym/exercises/lift-icon';
import { fmtMass } from '@/store/mass';
import { unitMark, useUnitFor } from '@/store/units';
import { Card, Group, light, Pill, Row, T, useRevealInPage } from '@/ui';

import { prLine } from '../feed/post-texts';
import { setSummary, topExercise } from './post-figures';

type Exercise = PostWorkout['exercises'][number];

/** A workout set by set: the best lift open, the others to be opened. */
export function WorkoutSets({ item, workout }: { item: FeedItem; workout: PostWorkout }) {
  const unitFor = useUnitFor();
  // An index into `others`, not into the workout's own exercises; undefined while every row is
  // closed.
  const [open, setOpen] = useState<number>();
  const { top, hasRecord, others } = topExercise(item, workout);
  if (!top) return null;

  // `index` starts at 0 again in each slice, so `from` is added to get back the place in `others`.
  // The second row of a group that starts at 3 is thus number 4.
  const rows = (from: number, to?: number) => (
    <Group>
      {others.slice(from, to).map(({ name, sets }, index) => (
        <Row
          key={`${from + index} ${name}`}
          icon={liftIcon(matchExercise(name))}
          label={name}
          sub={setSummary(sets, unitFor(name)) + unitMark(sets, unitFor(name))}
          expanded={open === from + index}
          onPress={() => setOpen(open === from + index ? undefined : from + index)}
        />
      ))}
    </Group>
  );
  const opened = open === undefined ? undefined : others[open];
  // With nothing open this is `others.length`, so the first group holds every row. With five
  // others and row 1 open it is 2: rows 0 and 1, the table, then rows 2 to 4.
  const after = (open ?? others.length - 1) + 1;
  return (
    <>
      <ExerciseSetsCard
        exercise={top}
        record={hasRecord ? prLine(item.post, (lift) => unitFor(lift)) : undefined}
      />
      {others.length > 0 && rows(0, after)}
      {opened && <Revealed key={open} exercise={opened} />}
      {opened && after < others.length && rows(after)}
    </>
  );
}

/** Scrolls itself into sight when it opens. */
function Revealed({ exercise }: { exercise: Exercise }) {
  const card = useRef<View>(null);
  // The card is handed over from `onLayout`, when it has its place on the page. The parent keys
  // this component by the opened index, so another row mounts a new one that scrolls afresh.
  const reveal = useRevealInPage();
  return (
    <View ref={card} onLayout={() => reveal(card.current)}>
      <ExerciseSetsCard exercise={exercise} />
    </View>
  );
}

/**
 * A set whose `weightLb` is 0 or less reads "BW" instead of a figure.
 */
function ExerciseSetsCard({ exercise: { name, sets }, record }: { exercise: Exercise; record?: string }) {
  const unit = useUnitFor()(name);
  return (
    <Card style={styles.card}>
      <View style={styles.heading}>
        <T v="h3" style={styles.name}>
          {name}
        </T>
        {record && <Pill kind="ok" label={`PR · ${record}`} />}
      </View>
      <View>
        <Line cells={['Set', unit, 'Reps']} muted />
        {sets.map(({ weightLb, reps }, index) => (
          <Line
            key={index}
            sunken={index % 2 === 0}
            cells={[index + 1, weightLb > 0 ? fmtMass(weightLb, unit) : 'BW', reps]}
          />
        ))}
      </View>
    </Card>
  );
}

interface LineProps {
  /**
   * The heading line goes through the same three columns, with the unit's name where the weight
   * stands.
   */
  cells: readonly [set: string | number, weight: string, reps: string | number];
  muted?: boolean;
  sunken?: boolean;
}

/**
 * The first column has a fixed width and the other two share the rest, which keeps the heading and
 * the sets aligned.
 */
const Line = ({ cells, muted, sunken }: LineProps) => (
  <View style={[styles.line, sunken && styles.sunken]}>
    {cells.map((cell, column) => (
      <T
        key={['set', 'weight', 'reps'][column]}
        v={muted ? 'cap' : 'sub'}
        muted={muted || column === 0}
        num
        style={column === 0 ? styles.set : styles.cell}
      >
        {cell}
      </T>
    ))}
  </View>
);

const styles = StyleSheet.create({
  card: { gap: 10 },
  heading: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1 },
  line: { flexDirection: 'row', paddingVertical: 7, paddingHorizontal: 10, borderRadius: 8 },
  sunken: { backgroundColor: light.sunken },
  set: { width: 48 },
  cell: { flex: 1, textAlign: 'right' },
});
