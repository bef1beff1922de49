import { type MealPrefs, MealPrefsSchema } from '@brovik/shared';
import { Redirect, router, useLocalSearchParams, useNavigation } from 'expo-router';
import { type ComponentType, useCallback, useEffect, useState } from 'react';

import { Btn, haptic, LoadError, showAlert, showFailure, useCloseTo } from '@/ui';
import { Rise, Step } from '@/ui/onboarding-kit';

import { setupHref } from '../../plan/hrefs';
import { useMealPlan } from '../../plan/plan-store';
import { SETUP_STEPS, type SetupStep } from '../../plan/setup-steps';
import { weekAfterSetup } from '../../plan/weeks';
import { isAnswered, stepTexts, withTypedDislike } from './answers';
import { BudgetStep } from './budget-step';
import { DietStep, DislikesStep, FrozenStep, GoalsStep, KitchenStep } from './choice-steps';
import { HowStep, MealsStep, TimeStep } from './cooking-steps';
import { StoreStep } from './store-step';
import { ZipStep } from './zip-step';

const BODIES: Record<Exclude<SetupStep, 'zip'>, ComponentType> = {
  store: StoreStep,
  how: HowStep,
  meals: MealsStep,
  budget: BudgetStep,
  goals: GoalsStep,
  kitchen: KitchenStep,
  time: TimeStep,
  diet: DietStep,
  dislikes: DislikesStep,
  frozen: FrozenStep,
};

/**
 * Closes all of the setup at once. Where the page was loaded anew in the middle of it there are fewer screens, and
 * nothing below them.
 */
function leave(screens: number, open: number) {
  if (open > screens) router.dismiss(screens);
  else {
    if (open > 1) router.dismissAll();
    router.replace('/fuel');
  }
}

/** What the answers say otherwise than those that the draft began with. */
function changedAnswers(answers: MealPrefs): Partial<MealPrefs> {
  const begun: Record<string, unknown> = useMealPlan.getState().begun;
  return Object.fromEntries(
    Object.entries(answers).filter(
      ([name, answer]) => JSON.stringify(answer) !== JSON.stringify(begun[name]),
    ),
  );
}

/** Sends the answers, or those that an edit changed; nothing when one is missing or they can't be saved. */
async function save(editing = false) {
  const { draft, prefs: saved, savePrefs, changePrefs } = useMealPlan.getState();
  const { data: prefs } = MealPrefsSchema.safeParse(draft);
  if (!prefs) {
    haptic.warning();
    showAlert('A question is still open', 'Go back and answer each one, then try again.');
    return undefined;
  }
  const changes = changedAnswers(prefs);
  const saving = editing && saved ? changePrefs((now) => ({ ...now, ...changes })) : savePrefs(prefs);
  return saving.catch((error) => {
    haptic.warning();
    showFailure("Couldn't save your answers", error);
    return undefined;
  });
}

/** Saves, builds the first week without waiting for it, and leaves it to the home to show. */
async function finish(): Promise<boolean> {
  const prefs = await save();
  if (!prefs) return false;
  haptic.medium();
  const { afterSetup, setSection, build } = useMealPlan.getState();
  const { week, days } = weekAfterSetup(prefs, afterSetup);
  setSection('prep');
  void build(week, days);
  return true;
}

/**
 * Begins a draft where there is none, because the page was loaded anew. Saving replaces all settings: it waits
 * until they are read, or it would put the defaults in their place.
 */
function useBegunDraft(): [isBegun: boolean, failed: boolean, begin: () => void] {
  const isBegun = useMealPlan(({ draft }) => Object.keys(draft).length > 0);
  const [failed, setFailed] = useState(false);
  const begin = useCallback(async () => {
    const { prefs, loadPrefs, startDraft } = useMealPlan.getState();
    const isRead =
      prefs !== undefined ||
      (await loadPrefs().then(
        () => true,
        () => false,
      ));
    if (isRead) startDraft();
    setFailed(!isRead);
  }, []);
  useEffect(() => {
    if (!isBegun) void begin();
  }, [isBegun, begin]);
  return [isBegun, failed, () => void begin()];
}

/** One question of the setup; with `edit=1` it changes that answer alone. */
export function MealSetupScreen() {
  const params = useLocalSearchParams<{ step: string; n?: string; edit?: string }>();
  const draft = useMealPlan((state) => state.draft);
  const [saving, setSaving] = useState(false);
  const position = Math.max(0, (SETUP_STEPS as readonly string[]).indexOf(params.step));
  const step = SETUP_STEPS[position] ?? 'zip';
  const next = SETUP_STEPS[position + 1];
  const screens = Math.max(1, Math.trunc(Number(params.n)) || 1);
  const editing = params.edit === '1';

  const [isBegun, failed, begin] = useBegunDraft();
  const navigation = useNavigation();
  const before = editing ? undefined : SETUP_STEPS[position - 1];
  // Where the page was loaded anew, the questions before are asked again: their answers are gone.
  const close = useCloseTo(before ? String(setupHref(before, screens - 1)) : '/fuel');

  async function go() {
    useMealPlan.getState().setDraft(withTypedDislike(draft));
    if (next && !editing) {
      router.push(setupHref(next, screens + 1));
      return;
    }
    setSaving(true);
    if (!editing) {
      if (await finish()) leave(screens, (navigation.getState()?.index ?? 0) + 1);
    } else if (await save(editing)) {
      haptic.success();
      close();
    }
    setSaving(false);
  }

  // Loaded anew, a first setup has lost its answers: it goes on with the first that nothing stands in for.
  const missing = SETUP_STEPS.slice(0, position).find((asked) => !isAnswered(asked, draft));
  if (missing && isBegun && !editing)
    return <Redirect href={setupHref(missing, SETUP_STEPS.indexOf(missing) + 1)} />;

  const [title, sub] = stepTexts(step, draft);
  const Body = step === 'zip' ? undefined : BODIES[step];
  return (
    <Step
      progress={(position + 1) / SETUP_STEPS.length}
      onBack={close}
      title={title}
      sub={sub}
      gap={18}
      footer={
        Body &&
        isBegun && (
          <Btn
            label={editing ? 'Save' : next ? 'Continue' : 'Build my plan'}
            disabled={!isAnswered(step, draft)}
            loading={saving}
            onPress={() => void go()}
          />
        )
      }
    >
      {failed && <LoadError what="your answers" onRetry={begin} />}
      {isBegun && (
        <Rise delay={160} style={{ gap: 18 }}>
          {Body ? <Body /> : <ZipStep editing={editing} saving={saving} next={() => void go()} />}
        </Rise>
      )}
    </Step>
  );
}
