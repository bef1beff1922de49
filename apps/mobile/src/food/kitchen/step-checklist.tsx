/*
 * Draws steps as rows that are ticked by pressing anywhere on them, for the prep day or for a
 * single meal. The list holds no state of its own: whether a step is done and what a press does
 * both come from the caller, by the place of the step. Amounts inside a step's text are links of
 * their own, drawn by StepText.
 */
import type { CookFood, DayDate, Meal } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { Card, Check, HAIRLINE, light, PressAround, T } from '@/ui';

import { Overline } from '../plan/cards/meal-row';
import { StepText } from './step-text';

interface StepChecklistProps {
  steps: Meal['steps'];
  foods: readonly CookFood[];
  /**
   * Places count from 0 and are what the ticks are kept by; the number on the screen is one
   * higher.
   */
  week: DayDate;
  isOn: (place: number) => boolean;
  /**
   * The rows switch off the feedback of the press itself, so the haptic is up to this handler,
   * which knows whether it was the last step.
   */
  onToggle: (place: number) => void;
  /** When a meal is cooked, and its name. The prep day's steps have neither. */
  title?: string;
  /**
   * Also reaches each row, where it tells a meal's step from one of the prep day.
   */
  name?: string;
}

/** Steps to tick off while cooking. */
export const StepChecklist = ({ steps, title, name, ...list }: StepChecklistProps) => (
  <Card padded={false} style={styles.card}>
    {title && (
      <View style={styles.head}>
        <Overline text={title} />
        <T style={styles.name}>{name}</T>
      </View>
    )}
    {steps.map((step, place) => (
      <StepRow key={place} step={step} place={place} name={name} isFirst={place === 0 && !title} {...list} />
    ))}
  </Card>
);

interface StepRowProps extends Pick<StepChecklistProps, 'foods' | 'week' | 'isOn' | 'onToggle' | 'name'> {
  step: Meal['steps'][number];
  place: number;
  /**
   * Leaves out the divider. Under a title even the first row has one, to set it off from the
   * heading.
   */
  isFirst: boolean;
}

function StepRow({ step, place, isFirst, foods, week, isOn, onToggle, name }: StepRowProps) {
  const { text, minutes } = step;
  const number = place + 1;
  // One text for the whole row, such as "Toast, step 2: Toast it, 5 min", or "Step 2: …" on the
  // prep day. A step without minutes ends after its text.
  const spoken = `${name ? `${name}, step` : 'Step'} ${number}: ${text}${minutes ? `, ${minutes} min` : ''}`;
  return (
    <PressAround
      named={spoken}
      checked={isOn(place)}
      feedback={null}
      onPress={() => onToggle(place)}
      style={[styles.row, !isFirst && styles.divided]}
      hoveredStyle={styles.hovered}
      pressedStyle={styles.pressed}
    >
      <Check square on={isOn(place)} />
      <View style={styles.texts}>
        <StepText
          text={text}
          foods={foods}
          week={week}
          where={name ? `step ${number}` : `prep day, step ${number}`}
          isDone={isOn(place)}
        />
        {minutes ? <T v="cap" muted>{`${minutes} min`}</T> : null}
      </View>
      <T num style={styles.number}>
        {number}
      </T>
    </PressAround>
  );
}

/**
 * The card clips its rows, so a pressed background keeps to the round corners.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  head: { paddingHorizontal: 16, paddingTop: 14, paddingBottom: 10 },
  name: { fontWeight: '700' },
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: 14 },
  divided: { borderTopWidth: HAIRLINE, borderColor: light.hairline },
  hovered: { backgroundColor: light.hover },
  pressed: { backgroundColor: light.bg },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  number: { fontSize: 13, lineHeight: 22, color: light.text3 },
});
