import type { ChatMessage, MeResult } from '@brovik/shared';

import { api } from '@/api/account';
import { identify } from '@/api/analytics';
import { ApiError, markTokenResolved, resetSessionRotation, sessionToken, setToken } from '@/api/req';
import { deleteStoredToken, storedToken, storeToken } from '@/api/session';
import { secureDelete, secureGet, secureSet } from '@/api/token-store';
import { desktopWindow } from '@/native/desktop-window';
import { keepPhotosOnlyOf } from '@/native/kept-photos';

import { sameSession } from './account-change';
import {
  COACH_NAME,
  claimDevice,
  readAvatar,
  readSessionCache,
  removeSessionCache,
  SIGNED_OUT,
  writeSessionCache,
} from './account-keys';
import { alarmsCopy } from './alarm-records';
import { refreshAlarm } from './alarms';
import { refreshAudit } from './audit';
import { readMessages } from './coach';
import { readStored, removeStored, writeStored } from './device-storage';
import { guestSession } from './guest';
import { loadLock, sendReinstall } from './lock';
import { letTimePass, lockCopy } from './lock-records';
import { finishedBy, finishedHere, reconcileOnboardingFlag, waitsForAccount } from './onboarding-flag';
import { settleLeftBlock } from './phone-block';
import { followDeletion } from './session';
import { deletedAccount, ensureRecoveryLink, recoverSession } from './session-recovery';
import { type AppState, appState, noAccount } from './state';
import { VOICE_ENABLED } from './voice';

/** The token that the companion handed over last; another one may be another account's. */
const DESKTOP_TOKEN = 'brovik.desktopToken';

const refused = (error: unknown) => error instanceof ApiError && error.status === 401;

/** Whoever isn't signed in any more leaves nothing for a start without a connection to show. */
const forgetAccount = () => Promise.all([removeSessionCache(), keepPhotosOnlyOf(null).catch(() => {})]);

/** What the device itself remembers, also for a start without a connection. */
async function readDevice() {
  const [voice, coachName, coachAvatarUri] = await Promise.all([
    readStored(VOICE_ENABLED),
    readStored(COACH_NAME),
    readAvatar(),
  ]);
  const coach = { coachName, coachAvatarUri };
  appState.setState({ voiceEnabled: voice !== '0', ...coach });
  return coach;
}

/**
 * The session of the companion, whose window this page may run in: it always wins over the one stored here, and
 * counts even when it can't be stored.
 */
async function adoptDesktopSession(): Promise<string | undefined> {
  const desktop = desktopWindow();
  if (!desktop) return undefined;
  try {
    const last = await secureGet(DESKTOP_TOKEN);
    if (desktop.token) await storeToken(desktop.token);
    if (desktop.token && desktop.token !== last) {
      // A fresh link: what is kept of the last account must not show when this start finds no connection.
      await Promise.all([
        secureSet(DESKTOP_TOKEN, desktop.token),
        removeSessionCache(),
        removeStored(SIGNED_OUT),
      ]);
    } else if (!desktop.token && last) {
      // The computer was unlinked: its account is signed out here too, and no recovery brings it back.
      await Promise.all([deleteStoredToken(), removeSessionCache(), writeStored(SIGNED_OUT, '1')]);
      await secureDelete(DESKTOP_TOKEN);
    }
  } catch (error) {
    console.warn('[store] desktop SSO token adoption failed:', error);
  }
  return desktop.token || undefined;
}

/**
 * The session that a start settles. A start can come late, for one without a connection: whoever has signed in or
 * out meanwhile has the last word.
 */
function makeClaim() {
  let still = sameSession();
  return {
    stands: () => still(),
    take(token: string) {
      setToken(token);
      still = sameSession();
    },
  };
}
type Claim = ReturnType<typeof makeClaim>;

type FirstReads = { me: Promise<MeResult>; messages: Promise<ChatMessage[]>; lock: Promise<void> };

/** The first screens' records, asked for side by side. */
const firstReads = (): FirstReads => ({ me: api.me(), messages: readMessages(), lock: loadLock() });

/** Reads the account; a refused session is renewed once. */
async function readAccount(token: string, claim: Claim) {
  claim.take(token);
  const reads = firstReads();
  try {
    return { ...reads, me: await reads.me };
  } catch (error) {
    const renewed = refused(error) && (await recoverSession(token));
    if (!renewed) throw error;
    claim.take(renewed);
    const again = firstReads();
    return { ...again, me: await again.me };
  }
}

/** The token of whoever used this device without one: a new guest's, or one for the last user. */
async function findToken(claim: Claim): Promise<string | undefined> {
  if (!(await waitsForAccount())) return (await finishedHere()) ? recoverSession() : undefined;
  const { token } = await guestSession();
  if (claim.stands()) await Promise.all([storeToken(token), removeStored(SIGNED_OUT)]);
  return token;
}

async function start(claim: Claim) {
  // A start that is made up for has its session already.
  const running = sessionToken();
  const [kept, handedOver] = await Promise.all([readDevice(), running ?? adoptDesktopSession()]);
  const token = handedOver ?? (await storedToken()) ?? (await findToken(claim));
  if (!claim.stands()) return;
  if (!token) {
    // The companion takes the session away while no page is open to clear up after it.
    await forgetAccount();
    markTokenResolved();
    appState.setState({ ready: true, online: true, funnelDone: await finishedHere() });
    return;
  }

  const reads = await readAccount(token, claim);
  const messages = await reads.messages;
  if (!claim.stands()) return;
  const { me, lock } = reads;
  const { profile } = me;
  const funnelDone = await finishedBy(profile.id);
  const coach = (await claimDevice(profile.id)) ? { coachAvatarUri: null, coachName: null } : kept;
  void ensureRecoveryLink(profile.id);
  appState.setState({
    ...coach,
    ready: true,
    online: true,
    userId: profile.id,
    profile,
    funnelDone,
    messages,
    coachName: profile.coachName ?? coach.coachName,
    channel: me.channel ?? null,
    smsNumber: me.smsNumber ?? null,
  });
  identify(profile.id, { onboarded: profile.onboardingComplete });
  await writeSessionCache(profile);
  void reconcileOnboardingFlag(funnelDone, profile.onboardingComplete);
  await lock;
  void sendReinstall();
  void refreshAudit();
  void refreshAlarm();
}

/** The account that the device remembers, for as long as the backend doesn't answer. */
async function keptAccount() {
  const cache = await readSessionCache();
  if (!cache) return null;
  const { userId } = cache;
  const [funnelDone, lock, alarms] = await Promise.all([
    finishedBy(userId),
    lockCopy.read(userId),
    alarmsCopy.read(userId),
  ]);
  // What the backend has answered since the app began is newer than the copies.
  const { alarmSettings, lockState } = appState.getState();
  return {
    ...cache,
    funnelDone,
    ...(alarms && !alarmSettings && { alarmSettings: alarms }),
    ...(lock && !lockState && { lockSettings: lock.settings, lockState: lock.state }),
  };
}

function showKept(kept: Partial<AppState>) {
  appState.setState({ ready: true, online: false, ...kept });
  // The lock may have ended since, and this phone doesn't know yet.
  letTimePass();
}

async function settleFailedStart(error: unknown) {
  markTokenResolved();
  const deleted = deletedAccount(error);
  if (deleted) return followDeletion(deleted);
  if (refused(error)) {
    console.warn('[store] bootstrap: session rejected (401), signing out');
    setToken(null);
    resetSessionRotation();
    await Promise.all([deleteStoredToken().catch(() => {}), forgetAccount()]);
    appState.setState({ ...noAccount, ready: true, online: false, sessionExpired: true });
    return;
  }
  console.warn('[store] bootstrap: transient failure, keeping session:', error);
  // Without a session nothing else is asked until it answers: then this start is made up for.
  if (!sessionToken()) void api.health().catch(() => {});
  showKept((await keptAccount()) ?? { funnelDone: await finishedHere() });
}

/** A silent backend keeps the user no longer than this from the account that the device remembers. */
const PATIENCE_MS = 3000;
/** Where it remembers none, a slow answer may still come before the user hears that there was no answer. */
const LAST_PATIENCE_MS = 5000;

async function showKeptAccount(claim: Claim) {
  const show = (kept: Partial<AppState>) => {
    if (claim.stands() && !appState.getState().ready) showKept(kept);
  };
  const kept = (await keptAccount()) ?? ((await waitsForAccount()) && { funnelDone: true });
  if (kept) show(kept);
  else if (sessionToken()) setTimeout(() => show({}), LAST_PATIENCE_MS);
}

async function settleStart(claim: Claim) {
  const timer = setTimeout(() => void showKeptAccount(claim), PATIENCE_MS);
  try {
    await start(claim);
  } catch (error) {
    if (claim.stands()) await settleFailedStart(error);
  } finally {
    clearTimeout(timer);
    void settleLeftBlock();
  }
}

let running: { claim: Claim; settled: Promise<void> } | undefined;

/**
 * Settles who is signed in when the app starts, and again for a start without a connection. It never fails: in the end
 * the store is ready. Whoever asks meanwhile waits for the start that is under way.
 */
export function bootstrap(): Promise<void> {
  if (running?.claim.stands()) return running.settled;
  const claim = makeClaim();
  const start = { claim, settled: settleStart(claim) };
  running = start;
  void start.settled.finally(() => {
    if (running === start) running = undefined;
  });
  return start.settled;
}
