import type { Companion } from '../companion';
import type { Actions, Failure, GroceryWeeks } from '../pages/tarnwick';
import { groceryWeeks } from './meal-prep';

/** Keeps the saved meal weeks for the tray and the dashboard. */
export function setupMealWeeks(app: Companion) {
  let choices: GroceryWeeks = { weeks: [] };
  let opened: string | null = null;
  /** The week that is the default by itself. */
  let usual: string | undefined;
  /** Whose weeks they are. */
  let owner: string | undefined;

  /** The week last opened here stays the default while it is saved, until a new week begins. */
  const withOpened = (read: GroceryWeeks): GroceryWeeks =>
    opened && read.weeks.some(({ week }) => week === opened) ? { ...read, pick: opened } : read;

  async function refresh(): Promise<GroceryWeeks | Failure> {
    const { userId } = app.store.load();
    if (userId !== owner) {
      owner = userId;
      opened = null;
      choices = { weeks: [] };
    }
    const read = await groceryWeeks((path) => app.requests.apiAuthed('GET', path)).catch((error: Error) => ({
      error: error.message,
    }));
    if ('error' in read) return read;
    if (app.store.load().userId !== userId) return choices;
    if (read.pick !== usual) opened = null;
    usual = read.pick;
    choices = withOpened(read);
    app.tray.render();
    return choices;
  }

  app.mealWeeks = {
    get choices() {
      return choices;
    },
    refresh,
    pick(week) {
      opened = week;
      choices = withOpened(choices);
      app.tray.render();
    },
  };
  return { mealWeeks: refresh } satisfies Partial<Actions>;
}
