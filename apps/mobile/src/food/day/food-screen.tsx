import { useLocalSearchParams } from 'expo-router';
import { useEffect, useRef } from 'react';

import { useStore } from '@/store';
import { useFeatures } from '@/store/settings';
import { Seg } from '@/ui';

import { useMealPrepLaunch } from '../meal-prep-launch';
import { type FoodSection, useMealPlan } from '../plan/plan-store';
import { MealPrepHome } from '../week-plan/meal-prep-home';
import { TodayScreen } from './today-screen';

const SECTIONS: { value: FoodSection; label: string }[] = [
  { value: 'today', label: 'Today' },
  { value: 'prep', label: 'Meal prep' },
];

/** The home of the Food tab: the day and, for who plans meals, the week's cooking beside it. */
export function FoodScreen() {
  const { features } = useFeatures();
  const { section, setSection } = useMealPlan();
  const hasChosen = useRef(false);
  useSection();
  useMealPrepLaunch();
  if (!features.mealPrep) return <TodayScreen />;
  const choose = (chosen: FoodSection) => {
    hasChosen.current = true;
    setSection(chosen);
  };
  const top = <Seg items={SECTIONS} value={section} onChange={choose} takesFocus={hasChosen.current} />;
  return section === 'prep' ? <MealPrepHome top={top} /> : <TodayScreen top={top} />;
}

/** Opens with the section seen last, but on today for the water that a shortcut logs there. */
function useSection() {
  const { logWater } = useLocalSearchParams<{ logWater?: string }>();
  const isForWater = logWater === '1';
  // Whose the section is may only be known after the page has loaded.
  const userId = useStore((state) => state.userId);
  useEffect(() => {
    const { setSection, loadSection } = useMealPlan.getState();
    if (isForWater) setSection('today');
    else void loadSection();
  }, [isForWater, userId]);
}
