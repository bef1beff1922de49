export { FoodScreen } from './food-screen';
