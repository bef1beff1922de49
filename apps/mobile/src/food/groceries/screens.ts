export { GroceryScreen } from './grocery-screen';
export { HaveScreen } from './have-screen';
export { PantryScreen } from './pantry-screen';
