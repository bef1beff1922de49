/*
 * Holds the wearables as a plain list, in the order the connections screen shows them, and finds
 * one by its id. The type demands at least one entry, which is why the fallback can't be
 * undefined. The Watch has to stay first, as unknown and missing ids land on it.
 */
import type { IconName } from '@/ui';

/**
 * An entry without `app` gets the Watch's texts on both screens, so another maker's wearable needs
 * one.
 */
export type Wearable = {
  /**
   * Serves as the route parameter and as the key of the row, so it must be unique.
   */
  id: string;
  name: string;
  icon: IconName;
  /** The maker's app, which writes to Apple Health. */
  app?: string;
  /**
   * Numbered in this order. The text is also the React key, so no two steps of a wearable may be
   * the same.
   */
  steps: string[];
};

/** How each wearable's data reaches the app. */
export const WEARABLES: readonly [Wearable, ...Wearable[]] = [
  {
    id: 'watch',
    name: 'Apple Watch',
    icon: 'heart',
    steps: [
      "Install Brovik on your Watch from the Watch app on your iPhone, if it isn't there yet.",
      'Start a workout in Brovik. The Watch app opens by itself and sends your heart rate to every set.',
    ],
  },
  {
    id: 'garmin',
    name: 'Garmin',
    icon: 'activity',
    app: 'Garmin Connect',
    steps: [
      'Open the Garmin Connect app.',
      'Go to More, then Settings, then Connected Apps, then Apple Health.',
      'Turn on activities, heart rate and calories.',
    ],
  },
  {
    id: 'whoop',
    name: 'Whoop',
    icon: 'activity',
    app: 'WHOOP',
    steps: [
      'Open the WHOOP app.',
      'Go to your profile, then App Settings, then Integrations, then Apple Health.',
      'Turn on workouts and heart rate.',
    ],
  },
  {
    id: 'oura',
    name: 'Oura',
    icon: 'ring',
    app: 'Oura',
    steps: [
      'Open the Oura app.',
      'Go to the menu, then Settings, then Apple Health.',
      'Connect, and turn on workouts and heart rate.',
    ],
  },
  {
    id: 'strava',
    name: 'Strava',
    icon: 'footprints',
    app: 'Strava',
    steps: [
      'Open the Strava app.',
      'Go to You, then Settings, then Applications, Services and Devices, then Health.',
      'Connect, and turn on workouts.',
    ],
  },
];

/** The wearable of that id; the watch for any other. */
export const wearableOf = (id: string | undefined) =>
  WEARABLES.find((wearable) => wearable.id === id) ?? WEARABLES[0];
