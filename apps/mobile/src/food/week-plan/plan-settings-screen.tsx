/*
 * Lists the saved meal preferences and leads from each to the setup step that changes it. On load
 * the screen either closes, because a week is being built or no preferences exist, or shows the
 * answers. Most rows start a draft in the plan store and then open the setup on it, while the
 * kid-friendly switch changes the preferences in place. Changed answers leave an existing plan
 * alone until the user has that week built again.
 */
import { type MealPrefs, mealStore } from '@brovik/shared';
import { router } from 'expo-router';
import { useCallback } from 'react';

import { useLoad } from '@/store/use-load';
import { Btn, Group, LoadError, Page, ROW_INSET, Row, Skeleton, T, useCloseTo, useWish } from '@/ui';

import { setupHref } from '../plan/hrefs';
import { useMealPlan } from '../plan/plan-store';
import type { SetupStep } from '../plan/setup-steps';
import { ofPlan, shownWeek } from '../plan/weeks';
import { redoWeek } from './build-week';
import { settingsTexts } from './settings-texts';

/**
 * The draft is started before the route is pushed, so the setup step finds it in the store when it
 * renders.
 */
function edit(step: SetupStep) {
  useMealPlan.getState().startDraft();
  router.push(setupHref(step, 1, true));
}

/**
 * Unlike edit, this ties the draft to the week on show and passes along the days of its plan, then
 * begins at the first question. Without a plan for that week, days is undefined.
 */
function startOver() {
  const known = useMealPlan.getState();
  const { plans, startDraft } = known;
  const week = shownWeek(known);
  startDraft({ week, days: plans[week]?.days });
  router.push(setupHref('zip'));
}

/** The planner's settings: each answer of the setup, to change alone. */
export function PlanSettingsScreen() {
  const prefs = useMealPlan((state) => state.prefs);
  const week = useMealPlan((state) => shownWeek(state));
  // Strictly null: an undefined entry doesn't count as unplanned, so the rebuild button stays on
  // show for it.
  const isUnplanned = useMealPlan(({ plans }) => plans[week] === null);
  const close = useCloseTo('/fuel');
  const [failed, load] = useLoad(
    useCallback(async () => {
      // Read through getState and not through the hook, so the callback depends on close alone and
      // a change in the store doesn't give useLoad a new function.
      const { building, loadPrefs } = useMealPlan.getState();
      // A setup opened from here has begun a week: the home shows how it goes.
      if (building) return close();
      // The store is read again after this, since a snapshot taken before the wait would still
      // hold the old prefs.
      await loadPrefs();
      // Who has never answered the questions is asked them there.
      if (useMealPlan.getState().prefs === null) close();
    }, [close]),
  );
  // Loaded answers come first: they stay visible even if a later load fails. The error and the
  // skeleton appear just while prefs is empty. The rebuild button reads the shown week from the
  // store at the moment of the press.
  return (
    <Page title="Meal prep settings">
      {prefs ? (
        <>
          <Answers prefs={prefs} />
          <T v="cap" muted center>
            Changes shape the next week you build.
            {!isUnplanned && ofPlan(' Build this week again to use them now.', week)}
          </T>
          {!isUnplanned && (
            <Btn
              kind="secondary"
              icon="repeat"
              label={ofPlan('Build this week again', week)}
              onPress={() => redoWeek(shownWeek(useMealPlan.getState()), prefs, 'these answers', close)}
            />
          )}
        </>
      ) : failed ? (
        <LoadError what="your settings" onRetry={load} />
      ) : (
        <Skeleton height={260} />
      )}
    </Page>
  );
}

/**
 * Split off so that prefs is known to be there and the wish hook runs only once the answers are
 * loaded.
 */
function Answers({ prefs }: { prefs: MealPrefs }) {
  const texts = settingsTexts(prefs);
  // As long as there is no wish, the default shows the saved value.
  const [kidFriendly = prefs.kidFriendly, wish] = useWish<boolean>();
  // changePrefs gets a function of the current prefs, so a change made meanwhile to another answer
  // isn't overwritten by the prefs of this render.
  const setKidFriendly = (value: boolean) =>
    void wish(value, () => useMealPlan.getState().changePrefs((now) => ({ ...now, kidFriendly: value })));
  // "Budget" and "Cooking for" open the same step because BudgetStep asks for both. A store id
  // that mealStore doesn't find leaves that row without a value.
  return (
    <>
      <Group>
        <Row
          icon="repeat"
          label="Start over"
          sub="Answer every question again, then build the week"
          onPress={startOver}
        />
      </Group>
      <Group inset={ROW_INSET}>
        <Row label="Zip code" value={texts.zip} onPress={() => edit('zip')} />
        <Row label="Store" value={mealStore(prefs.store)?.name} onPress={() => edit('store')} />
        <Row label="How you cook" value={texts.how} onPress={() => edit('how')} />
        <Row label="Meals" sub={texts.meals} onPress={() => edit('meals')} />
        <Row label="Budget" value={texts.budget} onPress={() => edit('budget')} />
        <Row label="Cooking for" value={texts.people} onPress={() => edit('budget')} />
      </Group>
      <Group inset={ROW_INSET}>
        <Row label="Goals" sub={texts.goals} onPress={() => edit('goals')} />
        <Row label="Kitchen" sub={texts.kitchen} onPress={() => edit('kitchen')} />
        <Row
          label={prefs.style === 'prep' ? 'Prep' : 'Time for a meal'}
          value={texts.time}
          onPress={() => edit('time')}
        />
        <Row label="Diet" sub={texts.diet} onPress={() => edit('diet')} />
        <Row label="Dislikes" sub={texts.dislikes} onPress={() => edit('dislikes')} />
        <Row label="Frozen produce" sub={texts.frozen} onPress={() => edit('frozen')} />
        <Row label="Kid-friendly meals" toggle={{ value: kidFriendly, onChange: setKidFriendly }} />
      </Group>
    </>
  );
}
