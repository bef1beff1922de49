import { type DayDate, fmt } from '@brovik/shared';
import { router } from 'expo-router';

import { Row } from '@/ui';

import { useBurned, useBurnedDay } from './burned';

/**
 * The row with what the day's exercise burned, where the phone knows it. Not a component: a group draws a line
 * above an empty one too.
 */
export function useBurnedRow(day: DayDate) {
  const { status, kcal, counts } = useBurnedDay(day);
  if (status === 'ask') {
    return (
      <Row
        icon="flame"
        label="Calories burned"
        sub="From Apple Health: your Apple Watch, Whoop, Oura or Garmin"
        onPress={() => void useBurned.getState().ask(day)}
      />
    );
  }
  if (status !== 'on' || kcal === undefined) return undefined;
  const use = counts ? "added to today's target" : 'not added to your target';
  return (
    <Row
      icon="flame"
      label="Burned"
      sub={kcal === 0 ? 'None in Apple Health yet today' : `Apple Health · ${use}`}
      value={`${fmt(kcal)} kcal`}
      onPress={() => router.push('/fuel/targets')}
    />
  );
}
