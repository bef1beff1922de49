import { drawChoices } from '../pages/choices';
import { find, put, whileBusy } from '../pages/dom';
import { isReady } from './lock-view';
import { lastResult, onRender, redraw, refresh } from './page-state';

const LENGTHS = [
  [0, 'Until you stop'],
  [30, '30m'],
  [60, '1h'],
  [90, '1h 30m'],
  [120, '2h'],
] as const;

const ENDINGS = [
  [false, 'Your Block'],
  [true, 'When you say'],
] as const;

function read(key: string) {
  try {
    return localStorage.getItem(key);
  } catch {
    return null;
  }
}

function keep(key: string, value: string) {
  try {
    localStorage.setItem(key, value);
  } catch {
    // It holds for as long as the window is open.
  }
}

let lockMinutes = Number(read('brovik.lockMinutes')) || 0;
let lockAnytime = read('brovik.lockAnytime') === '1';

const card = find('lock-in');
const start = find<HTMLButtonElement>('start');
const newTitle = find<HTMLInputElement>('new-title');
const error = find('start-error');

const hasBlock = () => !!lastResult()?.settings?.tagId;

/** Starting a lock-in from here: its title, how long it lasts and how it ends. */
export function startLockInCard() {
  const markLength = drawChoices<number>(find('lengths'), LENGTHS, (minutes) => {
    lockMinutes = minutes;
    keep('brovik.lockMinutes', String(minutes));
  });
  const markEnding = drawChoices<boolean>(find('endings'), ENDINGS, (anytime) => {
    lockAnytime = anytime;
    keep('brovik.lockAnytime', anytime ? '1' : '0');
    redraw();
    void tarnwick.setLockAnytime(anytime);
  });

  onRender(function renderLockOpts(result, linked) {
    const hidden = !isReady(result, linked) || !!result.state?.shouldLock || !!result.error;
    put(card, { hidden });
    // What failed before a lock or an outage is no news after it.
    if (hidden) put(error, { hidden });
    markLength(lockMinutes);
    markEnding(lockAnytime);
    put(find('ending'), { hidden: !hasBlock() });
    const ends = hasBlock() && !lockAnytime ? 'End it with your Block' : 'End it when you say';
    put(find('lock-in-end'), { textContent: ends });
  });

  card.onsubmit = async (event) => {
    event.preventDefault();
    put(error, { hidden: true });
    const outcome = await whileBusy(start, () =>
      tarnwick.startLockIn(lockMinutes, hasBlock() && lockAnytime, newTitle.value),
    );
    if (!outcome.ok) return put(error, { textContent: outcome.error, hidden: false });
    newTitle.value = '';
    await refresh();
    // The clock that runs now is up there, and what the keyboard needs next.
    scrollTo({ top: 0 });
    // Until the next frame the focus stays in the card that has just gone.
    const { activeElement } = document;
    if (activeElement === document.body || card.contains(activeElement)) find('lock-title').focus();
  };
}
