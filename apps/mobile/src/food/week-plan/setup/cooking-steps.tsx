/*
 * Holds the setup steps on how, what and how long to cook. The style picked in HowStep steers the
 * others: MealsStep adds a choice per meal for a prep week, and TimeStep asks either for a prep
 * length and day or for the longest a meal may take. All answers go to the draft in the plan
 * store. Changing the meals also moves the budget, as its range depends on how many there are.
 */
import {
  counted,
  MEAL_DAY_LABEL,
  MEAL_SLOT_IDS,
  type MealSlot,
  type MealSlotDays,
  type MealStyle,
  mealCount,
  SUNDAY,
} from '@brovik/shared';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BrovikIcon, Card, Group, type IconName, IconTile, light, Said, Seg, T } from '@/ui';

import { DAY_SHORT, dayList } from '../../plan/meals';
import { useMealPlan } from '../../plan/plan-store';
import { draftSlots, mealDays } from '../../plan/weeks';
import { Glow } from '../glow';
import { EVERY_DAY, MealsGrid, SLOT_ROW, toggleMeal, WEEKDAYS } from '../meals-grid';
import { budgetAt, budgetPlace } from './answers';
import { OptionCard, SetupPill } from './option-card';

/**
 * The id is what the draft stores and what the other steps compare with; the rest is shown on the
 * card.
 */
const STYLES: readonly { id: MealStyle; icon: IconName; title: string; sub: string; lines: string[] }[] = [
  {
    id: 'prep',
    icon: 'chef',
    title: 'Prep for the whole week',
    sub: 'Cook once, eat all week',
    lines: ['One prep day, a few big batches', 'Brovik says what to freeze and when to thaw it'],
  },
  {
    id: 'fresh',
    icon: 'utensils',
    title: 'Cook as I go',
    sub: 'Fresh meals on the days you pick',
    lines: ['A recipe for every meal', 'Pick how long a weeknight meal can take'],
  },
];

/**
 * Writes the style and nothing else, so time answers given for the other style are still in the
 * draft when the user switches back.
 */
export function HowStep() {
  const { draft, setDraft } = useMealPlan();
  return STYLES.map(({ id, icon, title, sub, lines }) => (
    <Card key={id} selected={draft.style === id} onPress={() => setDraft({ style: id })} style={styles.how}>
      <View style={styles.howHead}>
        <IconTile name={icon} size={44} />
        <View style={styles.texts}>
          <T v="h3">{title}</T>
          <T v="cap" muted>
            {sub}
          </T>
        </View>
      </View>
      {lines.map((line) => (
        <View key={line} style={styles.line}>
          <BrovikIcon name="check" size={16} color={light.accent} />
          <T v="sub" style={styles.texts}>
            {line}
          </T>
        </View>
      ))}
    </Card>
  ));
}

/**
 * Grid taps and pills both go through change, which writes the meals, the days derived from them
 * and the budget in one setDraft, so the three can't drift apart.
 */
export function MealsStep() {
  const { draft, setDraft } = useMealPlan();
  // Taken once, when the step opens, and not again after each change. Every budget is rounded to a
  // multiple of 5, so measuring anew from it would let the place creep. For one person at place
  // 0.5, 15 weekday meals give 85, clearing them gives 15, and filling them again returns to 85.
  const [place] = useState(() => budgetPlace(draft));
  const meals = draftSlots(draft);
  const count = mealCount(meals);
  // More meals cost more: the budget keeps its place in their range.
  const change = (next: MealSlotDays) =>
    setDraft({ meals: next, days: mealDays(next), budgetUsd: budgetAt(place, draft.people ?? 1, next) });
  // Snacks are filled only if some are planned already: "Weekdays" gives 15 meals without them and
  // 20 with them. "Clear" empties them too, so a later fill leaves them out until a snack is
  // tapped in the grid.
  const fill = (days: number[]) =>
    change({ breakfast: days, lunch: days, dinner: days, snack: meals.snack.length > 0 ? days : [] });
  // The per-meal choice needs a prep style and at least one meal, or its group would be empty.
  return (
    <>
      <View style={styles.count}>
        <View style={styles.glow}>
          <Glow size={220} />
        </View>
        <T v="big" num style={styles.bold}>
          {count}
        </T>
        <T muted>{count === 1 ? 'meal a week' : 'meals a week'}</T>
        <Said text={`${counted(count, 'meal')} a week`} />
      </View>
      <MealsGrid meals={meals} onToggle={(slot, day) => change(toggleMeal(meals, slot, day))} />
      <View style={styles.pills}>
        <SetupPill label="Every day" onPress={() => fill(EVERY_DAY)} />
        <SetupPill label="Weekdays" onPress={() => fill(WEEKDAYS)} />
        <SetupPill label="Clear" onPress={() => fill([])} />
      </View>
      {draft.style === 'prep' && count > 0 && <HowEach meals={meals} />}
    </>
  );
}

/** Of a prep week: which meals are cooked on their own day after all. */
function HowEach({ meals }: { meals: MealSlotDays }) {
  const { draft, setDraft } = useMealPlan();
  const { cookFresh = [], prepDay = SUNDAY } = draft;
  const daysOf = (slot: MealSlot) => {
    const days = meals[slot];
    // Four to six days are given as a number, such as "5 days", to keep the line short. Up to
    // three days, or all seven, are put into words by dayList.
    return days.length > 3 && days.length < 7 ? `${days.length} days` : dayList(days, false, prepDay);
  };
  const change = (slot: MealSlot, isFresh: boolean) => {
    // The slot is taken out before it may be added, so pressing "Cook that day" twice doesn't list
    // it twice.
    const others = cookFresh.filter((one) => one !== slot);
    setDraft({ cookFresh: isFresh ? [...others, slot] : others });
  };
  // Slots without days are hidden, but their entry in cookFresh stays, so the choice is back when
  // the slot gets days again. mealsText leaves out such entries for the settings.
  return (
    <Group
      inset={14}
      header="How each meal is made"
      note="Prepped meals are cooked in batches on prep day. The rest get their own quick recipe for that day."
    >
      {MEAL_SLOT_IDS.filter((slot) => meals[slot].length > 0).map((slot) => (
        <View key={slot} role="group" aria-label={SLOT_ROW[slot].label} style={styles.made}>
          <View style={styles.madeHead}>
            <T>{SLOT_ROW[slot].label}</T>
            <T v="cap" muted>
              {daysOf(slot)}
            </T>
          </View>
          <Seg
            items={[
              { value: false, label: `Prep ${MEAL_DAY_LABEL[prepDay]}` },
              { value: true, label: 'Cook that day' },
            ]}
            value={cookFresh.includes(slot)}
            onChange={(isFresh) => change(slot, isFresh)}
          />
        </View>
      ))}
    </Group>
  );
}

/**
 * minutes is what the draft stores, and the card is marked by exact match, so a stored length that
 * isn't listed marks none. prepText in the settings words the same lengths: 60 as "1 hour", 240 as
 * "4+ hours".
 */
const PREP_LENGTHS = [
  { minutes: 60, figure: '1', title: 'Quick prep', sub: 'Up to 5 batches' },
  // Called after the prep day.
  { minutes: 120, figure: '2', title: undefined, sub: 'Up to 7 batches' },
  { minutes: 180, figure: '3', title: 'Full prep', sub: 'Up to 8 batches, more variety' },
  { minutes: 240, figure: '4+', title: 'All in', sub: 'Up to 10 batches, the most variety' },
];
/**
 * Stored as maxMinutes, apart from prepMinutes, so the two styles don't overwrite each other's
 * answer.
 */
const MEAL_LENGTHS = [
  { minutes: 20, title: 'In and out', sub: 'One pan, few steps' },
  { minutes: 30, title: 'Most nights', sub: 'Real cooking, nothing fussy' },
  { minutes: 45, title: "I've got time", sub: 'Roasts, sauces from scratch' },
  { minutes: 60, title: 'I like to cook', sub: 'Anything goes' },
];
/**
 * In the order of the pills: the two days outside WEEKDAYS, then the first day of it.
 */
const PREP_DAYS = [5, 6, 0];

export function TimeStep() {
  const { draft, setDraft } = useMealPlan();
  // A draft without a style counts as fresh here, just as isAnswered treats it, so the question
  // and the check for its answer agree.
  if (draft.style !== 'prep') {
    return MEAL_LENGTHS.map(({ minutes, ...texts }) => (
      <OptionCard
        key={minutes}
        figure={String(minutes)}
        unit="min"
        {...texts}
        selected={draft.maxMinutes === minutes}
        onPress={() => setDraft({ maxMinutes: minutes })}
      />
    ));
  }
  // Also names the two hour card, whose title follows along when another prep day is picked.
  const { prepDay = SUNDAY } = draft;
  // The title default applies to the entry whose title is undefined. As title is taken out of
  // texts, spreading texts after it can't overwrite it. Just the 60 minute card gets the singular
  // "hour".
  return (
    <>
      {PREP_LENGTHS.map(({ minutes, title = `A solid ${MEAL_DAY_LABEL[prepDay]}`, ...texts }) => (
        <OptionCard
          key={minutes}
          unit={minutes === 60 ? 'hour' : 'hours'}
          title={title}
          {...texts}
          selected={draft.prepMinutes === minutes}
          onPress={() => setDraft({ prepMinutes: minutes })}
        />
      ))}
      <View style={styles.prepDay}>
        <T style={styles.texts}>Prep day</T>
        {PREP_DAYS.map((day) => (
          <SetupPill
            key={day}
            label={DAY_SHORT[day] ?? ''}
            aria-label={`Prep on ${MEAL_DAY_LABEL[day]}`}
            selected={prepDay === day}
            onPress={() => setDraft({ prepDay: day })}
          />
        ))}
      </View>
    </>
  );
}

/**
 * minWidth: 0 lets long texts shrink and wrap beside an icon instead of pushing the row wider. The
 * glow is out of the flow, so the count stays centred in its fixed height.
 */
const styles = StyleSheet.create({
  how: { gap: 10 },
  howHead: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 2 },
  texts: { flex: 1, minWidth: 0 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 9 },
  count: { height: 132, alignItems: 'center', justifyContent: 'center' },
  glow: { position: 'absolute' },
  bold: { fontWeight: '600' },
  pills: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  made: { gap: 10, padding: 14 },
  madeHead: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
  prepDay: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 4 },
});
