import { useLocalSearchParams } from 'expo-router';

import { useLive } from './live-store';

/** The exercise of the workout that a sheet was opened for; nothing once it is gone. */
export function useLiveExercise() {
  const { ei: place = '' } = useLocalSearchParams<{ ei: string }>();
  const ei = Number(place);
  const session = useLive((live) => live.session);
  const exercise = place ? session?.exercises[ei] : undefined;
  return session && exercise ? { ei, session, exercise } : undefined;
}
