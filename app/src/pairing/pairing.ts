import {
  type AuthSession,
  type DeviceLinkPollResponse,
  type DeviceLinkStartResponse,
  LINK_CODE_MIN,
  plainLinkCode,
} from '@brovik/shared';
import type { Companion } from '../companion';
import { accountHeaders, computerHello } from '../computer';
import type { Actions, Linked } from '../pages/tarnwick';
import { refusalText } from '../requests';

const TIMEOUT_MS = 10_000;
/** Sooner than anybody can link the computer anew once the backend is back. */
const TELL_AGAIN_MS = 5000;
/** The page first shows that the computer is linked. */
const OFFER_AFTER_MS = 600;
/** Another account that isn't locked would lift this computer's block. */
const LOCKED = 'End this lock first, then link again.';

/** The road onto the account and off it. The computer has no sign-in of its own: the phone approves its code. */
export function setupPairing(app: Companion) {
  const { store, requests } = app;

  /** The account's phone would go on saying that this computer locks with it. */
  async function tellLeft() {
    const cfg = store.load();
    for (const token of cfg.leftTokens ?? []) {
      const answer = await fetch(`${cfg.apiUrl}/computers/unlink`, {
        method: 'POST',
        headers: accountHeaders({ ...cfg, token }),
        signal: AbortSignal.timeout(TIMEOUT_MS),
      }).catch(() => null);
      // A session that is refused has ended.
      if (!answer?.ok && answer?.status !== 401) continue;
      const now = store.load();
      store.save({ ...now, leftTokens: now.leftTokens?.filter((left) => left !== token) });
    }
  }
  setInterval(() => void tellLeft(), TELL_AGAIN_MS);

  function leaveAccount() {
    const cfg = store.load();
    store.save({ ...cfg, token: '', leftTokens: [...(cfg.leftTokens ?? []), cfg.token] });
    void tellLeft();
  }

  function signIn({ token, userId }: AuthSession) {
    const before = store.load().userId;
    const isOther = !!before && before !== userId;
    if (isOther) leaveAccount();
    store.save({ ...store.load(), token, userId });
    void (isOther ? app.windows.signOutFullApp() : app.windows.reloadFullApp());
    app.enforcement.configChanged();
    app.tracker.sync();
    // "Not linked yet" would stand until the first answer, and the dashboard opens with it.
    if (app.lock.last.error) app.lock.update({});
    app.tray.render();
    void app.tray.refreshTask();
    void app.mealWeeks.refresh();
    setTimeout(() => void app.enforcement.offerDaemonSetup(), OFFER_AFTER_MS);
  }

  async function startDeviceLink() {
    if (await app.enforcement.isLocked()) return { ok: false as const, error: LOCKED, locked: true as const };
    const answer = await requests.apiPost<DeviceLinkStartResponse>(
      '/auth/link/device/start',
      computerHello(store.load()),
    );
    if (!answer.ok) return answer;
    const { code, expiresInSeconds } = answer.data;
    return { ok: true as const, code, expiresInSeconds };
  }

  async function pollDeviceLink(code: string) {
    if (await app.enforcement.isLocked()) return { status: 'error', error: LOCKED };
    const answer = await requests.apiPost<DeviceLinkPollResponse>('/auth/link/device/poll', { code });
    if (!answer.ok) return { status: 'error', error: answer.error };
    const { status, session } = answer.data;
    if (status !== 'linked' || !session) return { status };
    signIn(session);
    app.windows.openDashboard();
    return { status, userId: session.userId };
  }

  /** The older way: the phone shows a code, and the user types it here. */
  async function linkDesktop(typed: string): Promise<Linked> {
    const code = plainLinkCode(String(typed));
    if (code.length < LINK_CODE_MIN) return { ok: false, error: 'Enter the code from your phone.' };
    if (await app.enforcement.isLocked()) return { ok: false, error: LOCKED };
    const cfg = store.load();
    try {
      const answer = await fetch(`${cfg.apiUrl}/auth/link/complete`, {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify({ code, ...computerHello(cfg) }),
        signal: AbortSignal.timeout(TIMEOUT_MS),
      });
      if (!answer.ok) {
        return { ok: false, error: (await refusalText(answer)) || `Link failed (${answer.status})` };
      }
      const session = (await answer.json()) as AuthSession;
      signIn(session);
      return { ok: true, userId: session.userId };
    } catch (error) {
      const late = (error as Error).name === 'TimeoutError';
      return { ok: false, error: late ? 'Timed out. Check your connection.' : "Couldn't reach Brovik." };
    }
  }

  /** `forGood`: the account is no more, so nothing waits here for its return. */
  function signOut(forGood = false) {
    store.save({ ...store.load(), token: '', userId: '' });
    app.enforcement.askAgain();
    app.enforcement.configChanged();
    app.tracker.sync();
    app.lock.update({ state: null, error: 'Not linked yet.' });
    void app.tray.refreshTask();
    void app.mealWeeks.refresh();
    void app.windows.signOutFullApp(forGood);
  }

  async function unlinkComputer() {
    if (await app.enforcement.isLocked())
      return { ok: false as const, error: 'End this lock first, then unlink.' };
    leaveAccount();
    signOut();
    return { ok: true as const };
  }

  requests.onAccountDeleted = (userId) => {
    signOut(true);
    void app.recorder.forget(userId);
    const body = 'Your account was deleted. Its data on this computer is gone, too.';
    app.shell.notify({ title: 'Brovik', body });
  };

  return {
    startDeviceLink,
    pollDeviceLink,
    linkDesktop,
    unlinkComputer,
  } satisfies Partial<Actions>;
}
