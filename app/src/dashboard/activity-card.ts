import { drawChoices } from '../pages/choices';
import { find, make, put, whileBusy } from '../pages/dom';
import { type Figures, fmtHrs, ringDegrees, shares } from './activity-view';
import { onAccount } from './page-state';
import { loadSounds, stopSounds } from './sound-card';

const REFRESH_MS = 60_000;
const MOST_APPS = 6;
const KINDS = ['productive', 'distracting', 'neutral'];

const RANGES = [
  ['today', 'Today'],
  ['week', 'This week'],
] as const;

const card = find('activity');
type Range = 'today' | 'week';
let range: Range = 'today';
/** Whose figures are drawn. */
let shown: Range = 'today';
let mark = (_: Range) => {};
/** The account whose figures and sounds these are. */
let owner: string | undefined;
/** The day on which figures of this account came. Until one has, nobody knows that there are none. */
let drawnOn = '';
const today = () => new Date().toDateString();

function renderMetrics({ score = 0, productiveSeconds, distractingSeconds, focusSeconds }: Figures) {
  put(find('score-number'), { textContent: String(score) });
  put(find('score'), { ariaLabel: `Focus score ${score}` });
  find('score-ring').style.strokeDasharray = `${ringDegrees(score)} 360`;
  put(find('productive'), { textContent: fmtHrs(productiveSeconds) });
  put(find('distracting'), { textContent: fmtHrs(distractingSeconds) });
  put(find('deep-focus'), { textContent: fmtHrs(focusSeconds) });
}

function renderSeg(figures: Figures) {
  const parts = find('split').children as HTMLCollectionOf<HTMLElement>;
  shares(figures).forEach((share, index) => {
    const part = parts[index];
    if (part) part.style.width = `${share}%`;
  });
}

function renderApps({ topApps = [] }: Figures) {
  const rows = topApps.slice(0, MOST_APPS).map(({ name, seconds, kind }) => {
    const dot = make('i', { className: KINDS.includes(kind) ? kind : 'neutral', title: kind });
    return make('li', {}, dot, make('span', {}, name), make('b', {}, fmtHrs(seconds)));
  });
  const empty = make('li', { className: 'muted' }, 'Nothing tracked yet.');
  find('top-apps').replaceChildren(...(rows.length ? rows : [empty]));
}

function renderFigures(figures: Figures, insights: string[] = []) {
  renderMetrics(figures);
  renderSeg(figures);
  renderApps(figures);
  find('insights').replaceChildren(...insights.map((text) => make('li', {}, text)));
  put(find('insights'), { hidden: !insights.length });
  put(find('exports'), { hidden: range !== 'week' });
  drawnOn = today();
  shown = range;
  put(card, { ariaBusy: 'false', hidden: false });
}

/** The other figures can't be read: those that are drawn keep their name, and go with their day. */
function stay() {
  range = shown;
  mark(range);
  if (drawnOn !== today()) drawnOn = '';
  put(card, { ariaBusy: 'false', hidden: !drawnOn });
}

async function showToday() {
  const { day, score, topApps, error } = await tarnwick.activityToday();
  if (range !== 'today') return;
  if (error || !day) stay();
  else renderFigures({ ...day, score, topApps });
}

async function showWeek() {
  const { error, insights, totalSeconds = 0, ...report } = await tarnwick.activityReport();
  if (range !== 'week') return;
  if (error) return stay();
  const { productiveSeconds = 0, distractingSeconds = 0 } = report;
  const neutralSeconds = Math.max(0, totalSeconds - productiveSeconds - distractingSeconds);
  renderFigures({ ...report, neutralSeconds }, insights);
}

async function loadProd() {
  const { token, userId } = await tarnwick.getConfig();
  if (!token || userId !== owner) {
    drawnOn = '';
    stopSounds();
  }
  owner = userId;
  put(card, { hidden: !drawnOn });
  if (!token) return;
  void loadSounds();
  await (range === 'today' ? showToday() : showWeek());
}

/** Where the day or the week at this computer went. */
export function startActivityCard() {
  mark = drawChoices(find('range'), RANGES, (picked) => {
    range = picked;
    put(card, { ariaBusy: 'true' });
    void loadProd();
  });
  mark(range);
  onAccount(() => void loadProd());
  setInterval(() => void loadProd(), REFRESH_MS);
  for (const button of card.querySelectorAll<HTMLButtonElement>('[data-format]')) {
    button.onclick = () => void whileBusy(button, () => tarnwick.exportReport(String(button.dataset.format)));
  }
}
