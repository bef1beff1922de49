export { GroceryScreen } from './grocery-screen';
export { MealSetupScreen } from './meal-setup-screen';
