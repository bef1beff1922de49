/*
 * Lays out the sets of one exercise under a heading and works out what each row can't know by
 * itself: its label, whether it comes next, and whether a mark applies to it. The marks come from
 * outside, and a refused check also puts a message below the rows. Nothing is stored here; all of
 * it is derived again on each render.
 */
import { counted, type MassUnit } from '@brovik/shared';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { isWorkingSet, type LiveSet } from '@/gym/session';
import { Said, T, useRevealInPage } from '@/ui';

import type { SetMarks } from './check-set';
import { SetRow, SIDE_COLUMN } from './set-row';
import { UnitToggle } from './unit-toggle';

export interface SetTableProps {
  ei: number;
  sets: readonly LiveSet[];
  unit: MassUnit;
  liftKey: string;
  /**
   * Holds the place of a set whose reps are missing, and the doneAt time of a record, which is
   * matched against the sets.
   */
  marks: SetMarks;
  onCheck: (at: number) => void;
}

export function SetTable({ ei, sets, unit, liftKey, marks, onCheck }: SetTableProps) {
  // The first open set, even when later ones are done. With all done it is -1, which matches no
  // row.
  const current = sets.findIndex((set) => !set.done);
  const prompt = promptFor(marks, sets);
  // Counts up while the rows are mapped, so they must be rendered in order. Two warm-ups and two
  // working sets read W, W, 1, 2.
  let working = 0;
  return (
    <View style={styles.table}>
      <View style={styles.heading}>
        <Heading label="SET" width={SIDE_COLUMN.label} />
        <View style={styles.unit}>
          <UnitToggle unit={unit} liftKey={liftKey} />
        </View>
        <Heading label="REPS" />
        <View style={{ width: SIDE_COLUMN.check }} />
      </View>
      <Said text={counted(sets.length, 'set')} />
      {sets.map((set, at) => (
        <SetRow
          key={at}
          {...{ ei, at, set, unit, onCheck }}
          label={isWorkingSet(set) ? String(++working) : 'W'}
          current={at === current}
          asking={marks.reps === at && !set.done}
          isRecord={set.done && marks.record !== undefined && marks.record === set.doneAt}
        />
      ))}
      {prompt && <Prompt key={prompt} text={prompt} />}
    </View>
  );
}

/**
 * Scrolls itself into view when it mounts. The table keys it by its text, so a different message
 * mounts anew and is revealed again.
 */
function Prompt({ text }: { text: string }) {
  const line = useRef<View>(null);
  const reveal = useRevealInPage();
  useEffect(() => reveal(line.current), [reveal]);
  return (
    <View ref={line} role="alert" style={styles.prompt}>
      <T v="sub" accent style={styles.promptText}>
        {text}
      </T>
    </View>
  );
}

/**
 * A missing weight goes before missing reps. Both are compared with undefined, as place 0 is the
 * first set.
 */
function promptFor({ weight, reps }: SetMarks, sets: readonly LiveSet[]): string | undefined {
  if (weight !== undefined) return 'Type the weight first, then check it off.';
  if (reps === undefined) return undefined;
  return sets[reps]?.amrap
    ? 'As many as you can — how many reps?'
    : 'Type the reps first, then check it off.';
}

/**
 * Without a width it shares the free space and is centred, like the field below it.
 */
const Heading = ({ label, width }: { label: string; width?: number }) => (
  <T v="cap" muted center={!width} style={[styles.label, width ? { width } : styles.wide]}>
    {label}
  </T>
);

const styles = StyleSheet.create({
  table: { gap: 2 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingBottom: 2 },
  label: { fontSize: 12, fontWeight: '700', letterSpacing: 0.4 },
  wide: { flex: 1 },
  unit: { flex: 1, alignItems: 'center' },
  prompt: { paddingTop: 6 },
  promptText: { fontWeight: '600' },
});
