/*
 * Shows the ways to log a meal to one slot and day, and swaps them for past meals while one is
 * being copied. `useLogging` sits at the top and holds the keys of what was logged; `row` carries
 * it down, so the rows in either view share one record. A press goes from a row through `log` to
 * the fuel store, and a failure takes the mark off again. The lookups leave the sheet instead and
 * pass the slot and day on in the route's query.
 */
import { type DayDate, FUEL_SLOT_LABEL, type FuelSlot, fmt, localDay, shortDate } from '@brovik/shared';
import { router, useLocalSearchParams } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { PixelRatio, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import {
  BrovikIcon,
  Group,
  LinkBtn,
  LoadError,
  light,
  Row,
  Seg,
  Skeleton,
  Title,
  useCloseTo,
  usePageTitle,
} from '@/ui';

import { AddButton } from '../fuel/add-button';
import { type MealToLog, useFuel } from '../fuel/fuel-store';
import { Tile } from '../fuel/tile';
import { logFromRow, whereLogged } from '../fuel/toast-logged';
import { useWeightUnit } from '../fuel/weight-unit';
import { CopyMeal, usePastMeals } from './copy-meal';
import { type Choice, quickChoices, recentChoices, recentsInUse, usualChoices } from './log-choices';
import { lookups, readyToEat } from './lookups';
import { logTo, placeQuery, useSlotAndDate } from './slot-and-date';
import { SLOT_ITEMS } from './slot-items';
import { TypeItIn } from './type-it-in';
import { useRecents } from './use-recents';
import { useUsualMeals } from './use-usual-meals';

/** The room that a toast takes at the sheet's foot: it would cover "Done". */
const TOAST = 112;

/** Every way to log a meal: look it up, have the same again, or type it in. */
export function LogSheet() {
  const { slot: given, date } = useSlotAndDate();
  // The search screen fills `typing` with the text that was searched for; here it becomes the name
  // in `TypeItIn`.
  const { typing } = useLocalSearchParams<{ typing?: string }>();
  const [slot, setSlot] = useState(given);
  const [isCopying, setIsCopying] = useState(false);
  const past = usePastMeals(isCopying);
  const logging = useLogging({ slot, date });
  const close = useCloseTo('/fuel');
  const scroller = useRef<ScrollView>(null);
  const root = useRef<View>(null);
  usePageTitle(undefined, root);
  const { bottom } = useSafeAreaInsets();

  // Both views share one scroll view. Without the jump to the top, the past meals would appear at
  // the offset where the row was pressed.
  const copy = () => {
    scroller.current?.scrollTo({ y: 0, animated: false });
    setIsCopying(true);
  };
  // The choice's key is also the mark that `log` sets, so two choices with one key would both show
  // as logged.
  const row = (choice: Choice, label?: string) => (
    <ChoiceRow key={choice.key} choice={choice} label={label} {...logging} />
  );
  return (
    <View ref={root} style={styles.sheet}>
      <ScrollView
        ref={scroller}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        contentContainerStyle={[styles.body, { paddingBottom: bottom + TOAST }]}
      >
        {isCopying ? (
          <CopyMeal past={past} slot={slot} date={date} onBack={() => setIsCopying(false)} row={row} />
        ) : (
          <>
            <Title v="h2">{date ? `Log to ${shortDate(date)}` : 'Log a meal'}</Title>
            <Seg<FuelSlot> items={SLOT_ITEMS} value={slot} onChange={setSlot} />
            <Lookups
              isToday={!date}
              onOpen={(path) => {
                close();
                router.push(`${path}?${placeQuery({ slot, date })}`);
              }}
            />
            <Again slot={slot} date={date} row={row} onCopy={copy} />
            <TypeItIn
              name={typing}
              slot={slot}
              busy={logging.logged.includes('custom')}
              onOpen={(top) => scroller.current?.scrollTo({ y: top - 16, animated: false })}
              onAdd={async (meal) => {
                // `log` gives false after a failure, and the sheet then stays open with the form
                // still there.
                if (await logging.log('custom', meal)) close();
              }}
            />
            <LinkBtn label={logging.hasLogged ? 'Done' : 'Cancel'} onPress={close} />
          </>
        )}
      </ScrollView>
    </View>
  );
}

/** Logs choices to the sheet's slot and day, and remembers which. Each counts as logged until it fails. */
function useLogging(place: { slot: FuelSlot; date?: DayDate }) {
  const [logged, setLogged] = useState<readonly string[]>([]);
  const [hasLogged, setHasLogged] = useState(false);

  // The key is set before the request, so the check appears at once and the plus is gone before it
  // could send the same choice again.
  const log = async (key: string, meal: MealToLog): Promise<boolean> => {
    // Goes to `logFromRow` and is called below too; a second run changes nothing, as the key is
    // gone by then.
    const takeBack = () => setLogged((keys) => keys.filter((each) => each !== key));
    setLogged((keys) => [...keys, key]);
    // The place is spread last, so the sheet's slot and day win over fields of the same name in
    // the meal. A slot chosen while this is under way does not change it.
    const send = () => useFuel.getState().log({ ...meal, ...logTo(place) });
    const saved = await logFromRow(send, (to) => `Logged to ${whereLogged(to)}`, takeBack);
    if (saved) setHasLogged(true);
    else takeBack();
    return saved !== undefined;
  };
  // One press turns "Cancel" into "Done" while the meal is still being sent. If it fails and
  // nothing was saved before, both parts are false again and "Cancel" returns.
  return { hasLogged: hasLogged || logged.length > 0, logged, log };
}

type ChoiceRowProps = Pick<ReturnType<typeof useLogging>, 'logged' | 'log'> & {
  choice: Choice;
  /** What its button does, for screen readers. */
  label?: string;
};

function ChoiceRow({ choice, label = `Add ${choice.name}`, logged, log }: ChoiceRowProps) {
  const add = () => void log(choice.key, choice.meal);
  return (
    <Row
      icon={choice.icon}
      label={choice.label}
      sub={choice.sub}
      value={fmt(choice.kcal)}
      trail={
        logged.includes(choice.key) ? (
          // Where the keyboard stays: on the next plus, a second Enter would log another meal.
          <View role="img" tabIndex={0} aria-label={`${label}, logged`} style={styles.check}>
            <BrovikIcon name="check" size={22} color={light.accent} />
          </View>
        ) : (
          <AddButton label={label} onPress={add} />
        )
      }
    />
  );
}

/** Side by side while there is room; else the first one above the others. */
function Lookups({ isToday, onOpen }: { isToday: boolean; onOpen: (path: string) => void }) {
  const { width } = useWindowDimensions();
  // A window 372 wide at font scale 1 keeps one row; a width of 371, or a larger font, makes two.
  const isNarrow = width < 372 || PixelRatio.getFontScale() > 1;
  const preps = useFuel((fuel) => fuel.preps);
  const ready = isToday && readyToEat(preps ?? []);
  // The function itself is passed, so it runs for the first render and the list stays the same
  // while the tiles are mounted.
  const [own] = useState(lookups);
  const all = ready ? [...own, ready] : own;
  // With four tiles a narrow window gets rows of 1 and 3. A wide one gets a single list, and
  // `second` falls back to an empty row.
  const [first = [], second = []] = isNarrow ? [all.slice(0, 1), all.slice(1)] : [all];
  return (
    <View style={styles.tiles}>
      {[first, second].map((tiles) => (
        <View key={tiles[0]?.title ?? 'none'} style={styles.tileRow}>
          {tiles.map(({ path, ...tile }) => (
            <Tile key={path} {...tile} sideways={isNarrow} onPress={() => onOpen(path)} />
          ))}
        </View>
      ))}
    </View>
  );
}

type AgainProps = {
  slot: FuelSlot;
  date?: DayDate;
  row: (choice: Choice) => React.ReactNode;
  onCopy: () => void;
};

/** What was eaten before, and recipes for who has logged little yet. */
function Again({ slot, date, row, onCopy }: AgainProps) {
  // `isAsked` without `recents` means that there is nothing to show after asking: the section
  // below then gives way to an error with a retry.
  const { recents, isAsked, read } = useRecents();
  const preps = useFuel((fuel) => fuel.preps);
  const meals = useUsualMeals(slot, date ?? localDay());
  const unit = useWeightUnit();
  // Runs on mount and reads the store directly, so a change of `preps` does not start it again. A
  // failed load is ignored, as quick add can do without preps.
  useEffect(() => {
    const { preps: known, refreshPreps } = useFuel.getState();
    if (!known) refreshPreps().catch(() => {});
  }, []);
  // Both are known, unless the page was loaded anew on this sheet. Another slot is filled in as it comes.
  const [isOpen, setOpen] = useState(false);
  // Set during render, which React then repeats at once, and never set back. So a new slot whose
  // meals are still undefined keeps the sections in place instead of the skeleton.
  if (!isOpen && isAsked && meals) setOpen(true);
  if (!isOpen) return <Skeleton height={400} />;

  const usual = usualChoices(meals ?? [], { slot, date });

  const inUse = recentsInUse(recents ?? [], date);
  const recent = recentChoices(inUse, usual, unit);
  const quick = quickChoices(preps ?? [], inUse, date);
  return (
    <>
      {usual.length > 0 && (
        <Group header={`Usual for ${FUEL_SLOT_LABEL[slot].toLowerCase()}`}>
          {usual.map((choice) => row(choice))}
        </Group>
      )}
      <Group>
        <Row icon="calendar" label="Copy a past meal" onPress={onCopy} />
      </Group>
      {recents ? (
        recent.length > 0 && <Group header="Recent">{recent.map((choice) => row(choice))}</Group>
      ) : isAsked ? (
        <LoadError what="what you ate last" onRetry={read} />
      ) : (
        <Skeleton height={150} />
      )}
      {quick.length > 0 && <Group header="Quick add">{quick.map((choice) => row(choice))}</Group>}
    </>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: light.bg },
  body: { gap: 16, paddingTop: 24, paddingHorizontal: 16 },
  tiles: { gap: 10 },
  tileRow: { flexDirection: 'row', gap: 10 },
  check: { padding: 4 },
});
