export { MealSetupScreen } from './meal-setup-screen';
