export { GroceryScreen } from './grocery-screen';
