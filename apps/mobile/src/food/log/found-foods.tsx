/*
 * Turns the state of one food search into what the user sees: a skeleton, a list of rows, an
 * offline notice with a retry, or word that nothing was found. FoundFoods reduces the search state
 * to two flags, isFound and isComing, and most branches read those. Which row is open, on its way
 * or added last is the caller's to keep: it comes in by food key, passes unchanged to each
 * FoundFood, and presses go back through onOpen and onAdd.
 */
import { counted, type FuelFood, fmt, macrosFor } from '@brovik/shared';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useRetryHint } from '@/api/last-failure';
import { Btn, Empty, Group, Heard, Row, Said, Skeleton } from '@/ui';

import { AddButton } from '../fuel/add-button';
import { MenuComingRow } from '../fuel/menu-coming-row';
import { useWeightUnit } from '../fuel/weight-unit';
import { type FoodSearch, foodSub } from './food-search';
import { keepUnits } from './item-amounts';

type FoundFoodsProps = {
  found: FoodSearch;
  /** The food that was added last. */
  added?: string;
  /** The foods that are on their way into the day. */
  sending?: readonly string[];
  /**
   * `grams` is the weight of the food's first serving, or 100 when it has none.
   */
  onAdd: (food: FuelFood, grams: number) => void;
  /** The food whose `panel` is open. */
  open?: string;
  /**
   * Runs on each press of a row, open or not, so closing an open one is up to the caller.
   */
  onOpen: (foodKey: string) => void;
  panel: (food: FuelFood) => ReactNode;
  /** What to do when nothing was found. */
  otherwise?: ReactNode;
  /** Other foods that the text names stand above. */
  hasOthers?: boolean;
};

/** The foods that a text brought, or why there are none. */
export function FoundFoods({ found, otherwise, hasOthers, ...rows }: FoundFoodsProps) {
  const { foods, stale, loading, failed, menuFor, retry } = found;
  const hint = useRetryHint();
  // An empty list still counts as found while a restaurant's menu is awaited, so that the row
  // saying so can show.
  const isFound = foods && !failed && (foods.length > 0 || menuFor);
  // Once there is a list, `loading` is no guide: it also holds while a menu is looked up behind
  // foods that already fit the text. Foods of an earlier text stay, dimmed, while an empty earlier
  // list gives way to the skeleton.
  const isComing = foods ? stale && !failed : loading;
  return (
    <>
      {isComing && !isFound && <Skeleton height={240} />}
      {isFound && (
        <View style={stale && styles.stale}>
          <Group>
            {menuFor && <MenuComingRow chain={menuFor} />}
            {foods.map((food) => (
              <FoundFood key={food.key} food={food} {...rows} />
            ))}
          </Group>
        </View>
      )}
      <Said text={isFound && !isComing && counted(foods.length, 'food')} />
      <Heard>
        {failed ? (
          <Empty
            icon="wifi"
            title="Search is offline"
            sub={hint}
            action={<Btn kind="secondary" label="Try again" onPress={retry} />}
          />
        ) : (
          foods &&
          !isFound &&
          !isComing && (
            <Empty
              icon="search"
              title={hasOthers ? 'Nothing else found' : 'Nothing found'}
              sub="Try fewer words, like “greek yogurt”."
              action={otherwise}
            />
          )
        )}
      </Heard>
    </>
  );
}

type FoundFoodProps = Omit<FoundFoodsProps, 'found' | 'otherwise' | 'hasOthers'> & { food: FuelFood };

function FoundFood({ food, added, sending, onAdd, open, onOpen, panel }: FoundFoodProps) {
  const unit = useWeightUnit();
  // The calories and the add button share this weight, so the row shows what one tap adds.
  const grams = food.servings[0]?.grams ?? 100;
  return (
    <View>
      <Row
        icon={food.key === added ? 'check' : 'utensils'}
        label={food.name}
        sub={keepUnits(foodSub(food, unit))}
        value={`${fmt(macrosFor(food, grams).kcal)} kcal`}
        chevron={false}
        expanded={food.key === open}
        onPress={() => onOpen(food.key)}
        button={
          <AddButton
            label={`Add ${food.name}`}
            busy={sending?.includes(food.key)}
            onPress={() => onAdd(food, grams)}
          />
        }
      />
      {food.key === open && panel(food)}
    </View>
  );
}

const styles = StyleSheet.create({ stale: { opacity: 0.45 } });
