export { ChangeWeekScreen } from './change-week-screen';
export { PlanSettingsScreen } from './plan-settings-screen';
export { MealSetupScreen } from './setup/meal-setup-screen';
export { SwapMealScreen } from './swap-meal-screen';
