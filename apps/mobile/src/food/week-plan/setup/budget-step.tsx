/*
 * Asks for the weekly budget, the number of people and whether meals should suit kids. All of it
 * is read from and written to the draft in the plan store. The range of the slider follows from
 * the people and the planned meals, and the shown budget is the draft's, clamped to that range. An
 * effect writes the clamped amount back, so the draft doesn't keep a figure that the user never
 * saw.
 */
import { budgetRange, mealCount, roundTo } from '@brovik/shared';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { Group, IconTile, Row, Slider, Stepper, T } from '@/ui';

import { useMealPlan } from '../../plan/plan-store';
import { draftSlots, usd } from '../../plan/weeks';
import { Glow } from '../glow';
import { budgetAt, budgetPlace, shownBudget } from './answers';

const MOST_PEOPLE = 8;

export function BudgetStep() {
  const { draft, setDraft } = useMealPlan();
  // The same fallback as in shownBudget and budgetPlace; they must agree, or the slider's range
  // and its value would come from different ranges.
  const people = draft.people ?? 1;
  const meals = draftSlots(draft);
  const { min, max } = budgetRange(people, meals);
  const budget = shownBudget(draft);
  const count = mealCount(meals);
  // Guards against dividing by zero without meals; the 0 then hides the "about" text. A budget of
  // 85 for 15 meals is about 5.67 before rounding.
  const each = count > 0 ? roundTo(budget / count, 1) : 0;

  // Brings the draft in line after its range has changed, for example from 500 to a maximum of
  // 165. It settles after one write, since an amount within the range is its own clamped value. It
  // waits until the draft has people, as until then the range rests on the fallback of 1.
  useEffect(() => {
    if (draft.people && draft.budgetUsd !== budget) setDraft({ budgetUsd: budget });
  }, [draft.people, draft.budgetUsd, budget, setDraft]);

  // The people stepper takes the place from the old draft before it applies the new number:
  // halfway for the default draft stays halfway, at 145 for two people and 445 for eight. Both
  // fields go into one setDraft, so no render sees the new people with the old budget.
  return (
    <>
      <View style={styles.figure}>
        <View style={styles.glow}>
          <Glow />
        </View>
        <View style={styles.amount}>
          <T v="h1" style={styles.dollar}>
            $
          </T>
          <T v="big" num style={styles.number}>
            {budget}
          </T>
        </View>
        <T muted>{`per week${each > 0 ? ` · about ${usd(each)} a meal` : ''}`}</T>
      </View>
      <Slider
        aria-label="Weekly budget in dollars"
        min={min}
        max={max}
        step={5}
        value={budget}
        onChange={(budgetUsd) => setDraft({ budgetUsd })}
        labels={[min, max].map((at) => ({ at, text: `$${at}` }))}
      />
      <Group>
        <Row
          lead={<IconTile name="users" />}
          label="Cooking for"
          sub={people === 1 ? 'Just me' : `${people} people`}
          trail={
            <Stepper
              label="people"
              less="Fewer"
              value={people}
              min={1}
              max={MOST_PEOPLE}
              onChange={(next) =>
                setDraft({ people: next, budgetUsd: budgetAt(budgetPlace(draft), next, meals) })
              }
            />
          }
        />
        <Row
          lead={<IconTile name="apple" />}
          label="Kid-friendly meals"
          toggle={{ value: draft.kidFriendly ?? false, onChange: (kidFriendly) => setDraft({ kidFriendly }) }}
        />
      </Group>
    </>
  );
}

/**
 * The glow is out of the flow, so it lies behind the amount without adding to the height of 190.
 */
const styles = StyleSheet.create({
  figure: { height: 190, alignItems: 'center', justifyContent: 'center' },
  glow: { position: 'absolute' },
  amount: { flexDirection: 'row', alignItems: 'flex-start', gap: 3 },
  dollar: { marginTop: 9 },
  number: { fontSize: 76, lineHeight: 86, fontWeight: '600' },
});
