export { DiaryScreen } from './diary-screen';
export { FoodScreen } from './food-screen';
export { MealsScreen } from './meals-screen';
export { MicrosScreen } from './micros-screen';
export { TargetsScreen } from './targets-screen';
export { WeightScreen } from './weight-screen';
