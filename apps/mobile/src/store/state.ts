import type {
  AlarmSettings,
  AuditSession,
  Channel,
  ChatMessage,
  LockSettings,
  LockState,
  MealPrep,
  NutritionDay,
  NutritionTrend,
  Profile,
} from '@brovik/shared';
import { create } from 'zustand';

import { sameRecord } from '@/api/same-record';

/** What belongs to the signed-in account. It is gone as soon as the account is. */
export type AccountState = {
  userId: string | null;
  profile: Profile | null;
  channel: Channel | null;
  /** The number that the coach's text messages come from. */
  smsNumber: string | null;

  /** The coach chat, oldest first. */
  messages: ChatMessage[];
  sending: boolean;
  coachName: string | null;
  coachAvatarUri: string | null;

  lockSettings: LockSettings | null;
  lockState: LockState | null;
  alarmSettings: AlarmSettings | null;
  audit: AuditSession | null;

  nutritionDay: NutritionDay | null;
  nutritionTrend: NutritionTrend | null;
  nutritionError: boolean;
  /** The lock couldn't be read, and nothing has told it since: nobody knows then whether a computer is awake. */
  lockError: boolean;
  mealPreps: MealPrep[];
};

export type AppState = AccountState & {
  /** Start-up has settled, whatever came of it. */
  ready: boolean;
  /** The last start-up or sign-in reached the backend, which has not refused the session since. */
  online: boolean;
  /** The backend refused the stored session at start-up. */
  sessionExpired: boolean;
  /** The account that was signed in here was deleted on another device, and the user has yet to hear of it. */
  deletedElsewhere: boolean;
  /** Onboarding was finished on this device. */
  funnelDone: boolean;
  voiceEnabled: boolean;
};

export const noAccount: AccountState = {
  userId: null,
  profile: null,
  channel: null,
  smsNumber: null,
  messages: [],
  sending: false,
  coachName: null,
  coachAvatarUri: null,
  lockSettings: null,
  lockState: null,
  alarmSettings: null,
  audit: null,
  nutritionDay: null,
  nutritionTrend: null,
  nutritionError: false,
  lockError: false,
  mealPreps: [],
};

/** The app-wide state as the store's own actions see it; screens use `useStore`, which adds the actions. */
export const appState = create<AppState>()(() => ({
  ...noAccount,
  ready: false,
  online: false,
  sessionExpired: false,
  deletedElsewhere: false,
  funnelDone: false,
  voiceEnabled: true,
}));

/** Takes over the backend's records. One that says the same as before stays, so that no screen redraws for it. */
export function takeRecords(records: Partial<AppState>) {
  const held = appState.getState();
  const news = Object.entries(records).filter(
    ([key, value]) => !sameRecord(value, held[key as keyof AppState]),
  );
  if (news.length > 0) appState.setState(Object.fromEntries(news));
}

/** Waits until start-up has settled, then tells whether a user is signed in. */
export async function whenSignedIn(): Promise<boolean> {
  if (!appState.getState().ready) {
    await new Promise<void>((settled) => {
      const stop = appState.subscribe((state) => {
        if (!state.ready) return;
        stop();
        settled();
      });
    });
  }
  return appState.getState().userId !== null;
}

/** Waits as well, and fails where nobody is known: after a start without an answer nothing can be read. */
export async function requireUser(): Promise<void> {
  if (!(await whenSignedIn())) throw new Error('Nobody is signed in.');
}
