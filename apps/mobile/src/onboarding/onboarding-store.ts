import { type V2Answers, V2AnswersSchema } from '@brovik/shared';

import { onboardingApi } from '@/api/onboarding';
import { makeRequestQueue } from '@/api/queue';
import { isRefusal } from '@/api/req';
import { onOtherTabs } from '@/native/other-tabs';
import { createFor, forEachUser, sameUser, storedFor, useStore, whenSignedIn } from '@/store';
import { ONBOARDING } from '@/store/onboarding-flag';

import { FLOW_VERSION, type OnboardingFacts, resumeStep, type StepId } from './spine';

/** What the device keeps of a flow, so that a user who leaves half-way comes back to the same step. */
interface OnboardingRecord {
  answers: V2Answers;
  facts: OnboardingFacts;
  step: StepId | null;
  flowVersion: number;
}

interface OnboardingStore extends OnboardingRecord {
  loaded: boolean;
  load: () => Promise<void>;
  set: (answers: V2Answers) => void;
  setFacts: (facts: OnboardingFacts) => void;
  setStep: (step: StepId | null) => void;
  /** Sends the answers to the account; tells whether that is settled. They stay on the device in any case. */
  sync: () => Promise<boolean>;
  reset: () => void;
}

const untouched = {
  answers: {},
  facts: {},
  step: null,
  flowVersion: FLOW_VERSION,
} satisfies OnboardingRecord;

const stored = storedFor<Partial<OnboardingRecord>>('guest', ONBOARDING);

async function readRecord(): Promise<OnboardingRecord> {
  const saved = await stored.read();
  if (!saved) return untouched;
  const answers = V2AnswersSchema.safeParse(saved.answers).data ?? {};
  const facts = saved.facts ?? {};
  return {
    answers,
    facts,
    step: resumeStep(saved.step, answers, facts),
    flowVersion: saved.flowVersion ?? FLOW_VERSION,
  };
}

// Sent again on a poor connection, older answers could arrive after newer ones.
const inTurn = makeRequestQueue();

export const useOnboarding = createFor<OnboardingStore>('guest', (set, get) => {
  const save = (change: Partial<OnboardingRecord>) => {
    set(change);
    const { answers, facts, step, flowVersion } = get();
    void stored.write({ answers, facts, step, flowVersion } satisfies OnboardingRecord);
  };
  return {
    ...untouched,
    loaded: false,
    load: async () => {
      // Whose record it is shows only then.
      await whenSignedIn();
      const still = sameUser();
      const record = await readRecord();
      if (still() && !get().loaded) set({ ...record, loaded: true });
    },
    set: (answers) => save({ answers: { ...get().answers, ...answers } }),
    setFacts: (facts) => save({ facts: { ...get().facts, ...facts } }),
    setStep: (step) => save({ step }),
    sync: async () => {
      await useStore.getState().ensureAccount();
      return inTurn(async () => {
        // What was answered while the account or an earlier sending was on its way counts, too.
        const answers = V2AnswersSchema.safeParse({ ...get().answers, flowVersion: FLOW_VERSION });
        if (!answers.success) return true;
        return onboardingApi.putAnswers(answers.data).then(() => true, isRefusal);
      });
    },
    reset: () => {
      set(untouched);
      void stored.remove();
    },
  };
});

forEachUser(() => useOnboarding.getState().load());

// Each tab keeps the whole record: one that still had the older answers would put them back with its next step.
onOtherTabs(ONBOARDING, async () => {
  const still = sameUser();
  const record = await readRecord();
  if (still() && useOnboarding.getState().loaded) useOnboarding.setState(record);
});

/** The step at which the flow goes on, if it was left half-way. */
export async function savedStep(): Promise<StepId | null> {
  await useOnboarding.getState().load();
  return useOnboarding.getState().step;
}
