/*
 * Lets the user change one amount of a step and saves it to the plan. The route's params name the
 * week, the meal and the food, which are looked up in the plan and then frozen for as long as the
 * sheet is open. Edits stay local in whatever unit is chosen, and `changedTo` turns them back into
 * the step's unit for comparing and saving. A successful save closes the sheet; a failed one
 * leaves it open with the edit intact.
 */
import {
  cookConvert,
  cookFoodKey,
  cookLabel,
  cookWeight,
  dotted,
  type Meal,
  type MealIngredient,
} from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  BrovikIcon,
  Btn,
  haptic,
  LinkBtn,
  light,
  Seg,
  SheetBody,
  StepButton,
  showFailure,
  T,
  Title,
  useCloseTo,
} from '@/ui';

import { useCook, useCookUnits } from '../plan/cook-store';
import { useMealPlan } from '../plan/plan-store';
import { PlanUnread } from '../plan/plan-unread';
import { useHeldPlan } from '../plan/use-week-plan';
import { weekParam } from '../plan/weeks';
import { changedTo, isOther, startAmount, stepAmount, withUnit } from './amount-change';

/**
 * Only units whose button should read differently are listed; the rest show their own name.
 */
const UNIT_LABEL: Readonly<Record<string, string | undefined>> = { cup: 'cups', '': 'count' };

/**
 * What the sheet was opened with, before any edit. `from` and `unit` come from the link, not from
 * the ingredient, since a step may use only part of the ingredient's whole amount.
 */
interface Said {
  week: string;
  meal: Meal;
  ingredient: MealIngredient;
  /** As the step says it. */
  from: number;
  unit: string;
  where: string | undefined;
}

/** Changes how much of a food a step uses, now and whenever the dish is planned again. */
export function AmountScreen() {
  const params =
    useLocalSearchParams<Record<'week' | 'meal' | 'food' | 'amount' | 'unit' | 'where', string>>();
  // An unusable week becomes an empty string, which also keeps the screen below from waiting for a
  // plan and leads straight to the message that the amount is gone.
  const week = weekParam(params.week) ?? '';
  const plan = useHeldPlan(week);
  const close = useCloseTo('/fuel');
  const meal = plan?.meals.find(({ id }) => id === params.meal);
  const ingredient = meal?.ingredients.find(({ name }) => name === params.food);
  // A missing param gives NaN and an empty one 0; both fail `from > 0`. The finite check turns
  // away "Infinity", which would pass it.
  const from = Number(params.amount);
  if (meal && ingredient && from > 0 && Number.isFinite(from)) {
    const { unit = '', where } = params;
    return <Amount opened={{ week, meal, ingredient, from, unit, where }} close={close} />;
  }
  // With a valid week, `undefined` means that the plan isn't there yet. Any other failure to find
  // the amount is final and offers only Close.
  return (
    <SheetBody>
      {week && plan === undefined ? (
        <PlanUnread height={280} />
      ) : (
        <>
          <Title v="h3" center>
            This amount isn't on the plan anymore.
          </Title>
          <Btn kind="secondary" label="Close" onPress={close} />
        </>
      )}
    </SheetBody>
  );
}

function Amount({ opened, close }: { opened: Said; close: () => void }) {
  // As it was then: the plan shows the new amount before it is saved.
  const [said] = useState(opened);
  const { meal, ingredient, from, unit, where } = said;
  const foodKey = cookFoodKey(ingredient);
  const preferred = useCookUnits()[foodKey];
  // Runs once, when the sheet opens. Choosing a unit changes `preferred` too, but that must not
  // start the edit again and lose what was entered.
  const [edit, setEdit] = useState(() => startAmount(ingredient, from, unit, preferred));
  const [isSaving, save] = useSave(said, close);
  const { stepUnit, units } = edit;

  /** An amount in the step's unit, in the chosen one: 19 oz and 20 oz are both 1¼ lb. */
  const text = (amount: number) => {
    // Where no conversion exists, the number is shown unconverted.
    const shown = cookConvert(amount, stepUnit, edit.unit, cookWeight(ingredient)) ?? amount;
    return cookLabel(shown, edit.unit || ingredient.unit);
  };
  // In the step's unit, whatever unit is on show. With 185 g to a cup, 200 g chosen for a step in
  // cups gives about 1.08.
  const to = changedTo(edit, ingredient);
  // "1½ cups" splits into a large "1½" and a small "cups". A label without a unit leaves no words,
  // and the food's name takes their place.
  const [number = '', ...words] = text(to).split(' ');
  // Differences up to 1% don't count: from 200 g, 201 g leaves Save disabled.
  const isChanged = isOther(to, from);
  // `adjusted` is the factor of an earlier change. At 1.5, a step that now says 3 cups was planned
  // with 2, which the link at the bottom offers to restore. Without a factor there is no such
  // link.
  const planned = ingredient.adjusted && from / ingredient.adjusted;

  // Changes the edit and the stored preference together, at once and without Save. The step's own
  // unit, first in `units`, is stored as `null`, so no preference remains for it. The amount stays
  // untouched, so Save isn't enabled by this.
  const choose = (next: string) => {
    if (next === edit.unit) return;
    setEdit(withUnit(edit, ingredient, next));
    useCook.getState().setUnit(foodKey, next === units[0] ? null : next);
  };
  return (
    <SheetBody>
      <View>
        <Title v="h2">{ingredient.name}</Title>
        <T v="cap" muted>
          {dotted(meal.name, where)}
        </T>
      </View>
      <View style={styles.amount}>
        <StepButton sign="−" label="Less" size={56} onPress={() => setEdit(stepAmount(edit, -1))} />
        <View aria-live="polite" style={styles.value}>
          <T num style={styles.number}>
            {number}
          </T>
          <T muted>{words.join(' ') || ingredient.name.toLowerCase()}</T>
        </View>
        <StepButton sign="+" label="More" size={56} onPress={() => setEdit(stepAmount(edit, 1))} />
      </View>
      {units.length > 1 && (
        <Seg
          items={units.map((choice) => ({ value: choice, label: UNIT_LABEL[choice] ?? choice }))}
          value={edit.unit}
          onChange={choose}
        />
      )}
      <View style={styles.note}>
        <BrovikIcon name={isChanged ? 'check' : 'chef'} size={18} color={light.accent} />
        <T v="sub" muted style={styles.noteText}>
          {isChanged
            ? `The step said ${text(from)}. Next time ${meal.name} is planned, it uses ${text(to)}.`
            : `The step says ${text(from)}. Change it and the next time ${meal.name} is planned, it uses yours.`}
        </T>
      </View>
      <Btn label="Save" disabled={!isChanged} loading={isSaving} onPress={() => void save(to, stepUnit)} />
      {planned && isOther(planned, from) ? (
        <LinkBtn label={`Back to ${text(planned)}`} onPress={() => void save(planned, stepUnit)} />
      ) : null}
    </SheetBody>
  );
}

/**
 * Holds the saving state and the call that both Save and the link back share. Amounts go out in
 * the step's unit, never in the one shown.
 */
function useSave(
  { week, meal, ingredient, from }: Said,
  close: () => void,
): [isSaving: boolean, save: (to: number, unit: string) => Promise<void>] {
  const [isSaving, setSaving] = useState(false);
  return [
    isSaving,
    async (to, unit) => {
      // Covers the link back, which has no loading state and stays pressable while a save runs.
      if (isSaving) return;
      setSaving(true);
      try {
        // The dish is found by id, the food by name, as in the route. `from` goes along with `to`,
        // so the change is stated against what the step said.
        await useMealPlan.getState().changeAmount(week, {
          mealId: meal.id,
          food: ingredient.name,
          from,
          to,
          unit: unit || ingredient.unit,
        });
        haptic.success();
        close();
      } catch (error) {
        haptic.warning();
        showFailure("Couldn't save it", error);
      } finally {
        setSaving(false);
      }
    },
  ];
}

const styles = StyleSheet.create({
  amount: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingVertical: 6 },
  value: { flex: 1, minWidth: 0, alignItems: 'center' },
  number: { fontSize: 52, lineHeight: 60, fontWeight: '700' },
  note: { flexDirection: 'row', gap: 10 },
  noteText: { flex: 1 },
});
