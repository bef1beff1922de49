/*
 * Shows the recipe whose id is in the route, be it an own one or a starter without a saved copy.
 * findRecipe brings both into the shape of a FuelRecipe, so the view needs no second case for
 * starters. Adding to the week and editing both go through ensureRecipe in the store first and
 * carry on with the recipe it returns. The chosen number of servings feeds both the ingredient
 * list and the plan.
 */
import {
  buildGroceryList,
  FUEL_STARTER_RECIPES,
  type FuelRecipe,
  fmt,
  recipeActiveMin,
  roundTo,
} from '@brovik/shared';
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { ActivityIndicator } from 'react-native';

import { failureText } from '@/api/req';
import {
  Btn,
  Empty,
  Group,
  haptic,
  LinkBtn,
  light,
  Page,
  Row,
  Stats,
  showFailure,
  showToast,
  T,
  useCloseTo,
  useWhenHere,
} from '@/ui';

import { useFuel } from '../fuel/fuel-store';
import { EQUIPMENT_ICON } from '../fuel/icons';
import { SliderCard } from '../fuel/slider-card';
import { alertNotSaved } from '../log/alert-not-saved';
import { currentSlot } from '../log/slot-and-date';
import { minutesText } from './cook/cook-texts';
import { eatServing, useIsEating } from './eat-serving';
import { recipeEditHref } from './hrefs';
import { RecipesLoading } from './recipes-loading';
import { usePlan } from './use-recipe-week';

/** A recipe of one's own, or a starter recipe. */
export function RecipeDetail() {
  const { id = '' } = useLocalSearchParams<{ id?: string }>();
  const plan = usePlan();
  // Starters come from a constant, so one can show while preps is still null, and an own copy
  // takes its place once the list arrives. For the same reason "not found" is said only when preps
  // is there.
  const recipe = findRecipe(id, plan.preps);
  if (recipe) return <Recipe recipe={recipe} {...plan} />;
  return (
    <Page title="Recipe">
      {plan.preps ? (
        <Empty icon="chef" title="Recipe not found" />
      ) : (
        <RecipesLoading {...plan} height={300} />
      )}
    </Page>
  );
}

/** A starter recipe is shown as the own recipe that was made from it, if there is one. */
function findRecipe(id: string, preps: readonly FuelRecipe[] | null): FuelRecipe | undefined {
  // The whole list is searched by id before starterId is tried. If several own recipes were made
  // from one starter, the first in the list is shown.
  const own =
    preps?.find((recipe) => recipe.id === id) ?? preps?.find(({ starterId }) => id && starterId === id);
  const starter = FUEL_STARTER_RECIPES.find(({ starterId }) => starterId === id);
  // The spread is filled up with the fields that a starter lacks. With servingsLeft at 0, the row
  // for eating a serving stays hidden.
  return (
    own ??
    (starter && {
      ...starter,
      id,
      userId: '',
      servingsTotal: starter.servings,
      servingsLeft: 0,
      createdAt: '',
    })
  );
}

function Recipe({
  recipe,
  plan,
  addToPlan,
  removeFromPlan,
}: { recipe: FuelRecipe } & Pick<ReturnType<typeof usePlan>, 'plan' | 'addToPlan' | 'removeFromPlan'>) {
  const { id, name, kcal, proteinG, servingsLeft, steps = [] } = recipe;
  const close = useCloseTo('/fuel/preps');
  // Stays undefined when the plan has no item for this recipe, which hides the link for removing
  // it and lets the slider start at base.
  const planned = plan.items.find(({ recipeId }) => recipeId === id)?.servings;
  // Also sets how far the slider goes: with a base of 4 and 10 planned it runs from 1 to 10, with
  // labels at 1, 6 (5.5 rounded) and 10.
  const base = recipe.servings ?? recipe.servingsTotal;
  const [servings, setServings] = useChosen(planned, base);
  const isEating = useIsEating(id);
  const whenHere = useWhenHere();
  /** A starter recipe is saved first, and must be only once. */
  const [busyWith, setBusyWith] = useState<'adding' | 'editing'>();

  // The order matters: addToPlan needs the recipe that ensureRecipe returns, and the screen closes
  // only after the plan is saved. Only a failure clears busyWith, so the button keeps its loading
  // state while the screen closes.
  const add = async () => {
    setBusyWith('adding');
    try {
      const own = await useFuel.getState().ensureRecipe(id);
      if (!own) throw new Error('The recipe is gone');
      await addToPlan(own, servings);
      haptic.success();
      close();
    } catch (error) {
      haptic.warning();
      alertNotSaved(error);
      setBusyWith(undefined);
    }
  };
  // Closes without waiting for the plan to change, so a failure is told in a toast, which doesn't
  // depend on this screen.
  const remove = () => {
    close();
    removeFromPlan(id).catch((error) => showToast({ text: failureText(error, "Couldn't save this week.") }));
  };
  // The editor looks its recipe up among the own ones, so the route gets own.id, which for a
  // starter isn't the id shown here. Unlike in add, busyWith is cleared on success too, since this
  // screen stays beneath the editor.
  const edit = async () => {
    setBusyWith('editing');
    try {
      const own = await useFuel.getState().ensureRecipe(id);
      if (own) whenHere(() => router.push(recipeEditHref(own.id)));
    } catch (error) {
      showFailure("Couldn't edit this recipe", error);
    }
    setBusyWith(undefined);
  };
  // Not of the chosen servings: the scale must not change under the finger.
  const most = Math.max(7, base, planned ?? 0);
  // A grocery list of this recipe alone gives the ingredient lines. It is built on each render, so
  // the lines follow the slider.
  const ingredients = buildGroceryList([{ recipe, servings }]);
  return (
    <Page
      title={name}
      gap={12}
      footerBackdrop
      right={{
        label: 'Edit',
        disabled: busyWith === 'adding',
        busy: busyWith === 'editing',
        onPress: () => void edit(),
      }}
      footer={
        <Btn
          label={planned ? 'Update this week' : 'Add to this week'}
          loading={busyWith === 'adding'}
          disabled={busyWith === 'editing'}
          onPress={add}
        />
      }
    >
      <Stats
        items={[
          { value: fmt(kcal), label: 'kcal / serving' },
          { value: `${Math.round(proteinG)} g`, label: 'protein' },
          { value: steps.length > 0 ? minutesText(recipeActiveMin(steps)) : '—', label: 'hands on' },
        ]}
      />
      <SliderCard
        name="Servings"
        text={String(servings)}
        value={servings}
        min={1}
        max={most}
        notches={most - 1}
        labels={[1, Math.round((1 + most) / 2), most].map((at) => ({ at, text: String(at) }))}
        onChange={setServings}
      />
      {servingsLeft > 0 && (
        <Group>
          <Row
            icon="chef"
            label="Eat a serving"
            sub={`${servingsLeft} left from your last prep`}
            trail={isEating && <ActivityIndicator color={light.accent} />}
            onPress={() => void eatServing(recipe, currentSlot())}
          />
        </Group>
      )}
      {ingredients.length > 0 && (
        <Group header="Ingredients">
          {ingredients.map((item) => (
            <Row key={item.key} icon="utensils" label={item.name} value={item.label} />
          ))}
        </Group>
      )}
      {steps.length > 0 ? (
        <Group header="Steps">
          {steps.map(({ text, activeMin, passiveMin = 0, equipment = 'none' }, place) => (
            <Row
              key={place}
              icon={EQUIPMENT_ICON[equipment]}
              label={text}
              sub={`${minutesText(activeMin + passiveMin)}${passiveMin > 0 ? ` · ${roundTo(activeMin, 1)} hands-on` : ''}`}
            />
          ))}
        </Group>
      ) : (
        <T v="cap" muted center>
          {ingredients.length > 0
            ? 'A plain batch. Add steps (Edit) to get cooking timers.'
            : 'A plain batch. Add ingredients and steps (Edit) to get a grocery list and cooking timers.'}
        </T>
      )}
      {planned !== undefined && <LinkBtn label="Remove from this week" onPress={remove} />}
    </Page>
  );
}

/** How many servings the user wants. A new number in the plan takes its place. */
function useChosen(planned: number | undefined, base: number) {
  // Keeps the plan's number from the moment of choosing next to the choice, so that a later change
  // of the plan can be told.
  const [chosen, setChosen] = useState<{ servings: number; planned: number | undefined }>();
  // With 4 planned, sliding to 6 stores 6 along with that 4, and 6 is shown. If the plan then
  // changes to 8, the stored 4 no longer matches and 8 is shown. If the recipe leaves the plan,
  // the chosen 6 stays. Without a choice the plan's number counts, then base.
  const isCurrent = chosen && (planned === undefined || chosen.planned === planned);
  const choose = (servings: number) => setChosen({ servings, planned });
  return [isCurrent ? chosen.servings : (planned ?? base), choose] as const;
}
