/*
 * Offers other dishes for one planned meal and puts the picked one in its place. The route gives
 * the week and the meal's id; with them the options hook searches on opening and again on request,
 * and drops answers that come too late. A pick is saved through the plan store and then closes the
 * page, while a failed save leaves the options there to try again.
 */
import { counted, type DayDate, MEAL_DAY_LABEL, type Meal, mealWeekday, nounFor } from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';
import { useCallback, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { failureText } from '@/api/req';
import {
  Btn,
  Heard,
  haptic,
  LinkBtn,
  light,
  Said,
  SheetPage,
  Skeleton,
  showFailure,
  T,
  useCloseTo,
} from '@/ui';

import { MealCard } from '../plan/cards/meal-card';
import { dayList, eatenOn, isBatch, slotOf } from '../plan/meals';
import { useMealPhotos } from '../plan/photos';
import { mealApi } from '../plan/plan-api';
import { useMealPlan } from '../plan/plan-store';
import { useThisWeek } from '../plan/use-this-week';
import { useHeldPlan } from '../plan/use-week-plan';
import { perPerson, weekParam } from '../plan/weeks';
import { SheetHead } from './sheet-head';

/**
 * One list for all renders, so the photo hook gets the same reference each time while there are no
 * options.
 */
const NO_MEALS: Meal[] = [];

/**
 * A single meal is named by its day, a batch by the days it is eaten on. The meal is undefined as
 * long as the plan isn't there or holds no such id, and the title stays general.
 */
function titleFor(meal: Meal | undefined, week: DayDate): string {
  if (!meal) return 'Swap a meal';
  if (!isBatch(meal)) return `Swap ${MEAL_DAY_LABEL[meal.day]}'s ${slotOf(meal)}`;
  return `Swap ${slotOf(meal)}, ${dayList(eatenOn(meal), false, mealWeekday(week))}`;
}

/** Three other dishes at a time; the answer to an earlier question is no answer to the next. */
function useOptions(week: DayDate, mealId: string | undefined) {
  // Undefined means no answer yet and brings up the placeholders; an empty list is an answer.
  const [options, setOptions] = useState<Meal[]>();
  const [error, setError] = useState<string>();
  const round = useRef(0);
  const find = useCallback(async () => {
    if (!mealId) return;
    round.current += 1;
    // If search 1 is still out when search 2 starts, the counter stands at 2, and the result or
    // failure of search 1 is ignored.
    const own = round.current;
    const isCurrent = () => own === round.current;
    setOptions(undefined);
    setError(undefined);
    try {
      const answer = await mealApi.options(week, mealId);
      if (isCurrent()) setOptions(answer.options);
    } catch (problem) {
      if (isCurrent()) setError(failureText(problem, "Couldn't find other meals."));
    }
  }, [week, mealId]);
  useEffect(() => {
    void find();
    // Raising the counter outdates a running search when the page closes or the meal changes. The
    // next search can't be relied on for that, as it returns before counting when there is no id.
    return () => {
      round.current += 1;
    };
  }, [find]);
  return { options, error, find };
}

/** Puts another dish in a planned meal's place. */
export function SwapMealScreen() {
  const params = useLocalSearchParams<{ week?: string; id?: string }>();
  const { replaceMeal } = useMealPlan();
  const current = useThisWeek();
  const close = useCloseTo('/fuel');
  const week = weekParam(params.week) ?? current;
  const meal = useHeldPlan(week)?.meals.find(({ id }) => id === params.id);
  const { options, error, find } = useOptions(week, params.id);
  // Holds the id of the option being saved, not a mere flag: that card gets the spinner and the
  // others are dimmed.
  const [saving, setSaving] = useState<string>();
  // Once set it stays, and keeps the button in place while the options are cleared for a new
  // search. Taken away and drawn again, the button would lose keyboard focus.
  const [isMore, setMore] = useState(false);
  const mealtime = meal ? slotOf(meal) : 'dinner';
  useMealPhotos(options ?? NO_MEALS);

  async function pick(option: Meal) {
    // A second press during a save does nothing, so two dishes can't be sent for one place.
    if (!meal || saving) return;
    setSaving(option.id);
    // The new dish takes over the planned meal's id, day and slot, so it replaces that entry and
    // keeps its time. Its own days count only where the planned meal has none.
    const { id, day, slot, days = option.days } = meal;
    try {
      await replaceMeal(week, { ...option, id, day, slot, days });
      haptic.success();
      // The saving mark isn't taken back after success, so no other option can be picked while the
      // page closes.
      close();
    } catch (error) {
      haptic.warning();
      setSaving(undefined);
      showFailure("Couldn't swap it", error);
    }
  }

  return (
    <SheetPage gap={12}>
      <SheetHead
        title={titleFor(meal, week)}
        sub={meal && `For ${meal.name} · ${perPerson(meal)} a person`}
        onClose={close}
      />
      {error ? (
        <>
          <T v="sub" center role="alert" style={styles.error}>
            {error}
          </T>
          <Btn kind="secondary" label="Try again" onPress={() => void find()} />
        </>
      ) : (
        <>
          <Heard>
            {!options && <T v="sub" muted center>{`Finding three other ${nounFor(3, mealtime)}…`}</T>}
          </Heard>
          <Said text={options && counted(options.length, mealtime)} />
          {options?.map((option) => (
            <View key={option.id} style={saving && saving !== option.id && styles.dimmed}>
              <MealCard compact meal={option} onPress={() => void pick(option)} />
              {saving === option.id && (
                <View style={styles.veil}>
                  <ActivityIndicator color={light.accent} />
                </View>
              )}
            </View>
          ))}
          {!options && [0, 1, 2].map((place) => <Skeleton key={place} height={98} radius={18} />)}
          {(options || isMore) && !saving && (
            <LinkBtn
              label="Show 3 more"
              onPress={() => {
                setMore(true);
                // Clears the options before its first wait, so React draws that change together
                // with the one above, and the button is there throughout.
                void find();
              }}
            />
          )}
        </>
      )}
    </SheetPage>
  );
}

const styles = StyleSheet.create({
  error: { color: light.warnInk },
  dimmed: { opacity: 0.4 },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: 'rgba(255,255,255,0.6)',
  },
});
