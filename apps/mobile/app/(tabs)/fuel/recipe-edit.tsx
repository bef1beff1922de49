/*
 * Route for RecipeEditor, with the import held back in a function.
 */
import { lazyScreen } from '@/launch/lazy-screen';

export default lazyScreen(() => import('@/food/recipes/screens'), 'RecipeEditor');
