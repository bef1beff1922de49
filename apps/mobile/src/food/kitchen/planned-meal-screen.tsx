/*
 * Finds one meal of a planned week by the id in the route and lays out everything about it on a
 * page. PlannedMealScreen picks between four outcomes: the meal, a meal that is gone, a failed
 * load and a load still running. PlannedMeal mounts only once both the plan and the meal are
 * there, so the cards below it take them as given. It reports the meal as seen and passes week,
 * plan and meal down as props. The photo credits at the end read from the photos of all meals
 * instead.
 */
import {
  type DayDate,
  foodPhotoQuery,
  MEAL_DAY_LABEL,
  type Meal,
  type MealPlan,
  mealPhotoKey,
  mealStore,
} from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';
import { type ReactNode, useEffect } from 'react';
import { useWindowDimensions } from 'react-native';

import { Empty, Group, LoadError, Page, Row, Skeleton, T } from '@/ui';

import { FoodPic, foodPicInset } from '../plan/cards/food-pic';
import { MealTile } from '../plan/cards/meal-tile';
import { PhotoCredit, PhotoCredits } from '../plan/cards/photo-credit';
import { isBatch, isPrep, prepDayOf } from '../plan/meals';
import { useAllMealPhotos, useDishPhoto, useMealPhotos } from '../plan/photos';
import { useMealPlan } from '../plan/plan-store';
import { useAskedPlan } from '../plan/use-asked-plan';
import { usd } from '../plan/weeks';
import { IngredientAmount } from './amount-link';
import { MealActions } from './meal-actions';
import { MealFacts, MealHeading } from './meal-heading';
import { MealNutrition } from './meal-nutrition';
import { MealSteps } from './meal-steps';
import { PortionCard } from './portion-card';

/** One meal of a planned week: what it is, what it takes, and how it is cooked. */
export function PlannedMealScreen() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  const { week, plan, failed, retry } = useAskedPlan();
  const meal = plan?.meals.find((one) => one.id === id);
  // The name is part of the key because another dish can stand under the same id. The page then
  // remounts instead of keeping the local state of the dish before it.
  if (plan && meal)
    return <PlannedMeal key={`${meal.id} ${meal.name}`} week={week} plan={plan} meal={meal} />;
  const other = (children: ReactNode) => <Page title="Meal">{children}</Page>;
  // This comes before the check of failed, so a plan that is there counts for more than an error.
  // Only undefined means "not known yet": a null plan ends here too, not at the skeletons.
  if (plan !== undefined) {
    return other(
      <Empty
        icon="chef"
        title="This meal isn't on the plan anymore"
        sub="It was swapped, or the week was built again."
      />,
    );
  }
  if (failed) return other(<LoadError what="this meal" onRetry={retry} />);
  return other(
    <>
      <Skeleton height={190} />
      <Skeleton height={120} />
    </>,
  );
}

/** The companion's window; a wider one would give the picture the whole screen. */
const MAX_WIDTH = 440;

interface PlannedMealProps {
  week: DayDate;
  plan: MealPlan;
  meal: Meal;
}

function PlannedMeal({ week, plan, meal }: PlannedMealProps) {
  const { width } = useWindowDimensions();
  const photo = useDishPhoto(meal);
  const isPrepped = isPrep(plan) && isBatch(meal);
  // A batch of a prep week goes by the day it is cooked, not by the day it is eaten, and the title
  // then gets " prep" after the day.
  const day = isPrepped ? prepDayOf(plan) : meal.day;
  // Three quarters of the picture's width, in whole points. A window 390 wide gives 0.75 × 358 =
  // 268.5, so 269; from 440 up it stays at 306.
  const height = Math.round(0.75 * (Math.min(width, MAX_WIDTH) - 32));
  // Called with every meal of the plan, not just this one, and its result is not used here.
  useMealPhotos(plan.meals);
  // Depends on the id rather than the meal object, so a plan that is replaced with the same meal
  // in it does not report it again.
  useEffect(() => useMealPlan.getState().seen(week, meal.id), [week, meal.id]);
  return (
    <Page title={`${MEAL_DAY_LABEL[day]}${isPrepped ? ' prep' : ''}`} gap={12}>
      <MealTile meal={meal} size={height} style={{ width: '100%', height }} />
      {photo && <PhotoCredit photo={photo} />}
      <MealHeading week={week} plan={plan} meal={meal} />
      <MealFacts meal={meal} />
      <MealActions week={week} meal={meal} />
      {plan.targets && <MealNutrition plan={plan} targets={plan.targets} meal={meal} />}
      <Ingredients meal={meal} />
      <MealSteps week={week} plan={plan} meal={meal} />
      {isPrepped && <PortionCard meal={meal} />}
      <Sources plan={plan} meal={meal} />
    </Page>
  );
}

/**
 * The total in the header is the meal's own costUsd, not a sum of the rows. Rows are keyed by
 * place, so two ingredients of one name don't clash.
 */
const Ingredients = ({ meal: { serves, costUsd, ingredients } }: { meal: Meal }) => (
  <Group header={`Ingredients · serves ${serves} · ${usd(costUsd)}`} inset={foodPicInset()}>
    {ingredients.map((ingredient, place) => (
      <Row
        key={place}
        lead={<FoodPic food={ingredient} />}
        label={ingredient.name}
        sub={<IngredientAmount ingredient={ingredient} />}
        value={usd(ingredient.costUsd)}
      />
    ))}
  </Group>
);

/** Where the prices and the pictures are from. */
function Sources({ plan, meal }: Pick<PlannedMealProps, 'plan' | 'meal'>) {
  // Looked up below by the same key for each ingredient, in the order of the list. A food with no
  // photo under its key keeps its place there as undefined.
  const photos = useAllMealPhotos();
  return (
    <>
      <T v="cap" muted center>
        {`Prices are estimates for ${mealStore(plan.store)?.name}.`}
      </T>
      <PhotoCredits
        what="Ingredient photos"
        photos={meal.ingredients.map((food) => photos[mealPhotoKey('food', foodPhotoQuery(food))])}
      />
    </>
  );
}
