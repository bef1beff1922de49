/*
 * Shows what a lookup has come to and offers the next step for each state: typing a code while
 * idle, a skeleton while loading, an amount to log once found, and another scan or a search
 * otherwise. Choosing an amount builds a meal from the food, logs it to the slot and date passed
 * in and then closes the screen, while an exact amount is left to the food page. The sheet keeps
 * no lookup state of its own: codes and retries go back to the owner through callbacks.
 */
import { type DayDate, FUEL_SLOT_LABEL, type FuelFood, type FuelSlot, shortDate } from '@brovik/shared';
import { router } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { retryHint } from '@/api/req';
import { Btn, Field, haptic, LinkBtn, light, Skeleton, showFailure, T, useFoot } from '@/ui';

import { useFuel } from '../fuel/fuel-store';
import { openFood } from '../fuel/hand-over';
import { toastLogged } from '../fuel/toast-logged';
import { mealOfFood } from '../log/food-to-log';
import { QuickAmount } from '../log/quick-amount';
import { logTo, placeQuery } from '../log/slot-and-date';
import { type BarcodeLookup, isBarcode } from './lookup';

/**
 * Typing is cut to this many digits, the upper bound that `isBarcode` accepts, so the two must
 * change together.
 */
const LONGEST_CODE = 14;

export interface ResultSheetProps {
  lookup: BarcodeLookup;
  slot: FuelSlot;
  date?: DayDate;
  onAgain: () => void;
  /** Looks up a typed code. */
  onCode: (code: string) => void;
  /** There is none: a code can only be typed. */
  noCamera?: boolean;
  /** The camera has not made out a code for a while. */
  noRead?: boolean;
  /** Goes back to taking a photo, where that is possible. */
  onPhoto?: () => void;
  /** Closes the screen that the sheet stands on. */
  onClose: () => void;
}

/** What a barcode brought, along the bottom of the camera. */
export function ResultSheet(props: ResultSheetProps) {
  const { bottom } = useSafeAreaInsets();
  const onLayout = useFoot();
  return (
    <View onLayout={onLayout} style={[styles.sheet, { paddingBottom: bottom + 20 }]}>
      <Result {...props} />
    </View>
  );
}

function Result(props: ResultSheetProps) {
  const { lookup, onAgain, onPhoto } = props;
  // Undefined without `onPhoto`, in which case the branches that place it show nothing there.
  const photo = onPhoto && <LinkBtn label="Snap a photo instead" onPress={onPhoto} />;
  switch (lookup.state) {
    case 'loading':
      return (
        <View aria-live="polite" style={styles.column}>
          <T v="cap" muted center>{`Looking up ${lookup.code}…`}</T>
          <Skeleton height={64} />
        </View>
      );
    // Keyed by food, so another food starts with fresh state instead of inheriting `busy` from the
    // last one.
    case 'found':
      return (
        <FoundFood key={lookup.food.key} {...props} food={lookup.food}>
          {photo}
        </FoundFood>
      );
    case 'idle':
      return <TypeCode {...props} />;
    // Missing and error share one layout. Only `missing` carries its code; `error` carries the
    // cause, from which the hint is made.
    default:
      return (
        <View aria-live="polite" style={styles.column}>
          <T v="h3" center>
            {lookup.state === 'missing' ? 'Barcode not found' : "Couldn't look that up"}
          </T>
          <T v="cap" muted center>
            {lookup.state === 'missing'
              ? `${lookup.code} has no entry. Search for it instead, or scan again.`
              : retryHint(lookup.error)}
          </T>
          <Btn kind="secondary" label="Scan again" onPress={onAgain} />
          {photo}
          <SearchInstead {...props} />
        </View>
      );
  }
}

type FoundFoodProps = ResultSheetProps & { food: FuelFood; children?: React.ReactNode };

function FoundFood({ food, slot, date, onClose, children }: FoundFoodProps) {
  const [busy, setBusy] = useState(false);
  // Closes only once the store has taken the meal. After a success `busy` stays set, as the screen
  // is on its way out; after a failure it is cleared so that the amount can be sent again.
  const add = async (grams: number) => {
    setBusy(true);
    try {
      // The source stands after the spread, so it holds whatever `mealOfFood` returns.
      const meal = { ...mealOfFood({ food }, grams), source: 'off' as const };
      const logged = await useFuel.getState().log({ ...logTo({ slot, date }), ...meal });
      haptic.success();
      onClose();
      toastLogged(logged);
    } catch (error) {
      haptic.warning();
      setBusy(false);
      showFailure("Couldn't log it", error);
    }
  };
  return (
    <View>
      <T v="h3" center numberOfLines={2} aria-live="polite" style={styles.name}>
        {food.name}
      </T>
      <QuickAmount
        food={food}
        addLabel={`Add to ${FUEL_SLOT_LABEL[slot]}${date ? ` · ${shortDate(date)}` : ''}`}
        busy={busy}
        onAdd={add}
        onExact={(chosen) => {
          // The food, slot, date and chosen amount are handed over before the push, as the route
          // itself carries none of them.
          openFood(food, slot, { date, chosen });
          onClose();
          router.push('/fuel/food');
        }}
      />
      {children}
    </View>
  );
}

function TypeCode({ noCamera, noRead, onCode, ...place }: ResultSheetProps) {
  // Holds digits only. Other characters are dropped before the cut to length, so "5200 435-000027"
  // still gives all 13 digits.
  const [code, setCode] = useState('');
  // The keyboard's submit key comes here too and isn't stopped by the disabled button, hence the
  // check.
  const look = () => isBarcode(code) && onCode(code);
  return (
    <View style={styles.column}>
      {noRead && (
        <T v="h3" center aria-live="polite">
          Can't read this barcode
        </T>
      )}
      <T v="cap" muted center>
        {hint(noCamera, noRead)}
      </T>
      <Field
        icon="scan"
        aria-label="Barcode number"
        keyboardType="number-pad"
        placeholder="5200435000027"
        value={code}
        onChangeText={(text) => setCode(text.replace(/\D/g, '').slice(0, LONGEST_CODE))}
        onSubmitEditing={look}
      />
      <Btn kind="secondary" label="Look it up" disabled={!isBarcode(code)} onPress={look} />
      {noRead && <SearchInstead {...place} />}
    </View>
  );
}

function hint(noCamera = false, noRead = false): string {
  // Tested first, so the advice on a failed read wins over both other hints.
  if (noRead) return 'Hold the phone a little further back so the lines look sharp, or type the number.';
  return noCamera ? 'Type the number under the barcode.' : 'Point at the barcode, or type the number.';
}

const SearchInstead = ({ slot, date, onClose }: Pick<ResultSheetProps, 'slot' | 'date' | 'onClose'>) => (
  <LinkBtn
    label="Search instead"
    onPress={() => {
      // Closes the scanner before the search opens, which gets the same slot and date through its
      // query.
      onClose();
      router.push(`/fuel/search?${placeQuery({ slot, date })}`);
    }}
  />
);

const styles = StyleSheet.create({
  sheet: {
    width: '100%',
    paddingTop: 20,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    borderCurve: 'continuous',
    backgroundColor: light.bg,
  },
  column: { gap: 12, paddingHorizontal: 16 },
  name: { paddingHorizontal: 24 },
});
