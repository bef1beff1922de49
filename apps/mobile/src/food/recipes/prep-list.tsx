/*
 * Builds the Prep screen from the week data of usePrepSchedule and the meal slot of the route.
 * Once the recipes are there, they are split by servings left: those with some can be eaten on the
 * spot, and the rest are listed for opening, followed by starters that aren't saved yet. The plan
 * of the week can still be missing while the recipes show, so its section has a skeleton and an
 * error of its own. Changes of servings and eating run in place, while the other presses lead to
 * further routes.
 */
import {
  counted,
  FUEL_SLOTS,
  type FuelRecipe,
  type FuelSlot,
  formatPrepMinutes,
  joinAnd,
} from '@brovik/shared';
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';

import { failureText } from '@/api/req';
import { Group, haptic, LoadError, Page, Pill, Row, Skeleton, showToast } from '@/ui';

import { AddButton } from '../fuel/add-button';
import { ServingsStepper } from '../fuel/servings-stepper';
import { useShownTogether } from '../fuel/use-shown-together';
import { currentSlot } from '../log/slot-and-date';
import { eatServing, useIsEating } from './eat-serving';
import { recipeHref } from './hrefs';
import { lacking, perServing, totalServings } from './recipe-texts';
import { unsavedStarters } from './recipe-week';
import { RecipesLoading } from './recipes-loading';
import { usePrepSchedule } from './use-recipe-week';

/**
 * Returns a handler instead of navigating, so it can be called while rendering. The rows of
 * starters pass a starterId, which the recipe screen takes as well.
 */
const open = (id: string) => () => router.push(recipeHref(id));

/** The own recipes: this week's, what of them is ready to eat, and all others. */
export function PrepList() {
  const week = usePrepSchedule();
  const { slot: named } = useLocalSearchParams<{ slot?: string }>();
  // The function is handed over uncalled, so React keeps the result of the first render, and the
  // fallback slot doesn't move while the screen stays mounted.
  const [byHour] = useState(currentSlot);
  // The parameter is free text, so it counts only if it is one of FUEL_SLOTS. A missing or unknown
  // value finds nothing, and byHour takes over.
  const slot = FUEL_SLOTS.find((each) => each === named) ?? byHour;
  const isShown = useShownTogether(week.preps !== null, week.loaded);
  return (
    <Page title="Prep">
      {isShown && week.preps ? (
        <Recipes {...week} preps={week.preps} slot={slot} />
      ) : (
        <RecipesLoading {...week} height={200} />
      )}
    </Page>
  );
}

type Week = ReturnType<typeof usePrepSchedule>;

/**
 * PrepList renders this only when preps is there, and the intersection carries that into the type,
 * so nothing below checks it for null.
 */
function Recipes({ slot, ...week }: Week & { preps: readonly FuelRecipe[]; slot: FuelSlot }) {
  const { preps, planned } = week;
  // The two conditions exclude each other, so a recipe with 2 servings left is listed as ready and
  // one with 0 among the others. Being planned plays no part in the split.
  const ready = preps.filter(({ servingsLeft }) => servingsLeft > 0);
  const others = preps.filter(({ servingsLeft }) => servingsLeft <= 0);
  return (
    <>
      {week.week ? (
        <ThisWeek {...week} />
      ) : week.failed ? (
        <LoadError what="this week" onRetry={week.retry} />
      ) : (
        <Skeleton height={80} />
      )}
      {planned.length > 0 && <ShopAndCook {...week} />}
      {ready.length > 0 && <ReadyToEat recipes={ready} slot={slot} />}
      <Group header="Recipes">
        {others.map((recipe) => (
          <Row
            key={recipe.id}
            icon="utensils"
            label={recipe.name}
            sub={perServing(recipe)}
            trail={planned.some((one) => one.recipe.id === recipe.id) && <Pill label="This week" />}
            onPress={open(recipe.id)}
          />
        ))}
        {unsavedStarters(preps).map((starter) => (
          <Row
            key={starter.starterId}
            icon="utensils"
            label={starter.name}
            sub={perServing(starter)}
            onPress={open(starter.starterId)}
          />
        ))}
        <Row icon="plus" label="New recipe" onPress={() => router.push('/fuel/recipe-edit')} />
      </Group>
    </>
  );
}

function ThisWeek({ planned, setServings }: Week) {
  if (planned.length === 0) {
    return (
      <Group header="This week">
        <Row icon="chef" label="Nothing planned yet" sub="Open a recipe below and add it to this week." />
      </Group>
    );
  }
  // Made per recipe, so that the stepper only has to pass the new number. Nobody awaits the save,
  // so its failure is caught here and told in a toast.
  const change = (recipe: FuelRecipe) => (servings: number) =>
    void setServings(recipe.id, servings).catch((error) => {
      haptic.warning();
      showToast({ text: failureText(error, "Couldn't save this week.") });
    });
  return (
    <Group header={`This week · ${counted(totalServings(planned), 'serving')}`}>
      {planned.map(({ recipe, servings }) => (
        <Row
          key={recipe.id}
          icon="utensils"
          label={recipe.name}
          sub={perServing(recipe)}
          chevron={false}
          onPress={open(recipe.id)}
          button={<ServingsStepper label={recipe.name} value={servings} onChange={change(recipe)} />}
        />
      ))}
    </Group>
  );
}

function ShopAndCook({ planned, items, inCart, schedule }: Week) {
  const { steps, wallMin, activeMin } = schedule;
  // Gives false when no planned recipe lacks it, so that the || in the rows goes on to the next
  // text. What is lacking thus comes before the cart count or the cooking time.
  const none = (what: 'ingredients' | 'steps') => {
    const names = lacking(planned, what).map(({ name }) => name);
    return names.length > 0 && `No ${what} yet for ${joinAnd(names)}`;
  };
  // With 20 active of 50 minutes in all, the row adds that the rest cooks on its own. With 50 of
  // 50, this text stands alone.
  const handsOn = `${formatPrepMinutes(activeMin)} hands-on`;
  return (
    <Group>
      <Row
        icon="list"
        label={`Grocery list · ${counted(items.length, 'item')}`}
        sub={none('ingredients') || (inCart > 0 && `${inCart} in the cart`)}
        onPress={() => router.push('/fuel/grocery')}
      />
      <Row
        icon="play"
        label={`Start cooking${steps.length > 0 ? ` · ~${formatPrepMinutes(wallMin)}` : ''}`}
        sub={none('steps') || (activeMin < wallMin ? `${handsOn}, the rest cooks on its own` : handsOn)}
        onPress={() => router.push('/fuel/cook')}
      />
    </Group>
  );
}

function ReadyToEat({ recipes, slot }: { recipes: readonly FuelRecipe[]; slot: FuelSlot }) {
  const [eaten, setEaten] = useState<string>();
  const eat = async (recipe: FuelRecipe) => {
    // The check mark waits for a truthy result of eatServing. Only one id is kept, so the mark
    // moves to the recipe that was eaten last.
    if (await eatServing(recipe, slot)) setEaten(recipe.id);
  };
  return (
    <Group header="Ready to eat">
      {recipes.map((recipe) => (
        <Row
          key={recipe.id}
          icon={recipe.id === eaten ? 'check' : 'chef'}
          label={recipe.name}
          sub={`${recipe.servingsLeft} left · ${perServing(recipe)}`}
          chevron={false}
          onPress={open(recipe.id)}
          button={<EatButton recipe={recipe} onPress={() => void eat(recipe)} />}
        />
      ))}
    </Group>
  );
}

/**
 * A component of its own because useIsEating is a hook: called in the map over the recipes, the
 * number of hook calls would change with the length of the list.
 */
const EatButton = ({ recipe: { id, name }, onPress }: { recipe: FuelRecipe; onPress: () => void }) => (
  <AddButton label={`Eat a serving of ${name}`} busy={useIsEating(id)} onPress={onPress} />
);
