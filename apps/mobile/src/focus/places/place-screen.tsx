/*
 * Shows the place page for the id in the route, and has it close to the schedules.
 */
import { useLocalSearchParams } from 'expo-router';

import { PlacePage } from './place-page';

export function PlaceScreen() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <PlacePage id={id} home="/lock/schedules" />;
}
