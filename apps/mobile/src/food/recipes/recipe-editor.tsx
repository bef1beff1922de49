/*
 * Shows the form for a new or an own recipe, and saves or deletes it. Form holds a single draft in
 * its state: fields and rows hand up their changes, and nothing is sent before Save. useSave then
 * turns the draft into a recipe, creates or updates it, reads the recipes again and carries the
 * grocery ticks over before it closes. The recipe is held as it was at opening, because the steps
 * of the draft point to places in it.
 */
import { counted, type FuelRecipe } from '@brovik/shared';
import { router, useLocalSearchParams } from 'expo-router';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  DeleteRow,
  Field,
  Group,
  haptic,
  IconBtn,
  Page,
  ROW_INSET,
  Row,
  showConfirm,
  showFailure,
  T,
  TextRow,
  useCloseTo,
} from '@/ui';

import { fuelApi } from '../fuel/fuel-api';
import { useFuel } from '../fuel/fuel-store';
import { SliderCard } from '../fuel/slider-card';
import { alertNotSaved } from '../log/alert-not-saved';
import { prepsHref } from './hrefs';
import {
  draftOf,
  type IngredientDraft,
  newIngredient,
  newStep,
  type RecipeDraft,
  type RecipeNumber,
  recipeOf,
  type StepDraft,
} from './recipe-draft';
import { RecipesLoading } from './recipes-loading';
import { setServings } from './set-servings';
import { usePlan } from './use-recipe-week';
import { keepTicks, weekGroceries } from './week-ticks';

/**
 * The order and labels of the number fields. Each key names the string of the draft that its field
 * edits.
 */
const NUMBERS: [RecipeNumber, string][] = [
  ['kcal', 'kcal'],
  ['proteinG', 'Protein g'],
  ['carbsG', 'Carbs g'],
  ['fatG', 'Fat g'],
];

/** Writes a recipe, or changes one. */
export function RecipeEditor() {
  // Without an id the form opens empty at once, as it has no recipe to wait for.
  const { id } = useLocalSearchParams<{ id?: string }>();
  const { preps, ...plan } = usePlan();
  // An empty form must not take the place of a recipe that isn't read yet.
  if (id && !preps) {
    return (
      <Page title="Edit recipe">
        <RecipesLoading {...plan} height={300} />
      </Page>
    );
  }
  // The key makes React mount a new Form for another id. Its state is set up only on mounting, so
  // without the key the draft of the former recipe would stay.
  return <Form key={id} opened={preps?.find((recipe) => recipe.id === id)} />;
}

function Form({ opened }: { opened: FuelRecipe | undefined }) {
  // As it was then: the recipes are read again while it is edited.
  const [recipe] = useState(opened);
  // Passed as a function so that draftOf, which hands out new row keys, doesn't run again on each
  // render.
  const [draft, setDraft] = useState(() => draftOf(recipe));
  const [isSaving, save] = useSave(recipe);
  // Merges into the latest draft instead of the rendered one, so changes to different fields in
  // quick succession don't undo each other.
  const set = (change: Partial<RecipeDraft>) => setDraft((before) => ({ ...before, ...change }));
  const { name, servings, ingredients, steps } = draft;
  return (
    <Page
      title={recipe ? 'Edit recipe' : 'New recipe'}
      gap={14}
      right={{
        label: 'Save',
        bold: true,
        disabled: !name.trim(),
        busy: isSaving,
        onPress: () => void save(draft),
      }}
    >
      <Field
        label="Name"
        placeholder="Recipe name"
        autoFocus={!recipe}
        value={name}
        onChangeText={(text) => set({ name: text })}
      />
      <SliderCard
        name="Makes"
        text={counted(servings, 'serving')}
        value={servings}
        min={1}
        max={12}
        notches={11}
        onChange={(count) => set({ servings: count })}
      />
      <View style={styles.perServing}>
        <T v="cap" muted>
          Per serving
        </T>
        <View style={styles.numbers}>
          {NUMBERS.map(([number, label]) => (
            <View key={number} style={styles.number}>
              <Field
                label={label}
                placeholder="0"
                keyboardType="decimal-pad"
                value={draft[number]}
                onChangeText={(text) => set({ [number]: text })}
              />
            </View>
          ))}
        </View>
      </View>
      <Group header="Ingredients · for the grocery list" inset={ROW_INSET}>
        {ingredients.map((one) => (
          <IngredientRow
            key={one.key}
            ingredient={one}
            onChange={(next) => set({ ingredients: replaced(ingredients, one, next) })}
          />
        ))}
        <Row
          icon="plus"
          label="Add an ingredient"
          chevron={false}
          onPress={() => set({ ingredients: [...ingredients, newIngredient()] })}
        />
      </Group>
      <Group header="Steps · for cooking timers" inset={ROW_INSET}>
        {steps.map((one, place) => (
          <StepRow
            key={one.key}
            number={place + 1}
            step={one}
            onChange={(next) => set({ steps: replaced(steps, one, next) })}
          />
        ))}
        <Row
          icon="plus"
          label="Add a step"
          chevron={false}
          onPress={() => set({ steps: [...steps, newStep()] })}
        />
      </Group>
      {steps.length > 0 && (
        <T v="cap" muted style={styles.note}>
          Steps run in order. Roasting, boiling and other hands-off steps keep going while you start the next
          recipe.
        </T>
      )}
      {recipe && <DeleteRecipe recipe={recipe} />}
    </Page>
  );
}

/** The rows with another one in a row's place, or without it. */
const replaced = <Item,>(items: readonly Item[], item: Item, next: Item | undefined): Item[] =>
  items.flatMap((each) => (each === item ? (next ?? []) : each));

/**
 * Takes the recipe as it was at opening, the same one that the draft was made from, so that
 * recipeOf can look up each step's former place. Undefined means that a new recipe is being
 * written.
 */
function useSave(recipe: FuelRecipe | undefined) {
  const close = useCloseTo('/fuel/preps');
  const [isSaving, setSaving] = useState(false);
  /** A new recipe that was made already, though what followed failed. */
  const made = useRef<string>(undefined);
  async function save(draft: RecipeDraft) {
    if (isSaving) return;
    setSaving(true);
    try {
      const written = recipeOf(draft, recipe);
      // If a new recipe was created but reading the list again failed, the next press on Save
      // finds its id here and updates it. Without that, each retry would create one more recipe.
      const id = recipe?.id ?? made.current;
      if (id) await fuelApi.updateRecipe(id, written);
      else made.current = (await fuelApi.createRecipe(written)).prep.id;
      // Has to be read before the refresh, which brings in the changed ingredients. keepTicks gets
      // this former state afterwards, when the new one is in the store.
      const before = weekGroceries();
      await useFuel.getState().refreshPreps();
      keepTicks(before);
      haptic.success();
      close();
    } catch (error) {
      haptic.warning();
      alertNotSaved(error);
      // Only a failure ends the saving state; the draft is still in the form for another try. On
      // success the form closes instead.
      setSaving(false);
    }
  }
  return [isSaving, save] as const;
}

interface IngredientRowProps {
  /**
   * Has to be the very object from the draft, as replaced finds the row by identity. A copy would
   * match nothing, and the change would be lost.
   */
  ingredient: IngredientDraft;
  /** Nothing removes it. */
  onChange: (next?: IngredientDraft) => void;
}

/**
 * Holds no state of its own: each keystroke hands up a new object. The spread must keep key and
 * from, since a new key would remount the row while typing, and without from the saved aisle would
 * be lost.
 */
const IngredientRow = ({ ingredient, onChange }: IngredientRowProps) => (
  <View style={styles.row}>
    <TextRow
      aria-label="Ingredient"
      placeholder="Ground beef"
      autoFocus={!ingredient.from}
      value={ingredient.name}
      onChangeText={(name) => onChange({ ...ingredient, name })}
      style={styles.ingredient}
    />
    <TextRow
      aria-label="Amount"
      placeholder="450 g"
      autoCapitalize="none"
      value={ingredient.amount}
      onChangeText={(amount) => onChange({ ...ingredient, amount })}
      style={styles.amount}
    />
    <Remove what={ingredient.name || 'ingredient'} onPress={() => onChange()} />
  </View>
);

interface StepRowProps {
  /**
   * The place in the form, counted from 1. It moves up when an earlier step is removed, while the
   * step's from stays as it was.
   */
  number: number;
  step: StepDraft;
  /** Nothing removes it. */
  onChange: (next?: StepDraft) => void;
}

/**
 * The first saved step has 0 as its from, so the check for autoFocus compares with undefined.
 * Testing for a falsy value, as the ingredient row does with its object, would put the focus on
 * that step.
 */
const StepRow = ({ number, step, onChange }: StepRowProps) => (
  <View style={styles.row}>
    <T muted num style={styles.place}>
      {number}
    </T>
    <TextRow
      aria-label={`Step ${number}`}
      placeholder="Roast the chicken"
      autoFocus={step.from === undefined}
      value={step.text}
      onChangeText={(text) => onChange({ ...step, text })}
      style={styles.step}
    />
    <TextRow
      aria-label={`Minutes of step ${number}`}
      placeholder="min"
      keyboardType="number-pad"
      value={step.minutes}
      onChangeText={(minutes) => onChange({ ...step, minutes })}
      style={styles.minutes}
    />
    <Remove what={`step ${number}`} onPress={() => onChange()} />
  </View>
);

/**
 * The button shows just an icon, so the label has to say which row it removes.
 */
const Remove = ({ what, onPress }: { what: string; onPress: () => void }) => (
  <View style={styles.remove}>
    <IconBtn icon="x" label={`Remove ${what}`} onPress={onPress} />
  </View>
);

function DeleteRecipe({ recipe: { id, name, servingsLeft } }: { recipe: FuelRecipe }) {
  // Leaves the screen first and awaits neither call. If setting the servings to 0 fails, that is
  // ignored and the deletion goes on; if the deletion fails, a message with the recipe's name
  // tells so.
  const remove = () => {
    router.dismissTo(prepsHref);
    // First: what was bought for it is known while it is among the recipes.
    void setServings(id, 0).catch(() => {});
    useFuel
      .getState()
      .deleteRecipe(id)
      .catch((error) => showFailure(`Couldn't delete ${name}`, error));
  };
  // Nothing is deleted until the button of the dialog is pressed. The line about servings adapts
  // to the count: 1 "goes", 3 "go", and with none left it is omitted.
  const ask = () =>
    showConfirm(
      `Delete ${name}?`,
      servingsLeft > 0
        ? `${counted(servingsLeft, 'serving')} left ${servingsLeft === 1 ? 'goes' : 'go'} with it.`
        : undefined,
      { text: 'Delete', style: 'destructive', onPress: remove },
    );
  return (
    <Group>
      <DeleteRow label="Delete recipe" onPress={ask} />
    </Group>
  );
}

/**
 * Name and amount share a row's free width 2 to 1, a step's text and minutes 3 to 1. The step
 * number and the remove button take their width before that.
 */
const styles = StyleSheet.create({
  perServing: { gap: 6 },
  numbers: { flexDirection: 'row', gap: 10 },
  number: { flex: 1, minWidth: 0 },
  row: { flexDirection: 'row', alignItems: 'center' },
  ingredient: { flex: 2, minWidth: 0 },
  amount: { flex: 1, minWidth: 0, paddingHorizontal: 4 },
  place: { marginLeft: ROW_INSET, minWidth: 16 },
  step: { flex: 3, minWidth: 0, paddingHorizontal: 8 },
  minutes: { flex: 1, minWidth: 0, paddingHorizontal: 4 },
  remove: { marginRight: 10 },
  note: { marginHorizontal: ROW_INSET },
});
