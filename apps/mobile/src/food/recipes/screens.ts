export { CookMode } from './cook/cook-mode';
export { PrepList } from './prep-list';
export { RecipeDetail } from './recipe-detail';
export { RecipeEditor } from './recipe-editor';
export { RecipeGroceryList } from './recipe-grocery-list';
