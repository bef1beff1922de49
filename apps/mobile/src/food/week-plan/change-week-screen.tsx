/*
 * Lets a built week be changed in three ways on one sheet: a wish in words is sent as a revision,
 * edited days rebuild the week, and a single meal leads on to its swap page. useChange holds the
 * text, the edited days and the busy and error states; the parts below show them and call back
 * into it. Edited days take over the footer button from the wish. Both ways close the sheet, the
 * revision once it is answered, the rebuild just before it begins.
 */
import {
  type DayDate,
  MEAL_REVISIONS_PER_PLAN,
  type Meal,
  type MealPlan,
  type MealSlotDays,
  mealCount,
} from '@brovik/shared';
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';

import { failureText } from '@/api/req';
import { Btn, Chip, Chips, Field, Group, haptic, Row, SheetPage, showToast, T, useCloseTo } from '@/ui';

import { MealGroup, MealRow } from '../plan/cards/meal-row';
import { swapHref } from '../plan/hrefs';
import { inSlotOrder, isPrep } from '../plan/meals';
import { useMealPhotos } from '../plan/photos';
import { useMealPlan } from '../plan/plan-store';
import { PlanUnread } from '../plan/plan-unread';
import { useThisWeek } from '../plan/use-this-week';
import { useHeldPlan } from '../plan/use-week-plan';
import { ofPlan, weekParam } from '../plan/weeks';
import { buildWeek } from './build-week';
import { changedText, mealWhen, planSlots, prefsForLater, readyWishes, sameSlots } from './change-texts';
import { Failure } from './failure';
import { MealsGrid, toggleMeal } from './meals-grid';
import { SheetHead } from './sheet-head';

/**
 * One array for every render, so the photos hook isn't handed a new one each time while there is
 * no plan.
 */
const NO_MEALS: Meal[] = [];
const LEAST = 2;

/** Changes a built week: in words, by its days, or one meal alone. */
export function ChangeWeekScreen() {
  const params = useLocalSearchParams<{ week?: string }>();
  const current = useThisWeek();
  const week = weekParam(params.week) ?? current;
  const plan = useHeldPlan(week);
  // Never below zero, even if the plan counts more revisions than are allowed; without a plan none
  // are used.
  const left = Math.max(0, MEAL_REVISIONS_PER_PLAN - (plan?.revisions ?? 0));
  const close = useCloseTo('/fuel');
  const change = useChange(week, plan, close);
  const { text, error, busy, slots, isMoved } = change;
  useMealPhotos(plan?.meals ?? NO_MEALS);

  // Undefined is a plan not read yet. Null goes on to the full sheet, which then has neither days
  // nor meals to swap. The hooks above have to run before this return.
  if (plan === undefined) {
    return (
      <SheetPage>
        <SheetHead title={ofPlan('Change this week', week)} onClose={close} />
        <PlanUnread height={280} />
      </SheetPage>
    );
  }
  // Moved days offer a rebuild even with no changes left; a wish needs one left; otherwise there
  // is no button.
  const footer = isMoved ? (
    <Btn
      label={busy ? 'Rebuilding your week' : 'Rebuild with these days'}
      loading={busy}
      disabled={!slots || mealCount(slots) === 0}
      onPress={() => void change.rebuild()}
    />
  ) : left > 0 ? (
    <Btn
      label={busy ? 'Updating your plan' : 'Update my plan'}
      loading={busy}
      disabled={text.trim().length < LEAST}
      onPress={() => void change.revise()}
    />
  ) : undefined;
  return (
    <SheetPage footerBackdrop footer={footer}>
      <SheetHead
        title={ofPlan('Change this week', week)}
        trail={
          <T v="cap" muted num>
            {`${left} of ${MEAL_REVISIONS_PER_PLAN} left`}
          </T>
        }
        onClose={close}
      />
      {left > 0 ? (
        <Words change={change} plan={plan} />
      ) : (
        <T v="sub" muted>
          {ofPlan(
            `You've used this week's ${MEAL_REVISIONS_PER_PLAN} changes. Redo builds a new week.`,
            week,
          )}
        </T>
      )}
      {error && <Failure text={error} />}
      {slots && <Days week={week} change={change} slots={slots} />}
      {plan && plan.meals.length > 0 && (
        <SwapList title={left > 0 ? 'Or swap one meal' : 'Swap one meal'} week={week} meals={plan.meals} />
      )}
    </SheetPage>
  );
}

type Change = ReturnType<typeof useChange>;

/**
 * State and actions of the sheet. edited stays undefined until a day is tapped, so until then the
 * days shown follow the plan.
 */
function useChange(week: DayDate, plan: MealPlan | null | undefined, close: () => void) {
  const [text, setText] = useState('');
  const [error, setError] = useState<string>();
  const [busy, setBusy] = useState(false);
  const [edited, setEdited] = useState<MealSlotDays>();
  const [forLater, setForLater] = useState(true);

  const planned = plan ? planSlots(plan) : undefined;
  const slots = edited ?? planned;
  // Judged by content: days put back as they were count as not moved, and the footer returns to
  // the wish.
  const isMoved = Boolean(edited && planned && !sameSlots(edited, planned));

  const begin = () => {
    haptic.medium();
    setBusy(true);
    setError(undefined);
  };
  const fail = (message: string) => {
    haptic.warning();
    setBusy(false);
    setError(message);
  };

  async function revise() {
    // The keyboard's send key gets here past the disabled button, so the same limits are checked
    // again.
    if (busy || text.trim().length < LEAST) return;
    begin();
    const store = useMealPlan.getState();
    try {
      const answer = await store.revise(week, text.trim());
      haptic.success();
      close();
      // This closure still holds the plan from before the request, which the new meals are
      // compared with.
      showToast({ text: changedText(plan?.meals ?? [], answer.plan, answer.summary) });
    } catch (problem) {
      // Reads the week again without waiting; a failure of that is dropped, so the sheet tells
      // only of the change that failed.
      void store.loadWeek(week).catch(() => {});
      fail(failureText(problem, "Couldn't change your week."));
    }
  }

  async function rebuild() {
    if (busy || !plan || !slots) return;
    begin();
    const { prefs, changePrefs } = useMealPlan.getState();
    try {
      // Saved before the build, so a failure here leaves the week unbuilt and the sheet open. With
      // the toggle off, or no settings read, nothing is saved.
      if (forLater && prefs) await changePrefs((now) => prefsForLater(now, plan, slots));
    } catch (problem) {
      return fail(failureText(problem, "Couldn't save your days."));
    }
    close();
    // Not awaited, as the sheet is already closing; buildWeek gives the haptic at the end.
    void buildWeek(week, undefined, slots);
  }

  return {
    text,
    error,
    busy,
    slots,
    isMoved,
    forLater,
    setForLater,
    revise,
    rebuild,
    type: (next: string) => {
      setText(next);
      setError(undefined);
    },
    move: (next: MealSlotDays) => {
      setEdited(next);
      setError(undefined);
    },
  };
}

function Words({ change, plan }: { change: Change; plan: MealPlan | null | undefined }) {
  const style = useMealPlan(({ prefs }) => prefs?.style);
  // The plan's own kind decides; the settings only stand in while there is no plan.
  const isPrepped = plan ? isPrep(plan) : style === 'prep';
  return (
    <>
      <Field
        label="Tell Brovik"
        icon="comment"
        placeholder="No turkey this week"
        maxLength={240}
        editable={!change.busy}
        returnKeyType="send"
        value={change.text}
        onChangeText={change.type}
        onSubmitEditing={() => void change.revise()}
      />
      <Chips>
        {readyWishes(isPrepped, plan?.meals).map(({ label, text }) => (
          <Chip key={label} label={label} on={change.text === text} onPress={() => change.type(text)} />
        ))}
      </Chips>
    </>
  );
}

/**
 * Each tap makes new days from those shown and hands them to move. The choice for later weeks
 * appears only while the days differ from the plan.
 */
function Days({ week, change, slots }: { week: DayDate; change: Change; slots: MealSlotDays }) {
  return (
    <>
      <T v="cap" muted>
        Or change which days have which meals
      </T>
      <MealsGrid meals={slots} onToggle={(slot, day) => change.move(toggleMeal(slots, slot, day))} />
      {change.isMoved && (
        <>
          <Group>
            <Row
              label="Every week from now on"
              sub={
                change.forLater ? 'Later weeks plan these days too' : ofPlan('Only this week changes', week)
              }
              toggle={{ value: change.forLater, onChange: change.setForLater }}
            />
          </Group>
          <T v="cap" muted>
            {mealCount(slots) > 0
              ? ofPlan(
                  "Brovik plans the whole week again on these days, at your budget for them. It doesn't use one of this week's changes.",
                  week,
                )
              : 'Pick at least one meal.'}
          </T>
        </>
      )}
    </>
  );
}

/**
 * A tap replaces this sheet instead of stacking on it, so going back from the swap doesn't land
 * here.
 */
const SwapList = ({ title, week, meals }: { title: string; week: DayDate; meals: readonly Meal[] }) => (
  <>
    <T v="cap" muted>
      {title}
    </T>
    <MealGroup>
      {inSlotOrder(meals).map((meal, index) => (
        <MealRow
          key={meal.id}
          meal={meal}
          divider={index > 0}
          sub={mealWhen(meal, week)}
          trailText="Swap"
          trail={
            <T v="sub" accent style={{ fontWeight: '600' }}>
              Swap
            </T>
          }
          onPress={() => router.replace(swapHref(week, meal.id))}
        />
      ))}
    </MealGroup>
  </>
);
