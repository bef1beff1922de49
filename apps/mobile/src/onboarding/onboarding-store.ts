import { type V2Answers, V2AnswersSchema } from '@brovik/shared';
import { create } from 'zustand';

import { onboardingApi } from '@/api/onboarding';
import { useStore } from '@/store';
import { readStoredJson, removeStored, writeStoredJson } from '@/store/device-storage';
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
  /** Sends the answers to the account. They stay on the device when that fails. */
  sync: () => Promise<void>;
  reset: () => void;
}

const untouched = {
  answers: {},
  facts: {},
  step: null,
  flowVersion: FLOW_VERSION,
} satisfies OnboardingRecord;

async function readRecord(): Promise<OnboardingRecord> {
  const saved = await readStoredJson<Partial<OnboardingRecord>>(ONBOARDING);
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

export const useOnboarding = create<OnboardingStore>()((set, get) => {
  const save = (change: Partial<OnboardingRecord>) => {
    set(change);
    const { answers, facts, step, flowVersion } = get();
    void writeStoredJson(ONBOARDING, { answers, facts, step, flowVersion } satisfies OnboardingRecord);
  };
  let loading: Promise<void> | undefined;
  return {
    ...untouched,
    loaded: false,
    load: () => {
      loading ??= readRecord().then((record) => set({ ...record, loaded: true }));
      return loading;
    },
    set: (answers) => save({ answers: { ...get().answers, ...answers } }),
    setFacts: (facts) => save({ facts: { ...get().facts, ...facts } }),
    setStep: (step) => save({ step }),
    sync: async () => {
      const answers = V2AnswersSchema.safeParse({ ...get().answers, flowVersion: FLOW_VERSION });
      if (answers.success) await onboardingApi.putAnswers(answers.data).catch(() => {});
    },
    reset: () => {
      set(untouched);
      void removeStored(ONBOARDING);
    },
  };
});

// The next account on this device must not start from the last one's answers.
useStore.subscribe((now, before) => {
  if (before.userId && now.userId !== before.userId) useOnboarding.getState().reset();
});

/** The step at which the flow goes on, if it was left half-way. */
export async function savedStep(): Promise<StepId | null> {
  await useOnboarding.getState().load();
  return useOnboarding.getState().step;
}
