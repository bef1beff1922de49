import { endsAnytime, phoneHint, timeOf } from '../lock/lock-result';
import { find, put, whileBusy } from '../pages/dom';
import { briefError } from './brief-error';
import { heroView, lockClock, lockInRuns } from './lock-view';
import { lastResult, onRender, refresh } from './page-state';

const hero = find('hero');
const title = find('title');
const clock = find('clock');
const pause = find<HTMLButtonElement>('pause');
const end = find<HTMLButtonElement>('end');
/** As long as a slow double click takes. Nobody means to resume so soon. */
const DOUBLE_PRESS_MS = 500;
/** In place of the reason. */
export const failure = briefError(4000);

function tickTimer() {
  const result = lastResult();
  const time = result && lockClock(result);
  if (!time || clock.hidden) return;
  put(clock, { textContent: time.elapsed });
  if (time.paused !== null) put(title, { textContent: `Paused · ${time.paused}` });
}

/** Ticks with the seconds of the lock-in, so that none is skipped or shown late. */
function keepTicking() {
  tickTimer();
  const since = Date.parse(lastResult()?.state?.lockedSince ?? '') || 0;
  setTimeout(keepTicking, 1000 - ((timeOf(lastResult()) - since) % 1000));
}

async function command(button: HTMLButtonElement, work: () => Promise<{ ok: boolean; error?: string }>) {
  const { ok, error } = await whileBusy(button, work);
  if (ok) return true;
  failure.tell(error ?? '');
  return false;
}

/** The keyboard goes on at the title when a button is gone with the lock-in that it ended. */
export function goOnFrom(button: HTMLElement) {
  if ([document.body, button].includes(document.activeElement as HTMLElement)) title.focus();
}

export function startHero() {
  onRender((result, linked) => {
    const view = heroView(result, linked);
    const runs = lockInRuns(result) && !view.dim;
    const paused = runs && !!result.settings?.manualLockPausedAt;
    const anytime = runs && endsAnytime(result);
    const look = [view.look, view.dim && 'dim', paused && 'paused'].filter(Boolean).join(' ');
    put(hero, { className: look });
    put(clock, { hidden: !runs || !result.state?.lockedSince });
    if (!paused || clock.hidden) put(title, { textContent: view.title });
    put(find('reason'), { textContent: failure.text || view.reason, className: failure.text ? 'error' : '' });
    put(pause, { hidden: !runs, textContent: paused ? 'Resume' : 'Pause' });
    put(end, { hidden: !anytime });
    put(find('phone-hint'), { hidden: !runs || anytime });
    put(find('phone-hint-text'), { textContent: phoneHint(result) });
    put(find('link'), { hidden: view.action !== 'link' });
    put(find('relink'), { hidden: view.action !== 'relink' });
    tickTimer();
  });

  pause.onclick = () => {
    const on = !lastResult()?.settings?.manualLockPausedAt;
    // The answer makes this button the opposite one, which the second half of a double press would take back.
    const pressed = new Promise((done) => setTimeout(done, DOUBLE_PRESS_MS));
    void command(pause, async () => {
      const answer = await tarnwick.pauseLockIn(on);
      await pressed;
      return answer;
    });
  };
  end.onclick = async () => {
    if (!(await command(end, tarnwick.endLockIn))) return;
    await refresh();
    goOnFrom(end);
  };
  for (const id of ['open-settings', 'link', 'relink']) find(id).onclick = () => void tarnwick.openSettings();
  keepTicking();
}
