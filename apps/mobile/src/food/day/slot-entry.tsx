/*
 * Draws one slot of the day in one of three forms, tried in this order: what was logged, what is
 * planned, or an invitation to add, with a prep that is ready and the usual meal below it. Quick
 * logging from a row goes through `useOneLog`, which holds the busy state for the buttons and
 * leaves sending and the toast to `logFromRow`. Once a log has landed in `meals`, the slot turns
 * into the logged form on the next render.
 */
import {
  FUEL_SLOT_LABEL,
  type FuelMealLog,
  type FuelRecipe,
  type FuelSlot,
  type FuelUsualMeal,
  fmt,
  type Meal,
  sumOf,
} from '@brovik/shared';
import { router } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BrovikIcon, light, Press, ROW_TEXT_INSET, Row, T } from '@/ui';

import { AddButton } from '../fuel/add-button';
import { useFuel } from '../fuel/fuel-store';
import { SLOT_ICON } from '../fuel/icons';
import { logFromRow, whereLogged } from '../fuel/toast-logged';
import { keepTogether } from '../log/item-amounts';
import { sameAgain } from '../log/log-choices';
import { mealHref } from '../plan/hrefs';
import { logPlanned } from '../plan/log-planned';

/**
 * Both routes carry the slot, so the screen that opens knows where it was called from.
 */
const openMeals = (slot: FuelSlot) => router.push(`/fuel/meals?slot=${slot}`);
const openCamera = (slot: FuelSlot) => router.push(`/fuel/camera?slot=${slot}`);

type SlotEntryProps = {
  slot: FuelSlot;
  /**
   * A single meal here is enough to hide the plan, the prep and the usual.
   */
  meals: readonly FuelMealLog[];
  /** What the user mostly has there at this time. */
  usual?: FuelUsualMeal;
  /**
   * Used only while nothing is logged; it in turn takes the place of `ready` and `usual`.
   */
  planned?: Meal;
  /** Cooked ahead, with servings left. */
  ready?: FuelRecipe;
  /** The first day of the week that it is planned in. */
  week: string;
};

/** One slot of the day: what was logged, else what is planned or usual there. */
export function SlotEntry({ slot, meals, usual, planned, ready, week }: SlotEntryProps) {
  // Called ahead of the early returns, as hooks must run in the same order on every render,
  // whichever form is drawn.
  const { busy, log } = useOneLog();
  const name = FUEL_SLOT_LABEL[slot];
  if (meals.length > 0) return <Logged slot={slot} meals={meals} />;
  if (planned) {
    // `perServing` is one serving of the planned meal, so the calories shown are for one person's
    // plate. The row itself opens the plan; the button at its end logs without leaving the page.
    const kcal = fmt(planned.perServing.kcal);
    return (
      <Row
        icon={SLOT_ICON[slot]}
        label={name}
        chevron={false}
        onPress={() => router.push(mealHref(week, planned.id))}
        sub={`${slot === 'dinner' ? 'Tonight' : 'Today'}: ${planned.name} · ${keepTogether(`${kcal} kcal`)}`}
        button={
          <AddButton
            label={`Log ${planned.name} as ${slot}`}
            busy={busy}
            onPress={() => log(() => logPlanned(planned, week))}
          />
        }
      />
    );
  }
  // A usual meal that came from a prep is logged by its `prepId` alone; any other is sent with
  // what `sameAgain` takes from it. The slot is this one in both cases. The toast names the place
  // from the logged meal that comes back, not from what was asked for.
  const logUsual = (meal: FuelUsualMeal) =>
    log(
      () => useFuel.getState().log({ slot, ...(meal.prepId ? { prepId: meal.prepId } : sameAgain(meal)) }),
      (logged) => `Logged to ${whereLogged(logged)}`,
    );
  // These rows are independent of each other: the add row is there without conditions, the prep
  // and the usual each appear if given.
  return (
    <View>
      <AddRow label={`Add ${slot}`} onPress={() => openCamera(slot)} />
      {ready && (
        <Row
          icon="chef"
          label={`${ready.name} is ready`}
          onPress={() => router.push(`/fuel/log?slot=${slot}`)}
        />
      )}
      {usual && (
        <View style={styles.usual}>
          <View style={styles.texts}>
            <T v="sub" numberOfLines={1}>
              {usual.name}
            </T>
            <T v="cap" muted>
              {`Your usual ${slot} · ${usual.timesLogged} times`}
            </T>
          </View>
          <T v="sub" muted num>
            {fmt(usual.kcal)}
          </T>
          <AddButton label={`Log ${usual.name} as ${slot}`} busy={busy} onPress={() => logUsual(usual)} />
        </View>
      )}
    </View>
  );
}

/** Logs one meal at a time. */
function useOneLog() {
  const [busy, setBusy] = useState(false);
  // `send` is a function, so that nothing is sent when a log is already under way: the tap is
  // dropped, not queued. `text` words the toast and may be left out, as for a planned meal.
  const log = async (send: () => Promise<FuelMealLog>, text?: (logged: FuelMealLog) => string) => {
    if (busy) return;
    setBusy(true);
    // Waited for, so that the button stays busy until the log is over.
    await logFromRow(send, text);
    setBusy(false);
  };
  return { busy, log };
}

/**
 * Uses `lead` and an accent text in place of the plain icon and label, which sets adding apart
 * from the rows that open something.
 */
const AddRow = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Row
    lead={<BrovikIcon name="plus" size={24} color={light.accent} />}
    label={<T accent>{label}</T>}
    chevron={false}
    onPress={onPress}
  />
);

/**
 * The head row sums the slot's calories: meals of 300 and 90 show 390. It and the meals below it
 * lead to the same list of the slot, where a single meal can be opened or removed; the last line
 * goes to the camera instead. A meal counts as from a prep by its source or by a `prepId`, as
 * either one is enough for the note.
 */
const Logged = ({ slot, meals }: Pick<SlotEntryProps, 'slot' | 'meals'>) => (
  <View>
    <Row
      icon={SLOT_ICON[slot]}
      label={FUEL_SLOT_LABEL[slot]}
      value={fmt(sumOf(meals, ({ kcal }) => kcal))}
      onPress={() => openMeals(slot)}
    />
    {meals.map((meal) => (
      <Press
        key={meal.id}
        aria-label={`${meal.name}, ${fmt(meal.kcal)} kcal`}
        dataSet={{ row: '' }}
        onPress={() => openMeals(slot)}
        style={styles.line}
        hoveredStyle={styles.hovered}
        pressedStyle={styles.pressed}
      >
        <View style={styles.texts}>
          <T v="sub" numberOfLines={1}>
            {meal.name}
          </T>
          {(meal.source === 'prep' || meal.prepId) && (
            <T v="cap" muted>
              From your prep
            </T>
          )}
        </View>
        <T v="sub" muted num>
          {fmt(meal.kcal)}
        </T>
      </Press>
    ))}
    <Press
      dataSet={{ row: '' }}
      onPress={() => openCamera(slot)}
      style={[styles.line, styles.add]}
      hoveredStyle={styles.hovered}
      pressedStyle={styles.pressed}
    >
      <BrovikIcon name="plus" size={16} color={light.accent} />
      <T v="sub" accent>{`Add to ${slot}`}</T>
    </Press>
  </View>
);

/**
 * `minWidth: 0` lets a long name shrink and be cut to one line, so that the calories beside it
 * keep their place. The left inset lines the meals up with the text of the rows above them.
 */
const styles = StyleSheet.create({
  texts: { flex: 1, minWidth: 0 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 38,
    paddingVertical: 6,
    paddingLeft: ROW_TEXT_INSET,
    paddingRight: 16,
  },
  add: { gap: 6, marginBottom: 4 },
  hovered: { backgroundColor: light.hover },
  pressed: { backgroundColor: light.bg },
  usual: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingBottom: 10,
    paddingLeft: ROW_TEXT_INSET,
    paddingRight: 12,
  },
});
