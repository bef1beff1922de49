import { MEAL_DIETS, MEAL_FROZEN, MEAL_GOALS, type MealFrozen, toggled } from '@brovik/shared';
import { useEffect, useState } from 'react';

import { Check, Chips, Field, Group, ROW_INSET, Row, T } from '@/ui';

import { FoodChip } from '../../plan/cards/food-chip';
import { useMealPlan } from '../../plan/plan-store';
import { Kitchen } from '../kitchen';
import { dislikeChips, isSame, toggleDiet, toggleDislike } from './answers';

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

export function KitchenStep() {
  const { draft, setDraft } = useMealPlan();
  return <Kitchen value={draft.appliances ?? []} onChange={(appliances) => setDraft({ appliances })} />;
}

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

export function DislikesStep() {
  const { draft, setDraft } = useMealPlan();
  const { dislikes = [] } = draft;
  const [typed, setTyped] = useState('');
  const { chips, added } = dislikeChips(dislikes, typed);
  const toggle = (label: string) => setDraft({ dislikes: toggleDislike(dislikes, label) });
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
        onChangeText={setTyped}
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
              toggle(added);
              setTyped('');
            }}
          />
        )}
      </Chips>
    </>
  );
}

const FROZEN_START: { vegetables: MealFrozen; fruit: MealFrozen } = {
  vegetables: 'cheaper',
  fruit: 'cheaper',
};

export function FrozenStep() {
  const { draft, setDraft } = useMealPlan();
  const { frozen = FROZEN_START } = draft;
  useEffect(() => {
    if (!draft.frozen) setDraft({ frozen: FROZEN_START });
  }, [draft.frozen, setDraft]);
  return (['vegetables', 'fruit'] as const).map((kind) => (
    <Group key={kind} header={kind === 'fruit' ? 'Fruit' : 'Vegetables'} inset={ROW_INSET}>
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
  ));
}
