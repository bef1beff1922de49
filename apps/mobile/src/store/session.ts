import type { AppleSignInRequest, AuthSession } from '@brovik/shared';

import { api } from '@/api/account';
import { identify, resetAnalytics } from '@/api/analytics';
import { ApiError, resetSessionRotation, setToken } from '@/api/req';
import { deleteStoredToken, storeToken } from '@/api/session';
import { keepPhotosOnlyOf } from '@/native/kept-photos';
import { getPushToken } from '@/native/notifications';
import { followOtherTabs } from '@/native/other-tabs';
import { dropPickedCopies } from '@/native/picked-copies';

import { onAccountChange, sameSession } from './account-change';
import {
  claimDevice,
  LAST_USER,
  RECOVERY_LINKED,
  removeAccountRecords,
  SIGNED_OUT,
  writeSessionCache,
} from './account-keys';
import { type ActionResult, failed } from './action-result';
import { rearmAlarms, refreshAlarm } from './alarms';
import { refreshAudit } from './audit';
import { refreshChannel } from './channel';
import { readMessages } from './coach';
import { eraseAccount } from './deleted-accounts';
import { removeStored, writeStored } from './device-storage';
import { sayGoodbye, sendGoodbye } from './goodbye';
import { GUEST, guestSession } from './guest';
import { loadLock } from './lock';
import { finishedBy, unsentAnswers } from './onboarding-flag';
import { storedTextFor } from './owner';
import { deletedAccount, ensureRecoveryLink } from './session-recovery';
import { appState, noAccount, takeRecords } from './state';
import { dropBegunLockIn } from './untold-lock';

const accountSaved = storedTextFor('account', 'brovik.accountSaved');

onAccountChange((userId, before) => {
  void keepPhotosOnlyOf(userId).catch(() => {});
  if (before) void dropPickedCopies().catch(() => {});
});

// Whoever signs in or out in one does so in all.
followOtherTabs(LAST_USER, SIGNED_OUT);

/** Clears the last account's records; who is signed in changes once the next one is complete. */
function dropRecords() {
  const { userId: _stays, ...none } = noAccount;
  appState.setState(none);
}

async function completeSignIn({ token, userId, profile }: AuthSession) {
  setToken(token);
  const still = sameSession();
  resetSessionRotation();
  try {
    await storeToken(token);
  } catch (error) {
    setToken(null);
    throw error;
  }
  if (appState.getState().userId !== userId) dropRecords();
  const lock = loadLock();
  const [messages, funnelDone] = await Promise.all([
    readMessages(),
    finishedBy(userId),
    claimDevice(userId),
    removeStored(SIGNED_OUT),
  ]);
  // Whoever has signed in or out meanwhile has the last word.
  if (!still()) return;
  appState.setState({
    ready: true,
    online: true,
    sessionExpired: false,
    funnelDone,
    userId,
    profile,
    messages,
    coachName: profile.coachName ?? null,
  });
  identify(userId, { onboarded: profile.onboardingComplete });
  await writeSessionCache(profile);
  await lock;
  void refreshAudit();
  void refreshChannel();
  void refreshAlarm();
  void registerPushToken();
  void ensureRecoveryLink(userId);
  void sendGoodbye();
}

async function registerPushToken() {
  const token = await getPushToken();
  if (token) await api.registerPushToken(token).catch(() => {});
}

export async function markAccountSaved() {
  await Promise.all([accountSaved.write('1'), removeStored(GUEST + appState.getState().userId)]);
}

/** Whether the user can get back into the account from another device. */
export const isAccountSaved = async () =>
  Boolean(appState.getState().channel?.phone) || (await accountSaved.read()) === '1';

const signInForGood = async (answer: Promise<AuthSession>) => {
  await completeSignIn(await answer);
  await markAccountSaved();
};

/** A guest's account is on this device alone, whoever was signed in here before. */
export async function continueAsGuest() {
  await completeSignIn(await guestSession());
  await accountSaved.remove();
}

let asking: Promise<void> | undefined;

/** Gives whoever is not signed in a guest's account. It never fails: without one the app goes on as without a connection. */
export async function ensureAccount() {
  if (appState.getState().userId) return;
  const goOnWithout = () => appState.setState({ online: false });
  goOnWithout();
  asking ??= continueAsGuest().finally(() => {
    asking = undefined;
  });
  await asking.catch(() => {
    // A start that had nobody to sign in may have ended meanwhile, and calls that online.
    goOnWithout();
    // Its answer tells that the account can be had now.
    void api.health().catch(() => {});
  });
}

export const signInWithGoogle = (idToken: string) => signInForGood(api.authGoogle(idToken));
export const signInWithApple = (answer: AppleSignInRequest) => signInForGood(api.authApple(answer));
export const phoneStart = (phone: string) => api.phoneStart(phone);
export const phoneVerify = (phone: string, code: string) => signInForGood(api.phoneVerify(phone, code));

export const startDeviceLink = () => api.startDeviceLink();

export async function approveDeviceLink(code: string): Promise<ActionResult> {
  try {
    await api.approveDeviceLink(code);
    return { ok: true };
  } catch (error) {
    return failed(error, "Couldn't link that device.");
  }
}

export async function signOut() {
  const { userId } = appState.getState();
  resetAnalytics();
  await dropBegunLockIn();
  await sayGoodbye();
  // From here on nothing of the account can come back: no answer under way, no renewed token.
  setToken(null);
  resetSessionRotation();
  // Also without a connection nobody is missing: the user has left.
  appState.setState({ ...noAccount, online: true });
  await Promise.all([
    writeStored(SIGNED_OUT, '1'),
    removeStored(RECOVERY_LINKED),
    removeAccountRecords(userId),
    // Who leaves before there was an account doesn't want one later.
    userId === null && unsentAnswers.remove(),
    deleteStoredToken(),
    // Without an account no Block could stop them.
    rearmAlarms().catch((error) => console.warn('[store] taking the alarms off failed:', error)),
  ]);
}

/** What is still being asked for is refused then, and isn't to be taken for the deed of another device. */
let deletedHere: string | null = null;

/** Erases the account, also from this device. When that fails the user stays signed in, and the screen hears of it. */
export async function deleteAccount() {
  const { userId } = appState.getState();
  deletedHere = userId;
  try {
    await api.deleteAccount();
  } catch (error) {
    console.warn('[store] deleteAccount failed:', error);
    // Asked again because the first answer was lost, the backend knows the account no more.
    if (deletedAccount(error) !== userId) {
      deletedHere = null;
      throw error;
    }
  }
  await leaveForGood(userId);
}

/** Signs out, and leaves nothing of the account on this device. */
async function leaveForGood(userId: string | null) {
  await signOut();
  if (userId) await eraseAccount(userId);
}

/** The account was deleted on another device: it leaves this one as if it had been deleted here. */
export async function followDeletion(userId: string) {
  if (userId === deletedHere) return;
  await leaveForGood(userId);
  appState.setState({ ready: true, sessionExpired: false, deletedElsewhere: true });
}

/** Reads the profile again; a refused session ends here. */
export async function refresh() {
  try {
    const { profile } = await api.me();
    takeRecords({ profile });
    await writeSessionCache(profile);
  } catch (error) {
    const deleted = deletedAccount(error);
    if (deleted) {
      await followDeletion(deleted);
    } else if (error instanceof ApiError && error.status === 401) {
      console.warn('[store] refresh: session expired, signing out');
      await signOut().catch((failure) => console.warn('[store] signing out failed:', failure));
    } else {
      console.warn('[store] refresh failed:', error);
    }
  }
}
