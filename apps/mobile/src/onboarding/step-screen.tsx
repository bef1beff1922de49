import { Redirect, useLocalSearchParams } from 'expo-router';

import { SPINE } from './spine';
import { STEPS } from './steps';

/** One question of the onboarding, named by the address. */
export function StepScreen() {
  const { step } = useLocalSearchParams<{ step: string }>();
  const id = SPINE.find((one) => one === step);
  if (!id) return <Redirect href="/onboarding" />;
  const Question = STEPS[id];
  return <Question />;
}
