/*
 * Searches foods by name and logs them to the slot and day of the route, staying open for the next
 * one. The typed text filters the recent foods here and also runs the search whose results stand
 * below them. Rows of both kinds log through the same `log`, which shares the state of what is
 * being sent, what was added last and which panel is open. Recent foods are turned into meals by
 * `mealAgain`, found ones by `mealOfFood`.
 */
import { FUEL_SLOT_LABEL, type FuelRecent, fmt, shortDate } from '@brovik/shared';
import { router } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';

import { DOUBLE_PRESS_MS, Group, LinkBtn, Page, Row, Skeleton } from '@/ui';

import { AddButton } from '../fuel/add-button';
import { type MealToLog, useFuel } from '../fuel/fuel-store';
import { openFood } from '../fuel/hand-over';
import { logFromRow } from '../fuel/toast-logged';
import { useWeightUnit, weightText } from '../fuel/weight-unit';
import { FoodField } from './food-field';
import { useFoodSearch } from './food-search';
import { mealAgain, mealOfFood, recentAsFood, type Weighable } from './food-to-log';
import { FoundFoods } from './found-foods';
import { QuickAmount } from './quick-amount';
import { logTo, placeQuery, useSlotAndDate } from './slot-and-date';
import { useRecents } from './use-recents';

const MOST_RECENTS = 8;
const MOST_MATCHES = 5;

/** The recent foods that a text names, or the latest without one. */
function recentsFor(recents: readonly FuelRecent[], typed: string, isToday: boolean): FuelRecent[] {
  // " Ste " becomes "ste" and finds "Stew". An empty text is part of every name, so it lets the
  // latest through. Recents that come from a prep are left out on any day but today.
  const text = typed.trim().toLowerCase();
  return recents
    .filter(({ name, prepId }) => (isToday || !prepId) && name.toLowerCase().includes(text))
    .slice(0, text ? MOST_MATCHES : MOST_RECENTS);
}

/** Finds foods by name and logs them, one after another. */
export function SearchScreen() {
  const place = useSlotAndDate();
  const { slot, date } = place;
  const { recents, isAsked } = useRecents();
  const unit = useWeightUnit();
  const [typed, setTyped] = useState('');
  // What was added joins the recent foods, but moves no row from under the finger.
  const [kept, setKept] = useState<readonly FuelRecent[]>();
  // The last key alone: adding another food moves the check to it.
  const [added, setAdded] = useState<string>();
  // Food keys that are being sent or are in the pause after it. Recent and found rows use the same
  // key, so a food that is in both lists is busy in both.
  const [sending, setSending] = useState<readonly string[]>([]);
  const [open, setOpen] = useState<string>();
  const found = useFoodSearch(typed);
  const hasText = typed.trim() !== '';

  const log = async (key: string, meal: MealToLog) => {
    if (sending.includes(key)) return;
    // Clears the check only while it still belongs to this food; by the time of a failure another
    // one may have been added.
    const takeBack = () => setAdded((last) => (last === key ? undefined : last));
    setSending((keys) => [...keys, key]);
    setAdded(key);
    // The first add freezes the list as it stands, and later ones keep that copy until the text
    // changes.
    setKept(kept ?? recents ?? []);
    // The meal is spread last, so its fields would win over the slot and day, unlike in the log
    // sheet.
    const send = () => useFuel.getState().log({ ...logTo(place), ...meal });
    if (await logFromRow(send, undefined, takeBack)) setOpen(undefined);
    else takeBack();
    // The second half of a double press adds no second serving.
    await new Promise((done) => setTimeout(done, DOUBLE_PRESS_MS));
    // Released after the pause, whether the save worked or failed; until then `log` returns at
    // once for this key.
    setSending((keys) => keys.filter((each) => each !== key));
  };
  const toggle = (key: string) => setOpen(key === open ? undefined : key);
  const panel = (of: Weighable, add: (grams: number) => void) => (
    <QuickAmount
      {...of}
      addLabel={`Add to ${FUEL_SLOT_LABEL[slot]}${date ? ` · ${shortDate(date)}` : ''}`}
      busy={sending.includes(of.food.key)}
      onAdd={add}
      onExact={
        of.weightless
          ? undefined
          : (chosen) => {
              // The food and the chosen amount do not travel in the route, so they have to be
              // handed over before the push.
              openFood(of.food, slot, { date, chosen });
              router.push('/fuel/food');
            }
      }
    />
  );

  const recentRow = (recent: FuelRecent) => {
    const food = recentAsFood(recent);
    // The search may find the same food.
    const row = `recent ${recent.key}`;
    // A recent without a food to weigh is logged by its prep, and the grams are ignored. Such a
    // row has no panel either; its plus passes 100, which has no effect.
    const add = (grams: number) =>
      void log(recent.key, food ? mealAgain(food, grams) : { prepId: recent.prepId });
    return (
      <View key={recent.key}>
        <Row
          icon={recent.key === added ? 'check' : 'history'}
          label={recent.name}
          sub={food && !food.weightless && recent.grams ? weightText(recent.grams, unit) : recent.sub}
          value={`${fmt(recent.kcal)} kcal`}
          chevron={false}
          expanded={food && row === open}
          onPress={food && (() => toggle(row))}
          button={
            <AddButton
              label={`Add ${recent.name}`}
              busy={sending.includes(recent.key)}
              onPress={() => add(food?.food.servings[0]?.grams ?? 100)}
            />
          }
        />
        {food && row === open && panel(food, add)}
      </View>
    );
  };

  // A new text may move the rows, so the frozen list is dropped and what was just added can
  // appear.
  const find = (text: string) => {
    setTyped(text);
    setKept(undefined);
  };
  const typeItIn = () =>
    router.push(`/fuel/log?${placeQuery(place)}&typing=${encodeURIComponent(typed.trim())}`);
  const shown = recentsFor(kept ?? recents ?? [], typed, !date);
  return (
    <Page title="Search">
      <FoodField busy={found.loading} placeholder="Chicken breast" value={typed} onChangeText={find} />
      {!isAsked && !hasText && <Skeleton height={420} />}
      {(hasText ? shown.length > 0 : isAsked) && (
        <Group header={hasText ? 'My foods' : shown.length > 0 ? 'Recent' : undefined}>
          {shown.map(recentRow)}
          {!hasText && (
            <Row icon="list" label="Type it in" sub="Name and calories, no lookup" onPress={typeItIn} />
          )}
        </Group>
      )}
      <FoundFoods
        found={found}
        added={added}
        sending={sending}
        hasOthers={shown.length > 0}
        otherwise={<LinkBtn label={`Type in “${typed.trim()}”`} onPress={typeItIn} />}
        open={open}
        onOpen={toggle}
        onAdd={(food, grams) => void log(food.key, { ...mealOfFood({ food }, grams), source: food.source })}
        panel={(food) =>
          panel(
            { food },
            (grams) => void log(food.key, { ...mealOfFood({ food }, grams), source: food.source }),
          )
        }
      />
    </Page>
  );
}
