import { isRefused } from '../lock/lock-result';
import { find, make, put, whileBusy } from '../pages/dom';
import type { TimelapseListItem } from '../pages/tarnwick';
import { lastResult, onAccount } from './page-state';
import { isWaiting, tlLength, tlState, tlWhen } from './timelapse-view';

const REFRESH_MS = 60_000;

const list = find('timelapse-list');
const error = find('timelapse-error');
/** A Post or Discard is under way: the rows stay as they are under the user's hand. */
let busy = false;
let drawn = '';
let items: TimelapseListItem[] = [];
/** Whose they are. */
let owner: string | undefined;

async function act(button: HTMLButtonElement, work: () => Promise<object>, failure: string) {
  busy = true;
  error.hidden = true;
  const isDone = await whileBusy(button, async () => {
    const answer = await work().catch(() => ({ error: failure }));
    busy = false;
    if ('error' in answer) return false;
    // Until it is read, the row stands there.
    await loadTimelapses();
    return true;
  });
  if (isDone) return;
  put(error, { textContent: failure, hidden: false });
  error.scrollIntoView({ block: 'nearest' });
}

function buttons({ tl, posted, ...item }: TimelapseListItem) {
  const post = make('button', { type: 'button', className: 'primary' }, 'Post');
  post.onclick = () => act(post, () => tarnwick.postTimelapse(tl), "Couldn't post it. Try again.");
  const discard = make('button', { type: 'button' }, 'Discard');
  discard.onclick = () =>
    act(discard, () => tarnwick.discardTimelapse(tl, posted), "Couldn't discard it. Try again.");
  return isWaiting({ ...item, posted }) ? [post, discard] : [discard];
}

function row(item: TimelapseListItem) {
  const className = 'poster';
  const { posterUrl } = item;
  return make(
    'li',
    {},
    posterUrl ? make('img', { className, src: posterUrl, alt: '' }) : make('div', { className }),
    make(
      'div',
      {},
      make('b', {}, tlWhen(item.startedAt)),
      make('p', { className: 'small muted' }, tlLength(item)),
      make('p', { className: isWaiting(item) ? 'small waiting' : 'small muted' }, tlState(item)),
      make('div', { className: 'actions' }, ...buttons(item)),
    ),
  );
}

async function loadTimelapses() {
  if (busy) return;
  const { token, userId } = await tarnwick.getConfig();
  const answer = await tarnwick.timelapses().catch(() => ({}));
  if (busy) return;
  if ('items' in answer) items = answer.items;
  // While nobody answers they are still there.
  else if (!token || userId !== owner || isRefused(lastResult() ?? {})) items = [];
  owner = userId;
  const waiting = items.filter(isWaiting).length;
  put(find('timelapses'), { hidden: !items.length });
  put(find('timelapses-new'), { textContent: waiting ? `${waiting} not posted` : '' });
  // At midnight "Today" becomes a date.
  const text = JSON.stringify([items, new Date().toDateString()]);
  if (text === drawn) return;
  drawn = text;
  // What failed here may have been done on the phone.
  put(error, { hidden: true });
  list.replaceChildren(...items.map(row));
}

/** The user's recent timelapses, to post or to discard. */
export function startTimelapsesCard() {
  onAccount(() => void loadTimelapses());
  tarnwick.onTimelapsesChanged(() => void loadTimelapses());
  setInterval(loadTimelapses, REFRESH_MS);
}
