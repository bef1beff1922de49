/*
 * Shows a meal's cooking steps, either as text with live amounts or as an editor. Whether `draft`
 * exists decides everything: the list or the editor, what the link in the header does, and the
 * note underneath. `begin` opens a draft and `save` stores it, both from `useStepsEdit`.
 */
import { cookFoods, type DayDate, type Meal, type MealPlan } from '@brovik/shared';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Group, Row, T } from '@/ui';

import { isBatch, isPrep } from '../plan/meals';
import { ofPlan } from '../plan/weeks';
import { StepsHint, StepText } from './step-text';
import { EditLink, StepBadge, StepsEditor } from './steps-editor';
import { useStepsEdit } from './use-steps-edit';

const MAX_STEPS = 20;

/**
 * `plan` is needed besides `meal` because the edit works on the plan and the note depends on its
 * kind.
 */
interface MealStepsProps {
  week: DayDate;
  plan: MealPlan;
  meal: Meal;
}

/** How the meal is cooked, to read or to edit. */
export function MealSteps({ week, plan, meal }: MealStepsProps) {
  // The meal's id tells the edit whose steps these are, as opposed to the separate prep steps that
  // the note mentions.
  const { draft, setDraft, isSaving, begin, save } = useStepsEdit(plan, meal.steps, meal.id);
  // Worked out again only when the meal changes, not on each keystroke in the draft. `cookFoods`
  // takes a list of meals, hence the list of one.
  const foods = useMemo(() => cookFoods([meal]), [meal]);
  // A meal without steps shows nothing, not even the heading. An open draft is the exception, so
  // the editor can't vanish under the user. This return has to stay below the hooks, which must
  // run on every render.
  if (meal.steps.length === 0 && !draft) return null;
  return (
    <>
      <View>
        <View style={styles.head}>
          <T v="cap" muted role="heading" aria-level={2} style={styles.title}>
            Steps
          </T>
          <EditLink
            editing={draft !== undefined}
            saving={isSaving}
            onPress={() => (draft ? void save() : begin())}
          />
        </View>
        {draft ? (
          <StepsEditor draft={draft} onChange={setDraft} max={MAX_STEPS} />
        ) : (
          <Group>
            {meal.steps.map(({ text, minutes }, place) => (
              <Row
                key={place}
                lead={<StepBadge text={place + 1} />}
                label={<StepText text={text} foods={foods} week={week} where={`step ${place + 1}`} />}
                sub={minutes ? `${minutes} min` : undefined}
              />
            ))}
          </Group>
        )}
      </View>
      {draft ? (
        <T v="cap" muted center>
          {ofPlan("Edits are saved to this week's plan.", week)}
          {isPrep(plan) && isBatch(meal) && ' Prep steps has its own Edit.'}
        </T>
      ) : (
        <StepsHint />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: 16,
    marginBottom: 6,
  },
  title: { fontWeight: '600' },
});
