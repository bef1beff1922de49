/*
 * Keeps a card with one saved week's dishes and shopping line in step with the account. Each
 * account event and each window focus reads the weeks again into module state, and the picker
 * redraws from that state without a new request. The chosen week outlives a reload unless the
 * default week moved or the chosen one is gone.
 */
import { find, make, put } from '../pages/dom';
import type { WeekChoice } from '../pages/tarnwick';
import { mealLine } from './meal-line';
import { onAccount } from './page-state';

const picker = find<HTMLSelectElement>('meal-week');
let weeks: WeekChoice[] = [];
let selected: string | undefined;
/** Whose weeks are shown. */
let owner: string | undefined;
/** The default week as last read: when it changes, a week was opened from the tray. */
let lastPick: string | undefined;

function showMealWeek() {
  const week = weeks.find((saved) => saved.week === selected);
  if (!week) return;
  const [bold, rest] = mealLine(week);
  put(find('meal-dishes'), { textContent: week.dishes, hidden: !week.dishes });
  find('meal-line').replaceChildren(make('b', {}, bold), rest);
}

async function loadMeal() {
  const { token, userId } = await tarnwick.getConfig();
  // Hidden before the request goes out, so that one account's week isn't on show while another's
  // is being read.
  if (!token || userId !== owner) put(find('meal'), { hidden: true });
  owner = userId;
  if (!token) return;
  const answer = await tarnwick.mealWeeks();
  // The account may have changed while this answer was on its way: then it belongs to nobody
  // shown. After an error the card keeps what it had.
  if ('error' in answer || userId !== owner) return;
  weeks = answer.weeks;
  put(find('meal'), { hidden: !weeks.length });
  if (!weeks.length) return;
  // With the default at Nov 8 and Nov 1 picked by hand, a reload keeps Nov 1; once the default
  // moves to Nov 15, that is selected.
  if (answer.pick !== lastPick || !weeks.some(({ week }) => week === selected)) selected = answer.pick;
  lastPick = answer.pick;
  picker.replaceChildren(...weeks.map(({ week, label }) => make('option', { value: week }, label)));
  picker.value = selected ?? '';
  put(picker, { hidden: weeks.length < 2 });
  showMealWeek();
}

/** The grocery list of a saved week, in a line. */
export function startMealCard() {
  onAccount(() => void loadMeal());
  window.addEventListener('focus', () => void loadMeal());
  picker.onchange = () => {
    selected = picker.value;
    showMealWeek();
  };
  find('open-groceries').onclick = () => void tarnwick.openGroceryList(selected);
}
