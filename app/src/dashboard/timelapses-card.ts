import type { TimelapseListItem } from '../bridge/tarnwick';
import { find, make, put } from '../pages/dom';

const REFRESH_MS = 60_000;

/** When it was made: "Today, 9:41 AM", "Nov 8, 9:41 AM". */
export function tlWhen(startedAt: string): string {
  const start = new Date(startedAt);
  const isToday = start.toDateString() === new Date().toDateString();
  const day = isToday ? 'Today' : start.toLocaleDateString(undefined, { month: 'short', day: 'numeric' });
  return `${day}, ${start.toLocaleTimeString(undefined, { hour: 'numeric', minute: '2-digit' })}`;
}

const row = ({ startedAt }: TimelapseListItem) => make('li', {}, tlWhen(startedAt));

async function loadTimelapses() {
  const answer = await tarnwick.timelapses();
  const items = 'items' in answer ? answer.items : [];
  const waiting = items.filter(({ state, posted }) => state === 'ready' && !posted).length;
  put(find('timelapses'), { hidden: !items.length });
  put(find('timelapses-new'), { textContent: waiting ? `${waiting} not posted` : '' });
  find('timelapse-list').replaceChildren(...items.map(row));
}

/** The user's recent timelapses. */
export function startTimelapses() {
  void loadTimelapses();
  tarnwick.onTimelapsesChanged(() => void loadTimelapses());
  setInterval(loadTimelapses, REFRESH_MS);
}
