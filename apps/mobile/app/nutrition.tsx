import { Redirect, useLocalSearchParams } from 'expo-router';

/** Where the water shortcut comes in: the Food tab logs the water. */
export default function Nutrition() {
  const { logWater } = useLocalSearchParams<{ logWater?: string }>();
  return <Redirect href={{ pathname: '/fuel', params: logWater ? { logWater } : {} }} />;
}
