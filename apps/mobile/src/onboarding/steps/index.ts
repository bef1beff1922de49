/*
 * Ties each step id of the spine to the component that asks it. StepScreen finds the id in the
 * address, looks the component up here and renders it.
 */
import type { ComponentType } from 'react';

import type { StepId } from '../spine';
import { AboutStep } from './about-step';
import { AppsStep } from './apps-step';
import { BlockStep } from './block-step';
import { BodyGoalStep } from './body-goal-step';
import { GoalWeightStep } from './goal-weight-step';
import { GoalsStep } from './goals-step';
import { HoursStep } from './hours-step';
import { PairStep } from './pair-step';
import { PhotoStep } from './photo-step';
import { PlanStep } from './plan-step';
import { ReflectionStep } from './reflection-step';
import { ScreenTimeStep } from './screen-time-step';
import { ScreenTotalStep } from './screen-total-step';
import { SplitStep } from './split-step';
import { TrainDaysStep } from './train-days-step';

/**
 * The Record over StepId makes the compiler demand an entry for each step, so one added to SPINE
 * needs its component here as well. The order of the entries has no effect; SPINE sets that.
 */
export const STEPS: Record<StepId, ComponentType> = {
  goals: GoalsStep,
  hours: HoursStep,
  reflection: ReflectionStep,
  'train-days': TrainDaysStep,
  split: SplitStep,
  about: AboutStep,
  'body-goal': BodyGoalStep,
  'goal-weight': GoalWeightStep,
  'screen-time': ScreenTimeStep,
  apps: AppsStep,
  plan: PlanStep,
  verav: BlockStep,
  pair: PairStep,
  photo: PhotoStep,
  'screen-total': ScreenTotalStep,
};
