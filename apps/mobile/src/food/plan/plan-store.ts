import {
  addDaysIso,
  type DayDate,
  localDay,
  type Meal,
  type MealAmountChange,
  type MealPlan,
  type MealPlanResponse,
  type MealPrefs,
  type MealReviseResponse,
  type MealSlotDays,
  type MealStepsEdit,
  planWithAmount,
  weekHolds,
} from '@brovik/shared';

import { makeQueue } from '@/api/queue';
import { failureText, OwnRefusal } from '@/api/req';
import { copyFor, createFor, requireUser, sameSession, sameUser } from '@/store';
import { inThisSession } from '@/store/account-change';
import { readStored, writeStored } from '@/store/device-storage';
import { makeExchange } from '@/store/exchange';

import { makeTicks } from '../ticks';
import { useCook } from './cook-store';
import { planDespite } from './lost-answer';
import { cookedIn, renamedMeals } from './meals';
import { usePantry } from './pantry-store';
import { mealApi } from './plan-api';
import { type SetupDraft, setupDraft } from './setup-draft';
import { nextWeek, shownWeek, thisWeek } from './weeks';

const SECTION = 'brovik.food.section';
/** How far the backend's clock may be behind. */
const CLOCK_SLACK_MS = 120_000;

export type FoodSection = 'today' | 'prep';

interface PlanState {
  /** null before the setup, undefined until read. */
  prefs: MealPrefs | null | undefined;
  /** By first day; null for a week without a plan. */
  plans: Readonly<Record<DayDate, MealPlan | null | undefined>>;
  /** The week that is being built. */
  building: DayDate | null;
  /** What the running or last failed build is for. */
  buildWeek: DayDate | null;
  buildDays: number[] | undefined;
  buildMeals: MealSlotDays | undefined;
  buildError: string | null;
  /** By week, the meals that a revision changed and that the user hasn't opened yet. */
  changed: Readonly<Record<DayDate, string[] | undefined>>;
  section: FoodSection;
  /** The week picked on the home, which shows `shownWeek`. */
  week: DayDate | undefined;
  /** A week under way, which may have begun on another day than the settings' weeks do now. */
  running: DayDate | undefined;
  /** The week without a plan for which others were looked for. */
  lookedAround: DayDate | undefined;
}

interface PlanActions {
  setWeek: (week: DayDate) => void;
  loadSection: () => Promise<void>;
  setSection: (section: FoodSection) => void;
  loadPrefs: () => Promise<void>;
  savePrefs: (prefs: MealPrefs) => Promise<MealPrefs>;
  /** Changes some answers of the saved ones: others may have been changed on another device since they were read. */
  changePrefs: (change: (prefs: MealPrefs) => MealPrefs) => Promise<MealPrefs>;
  loadWeek: (week: DayDate) => Promise<void>;
  /** When this week has no plan: the home shows one that is under way from earlier settings, else next week's. */
  lookAround: () => Promise<void>;
  /** Never fails: without a plan `buildError` says why. */
  build: (week: DayDate, days?: number[], meals?: MealSlotDays) => Promise<MealPlan | undefined>;
  /** Waits for it no longer. What the backend has built by then is there with the next look at the week. */
  stopBuild: () => void;
  /** The build that failed once more, whatever week is on show now. */
  buildAgain: () => Promise<MealPlan | undefined>;
  revise: (week: DayDate, feedback: string) => Promise<MealReviseResponse>;
  /** The user has opened a changed meal. */
  seen: (week: DayDate, mealId: string) => void;
  replaceMeal: (week: DayDate, meal: Meal) => Promise<void>;
  editSteps: (week: DayDate, edit: MealStepsEdit) => Promise<void>;
  changeAmount: (week: DayDate, change: MealAmountChange) => Promise<void>;
  toggleChecked: (week: DayDate, key: string) => void;
}

/** This week's plan and what comes, for a kitchen or a shop without a connection. */
const copy = copyFor<Pick<PlanState, 'prefs' | 'plans' | 'running'>>('brovik.mealprep.week');

function keep() {
  const { prefs, plans, running } = useMealPlan.getState();
  // On which day the weeks begin is in the settings.
  if (!prefs) return;
  const first = thisWeek({ prefs, running });
  const current = Object.entries(plans).filter(([week]) => addDaysIso(week, 6) >= first);
  void copy.write({ prefs, plans: Object.fromEntries(current), running });
}

/** A rebuilt week has a list of its own. */
const listOf = ({ weekStart, createdAt }: MealPlan) => `${weekStart} ${createdAt}`;
const weekOfList = (list: string) => list.slice(0, list.indexOf(' '));

const ticks = makeTicks('brovik.mealprep.ticks', {
  async read(list) {
    const { plan } = await mealApi.week(weekOfList(list));
    return plan && listOf(plan) === list ? plan.checked : null;
  },
  save: (list, checked) => mealApi.checked(weekOfList(list), checked),
  onSaved(list, checked) {
    const plan = useMealPlan.getState().plans[weekOfList(list)];
    if (plan && listOf(plan) === list) show({ ...plan, checked });
    // What is bought for this week may be enough for the next.
    const { weeks, load } = usePantry.getState();
    for (const week of Object.keys(weeks)) if (week > weekOfList(list)) void load(week).catch(() => {});
  },
});

export const sendWeekTicks = ticks.load;

function show(plan: MealPlan) {
  useMealPlan.setState(({ plans }) => ({ plans: { ...plans, [plan.weekStart]: plan } }));
  keep();
}

/** Shows a plan with the ticks that its answer can't know yet. */
function take(plan: MealPlan, askedAt?: number): MealPlan {
  const ticked = { ...plan, checked: ticks.apply(listOf(plan), plan.checked, askedAt) };
  show(ticked);
  return ticked;
}

const exchange = makeExchange(({ plan, askedAt }: MealPlanResponse & { askedAt: number }, isNewest) => {
  if (isNewest) take(plan, askedAt);
});

/**
 * Changes a meal, or else the prep day, unless another device has changed what is cooked there since the plan was read:
 * a rebuilt week's meals can have the ids of the old ones. After a failure the week is read anew.
 */
async function changeMeal<A extends MealPlanResponse>(
  held: MealPlan,
  after: MealPlan,
  mealId: string | undefined,
  call: () => Promise<A>,
): Promise<A> {
  const { weekStart } = held;
  try {
    return await exchange.change(async () => {
      const { plan } = await mealApi.week(weekStart);
      // It may be changed already, by a call whose answer was lost.
      const known = [held, after].map((one) => cookedIn(one, mealId));
      if (!plan || !known.includes(cookedIn(plan, mealId)))
        throw new OwnRefusal('Your week was changed on another device.');
      const askedAt = ticks.now();
      return { ...(await call()), askedAt };
    });
  } catch (error) {
    void useMealPlan
      .getState()
      .loadWeek(weekStart)
      .catch(() => {});
    throw error;
  }
}

/** Shows the changed plan at once; when the backend refuses it, the one before is back. */
async function change<A extends MealPlanResponse>(
  before: MealPlan,
  after: MealPlan,
  mealId: string | undefined,
  call: () => Promise<A>,
) {
  const still = sameSession();
  take(after);
  try {
    return await changeMeal(before, after, mealId, call);
  } catch (error) {
    if (still()) take(before);
    throw error;
  }
}

/** However slow they are: settings read before the last change has arrived would take it back. */
const prefsInTurn = makeQueue();

/** Counts the builds: only the last one is waited for. */
let builds = 0;

function withSteps(plan: MealPlan, { mealId, steps }: MealStepsEdit): MealPlan {
  if (mealId === undefined) return plan.prep ? { ...plan, prep: { ...plan.prep, steps } } : plan;
  return { ...plan, meals: plan.meals.map((meal) => (meal.id === mealId ? { ...meal, steps } : meal)) };
}

/** The planner's settings, the weeks that have been read, and everything that changes them. */
export const useMealPlan = createFor<PlanState & PlanActions & SetupDraft>('account', (set, get) => ({
  ...setupDraft(set, () => get().prefs),
  prefs: undefined,
  plans: {},
  building: null,
  buildWeek: null,
  buildDays: undefined,
  buildMeals: undefined,
  buildError: null,
  changed: {},
  section: 'today',
  week: undefined,
  running: undefined,
  lookedAround: undefined,

  setWeek: (week) => set({ week }),

  async loadSection() {
    const section = await readStored(SECTION);
    if (section === 'today' || section === 'prep') set({ section });
  },
  setSection(section) {
    set({ section });
    void writeStored(SECTION, section);
  },

  async loadPrefs() {
    await requireUser();
    await copy.showUnless(
      () => get().prefs !== undefined,
      (kept) => set(({ plans }) => ({ ...kept, plans: { ...kept.plans, ...plans } })),
    );
    set({ prefs: (await mealApi.prefs()).prefs });
    keep();
  },
  async savePrefs(changed) {
    const { prefs } = await mealApi.savePrefs(changed);
    const { plans, ...known } = get();
    const week = thisWeek(known);
    set({ prefs, running: plans[week] ? week : undefined });
    keep();
    return prefs;
  },
  changePrefs: (change) =>
    prefsInTurn(
      inThisSession(async () => {
        const { prefs } = await mealApi.prefs();
        if (!prefs) throw new Error('There are no settings yet');
        return get().savePrefs(change(prefs));
      }),
    ),

  async loadWeek(week) {
    await requireUser();
    await ticks.load();
    const askedAt = ticks.now();
    const { plan } = await mealApi.week(week);
    if (plan?.weekStart !== week) return set(({ plans }) => ({ plans: { ...plans, [week]: null } }));
    const { buildWeek, plans } = get();
    // The build that got no answer has come to its end after all.
    if (buildWeek === week && plans[week]?.createdAt !== plan.createdAt) set({ buildError: null });
    take(plan, askedAt);
  },

  async lookAround() {
    const [shown, next, today] = [thisWeek(get()), nextWeek(get()), localDay()];
    const [{ plan: running }, { plan: ahead }] = await Promise.all([
      mealApi.holding(today),
      mealApi.holding(next),
    ]);
    const week = running?.weekStart ?? ahead?.weekStart;
    // Who went back to this week wants to see it.
    const isPicked = get().week === shown;
    if (week && !isPicked && shownWeek(get()) === shown) set({ week });
    if (running) set({ running: running.weekStart });
    for (const plan of [running, ahead]) if (plan) take(plan);
    set({ lookedAround: shown });
  },

  async build(week, days, meals) {
    const build = ++builds;
    // It takes long: the session may be renewed meanwhile.
    const isUser = sameUser();
    const still = () => isUser() && build === builds;
    const start = Date.now();
    const before = get().plans[week]?.createdAt;
    set({ building: week, buildWeek: week, buildDays: days, buildMeals: meals, buildError: null, week });
    try {
      const { plan } = await mealApi.generate(week, days, meals).catch(async (error) => ({
        plan: await planDespite(
          error,
          week,
          ({ createdAt }) => createdAt !== before && Date.parse(createdAt) > start - CLOCK_SLACK_MS,
          still,
        ),
      }));
      if (!isUser()) return undefined;
      set(({ changed, running }) => ({
        changed: { ...changed, [week]: [] },
        // It takes the place of one that was under way.
        running: weekHolds(week, localDay()) ? week : running,
      }));
      if (still()) set({ building: null });
      return take(plan);
    } catch (error) {
      if (still())
        set({
          building: null,
          buildError: failureText(error, "Couldn't build your week."),
        });
      return undefined;
    }
  },
  stopBuild() {
    builds += 1;
    set({ building: null });
  },
  async buildAgain() {
    const { buildWeek, buildDays, buildMeals, build } = get();
    return buildWeek ? build(buildWeek, buildDays, buildMeals) : undefined;
  },

  async revise(week, feedback) {
    const still = sameSession();
    const before = get().plans[week];
    const askedAt = ticks.now();
    const answer = await mealApi.revise(week, feedback).catch(async (error) => ({
      plan: await planDespite(
        error,
        week,
        ({ revisions = 0 }) => revisions > (before?.revisions ?? 0),
        still,
      ),
      summary: '',
    }));
    if (!still()) return answer;
    const news = renamedMeals(before?.meals ?? [], answer.plan.meals).map(({ id }) => id);
    const changed = [...new Set([...(get().changed[week] ?? []), ...news])];
    set((state) => ({ changed: { ...state.changed, [week]: changed } }));
    return { ...answer, plan: take(answer.plan, askedAt) };
  },
  seen: (week, mealId) =>
    set(({ changed }) => {
      const unseen = changed[week];
      if (!unseen?.includes(mealId)) return {};
      return { changed: { ...changed, [week]: unseen.filter((id) => id !== mealId) } };
    }),

  async replaceMeal(week, meal) {
    const plan = get().plans[week];
    if (!plan) return;
    const meals = plan.meals.map((old) => (old.id === meal.id ? meal : old));
    await changeMeal(plan, { ...plan, meals }, meal.id, () => mealApi.replace(week, meal));
  },
  async editSteps(week, edit) {
    const plan = get().plans[week];
    if (!plan) return;
    const steps = edit.steps
      .map(({ text, minutes }) => ({ text: text.trim(), ...(minutes !== undefined && { minutes }) }))
      .filter(({ text }) => text);
    const clean = { ...edit, steps };
    await change(plan, withSteps(plan, clean), edit.mealId, () => mealApi.editSteps(week, clean));
  },
  async changeAmount(week, amount) {
    const plan = get().plans[week];
    if (!plan) return;
    const { cook } = await change(
      plan,
      planWithAmount(plan, amount.mealId, amount.food, amount.to / amount.from),
      amount.mealId,
      () => mealApi.changeAmount(week, amount),
    );
    useCook.getState().put(cook);
  },
  toggleChecked(week, key) {
    const plan = get().plans[week];
    if (plan) show({ ...plan, checked: ticks.toggle(listOf(plan), plan.checked, key) });
  },
}));
