/*
 * Holds the setup steps that are answered by picking from lists: goals, kitchen, diet, dislikes
 * and frozen produce. Each reads its answer from the draft in the plan store and writes the whole
 * new value back, so the steps keep no copy of their answers. Dislikes is the involved one: it
 * adds a search, foods in the user's own words and a question to the planner about which of those
 * it doesn't know. The rules for diets and dislikes come from answers.ts.
 */
import {
  capitalized,
  joinAnd,
  MEAL_DIETS,
  MEAL_FROZEN,
  MEAL_GOALS,
  type MealFrozen,
  toggled,
} from '@brovik/shared';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { Check, Chips, Field, Group, light, ROW_INSET, Row, Said, T } from '@/ui';

import { FoodChip } from '../../plan/cards/food-chip';
import { mealApi } from '../../plan/plan-api';
import { useMealPlan } from '../../plan/plan-store';
import { Kitchen } from '../kitchen';
import { dislikeChips, isSame, ownDislikes, toggleDiet, toggleDislike, withTypedDislike } from './answers';

export function GoalsStep() {
  const { draft, setDraft } = useMealPlan();
  const { goals = [] } = draft;
  return (
    <>
      <Chips center>
        {MEAL_GOALS.map(({ id, label, emoji }) => (
          <FoodChip
            key={id}
            emoji={emoji}
            label={label}
            on={goals.includes(id)}
            onPress={() => setDraft({ goals: toggled(goals, id) })}
          />
        ))}
      </Chips>
      <T v="cap" muted center>
        High protein starts on: Brovik plans around your protein target.
      </T>
    </>
  );
}

/**
 * With no appliance picked, isAnswered holds the user on this step.
 */
export function KitchenStep() {
  const { draft, setDraft } = useMealPlan();
  return <Kitchen value={draft.appliances ?? []} onChange={(appliances) => setDraft({ appliances })} />;
}

/**
 * toggleDiet never returns an empty list, so after one tap the step stays answered: taking off the
 * last diet selects "none".
 */
export function DietStep() {
  const { draft, setDraft } = useMealPlan();
  const { diets = [] } = draft;
  return (
    <Chips center>
      {MEAL_DIETS.map(({ id, label, emoji }) => (
        <FoodChip
          key={id}
          emoji={emoji}
          label={label}
          on={diets.includes(id)}
          onPress={() => setDraft({ diets: toggleDiet(diets, id) })}
        />
      ))}
    </Chips>
  );
}

/** The user's own words that the planner can't keep out; none as long as it hasn't said. */
function useUnknownDislikes(dislikes: readonly string[]): string[] {
  // Offered foods are left out, so the planner is asked just about words that the user typed.
  const own = ownDislikes(dislikes);
  const [unknown, setUnknown] = useState<string[]>([]);
  // own is a new array on every render. As a string it compares by content, so the effect runs
  // again only when the words change.
  const asked = JSON.stringify(own);
  useEffect(() => {
    const names: string[] = JSON.parse(asked);
    if (names.length === 0) return;
    // Turned off when the words change or the step closes, so a late answer to an older list can't
    // replace a newer one.
    let isAsked = true;
    // A failed request is passed over without a message: the last answer stays, and new words
    // simply get no warning.
    mealApi.unknownDislikes(names).then(
      (answer) => isAsked && setUnknown(answer.unknown),
      () => {},
    );
    return () => {
      isAsked = false;
    };
  }, [asked]);
  // The answer can be older than the list. This takes the warning away as soon as its word is
  // removed, without waiting for the next answer.
  return unknown.filter((name) => own.includes(name));
}

export function DislikesStep() {
  const { draft, setDraft } = useMealPlan();
  const { dislikes = [] } = draft;
  // What the field shows. The draft has its own copy in typedDislike, because withTypedDislike
  // works on the draft.
  const [typed, setTyped] = useState('');
  const { chips, added } = dislikeChips(dislikes, typed);
  const unknown = useUnknownDislikes(dislikes);
  // Clears the draft's typed text, so a search such as "salm" isn't taken for a second choice
  // after a tap on its chip. The field keeps its text, and with it the filtered chips.
  const toggle = (label: string) => setDraft({ dislikes: toggleDislike(dislikes, label), typedDislike: '' });
  return (
    <>
      <Field
        icon="search"
        aria-label="Search an ingredient"
        placeholder="Search an ingredient"
        autoCorrect={false}
        returnKeyType="done"
        maxLength={40}
        value={typed}
        onChangeText={(typedDislike) => {
          setTyped(typedDislike);
          setDraft({ typedDislike });
        }}
        submitBehavior="submit"
        onSubmitEditing={() => {
          // A blank text yields an empty change, so submitting it leaves the dislikes as they are.
          setDraft(withTypedDislike(draft));
          setTyped('');
        }}
      />
      <Chips>
        {chips.map(({ label, emoji }) => (
          <FoodChip
            key={label}
            emoji={emoji}
            label={label}
            on={dislikes.some((one) => isSame(one, label))}
            onPress={() => toggle(label)}
          />
        ))}
        {added && (
          <FoodChip
            label={`Add "${added}"`}
            on={false}
            onPress={() => {
              // toggle empties the draft's copy but not the field, so the field is emptied
              // separately.
              toggle(added);
              setTyped('');
            }}
          />
        )}
      </Chips>
      <Said text={joinAnd(dislikes)} />
      {unknown.length > 0 && (
        <T v="sub" role="status" style={{ color: light.warnInk }}>
          {`Brovik doesn't know ${joinAnd(unknown.map((name) => `“${name}”`))} and can't keep it out. Try another word for it.`}
        </T>
      )}
    </>
  );
}

/**
 * Both shown as selected on the first visit and stored as the answer.
 */
const FROZEN_START: { vegetables: MealFrozen; fruit: MealFrozen } = {
  vegetables: 'cheaper',
  fruit: 'cheaper',
};

export function FrozenStep() {
  const { draft, setDraft } = useMealPlan();
  const { frozen = FROZEN_START } = draft;
  useEffect(() => {
    // Stores the preselected choice, so a user who goes on without a tap still has the answer that
    // was on screen. Once frozen is set, the effect does nothing.
    if (!draft.frozen) setDraft({ frozen: FROZEN_START });
  }, [draft.frozen, setDraft]);
  // Both kinds use the same options. A tap spreads the current answer first, so changing the fruit
  // keeps the vegetables.
  return (['vegetables', 'fruit'] as const).map((kind) => (
    <View key={kind} role="group" aria-label={capitalized(kind)}>
      <Group header={capitalized(kind)} inset={ROW_INSET}>
        {MEAL_FROZEN.map(({ id, label, sub }) => (
          <Row
            key={id}
            label={label}
            sub={sub}
            chevron={false}
            selected={frozen[kind] === id}
            trail={frozen[kind] === id && <Check on />}
            onPress={() => setDraft({ frozen: { ...frozen, [kind]: id } })}
          />
        ))}
      </Group>
    </View>
  ));
}
