export { AmountScreen } from './amount-screen';
export { PlannedMealScreen } from './planned-meal-screen';
export { PrepDayScreen } from './prep-day-screen';
