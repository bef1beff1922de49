export { ChangeWeekScreen } from './change-week-screen';
export { MealSetupScreen } from './meal-setup-screen';
export { PlanSettingsScreen } from './plan-settings-screen';
