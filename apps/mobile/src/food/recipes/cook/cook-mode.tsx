/*
 * Walks the cook through a week's merged prep schedule one step at a time, then stores the
 * servings. The place in the schedule and the running timers live in the cook-run store; CookMode
 * reads them, begins or resumes the run in a layout effect and picks a screen from `run`, `step`
 * and `stored`. The buttons call finishStep and skipStep, which move the index and so bring up the
 * next screen; past the last index comes Cooked. While a step or an unsaved, finished run is
 * shown, useTimers ticks each second and takes the timers that have ended.
 */
import { clock, counted, dotted, MINUTE_MS, type PrepSchedule, type ScheduledPrepStep } from '@brovik/shared';
import { router } from 'expo-router';
import { useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useCookCard } from '@/live-cards/cook-card';
import {
  Btn,
  Empty,
  Group,
  haptic,
  IconTile,
  Page,
  type PageProps,
  Ring,
  Row,
  showToast,
  T,
  useCloseTo,
  useNow,
} from '@/ui';

import { useFuel } from '../../fuel/fuel-store';
import { EQUIPMENT_ICON } from '../../fuel/icons';
import { alertNotSaved } from '../../log/alert-not-saved';
import { prepsHref } from '../hrefs';
import { AllLacking } from '../lacking-rows';
import { lacking, totalServings } from '../recipe-texts';
import type { PlannedRecipe } from '../recipe-week';
import { RecipesLoading } from '../recipes-loading';
import { usePrepSchedule } from '../use-recipe-week';
import {
  beginRun,
  type Cooking,
  type CookRun,
  cookingNow,
  endRun,
  finishStep,
  type RunningTimer,
  skipStep,
  stepMs,
  stillRunning,
  storeCooked,
  takeEnded,
  useCookRun,
} from './cook-run';
import { besideText, cookedText, equipmentName, equipmentWord, howText, nextText } from './cook-texts';

/** Cooks all of this week's recipes at once, step by step. */
export function CookMode() {
  const week = useCooking();
  /** What is in the fridge by now. */
  const [stored, setStored] = useState<Cooking>();
  const held = useCookRun((cooking) => cooking.run);
  // Once the servings are stored the run counts as over at once, although the store holds it until
  // the effect below ends it.
  const run = stored ? null : held;
  // The stored snapshot wins, so the closing screen keeps its recipes when the run is gone or the
  // week's plan changes.
  const cooking = stored ?? cookingNow(week.cooking, run);
  const { planned, schedule } = cooking;
  const { steps } = schedule;
  // The first render has no run yet; beginning it in a layout effect brings up the first step
  // before anything is painted. For the same steps beginRun keeps the index and the timers and
  // just takes over the new `cooking`. Closing sets the run to null but leaves this week's
  // `cooking` as it was, so the effect doesn't begin it again.
  useLayoutEffect(() => {
    if (stored) endRun();
    else if (cooking.schedule.steps.length > 0) beginRun(cooking);
  }, [stored, cooking]);
  // Undefined once the index has passed the last step: with 5 steps, at index 5.
  const step = run && steps[run.index];
  useCookCard(steps, totalServings(planned), run, !step);

  if (steps.length === 0) return <NothingToCook {...week} planned={planned} />;
  if (run && step) return <StepView run={run} step={step} steps={steps} />;
  if (run || stored) {
    return <Cooked run={run} planned={planned} schedule={schedule} onStored={() => setStored(cooking)} />;
  }
  // There are steps but no run: before the effect has begun one, or after closing has ended it.
  return <CookPage title="Cook" />;
}

/** What this week has to cook. */
function useCooking() {
  const { plan, planned, schedule, loaded, failed, retry } = usePrepSchedule();
  const { weekStart } = plan;
  // CookMode's effect depends on this object's identity. A new one on each render would call
  // beginRun each time, which changes the store, which renders again without end.
  const cooking = useMemo(() => ({ weekStart, planned, schedule }), [weekStart, planned, schedule]);
  return { cooking, loaded, failed, retry };
}

/** Closing ends the cooking; whoever only leaves finds it again. */
function CookPage(page: PageProps) {
  const goBack = useCloseTo('/fuel/preps');
  const left = useMemo(
    () => ({
      icon: 'x' as const,
      label: 'Close cooking',
      onPress: () => {
        // Ending the run also cancels its timers' notifications and the card, through the
        // subscription in cook-run.
        endRun();
        goBack();
      },
    }),
    [goBack],
  );
  // The page's own props are spread last, so they win over these defaults.
  return <Page gap={14} footerBackdrop left={left} {...page} />;
}

type NothingToCookProps = Omit<ReturnType<typeof useCooking>, 'cooking'> & {
  planned: readonly PlannedRecipe[];
};

/**
 * Loading is asked first, or a plan that hasn't arrived yet would read as an empty one. The last
 * case has recipes, but none that gave a step.
 */
function NothingToCook({ planned, loaded, failed, retry }: NothingToCookProps) {
  return (
    <CookPage title="Cook">
      {!loaded ? (
        <RecipesLoading failed={failed} retry={retry} height={320} />
      ) : planned.length === 0 ? (
        <Empty icon="timer" title="Nothing planned this week" sub="Add recipes on Prep first." />
      ) : (
        <AllLacking recipes={lacking(planned, 'steps')} what="steps" icon="timer" title="No steps to time" />
      )}
    </CookPage>
  );
}

/**
 * Unlike finishStep, skipping leaves no timer, even for a step that has a part on its own.
 */
const SKIP = { label: 'Skip', onPress: skipStep };

interface StepViewProps {
  run: CookRun;
  step: ScheduledPrepStep;
  steps: readonly ScheduledPrepStep[];
}

/**
 * Finishing the last step moves the index to `steps.length`, which makes CookMode show Cooked.
 */
function StepView({ run, step, steps }: StepViewProps) {
  const next = steps[run.index + 1];
  return (
    <CookPage
      title={`Step ${run.index + 1} of ${steps.length}`}
      right={SKIP}
      footer={<Btn label={next ? 'Done, next step' : 'Done, last step'} onPress={() => finishStep(step)} />}
    >
      <StepClock run={run} step={step} next={next} />
    </CookPage>
  );
}

/** The time, each second; tells it when a timer has ended. */
function useTimers(): number {
  const now = useNow(1000);
  // An effect, as takeEnded writes to the store. It marks what it returns, so a timer that ended
  // is signalled once, and one that ended while the screen was closed is signalled on return.
  useEffect(() => {
    const ended = takeEnded(now);
    if (ended.length > 0) haptic.success();
    // Where no notification announces it, the screen does.
    const unsaid = ended.filter(({ notif }) => !notif);
    if (unsaid.length > 0) showToast({ text: unsaid.map(({ label }) => `${label}: done`).join(' · ') });
  }, [now]);
  return now;
}

/** All that changes while the time runs. */
function StepClock({ run, step, next }: Omit<StepViewProps, 'steps'> & { next?: ScheduledPrepStep }) {
  // The step may have begun since the last tick.
  const now = Math.max(useTimers(), run.stepStartedAt);
  const total = stepMs(step);
  // A 20-minute step shown at minute 3 has 3 + 20 - 8 = 15 minutes left at minute 8, and the ring
  // stands at 0.75. It stays at 0 once the time is over; the cook moves on by hand.
  const left = Math.max(0, run.stepStartedAt + total - now);
  const timers = stillRunning(run.running, now);
  return (
    <>
      <T muted center>
        {besideText(step, run.running, now)}
      </T>
      <View style={styles.middle}>
        <Ring size={216} stroke={8} value={total > 0 ? left / total : 0} aria-label="Time left">
          {/* Of a slow roast the ring has no room for large digits. */}
          <T v={left < 100 * MINUTE_MS ? 'big' : 'h1'} num role="timer">
            {clock(left / 1000)}
          </T>
          <T muted>{equipmentWord(step.equipment)}</T>
        </Ring>
      </View>
      <T v="h1" center role="heading" aria-level={2} aria-live="polite">
        {step.text}
      </T>
      <T muted center>
        {howText(step)}
      </T>
      {(next || timers.length > 0) && (
        <Group>
          {next && <Row icon="timer" label={`Up next · ${next.text}`} sub={nextText(step, next)} />}
          {timers.map((timer) => (
            <TimerRow key={timer.id} timer={timer} now={now} named />
          ))}
        </Group>
      )}
    </>
  );
}

/**
 * Expects a timer that stillRunning let through for the same `now`, so the time left is above
 * zero.
 */
function TimerRow({ timer, now, named }: { timer: RunningTimer; now: number; named?: boolean }) {
  const { equipment, label, endsAt } = timer;
  return (
    <Row
      icon={EQUIPMENT_ICON[equipment]}
      label={dotted(named && equipmentName(equipment), label)}
      value={clock((endsAt - now) / 1000)}
    />
  );
}

interface CookedProps {
  /** Until the servings are stored. */
  run: CookRun | null;
  planned: readonly PlannedRecipe[];
  schedule: PrepSchedule;
  onStored: () => void;
}

/**
 * With a run it offers to save; without one the servings are stored, and it leads back to Prep.
 */
function Cooked({ run, planned, schedule, onStored }: CookedProps) {
  const [isSaving, setSaving] = useState(false);
  const store = async () => {
    setSaving(true);
    try {
      // Rejects if one recipe fails. Those that were saved are noted in the run, so the run has to
      // last until all are.
      await storeCooked(planned);
      // The servings are saved by now, so a failed refresh must not end up in the alert below.
      await useFuel
        .getState()
        .refreshPreps()
        .catch(() => {});
      haptic.success();
      // Makes CookMode drop the run, and with it the timers still going.
      onStored();
    } catch (error) {
      haptic.warning();
      alertNotSaved(error);
    }
    // Reached after a failure too, so that saving can be tried again.
    setSaving(false);
  };
  return (
    <CookPage
      title="Cooked"
      footer={
        run ? (
          <Btn
            label={`Save ${counted(totalServings(planned), 'serving')} as ready to eat`}
            loading={isSaving}
            onPress={() => void store()}
          />
        ) : (
          <Btn label="Back to Prep" onPress={() => router.dismissTo(prepsHref)} />
        )
      }
    >
      <View style={styles.cooked}>
        <IconTile name="check" size={64} />
        <T v="h1" center role="heading" aria-level={2}>
          {run ? "That's the prep" : 'In the fridge'}
        </T>
        <T muted center>
          {cookedText(planned, schedule.wallMin, run)}
        </T>
      </View>
      {run && <StillRunning running={run.running} />}
    </CookPage>
  );
}

/**
 * Has to be mounted even when it shows nothing: its useTimers marks the last timers as ended, and
 * cookedText waits for that before it says how long the cooking took.
 */
function StillRunning({ running }: Pick<CookRun, 'running'>) {
  const now = useTimers();
  const timers = stillRunning(running, now);
  if (timers.length === 0) return null;
  return (
    <Group header="Still running">
      {timers.map((timer) => (
        <TimerRow key={timer.id} timer={timer} now={now} />
      ))}
    </Group>
  );
}

const styles = StyleSheet.create({
  middle: { alignItems: 'center' },
  cooked: { alignItems: 'center', gap: 14, paddingTop: 24 },
});
