/*
 * Shows one set as a row and holds no copy of its figures: what is typed goes to the live store at
 * once through patchSet and comes back as the set prop. Checking off is left to the parent's
 * onCheck, and a refusal returns as asking, which puts the cursor in the reps field. Once reps are
 * there, leaving or submitting that field repeats the check. Both fields share one way of showing
 * a suggestion, as a placeholder in an empty field.
 */
import type { MassUnit } from '@brovik/shared';
import { memo, useEffect, useRef } from 'react';
import { StyleSheet, type TextInput, type TextInputProps, View } from 'react-native';

import type { LiveSet } from '@/gym/session';
import { fmtMass } from '@/store/mass';
import { haptic, light, NumberInput, Press, T, useRevealInPage } from '@/ui';

import { CheckBox } from './check-box';
import { useLive } from './live-store';

/** The width of the columns at both sides; the two fields share the rest. */
export const SIDE_COLUMN = { label: 36, check: 52 };

export interface SetRowProps {
  /**
   * The place of the exercise in the session. With the place of the set below, it tells the store
   * which set to patch or remove.
   */
  ei: number;
  at: number;
  set: LiveSet;
  /** "W" for a warm-up, else its number. */
  label: string;
  unit: MassUnit;
  /** The one that comes next. */
  current: boolean;
  /** The check was refused: its reps are missing. */
  asking: boolean;
  isRecord: boolean;
  /**
   * Gets the place of the set, so one function can serve all rows and memo is not defeated by a
   * new closure for each.
   */
  onCheck: (at: number) => void;
}

/** One set: its number, weight and reps, and the box that checks it off. */
export const SetRow = memo(function SetRow({
  ei,
  at,
  set,
  label,
  unit,
  current,
  asking,
  isRecord,
  onCheck,
}: SetRowProps) {
  const { weight, reps, done, ghostWeight, ghostReps, amrap, last, kind } = set;
  const repsField = useRef<TextInput>(null);
  const box = useRef<View>(null);
  // Runs when asking changes, not on each render, so typing elsewhere doesn't pull the cursor back
  // here.
  useEffect(() => {
    if (asking) repsField.current?.focus();
  }, [asking]);

  // The set that comes next may lie behind the rest's bar.
  const row = useRef<View>(null);
  const reveal = useRevealInPage();
  // Starts out as the present value, so a row that is current when it mounts doesn't scroll the
  // page. It takes a change from false to true, as when the set before it is checked off.
  const wasCurrent = useRef(current);
  useEffect(() => {
    if (current && !wasCurrent.current) reveal(row.current);
    wasCurrent.current = current;
  }, [current, reveal]);

  // Read without subscribing: the row gets its data through props, and a change to another set
  // needn't render it through the store.
  const { patchSet, removeSet } = useLive.getState();
  const remove = () => {
    haptic.warning();
    removeSet(ei, at);
  };
  // A suggested "60" leaves the field empty with 60 as its placeholder, so typing starts afresh
  // instead of editing 60. Once the set is done, the same 60 is shown as a real value.
  const suggestedWeight = ghostWeight && !done;
  const suggestedReps = ghostReps && !done;
  const ink = current ? light.text : light.text2;
  // Does nothing unless the reps were asked for and something other than blanks is typed, so
  // leaving a field in the ordinary way never checks a set off.
  const finish = () => asking && reps.trim() && onCheck(at);

  return (
    <View
      ref={row}
      aria-current={current ? 'step' : undefined}
      style={[styles.row, current && styles.current]}
    >
      <Press
        feedback={null}
        onLongPress={remove}
        onKeyDown={({ key }) => (key === 'Delete' || key === 'Backspace') && remove()}
        aria-label={`Set ${label}. Hold it, or press Delete, to remove.`}
        style={styles.labelSpot}
      >
        <View style={[styles.label, kind === 'warmup' && styles.warmup]}>
          <T v="sub" num style={[styles.labelText, labelInk(kind === 'warmup', current)]}>
            {label}
          </T>
        </View>
      </Press>
      <Column
        note={last && last.weightLb > 0 ? `last ${fmtMass(last.weightLb, unit)}` : undefined}
        sized={!!last}
      >
        <NumberField
          value={suggestedWeight ? '' : weight}
          placeholder={(suggestedWeight && weight) || unit}
          aria-label={`${unit === 'kg' ? 'Weight in kilograms' : 'Weight in pounds'}, set ${label}`}
          inputMode="decimal"
          returnKeyType="next"
          submitBehavior="submit"
          onChangeText={(text) => patchSet(ei, at, { weight: text })}
          onSubmitEditing={() => repsField.current?.focus()}
          style={[{ color: ink }, current && styles.open]}
        />
      </Column>
      <Column note={last && `last ${last.reps}`} sized={!!last}>
        <NumberField
          ref={repsField}
          value={suggestedReps ? '' : reps}
          placeholder={(suggestedReps && reps) || (amrap ? 'AMRAP' : 'reps')}
          placeholderTextColor={asking ? light.accent : light.text2}
          aria-label={`${amrap ? 'Reps, as many as possible' : 'Reps'}, set ${label}`}
          inputMode="numeric"
          returnKeyType="done"
          onChangeText={(text) => patchSet(ei, at, { reps: text })}
          onSubmitEditing={() => {
            finish();
            // Focus moves on to the box in either case, also when no check was pending.
            box.current?.focus();
          }}
          onBlur={finish}
          style={[
            { color: ink },
            amrap && !reps && styles.word,
            current && styles.open,
            asking && styles.asking,
          ]}
        />
      </Column>
      <CheckBox
        ref={box}
        done={done}
        isRecord={isRecord}
        label={`Set ${label} done`}
        onPress={() => onCheck(at)}
      />
    </View>
  );
});

/**
 * A warm-up keeps its own ink even when it is the current set.
 */
const labelInk = (isWarmup: boolean, current: boolean) => ({
  color: isWarmup ? light.warnInk : current ? light.accent : light.text2,
});

/** A field with last time's value below it. A row where only one field has such a value keeps both in line. */
const Column = ({ note, sized, children }: { note?: string; sized: boolean; children: React.ReactNode }) => (
  <View style={styles.column}>
    {children}
    {sized && (
      <T v="cap" muted num center style={styles.note}>
        {note ?? ' '}
      </T>
    )}
  </View>
);

/**
 * The props of the caller come after the defaults and win over them, as the accent placeholder of
 * the reps does. The style is taken out first, so it adds to the field's own look instead of
 * replacing it.
 */
const NumberField = ({ style, ref, ...input }: TextInputProps & { ref?: React.Ref<TextInput> }) => (
  <NumberInput
    ref={ref}
    selectTextOnFocus
    maxLength={7}
    autoComplete="off"
    keyboardAppearance="light"
    placeholderTextColor={light.text2}
    {...input}
    style={[styles.field, style]}
  />
);

/**
 * The negative margin of a row undoes its padding: the wash of the current row reaches 8 further
 * out on both sides while the columns stay in line with the heading. In the reps field asking is
 * applied after open, so its thicker ring replaces the hairline.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 8,
    marginHorizontal: -8,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 14,
    borderCurve: 'continuous',
  },
  current: { backgroundColor: light.accentWash },
  labelSpot: { width: SIDE_COLUMN.label, height: 48, justifyContent: 'center', borderRadius: 10 },
  label: { width: 30, height: 30, borderRadius: 9, alignItems: 'center', justifyContent: 'center' },
  warmup: { backgroundColor: light.warnBg },
  labelText: { fontWeight: '700' },
  column: { flex: 1, minWidth: 0 },
  field: {
    height: 48,
    width: '100%',
    borderRadius: 12,
    borderCurve: 'continuous',
    backgroundColor: light.fill,
    fontSize: 20,
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
    textAlign: 'center',
  },
  // "AMRAP" is too long for the narrowest phones in the size of figures.
  word: { fontSize: 16 },
  open: { backgroundColor: light.surface, boxShadow: `inset 0 0 0 1px ${light.hairline}` },
  asking: { boxShadow: `inset 0 0 0 2px ${light.accent}` },
  note: { fontSize: 12, lineHeight: 16 },
});
