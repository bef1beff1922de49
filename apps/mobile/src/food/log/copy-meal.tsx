import {
  type DayDate,
  FUEL_SLOT_LABEL,
  type FuelMealLog,
  type FuelSlot,
  localDay,
  shortDate,
} from '@brovik/shared';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Empty, Group, IconBtn, Skeleton, T, Title } from '@/ui';

import { fuelApi } from '../fuel/fuel-api';
import { type Choice, pastDays } from './log-choices';

const DAYS = 14;

type PastMeals = readonly FuelMealLog[] | 'failed' | undefined;

/** The meals of the last two weeks, read when they are first looked at; after a failure the next time again. */
export function usePastMeals(isWanted: boolean): PastMeals {
  const [meals, setMeals] = useState<PastMeals>();
  const isRead = meals !== undefined && meals !== 'failed';
  useEffect(() => {
    if (!isWanted || isRead) return;
    setMeals(undefined);
    fuelApi.past(DAYS, localDay()).then(
      (answer) => setMeals(answer.meals),
      () => setMeals('failed'),
    );
  }, [isWanted, isRead]);
  return meals;
}

type CopyMealProps = {
  meals: PastMeals;
  slot: FuelSlot;
  date?: DayDate;
  onBack: () => void;
  row: (choice: Choice, label: string) => ReactNode;
};

/** The meals of the last two weeks, to log one of them again. */
export function CopyMeal({ meals, slot, date, onBack, row }: CopyMealProps) {
  const place = FUEL_SLOT_LABEL[slot];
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
      {meals === 'failed' && (
        <Empty icon="wifi" title="Couldn't load your meals" sub="Check your connection and try again." />
      )}
      {meals?.length === 0 && <Empty icon="calendar" title="Nothing in the last two weeks" />}
      {meals &&
        meals !== 'failed' &&
        pastDays(meals, localDay()).map(({ date: day, title, choices }) => (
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
