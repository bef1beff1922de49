/*
 * Route for GroceryScreen, imported on demand from the meal plan's screens.
 */
import { lazyScreen } from '@/launch/lazy-screen';

export default lazyScreen(() => import('@/meal-plan/screens'), 'GroceryScreen');
