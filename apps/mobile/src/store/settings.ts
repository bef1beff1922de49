import {
  DEFAULT_FEATURES,
  DEFAULT_NOTIFICATION_PREFS,
  DEFAULT_PRIVACY,
  type FeatureName,
  type Features,
  type NotificationPrefs,
  type Privacy,
  type VeravStatus,
  within,
} from '@brovik/shared';
import { useEffect, useMemo, useState } from 'react';

import { youApi } from '@/api/you';

import { onAccountChange } from './account-change';
import { useStore } from './app-store';
import { createFor, sameUser } from './owner';
import { makeSettingsRecord } from './settings-record';
import { whenSignedIn } from './state';
import { useFresh } from './use-fresh';
import { whenOutdated } from './when-outdated';

/** The switches' names, in the order in which the screens list them. */
export const FEATURE_LABEL: Record<FeatureName, string> = {
  lifting: 'Lifting',
  running: 'Running',
  cycling: 'Cycling',
  walking: 'Walking',
  swimming: 'Swimming',
  classes: 'Classes and sports',
  phoneLock: 'Phone lock',
  calories: 'Calories',
  mealPrep: 'Meal prep',
  water: 'Water',
  weight: 'Weight',
};

/** While true, servings cooked ahead are not offered yet where a day's meals are logged. */
export const MEAL_PREP_SOON: boolean = true;

type FeaturesStore = {
  features: Features;
  synced: boolean;
  load: () => Promise<unknown>;
  set: (change: Partial<Features>) => Promise<void>;
};

export const useFeaturesStore = createFor<FeaturesStore>('account', (show) => ({
  features: DEFAULT_FEATURES,
  synced: false,
  ...makeSettingsRecord<Features>({
    initial: DEFAULT_FEATURES,
    read: async () => (await youApi.getFeatures()).features,
    change: async (change) => (await youApi.patchFeatures(change)).features,
    show: (features, synced) => show({ features, synced }),
    cacheKey: 'brovik.v2.features',
  }),
}));

/** The defaults stand there until the account's own have come, be it from this device. */
export const areRead = (settings: Features | NotificationPrefs) =>
  settings !== DEFAULT_FEATURES && settings !== DEFAULT_NOTIFICATION_PREFS;

export const currentFeatures = () => useFeaturesStore.getState().features;
export const refreshFeatures = () => useFeaturesStore.getState().load();

let featuresLoadedFor: string | null = null;
onAccountChange(() => {
  featuresLoadedFor = null;
});

/** The account's feature switches; the first screen to use them loads them, and again for each new user. */
export function useFeatures() {
  const { features, synced, set, load } = useFeaturesStore();
  const userId = useStore((state) => state.userId);
  useEffect(() => {
    if (!userId || featuresLoadedFor === userId) return;
    featuresLoadedFor = userId;
    void load();
  }, [userId, load]);
  return useMemo(() => ({ features, synced, set, refresh: load }), [features, synced, set, load]);
}

/** Which tabs the features call for; a tab with nothing in it is hidden. */
export const visibleTabs = (features: Features) => ({
  lock: true,
  squad: true,
  you: true,
  gym:
    features.lifting ||
    features.running ||
    features.cycling ||
    features.walking ||
    features.swimming ||
    features.classes,
  fuel: features.calories || features.mealPrep || features.water || features.weight,
});

type PrivacyStore = {
  privacy: Privacy;
  /** A first load has ended, with or without success. */
  loaded: boolean;
  /** The backend has told the record in this run. Another device may have changed it since. */
  synced: boolean;
  /** Answers the record as it is now, or nothing when the backend doesn't tell. */
  load: () => Promise<Privacy | undefined>;
  set: (change: Partial<Privacy>) => Promise<void>;
};

export const usePrivacy = createFor<PrivacyStore>('account', (show) => {
  const record = makeSettingsRecord<Privacy>({
    initial: DEFAULT_PRIVACY,
    read: async () => (await youApi.getPrivacy()).privacy,
    change: async (change) => (await youApi.patchPrivacy(change)).privacy,
    show: (privacy, synced) => show({ privacy, synced }),
  });
  return {
    privacy: DEFAULT_PRIVACY,
    loaded: false,
    synced: false,
    load: async () => {
      await whenSignedIn();
      const still = sameUser();
      const now = await record.load();
      if (still()) show({ loaded: true });
      return now;
    },
    set: record.set,
  };
});

/** So long may what is to be saved wait for the answer to who sees it. */
const PRIVACY_LIMIT_MS = 3000;

/**
 * Who sees what, as the account has it now: the app may have been open for days, and the choice made on another device.
 * Nothing when the backend doesn't tell in time. Whoever saves something that may be posted then leaves its private flag
 * out, and the backend decides.
 */
export const knownPrivacy = (): Promise<Privacy | undefined> =>
  within(PRIVACY_LIMIT_MS, usePrivacy.getState().load());

/** The same for a screen that starts with it: nothing until it is read, and null until the backend tells. */
export function usePrivacyNow(): Privacy | null | undefined {
  const privacy = usePrivacy((state) => state.privacy);
  const [isTold, setTold] = useState<boolean>();
  useEffect(() => {
    let isShown = true;
    const read = async () => {
      const now = await knownPrivacy();
      if (isShown) setTold((before) => before || now !== undefined);
    };
    void read();
    const stop = whenOutdated(read);
    return () => {
      isShown = false;
      stop();
    };
  }, []);
  if (isTold === undefined) return undefined;
  return isTold ? privacy : null;
}

/** What each privacy setting is about, as the screens call it. */
export const PRIVACY_LABEL = {
  workouts: 'Workouts',
  lockIns: 'Lock-in and wake-up posts',
  cardio: 'Runs and rides',
  meals: 'Meals',
  screenTime: 'Screen time',
  tasks: 'Tasks',
} satisfies Partial<Record<keyof Privacy, string>>;

/** Says of what is about to be shared, or is, that the privacy settings keep it to the user all the same. */
export function useKeptToMe(kind: keyof typeof PRIVACY_LABEL): string | undefined {
  const privacy = usePrivacyNow();
  return privacy?.[kind] === 'me'
    ? `Privacy › ${PRIVACY_LABEL[kind]} is Only me, so nobody else sees it`
    : undefined;
}

type NotifPrefsStore = {
  prefs: NotificationPrefs;
  synced: boolean;
  load: () => Promise<unknown>;
  set: (change: Partial<NotificationPrefs>) => Promise<void>;
};

const withDefaults = (prefs: Partial<NotificationPrefs>) => ({ ...DEFAULT_NOTIFICATION_PREFS, ...prefs });

export const useNotifPrefs = createFor<NotifPrefsStore>('account', (show) => ({
  prefs: DEFAULT_NOTIFICATION_PREFS,
  synced: false,
  ...makeSettingsRecord<NotificationPrefs>({
    initial: DEFAULT_NOTIFICATION_PREFS,
    read: async () => withDefaults((await youApi.getNotifications()).notifications),
    change: async (change) => withDefaults((await youApi.patchNotifications(change)).notifications),
    show: (prefs, synced) => show({ prefs, synced }),
    cacheKey: 'brovik.v2.notifications',
  }),
}));

let prefsLoad: Promise<unknown> | undefined;
onAccountChange(() => {
  prefsLoad = undefined;
});

/** The notification preferences for code outside screens; all callers share one load. */
export async function notifPrefs(): Promise<NotificationPrefs> {
  if (!useNotifPrefs.getState().synced) {
    prefsLoad ??= useNotifPrefs.getState().load();
    await prefsLoad;
  }
  return useNotifPrefs.getState().prefs;
}

type VeravStore = {
  status: VeravStatus | null;
  failed: boolean;
  load: () => Promise<void>;
};

/** Whether a Block is paired with the account. */
const useVeravStore = createFor<VeravStore>('account', (show) => ({
  status: null,
  failed: false,
  load: async () => {
    const status = (await whenSignedIn()) && (await youApi.verav().catch(() => null));
    show(status ? { status, failed: false } : { failed: true });
  },
}));

/** Reads it again each time the screen is opened. */
export function useVerav() {
  const block = useVeravStore();
  useFresh(block.load);
  return block;
}

/** What the Block's row says, and what pressing it does. */
export function veravLine(status: VeravStatus | null): { sub: string; action: 'pair' | null } {
  if (!status) return { sub: '', action: null };
  return status.paired
    ? { sub: 'Paired', action: null }
    : { sub: 'Not paired · any NFC sticker works', action: 'pair' };
}
