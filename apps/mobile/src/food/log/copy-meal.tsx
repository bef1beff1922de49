/*
 * Reads the meals of recent days and lists them by day, so that one can be logged again into a
 * chosen slot. The reading is apart from the list: the hook's owner keeps the answer, and the list
 * can close and open again without a new request. The rows are drawn by the caller, which thereby
 * decides what a press does.
 */
import {
  type DayDate,
  FUEL_SLOT_LABEL,
  type FuelMealLog,
  type FuelSlot,
  localDay,
  shortDate,
} from '@brovik/shared';
import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Empty, Group, IconBtn, LoadError, Skeleton, T, Title } from '@/ui';

import { fuelApi } from '../fuel/fuel-api';
import { useWeightUnit } from '../fuel/weight-unit';
import { type Choice, pastDays } from './log-choices';

/**
 * The texts on this screen speak of two weeks, so they have to change with it.
 */
const DAYS = 14;

type PastMeals = { meals: readonly FuelMealLog[] | 'failed' | undefined; read: () => void };

/** The meals of the last two weeks, read when they are first looked at. */
export function usePastMeals(isWanted: boolean): PastMeals {
  // Undefined until the first answer.
  const [meals, setMeals] = useState<PastMeals['meals']>();
  // Its identity is stable, so the effect below depends on `isFirst` alone. During a retry
  // "failed" stays until the answer comes.
  const read = useCallback(
    () =>
      void fuelApi.past(DAYS, localDay()).then(
        (answer) => setMeals(answer.meals),
        () => setMeals('failed'),
      ),
    [],
  );
  // A failure also ends this state, so nothing is asked again until `read` is called.
  const isFirst = isWanted && meals === undefined;
  useEffect(() => {
    if (isFirst) read();
  }, [isFirst, read]);
  return { meals, read };
}

type CopyMealProps = {
  past: PastMeals;
  slot: FuelSlot;
  date?: DayDate;
  onBack: () => void;
  row: (choice: Choice, label: string) => ReactNode;
};

/** The meals of the last two weeks, to log one of them again. */
export function CopyMeal({ past: { meals, read }, slot, date, onBack, row }: CopyMealProps) {
  const unit = useWeightUnit();
  const place = FUEL_SLOT_LABEL[slot];
  // One state shows at a time: "failed" is a string with a length of 6, so it doesn't pass for an
  // empty list.
  return (
    <>
      <View style={styles.top}>
        <IconBtn icon="back" kind="accent" label="Back" onPress={onBack} />
        <View>
          <Title v="h2">Copy a past meal</Title>
          <T v="sub" muted>
            {`Copies to ${place}${date ? ` · ${shortDate(date)}` : ''}`}
          </T>
        </View>
      </View>
      {!meals && <Skeleton height={240} />}
      {meals === 'failed' && <LoadError what="your meals" onRetry={read} />}
      {meals?.length === 0 && <Empty icon="calendar" title="Nothing in the two weeks before today" />}
      {meals &&
        meals !== 'failed' &&
        pastDays(meals, localDay(), unit).map(({ date: day, title, choices }) => (
          <Group key={day} header={title}>
            {choices.map((choice) => row(choice, `Copy ${choice.name} to ${place}`))}
          </Group>
        ))}
    </>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
});
