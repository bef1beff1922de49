/*
 * Lets the user set an amount of one food and shows what it comes to. The state is a serving and a
 * count; grams, calories and macros are derived from them on each render, so what is shown and
 * what `onAdd` receives agree. The steppers, the chips and the typed field change that state.
 * `CountField` keeps its own text while it is being typed in, which is why the other controls
 * dismiss the keyboard before they change the count.
 */
import { type FuelFood, fmt, macrosFor, nounFor, roundTo } from '@brovik/shared';
import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, type TextInput, View } from 'react-native';

import { Btn, Chip, Chips, LinkBtn, light, NumberInput, Press, T } from '@/ui';

import type { ChosenAmount } from '../fuel/hand-over';
import { useWeightUnit } from '../fuel/weight-unit';
import { HalfStep } from './serving-stepper';
import { countText, servingChoices, servingLine, shortServing, typedCount } from './servings';

/**
 * Servings after the fourth get no chip, so they cannot be chosen in this panel.
 */
const MOST_CHIPS = 4;

type QuickAmountProps = {
  food: FuelFood;
  /** Nobody knows what it weighs. */
  weightless?: boolean;
  addLabel: string;
  busy?: boolean;
  onAdd: (grams: number) => void;
  /** Opens the screen that sets any amount, with this one. */
  onExact?: (chosen: ChosenAmount) => void;
};

/** How much of a food it was: half servings, a typed count, another serving. */
export function QuickAmount({ food, weightless, addLabel, busy, onAdd, onExact }: QuickAmountProps) {
  const unit = useWeightUnit();
  const choices = servingChoices(food);
  // A food without servings is counted in 100 g. The initial value is taken once, so another food
  // needs a new mount, or the old serving would stay. The chips compare servings by identity, so
  // the food must also keep the same serving objects between renders.
  const [serving, setServing] = useState(choices[0] ?? { label: '100 g', grams: 100 });
  const [count, setCount] = useState(1);
  // Rounded to a tenth before the macros are worked out: 1.5 servings of 28.35 g are 42.525 g,
  // which becomes 42.5 g for the figures and for `onAdd` alike.
  const grams = roundTo(count * serving.grams, 1);
  const { kcal, proteinG, carbsG, fatG } = macrosFor(food, grams);

  // Dismissing the keyboard blurs an open count field, which then drops its text. Otherwise it
  // would go on showing the old number beside the new count.
  const step = (next: number) => {
    Keyboard.dismiss();
    setCount(next);
  };
  return (
    <View style={styles.panel}>
      <View style={styles.first}>
        <HalfStep count={count} onChange={step} />
        <View accessible aria-live="polite" aria-label={`${fmt(kcal)} kcal`} style={styles.kcal}>
          <T num style={styles.figure}>
            {fmt(kcal)}
          </T>
          <T muted>kcal</T>
        </View>
        <HalfStep up count={count} onChange={step} />
      </View>
      <View style={styles.second}>
        <CountField count={count} onChange={setCount} />
        <T v="sub" muted num numberOfLines={1} style={styles.shrink}>
          {servingLine(serving, { count, unit, weightless })}
        </T>
      </View>
      {choices.length > 1 && (
        <Chips center>
          {choices.slice(0, MOST_CHIPS).map((choice) => (
            <Chip
              key={choice.label}
              small
              label={shortServing(choice, unit)}
              on={choice === serving}
              onPress={() => {
                Keyboard.dismiss();
                setServing(choice);
                // A count belongs to its serving: 3 eggs should not turn into 3 cups.
                setCount(1);
              }}
            />
          ))}
        </Chips>
      )}
      <View style={styles.macros}>
        <Macro grams={proteinG} name="protein" />
        <Macro grams={carbsG} name="carbs" />
        <Macro grams={fatG} name="fat" />
      </View>
      <Btn
        label={addLabel}
        loading={busy}
        onPress={() => {
          Keyboard.dismiss();
          onAdd(grams);
        }}
      />
      {onExact && <LinkBtn label="Exact amount" onPress={() => onExact({ grams, serving })} />}
    </View>
  );
}

const Macro = ({ grams, name }: { grams: number; name: string }) => (
  <T v="sub" muted num>
    <T v="sub" num style={styles.bold}>
      {Math.round(grams)}
    </T>
    {` g ${name}`}
  </T>
);

/** The count, which turns into a field when it is pressed. */
function CountField({ count, onChange }: { count: number; onChange: (count: number) => void }) {
  // Undefined shows the count as a button; a string, even an empty one, shows the field.
  const [text, setText] = useState<string>();
  const input = useRef<TextInput>(null);
  const isTyping = text !== undefined;
  // The field exists only after the render that follows the press, so the focus has to wait for
  // this effect.
  useEffect(() => {
    if (isTyping) input.current?.focus();
  }, [isTyping]);

  if (!isTyping) {
    // The field starts with "1.5" and not "1½", because `typedCount` could not read the half sign.
    return (
      <Press
        aria-label={`${countText(count)} ${nounFor(count, 'serving')}, type an amount`}
        onPress={() => setText(String(roundTo(count, 2)))}
        hitSlop={8}
        style={styles.count}
        hoveredStyle={styles.hovered}
        pressedStyle={styles.pressed}
      >
        <T accent num style={styles.countText}>
          {countText(count)}
        </T>
      </Press>
    );
  }
  return (
    <NumberInput
      ref={input}
      aria-label="Servings"
      value={text}
      onChangeText={(next) => {
        setText(next);
        // Text that is no count yet changes nothing above: typing "1,5" reports 1, 1 and 1.5, and
        // an emptied field leaves the last count in force. "120" reports 99 while the field still
        // says "120"; on blur the button shows the 99.
        const typed = typedCount(next);
        if (typed !== undefined) onChange(typed);
      }}
      onBlur={() => setText(undefined)}
      keyboardType="decimal-pad"
      keyboardAppearance="light"
      returnKeyType="done"
      selectTextOnFocus
      maxLength={5}
      style={[styles.count, styles.countText, styles.typing]}
    />
  );
}

const styles = StyleSheet.create({
  panel: { gap: 12, paddingHorizontal: 16, paddingTop: 8, paddingBottom: 16 },
  first: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  kcal: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
  figure: { fontSize: 48, lineHeight: 56, fontWeight: '700', letterSpacing: -1 },
  second: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  shrink: { flexShrink: 1 },
  count: {
    minWidth: 44,
    height: 32,
    paddingHorizontal: 10,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.accentSoft,
  },
  countText: { fontSize: 17, fontWeight: '600', color: light.accent },
  typing: { width: 72, textAlign: 'center', outlineWidth: 0, boxShadow: `0 0 0 2px ${light.accent}` },
  hovered: { opacity: 0.85 },
  pressed: { opacity: 0.6 },
  macros: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 14, rowGap: 2 },
  bold: { fontWeight: '700' },
});
