import { type DayDate, fmt } from '@brovik/shared';
import { router } from 'expo-router';

import { Row } from '@/ui';

import { useBurned, useBurnedDay } from './burned';

/** What the day's exercise burned, where the phone knows it. */
export function BurnedRow({ day }: { day: DayDate }) {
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
  if (status !== 'on' || kcal === undefined) return null;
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
