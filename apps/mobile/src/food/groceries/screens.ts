export { GroceryScreen } from './grocery-screen';
export { PantryScreen } from './pantry-screen';
