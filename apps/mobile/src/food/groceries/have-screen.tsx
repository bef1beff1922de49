/*
 * Lets the user set a rough level for each food at home and hands the changes to the pantry store.
 * Two entry points, one food or a whole week, prepare the foods and their wording, and a shared
 * sheet does the rest. It keeps a snapshot of the first levels beside the current ones; what
 * differs between them sets the saving shown on the button and is what gets written. Closing leads
 * to the week's groceries or to the pantry, depending on the entry.
 */
import { type DayDate, PANTRY_LEVELS, type PantryLevel, type PantrySet } from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';
import { useMemo, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { failureText } from '@/api/req';
import { useLoad } from '@/store/use-load';
import {
  Btn,
  Group,
  haptic,
  LoadError,
  light,
  ROW_INSET,
  Row,
  Seg,
  SheetPage,
  Skeleton,
  showToast,
  T,
  useCloseTo,
} from '@/ui';

import { groceryHref, pantryHref } from '../plan/hrefs';
import { usePantry } from '../plan/pantry-store';
import { useAskedPlan } from '../plan/use-asked-plan';
import { useWeekShop } from '../plan/use-week-plan';
import { ofPlan, usd } from '../plan/weeks';
import { SheetHead } from '../week-plan/sheet-head';
import {
  gramsAt,
  type HomeFood,
  type Levels,
  levelsOf,
  movedFoods,
  pantryFood,
  pantryText,
  savedUsd,
  toPantry,
  weekFoods,
  weekText,
} from './at-home';

/** Asks roughly how much is at home: of a week's groceries, or of one food in the pantry. */
export function HaveScreen() {
  const { key } = useLocalSearchParams<{ key?: string }>();
  // An empty key counts as none and opens the week's sheet.
  return key ? <HaveOne pantryKey={key} /> : <HaveForWeek />;
}

/**
 * Kept outside the components so that useLoad gets the same function on every render.
 */
const readPantry = () => usePantry.getState().load();

function HaveOne({ pantryKey }: { pantryKey: string }) {
  const items = usePantry((state) => state.items);
  const [failed, retry] = useLoad(readPantry);
  // Undefined while the pantry is unread, but an empty array when the key isn't in it. The sheet
  // tells the two apart: the first shows a skeleton or an error, the second is final.
  const foods = useMemo(() => items && pantryFood(items, pantryKey), [items, pantryKey]);
  // Reads "How much rice is left?", or "How much is left?" while the name is unknown, as the
  // missing part is filtered out before joining.
  const title = ['How much', foods?.[0]?.name.toLowerCase(), 'is left?'].filter(Boolean).join(' ');
  return (
    <HaveSheet title={title} foods={foods} failed={failed} retry={retry} none="Out" textOf={pantryText} />
  );
}

function HaveForWeek() {
  const { week, plan, ...planRead } = useAskedPlan();
  const { shop, week: pantry, ...pantryRead } = useWeekShop(week, plan);
  // The foods need both reads, and either may have failed, so both are started again.
  const retry = () => {
    planRead.retry();
    pantryRead.retry();
  };
  // Waits for the pantry as well as the list, since the grams at home come from its stock.
  const foods = useMemo(() => shop && pantry && weekFoods(shop, pantry), [shop, pantry]);
  return (
    <HaveSheet
      title="What's already at home?"
      intro="About how much of each. What covers the week comes off the list."
      foods={foods}
      failed={planRead.failed || pantryRead.failed}
      retry={retry}
      none="None"
      textOf={(food, grams) => {
        const { text, isShort } = weekText(food, grams);
        return { text: ofPlan(text, week), isShort };
      }}
      week={week}
      savedBy={(moved, now) => (plan && shop && pantry ? savedUsd(plan, shop, pantry, moved, now) : 0)}
    />
  );
}

interface HaveSheetProps {
  title: string;
  intro?: string;
  /** Nothing until they are known. */
  foods: readonly HomeFood[] | undefined;
  /**
   * Matters only while there are no foods: once they are known, a failed read doesn't hide them.
   */
  failed: boolean;
  retry: () => void;
  /** What the lowest level is called. */
  none: string;
  /**
   * Words the given grams. With isShort set, the text takes the warning colour.
   */
  textOf: (food: HomeFood, grams: number) => { text: string; isShort: boolean };
  /** The week whose list it is for. */
  week?: DayDate;
  /**
   * Dollars that the moved foods take off the list. Without it the button just says "Done".
   */
  savedBy?: (moved: readonly HomeFood[], now: Levels) => number;
}

function HaveSheet({ title, intro, foods, failed, retry, none, textOf, week, savedBy }: HaveSheetProps) {
  const close = useCloseTo(String(week ? groceryHref(week) : pantryHref));
  const [before, now, pick] = useLevels(foods);
  const [saving, save] = useSave(close, week);
  // Compared with the snapshot, so picking a level and then the old one again leaves nothing to
  // save. An unmoved food also keeps its exact grams in the text: 480 g of a 1000 g pack reads as
  // 480 g, not as the share that its level stands for.
  const moved = movedFoods(foods ?? [], before, now);
  const saved = savedBy?.(moved, now) ?? 0;
  return (
    <SheetPage
      footerBackdrop
      footer={
        <Btn
          label={saved >= 0.01 ? `Done · ${usd(saved)} off the list` : 'Done'}
          loading={saving}
          disabled={!foods?.length}
          onPress={() => void save(toPantry(moved, now))}
        />
      }
    >
      <SheetHead title={title} sub={intro} onClose={close} />
      {!foods ? (
        failed ? (
          <LoadError what="what you have" onRetry={retry} />
        ) : (
          <Skeleton height={320} />
        )
      ) : foods.length === 0 ? (
        <T v="sub" muted>
          Nothing on the week's list keeps from week to week.
        </T>
      ) : (
        <Group inset={ROW_INSET}>
          {foods.map((food) => (
            <FoodRow
              key={food.key}
              name={food.name}
              level={now[food.key] ?? 'none'}
              none={none}
              {...textOf(
                food,
                now[food.key] === before[food.key] ? food.haveG : gramsAt(food, now[food.key]),
              )}
              onPick={(level) => pick(food.key, level)}
            />
          ))}
        </Group>
      )}
    </SheetPage>
  );
}

/** The levels as they were when the foods became known, as they are now, and how one is changed. */
function useLevels(
  foods: readonly HomeFood[] | undefined,
): [before: Levels, now: Levels, pick: (key: string, level: PantryLevel) => void] {
  const [before, setBefore] = useState<Levels>();
  const [picked, setPicked] = useState<Levels>({});
  // Setting state while rendering makes React render again at once, before the rows are drawn with
  // no levels. The check on before ends that after one round and keeps the snapshot fixed, so
  // foods that are read anew later don't shift what counts as moved.
  if (!before && foods?.length) setBefore(levelsOf(foods));
  return [
    before ?? {},
    { ...before, ...picked },
    (key, level) => setPicked((levels) => ({ ...levels, [key]: level })),
  ];
}

function useSave(
  close: () => void,
  week?: DayDate,
): [saving: boolean, save: (items: PantrySet['items']) => Promise<void>] {
  const [saving, setSaving] = useState(false);
  return [
    saving,
    async (items) => {
      // Nothing moved, so the sheet closes without a request.
      if (Object.keys(items).length === 0) return close();
      setSaving(true);
      try {
        // Closing waits for the store. If this throws, the sheet stays open with the picks intact,
        // and the user can press the button again.
        await usePantry.getState().set(items, week);
        haptic.success();
        close();
      } catch (error) {
        haptic.warning();
        showToast({ text: failureText(error, "Couldn't save that.") });
      } finally {
        // Runs after success and failure alike; otherwise a failed save would leave the button
        // loading.
        setSaving(false);
      }
    },
  ];
}

interface FoodRowProps {
  name: string;
  text: string;
  isShort: boolean;
  level: PantryLevel;
  none: string;
  onPick: (level: PantryLevel) => void;
}

/**
 * The level picker is 186 wide from a window of about 405 upwards and 46% of the window below
 * that, which makes 147 at 320.
 */
function FoodRow({ name, text, isShort, level, none, onPick }: FoodRowProps) {
  // On the smallest phones it leaves a food's name room for its longest word.
  const width = Math.min(186, useWindowDimensions().width * 0.46);
  return (
    <Row
      label={name}
      sub={
        <T v="cap" muted style={isShort && styles.short}>
          {text}
        </T>
      }
      trail={
        <View role="group" aria-label={name} style={{ width }}>
          <Seg<PantryLevel>
            items={PANTRY_LEVELS.map(({ value, label }) => ({
              value,
              label: value === 'none' ? none : label,
            }))}
            value={level}
            onChange={onPick}
          />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  short: { color: light.warnInk },
});
