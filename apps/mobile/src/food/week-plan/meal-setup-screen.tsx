/*
 * Shows the shared NotBuiltYet placeholder, titled "Meal plan", and holds no state.
 */
import { NotBuiltYet } from '@/ui';

export const MealSetupScreen = () => <NotBuiltYet title="Meal plan" icon="chef" />;
