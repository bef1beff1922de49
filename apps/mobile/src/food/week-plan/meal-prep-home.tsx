/*
 * Decides what the Food page shows and wires the planned week to its other screens. Preferences
 * come first: while unread they give placeholders or an error, when there are none the intro, and
 * during a build the building page. Otherwise the shown week is loaded with its shopping list and
 * drawn as a summary, a strip of days and the meals, or as an offer to plan it. The plan store
 * holds the shown week, the plans and the running build, so the parts here react to it instead of
 * passing those around.
 */
import {
  type DayDate,
  localDay,
  type Meal,
  type MealPlan,
  type MealPrefs,
  mealPrefsOn,
  mealPrefsWith,
  type ShopList,
} from '@brovik/shared';
import { router } from 'expo-router';
import { type ReactNode, useState } from 'react';

import { Btn, Card, LinkBtn, LoadError, Page, Said, Skeleton, T, useToday } from '@/ui';

import { useShownTogether } from '../fuel/use-shown-together';
import {
  changeHref,
  groceryHref,
  mealHref,
  pantryHref,
  planSettingsHref,
  prepStepsHref,
  setupHref,
} from '../plan/hrefs';
import { dinnersOnly, isBatch, isPrep, mealsWord, prepDayOf } from '../plan/meals';
import { useMealPhotos } from '../plan/photos';
import { useMealPlan } from '../plan/plan-store';
import { useThawReminders } from '../plan/thaw-reminders';
import { usePrefs } from '../plan/use-prefs';
import { useThisWeek } from '../plan/use-this-week';
import { useLookAround, useWeekPlan, useWeekShop } from '../plan/use-week-plan';
import { mealDate, ofPlan, shownWeek } from '../plan/weeks';
import { buildWeek, redoWeek } from './build-week';
import { Building } from './building';
import { DayPlanCard } from './day-plan-card';
import { Failure } from './failure';
import { FridgeFreezerCard } from './fridge-freezer-card';
import { CookedThatDay, DayMealList, DinnerList, PrepBatches } from './meal-lists';
import { MealPrepIntro } from './meal-prep-intro';
import { PlanWeekCard } from './plan-week-card';
import { shownDay } from './shown-day';
import { useLasting } from './use-lasting';
import { WeekStrip } from './week-strip';
import { WeekSummary } from './week-summary';

/**
 * One list for all renders. A fresh `[]` each time would look like changed meals to
 * `useMealPhotos` and whatever else compares by identity.
 */
const NO_MEALS: Meal[] = [];

/** The planned week. `top` stands first on its page, in every state. */
export const MealPrepHome = ({ top }: { top?: ReactNode }) => (
  <>
    <WeekSaid />
    <MealPrep top={top} />
  </>
);

/** A screen reader hears that a week is built: each state has a page of its own, and this must stay. */
function WeekSaid() {
  const today = useToday();
  // Empty while any week is being built. So the text changes even when the new plan has as many
  // meals as the old one, and the change is what gets read out.
  const plan = useMealPlan((known) => (known.building ? null : known.plans[shownWeek(known, today)]));
  return <Said text={plan && mealsWord(plan)} />;
}

function MealPrep({ top }: { top?: ReactNode }) {
  const { prefs, building, buildDays, buildMeals, stopBuild } = useMealPlan();
  // What is shown and what is running are kept apart: the hook has its own way to hide the page,
  // so `stop` must end the build and hide it too.
  const [isBuildingShown, hideBuilding] = useLasting(building !== null);
  const [failed, load] = usePrefs();
  // `undefined` is not read yet and `null` is read but never answered. Only the first may show an
  // error, and only the second leads to the intro.
  if (prefs === undefined) {
    return (
      <Page title="Food">
        {top}
        {failed ? <LoadError what="Meal prep" onRetry={load} /> : <Placeholders heights={[124, 116, 116]} />}
      </Page>
    );
  }
  if (prefs === null) return <MealPrepIntro top={top} />;
  if (isBuildingShown) {
    // The building page shows what was asked for, not the saved preferences: narrowed to
    // `buildDays` if set, though `buildMeals` goes first when both are there.
    const asked = buildDays ? mealPrefsOn(prefs, buildDays) : prefs;
    const stop = () => {
      stopBuild();
      hideBuilding();
    };
    return (
      <Page title="Food">
        {top}
        <Building prefs={buildMeals ? mealPrefsWith(prefs, buildMeals) : asked} onStop={stop} />
      </Page>
    );
  }
  return <Home top={top} prefs={prefs} />;
}

const Placeholders = ({ heights }: { heights: readonly number[] }) =>
  heights.map((height, index) => <Skeleton key={index} height={height} />);

function Home({ top, prefs }: { top?: ReactNode; prefs: MealPrefs }) {
  // Drawn anew at midnight: the days, and on some the week, are others then.
  const today = useToday();
  const week = useMealPlan((known) => shownWeek(known, today));
  const { plan, failed, retry } = useWeekPlan(week);
  const { shop } = useWeekShop(week, plan);
  const { isOpen, failed: isLookInVain, look } = useLookAround(week, plan);
  const isBuilding = useMealPlan(({ building }) => building === week);
  // A plan of `undefined` hasn't loaded, and `null` says that the week has none. That `null` isn't
  // final while `useLookAround` is open or this week is being built, and offering to plan the week
  // then would be too early.
  const isKnown = plan !== undefined && !(plan === null && (isOpen || isBuilding));
  // A planned week also waits for its shopping list. Without a plan there is no list to wait for,
  // so the second condition holds at once.
  const isShown = useShownTogether(isKnown, !plan || shop !== undefined);
  // The order of the cases matters: a failed load shows an error only when there is no plan at
  // all, so a plan already in the store stays on the page.
  return (
    <Page
      title="Food"
      icons={[{ icon: 'sliders', label: 'Meal prep settings', onPress: () => router.push(planSettingsHref) }]}
    >
      {top}
      <BuildError />
      {plan !== undefined && isKnown && isShown ? (
        <Week key={week} week={week} plan={plan} shop={shop} prefs={prefs} />
      ) : failed && plan === undefined ? (
        <NotLoaded week={week} onRetry={retry} />
      ) : isLookInVain ? (
        <LoadError what="this week" onRetry={look} />
      ) : (
        <Placeholders heights={[124, 56, 116]} />
      )}
    </Page>
  );
}

/** This week's plan is on the device when next week's can't be read: the way back to it stays. */
function NotLoaded({ week, onRetry }: { week: DayDate; onRetry: () => void }) {
  const current = useThisWeek();
  return (
    <>
      <LoadError what={ofPlan('this week', week)} onRetry={onRetry} />
      {week > current && (
        <LinkBtn label="Back to this week" onPress={() => useMealPlan.getState().setWeek(current)} />
      )}
    </>
  );
}

/**
 * Stands above the week instead of replacing it, so an older plan can still be used after a failed
 * build. `buildAgain` takes no arguments, as the store knows what was asked.
 */
function BuildError() {
  const { buildError, buildAgain } = useMealPlan();
  if (!buildError) return null;
  return (
    <Card style={{ gap: 12 }}>
      <Failure text={buildError} />
      <Btn kind="secondary" label="Try again" onPress={() => void buildAgain()} />
    </Card>
  );
}

interface WeekProps {
  week: DayDate;
  plan: MealPlan | null;
  shop: ShopList | undefined;
  prefs: MealPrefs;
}

function Week({ week, plan, shop, prefs }: WeekProps) {
  // Unset until a day is tapped. `Home` gives this component the week as its key, so changing
  // weeks drops the choice.
  const [picked, setPicked] = useState<number>();
  const meals = plan?.meals ?? NO_MEALS;
  // Can be `undefined`, and then `Planned` leaves out the card for the day.
  const day = shownDay(week, meals, picked);
  useMealPhotos(meals);
  return (
    <>
      <WeekSummary
        week={week}
        plan={plan}
        shop={shop}
        onGrocery={() => router.push(groceryHref(week))}
        onRedo={() => redoWeek(week, prefs, 'your answers')}
        onChange={() => router.push(changeHref(week))}
        onPantry={() => router.push(pantryHref)}
      />
      <WeekStrip
        week={week}
        meals={meals}
        picked={day}
        onWeek={useMealPlan.getState().setWeek}
        onPick={setPicked}
      />
      {plan ? (
        <Planned week={week} plan={plan} day={day} />
      ) : (
        <PlanWeekCard
          week={week}
          prefs={prefs}
          onPlan={(days) => void buildWeek(week, days)}
          onChange={(days) => {
            // The draft is made before the setup opens, so its first screen already finds the week
            // and the chosen days.
            useMealPlan.getState().startDraft({ week, days });
            router.push(setupHref('zip'));
          }}
        />
      )}
    </>
  );
}

function Planned({ week, plan, day }: { week: DayDate; plan: MealPlan; day: number | undefined }) {
  // Only a plain `false` counts as off. While the answer is still `undefined`, the reminders are
  // taken to be on.
  const remindersOn = useThawReminders(plan) !== false;
  const onMeal = ({ id }: Meal) => router.push(mealHref(week, id));
  const lists = { week, meals: plan.meals, onMeal };
  const hasBatches = plan.meals.some(isBatch);
  const isPrepToday = mealDate(week, prepDayOf(plan)) === localDay();
  // Made once and placed in one of two spots: above the day's card when the prep day is today,
  // otherwise below it in a prep week. Without batches this is `false` and draws nothing.
  const batches = hasBatches && (
    <PrepBatches plan={plan} onMeal={onMeal} onSteps={() => router.push(prepStepsHref(week))} />
  );
  return (
    <>
      {isPrepToday && batches}
      {day !== undefined && (
        <DayPlanCard
          week={week}
          plan={plan}
          day={day}
          onMeal={onMeal}
          onMore={() => router.push(planSettingsHref)}
        />
      )}
      {isPrep(plan) ? (
        <>
          {!isPrepToday && batches}
          <CookedThatDay {...lists} />
          {hasBatches && <FridgeFreezerCard week={week} plan={plan} remindersOn={remindersOn} />}
        </>
      ) : dinnersOnly(plan) ? (
        <DinnerList {...lists} />
      ) : (
        <DayMealList {...lists} />
      )}
      <T v="cap" muted center>
        Prices are estimates for your store.
      </T>
    </>
  );
}
