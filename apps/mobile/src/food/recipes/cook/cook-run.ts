import { type DayDate, MINUTE_MS, type PrepSchedule, type ScheduledPrepStep } from '@brovik/shared';

import { endCard } from '@/native/live-cards';
import { createFor } from '@/store';

import { fuelApi } from '../../fuel/fuel-api';
import { cancelNotification, notifyIn } from '../../fuel/timer-alerts';
import type { PlannedRecipe } from '../recipe-week';

/** A step that still cooks on its own while the cook is busy with later ones. Times are epoch milliseconds. */
export interface RunningTimer extends Pick<ScheduledPrepStep, 'id' | 'equipment'> {
  label: string;
  endsAt: number;
  /** The notification that announces its end. */
  notif?: string;
  /** Its end has been signalled. */
  rang?: boolean;
}

/** A week's recipes, and how to cook them all at once. */
export interface Cooking {
  weekStart: DayDate;
  planned: readonly PlannedRecipe[];
  schedule: PrepSchedule;
}

/** The cooking under way. It goes on while its screen is closed. */
export interface CookRun {
  cooking: Cooking;
  /** The steps that it goes through. */
  key: string;
  index: number;
  stepStartedAt: number;
  startedAt: number;
  running: readonly RunningTimer[];
  /** The recipes whose servings are saved already. */
  stored: readonly string[];
}

export const useCookRun = createFor<{ run: CookRun | null }>('account', () => ({ run: null }));

const current = () => useCookRun.getState().run;
const change = (next: (run: CookRun) => Partial<CookRun>) =>
  useCookRun.setState(({ run }) => ({ run: run && { ...run, ...next(run) } }));

export const stepMs = ({ activeMin, passiveMin }: Pick<ScheduledPrepStep, 'activeMin' | 'passiveMin'>) =>
  (activeMin + passiveMin) * MINUTE_MS;

/** The timers that haven't ended, the longest one first. */
export const stillRunning = (running: readonly RunningTimer[], now: number): RunningTimer[] =>
  running.filter(({ endsAt }) => endsAt > now).sort((a, b) => b.endsAt - a.endsAt);

/** Goes on with these steps, or begins with them. */
export function beginRun(cooking: Cooking) {
  const key = cooking.schedule.steps.map(({ id }) => id).join('|');
  if (current()?.key === key) return change(() => ({ cooking }));
  const now = Date.now();
  useCookRun.setState({
    run: { cooking, key, index: 0, stepStartedAt: now, startedAt: now, running: [], stored: [] },
  });
}

/** What is cooked: this week's recipes, or those of a run that Sunday's midnight found at the stove. */
export const cookingNow = (week: Cooking, run: CookRun | null): Cooking =>
  run && run.cooking.weekStart !== week.weekStart && week.schedule.steps.length === 0 ? run.cooking : week;

export const skipStep = () => change(({ index }) => ({ index: index + 1, stepStartedAt: Date.now() }));

/** Moves on from a step. What of it cooks on its own goes on as a timer. */
export function finishStep(step: ScheduledPrepStep) {
  const run = current();
  if (!run) return;
  const now = Date.now();
  const endsAt = run.stepStartedAt + stepMs(step);
  if (step.passiveMin > 0 && endsAt > now) {
    const { id, text, equipment, recipeName } = step;
    change(({ running }) => ({ running: [...running, { id, label: text, equipment, endsAt }] }));
    void notifyIn((endsAt - now) / 1000, `${text}: done`, `${recipeName} · time for the next step.`).then(
      (notif) => notif && changeTimers((timer) => (timer.id === id ? { ...timer, notif } : timer)),
    );
  }
  skipStep();
}

const changeTimers = (next: (timer: RunningTimer) => RunningTimer) =>
  change(({ running }) => ({ running: running.map(next) }));

/** The timers that have ended since it was last asked. */
export function takeEnded(now: number): RunningTimer[] {
  const isDue = ({ rang, endsAt }: RunningTimer) => !rang && endsAt <= now;
  const ended = current()?.running.filter(isDue) ?? [];
  if (ended.length > 0) changeTimers((timer) => (isDue(timer) ? { ...timer, rang: true } : timer));
  return ended;
}

export const endRun = () => useCookRun.setState({ run: null });

// However it ends, also with the account's session: its timers and its card end with it.
useCookRun.subscribe(({ run }, { run: before }) => {
  if (run || !before) return;
  for (const { notif } of before.running) void cancelNotification(notif);
  void endCard('cook');
});

/** Puts what was cooked into the fridge. After a failure, only what is missing is saved again. */
export async function storeCooked(planned: readonly PlannedRecipe[]) {
  const missing = planned.filter(({ recipe }) => !current()?.stored.includes(recipe.id));
  const answers = await Promise.allSettled(
    missing.map(async ({ recipe, servings }) => {
      await fuelApi.cooked(recipe.id, servings);
      change(({ stored }) => ({ stored: [...stored, recipe.id] }));
    }),
  );
  const failed = answers.find((answer) => answer.status === 'rejected');
  if (failed) throw failed.reason;
}
