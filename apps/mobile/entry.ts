import 'expo-router/entry';

import { definePlaceTask } from '@/focus/places/place-task';

// The phone may start the app only to tell that it has come to a place. Then no screen is ever drawn.
definePlaceTask();
