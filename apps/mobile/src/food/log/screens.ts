export { FoodAmountScreen } from './food-amount-screen';
export { LogSheet } from './log-sheet';
export { SearchScreen } from './search-screen';
