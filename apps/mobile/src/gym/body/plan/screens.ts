export { PlanScreen } from './plan-screen';
export { PlanSetupSheet } from './plan-setup-sheet';
export { PlanSwapSheet } from './plan-swap-sheet';
